/// <summary>One thing that a battle brought. A touch explains it.</summary>
public class BattleRewardCell : EngineComponent
{
    private const float FadeTime = 0.15f;

    public Image icon, frame, glow;
    public Text textAmount;
    public Button button;

    public void Show(IReward reward, float delay)
    {
        icon.sprite = reward.image;
        frame.color = reward.qualityIconColor;
        if (reward.quality > 1)
            glow.color = reward.qualityIconColor;
        textAmount.text = reward.amountStr;
        button.onClick += () => VaelPopupHyperFixWidthWindow.ShowMsg(reward.longDesc, VaelPopupWindowHelper.GetPopupScreenPoint(rect!, new Vector2(0, 1)));

        var group = sceneObject.Need<CanvasGroup>();
        group.alpha = 0;
        Tween.Fade(group, 1, FadeTime).Delay(delay).OnBegin(() => ZTAudioPlayer.PlayOneShot(ZTAudio.UIGetItem)).Unscaled();
    }
}
