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
        window.Show("units");
        Run(seconds: 0.2f);
        Assert.That((Open(), window.commandPanel.inputCommand.text), Is.EqualTo(("Command", "units")));

        string Open() => string.Join(' ', window.pages.panelSub.Where(page => page.sceneObject.isActive).Select(page => page.name));
    }
}
