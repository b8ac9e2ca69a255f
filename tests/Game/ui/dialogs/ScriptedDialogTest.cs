public class ScriptedDialogTest : ScriptTest
{
    [Test]
    public void ScriptsOpenDialogsAndHearTheAnswer()
    {
        GameLoader.LoadTexts("English");
        Resources.Load<SceneObject>("GUI/Prefab/SceneUI")!.Copy();
        RunFrames();
        Run("""
            heard = ''
            page = {}
            function Hear(word) return function(md) heard = heard .. word .. ' ' .. tostring(md.exitCode == ModalDialogExitCode.Yes) .. ' ' end end
            VaelModalDialogManager.ShowWindow_MessageBoxYesNo():ShowMsgWithText('Scuttle it?')
                :SetId(page):SetExitCallback(ModalDialogExitCode.Yes, Hear('yes')):SetCloseCallback(Hear('close'))
            found = VaelModalDialogManager.FindWindow(page)
            other = VaelModalDialogManager.FindWindow({})
            """);
        Run(seconds: 0.4f);
        Assert.That(Run<bool>("return found and not other"), "a table stands for the page that opened it");
        Assert.That(Run<bool>("return VaelModalDialogManager.ExitWindow(page, ModalDialogExitCode.Yes)"));
        Assert.That(Run<string>("return heard"), Is.EqualTo("yes true close true "));
    }
}
