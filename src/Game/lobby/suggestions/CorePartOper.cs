/// <summary>How far one part can grow with what the player has, and how it comes onto a ship.</summary>
public static class CorePartOper
{
    [Flags]
    public enum LevelUpLimitType
    {
        None = 0,
        ByMoney = 2,
        ByPower = 4,
    }

    /// <param name="maxLevelAdd">Below 1 for as many as there can be.</param>
    /// <param name="moneyCostAccumulated">What other parts take in the same go; the same for power.</param>
    public static bool CalcLevelUp(CustomUnit unit, DataPart dataPart, int maxLevelAdd, int moneyCostAccumulated, int powerUseAccumulated,
        out int levelAdd, out int moneyCost, out int powerCostAdd, out LevelUpLimitType limitType, bool onlyLevelUpWithoutLock)
    {
        levelAdd = 0;
        moneyCost = 0;
        powerCostAdd = 0;
        limitType = LevelUpLimitType.None;
        if (onlyLevelUpWithoutLock && dataPart.isLock)
            return false;
        var most = dataPart.levelLimit - dataPart.level;
        if (maxLevelAdd > 0)
            most = Math.Min(most, maxLevelAdd);
        while (levelAdd < most)
        {
            var cost = dataPart.GetLevelUpMoneyCost(dataPart.level + levelAdd);
            var power = dataPart.GetPowerCost(dataPart.level + levelAdd + 1, dataPart.star) - dataPart.powerCost;
            if (WorldData.account.money < (long)moneyCostAccumulated + moneyCost + cost)
            {
                limitType = LevelUpLimitType.ByMoney;
                break;
            }

            if (unit.powerSupply < power + powerUseAccumulated + unit.curPowerUsed)
            {
                limitType = LevelUpLimitType.ByPower;
                break;
            }

            levelAdd++;
            moneyCost += cost;
            powerCostAdd = power;
        }

        return levelAdd > 0;
    }

    /// <summary>All levels that the part can have now, maybe none, and their price.</summary>
    public static DataPartList.PartLevelUp LevelUp(CustomUnit unit, DataPart part)
    {
        CalcLevelUp(unit, part, -1, 0, 0, out var levels, out var money, out var power, out _, onlyLevelUpWithoutLock: true);
        return new(part, levels, money, power);
    }

    /// <summary>What the part adds to a ship's score once it has these levels.</summary>
    public static int ScoreThen(CustomUnit unit, DataPart part) => part.ScoreAt(part.level + LevelUp(unit, part).levelAdd);

    /// <summary>From the store; what was there goes back into it. Null for a part that sits on a ship already, or that nobody knows any more.</summary>
    /// <param name="saveAndRecalcAtOnce">Whoever fits several does it at the end.</param>
    public static Part? Install(CustomUnit unit, Slot slot, DataPart installPart, bool saveAndRecalcAtOnce)
    {
        if (installPart.isInstalled || !installPart.isValid)
            return null;
        var built = Part.CreateSinglePartForInstall(installPart, unit);
        if (built == null)
            return null;
        if (slot.partPlugin is var old && old != null)
        {
            old.PlugOut();
            old.dataPart!.installOn = 0;
            old.sceneObject.DestroyImmediate();
        }

        built.PlugIn(slot, unit);
        installPart.installOn = unit.customUnitId;
        if (saveAndRecalcAtOnce)
        {
            unit.SaveSlots();
            unit.Recalc();
        }

        return built;
    }
}
