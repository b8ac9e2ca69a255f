/// <summary>The player's variables, by name. The game makes and deletes them as it likes.</summary>
public partial class DataPlayerVarList() : LongPlayerList("playerVars")
{
    // Stands for variables that the server is about to delete: their numbers are taken.
    private static readonly DataPlayerVar _deleted = new() { id = -1 };

    private readonly NumberedList<DataPlayerVar> _list = new();
    private readonly Dictionary<string, DataPlayerVar> _byName = [];
    private readonly List<DataPlayerVar> _localVirtual = [];

    /// <summary>All that the server knows, by number.</summary>
    private IEnumerable<DataPlayerVar> shared => _list.slots.OfType<DataPlayerVar>().Where(v => v != _deleted);

    public override void FillDataStart()
    {
        base.FillDataStart();
        _list.ForgetRemoved();
    }

    /// <summary>Another player's variables, as his side of a battle brings them.</summary>
    public void FillDataPlayerShortString(JsonNode data) => FillUnnumbered(data, (id, element) => ReadFields(id, element));

    public DataPlayerVar? Get(string name, bool debugWhenNull = false)
    {
        if (_byName.TryGetValue(name, out var found))
            return found;
        if (debugWhenNull)
            SessionLink.onDataError("DataPlayerVar.Get: no data found, name=" + name);
        return null;
    }

    public DataPlayerVar? Get(int id) => _list[id];

    public int GetInt(string name) => Get(name)?.valueInt ?? 0;
    public string GetStr(string name) => Get(name)?.valueStr ?? "";

    /// <summary>The sum of all variables with this key whose time is not over.</summary>
    public int GetTotalAmount(string key)
    {
        var total = 0;
        foreach (var value in _list.slots)
            if (value is not null && value.HasKey(key) && !value.isExpired)
                total += value.valueInt;
        foreach (var value in _localVirtual)
            if (value.HasKey(key) && !value.isExpired)
                total += value.valueInt;
        return total;
    }

    /// <summary>Sets a variable that only this device knows; others stay as they are.</summary>
    public void LocalVirtualCheck(string name, int valueInt, string valueStr)
    {
        if (!InfoPlayerVar.Get(name).localVirtual)
            return;
        var value = Get(name) ?? Make(name);
        value.valueInt = valueInt;
        value.valueStr = valueStr;
        value.valueTime = VaelDateTime.NO_INIT_DATETIME;
    }

    /// <summary>Adds what the variables do for the player's ships.</summary>
    public void FillBattleReinforces(List<BattleReinforce> output)
    {
        foreach (var value in shared)
        {
            if (value.valueInt <= 0 || value.isExpired || !value.info.isBattleReinforce)
                continue;
            if (value.reinforce?.value != value.valueInt)
                value.reinforce = BattleReinforce.Create(value.info.GetEffectKey(value.name),
                    value.info.GetRelationTargetGenericFullName(value.name), value.valueInt);
            if (value.reinforce is null)
            {
                VaelLog.Error("DataPlayerVar.GetBattleReinforces: infoReinforce is null, name=" + value.name);
                continue;
            }

            value.reinforce.validMinutes = value.valueTime.IsNoInitTime() ? -1 : (int)value.left.TotalMinutes;
            output.Add(value.reinforce);
        }
    }

    /// <summary>Deletes the variables whose time is over.</summary>
    public void ResetTimeLimitedVars()
    {
        PlayerVarValueSet[] expired = [.. shared.Where(v => v.isExpired).Select(v => new PlayerVarValueSet(v.name))];
        if (expired.Length > 0)
            SessionLink.change("playerVar.delete", request => AS_Delete(expired, request));

        foreach (var value in _localVirtual.FindAll(v => v.isExpired))
        {
            _localVirtual.Remove(value);
            _byName.Remove(value.name);
            Empty(value);
        }
    }

    public override void Clear()
    {
        _byName.Clear();
        _list.Clear();
        _localVirtual.Clear();
    }

    /// <summary>Variables count from the first piece on.</summary>
    protected override void OnSegmentFilled() => init = true;

    protected override IEnumerable<JsonNode> Write() => shared.Select(v => new JsonNode
    {
        ["id"] = v.id, ["n"] = v.name, ["i"] = v.valueInt, ["s"] = v.valueStr, ["t"] = v.valueTime.ToTimestamp(),
    });

    protected override void Read(JsonNode json)
    {
        var element = new DataElement(json);
        if (!ReadFields(element.Int("id"), element))
            KeepUnknown(json);
    }

    private static void Empty(DataPlayerVar value)
    {
        value.id = -1;
        value.name = "";
        value.reinforce = null;
        value.valueInt = 0;
        value.valueStr = "";
        value.valueTime = VaelDateTime.NO_INIT_DATETIME;
    }

    /// <summary>False for one that the tables no longer want.</summary>
    private bool ReadFields(int id, DataElement element)
    {
        var value = new DataPlayerVar
        {
            id = id, name = element.Text("n"), valueInt = element.Int("i"), valueStr = element.Text("s"), valueTime = element.Time("t"),
        };
        value.info = InfoPlayerVar.Get(value.name);
        _list.Put(id, value.info.serverDelete ? _deleted : value);
        if (!value.info.serverDelete)
            _byName.TryAdd(value.name, value);
        return !value.info.serverDelete;
    }

    private DataPlayerVar Make(string name)
    {
        var value = new DataPlayerVar { name = name, info = InfoPlayerVar.Get(name) };
        if (value.localVirutal)
        {
            value.id = -1;
            _localVirtual.Add(value);
        }
        else
            value.id = _list.Add(value);
        _byName.Add(name, value);
        return value;
    }
}
