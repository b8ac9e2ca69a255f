public class RoleChoiceTest : GameUiTest
{
    [TestCase(false)]
    [TestCase(true)]
    public void ARoleIsChosenOnceItsNameCouldBeRead(bool isRobot)
    {
        VaelResourceManager.Create_Resources();
        MainServerList.AddServer(new ServerInfo { serverId = 1, users = [new() { id = "a", nickName = "Ann" }, new() { id = "b", nickName = "Ben" }] });
        var entry = new ServerEntryInfo { serverId = 1 };
        var choice = isRobot ? ZTFirstLoadingUserSelectRobotMsgBox.ShowWindow(entry) : ZTFirstLoadingUserSelectMsgBox.ShowWindow(entry);
        RunFrames(2);
        var ben = manager.GetAllBelow<ZTFirstLoadingUserSelectGridPanel>()[1].transform;
        Tap(ben);
        Assert.That((choice.isDone, VaelModalDialogManager.inModel), Is.EqualTo((false, true)));

        Run(seconds: 0.4f);
        Tap(ben);
        Assert.That((choice.userId, choice.isDone, VaelModalDialogManager.inModel), Is.EqualTo(("b", true, false)));
    }
}
