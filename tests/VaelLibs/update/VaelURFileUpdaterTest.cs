using System.Collections;
using System.Text.RegularExpressions;

/// <summary>The game beside a web server whose files the content build has packed and signed.</summary>
public class VaelURFileUpdaterTest : BundleFolder
{
    private FolderServer _server = null!;

    private static string site => Path.Combine(DataFolder.persistent, "site");
    private static string server => Path.Combine(DataFolder.persistent, "server", "android");
    private static string index => Path.Combine(server, "index.list");

    [SetUp]
    public void ShipAGame()
    {
        Author("bundles.txt", "Data/** abd\nData/Lang/English abm\n_URBase/cfg abb");
        Author("Data/Ships/A.txt", "first");
        Author("Data/Parts/A.txt", "first");
        Author("Data/Lang/English/Common.xml", "<Lang><Default><Hello>Hello</Hello></Default></Lang>");
        Author("_URBase/cfg/Main.lua", "return 1");
        Write("Data/Lang/List.txt", "English,English,English,EN,en,Default");
        StartGame();
        Write("Data/Config/Keys.ini", "URData.PublicKey = " + Pack(VaelURConfig.urShippedDataRuntimePath, time: 1));
        Pack(server, time: 1);
        _server = new FolderServer(Path.GetDirectoryName(server)!);
    }

    [TearDown]
    public void EndServer() => _server.Dispose();

    [Test]
    public void TheGameUpdatesItselfAndStartsAgainFromItsCopy()
    {
        Author("Data/Ships/A.txt", "second");
        Author("Data/Ships/B.txt", "new");
        Pack(server, time: 2);

        var states = new List<VaelURFileUpdateWait.State>();
        var wait = Begin();
        wait.stateChangeNotify = states.Add;
        Until(() => wait.isDone);
        Assert.That((wait.isError, VaelURFileUpdater.instance.urdataTime), Is.EqualTo((false, "2")), wait.errorReason);
        Assert.That(states, Is.EqualTo((VaelURFileUpdateWait.State[])[VaelURFileUpdateWait.State.Extract, VaelURFileUpdateWait.State.Compare,
            VaelURFileUpdateWait.State.Download, VaelURFileUpdateWait.State.Collate]));
        Assert.That(_server.requests, Has.Length.EqualTo(2), "only the index and what had changed");

        GameLoop.Reset();
        StartGame();
        _server.answer = (path, _) => path.EndsWith("index.list") ? 200 : 500;
        Assert.That(Update().isError, Is.False, "the second start needs no file from the server");
        Assert.That(ShipText(), Is.EqualTo("second"));

        var resources = VaelResourceManager.Create_Updatable();
        Assert.That(resources.LoadText("Data/Ships", "B"), Is.EqualTo("new"));
        Assert.That(resources.LoadLua("cfg", "Main"), Is.EqualTo("return 1"u8.ToArray()));
        VaelLocalization.InitEnv();
        VaelLocalization.LoadFromResources();
        resources.UnloadAssetBundleManual(VaelLocalization.LoadFromURAssetBundle()!);
        Assert.That(VaelLocalization.Get("Hello"), Is.EqualTo("Hello"));

        // The game is up: its requests reach the game server, through a lost connection too.
        var client = SocketTest.Connected();
        var queue = VaelANRequestManager.Create(client, -1, -1);
        client.onDisconnected = queue.DisconnectResetAndWorkPause;
        client.Notice("cut", new JsonNode());
        Until(() => queue.inWorkPause);
        var request = queue.Add("answer", new JsonNode { ["rspCode"] = 0 });
        Until(() => queue.isResetLeftFinish && client.isConnetOK);
        queue.WorkContinue();
        Until(() => request.isRspOK);
    }

    [Test]
    public void AnyDownloaderBringsAnUpdateAlsoAfterAFailure([Values] UpdateDownloader kind)
    {
        Update();
        Author("Data/Ships/A.txt", "second");
        Pack(server, time: 2);

        // The engine's own downloader would try sixty times; a file that is not ours fails at once with all of them.
        VaelURFileUpdater.instance.SetDownloader(kind);
        var whole = File.ReadAllBytes(PackedShips());
        File.WriteAllBytes(PackedShips(), whole[..60]);
        Assert.That(Update().isError);
        ExpectErrors();
        File.WriteAllBytes(PackedShips(), whole);

        VaelURFileUpdater.instance.SetDownloader(kind);
        Assert.That((Update().isError, ShipText()), Is.EqualTo((false, "second")));
    }

    [Test]
    public void FiveHundredFilesComeThroughHiccups()
    {
        for (var i = 0; i < 500; i++)
            Author($"Data/Ship{i}/A.txt", $"{i}");
        Pack(server, time: 2);

        // Each seventh file fails once, and one of them never answers at first.
        _server.answer = (path, earlier) => earlier > 0 || path.EndsWith("index.list") ? 200 : path.Contains("ship77.") ? 0 : path.Contains("7.") ? 503 : 200;
        var wait = Begin();
        Until(() => wait.isDone, secondsInAFrame: 1 / 120f);
        Assert.That((wait.isError, wait.errorReason), Is.EqualTo((false, "")));
        Assert.That(Directory.GetFiles(VaelURConfig.updatableResourcePath, "ship*.abd", SearchOption.AllDirectories), Has.Length.EqualTo(501));
        Assert.That(_server.requests.Count(path => path.Contains("ship")), Is.AtLeast(500 + 50));
    }

    private static readonly Dictionary<string, (Action harm, int type, string reason)> _harms = new()
    {
        ["a changed file"] = (() => Pack(server, time: 2, key: "other.pem"), VaelURFileUpdateWait.ErrorType_Download, "not signed by us"),
        ["half a file"] = (() => File.WriteAllBytes(PackedShips(), File.ReadAllBytes(PackedShips())[..60]), VaelURFileUpdateWait.ErrorType_Download, ""),
        ["no signature"] = (() => ReplaceInIndex(line => line.Replace("=|", "|")), VaelURFileUpdateWait.ErrorType_Download, ""),
        ["a name outside"] = (() => ReplaceInIndex(line => line.Replace("data/ships", "../../outside")),
            VaelURFileUpdateWait.ErrorType_Download, "leads out of its folder"),
        ["a name with an end in it"] = (() => ReplaceInIndex(line => line.Replace("data/ships", "data/ships\0")),
            VaelURFileUpdateWait.ErrorType_Download, "leads out of its folder"),
        ["another of our files"] = (PassOffParts, VaelURFileUpdateWait.ErrorType_Download, "it is data/parts.abd"),
        ["missing fields"] = (() => ReplaceInIndex(line => line.Split('|')[0]), VaelURFileUpdateWait.ErrorType_Download, "lacks fields"),
        ["no files"] = (() => File.WriteAllText(index, "!!99999999999999"), VaelURFileUpdateWait.ErrorType_Download, "it lists no files"),
        ["a size that fills the disk"] = (() => File.WriteAllText(index,
            Regex.Replace(File.ReadAllText(index), @"\|\d+\|\r?\n", "|1000000000|\n")),
            VaelURFileUpdateWait.ErrorType_Download, "is too large"),
        ["a trap for the disk"] = (() => Endless(PackedShips()), VaelURFileUpdateWait.ErrorType_Download, "unpacks to more than"),
        ["no time"] = (() => File.WriteAllText(index, "<html>Welcome to the hotel</html>"), VaelURFileUpdateWait.ErrorType_Download, "it has no time"),
        ["a folder in the way"] = (() => Directory.CreateDirectory(LocalShips + ".za.new/x"), VaelURFileUpdateWait.ErrorType_File, ""),
        ["a folder in the way of what it unpacks to"] = (() => Directory.CreateDirectory(LocalShips + ".new/x"), VaelURFileUpdateWait.ErrorType_File, ""),
    };

    [TestCaseSource(nameof(_harms))]
    public void NothingIsUsedThatIsNotOurs(KeyValuePair<string, (Action harm, int type, string reason)> fault)
    {
        Update();
        Author("Data/Ships/A.txt", "second");
        Pack(server, time: 2);
        fault.Value.harm();

        var wait = Update();
        Assert.That((wait.isError, wait.errorType), Is.EqualTo((true, fault.Value.type)));
        Assert.That(wait.errorReason, Does.Contain(fault.Value.reason));
        ExpectError(wait.errorReason);
        Assert.That(ShipText(), Is.EqualTo("first"), "the old one stays until the new one is whole");
        Assert.That(Directory.GetFiles(DataFolder.persistent, "outside*", SearchOption.AllDirectories), Is.Empty);
        Assert.That(VaelURFileUpdater.instance.urdataTime, Is.EqualTo("1"), "the next start tries again");
    }

    /// <summary>All that it hands out is signed by us, but whoever answers in the server's place has chosen it.</summary>
    [Test]
    public void AnOlderFileNeverComesBack()
    {
        var old = File.ReadAllText(index);
        Author("Data/Ships/A.txt", "second");
        Author("Data/Parts/A.txt", "second");
        Pack(server, time: 2);
        Update();

        var parts = File.ReadLines(index).Single(line => line.StartsWith("data/parts"));
        File.WriteAllText(index, Regex.Replace(old.Replace("!!1", "!!2"), "data/parts.*", parts));
        Assert.That((Update().isError, ShipText()), Is.EqualTo((false, "second")));
    }

    [Test]
    public void AnotherReleaseBeginsWithItsOwnFilesAlsoWhereThoseHereAreNewer()
    {
        Author("Data/Ships/A.txt", "update of the first release");
        Pack(server, time: 3);
        Update();

        Author("Data/Ships/A.txt", "second release");
        Pack(VaelURConfig.urShippedDataRuntimePath, time: 2);
        VaelURConfig.updateMode = false;
        Update();
        Assert.That(ShipText(), Is.EqualTo("second release"));
    }

    [Test]
    public void AnUpdateOfWhichAFileIsMissingChangesNothing()
    {
        Update();
        Author("Data/Ships/A.txt", "second");
        Author("_URBase/cfg/Main.lua", "return 2");
        Pack(server, time: 2);
        File.WriteAllText(Path.Combine(server, "cfg.abb.za.2"), "half");
        Assert.That(Update().isError);
        ExpectErrors();

        VaelURConfig.updateMode = false;
        Assert.That((Update().isError, ShipText()), Is.EqualTo((false, "first")));
    }

    [Test]
    public void AnUpdateThatBreaksOffBetweenTwoFilesIsNotUsedByHalves()
    {
        Update();
        Author("Data/Parts/A.txt", "second");
        Author("Data/Ships/A.txt", "second");
        Pack(server, time: 2);
        EngineLog.onEntry += LoseShips;
        Assert.That(Update().isError);
        ExpectErrors();

        VaelURConfig.updateMode = false;
        Assert.That((Update().isError, ShipText(), TextOf("Data/Parts")), Is.EqualTo((false, "first", "first")));

        static void LoseShips(string text, string trace, LogEntryType type)
        {
            if (!text.EndsWith("create assetsListdata/ships.abd", StringComparison.Ordinal))
                return;
            EngineLog.onEntry -= LoseShips;
            File.Delete(LocalShips + ".new");
        }
    }

    [Test]
    public void WhatTheIndexLeavesOutStaysWithWhoeverPlaysAtHome()
    {
        VaelURFileUpdater.instance.isOptional = true;
        Update();
        Author("Data/Ships/A.txt", "second");
        Pack(server, time: 2);
        File.WriteAllLines(index, File.ReadAllLines(index).Where(line => !line.StartsWith("data/parts")));
        Assert.That((Update().isError, ShipText(), TextOf("Data/Parts")), Is.EqualTo((false, "second", "first")));
    }

    /// <summary>So may be the server of whoever plays at home, and its owner may have given it up long ago.</summary>
    [TestCase(404, "")]
    [TestCase(200, "<html>This name is for sale</html>")]
    public void WhoCanDoWithoutAServerStartsAtOnce(int status, string answer)
    {
        File.WriteAllText(index, answer);
        _server.answer = (_, _) => status;
        VaelURFileUpdater.instance.isOptional = true;
        Assert.That((Update().isError, Update().isError, ShipText()), Is.EqualTo((false, false, "first")));
        Assert.That(_server.requests, Has.Length.EqualTo(2));
    }

    [TestCase("URData.PublicKey = YWJjZA==", "no public RSA key")]
    [TestCase("URData.PublicKey = no key", "no public RSA key")]
    [TestCase("", "does not say \"URData.PublicKey\"")]
    public void AKeyThatIsNoneEndsTheRunAtOnce(string keys, string reason)
    {
        Write("Data/Config/Keys.ini", keys);
        var wait = Update();
        Assert.That((wait.isError, wait.errorReason), Is.EqualTo((true, wait.errorReason)));
        ExpectError(reason);
    }

    [Test]
    public void AFaultOfOursEndsTheRunToo()
    {
        Update();
        Author("Data/Ships/A.txt", "second");
        Pack(server, time: 2);
        var wait = Begin((_, _) => throw new InvalidOperationException("no such box"));
        Until(() => wait.isDone);
        Assert.That(wait.isError);
        ExpectError("no such box");
    }

    [Test]
    public void AnUpdateThatIsCutOffLeavesTheOldFiles()
    {
        Update();
        Author("Data/Ships/A.txt", "second");
        Pack(server, time: 2);
        _server.answer = (path, _) => path.Contains("ships") ? 0 : 200;
        Begin();
        Until(() => _server.requests.Any(path => path.Contains("ships")));

        GameLoop.Reset();
        StartGame();
        File.WriteAllText(LocalShips + ".za.new.part", "half");
        Assert.That(ShipText(), Is.EqualTo("first"));
        _server.answer = null;
        Assert.That(Update().isError, Is.False);
        Assert.That(ShipText(), Is.EqualTo("second"));
        Assert.That(File.Exists(LocalShips + ".za.new.part"), Is.False);
    }

    [Test]
    public void WhatIsBrokenHereComesAnew()
    {
        Update();
        File.AppendAllText(LocalShips, "x");
        File.WriteAllText(Path.Combine(VaelURConfig.updatableResourcePath, "old.abb"), "nobody needs it");
        Update();
        Assert.That((ShipText(), File.Exists(Path.Combine(VaelURConfig.updatableResourcePath, "old.abb"))), Is.EqualTo(("first", false)));
    }

    /// <summary>The server is behind, or there is none: what came with the game helps out.</summary>
    [TestCase(true)]
    [TestCase(false)]
    public void ADamagedFileIsUnpackedAnewWhereNobodyHasANewerOne(bool hasServer)
    {
        Author("Data/Ships/A.txt", "newest");
        Pack(VaelURConfig.urShippedDataRuntimePath, time: 3);
        VaelURConfig.updateMode = hasServer;
        Update();
        File.WriteAllText(LocalShips, "x");
        Assert.That(Update().isError, Is.False);
        Assert.That(ShipText(), Is.EqualTo("newest"));
    }

    [TestCase("index", 503)]
    [TestCase("abd", 0)]
    public void AServerOutOfOrderIsGivenUpWithinHalfAMinute(string file, int answer)
    {
        Update();
        Author("Data/Ships/A.txt", "second");
        Author("Data/Parts/A.txt", "second");
        Pack(server, time: 2);
        _server.answer = (path, _) => path.Contains(file) ? answer : 200;
        var (wait, start) = (Begin(), EngineTime.realTime);
        Until(() => wait.isDone, secondsInAFrame: 0.01f);
        ExpectErrors();
        Assert.That((wait.errorType, EngineTime.realTime - start < 31), Is.EqualTo((VaelURFileUpdateWait.ErrorType_Download, true)));
    }

    /// <summary>The index is not signed. Neither a date of its own nor that of a file that it doesn't ask for keeps out what comes later.</summary>
    [TestCase("", "$0")]
    [TestCase("data/parts.*", "$0\ndata/parts.abd|99991231235959|1|0|x|x|1|")]
    [TestCase(@"(data/lang.*?)\|\d+\|1", "$1|99991231235959|0")]
    public void AFarFutureKeepsNothingOut(string line, string forged)
    {
        Update();
        Author("Data/Ships/A.txt", "second");
        Pack(server, time: 2);
        var honest = File.ReadAllText(index);
        File.WriteAllText(index, Regex.Replace(honest.Replace("!!2", "!!99991231235959"), line, forged));
        Assert.That((Update().isError, ShipText(), VaelURFileUpdater.instance.urdataTime), Is.EqualTo((false, "second", "2")));

        File.WriteAllText(index, honest);
        Author("Data/Ships/A.txt", "third");
        Pack(server, time: 3);
        Assert.That((Update().isError, ShipText()), Is.EqualTo((false, "third")));
    }

    /// <summary>All of it may be held back: then the game starts with what it has.</summary>
    [TestCase("data/ships", "first", "second")]
    [TestCase("data", "first", "first")]
    public void WhatIsHeldBackStaysAsItIs(string held, string ships, string parts)
    {
        Update();
        Author("Data/Parts/A.txt", "second");
        Pack(server, time: 2);
        Author("Data/Ships/A.txt", "second");
        Pack(server, time: 3);
        File.WriteAllText(index, Regex.Replace(File.ReadAllText(index), $@"({held}.*?\|\d+)\|1", "$1|0"));
        Assert.That((Update().isError, ShipText(), TextOf("Data/Parts")), Is.EqualTo((false, ships, parts)));
    }

    [Test]
    public void APlayerWhoWantsNoDownloadKeepsWhatIsThere()
    {
        Update();
        Author("Data/Ships/A.txt", "second");
        Pack(server, time: 2);
        var asked = 0L;
        var wait = Begin(Refuse);
        Until(() => wait.isDone);
        Assert.That((wait.isError, ShipText(), asked > 0), Is.EqualTo((false, "first", true)));

        IEnumerator Refuse(long size, VaelURFileUpdater updater)
        {
            asked = size;
            yield return null;
            updater.SetDownloadConfirmResult(false);
        }
    }

    /// <summary>A full disk can be cleared, a damaged game only be replaced.</summary>
    [TestCase("half a file", true)]
    [TestCase("no file", true)]
    [TestCase("no room", false)]
    public void WhoCannotUnpackTheGameHearsWhatIsDamaged(string fault, bool isGameDamaged)
    {
        var file = $"{VaelURConfig.urShippedDataRuntimePath}/data/ships.abd.za.1";
        if (fault == "half a file")
            File.WriteAllBytes(file, File.ReadAllBytes(file)[..60]);
        else if (fault == "no file")
            File.Delete(file);
        else
            Directory.CreateDirectory(LocalShips + ".za.new/x");

        var wait = Update();
        ExpectErrors();
        Assert.That((wait.isError, wait.isGameDamaged, wait.errorFile), Is.EqualTo((true, isGameDamaged, "ships.abd.za.1")));
    }

    private static void StartGame()
    {
        Resources.source = new FolderSource(content);
        DataFolder.shipped = Path.Combine(DataFolder.persistent, "shipped");
        VaelURConfig.SetTargetPlatfrom("Android");
    }

    private static string LocalShips => Path.Combine(VaelURConfig.updatableResourcePath, "data/ships.abd");
    private static string PackedShips() => Directory.GetFiles(Path.Combine(server, "data"), "ships.*").MaxBy(File.GetLastWriteTimeUtc)!;

    private static string? ShipText()
    {
        var wait = bundles.InitAsync();
        Until(() => wait.isDone);
        return TextOf("Data/Ships");
    }

    private static string? TextOf(string folder) => bundles.LoadAssetSync<TextAsset>(folder, "A").Live()?.text;

    /// <summary>The parts come under the name of the ships, as the index then says too.</summary>
    private static void PassOffParts()
    {
        Author("Data/Parts/A.txt", "second");
        Pack(server, time: 3);
        File.Copy($"{server}/data/parts.abd.za.3", $"{server}/data/ships.abd.za.3");
        var parts = File.ReadLines(index).Single(line => line.StartsWith("data/parts"));
        ReplaceInIndex(_ => parts.Replace("parts", "ships"));
    }

    /// <summary>A megabyte of packed zeros, of which the index knows.</summary>
    private static void Endless(string file)
    {
        using (var packed = new System.IO.Compression.GZipStream(File.Create(file), System.IO.Compression.CompressionLevel.Fastest))
            for (var i = 0; i < 200; i++)
                packed.Write(new byte[1024 * 1024]);
        ReplaceInIndex(line => string.Join('|', [.. line.Split('|')[..6], $"{new FileInfo(file).Length}", ""]));
    }

    private static void Author(string file, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(site, file))!);
        File.WriteAllText(Path.Combine(site, file), text);
    }

    private static string Pack(string output, long time, string key = "key.pem") =>
        BundleBuild.Run(site, output, Path.Combine(DataFolder.persistent, key), time);

    private static void ReplaceInIndex(Func<string, string> change) =>
        File.WriteAllLines(index, File.ReadAllLines(index).Select(line => line.StartsWith("data/ships") ? change(line) : line));

    private VaelURFileUpdateWait Update()
    {
        var wait = Begin();
        Until(() => wait.isDone);
        return wait;
    }

    private VaelURFileUpdateWait Begin(Func<long, VaelURFileUpdater, IEnumerator>? confirm = null) =>
        VaelURFileUpdater.instance.InitAsync(_server.url, _server.url, 8, confirm);
}
