using System.IO.Compression;

/// <summary>A player's folder with bundles in it, as an update leaves them.</summary>
public abstract class BundleFolder : ResourceFolders
{
    private readonly List<string> _index = [];

    protected static VaelAssetBundleManager bundles => VaelAssetBundleManager.instance;

    [SetUp]
    public void EmptyIndex() => _index.Clear();

    /// <summary>Packs texts; each is "name=text". An asset list comes beside bundles that need one.</summary>
    protected void Pack(string bundle, string[] texts, string needs = "", string inClear = "0")
    {
        var path = Path.Combine(VaelURConfig.updatableResourcePath, bundle);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using (var zip = ZipFile.Open(path, ZipArchiveMode.Create))
            foreach (var text in texts)
            {
                using var writer = new StreamWriter(zip.CreateEntry(text[..text.IndexOf('=')]).Open());
                writer.Write(text[(text.IndexOf('=') + 1)..]);
            }

        if (bundle.EndsWith(".abd"))
            File.WriteAllLines(path + ".assets", texts.Select(t => t[..t.IndexOf('=')].ToLowerInvariant()));
        List($"{bundle}|1|1|{inClear}|hash|sign|1|{needs}");
    }

    protected void List(string line) => _index.Add(line);

    /// <summary>Reads the index and waits for the end of it.</summary>
    protected VaelAsyncResourceWait Init()
    {
        Directory.CreateDirectory(VaelURConfig.updatableResourcePath);
        File.WriteAllLines(VaelURConfig.updatableResourceIndexPath, ["!!5", "", .. _index]);
        var wait = bundles.InitAsync();
        Until(() => wait.isDone);
        return wait;
    }

    /// <summary>Files and servers take real time. Next to no game time passes meanwhile, unless the test waits for the game's patience to end.</summary>
    protected static void Until(Func<bool> condition, float secondsInAFrame = 0.0001f)
    {
        for (var i = 0; !condition(); i++)
        {
            Assert.That(i, Is.LessThan(120_000), "it never came");
            Thread.Sleep(1);
            GameLoop.Step(secondsInAFrame);
        }
    }
}
