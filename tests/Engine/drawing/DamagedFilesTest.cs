/// <summary>What a bad disk or half a copy leaves of the pictures and letters.</summary>
public class DamagedFilesTest : EngineTest
{
    private const string OnePixel = "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNkYPhfDwAChwGA60e6kgAAAABJRU5ErkJggg==";

    /// <summary>
    /// A -1 leaves that kind of damage out, so each case tries just one.
    /// </summary>
    [TestCase(200, -1, "part \"glyf\"")]
    [TestCase(-1, 600_000, "cut off")]
    [TestCase(-1, 100, "cut off")]
    [TestCase(-1, 3, "no TrueType font")]
    public void ADamagedFontIsRefused(int wrong, int length, string reason)
    {
        var file = File.ReadAllBytes(ContentFolder.PathOf("Fonts/wqy-gb2312.ttf"));
        // The whole font must load first, or the refusal below would prove nothing about the
        // damage.
        Assert.That(new Font("whole", file).Advance('舰'), Is.EqualTo(1).Within(0.1f));
        // Flips a single bit and leaves the length as it was, so only a check of the contents can
        // notice it.
        if (wrong >= 0)
            file[100_000 + wrong] ^= 1;
        if (length >= 0)
            Array.Resize(ref file, length);
        Assert.That(() => new Font("damaged", file), Throws.TypeOf<InvalidDataException>().With.Message.Contains(reason));
    }

    [Test]
    public void APageWithoutAFileIsOnlyPink()
    {
        var path = Path.Combine(DataFolder.persistent, "pictures.txt");
        // The page's name holds a null character, which no file name can have, so loading the page
        // must fail.
        File.WriteAllText(path, "page pa\0ge.png\npicture first 1\nlayer body - 0 0 0 1 1 0 0\nbox 0 0 4 4\n");
        Sprites.Load(path);
        // The picture is still found, and its layer has a texture one pixel wide in place of the
        // page.
        Assert.That(Sprites.Find("first")!.layers[0].texture.width, Is.EqualTo(1));
        ExpectErrors();
    }

    /// <summary>
    /// In the last case 1e39 is written as a proper number but lies beyond the range of a float.
    /// </summary>
    [TestCase("layer body - 0 1 2 3x 4 5 6")]
    [TestCase("layer body - 7 1 2 3 4 5 6")]
    [TestCase("layer body")]
    [TestCase("box 0 0 1e39 5")]
    public void ABadLineCostsOnePicture(string line)
    {
        var path = Path.Combine(DataFolder.persistent, "pictures.txt");
        File.WriteAllBytes(Path.Combine(DataFolder.persistent, "page.png"), Convert.FromBase64String(OnePixel));
        File.WriteAllText(path, $"""
            page page.png
            picture first 1
            box 0 0 4 4
            picture bad 1
            {line}
            box 0 0 4 4
            picture last 1
            box 0 0 4 4
            """);
        Sprites.Load(path);
        // Only the picture with the bad line is dropped; reading goes on with the next one.
        Assert.That(Sprites.names, Is.EqualTo(new[] { "first", "last" }));
        // The inserted line is the fifth of the file, after the page, the first picture with its
        // box, and the head of the bad one.
        ExpectError("pictures.txt(5)");
    }
}
