public class VaelAssetBundleManagerTest : BundleFolder
{
    [TestCase("ui~main.abb")]
    [TestCase("ui/main.abb")]
    [TestCase("ui~main.abd")]
    public void ABundleIsAFolder(string bundle)
    {
        Pack(bundle, ["Icon.txt=top", "Sub/Icon.txt=below"]);
        var wait = Init();

        Assert.That((wait.isError, bundles.initialize, bundles.error), Is.EqualTo((false, true, false)));
        Assert.That(TextOf(bundles.LoadAssetSync<TextAsset>("UI/Main", "Icon")), Is.EqualTo("top"));
        Assert.That(TextOf(bundles.LoadAssetSync<TextAsset>("ui/main", "sub/icon")), Is.EqualTo("below"));
        Assert.That(TextOf(bundles.LoadAssetSync<TextAsset>("ui/main/sub/icon")), Is.EqualTo("below"));
        Assert.That(TextOf(bundles.LoadAssetSync<TextAsset>("ui/main/sub", "icon")), Is.EqualTo("below"));
        Assert.That(bundles.LoadSubAssetsSync("ui/main", "icon", typeof(TextAsset)), Has.Length.EqualTo(1));

        Assert.That(NamesIn("ui/main", subfolders: true), Is.EquivalentTo((string[])["Icon", "Sub/Icon"]));
        Assert.That(NamesIn("ui/main", subfolders: false), Is.EqualTo((string[])["Icon"]));
        var below = new List<string>();
        bundles.LoadAllAssetSync2("ui/main/sub", (asset, _) => below.Add(asset.name), typeof(TextAsset));
        Assert.That(below, Is.EqualTo((string[])["sub/icon"]).IgnoreCase);
    }

    [Test]
    public void DynamicBundlesComeWithTheirFirstUse()
    {
        Pack("data.abd", ["a.txt=a"]);
        Init();
        Assert.That(bundles.GetABTest("data.abd"), Is.Null);
        bundles.LoadAssetSync<TextAsset>("data", "a");
        Assert.That(bundles.GetABTest("data.abd"), Is.Not.Null);
    }

    [Test]
    public void ABundleStaysAsLongAsItIsUsed()
    {
        Pack("shared.abr", ["a.txt=a"]);
        Pack("voice.abm", ["b.txt=b"], needs: "shared.abr;gone.abr");
        Pack("music.abm", ["b.txt=b"], needs: "shared.abr");
        Init();

        var voice = bundles.LoadAssetBundleManualSync("Voice")!;
        bundles.LoadAssetBundleManualSync("voice");
        var music = bundles.LoadAssetBundleManualSync("music")!;
        Assert.That(log.Single().text, Does.Contain("gone.abr"));
        Assert.That((voice.state, voice.refCount, bundles.bundleInfos["shared.abr"].refCount), Is.EqualTo((VaelAssetBundleInfo.State.Loaded, 2, 2)));

        bundles.UnloadAssetBundleManual(voice);
        Assert.That(new VaelAssetBundleLoader().LoadText(voice, "b"), Is.EqualTo("b"));
        bundles.UnloadAssetBundleManual(voice);
        bundles.UnloadAssetBundleManual(voice);
        Assert.That((voice.state, bundles.GetABTest("shared.abr") is null), Is.EqualTo((VaelAssetBundleInfo.State.NoLoad, false)));
        bundles.UnloadAssetBundleManual(music);
        Assert.That(bundles.GetABTest("shared.abr"), Is.Null);
    }

    [Test]
    public void BadEntriesDoNotHoldUpTheStart()
    {
        Pack("a.abb", ["x.txt=first"], needs: "b.abb");
        Pack("b.abb", ["x.txt=second"], needs: "a.abb");
        List("broken.abb|1");
        List("broken.sb|1");
        List("../outside.abb|1");
        List("a.abb|1");
        var wait = Init();

        Assert.That((wait.isError, wait.textProgress), Is.EqualTo((false, "4/4")));
        Assert.That(TextOf(bundles.LoadAssetSync<TextAsset>("a", "x")) + TextOf(bundles.LoadAssetSync<TextAsset>("b", "x")), Is.EqualTo("firstsecond"));
        ExpectError("load fail: broken.abb");
        ExpectError("load fail: broken.sb");
        Assert.That(log.Count(l => l.text.Contains("is left out")), Is.EqualTo(1));
    }

    [TestCase("index.list", "index file not found")]
    [TestCase("data.abd.assets", "asset file not found:name=data.abd")]
    public void WithoutItsListsItFails(string missing, string fault)
    {
        Pack("data.abd", ["a.txt=a"]);
        Init();
        File.Delete(Path.Combine(VaelURConfig.updatableResourcePath, missing));
        var wait = bundles.InitAsync();
        Assert.That((wait.isDone, wait.isError, bundles.initialize, bundles.error), Is.EqualTo((true, true, true, true)));
        ExpectError(fault);
    }

    [Test]
    public void AListThatCannotBeReadEndsTheStartToo()
    {
        Pack("data.abd", ["a.txt=a"]);
        Init();
        using var locked = File.Open(Path.Combine(VaelURConfig.updatableResourcePath, "data.abd.assets"), FileMode.Open, FileAccess.ReadWrite, FileShare.None);
        var wait = bundles.InitAsync();
        Assert.That((wait.isDone, wait.isError, bundles.initialize, bundles.error), Is.EqualTo((true, true, true, true)));
        ExpectError("data.abd.assets");
    }

    [Test]
    public void ScenesOfBundlesOpenByName()
    {
        Pack("dock.sm", ["Scenes/Dock.xml=<Object><Object name=\"Crane\"/></Object>"]);
        Init();

        Assert.That((bundles.LoadAssetBundleSceneManualSync("dock"), bundles.LoadAssetBundleSceneManualSync("dock")), Is.EqualTo((true, false)));
        VaelResourceManager.Create_Resources().LoadScene("Dock", LoadSceneMode.Additive);
        RunFrames();
        Assert.That(SceneObject.Find("Crane") != null);
        bundles.UnloadAssetBundleSceneManual("dock");
        Assert.That(bundles.LoadAssetBundleSceneManualSync("dock"));
    }

    [Test]
    public void BasicBundlesCanBeReadAgain()
    {
        Pack("text~en.abb", ["a.txt=old"]);
        Pack("ships.abb", ["a.txt=old"]);
        Init();
        var path = Path.Combine(VaelURConfig.updatableResourcePath, "text~en.abb");
        File.Delete(path);
        Pack("text~en.abb", ["a.txt=new"]);
        File.Delete(Path.Combine(VaelURConfig.updatableResourcePath, "ships.abb"));

        var old = bundles.LoadAssetSync<TextAsset>("text/en", "a");
        var reload = bundles.StartTask(bundles.ReloadBasic(["text"]));
        Until(() => reload.isDone);
        Assert.That((old == null, TextOf(bundles.LoadAssetSync<TextAsset>("text/en", "a")), TextOf(bundles.LoadAssetSync<TextAsset>("ships", "a"))),
            Is.EqualTo((true, "new", "old")));
    }

    private static string? TextOf(EngineObject? asset) => ((TextAsset?)asset).Live()?.text;

    private static List<string> NamesIn(string folder, bool subfolders)
    {
        var names = new List<string>();
        bundles.LoadAllAssetSync(folder, (asset, _) => names.Add(asset.name), !subfolders, typeof(TextAsset));
        return names;
    }
}
