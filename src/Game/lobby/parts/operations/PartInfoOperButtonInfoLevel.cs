/// <summary>Raises a part by one level, or by as many as the player can pay.</summary>
public class PartInfoOperButtonInfoLevel : PartOperation
{
    public readonly int maxLevelAdd;

    public PartInfoOperButtonInfoLevel(int levelAdd, Action<VaelButton>? onClickPost = null)
        : base(levelAdd < 2 ? "LevelUp" : $"LevelUp{levelAdd}", ZTAudio.LevelUp)
    {
        maxLevelAdd = levelAdd;
        onClick = button => LevelUp((PartInfoOperButton)button);
        onClick += onClickPost;
        onCheck = button => Check((PartInfoOperButton)button);
    }

    /// <summary>Where no more than one level can be had, the button for one is enough. A star may bring more while the card is open.</summary>
    public override bool IsOffered(DataPart part) => maxLevelAdd < 2 || Most(part) == 0 || Affordable(part, Most(part), out _) > 1;

    private bool Check(PartInfoOperButton button)
    {
        var part = button.panelPartInfo.partData!;
        var (most, next) = (Most(part), part.GetLevelUpMoneyCost());
        var levels = Affordable(part, most, out var cost);

        // Who can't pay one level reads what it takes.
        ShowLevels(button, maxLevelAdd, Math.Min(most, Math.Max(1, levels)), Math.Max(next, cost));
        if (levels > 0)
            return true;
        button.errorMsg = VaelLocalization.GetScene("Msg", most > 0 ? "NoEnoughMoney" : part.level < part.starLevelLimit ? "BaseLevelLimit"
            : PartInfoOperButtonInfoStarUp.BringsLevels(part) ? "StarLevelLimit" : "MaxLimit");
        return false;
    }

    private int Most(DataPart part) => Math.Clamp(part.levelLimit - part.level, 0, maxLevelAdd);

    private void LevelUp(PartInfoOperButton button)
    {
        if (IsHeldBack(button))
            return;
        button.ClickRspMode_Time(GameClient.ANRequestButtonWaitTime);
        var part = button.panelPartInfo.partData!;
        var levels = Affordable(part, Most(part), out var total);
        if (levels < 1 || IsRefused(DataAPI.Parts_LevelUp(part, levels, new AccountChange(AccountType.Money, total))))
            return;
        var shown = button.panelPartInfo.part!;
        shown.SetLevel(part.level);
        ShowGrowth(shown);
    }
}
