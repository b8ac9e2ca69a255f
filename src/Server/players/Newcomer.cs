/// <summary>What a player begins with. Ships come with the first request of the game itself.</summary>
internal static class Newcomer
{
    public static Player Add(Records records, Account account, DateTime now)
    {
        var player = new Player(records, account.role = Ids.Next(records));
        var role = player.role;
        (role.gid, role.nickName, role.avatar, role.created) = (account.gid, "Commander" + player.id, "Star", ServerClock.Text(now));
        (player.account.moneyStr, player.account.billStr) = (10000, 200);

        var info = player.playerInfo;
        (info.fuel, info.fuelRefreshTS) = (ConfigMisc._.FuelCapacityBase, ServerClock.Text(now));
        (info.dailyRefreshTS, info.weeklyRefreshTS) = (ServerClock.Text(ServerClock.Today(now)), ServerClock.Text(ServerClock.Monday(now)));
        player.topUp.vipLevelRewardClaim = [true, .. new bool[ConfigPrivilege._.VipLevelMaxLevel]];

        AddMissing(player, now);
        player.playerItems.Find(item => item.id == InfoPlayerItem.Get("MaterialMetal")!.id)!.a = 20;
        player.genericUnits[0].l = 1;
        return player;
    }

    /// <summary>The game counts on a record for each item, state and unit type that its tables know, also for players who are older than these.</summary>
    public static void AddMissing(Player player, DateTime now)
    {
        var units = InfoGenericUnitResearch.researchDict.Values.ToDictionary(unit => unit.id, unit => unit.name);
        Add(player.playerItems, InfoPlayerItem.itemDictById.Keys, item => item.id, id => new ItemRecord { id = id });
        Add(player.scPlayerItems, InfoPlayerItem.scItemDictById.Keys, item => item.id, id => new ItemRecord { id = id });
        Add(player.playerStates, InfoPlayerState.stateDictById.Keys, state => state.id, id => State(InfoPlayerState.Get(id)!, now));
        Add(player.scPlayerStates, InfoPlayerState.scStateDictById.Keys, state => state.id, id => State(InfoPlayerState.ScGet(id)!, now));
        Add(player.genericUnits, units.Keys, unit => unit.id, id => new UnitRecord { id = id, n = units[id] });
    }

    private static void Add<T>(List<T> list, IEnumerable<int> wanted, Func<T, int> idOf, Func<int, T> make)
    {
        var known = list.Select(idOf).ToHashSet();
        list.AddRange(wanted.Where(id => !known.Contains(id)).Order().Select(make));
    }

    private static StateRecord State(InfoPlayerState info, DateTime now) => new()
    {
        id = info.id,
        i = info.defaultInt,
        s = info.defaultStr,
        t = info.name == "SettlementTime" ? ServerClock.Text(now) : null,
    };
}
