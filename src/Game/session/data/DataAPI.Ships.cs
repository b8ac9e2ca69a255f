// Ships that the player builds, the technology behind them, and the fleet's own suggestions.
public partial class DataAPI
{
    private static DataCustomUnitList customUnits => ZTWorldData.customUnits;

    public static VaelRequest? CustomUnits_Add(List<DataCustomUnit> units, List<DataPart> partDataList) => Change("customUnits.add", body =>
    {
        units.ForEach(unit => customUnits.AS_Add(unit, body));
        parts.AS_Add(partDataList, setUserFlagNew: false, body);
        return true;
    });

    /// <param name="points">All that the crew has learned from now on.</param>
    /// <param name="cost">For a crew that forgets something.</param>
    public static VaelRequest? CustomUnits_Train(DataCustomUnit unit, int[] points, AmountChange? cost) => Change("customUnits.train", body =>
    {
        var crews = CrewPoints.Read(ZTWorldData.scStates.GetStr(CrewPoints.State));
        crews[unit.id] = points;
        return (cost?.AS_Cost(body) ?? true)
            && ZTWorldData.scStates.AS_Set(new PlayerStateValueSet(CrewPoints.State) { setStr = true, valueStr = CrewPoints.Write(crews) }, body);
    });

    /// <summary>Stores what was changed on the ships.</summary>
    public static VaelRequest? CustomUnits_PushSub(List<DataCustomUnit> units) => Change("customUnits.pushSub", body => Save(units, body));

    public static VaelRequest? CustomUnits_Remove(List<DataCustomUnit> units) => Change("customUnits.remove", body => customUnits.AS_Cost(units, body));

    public static VaelRequest? CustomUnits_PushScore(List<DataCustomUnit> units) => Change("customUnits.pushScore", body =>
    {
        body.NeedArray("customUnitScores");
        units.ForEach(unit => unit.DP_SaveScore(body));
        return true;
    });

    public static VaelRequest? TalentTech_Push() => Change("talentTech.push", body =>
    {
        ZTWorldData.talentTech.DP_Save(body);
        return true;
    });

    public static VaelRequest? TalentTech_Reset(IAmountChange amount) => Change("talentTech.reset", body =>
    {
        if (amount.AS_Cost(body))
            ZTWorldData.talentTech.AS_Reset(body);
        return true;
    });

    public static VaelRequest? FleetSuggest_LevelUpAll(
        List<DataGenericUnitList.UnitLevelUp>? unitLevelUps, List<DataPartList.PartLevelUp>? partLevelUps, AccountChange accountCost) =>
        Change("fleetSuggest.levelUpAll", body =>
            account.AS_Cost(accountCost, body)
            && (unitLevelUps is not { Count: > 0 } || units.AS_LevelUp(unitLevelUps, body))
            && (partLevelUps is not { Count: > 0 } || parts.AS_LevelUp(partLevelUps, body)));

    public static VaelRequest? FleetSuggest_PartChange(
        List<DataPartList.PartUserFlagSet>? partUserFlagSets, List<DataPartList.PartLevelUp>? partLevelUps, List<DataCustomUnit> customUnits,
        AccountChange accountCost) => Change("fleetSuggest.partChange", body =>
        Save(customUnits, body) && account.AS_Cost(accountCost, body)
        && (partUserFlagSets is not { Count: > 0 } || parts.AS_UserFlagSet(partUserFlagSets, body))
        && (partLevelUps is not { Count: > 0 } || parts.AS_LevelUp(partLevelUps, body)));

    private static bool Save(List<DataCustomUnit> units, JsonNode body)
    {
        units.ForEach(unit => unit.DP_SaveSub(body));
        return true;
    }
}
