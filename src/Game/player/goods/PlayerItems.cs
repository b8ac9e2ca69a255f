/// <summary>So many of one item that a player has.</summary>
public class DataPlayerItem
{
    public int id;
    public DateTime refreshTime = VaelDateTime.NO_INIT_DATETIME;

    /// <summary>Null for an item that the game no longer knows.</summary>
    public InfoPlayerItem? info;

    public int amount { get; set; }
}

/// <summary>Items by their names. The server has a record for each item there is, also for those of which the player has none.</summary>
public abstract class PlayerItems : PlayerList
{
    private readonly string _list;
    private readonly RewardClazz _clazz;
    private readonly bool _tellsOld;
    private readonly Func<int, InfoPlayerItem?> _define;

    private readonly Dictionary<string, DataPlayerItem> _byName = [];
    private readonly Dictionary<int, DataPlayerItem> _byId = [];
    private readonly StorageGroups<DataPlayerItem> _storages = new(item => item.info!.volume * item.amount);

    internal PlayerItems(string target, string list, RewardClazz clazz, Func<int, InfoPlayerItem?> define, bool tellsOld) : base(target)
    {
        _list = list;
        _clazz = clazz;
        _define = define;
        _tellsOld = tellsOld;
    }

    public int this[string name] => GetAmount(name);

    /// <summary>In the order of the server, also items that the game no longer knows.</summary>
    protected List<DataPlayerItem> all { get; } = [];

    protected int knownCount => _byName.Count;

    public DataPlayerItem? Get(string name, bool errorWhenMiss = true)
    {
        if (_byName.TryGetValue(name, out var item))
            return item;
        if (errorWhenMiss)
            VaelLog.Warning($"{_list}.Get: no data found, name={name}");
        return null;
    }

    public int GetAmount(string name, bool errorWhenMiss = true) => Get(name, errorWhenMiss)?.amount ?? 0;

    /// <summary>True for more than n.</summary>
    public bool CheckBalance(string name, int n) => GetAmount(name) > n;

    public bool AS_Cost(PlayerItemChange cost, JsonNode reqData)
    {
        if (cost.isNone)
            return true;
        if (Get(cost.name) is not { } item || item.amount < cost.amount)
            return false;

        ZTWorldData.Call_ZTWorldData2_OnItemCost(cost.name, cost.amount, _clazz);
        var old = item.amount;
        SetAmount(item, old - cost.amount);
        reqData.NeedArray(costsKey).Add(NewRecord(item, old, cost.amount));
        return true;
    }

    public bool AS_Add(PlayerItemChange add, JsonNode reqData)
    {
        if (add.isNone)
            return true;
        if (Get(add.name) is not { } item)
            return false;

        var old = item.amount;
        SetAmount(item, AmountMath.Add(old, add.amount));
        ZTWorldData.Call_ZTWorldData2_OnItemAdd(add.name, add.amount, _clazz);

        var records = reqData.NeedArray(addsKey);
        if (!AmountMath.Merge(records, "id", item.id, add.amount))
            records.Add(NewRecord(item, old, add.amount));
        return true;
    }

    public void SetStorageCapacity(string storage, int capacity) => _storages.SetCapacity(storage, capacity, canMake: false);
    public float GetStorageUsed(string storage, out int totalCapacity) => _storages.Used(storage, out totalCapacity);

    /// <summary>Whether the player has room for so many more.</summary>
    public bool CheckStorageCapacity(string itemName, int amount, out int totalCapacity, out float used)
    {
        totalCapacity = 0;
        used = 0;
        if (InfoPlayerItem.Get(itemName) is not { } info)
            return false;
        return info.storage == ""
            ? (long)GetAmount(itemName) + amount <= info.maxCount
            : _storages.Fits(info.storage, info.volume * amount, out totalCapacity, out used);
    }

    internal override bool IsKept(int id) => all.Exists(item => item.id == id && item.info is null);

    public override void Clear()
    {
        all.Clear();
        _byName.Clear();
        _byId.Clear();
        _storages.Clear();
    }

    internal void Cost(ChangeRecord record)
    {
        var item = Find(record);
        record.Refuse(item.amount < record.Amount(), "too few");
        SetAmount(item, item.amount - record.Amount());
    }

    internal void Add(ChangeRecord record)
    {
        var item = Find(record);
        SetAmount(item, AmountMath.Add(item.amount, record.Amount()));
    }

    protected override IEnumerable<JsonNode> Write() =>
        all.Select(item => new JsonNode { ["id"] = item.id, ["a"] = item.amount, ["ts"] = item.refreshTime.ToTimestamp() });

    protected override void Read(JsonNode json)
    {
        var element = new DataElement(json);
        var item = new DataPlayerItem { id = element.Int("id"), amount = element.Int("a"), refreshTime = element.Time("ts") };
        item.info = _define(item.id);
        if (_byId.ContainsKey(item.id))
            throw new FormatException($"item {item.id} is there twice");

        all.Add(item);
        if (item.info is null)
            return;
        Know(item);
        _storages.Add(item.info.storage, item);
    }

    protected DataPlayerItem? Get(int id) => _byId.GetValueOrDefault(id);

    protected void Know(DataPlayerItem item)
    {
        _byId.Add(item.id, item);
        _byName.Add(item.info!.name, item);
    }

    private string costsKey => field ??= target[..^1] + "Costs";
    private string addsKey => field ??= target[..^1] + "Adds";

    private static void SetAmount(DataPlayerItem item, int amount)
    {
        var old = item.amount;
        DataChange.OnUndo(() => item.amount = old);
        item.amount = amount;
    }

    private JsonNode NewRecord(DataPlayerItem item, int old, int amount) => _tellsOld
        ? new JsonNode { ["id"] = item.id, ["old"] = old, ["amount"] = amount }
        : new JsonNode { ["id"] = item.id, ["amount"] = amount };

    private DataPlayerItem Find(ChangeRecord record)
    {
        var item = record.Find(Get(record.Int("id")), "item");
        if (_tellsOld)
            record.Old("old", item.amount);
        return item;
    }
}
