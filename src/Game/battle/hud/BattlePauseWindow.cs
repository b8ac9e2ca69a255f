/// <summary>The battle stands still. Whoever leaves it is asked first.</summary>
public class BattlePauseWindow : EngineComponent
{
    public Button buttonLeave;

    public override void Awake() => buttonLeave.onClick += Ask;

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
