/// <summary>Raises a kind of craft by some levels, as far as the money goes.</summary>
public class ZT2GenericOperButtonInfoLevelUp : OperButtonInfo
{
    private const float Pause = 0.2f;

    public int maxLevelAdd;

    public ZT2GenericOperButtonInfoLevelUp(int levelAdd, Action<VaelButton>? onClick)
    {
        (maxLevelAdd, name, audioClick) = (levelAdd, levelAdd < 2 ? "LevelUp" : $"LevelUp{levelAdd}", ZTAudio.LevelUp);
        onCheck = Check;
        this.onClick = button =>
        {
            if (Check(button))
                LevelUp((ZT2GenericOperButton)button);
            onClick?.Invoke(button);
        };
    }

    private static int highest => Math.Min(ConfigCommon._.GenericUnitMaxLevel, ZTWorldData.playerBase.level);

    private bool Check(VaelButton button)
    {
        var source = ((ZT2GenericOperButton)button).panelInfo.source;
        var problem = source.levelBase >= ZTWorldData.playerBase.level ? "BaseLevelLimit" : source.levelBase >= ConfigCommon._.GenericUnitMaxLevel ? "MaxLevelLimit" : "";
        if (problem == "")
        {
            if (maxLevelAdd < 2)
                button.textTips.Live()?.text = $"[#Money] {new VaelAmount(source.levelUpMoneyCost).ThousandSeparate()}";
            if (ZTWorldData.account.money < source.levelUpMoneyCost)
                problem = "NoEnoughMoney";
        }

        button.errorMsg = problem == "" ? "" : VaelLocalization.GetScene("Msg", problem);
        return problem == "";
    }

    private void LevelUp(ZT2GenericOperButton button)
    {
        var source = button.panelInfo.source;
        var (levels, cost, most) = (0, 0, Math.Min(maxLevelAdd, highest - source.levelBase));
        while (levels < most && (long)cost + source.GetLevelUpMoneyCost(source.levelBase + levels) <= ZTWorldData.account.money)
            cost += source.GetLevelUpMoneyCost(source.levelBase + levels++);
        if (levels == 0 || DataAPI.GenericUnits_LevelUp(source.name, levels, new AccountChange(AccountType.Money, cost)) is null)
            return;
        button.ANRequestMode(Pause);
        if (source.srcPart.Live() is { } launching)
            source.UpdateCraft(launching);
    }
}
