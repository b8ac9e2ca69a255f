/// <summary>Takes the code of a gift. The gift itself comes by mail.</summary>
public class MsgBoxGiftCode : AccountForm
{
    public InputField inputCode;

    protected override InputField[] fields => [inputCode];

    public override void OnClickModify(VaelButton b)
    {
        if (DataAPI.CDKeyReward_Redeem(inputCode.text.Trim()) is { } request)
            Send(b, request, () => VaelMsgScrollManager.ShowMsg(VaelLocalization.GetUI("User", "GiftIsOnItsWay")), _ => inputCode.Focus());
    }
}
