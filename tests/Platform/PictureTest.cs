/// <summary>Draws with real OpenGL and no display, and compares with stored pictures.</summary>
public abstract class PictureTest : EngineTest
{
    private static GameWindow? _window;

    protected Camera camera { get; private set; } = null!;

    /// <summary>One for all tests: a second one would take their pictures away.</summary>
    protected static GameWindow window => _window!;

    protected static RenderTexture screen => Drawing.screen!;

    /// <summary>Width and height of the picture; one world unit is one pixel.</summary>
    protected virtual (int width, int height) size => (128, 128);

    [SetUp]
    public void BeginPicture()
    {
        _window ??= new GameWindow("Tests", 64, 64, isHidden: true);
        Drawing.screen = new RenderTexture(size.width, size.height);
        camera = Add<Camera>("Camera");
        camera.sceneObject.tag = "MainCamera";
        camera.transform.position = new Vector3(0, 0, -10);
        camera.orthographicSize = size.height / 2f;
        camera.background = new Color(0.05f, 0.07f, 0.12f);
    }

    [TearDown]
    public void EndPicture() => Drawing.screen?.Destroy();

    /// <summary>An arrow that points up and to the right, so that turns and flips show.</summary>
    protected static Sprite Arrow()
    {
        string[] rows = ["...#....", "..###...", ".#####..", "#######.", "..###...", "..######", "..######", "..###..."];
        var pixels = rows.SelectMany(row => row.SelectMany(c => Enumerable.Repeat(c == '#' ? byte.MaxValue : (byte)0, 4))).ToArray();
        var texture = new Texture(8, 8, TextureOptions.Sharp);
        texture.Fill(0, 0, 8, 8, pixels);
        return new Sprite(texture, pixelsPerUnit: 0.25f);
    }

    protected static SpriteRenderer Show(Sprite sprite, float x, float y, Color? color = null)
    {
        var shown = Add<SpriteRenderer>();
        shown.sprite = sprite;
        shown.color = color ?? Color.white;
        shown.transform.position = new Vector3(x, y, 0);
        return shown;
    }

    /// <summary>Draws a frame and compares it with pictures/NAME.png; a picture that differs is written beside it.</summary>
    protected static void ExpectPicture(string name)
    {
        GameLoop.Step(0);
        PictureCheck.Compare(screen.Read(), Path.Combine(PictureCheck.folder, $"{name}.png"));
    }

    protected static Color PixelAt(int x, int y)
    {
        var picture = screen.Read();
        var at = ((picture.height - 1 - y) * picture.width + x) * 4;
        var p = picture.pixels;
        return new Color(p[at] / 255f, p[at + 1] / 255f, p[at + 2] / 255f, p[at + 3] / 255f);
    }
}
