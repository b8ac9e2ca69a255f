/// <summary>
/// All that one player has, apart from the game that shows it: game servers keep one for each player. It repeats the changes
/// that the game wrote into its requests, with the same lists and the same rules.
/// </summary>
public class PlayerRecords : IPlayerHoldings
{
    public DataAccount account { get; } = new();
    public DataPlayerBase playerBase { get; } = new();
    public DataPlayerInfo playerInfo { get; } = new();
    public DataPlayerItemList items { get; } = new();
    public DataScPlayerItemList scItems { get; } = new();
    public DataPlayerStateList states { get; } = new();
    public DataScPlayerStateList scStates { get; } = new();
    public DataPlayerRenownList renowns { get; } = new();
    public DataPlayerCollectionList collections { get; } = new();
    public DataTopUp topUp { get; } = new();
    public DataTalentTechList talentTech { get; } = new();
    public DataUserState userState { get; } = new();
    public DataPassStateBase passState { get; } = new();
    public DataPartList parts { get; } = new();
    public DataGenericUnitList units { get; } = new(PlayerType.MainUser);
    public DataCustomUnitList customUnits { get; }
    public DataPlayerPermissionList permissions { get; } = new();
    public DataPlayerVarList vars { get; } = new();
    public DataInventoryList inventories { get; } = new();

    private readonly OrderedDictionary<string, IPlayerList> _lists;

    public PlayerRecords()
    {
        customUnits = new DataCustomUnitList(parts);
        _lists = new()
        {
            ["account"] = account, ["playerBase"] = playerBase, ["playerInfo"] = playerInfo, ["playerItems"] = items, ["scPlayerItems"] = scItems,
            ["playerStates"] = states, ["scPlayerStates"] = scStates, ["playerRenowns"] = renowns, ["playerCollections"] = collections,
            ["topUp"] = topUp, ["talentTech"] = talentTech, ["userState"] = userState, ["passState"] = passState, ["parts"] = parts,
            ["genericUnits"] = units, ["customUnits"] = customUnits, ["playerPermissions"] = permissions, ["playerVars"] = vars, ["inventories"] = inventories,
        };
    }

    // How much room there is, the game decides: its scripts add to it.
    public int totalPartCapacity => int.MaxValue;
    public int totalHeroCapacity => int.MaxValue;
    public int totalCustomUnitCapacity => int.MaxValue;

    /// <summary>The names under which pulls carry the lists.</summary>
    public IEnumerable<string> names => _lists.Keys;

    /// <summary>Replaces the lists that the data holds, in the form of a pull.</summary>
    /// <exception cref="FormatException">Something that is no list cannot be read, such as the money: nobody is to begin without it.</exception>
    public void Read(JsonNode data)
    {
        foreach (var (name, list) in _lists)
            if (data[name] is { } json)
                list.Read(json);
    }

    /// <summary>One list in the form of a pull.</summary>
    public JsonNode Write(string name) => _lists[name].ToPull();

    /// <summary>One list as text, to be stored.</summary>
    public string ToText(string name) => _lists[name].ToText();

    /// <summary>All lists in the form of a pull.</summary>
    public JsonNode Write()
    {
        var data = new JsonNode();
        foreach (var name in names)
            data[name] = Write(name);
        return data;
    }

    /// <summary>Repeats the changes of a request: first what it takes, then what it gives. Either all of them hold, or none does.</summary>
    /// <param name="allowed">The kinds of records that such a request may have,
    /// as <see cref="PlayerChanges"/> calls them: "partCosts". Others are passed over.</param>
    /// <param name="comparesOld">See <see cref="ChangeRecord"/>.</param>
    /// <returns>Why it was refused; null when it was done.</returns>
    public string? Apply(JsonNode request, IReadOnlyCollection<string> allowed, bool comparesOld = true)
    {
        var problem = PlayerChanges.Apply(this, request, allowed, comparesOld);
        if (problem is null)
            customUnits.Wear(permissions);
        return problem;
    }
}
