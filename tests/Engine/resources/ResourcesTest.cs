public class ResourcesTest : EngineTest
{
    [SetUp]
    public void WriteContent()
    {
        Write("written/Data/Main.xml", "<Main/>");
        Write("written/Data/Main.64.lua", "64 bits");
        Write("written/Data/b.txt", "b");
        Write("written/Data/C.txt", "C");
        Write("written/Data/a.csv", "written");
        Write("written/Data/picture.png", "");
        Write("written/Data/Deeper/c.txt", "c");
        Write("built/Data/a.csv", "\uFEFFbuilt");
        Write("secret.txt", "secret");
        Resources.source = new FolderSource(PathOf("built"), PathOf("written"));
    }

    [TestCase("Data/Main", "<Main/>")]
    [TestCase("Data/Main.64", "64 bits")]
    [TestCase("Data/a", "built")]
    [TestCase("Data/Deeper/c", "c")]
    [TestCase("Data/Main.32", null)]
    [TestCase("Data/picture", null)]
    [TestCase("Data", null)]
    [TestCase("", null)]
    [TestCase("../secret", null)]
    [TestCase("Data/../../secret", null)]
    [TestCase("Data\\Main", null)]
    public void AssetsAreFoundByNameWithoutEnding(string name, string? text)
    {
        Assert.That(Resources.Load<TextAsset>(name).Live()?.text, Is.EqualTo(text));
    }

    [Test]
    public void ABrokenFileIsToldOnceAndCountsAsMissing()
    {
        Write("written/Data/horn.wav", "no sound");
        Assert.That(Resources.Load<AudioClip>("Data/horn") == null);
        Assert.That(Resources.LoadAll<AudioClip>("Data"), Is.Empty);
        ExpectError("Data/horn.wav cannot be read");
    }

    [Test]
    public void AnAbsolutePathNamesNothing()
    {
        Assert.That(Resources.Load<TextAsset>(PathOf("secret")) == null);
    }

    [TestCase("Data", "C Main Main.64 a b")]
    [TestCase("Data/", "C Main Main.64 a b")]
    [TestCase("Data/Deeper", "c")]
    [TestCase("Nowhere", "")]
    [TestCase("..", "")]
    public void AFolderIsListedInFixedOrderWithoutItsSubfolders(string folder, string names)
    {
        Assert.That(string.Join(' ', Resources.LoadAll<TextAsset>(folder).Select(a => a.name)), Is.EqualTo(names));
    }

    [Test]
    public void AssetsAreShared() =>
        Assert.That(Resources.Load("Data/b", typeof(EngineObject)), Is.SameAs(Resources.Load<TextAsset>("Data/b")));

    private static string PathOf(string file) => Path.Combine(DataFolder.persistent, file);

    private static void Write(string file, string text) => SafeFile.Write(PathOf(file), text);
}
