public class FirstStartTest : EngineTest
{
    private readonly List<float> _bar = [];

    private void Begin()
    {
        Scenes.Load("ZTFirstLoading");
        RunFrames(2);
        var shown = SceneObject.FindOne<ZTFirstLoadingProgress>()!;
        for (var frame = 0; frame < 600 && !VaelModalDialogManager.inModel; frame++)
        {
            RunFrames();
            _bar.Add(shown.imageProgressBarL.fillAmount);
        }

        Run(seconds: 0.4f);
    }

    /// <summary>Each further page of drawings would hold it up. What it shows is listed in content/art/first.txt.</summary>
    [Test]
    public void TheFirstPictureWaitsForOneTexture()
    {
        Scenes.Load("ZTFirstLoading");
        RunFrames(2);
        var shown = SceneObject.Find("Space")!.GetAllBelow<SpriteRenderer>().Select(r => r.sprite)
            .Concat(SceneObject.Find("UI")!.GetAllBelow<Image>().Select(i => i.sprite));
        var strangers = shown.Where(s => s != null && s.layers.Any(l => l.texture.name != "first-0.png"));
        Assert.That(strangers.Select(s => s!.name).Distinct(), Is.Empty);
    }

    [Test]
    public void ABrokenScriptIsToldToThePlayer()
    {
        var file = Path.Combine(DataFolder.persistent, "_URBase", "cfg", "dbx", "Main.lua");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, "fleet.size = 1");
        Resources.source = new FolderSource([DataFolder.persistent, .. ContentFolder.roots]);
        new SceneObject("Scripts").Add<LuaWrapBoot>();
        Scenes.Load("ZTFirstLoading");
        RunFrames(10);
        ExpectError("FirstLoad.LuaSetup error: Main:1: attempt to index a nil value (global 'fleet')");
        Assert.That(SceneObject.FindOne<ZTFirstLoadingProgress>()!.textState.text, Is.EqualTo("The game's scripts cannot be read."));
    }

    [Test]
    public void TheGameLoadsItsTablesAndOffersToQuit()
    {
        new SceneObject("Scripts").Add<LuaWrapBoot>();
        Begin();
        Assert.That(_bar.Distinct().Count(), Is.GreaterThan(5), "the bar grows bit by bit");
        Assert.That((ConfigLoader.configLoaded, VaelLuaClient.isInit, _bar.Max()), Is.EqualTo((true, true, 1f)));
        Assert.That(new[] { ZTDialog.instance.stages.Length, InfoHeroWordLang.instance.Count }, Is.All.Positive, "captains speak");

        // Begun again, as after a lost connection, it finds everything in its place.
        Begin();
        var quit = SceneObject.FindOne<VaelModalDialogButton>()!.transform.position.Flat();
        InputQueue.PressMouse(0, true, quit);
        InputQueue.PressMouse(0, false, quit);
        RunFrames(3);
        Assert.That(GameLoop.exitCode, Is.Zero);
    }
}
