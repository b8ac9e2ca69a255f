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
}
