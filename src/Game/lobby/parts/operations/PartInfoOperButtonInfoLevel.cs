/// <summary>Raises a part by one level, or by as many as the player can pay.</summary>
public class PartInfoOperButtonInfoLevel : PartOperation
{
    private const float Rest = 0.2f;

    public readonly int maxLevelAdd;

    public PartInfoOperButtonInfoLevel(int levelAdd, Action<VaelButton>? onClickPost = null) : base(levelAdd < 2 ? "LevelUp" : $"LevelUp{levelAdd}", ZTAudio.LevelUp)
    {
        maxLevelAdd = levelAdd;
        onClick = button => LevelUp((PartInfoOperButton)button);
        onClick += onClickPost;
        onCheck = button => Check((PartInfoOperButton)button);
    }

    private bool Check(PartInfoOperButton button)
    {
        button.textTips.Live()?.text = "";
        var part = button.panelPartInfo.partData!;
        if (part.level < part.levelLimit)
        {
            var cost = part.GetLevelUpMoneyCost();
            if (maxLevelAdd < 2)
                button.textTips.Live()?.text = AmountChange.Create(AmountClazz.Account, "Money", cost).ToString();
            if (money >= cost)
                return true;
            return Refuse("NoEnoughMoney");
        }

        return Refuse(part.level >= ConfigCommon._.PlayerBaseMaxLevel ? "MaxLimit" : part.level < ConfigPartGrowth._.PartStarLevelLimit[part.star] ? "BaseLevelLimit" : "StarLevelLimit");

        bool Refuse(string key)
        {
            button.errorMsg = VaelLocalization.GetScene("Msg", key);
            return false;
        }
    }

    private void LevelUp(PartInfoOperButton button)
    {
        if (IsHeldBack(button))
            return;
        button.ClickRspMode_Time(Rest);
        var part = button.panelPartInfo.partData!;
        var levels = Affordable(part, Math.Min(maxLevelAdd, part.levelLimit - part.level), out var total);
        if (levels < 1 || IsRefused(DataAPI.Parts_LevelUp(part, levels, new AccountChange(AccountType.Money, total))))
            return;
        var shown = button.panelPartInfo.part!;
        shown.SetLevel(part.level);
        ShowGrowth(shown);
    }
}
