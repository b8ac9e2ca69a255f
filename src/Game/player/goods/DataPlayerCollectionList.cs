/// <summary>So much of one collectable that the player has.</summary>
public class DataPlayerCollection
{
    public int id;

    /// <summary>When it was last set back.</summary>
    public DateTime refTime = VaelDateTime.NO_INIT_DATETIME;

    public InfoPlayerCollection info = new();

    public string name { get; set; } = "";
    public int amount { get; set; }

    public bool CheckCount() => amount <= info.maxCount;

    /// <summary>Begins a new period, unless this one is known already: the amount is 0 again.</summary>
    public void AS_Reset(JsonNode json, DateTime refTime)
    {
        var record = new JsonNode { ["id"] = id, ["name"] = name, ["oldAmount"] = amount };
        var isSet = !refTime.IsNoInitTime();
        Set(isSet && refTime != this.refTime ? 0 : amount, isSet ? refTime : this.refTime);
        record["amount"] = amount;
        if (isSet)
            record["refTS"] = refTime.ToTimestamp();
        json.Add(record);
    }

    internal void Set(int newAmount, DateTime newTime)
    {
        var old = (amount, refTime);
        DataChange.OnUndo(() => (amount, refTime) = old);
        amount = newAmount;
        refTime = newTime;
    }
}

/// <summary>What the player has collected. A kind gets its record with the first piece.</summary>
public partial class DataPlayerCollectionList() : PlayerList(Target)
{
    private const string Target = "playerCollections";
    private const string BackgroundPlace = "DataPlayerCollectionList.BackgoundFillData";

    private readonly NumberedList<DataPlayerCollection> _list = new();
    private readonly Dictionary<string, DataPlayerCollection> _byName = [];
    private readonly StorageGroups<DataPlayerCollection> _storages = new(c => c.info.volume * c.amount);
    private readonly BackgroundPull _background = new(Target, BackgroundPlace);

    // Stands for kinds that the server is about to delete: their numbers are taken.
    private readonly DataPlayerCollection _empty = new() { id = -1 };

    public int this[string name] => GetAmount(name);

    /// <summary>By number, with gaps; null when there is nothing.</summary>
    public List<DataPlayerCollection?>? GetCollectionList() => _list.slots.Count > 1 ? _list.slots : null;

    public DataPlayerCollection? Get(string name, bool debugWhenNull = true)
    {
        if (_byName.TryGetValue(name, out var found))
            return found;
        if (debugWhenNull)
            SessionLink.onDataError("DataPlayerCollection.Get: no data found, name=" + name);
        return null;
    }

    public int GetAmount(string name) => Get(name, debugWhenNull: false)?.amount ?? 0;

    /// <inheritdoc cref="PlayerItems.CheckBalance"/>
    public bool CheckBalance(string name, int n) => GetAmount(name) > n;

    public void BackgroundFillDataStart() => _background.Start();

    public void BackgroundFillData(JsonNode data) => _background.Fill(data, this, json =>
    {
        var pulled = ReadElement(json);
        if (Get(pulled.name, debugWhenNull: false) is not { } own)
            return false;

        // He holds it, so it counts; but one of the two lists is wrong.
        if (own.id != pulled.id)
        {
            ZTWorldData.BackgroundPullFailed($"{Target}:id not match", $"{BackgroundPlace}:{Target}: id not match, name={own.name}");
            return true;
        }

        own.amount = pulled.amount;
        own.refTime = pulled.refTime;
        return true;
    });

    public void BackgroundFillDataEnd() => _background.End(_byName.Count);

    public string CalcMD5() => VaelSecurity.MD5(
        string.Concat(_list.slots.OfType<DataPlayerCollection>().Select(c => $"{c.id}|{c.name}|{c.amount}|{c.refTime.ToTimestamp()}~")), upperOrLower: false);

    public void SetMD5CheckData(JsonNode data) => data[Target] = CalcMD5();

    public void SetStorageCapacity(string storage, int capacity) => _storages.SetCapacity(storage, capacity, canMake: true);
    public float GetStorageUsed(string storage, out int totalCapacity) => _storages.Used(storage, out totalCapacity);

    /// <inheritdoc cref="PlayerItems.CheckStorageCapacity"/>
    public bool CheckStorageCapacity(string itemName, int amount, out int totalCapacity, out float used)
    {
        totalCapacity = 0;
        used = 0;
        var info = InfoPlayerCollection.Get(itemName);
        return info.storage == ""
            ? (long)GetAmount(itemName) + amount <= info.maxCount
            : _storages.Fits(info.storage, info.volume * amount, out totalCapacity, out used);
    }

    public override void Clear()
    {
        _byName.Clear();
        _list.Clear();
        _storages.Clear();
    }

    protected override IEnumerable<JsonNode> Write() => _list.slots.OfType<DataPlayerCollection>().Where(c => c != _empty).Select(c => new JsonNode
    {
        ["id"] = c.id, ["n"] = c.name, ["a"] = c.amount, ["r"] = c.refTime.ToTimestamp(),
    });

    private protected override void Tell(DataMistake mistake, string operation, JsonNode data) =>
        ZTWorldData.PullFailed(Target, $"{GetType().Name}.{operation}", mistake);

    private static DataPlayerCollection ReadElement(JsonNode json)
    {
        var element = new DataElement(json);
        var read = new DataPlayerCollection { id = element.Int("id"), name = element.Text("n"), amount = element.Int("a"), refTime = element.Time("r") };
        read.info = InfoPlayerCollection.Get(read.name);
        return read;
    }

    protected override void Read(JsonNode json)
    {
        var read = ReadElement(json);
        _list.Put(read.id, read.info.serverDelete ? _empty : read);
        if (read.info.serverDelete)
        {
            KeepUnknown(json);
            return;
        }

        if (!_byName.TryAdd(read.name, read))
            VaelLog.Error($"DataPlayerCollectionList.FillData: [{read.name}] same name item found");
        _storages.Add(read.info.storage, read);
    }
}
