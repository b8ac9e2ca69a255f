/// <summary>Who somebody is on this server.</summary>
internal sealed class RoleRecord
{
    public string gid = "", nickName = "", avatar = "", created = "";

    /// <summary>As in the lists, for those who ask before there are tables.</summary>
    public int level = 1;

    /// <summary>Unit types whose lesson is over.</summary>
    public List<string> taughtUnits = [];

    /// <summary>Gift codes, in capital letters.</summary>
    public List<string> usedCodes = [];
}

/// <summary>One player with all that is kept here. Changes are saved with the request that makes them.</summary>
internal sealed class Player(Records records, string id, DateTime now)
{
    public string id { get; } = id;

    public RoleRecord role => records.Get<RoleRecord>(id, "role");
    public SaveSlots slots => records.Get<SaveSlots>(id, "slots");
    public MailBox mails => records.Get<MailBox>(id, "mails");
    public OpenOffers offers => records.Get<OpenOffers>(id, "offers");
    public PlayTime playTime => records.Get<PlayTime>(id, "playTime");
    public Calls calls => records.Get<Calls>(id, "calls");

    /// <summary>All lists that the game knows too.</summary>
    public PlayerRecords lists => records.Get(id, "lists", Read, Write);

    public int level => lists.playerBase.level;

    /// <summary>For the functions of the game that draw and price things.</summary>
    public IPlayerHoldings holdings => new Holdings(lists);

    public int maxFuel =>
        ConfigMisc._.FuelCapacityBase + lists.playerInfo.fuelCapacity + ConfigPrivilege.GetPrivilegeInt(PrivilegeType.FuelCapacityAdd, holdings);

    /// <summary>Somebody may have set the machine's clock back. Fuel and income don't wait until it is as late again, and no meal lasts that long.</summary>
    public void MendTimes()
    {
        var (present, income) = (now.ToLocalTime(), lists.scStates.Get(PlayerNames.SettlementTime)!);
        if (lists.playerInfo.fuelRefreshTime > present)
            lists.playerInfo.fuelRefreshTime = present;
        if (income.valueTime > present)
            income.valueTime = present;
        Workshop.MendTimes(lists.vars, now);
    }

    /// <summary>Parts were once found that grew less than the common ones of any ship. They grow as those that are found today.</summary>
    public void MendParts()
    {
        foreach (var part in lists.parts.all.Values)
            part.GrowAsFound();
    }

    private PlayerRecords Read(IReadOnlyDictionary<string, string> saved)
    {
        var (lists, data) = (new PlayerRecords(), Newcomer.Lists(now));
        foreach (var name in lists.names)
            if (saved.TryGetValue(name, out var json))
                data[name] = JsonNode.Parse(json);
        Newcomer.AddMissing(data, now);
        lists.Read(data);
        lists.passState.pointLevel = ServiceRecord.GetPointLevels();
        return lists;
    }

    private static IEnumerable<(string name, string? json)> Write(PlayerRecords lists) => lists.names.Select(name => (name, (string?)lists.ToText(name)));
}
