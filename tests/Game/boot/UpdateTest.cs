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
        Await("Play as a guest");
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
        NameTheSite();
        ServerINI.instance.configDict["URDownload.By"] = downloader;
        Author("Data/Lang/English/UI-Start.xml", File.ReadAllText(PathOf($"{Content}/Data/Lang/English/UI-Start.xml")).Replace("Play as a guest", "Come in"));
        Author("GUI/Prefab/FirstLoadingAnnouncementPanel.xml", """<Object rect="fill"> <Text name="Words" rect="fill">On Sunday we rest.</Text> </Object>""");
        Author("loading/Background.xml", """<Object rect="fill"> <Image name="Feast" rect="fill" /> </Object>""");
        File.AppendAllText(PathOf(Content + "/bundles.txt"), "\nGUI/Prefab abd\nloading abm");
        Pack(Site + "/android", time: 2, firstKey);
        _web.answer = (path, _) => path.Contains("english") ? 503 : 200;

        Open();
        Press(Question);
        Assert.That(Await("MessageBoxFirstLoadingReset/Box/Message/View/Text").Get<Text>()!.text, Does.Contain(reason));
        foreach (var error in (string[])[.. errors, "Download Fail", "VaelURFileUpdater error"])
            ExpectError(error);

        _web.answer = null;
        Pack(Site + "/android", time: 3);
        Press(TryAgain, Question, "Come in");
        Assert.That(Find("On Sunday we rest.") != null);

        ScreenLoading.GotoFirstLoading(false);
        Await("StartUI/Root/Background/Feast");
    }

    /// <summary>The entry service of a real server names the place of the updates.</summary>
    private void NameTheSite()
    {
        var settings = ServerINI.instance.configDict;
        using var http = new HttpClient();
        var asked = http.PostAsync(settings["Entry.URL"] + "info", new StringContent($$"""{"v":"{{ZTConst.version}}"}"""));
        Until(() => asked.IsCompleted, "The server does not answer");
        var info = JsonNode.Parse(asked.Result.Content.ReadAsStringAsync().Result)!;
        var urls = info["publicService"]!["url"]!;
        urls["urdata"] = _web.url;
        urls["urindex"] = _web.url;
        Write(Site + "/entry/info", info.ToString());
        settings["Entry.URL"] = _web.url + "/entry/";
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
