public class TextureTest : PictureTest
{
    [TestCase(null, TestName = "Missing")]
    [TestCase("no picture at all, but long enough to have a size in it", TestName = "Broken")]
    public void PicturesThatCannotBeReadArePink(string? content)
    {
        var path = Path.Combine(DataFolder.persistent, "flag.png");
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
            texture.isFine = true;
            var shown = Show(new Sprite(texture, pixelsPerUnit: 2), 0, 0);
            GameLoop.Step(0);
            pixels[isThrifty ? 1 : 0] = screen.Read().pixels;
            shown.Destroy();
        }

        Texture.isThrifty = false;
        Assert.That(pixels[0].Zip(pixels[1], (a, b) => Math.Abs(a - b)).Max(), Is.LessThan(12));
        Assert.That(pixels[0].Distinct().Count(), Is.GreaterThan(20));
    }

    [Test]
    public void ThePlayerCanChangeHowFineTheyAreWhileTheyAreShown()
    {
        File.Copy(Path.Combine(PictureCheck.folder, "sprites.png"), Path.Combine(DataFolder.persistent, "page.png"));
        var list = Path.Combine(DataFolder.persistent, "pictures.txt");
        File.WriteAllText(list, "page page.png\npicture ship 2\nlayer base - 0 0 0 128 128 -32 32\nbox -32 32 64 64\n");
        Sprites.Load(list);
        Show(Sprites.Find("ship")!, 0, 0);

        // Earlier tests have left textures that would go in between.
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GameLoop.Step(0);
        var (device, before) = ((OpenGlDevice)GraphicsDevice.current, screen.Read().pixels);
        var room = device.textureBytes;
        foreach (var (isThrifty, less) in new[] { (true, 128 * 128 * 3), (false, 0) })
        {
            Texture.isThrifty = isThrifty;
            Sprites.Renew();
            Assert.That(() =>
            {
                GameLoop.Step(0);
                return device.textureBytes;
            }, Is.LessThanOrEqualTo(room - less).And.GreaterThan(room - less - 128 * 128 * 2).After(5000, 10));
            Assert.That(screen.Read().pixels.Zip(before, (a, b) => Math.Abs(a - b)).Max(), Is.LessThan(12));
        }
    }
}
