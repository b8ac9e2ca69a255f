/// <summary>
/// Checks how picture files become textures and how much memory they take. Texture.isThrifty holds
/// for all tests, so those that change it leave it false at their end. The memory tests share one
/// path: LoadShip writes a page and its list into the data folder and loads them, RoomOfTextures
/// measures a starting point, and AwaitRoom draws frames until the byte count is close to the
/// expected one.
/// </summary>
public class TextureTest : PictureTest
{
    /// <summary>Bytes that half the size spares, at the least.</summary>
    private const int Saved = 128 * 128 * 3;

    [TestCase(null, TestName = "Missing")]
    [TestCase("no picture at all, but long enough to have a size in it", TestName = "Broken")]
    public void PicturesThatCannotBeReadArePink(string? content)
    {
        var path = Path.Combine(DataFolder.persistent, "flag.png");
        // Null leaves the file unwritten, which makes the missing case.
        if (content is not null)
            File.WriteAllText(path, content);
        Show(new Sprite(Texture.FromPngFile(path), new Rect(0, 0, 1, 1), new Rect(-20, -20, 40, 40)), 0, 0);
        GameLoop.Step(0);
        ExpectError("The picture flag.png cannot be read: ");
        Assert.That(PixelAt(64, 64).b, Is.EqualTo(160 / 255f).Within(0.01f));
    }

    [Test]
    public void PicturesKeptAtHalfTheirSizeLookTheSameAtHalfTheirSize()
    {
        var pixels = new byte[2][];
        foreach (var isThrifty in (bool[])[false, true])
        {
            Texture.isThrifty = isThrifty;
            var texture = Texture.FromPngFile(Path.Combine(PictureCheck.folder, "sprites.png"), TextureOptions.Mipmaps);
            texture.fineness = 2;
            // At 2 pixels per unit the picture is drawn at half its size, where the version kept
            // at half size should lose nothing.
            var shown = Show(new Sprite(texture, pixelsPerUnit: 2), 0, 0);
            GameLoop.Step(0);
            pixels[isThrifty ? 1 : 0] = screen.Read().pixels;
            // Otherwise the second round would draw both sprites.
            shown.Destroy();
        }

        Texture.isThrifty = false;
        Assert.That(pixels[0].Zip(pixels[1], (a, b) => Math.Abs(a - b)).Max(), Is.LessThan(12));
        // Two blank pictures would be equal too; more than 20 different byte values show that
        // something was drawn.
        Assert.That(pixels[0].Distinct().Count(), Is.GreaterThan(20));
    }

    [Test]
    public void ThePlayerCanChangeHowFineTheyAreWhileTheyAreShown()
    {
        var room = ShowShip(fineness: 2);
        var before = screen.Read().pixels;
        foreach (var isThrifty in (bool[])[true, false])
        {
            Texture.isThrifty = isThrifty;
            Sprites.Renew();
            // At 4 bytes a pixel, 128 by 128 takes 65,536 bytes and 64 by 64 takes 16,384. The
            // difference is Saved, 49,152.
            AwaitRoom(isThrifty ? room - Saved : room);
            Assert.That(screen.Read().pixels.Zip(before, (a, b) => Math.Abs(a - b)).Max(), Is.LessThan(12));
        }
    }

    [Test]
    public void ALargerWindowShowsThemFiner()
    {
        Drawing.screen = null;
        Texture.isThrifty = true;
        Screen.Resize(1080, 1920);
        var room = ShowShip(fineness: 1);
        // Half the window in each direction, so that half the picture's size is enough; room was
        // measured at the full window.
        Screen.Resize(540, 960);
        AwaitRoom(room - Saved);
        Screen.Resize(1080, 1920);
        AwaitRoom(room);
        Texture.isThrifty = false;
    }

    [Test]
    public void LatePagesTakeNoRoomBeforeTheyAreAskedFor()
    {
        LoadShip(fineness: 2, "page.png late");
        var room = RoomOfTextures();
        // At least 100 ms and 50 frames, in which a page loaded without being asked for would show
        // in the byte count.
        for (var i = 0; i < 50; i++)
        {
            Thread.Sleep(2);
            GameLoop.Step(0);
        }

        Assert.That(window.device.textureBytes, Is.EqualTo(room));
        Sprites.Find("ship");
        // The page's 65,536 bytes and a third more for its smaller forms, 87,381 in all.
        AwaitRoom(room + 128 * 128 * 4 * 4 / 3);
    }

    /// <summary>What all textures need once it is there.</summary>
    private static long ShowShip(int fineness)
    {
        LoadShip(fineness, "page.png");
        Show(Sprites.Find("ship")!, 0, 0);
        return RoomOfTextures();
    }

    private static void LoadShip(int fineness, string page)
    {
        // File.Copy fails if the target exists, so the data folder must not hold a page.png yet.
        File.Copy(Path.Combine(PictureCheck.folder, "sprites.png"), Path.Combine(DataFolder.persistent, "page.png"));
        var list = Path.Combine(DataFolder.persistent, "pictures.txt");
        File.WriteAllText(list, $"page {page}\npicture ship {fineness}\nlayer base - 0 0 0 128 128 -32 32\nbox -32 32 64 64\n");
        Sprites.Load(list);
    }

    private static long RoomOfTextures()
    {
        // Earlier tests have left textures that would go in between.
        GC.Collect();
        // Collecting only queues the finalizers. They must have run before the count, or it would
        // drop later and upset the comparison.
        GC.WaitForPendingFinalizers();
        GameLoop.Step(0);
        return window.device.textureBytes;
    }

    /// <summary>
    /// Tries every 10 ms for up to 5 s, drawing a frame each time so that loading can go on. Half
    /// of Saved either way keeps the full and the halved amount apart.
    /// </summary>
    private static void AwaitRoom(long room) => Assert.That(() =>
    {
        GameLoop.Step(0);
        return window.device.textureBytes;
    }, Is.InRange(room - Saved / 2, room + Saved / 2).After(5000, 10));
}
