using LevelUpLimitType = CorePartOper.LevelUpLimitType;

// What the player is told of levels for many parts, or why there are none.
public partial class CoreFleetSuggestUpgradeCustomUnit
{
    private const string Message = "CustomUnitUpgradeAll";

    /// <summary>False when nothing is planned: both texts say why, then.</summary>
    internal static bool Tell(DtrlFleetSuggestUpgrade plan, LevelUpLimitType limits, IEnumerable<DataPart> parts,
        out bool upgradeComplete, out string msgResult, out string msgConfirm)
    {
        upgradeComplete = !plan.isEmpty && limits == LevelUpLimitType.None;
        if (plan.isEmpty)
        {
            msgResult = msgConfirm = Why(limits, parts);
            return false;
        }

        var how = upgradeComplete ? "_Complete" : limits.HasFlag(LevelUpLimitType.ByMoney) ? "_UncompleteByMoney" : "_UncompleteByPower";
        var price = VaelAmount.FormatThousandSeparated(plan.moneyCost);
        msgResult = VaelLocalization.FormatSceneType("Msg", Message + (upgradeComplete && plan.isOnlyCraft ? "_Craft" : how), price, plan.highestLevel);
        msgConfirm = VaelLocalization.FormatSceneType("Msg", $"{Message}Confirm{how}", price, plan.highestLevel);
        return true;
    }

    private static string Why(LevelUpLimitType limits, IEnumerable<DataPart> parts) => VaelLocalization.GetScene("Msg",
        limits.HasFlag(LevelUpLimitType.ByMoney) ? "NoEnoughMoney"
            : limits.HasFlag(LevelUpLimitType.ByPower) ? "NoEnoughPower"
            : parts.Any(static part => !part.isLock && PartInfoOperButtonInfoStarUp.IsNeeded(part)) ? Message + "_NeedStars"
            : Message + "_NoNeed");
}
