/// <summary>The battle stands still, and tells what it was about. Whoever leaves it is asked first.</summary>
public class BattlePauseWindow : EngineComponent
{
    public Button buttonLeave;

    /// <summary>By what it is won, and by what it is lost.</summary>
    public Text textWin, textLose;

    public override void Awake() => buttonLeave.onClick += Ask;

    /// <summary>Ore and time have gone on since the last pause.</summary>
    public override void OnEnable() => (textWin.text, textLose.text) = BattleFramework.GetConditionTexts();

    private void Ask()
    {
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        var question = VaelModalDialogManager.ShowWindow_MessageBoxLoss()!;
        question.ShowLabel("BattleLeave").ShowMsg("BattleLeaveConfirm").ShowYes("Leave").ShowNo("Stay").SetExitCallback(ModalDialogExitCode.User1, _ =>
        {
            GetAbove<VaelModalDialog>()!.ExitForce(ModalDialogExitCode.Close);
            VaelLuaClient.instance.Call("Battle.Leave");
        });
    }
}
