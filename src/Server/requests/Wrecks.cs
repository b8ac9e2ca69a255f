/// <summary>What the enemy's ships have aboard. Whoever sinks them finds it; what gets away takes it along.</summary>
internal static class Wrecks
{
    private const int BlueprintsInOne = 2;

    public static List<Wreck> Of(Request request, InfoMissionList.Mission mission)
    {
        var wrecks = new List<Wreck>();
        foreach (var ship in MissionShips.Of(mission))
        {
            var wreck = new Wreck { ship = ship };
            if (PrefabUnitDefine.GetChestType(ship, out var chest))
                wreck.chest = RewardRecord.Of(new RewardPlayerItem(Campaign.ChestIn(mission, chest), 1));

            // One part of its set, by chance.
            if (PrefabUnitDefine.GetPartSet(ship) is { } set
                && "Blueprint." + set.partNameList[VaelRandom.RangeInt(0, set.partNameList.Length)].value is var blueprint
                && Workshop.Uses(blueprint, request.lists.states.GetInt(PlayerNames.MissionPass)))
                wreck.blueprints = RewardRecord.Of(new RewardPlayerCollection(blueprint, BlueprintsInOne + mission.difficulty));
            if (wreck.chest is not null || wreck.blueprints is not null)
                wrecks.Add(wreck);
        }

        // Of two that are equally fine now one comes, now the other.
        return [.. VaelRandom.ArrayDisorder(wrecks).OrderByDescending(wreck => wreck.chest?.q ?? -1)];
    }

    /// <summary>Of all chests in the wrecks the player takes the finest, and every blueprint.</summary>
    public static IEnumerable<RewardRecord> Search(Offer offer, string beaten)
    {
        var ships = beaten.Split(',', StringSplitOptions.RemoveEmptyEntries);
        var found = offer.wrecks.FindAll(wreck => ships.Contains(wreck.ship));
        Request.Need(found.Count == ships.Length);
        return found.Select(wreck => wreck.chest).OfType<RewardRecord>().Take(1).Concat(found.Select(wreck => wreck.blueprints).OfType<RewardRecord>());
    }

    public static JsonNode ToJson(Wreck wreck)
    {
        var json = new JsonNode { ["ship"] = wreck.ship };
        if (wreck.chest is not null)
            json["chest"] = wreck.chest.ToJson();
        if (wreck.blueprints is not null)
            json["blueprints"] = wreck.blueprints.ToJson();
        return json;
    }
}
