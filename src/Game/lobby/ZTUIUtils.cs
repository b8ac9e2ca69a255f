/// <summary>What all screens tell in the same way.</summary>
public partial class ZTUIUtils
{
    private const float TipTime = 15;

    /// <summary>What the player was given, in the middle of the screen.</summary>
    public static void ShowRewardPopupText(IReward reward) => Tell(RewardUtils.GetRewardGetText(reward), VaelPopupWindowHelper.GetCenterPoint());

    /// <summary>What the player was given, above a control.</summary>
    public static void ShowRewardPopupText(IReward reward, Transform t) => Tell(RewardUtils.GetRewardGetText(reward), Above(t));

    /// <inheritdoc cref="ShowRewardPopupText(IReward)"/>
    public static void ShowRewardListPopupText(List<IReward> rewards) => Tell(RewardUtils.GetRewardGetText(rewards), VaelPopupWindowHelper.GetCenterPoint());

    /// <inheritdoc cref="ShowRewardPopupText(IReward, Transform)"/>
    public static void ShowRewardListPopupText(List<IReward> rewards, Transform t) => Tell(RewardUtils.GetRewardGetText(rewards), Above(t));

    public static void HideRewardListPopupText() => VaelPopupTextWindow.HideMsg();

    /// <summary>Says above a button why it can't be used; above all buttons of a card, for one of them may be the way out.</summary>
    public static void ButtonClickError(VaelButton button)
    {
        if (!string.IsNullOrEmpty(button.errorMsg))
            Tell(button.errorMsg, Above(button.transform) with { Y = Above(button is OperButton ? button.transform.parent! : button.transform).Y });
    }

    private static void Tell(string text, Vector2 point) => VaelPopupTextWindow.ShowMsg(text, point, TipTime);

    private static Vector2 Above(Transform control) => VaelPopupWindowHelper.GetPopupScreenPoint((RectTransform)control, new Vector2(0, 1));
}
