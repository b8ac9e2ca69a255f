public class ClientDebugPanelTest : GameUiTest
{
    [Test]
    public void TabsOpenTheirPagesAndTheConsoleComesFirstAgain()
    {
        var window = Resources.Load<SceneObject>("GUI/Debug/ClientDebug")!.Copy().Get<ClientDebugManager>()!.debugPanel;
        window.Show();
        Run(seconds: 0.2f);
        Assert.That(Open(), Is.EqualTo("Command"));
        Tap(window.pages.toggle[2].transform);
        Run(seconds: 0.5f);
        Assert.That(Open(), Is.EqualTo("Event"));
        window.Hide();
        ClientDebugManager.SetLogLevel(VaelLogLevel.Error);
        window.Show("units");
        Run(seconds: 0.2f);
        Assert.That((VaelLog.level, window.dropdownLogLevel.value), Is.EqualTo((VaelLogLevel.Info, 3)), "the list has no higher one");
        Assert.That((Open(), window.commandPanel.inputCommand.text), Is.EqualTo(("Command", "units")));

        string Open() => string.Join(' ', window.pages.panelSub.Where(page => page.sceneObject.isActive).Select(page => page.name));
    }

    [TestCase("Warning", VaelLogLevel.Warning)]
    [TestCase("warning", VaelLogLevel.Info)]
    [TestCase("5", VaelLogLevel.Info)]
    [TestCase("NoLog", VaelLogLevel.Info)]
    public void OnlyTheNameOfALevelCounts(string name, VaelLogLevel level) => Assert.That(ClientDebugManager.GetLogLevel(name), Is.EqualTo(level));

    [TestCase("""{"uiLog":2}""", "a ship is built")]
    [TestCase("""{"uiLog":1}""", "")]
    public void TheLogRunsOverTheGameWhereTheServerAsksForIt(string told, string seen)
    {
        ClientDebugManager.AppConfigureInit();
        ClientDebugManager.Load(JsonNode.Parse(told));
        VaelLog.Info("a ship is built");
        RunFrames();
        Assert.That(ClientDebugManager.instance!.logLinesPanel.textMessage!.text, seen == "" ? Is.Empty : Does.Contain(seen));
    }
}
