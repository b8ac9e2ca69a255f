/// <summary>What a player begins with. Ships come with the first request of the game itself.</summary>
internal static class Newcomer
{
    private const int FirstUnit = 1;

    /// <summary>The craft with which the lesson about research is held: the first that nobody begins with.</summary>
    public static InfoGenericUnitResearch lessonUnit => InfoGenericUnitResearch.researchDict.Values.Where(unit => unit.id != FirstUnit).MinBy(unit => unit.id)!;

    /// <summary>Until he gives himself another one.</summary>
    public static string UsualName(string role) => "Commander" + role;

    public static Player Add(Records records, Account account, DateTime now)
    {
        var player = new Player(records, account.role = Ids.Next(records), now);
        var role = player.role;
        role.gid = account.gid;
        role.nickName = UsualName(player.id);
        role.avatar = ConfigUserAvatar._.Avatar.FirstOrDefault().name ?? "";
        role.created = ServerClock.Text(now);
        player.mails.Send("Welcome", now, [RewardRecord.Of("Account", "Bill", 100)]);
        return player;
    }

    /// <summary>In the form in which the game pulls them.</summary>
    public static JsonNode Lists(DateTime now)
    {
        var data = JsonNode.Parse("""
            {
                "account": {"moneyStr": "10000", "billStr": "200", "crystalStr": "0"},
                "playerBase": {"level": 1, "exp": 0, "talentTechPoint": 0},
                "playerItems": [], "scPlayerItems": [], "playerStates": [], "scPlayerStates": [], "playerRenowns": [], "playerCollections": [],
                "talentTech": "",
                "userState": {"dialog": [], "tutorial": []},
                "passState": {"passPoint": 0, "passLevel": 0, "endlessPoint": 0, "endlessLevel": 0},
                "parts": [], "genericUnits": [], "customUnits": [], "playerPermissions": [], "playerVars": [], "inventories": [],
                "topUp": {
                    "vipLevel": 0, "topUpPoint": 0, "topUpCount": 0,
                    "contract1": false, "contract1CanSign": true, "contract1Point": 0, "contract1EndTS": "",
                    "contract2": false, "contract2CanSign": true, "contract2Point": 0, "contract2EndTS": "",
                    "cashContract1": false, "cashContract1CanSign": true, "cashContract1ClaimTS": "", "cashContract1EndTS": "",
                    "cashContract2": false, "cashContract2CanSign": true, "cashContract2ClaimTS": "", "cashContract2EndTS": "",
                    "advanceLevelFund": false, "advanceMissionFund": false, "advancePass": false, "advanceEndlessPass": false
                }
            }
            """);
        data["playerInfo"] = new JsonNode
        {
            ["fuel"] = ConfigMisc._.FuelCapacityBase,
            ["fuelRefreshTS"] = ServerClock.Text(now),
            ["dailyRefreshTS"] = ServerClock.Text(ServerClock.Today(now)),
            ["weeklyRefreshTS"] = ServerClock.Text(ServerClock.Monday(now)),
        };
        if (InfoPlayerItem.itemDict.TryGetValue(PlayerItemName.MaterialMetal, out var metal))
            data["playerItems"]!.Add(new JsonNode { ["id"] = metal.id, ["a"] = 20 });
        foreach (var first in InfoGenericUnitResearch.researchDict.Values.Where(unit => unit.id == FirstUnit))
            data["genericUnits"]!.Add(Unit(first, level: 1));

        // There is no gift for level 0.
        data["topUp"]!["vipLevelRewardClaim"] = JsonNode.Array([true, .. Enumerable.Repeat<JsonNode>(false, ConfigPrivilege._.VipLevelMaxLevel)]);
        return data;
    }

    /// <summary>The game counts on a record for each item, state, side and unit type that its tables know, also for players who are older than these.</summary>
    public static void AddMissing(JsonNode data, DateTime now)
    {
        Add(data["playerItems"]!, InfoPlayerItem.itemDictById.Values, item => item.id, item => new JsonNode { ["id"] = item.id, ["a"] = 0 });
        Add(data["scPlayerItems"]!, InfoPlayerItem.scItemDictById.Values, item => item.id, item => new JsonNode { ["id"] = item.id, ["a"] = 0 });
        Add(data["playerStates"]!, InfoPlayerState.stateDictById.Values, state => state.id, state => State(state, now));
        Add(data["scPlayerStates"]!, InfoPlayerState.scStateDictById.Values, state => state.id, state => State(state, now));
        Add(data["playerRenowns"]!, InfoPlayerRenown.infoPlayerRenownList, side => side.id, side => new JsonNode { ["id"] = side.id, ["a"] = 0, ["l"] = 0 });
        AddUnits(data["genericUnits"]!);
        AddPermissions(data);
    }

    /// <summary>By their names: a craft may have the number of one that left the tables, or none.</summary>
    private static void AddUnits(JsonNode held)
    {
        var names = held.items.Select(unit => unit["n"]?.asString).ToHashSet();
        var ids = NumbersIn(held).Append(0).ToHashSet();
        foreach (var unit in InfoGenericUnitResearch.researchDict.Values.Where(unit => !names.Contains(unit.name)).OrderBy(unit => unit.id))
        {
            var id = unit.id;
            while (!ids.Add(id))
                id++;
            var record = Unit(unit, level: 0);
            record["id"] = id;
            held.Add(record);
        }
    }

    /// <summary>A victory may open more today than on the day when it was won.</summary>
    private static void AddPermissions(JsonNode data)
    {
        var (mission, held) = (InfoPlayerState.Get(PlayerNames.MissionPass)?.id, data["playerPermissions"]!);
        var passed = data["playerStates"]!.items.FirstOrDefault(state => state["id"]?.asInt == mission)?["i"]?.asInt ?? 0;
        var names = held.items.Select(permission => permission["n"]?.asString).ToHashSet();
        var last = NumbersIn(held).DefaultIfEmpty().Max();
        foreach (var reward in Enumerable.Range(1, passed).SelectMany(Campaign.VictoryIn))
            if (reward.clazz == RewardClazz.PlayerPermission && names.Add(reward.name))
                held.Add(new JsonNode { ["id"] = ++last, ["a"] = reward.amount, ["n"] = reward.name });
    }

    private static void Add<T>(JsonNode list, IEnumerable<T> wanted, Func<T, int> idOf, Func<T, JsonNode> make)
    {
        var known = NumbersIn(list).ToHashSet();
        foreach (var item in wanted.OrderBy(idOf))
            if (known.Add(idOf(item)))
                list.Add(make(item));
    }

    private static IEnumerable<int> NumbersIn(JsonNode list) => list.items.Select(item => item["id"]?.asInt ?? 0);

    private static JsonNode State(InfoPlayerState state, DateTime now) => new()
    {
        ["id"] = state.id, ["i"] = state.defaultInt, ["s"] = state.defaultStr,
        ["t"] = state.name == PlayerNames.SettlementTime ? ServerClock.Text(now) : "",
    };

    private static JsonNode Unit(InfoGenericUnitResearch unit, int level)
    {
        var seats = JsonNode.Array([.. Enumerable.Repeat<JsonNode>(0, ConfigDriver._.InstallSlotCount)]);
        return new JsonNode
        {
            ["id"] = unit.id, ["n"] = unit.name, ["l"] = level, ["s"] = 0, ["b"] = 0, ["i"] = seats, ["sl"] = seats, ["d"] = JsonNode.Array(),
        };
    }
}
