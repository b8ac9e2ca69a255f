using System.IO.Compression;
using System.Runtime.CompilerServices;

public class ResourceBundleTest : EngineTest
{
    private static string path => Path.Combine(DataFolder.persistent, "ui.abb");

    [SetUp]
    public void Pack()
    {
        using var zip = ZipFile.Open(path, ZipArchiveMode.Create);
        foreach (var (name, text) in new[]
        {
            ("Second.txt", "2"), ("First.64.lua", "1"), ("Sub/Icon.csv", "3"), ("Scenes/Dock.xml", "<Object><Object name=\"Crane\"/></Object>"),
        })
        {
            using var writer = new StreamWriter(zip.CreateEntry(name).Open());
            writer.Write(text);
        }
    }

    [TestCase("second", "2")]
    [TestCase("SECOND.txt", "2")]
    [TestCase("first.64", "1")]
    [TestCase("sub/icon", "3")]
    [TestCase("icon", null)]
    [TestCase("first", null)]
    public void NamesAreFoundInAnyLetters(string name, string? text)
    {
        Assert.That(ResourceBundle.FromFile(path)!.Load<TextAsset>(name).Live()?.text, Is.EqualTo(text));
    }

    [Test]
    public void TellsWhatIsInIt()
    {
        var bundle = ResourceBundle.FromFile(path)!;
        Assert.That(bundle.assetNames, Is.EqualTo(new[] { "second.txt", "first.64.lua", "sub/icon.csv", "scenes/dock.xml" }));
        Assert.That(bundle.LoadAll(typeof(TextAsset)).Select(a => a.name), Is.EqualTo(new[] { "First.64", "Second", "Sub/Icon", "Scenes/Dock" }));
    }

    [Test]
    public void ScenesOfAnOpenBundleLoadByName()
    {
        var bundle = ResourceBundle.FromFile(path)!;
        Scenes.Load("Dock");
        RunFrames(1);
        Assert.That(SceneObject.Find("Crane") != null);
        bundle.Close();
        Assert.That(Templates.FindScene("Dock"), Is.Null);
    }

    [Test]
    public void ADamagedBundleLacksWhatIsDamaged()
    {
        var sound = File.ReadAllBytes(path);
        for (var i = 0; i < 300; i++)
        {
            var damaged = (byte[])sound.Clone();
            damaged[EngineRandom.Range(0, damaged.Length)] ^= (byte)EngineRandom.Range(1, 256);
            File.WriteAllBytes(path, damaged);
            var bundle = ResourceBundle.FromFile(path);
            foreach (var name in bundle?.assetNames ?? [])
                Assert.That(() => (bundle!.Load<TextAsset>(name), bundle.Load<SceneObject>(name)), Throws.Nothing);
            bundle?.Close(withAssets: true);
        }

        ExpectErrors();
    }

    [TestCase(false)]
    [TestCase(true)]
    public void AssetsOutliveTheirBundleUnlessTheyAreToGo(bool withAssets)
    {
        var bundle = ResourceBundle.FromFile(path)!;
        var text = bundle.Load<TextAsset>("second")!;
        bundle.Close(withAssets);
        Assert.That((text.isGone, text.text, bundle.Load<TextAsset>("second") == null), Is.EqualTo((withAssets, "2", true)));
    }

    [Test]
    public void AClosedBundleLeavesNoMemoryBehind()
    {
        var trace = OpenAndClose();
        GC.Collect();
        Assert.That(trace.IsAlive, Is.False);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference OpenAndClose()
    {
        var bundle = ResourceBundle.FromFile(path)!;
        Assert.That(bundle.Load<SceneObject>("Scenes/Dock") != null);
        bundle.Close();
        return new WeakReference(bundle);
    }

    [Test]
    public void AMissingOrBrokenFileIsNoBundle()
    {
        Assert.That(ResourceBundle.FromFile(path + "x"), Is.Null);
        File.WriteAllText(path, "no bundle");
        var opening = ResourceBundle.FromFileAsync(path);
        for (var i = 0; i < 60_000 && !opening.isDone; i++)
        {
            Thread.Sleep(1);
            RunFrames(1);
        }

        Assert.That((opening.isDone, opening.bundle), Is.EqualTo((true, (ResourceBundle?)null)));
    }
}
