public partial class DataPartList
{
    // Newcomers do not make headlines.
    private const int QuietLevel = 3;

    /// <summary>So many more levels for one part.</summary>
    /// <param name="moneyCost">For the caller's own sums, as the power.</param>
    public record struct PartLevelUp(DataPart part, int levelAdd, int moneyCost = 0, int powerCostAdd = 0);

    /// <summary>The marks that a part shall have.</summary>
    public record struct PartUserFlagSet(DataPart part, string userFlag);

    public void AS_Add(DataPart partData, JsonNode data) => AS_Add([partData], setUserFlagNew: true, data);

    /// <summary>
    /// Below QuietLevel and at it the request carries disableBroadcast: a player of level 3 gets
    /// the mark, one of level 4 does not. The mark goes into the same node that Record fills at the
    /// end.
    /// </summary>
    public void AS_Add(List<DataPart> partDataList, bool setUserFlagNew, JsonNode data)
    {
        if (!IsReady(nameof(AS_Add)))
            return;
        if (ZTWorldData.playerBase.level <= QuietLevel)
            data["disableBroadcast"] = true;
        Receive(partDataList, setUserFlagNew);
        ZTWorldData.Call_ZTWorldData2_OnPartAdd([.. partDataList]);
        Record("Adds", partDataList, data);
    }

    /// <summary>
    /// Both checks come before anything is written, so a refusal here leaves the request without
    /// partLevelUp and the part at its old level.
    /// </summary>
    public bool AS_LevelUp(DataPart part, int levelAdd, JsonNode reqData)
    {
        if (!IsReady(nameof(AS_LevelUp)) || !CanLevelUp(part, levelAdd))
            return false;
        // Must come before SetGrowth, because LevelRecord reads the present level as oldLevel. A
        // part of level 4 that gains 2 is noted as oldLevel 4, levelAdd 2, and only then stands at
        // 6.
        reqData["partLevelUp"] = LevelRecord(part, levelAdd);
        SetGrowth(part, part.level + levelAdd, part.star);
        ZTWorldData.Call_ZTWorldData2_OnPartLevelUp([part], [levelAdd]);
        return true;
    }

    public bool AS_LevelUp(List<PartLevelUp> partLevelUps, JsonNode reqData)
    {
        if (!IsReady(nameof(AS_LevelUp)))
            return false;
        // An empty list is refused before the request gets a partLevelUps array.
        if (partLevelUps.Count == 0)
            return Refuse("AS_LevelUp: partLevelUps.Count == 0");

        // A refusal can come in the middle of the list, when earlier parts have already grown.
        // SetGrowth registers an undo step for each of them, so the growth has to happen inside
        // this change.
        return DataChange.All(reqData, () =>
        {
            var records = reqData.NeedArray("partLevelUps");
            foreach (var (part, levelAdd, _, _) in partLevelUps)
            {
                if (levelAdd < 1)
                    continue;
                // Checked against the level the part has by now, so a part that is listed twice
                // counts its first gain. With a player of level 10 and a part of level 7, two
                // entries of +2 give 9 and then 11, and the second is refused.
                if (!CanLevelUp(part, levelAdd))
                    return false;
                records.Add(LevelRecord(part, levelAdd));
                SetGrowth(part, part.level + levelAdd, part.star);
            }

            // As long as the list: what was passed over has an empty place.
            ZTWorldData.Call_ZTWorldData2_OnPartLevelUp(
                [.. partLevelUps.Select(up => up.levelAdd < 1 ? null : up.part)], [.. partLevelUps.Select(up => Math.Max(0, up.levelAdd))]);
            return true;
        });
    }

    public bool AS_StarUp(DataPart part, int starAdd, JsonNode reqData)
    {
        if (!IsReady(nameof(AS_StarUp)) || !IsListed(part, "StarUp"))
            return false;
        // Filled before SetGrowth, so that oldStar is the count without the new stars.
        reqData["partStarUp"] = new JsonNode
        {
            ["id"] = part.id, ["n"] = part.name, ["q"] = part.quality, ["type"] = $"{part.type}", ["sub"] = $"{part.sub}",
            ["oldStar"] = part.star, ["starAdd"] = starAdd,
        };
        SetGrowth(part, part.level, part.star + starAdd);
        ZTWorldData.Call_ZTWorldData2_OnPartStarUp(part, starAdd);
        return true;
    }

    public bool AS_UserFlagSet(List<PartUserFlagSet> partSets, JsonNode reqData) => SetUserFlags(partSets.Select(set => (set.part, set.userFlag)), reqData);

    public bool AS_Cost(DataPart part, JsonNode reqData, string costType) => AS_Cost([part], reqData, costType);

    /// <summary>Takes parts from the player. A hull takes its ship along.</summary>
    public bool AS_Cost(List<DataPart> parts, JsonNode reqData, string costType)
    {
        if (!CanTake(parts))
            return false;
        // The ship is found through installOn, which Leave sets to 0, so hulls are dealt with
        // before any part is taken. The ship's own cost goes into the same request.
        foreach (var part in parts)
            if (part is { sub: PartSub.MainFrame, isInstalled: true } && ZTWorldData.customUnits.Get(part.installOn) is { } unit)
                ZTWorldData.customUnits.AS_Cost(unit, reqData);

        // Listeners and the record get the parts before Take runs on them.
        ZTWorldData.Call_ZTWorldData2_OnPartCost([.. parts], costType);
        Record("Costs", parts, reqData);
        parts.ForEach(Take);
        return true;
    }

    /// <summary>
    /// Does for a ChangeRecord what AS_LevelUp does for the player's own request, but the limit
    /// comes in as playerLevel. With a limit of 10, a part of level 9 may gain 1 and reach 10; a
    /// gain of 2 makes 11 and is refused before SetGrowth.
    /// </summary>
    internal void LevelUp(ChangeRecord record, int playerLevel)
    {
        var part = Find(record);
        record.Old("oldLevel", part.level);
        var level = AmountMath.Add(part.level, record.Amount("levelAdd"));
        record.Refuse(level > playerLevel, "the player's level is too low");
        SetGrowth(part, level, part.star);
    }

    internal void StarUp(ChangeRecord record)
    {
        var part = Find(record);
        record.Old("oldStar", part.star);
        SetGrowth(part, part.level, AmountMath.Add(part.star, record.Amount("starAdd")));
    }

    internal void Recast(ChangeRecord record) => Find(record).Recast(record);

    internal override DataPart Cost(ChangeRecord record)
    {
        // Looked up first, as name, quality, level and star must reach the record before base.Cost
        // deals with the part.
        var part = Find(record);
        record.Old("n", part.name);
        record.Old("q", part.quality);
        record.Old("l", part.level);
        record.Old("s", part.star);
        return base.Cost(record);
    }

    protected override void Take(DataPart part)
    {
        // Read before base.Take, so that an undo puts the part back into its ship even if
        // installOn was cleared on the way.
        var installOn = part.installOn;
        DataChange.OnUndo(() => part.installOn = installOn);
        base.Take(part);
    }

    protected override void Leave(DataPart part, bool rests)
    {
        base.Leave(part, rests);
        // 0 stands for no ship, and it is set whether the part rests or not.
        part.installOn = 0;
    }

    private static JsonNode LevelRecord(DataPart part, int levelAdd) => new() { ["id"] = part.id, ["oldLevel"] = part.level, ["levelAdd"] = levelAdd };

    private static void SetGrowth(DataPart part, int level, int star)
    {
        // Holds the values from before the change. The undo step sets level and star back
        // together, so callers that change just one pass the other as it is.
        var old = (part.level, part.star);
        DataChange.OnUndo(() => (part.level, part.star) = old);
        part.level = level;
        part.star = star;
    }

    private bool CanLevelUp(DataPart part, int levelAdd) =>
        part.level + levelAdd <= ZTWorldData.playerBase.level || Refuse("AS_LevelUp: dst level is higher than playerBaseLevel");
}
