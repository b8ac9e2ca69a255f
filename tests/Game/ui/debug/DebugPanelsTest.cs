public class DebugPanelsTest : GameUiTest
{
    private static T Open<T>(string template) where T : Component =>
        Resources.Load<SceneObject>($"GUI/Debug/{template}")!.Copy(manager.transform).GetBelow<T>(inactive: true)!;

    private static string Rows(LogList list) => string.Join(",", list.row!.transform.parent!.sceneObject.GetAllBelow<LogRow>().Select(r => r.line.text));

    private static void Press(Key key)
    {
        InputQueue.Press(key, true);
        InputQueue.Press(key, false);
        RunFrames(3);
    }

    [Test]
    public void TheConsoleRunsWhatIsTypedOrTouched()
    {
        VaelLogCommand.SetDevMode(true);
        VaelLogCommand.Register("jump", (x, y, _, _) => x == "far" ? throw new InvalidOperationException("too far") : $"at {x} {y}", ["x", "y"]);
        VaelLogCommand.Register("heal", (_, _, _, _) => "all ships", null);
        VaelLogCommand.Register("rest", (_, _, _, _) => null, null);
        var console = Open<VaelLogCommandMainPanel>("Console");
        VaelLogCommandMainPanel.Use(console);
        console.Show("jump");

        InputQueue.Type(" 3  4 5 6 7");
        RunFrames(2);
        Press(Key.Return);
        VaelLogCommandMainPanel.QuickCall("heal");
        VaelLogCommandMainPanel.QuickCall("rest");
        console.ClickCmdButton("jump");
        Assert.That(console.inputCommand.text, Is.EqualTo("jump x y"));
        console.inputCommand.text = "jump 1";
        console.OnCommit();
        console.inputCommand.text = "jump far away";
        console.OnCommit();
        ExpectError("too far");
        RunFrames();
        Assert.That(console.textHistory.text.Split('\n').Select(l => l[11..]), Is.EqualTo(new[]
        {
            "jump 3 4 5 6 7 : at 3 4", "heal : all ships", "rest", "jump 1 : <color=red>error, param2 is need</color>", "jump far away : <color=red>too far</color>",
        }));
    }

    [Test]
    public void TheLogKeepsItsNewestRowsAndCopiesOneInFull()
    {
        var panel = Open<LogList>("LogList").sceneObject.Add<VaelLogReceiverTextListMainPanel>();
        panel.list = panel.Get<LogList>()!;
        panel.ReceiveMsg(LogEntryType.Log, "unheard", "");
        panel.SetReceiveEnable(true);
        for (var i = 0; i < 40; i++)
            panel.ReceiveMsg(LogEntryType.Warning, $"{i}", "Ship.Fire()");
        Assert.That(Rows(panel.list), Does.StartWith("9,10,").And.EndsWith(",39"));

        VaelLog.userInfoMsg = "UserId = 7";
        panel.sceneObject.isActive = false;
        panel.sceneObject.isActive = true;
        RunFrames(2);
        Tap(panel.list.row!.transform.parent!.Child(31));
        Tap(panel.list.detail!.buttonCopy.transform);
        Assert.That(Clipboard.text, Is.EqualTo("- User:\nUserId = 7\n- Type:\nWarning\n- Message:\n39\n- StackTrace:\nShip.Fire()\n"));
        VaelLog.userInfoMsg = "";
    }

    [Test]
    public void WhatATemplateLeavesOutIsNotMissed()
    {
        VaelLogCommand.SetDevMode(true);
        VaelLogCommand.Register("heal", (_, _, _, _) => "all ships", null);
        var console = Open<VaelLogCommandMainPanel>("Console");
        console.scrollRectHistory = null;
        console.buttonList.goButtonPrototype = null;
        console.Show("");
        console.ClickCmdButton("heal");

        var list = Open<LogList>("LogList");
        list.view = null;
        list.detail = null;
        var item = new LogItem("head", "line", Color.white, ("Head", "head"));
        list.Add(item);
        RunFrames(2);
        list.ShowDetailPanel(item);
        list.row = null;
        Assert.That(list.Add(item), Is.Null);

        var lines = Open<VaelLogReceiverSimpleTextPanel>("FadingLines");
        lines.textMessage = null;
        var tip = lines.sceneObject.Add<VaelLogReceiverErrorTextPanel>();
        lines.SetReceiveEnable(true);
        lines.ReceiveMsg(LogEntryType.Log, "fine", "");
        RunFrames();
        Assert.That(lines.Get<Text>()!.text, Is.EqualTo("fine\n\n"));
        tip.SetReceiveEnable(true);
        tip.ReceiveMsg(LogEntryType.Error, "hit", "");
        Assert.That((tip.sceneObject.isActive, tip.Get<Text>()!.text), Is.EqualTo((true, "Bug found: Error,hit")));
        Assert.That(log.Select(l => l.text), Has.Some.Contain("goButtonPrototype").And.Some.EndWith("has no row"));
    }

    [Test]
    public void EachReportHasOneRow()
    {
        var panel = Open<LogList>("LogList").sceneObject;
        panel.isActive = false;
        panel.Add<VaelLogReportListMainPanel>().list = panel.Get<LogList>()!;
        VaelLogReportListMainPanel.Use(panel.Get<VaelLogReportListMainPanel>()!);
        foreach (var (name, detail) in new[] { ("ping", "30 ms"), ("server", "1"), ("ping", "90 ms"), ("server", ""), ("nobody", "") })
            VaelLogReport.Report(name, detail);
        for (var i = 0; i < 40; i++)
            VaelLogReport.Report($"ship {i}", $"{i}");
        panel.isActive = true;
        RunFrames();
        Assert.That(Rows(panel.Get<LogList>()!), Does.StartWith("90 ms,0,1,").And.EndsWith(",39"));
    }

    [Test]
    public void ErrorsShowForAWhile()
    {
        var (tip, lines) = (Open<VaelLogReceiverErrorTextPanel>("ErrorTip"), Open<VaelLogReceiverSimpleTextPanel>("FadingLines"));
        tip.SetReceiveEnable(true);
        lines.SetReceiveEnable(true);
        foreach (var receiver in new VaelLogReceiver[] { tip, lines })
        {
            receiver.ReceiveMsg(LogEntryType.Error, new string('x', 200), "");
            receiver.ReceiveMsg(LogEntryType.Log, "fine", "");
        }

        RunFrames();
        Assert.That((tip.textErrorMsg!.text.Length, lines.textMessage!.text), Is.EqualTo((150, $"<color=#FF0000FF>{new string('x', 200)}\n</color>\nfine\n\n")));
        Run(seconds: 3.1f);
        Assert.That((tip.errorTips!.isActive, lines.textMessage!.text), Is.EqualTo((true, "")));
        Run(seconds: 7);
        Assert.That(tip.errorTips!.isActive, Is.False);
    }
}
