public class LogCommandTest : EngineTest
{
    [TestCase(false, true, "DevMode")]
    [TestCase(true, true, "Any DevMode")]
    [TestCase(true, false, "")]
    public void DebugOptionsDecideWhoMayRegister(bool debug, bool devMode, string registered)
    {
        VaelLogCommand.SetDebug(debug);
        VaelLogCommand.SetDevMode(devMode);
        foreach (var (level, name) in ((string[])["Any", "DevMode", "Editor", "None"]).Index())
            VaelLogCommand.Register(name, Echo, null, level: level);
        Assert.That(string.Join(' ', VaelLogCommand.GetAllCommands().Skip(1)), Is.EqualTo(registered));
    }

    [Test]
    public void CommandsGetTheirWords()
    {
        VaelLogCommand.SetDevMode(true);
        Assert.That(VaelLogCommand.Register("move", Echo, ["x", "y"], quickPath: true), Is.True);
        Assert.That(VaelLogCommand.Register("move", Echo, []), Is.False);
        VaelLogCommand.Unregister("help");

        Assert.That(Call("move", "1"), Is.EqualTo((false, "error, param2 is need")));
        Assert.That(Call("move", "1", "2", "3"), Is.EqualTo((true, "1 2 3")));
        Assert.That(Call("help"), Is.EqualTo((true, "all commands:\nmove x y\n")));
        VaelLogCommand.Unregister("move");
        Assert.That(Call("move"), Is.EqualTo((false, "error, unknown command")));
        ExpectError("move is existed");
        ExpectError("built-in command cannot unregister");
    }

    [Test]
    public void EventsAndReportsHaveTheirFiles()
    {
        VaelLogEvent.writeFile = VaelLogReport.writeFile = true;
        VaelLogEvent.Event("Net", "lost", "token=abc");
        VaelLogReport.Report("ping", "30 ms");
        RunFrames(); // closes the files
        Assert.That(File.ReadAllLines(Path.Combine(DataFolder.persistent, "event.log")),
            Is.EqualTo((string[])["tag:Net", "title:lost", "detail:token=***", "--"]));
        Assert.That(File.ReadAllLines(Path.Combine(DataFolder.persistent, "report_ping.log")), Is.EqualTo((string[])["30 ms"]));
    }

    private static string Echo(string? p1, string? p2, string? p3, string? p4) => $"{p1} {p2} {p3} {p4}".Trim();

    private static (bool, string) Call(string name, string? p1 = null, string? p2 = null, string? p3 = null) =>
        (VaelLogCommand.Call(name, p1, p2, p3, null, out var result), result);
}
