/// <summary>
/// Checks cameras, image filters and textures that are drawn into, by a stored picture or by single
/// pixels. The tests start from the main camera of PictureTest and add cameras, targets or filters
/// to it. Some drawing goes past the frame, through Render, a CommandBuffer or Drawing.SetTarget,
/// into a texture of its own, which is then read or shown on the screen.
/// </summary>
public class CameraPictureTest : PictureTest
{
    const int HiddenLayer = 9;

    /// <summary>Left the world with a filter, top right a part of it in a texture, bottom right a second camera.</summary>
    [Test]
    public void CamerasShareTheScreenAndFillTextures()
    {
        Show(Arrow(), 0, 0, new Color(1, 0.8f, 0.3f)).transform.angle = 20;
        Show(Arrow(), 20, 0, Color.white).sceneObject.layer = HiddenLayer;
        // Only the main camera is told to skip the layer, so the arrow at x = 20 must be missing
        // from the left half.
        camera.Skip(HiddenLayer);
        camera.viewport = new Rect(0, 0, 0.5f, 1);
        camera.sceneObject.Add<Swapped>();

        var second = Add<Camera>();
        second.depth = 1;
        second.orthographicSize = 30;
        second.viewport = new Rect(0.5f, 0, 0.5f, 0.5f);
        second.background = new Color(0.2f, 0, 0.2f);

        var snapshot = Add<Camera>();
        // Disabled, so that it draws when Render is called and takes no part of the screen in the
        // frame itself.
        snapshot.enabled = false;
        snapshot.orthographicSize = 20;
        snapshot.target = new RenderTexture(64, 64);
        snapshot.background = Color.clear;
        snapshot.Render();
        Drawing.onOverlay += batch => batch.Add(1, snapshot.target, null)
            .SetBox(Matrix3x2.Identity, new Vector2(64, 64), new Vector2(128, 128), TextureArea.whole, uint.MaxValue);
        ExpectPicture("cameras");
    }

    [Test]
    public void CommandsDrawWhatTheCameraSaw()
    {
        var shown = Show(Arrow(), 0, 0);
        GameLoop.Step(0);

        var (target, commands) = (new RenderTexture(128, 128), new CommandBuffer());
        commands.SetTarget(target);
        commands.Draw(shown);
        commands.Run();
        var pixels = target.Read().pixels;
        // The byte is the opacity of the pixel in row 64 and column 64, inside the arrow. Byte 3
        // below is the opacity of the first pixel, in a corner the arrow does not reach.
        Assert.That(pixels[(64 * 128 + 64) * 4 + 3], Is.EqualTo(255));
        Assert.That(pixels[3], Is.Zero);
        // The commands set a target of their own, and the screen must be the active one again
        // after they have run.
        Assert.That(Drawing.active, Is.SameAs(screen));
    }

    /// <summary>A silhouette in one channel: what the texture shows when it is drawn much smaller must not be black.</summary>
    [Test]
    public void DrawnTexturesKeepTheirSmallerForms()
    {
        var target = new RenderTexture(128, 128, TextureOptions.Single | TextureOptions.Mipmaps);
        Drawing.SetTarget(target);
        Drawing.Clear(new Color(0.5f, 0, 0));
        Drawing.SetTarget(null);
        // 128 pixels at 8 per unit cover 16 pixels on the screen, an eighth of the size, so the
        // smaller forms are what gets drawn.
        Show(new Sprite(target, pixelsPerUnit: 8), 0, 0);
        GameLoop.Step(0);
        // Only red was set to 0.5, so reading green also checks that the single channel reaches
        // the other colours.
        Assert.That(PixelAt(64, 64).g, Is.EqualTo(0.5f).Within(0.05f));
    }

    [Test]
    public void LightSpreads()
    {
        Show(new Sprite(Texture.white, 0.05f), 0, 0);
        camera.sceneObject.Add<Bloom>();
        ExpectPicture("bloom");
    }

    /// <summary>Turns blue into red and back.</summary>
    class Swapped : EngineComponent, IImageFilter
    {
        readonly Material _material = new(new Shader("Swapped", "void main() { result = texel(uv).bgra; }"));

        public void OnRenderImage(RenderTexture source, RenderTexture? destination) => Drawing.Copy(source, destination, _material);
    }
}
