/// <summary>Takes a part without stars apart. Asks only when it is good, or when the player has improved it.</summary>
public class PartInfoOperButtonInfoResolveOld : PartOperation
{
    private readonly Action<VaelButton>? _onClickPost;

    public PartInfoOperButtonInfoResolveOld(Action<VaelButton>? onClickPost = null) : base("Resolve", ZTAudio.None)
    {
        _onClickPost = onClickPost;
        onClick = button => Click((PartInfoOperButton)button);
    }

    private void Click(PartInfoOperButton button)
    {
        if (IsHeldBack(button) || button.panelPartInfo.partData is not { } part)
            return;
        if (WorldData.playerBase.level < ConfigMisc._.StarUpOpenLevelCondition)
        {
            Refuse(button, VaelLocalization.GetScene("Msg", "GrowthQuestDisable"));
            return;
        }

        if (part.isInstalled || MustStay(button))
            return;
        if (IsPlain(part))
            Resolve(button, part, _onClickPost);
        else
            AskBeforeEnd(IsCaptain(part)
                    ? VaelLocalization.FormatUIDefault(QuestionOfCaptain(part), RewardUtils.GetRewardText(part.GetResolveReward(), ", "))
                    : VaelLocalization.GetUI(part.quality > 1 ? "PartHQResolveMsg" : "PartLevelOrStarUpResolveMsg"),
                ResolveKey(part), () => Resolve(button, part, _onClickPost));
    }
}
