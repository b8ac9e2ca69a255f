/// <summary>Parts that come onto ships, seen from now on, and their levels, bought in one go.</summary>
public class DtrlFleetSuggestPartChange
{
    public List<DataPartList.PartUserFlagSet> partUserFlagSets { get; } = [];
    public List<DataPartList.PartLevelUp> partLevelUps { get; } = [];
    public List<DataCustomUnit> customUnits { get; } = [];
    public int moneyCost { get; private set; }
    public int powerCost { get; private set; }

    public void AddUnit(DataCustomUnit unit)
    {
        if (!customUnits.Exists(known => known.id == unit.id))
            customUnits.Add(unit);
    }

    /// <summary>Levels that the player cannot pay together with the rest are left out. True when there are some.</summary>
    public bool AddPartInstallAndLevelUp(DataPart part, int levelAdd, int partMoneyCost, int partPowerCost)
    {
        if (part.isNew && !partUserFlagSets.Exists(set => set.part.id == part.id))
            partUserFlagSets.Add(new(part, part.CalcUserFlag_New_Unset()));
        powerCost += partPowerCost;
        if (levelAdd <= 0 || (long)moneyCost + partMoneyCost > WorldData.account.money || partLevelUps.Exists(up => up.part.id == part.id))
            return false;
        moneyCost += partMoneyCost;
        partLevelUps.Add(new(part, levelAdd, partMoneyCost));
        return true;
    }

    public VaelRequest? Commit(bool autoClear)
    {
        var request = DataAPI.FleetSuggest_PartChange([.. partUserFlagSets], [.. partLevelUps], [.. customUnits], new AccountChange(AccountType.Money, moneyCost));
        if (autoClear)
            Clear();
        return request;
    }

    public void Clear()
    {
        partUserFlagSets.Clear();
        partLevelUps.Clear();
        customUnits.Clear();
        moneyCost = 0;
        powerCost = 0;
    }
}
