/// <summary>The types of units that a player has or is researching.</summary>
public partial class DataGenericUnitList(PlayerType playerType) : LongPlayerList("genericUnits")
{
    private readonly Dictionary<string, DataGenericUnitEx> _byName = [];
    private readonly Dictionary<int, DataGenericUnitEx> _byId = [];

    public Dictionary<string, DataGenericUnitEx> allUnits => _byName;
    public DataGenericUnitEx[] allUnitArray => [.. _byName.Values];
    public Dictionary<string, DataGenericUnitEx> allUnitNames => _byName;
    public string[] allUnitNameArray => [.. _byName.Keys];

    /// <summary>Compares with what the server sent along with a reply.</summary>
    public void CheckData(IVaelRequest require)
    {
        if (require.dataRsp?[target] is not { } json)
            return;
        foreach (var (n, element) in json.items.Index())
        {
            var id = element["id"]?.asInt ?? 0;
            if (!_byId.TryGetValue(id, out var unit))
                SessionLink.onDataError($"DataGenericUnitList.CheckData: check fail, id is not found,id={id}&&number={n}");
            else if (!unit.CheckData(element, out var msg))
                SessionLink.onDataError($"DataGenericUnitList.CheckData: check fail, id={id}&&number={n}&&msg={msg}");
        }
    }

    /// <summary>Null for a type that the player neither has nor is researching.</summary>
    public DataGenericUnitEx? Get(string name) => _byName.GetValueOrDefault(name);

    public bool Has(string name) => Get(name) is { isUnlock: true };

    /// <summary>There are blueprints enough for a new type.</summary>
    public bool HasReady() => _byName.Values.Any(unit => unit.isReadyForUnlock);

    public bool HasReady(GenericType type) => _byName.Values.Any(unit => unit.isReadyForUnlock && unit.research!.genericType == type);

    public bool HasReady(GenericType type, DefenceType unitType) => _byName.Values.Any(unit => unit.isReadyForUnlock && unit.research!.genericType == type
        && (type != GenericType.SimpleUnit || SimpleUnitDefine.GetDefenceType(unit.name) == unitType));

    /// <summary>Gives a new type the lowest free number, unless it has one. A type that is there already stays.</summary>
    public void AddInList(DataGenericUnitEx data)
    {
        if (_byName.ContainsKey(data.name))
            return;
        if (data.id < 1)
            for (data.id = 1; _byId.ContainsKey(data.id);)
                data.id++;
        Put(data);
    }

    /// <summary>Levels that the pilots of a type add to its skills.</summary>
    public int GetLevelUpAddForBaseSkill(string name)
    {
        var sum = 0;
        if (Get(name) is not { } unit)
            return sum;
        for (var i = 0; i < unit.driverInstall.Count; i++)
            if (unit.GetDriverSlotInstall(i) is { } driver && driver.info.charType == CharType.CommonLevelAdd)
                sum += driver.valueInt;
        return sum;
    }

    public override void Clear()
    {
        _byName.Clear();
        _byId.Clear();
    }

    protected override IEnumerable<JsonNode> Write() => _byName.Values.Select(unit => unit.ToPull());

    protected override void Read(JsonNode json)
    {
        var unit = new DataGenericUnitEx(json, playerType);
        if (!InfoGenericUnitResearch.Has(unit.name))
        {
            KeepUnknown(json);
            return;
        }

        if (_byName.ContainsKey(unit.name) || _byId.ContainsKey(unit.id))
            throw new FormatException($"unit type {unit.id}, {unit.name}, is there twice");
        Put(unit);
    }

    private void Put(DataGenericUnitEx unit)
    {
        _byName.Add(unit.name, unit);
        _byId.Add(unit.id, unit);
    }
}
