/// <summary>Raises a kind of craft by some levels, as far as the money goes.</summary>
public class ZT2GenericOperButtonInfoLevelUp : OperButtonInfo
{
    private const float Pause = 0.2f;

    public int maxLevelAdd;

    public ZT2GenericOperButtonInfoLevelUp(int levelAdd, Action<VaelButton>? onClick)
    {
        maxLevelAdd = levelAdd;
        name = levelAdd < 2 ? "LevelUp" : $"LevelUp{levelAdd}";
        audioClick = ZTAudio.LevelUp;
        onCheck = Check;
        this.onClick = button =>
        {
            if (Check(button))
                LevelUp((ZT2GenericOperButton)button);
            onClick?.Invoke(button);
        };
    }

    private bool Check(VaelButton button)
    {
        var source = ((ZT2GenericOperButton)button).panelInfo.source;
        var levels = Affordable(source, out var cost);
        ShowLevels(button, maxLevelAdd, Math.Min(Most(source), Math.Max(1, levels)), Math.Max(source.levelUpMoneyCost, cost));
        var problem = levels > 0 ? ""
            : source.levelBase >= ConfigCommon._.GenericUnitMaxLevel ? "MaxLevelLimit"
            : Most(source) == 0 ? "BaseLevelLimit"
            : "NoEnoughMoney";
        button.errorMsg = problem == "" ? "" : VaelLocalization.GetScene("Msg", problem);
        return problem == "";
    }

    private int Most(ZT2GenericSource source) => Math.Clamp(CoreGenericUnitOper.highestLevel - source.levelBase, 0, maxLevelAdd);

    /// <summary>How many levels there can be now.</summary>
    private int Affordable(ZT2GenericSource source, out int cost)
    {
        CoreGenericUnitOper.CalcLevelUp(source.genericUnitData!, maxLevelAdd, 0, out var levels, out cost, out _);
        return levels;
    }

    private void LevelUp(ZT2GenericOperButton button)
    {
        var source = button.panelInfo.source;
        var levels = Affordable(source, out var cost);
        if (levels == 0 || DataAPI.GenericUnits_LevelUp(source.name, levels, new AccountChange(AccountType.Money, cost)) is null)
            return;
        button.ANRequestMode(Pause);
        source.UpdateCraft();
    }
}
