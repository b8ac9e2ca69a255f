public class OptionRowsTest : GameUiTest
{
    [Test]
    public void HoweverEarlyARowIsPressedTheSettingsComeBackOnce()
    {
        VaelResourceManager.Create_Resources();
        var row = manager.Show("MessageBoxOption")!.transform.Find("Box/Rows/Effects")!;
        RunFrames(3);
        Tap(row);
        Run(seconds: 0.4f);
        Tap(row);
        Run(seconds: 0.4f);
        Assert.That(manager.IsTop("MessageBoxDisplayEffectOption"), Is.True);

        manager.Exit(ModalDialogExitCode.Close);
        Run(seconds: 0.4f);
        Assert.That(manager.IsTop("MessageBoxOption"), Is.True);
        manager.Exit(ModalDialogExitCode.Close);
        Assert.That(manager.IsInModel(), Is.False);
    }

    [Test]
    public void AButtonForTheEffectsMayStandOnAnyPage()
    {
        VaelResourceManager.Create_Resources();
        var button = Resources.Load<SceneObject>("GUI/Skin/Button")!.Copy(SceneObject.Find("SceneUI/Pages")!.transform);
        button.Add<ZTOptionDisplayEffectButton>();
        RunFrames();
        Tap(button.transform);
        Assert.That(manager.IsTop("MessageBoxDisplayEffectOption"), Is.True);
    }
}
