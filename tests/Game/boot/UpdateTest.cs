using static QuickPlayer;

/// <summary>A released game brings itself up to date before anybody plays.</summary>
public class UpdateTest : StartedGameTest
{
    private const string Question = "MessageBoxFirstLoadingDownloadDataConfirm/Box/Answers/OK";
    private const string TryAgain = "MessageBoxFirstLoadingReset/Box/Answers/OK";
    private const string Content = "content", Site = "site";

    private FolderServer _web = null!;

    [SetUp]
    public void Release()
    {
        Preferences.SetString("ZTOption_languageChoice", "English");
        Preferences.SetInt("FirstLoading_firstShowAgreement", 0);
        foreach (var folder in new[] { "Data", "_URBase" })
            foreach (var file in Directory.GetFiles(Path.Combine(ContentFolder.roots[^1], folder), "*", SearchOption.AllDirectories))
                Author(Path.GetRelativePath(ContentFolder.roots[^1], file), File.ReadAllText(file));
        Author("bundles.txt", File.ReadAllText(ContentFolder.PathOf("bundles.txt")));

        DataFolder.shipped = PathOf("shipped");
        var key = Pack("shipped/Android/URData", time: 1);
        Write("settings/Data/Config/Keys.ini", $"{File.ReadAllText(ContentFolder.PathOf("Data/Config/Keys.ini"))}\nURData.PublicKey = {key}");
        Resources.source = new FolderSource([PathOf("settings"), .. ContentFolder.roots]);
        _web = new FolderServer(PathOf(Site));
        StartServer();
    }

    [TearDown]
    public void EndSite() => _web.Dispose();

    [Test]
    public void AGameWithItsOwnServerLooksForNoUpdates()
    {
        Open();
        Press("Play as a guest", "Enter");
        Until(() => Scenes.current.name == "ZTLobby" && !ZTFirstLoadingUIPanel.isShown, "the lobby never came");
        Assert.That(_web.requests, Is.Empty);
    }

    [Test]
    public void AFileThatIsGoneBeforeItsUseComesAnewWithThePlayersNextTry()
    {
        Author("GUI/Prefab/Notice.xml", "<Object />");
        File.AppendAllText(PathOf(Content + "/bundles.txt"), "\nGUI/Prefab abd");
        Pack("shipped/Android/URData", time: 1);
        EngineLog.onEntry += DeleteOnce;
        Open();
        Press(TryAgain);
        ExpectError("asset file not found");
        ExpectError("VaelAssetBundleManager error");
        Await("Play as a guest");
        Assert.That(VaelResourceManager.instance, Is.InstanceOf<VaelResourceManager_Updatable>());

        static void DeleteOnce(string text, string trace, LogEntryType type)
        {
            if (!text.EndsWith("Extract Complete", StringComparison.Ordinal))
                return;
            EngineLog.onEntry -= DeleteOnce;
            File.Delete(PathOf("URData/gui/prefab.abd.assets"));
        }
    }

    [TestCase("Chunked", "key.pem", "503", "give up!")]
    [TestCase("Thread", "other.pem", "it is not signed by us")]
    public void WhatIsNewIsSeenAtOnceHoweverTheFirstTryEnds(string downloader, string firstKey, string reason, params string[] errors)
    {
        ServerINI.instance.configDict["URDownload.URL"] = _web.url;
        ServerINI.instance.configDict["URDownload.By"] = downloader;
        Author("Data/Lang/English/UI-Start.xml", File.ReadAllText(PathOf($"{Content}/Data/Lang/English/UI-Start.xml")).Replace("Play as a guest", "Come in"));
        Author("Data/Lang/English/Mail.xml", File.ReadAllText(PathOf($"{Content}/Data/Lang/English/Mail.xml")).Replace("You need no internet", "On Sunday we rest"));
        Author("loading/Background.xml", """<Object rect="fill"> <Image name="Feast" rect="fill" /> </Object>""");
        File.AppendAllText(PathOf(Content + "/bundles.txt"), "\nloading abm");
        Pack(Site + "/android", time: 2, firstKey);
        // Where the key is wrong the first file ends it all, and how many others have come by then is chance.
        _web.answer = (path, _) => firstKey == "key.pem" && path.Contains("english") ? 503 : 200;

        Open();
        Press(Question);
        Assert.That(Await("MessageBoxFirstLoadingReset/Box/Message/View/Text").Get<Text>()!.text, Does.Contain(reason));
        foreach (var error in (string[])[.. errors, "Download Fail", "VaelURFileUpdater error"])
            ExpectError(error);

        _web.answer = null;
        Until(() => _web.isAtRest, "the first update never ends");
        Pack(Site + "/android", time: 3);
        Press(TryAgain, Question, "News");
        Until(() => Seen().Any(r => r.sceneObject.Get<Text>()?.text.StartsWith("On Sunday we rest") == true), "the news are old");
        Press("Close", "Come in");

        ScreenLoading.GotoFirstLoading(false);
        Await("StartUI/Root/Background/Feast");
    }

    [Test]
    public void NobodyIsKeptFromPlayingAtHomeByAServerOutOfOrder()
    {
        ServerINI.instance.configDict["URDownload.URL"] = _web.url;
        ServerINI.instance.configDict["URDownload.By"] = "Chunked";
        Author("Data/Config/New.txt", "news");
        Pack(Site + "/android", time: 2);
        _web.answer = (path, _) => path.Contains("config") ? 503 : 200;
        Open();
        Press(Question, TryAgain, Question, "Skip the update", "Play as a guest");
        ExpectErrors();
    }

    [TestCase("Data/Config/Misc.xml", "/>", ">", false)]
    [TestCase("_URBase/cfg/dbx/Main.lua", "require", "requires", false)]
    [TestCase("_URBase/cfg/dbx/GameLoader.lua", "GameLoaderLua.loaded = true", "error('the fleet is lost')", true)]
    public void AnUpdateThatKeepsTheGameFromStartingIsMendedByTheNextOne(string file, string word, string slip, bool isSeenInside)
    {
        ServerINI.instance.configDict["URDownload.URL"] = _web.url;
        var sound = File.ReadAllText(PathOf($"{Content}/{file}"));
        Author(file, sound.Replace(word, slip));
        Pack(Site + "/android", time: 2);
        Open();
        Press(Question);
        if (isSeenInside)
            Press("Play as a guest", "Enter");
        Await(TryAgain);
        ExpectErrors();

        Author(file, sound);
        Author("Data/Lang/English/Mail.xml", File.ReadAllText(PathOf($"{Content}/Data/Lang/English/Mail.xml")).Replace("You need no internet", "We are sorry"));
        Author("Data/Info/UIGuide.xml", """<UIGuide> <Stage name="Apology" /> </UIGuide>""");
        Pack(Site + "/android", time: 3);
        Press(TryAgain, Question, "News");
        Until(() => Seen().Any(r => r.sceneObject.Get<Text>()?.text.StartsWith("We are sorry") == true), "the news are old");
        Press("Close");
        if (!isSeenInside)
            Press("Play as a guest");
        Press("Enter");
        Until(() => Scenes.current.name == "ZTLobby" && !ZTFirstLoadingUIPanel.isShown, "the lobby never came");
        Assert.That(VaelUIGuideInfo.instance!.Keys, Is.EqualTo(new[] { "Apology" }));
    }

    /// <summary>Also while the server still has the broken one.</summary>
    [Test]
    public void WhereNobodyMendsItTheGameStartsWithWhatCameWithIt([Values] bool isServerGone)
    {
        ServerINI.instance.configDict["URDownload.URL"] = _web.url;
        Author("_URBase/cfg/dbx/lobby/Fuel.lua", "Feul = {} function Fuel.Price() end");
        Pack(Site + "/android", time: 2);
        Open();
        Press(Question);
        Await(TryAgain);
        ExpectErrors();

        _web.answer = (_, _) => isServerGone ? 503 : 200;
        Press(TryAgain, "Play as a guest", "Enter");
        Until(() => Scenes.current.name == "ZTLobby" && !ZTFirstLoadingUIPanel.isShown, "the lobby never came");
        Assert.That(VaelURFileUpdater.instance.urdataTime, Is.EqualTo("1"));
    }

    private static string PathOf(string file) => Path.Combine(DataFolder.persistent, file);
    private static void Author(string file, string text) => Write($"{Content}/{file}", text);
    private static string Pack(string output, long time, string key = "key.pem") => BundleBuild.Run(PathOf(Content), PathOf(output), PathOf(key), time);

    private static void Write(string file, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(PathOf(file))!);
        File.WriteAllText(PathOf(file), text);
    }
}
