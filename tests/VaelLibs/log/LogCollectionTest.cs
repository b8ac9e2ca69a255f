public class LogCollectionTest : EngineTest
{
    private VaelLogCollector _collector = null!;

    [SetUp]
    public void Collect() => _collector = Add<VaelLogCollector>("Log");

    [Test]
    public void EqualEntriesPassAgainAfterTenOthers()
    {
        var heard = Listen<Recorder>().heard;
        EngineLog.Log("same");
        EngineLog.Log("same");
        Assert.That(heard, Has.Count.EqualTo(1));
        for (var i = 0; i < 10; i++)
            EngineLog.Log($"other {i}");
        EngineLog.Log("same");
        Assert.That(heard, Has.Count.EqualTo(12));

        _collector.sceneObject.isActive = false;
        EngineLog.Log("unheard");
        Assert.That(heard, Has.Count.EqualTo(12));
    }

    [Test]
    public void AFloodOfOneErrorIsHeardOnce()
    {
        var heard = Listen<Recorder>().heard;
        for (var i = 0; i < 20; i++)
            EngineLog.Error("same");
        Assert.That(heard, Has.Count.EqualTo(1));
        for (var i = 0; i < 20; i++)
            ExpectError("same");
    }

    [Test]
    public void AReceiverThatFailsHarmsNobody()
    {
        var broken = Listen<Broken>();
        var heard = Listen<Recorder>().heard;
        EngineLog.Log("a");
        _collector.receivers.Remove(broken);
        EngineLog.Log("b");
        Assert.That((heard.Count, broken.calls), Is.EqualTo((2, 1)));
    }

    [Test]
    public void TheMaskSilencesWhatIsKnown()
    {
        Mask("# note\nE:old\nW:slow\nold too\nE*:<color=#FF0000FF>[Error]</color>|gate|moon\nE*:alone\n");
        Assert.That(((string[])["older", "old too", "alone", VaelLog.errorTag + "no moon", VaelLog.errorTag + "no sun", "no moon"])
            .Select(VaelLogErrorMask.IsMaskError), Is.EqualTo((bool[])[true, true, false, true, false, false]));

        var heard = Listen<Recorder>().heard;
        EngineLog.Warning("slow");
        EngineLog.Log("slow");
        Assert.That(heard, Is.EqualTo((string[])["Log slow"]));
    }

    [Test]
    public void LogFilesReadWell()
    {
        var writer = Listen<VaelLogReceiverFileWriter>();
        VaelLog.Info("unheard");
        writer.SetReceiveEnable(true);
        VaelLog.Info("fleet ready");
        writer.ReceiveMsg(LogEntryType.Log, "a", "at B");
        VaelLog.MError("Net", "lost");
        ExpectError("lost");
        RunFrames(); // closes the files

        Assert.That(File.ReadAllLines(PathOf("debug.log")), Is.EqualTo((string[])["[Log]:[Info]fleet ready", "[Log]:a", "Stack Trace: ", "at B", "--"]));
        Assert.That(File.ReadAllLines(PathOf("error.log")), Is.EqualTo((string[])["[Error]:[Error][Net]lost"]));
    }

    [TestCase(10 * 1024 * 1024, 1)]
    [TestCase(10 * 1024 * 1024 + 1, 2)]
    public void ALargeFileIsPutAside(int size, int files)
    {
        using (var file = File.Create(PathOf("debug.log")))
            file.SetLength(size);
        Listen<VaelLogReceiverFileWriter>().SetReceiveEnable(true);
        EngineLog.Log("a");
        Assert.That(Directory.GetFiles(DataFolder.persistent, "debug.log*"), Has.Length.EqualTo(files));
        Assert.That(new FileInfo(PathOf("debug.log")).Length, files == 1 ? Is.GreaterThan(size) : Is.LessThan(100));
    }

    [Test]
    public void OnlyTheLastOnesAreKept()
    {
        for (var year = 2001; year < 2006; year++)
            File.WriteAllText(PathOf($"debug.log{year}0101000000"), "");
        ALargeFileIsPutAside(10 * 1024 * 1024 + 1, 4);
        Assert.That(File.Exists(PathOf("debug.log20050101000000")) && !File.Exists(PathOf("debug.log20030101000000")));
    }

    [Test]
    public void SendersGetOneLineAndNoColours()
    {
        var sent = new List<string>();
        VaelLogReceiverErrorAPI.logSendAPI = (type, message, trace) => sent.Add($"{type} {message} {trace}");
        var sender = Listen<VaelLogReceiverErrorAPI>();
        sender.SetReceiveEnable(true);
        sender.ReceiveMsg(LogEntryType.Log, "a", "");
        sender.ReceiveMsg(LogEntryType.Error, VaelLog.errorTag + "a\n[LuaTrace]\nMain:1", "at B");
        Assert.That(sent, Is.EqualTo((string[])["Error [Error]a [EngineStack] [N] at B [N] [LuaTrace] [N] Main:1 [N] "]));
    }

    private static string PathOf(string name) => Path.Combine(DataFolder.persistent, name);

    private static void Mask(string text)
    {
        Directory.CreateDirectory(PathOf("Data"));
        File.WriteAllText(PathOf("Data/ErrorMask.txt"), text);
        Resources.source = new FolderSource(DataFolder.persistent);
        VaelLogErrorMask.Init("Data");
    }

    private T Listen<T>() where T : VaelLogReceiver, new()
    {
        var receiver = _collector.sceneObject.Add<T>();
        _collector.AddRecevier(receiver);
        return receiver;
    }

    private class Broken : VaelLogReceiver
    {
        public int calls;

        public override void ReceiveMsg(LogEntryType type, string message, string stackTrace)
        {
            calls++;
            throw new InvalidOperationException("broken");
        }
    }

    private class Recorder : VaelLogReceiver
    {
        public readonly List<string> heard = [];
        public override void ReceiveMsg(LogEntryType type, string message, string stackTrace) => heard.Add($"{type} {message}");
    }
}
