/// <summary>The ships that one player built, by their numbers.</summary>
public partial class DataCustomUnitList(DataPartList parts) : LongPlayerList("customUnits")
{
    private static readonly string[] _starters = ["MF_YouQiBin_Newbie", "MF_ChangJian_Newbie", "MF_ChangJian_Newbie2"];

    /// <summary>Told the number of a ship that the player gives away, so that nobody sends it into battle.</summary>
    public static Action<int>? onRemove;

    /// <summary>In the order in which they came.</summary>
    public List<int> unitIdList = [];

    public DataPartList parts = parts;

    // Ships with hulls that only other tables know. They keep their numbers, and come back with such tables.
    private readonly Dictionary<int, DataCustomUnit> _laidUp = [];

    static DataCustomUnitList() => GameLoop.onReset += () => onRemove = null;

    public Dictionary<int, DataCustomUnit> all { get; } = [];
    public int count => unitIdList.Count;
    public bool isFull => count >= ZTWorldData.totalCustomUnitCapacity;

    internal IEnumerable<DataCustomUnit> inOrder => unitIdList.Select(id => all[id]);

    /// <summary>Compares with what the server sent along with a reply.</summary>
    public void CheckData(IVaelRequest require)
    {
        if (require.dataRsp?[target] is not { } json)
            return;
        DataPull.Each(json, target, element =>
        {
            var id = element.NeedInt("id");
            if (!all.TryGetValue(id, out var unit) && !_laidUp.TryGetValue(id, out unit))
                SessionLink.onDataError($"DataCustomUnitList.CheckData: check fail, id is not found,id={id}");
            else if (!unit.CheckData(element, out var msg))
                SessionLink.onDataError($"DataCustomUnitList.CheckData: check fail, id={id}&&msg={msg}");
        }, "DataCustomUnitList.CheckData(OneData)", require.dataRsp);
    }

    /// <summary>Gives a player without ships his first ones.</summary>
    public void Check(bool isMyData)
    {
        if (count > 0 || !isMyData)
            return;
        SessionLink.change("customUnits.add", request =>
        {
            var newParts = new List<DataPart>();
            foreach (var name in _starters)
                if (CustomUnitTemplateDefine.CreateUnit(name, out var partsOfUnit) is { } unit)
                {
                    AS_Add(unit, request);
                    newParts.AddRange(partsOfUnit!);
                }

            parts.AS_Add(newParts, setUserFlagNew: false, request);
            return true;
        });
    }

    public DataCustomUnit? Get(int id, bool logIfNotFound = true)
    {
        if (all.TryGetValue(id, out var unit))
            return unit;
        if (logIfNotFound)
            VaelLog.Error($"DataCustomUnitList: unit not found:{id},allIds=[{string.Concat(unitIdList.Select(other => other + ","))}]");
        return null;
    }

    public bool Has(int id) => all.TryGetValue(id, out var unit) && unit.isValid;

    /// <summary>The player has the ship, but it can't be built with the tables of today.</summary>
    public bool IsLaidUp(int id) => _laidUp.ContainsKey(id);

    /// <summary>Gives a ship the lowest free number.</summary>
    public void AddInList(DataCustomUnit unit)
    {
        for (unit.id = 1; all.ContainsKey(unit.id) || IsLaidUp(unit.id);)
            unit.id++;
        Put(unit);
        DataChange.OnUndo(() =>
        {
            Leave(unit);
            unit.id = 0;
        });
    }

    /// <summary>Ships wear the lights that their owner has for their hull.</summary>
    public void Wear(DataPlayerPermissionList permissions)
    {
        foreach (var ship in all.Values.Where(ship => ship.skin == ""))
            if (InfoPlayerPermission.allCustomUnitSkins.TryGetValue(ship.GetMainFrameName(), out var skins)
                && skins.Find(skin => permissions.HasCustomUnitSkinPackage(ship.GetMainFrameName(), skin)) is { } skin)
            {
                ship.skin = skin;
                DataChange.OnUndo(() => ship.skin = "");
            }
    }

    /// <summary>What all ships together take up, in steps of 100.</summary>
    public int GetTotalMilitarySupplyCost()
    {
        var sum = 0;
        foreach (var unit in all.Values)
            sum += PartDefine.GetMilitarySupplyCost(unit.GetMainFrameName(), unit.GetLevel());
        return (sum + 99) / 100 * 100;
    }

    public override void Clear()
    {
        all.Clear();
        unitIdList.Clear();
        _laidUp.Clear();
    }

    /// <summary>Puts away the ships whose hulls nobody knows today, and hands over all that lie there.</summary>
    internal IEnumerable<DataCustomUnit> LayUp()
    {
        foreach (var unit in inOrder.Where(unit => parts.all.GetValueOrDefault(unit.rootId) is { isValid: false }).ToList())
        {
            Leave(unit);
            _laidUp.Add(unit.id, unit);
        }

        return _laidUp.Values;
    }

    protected override IEnumerable<JsonNode> Write() => inOrder.Concat(_laidUp.Values).Select(unit => unit.ToPull());

    protected override void Read(JsonNode json)
    {
        var unit = new DataCustomUnit(parts, json);
        if (unit.id < 1 || all.ContainsKey(unit.id))
            throw new FormatException($"ship {unit.id} is there twice, or cannot be");
        Put(unit);
    }

    private void Put(DataCustomUnit unit)
    {
        all.Add(unit.id, unit);
        unitIdList.Add(unit.id);
    }
}
