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
}
