/// <summary>Levels for many parts and craft, bought in one go.</summary>
public class DtrlFleetSuggestUpgrade
{
    public List<DataGenericUnitList.UnitLevelUp> unitLevelUps { get; } = [];
    public List<DataPartList.PartLevelUp> partLevelUps { get; } = [];

    /// <summary>The ships whose parts are in the list.</summary>
    public List<DataCustomUnit> customUnits { get; } = [];

    public int moneyCostUnit { get; private set; }
    public int moneyCostPart { get; private set; }
    public int powerCost { get; private set; }

    public int moneyCost => moneyCostUnit + moneyCostPart;
    public bool isEmpty => unitLevelUps.Count + partLevelUps.Count == 0;

    public bool isOnlyCraft => partLevelUps.Count == 0 && unitLevelUps.Count > 0;

    /// <summary>Where the highest of them comes to.</summary>
    public int highestLevel => unitLevelUps.Select(static up => WorldData.units.Get(up.name)!.level + up.levelAdd)
        .Concat(partLevelUps.Select(static up => up.part.level + up.levelAdd)).Max();

    /// <summary>False when the player cannot pay it together with the rest, or has it in the list.</summary>
    public bool Add(DataCustomUnit customUnit, DataPart part, int levelAdd, int moneyCost, int powerCostAdd)
    {
        if (levelAdd < 1 || !CanPay(moneyCost) || partLevelUps.Exists(up => up.part.id == part.id))
            return false;
        if (!customUnits.Exists(known => known.id == customUnit.id))
            customUnits.Add(customUnit);
        partLevelUps.Add(new() { part = part, levelAdd = levelAdd, moneyCost = moneyCost, powerCostAdd = powerCostAdd });
        moneyCostPart += moneyCost;
        powerCost += powerCostAdd;
        return true;
    }

    /// <inheritdoc cref="Add(DataCustomUnit, DataPart, int, int, int)"/>
    public bool Add(string unitName, int levelAdd, int moneyCost)
    {
        if (levelAdd < 1 || !CanPay(moneyCost) || unitLevelUps.Exists(up => up.name == unitName))
            return false;
        unitLevelUps.Add(new() { name = unitName, levelAdd = levelAdd, moneyCost = moneyCost });
        moneyCostUnit += moneyCost;
        return true;
    }

    public VaelRequest? Commit(bool autoClear)
    {
        if (isEmpty)
            VaelLog.Warning($"DtrlFleetSuggestUpgrade Error Info:\npartLevelUps.Count={partLevelUps.Count}\nunitLevelUps.Count={unitLevelUps.Count}\n"
                + $"moneyCostPart={moneyCostPart}\nmoneyCostUnit={moneyCostUnit}\nmoney={WorldData.account.money}\n", Environment.StackTrace);
        var request = DataAPI.FleetSuggest_LevelUpAll([.. unitLevelUps], [.. partLevelUps], new AccountChange(AccountType.Money, moneyCost));
        if (autoClear)
            Clear();
        return request;
    }

    public void Clear()
    {
        unitLevelUps.Clear();
        partLevelUps.Clear();
        customUnits.Clear();
        moneyCostUnit = 0;
        moneyCostPart = 0;
        powerCost = 0;
    }

    private bool CanPay(int more) => (long)moneyCost + more <= WorldData.account.money;
}
