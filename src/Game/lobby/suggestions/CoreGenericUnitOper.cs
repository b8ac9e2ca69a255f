/// <summary>How far a kind of craft can grow with what the player has.</summary>
public static class CoreGenericUnitOper
{
    /// <summary>Craft can't outgrow their commander either.</summary>
    public static int highestLevel => Math.Min(ConfigCommon._.GenericUnitMaxLevel, WorldData.playerBase.level);

    /// <param name="maxLevelAdd">Below 1 for as many as there can be.</param>
    /// <param name="moneyCostAccumulated">What others take in the same go.</param>
    public static bool CalcLevelUp(DataGenericUnitEx unit, int maxLevelAdd, int moneyCostAccumulated,
        out int levelAdd, out int moneyCost, out CorePartOper.LevelUpLimitType limitType)
    {
        levelAdd = 0;
        moneyCost = 0;
        limitType = CorePartOper.LevelUpLimitType.None;
        var most = highestLevel - unit.level;
        if (maxLevelAdd > 0)
            most = Math.Min(most, maxLevelAdd);
        while (levelAdd < most)
        {
            var cost = GetLevelUpMoneyCost(unit, unit.level + levelAdd);
            if (WorldData.account.money < (long)moneyCostAccumulated + moneyCost + cost)
            {
                limitType = CorePartOper.LevelUpLimitType.ByMoney;
                break;
            }

            levelAdd++;
            moneyCost += cost;
        }

        return levelAdd > 0;
    }

    public static int GetLevelUpMoneyCost(DataGenericUnitEx unit, int level) =>
        unit.research is { } kind ? ConfigPrice.GetUnitLevelUpMoneyCost(level, kind.levelCostFactor) : 0;
}
