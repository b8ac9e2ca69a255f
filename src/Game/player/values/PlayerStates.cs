/// <summary>A state of the player. All states are defined; the game only changes their values.</summary>
public class DataPlayerState : PlayerValue
{
    public InfoPlayerState info = new();

    public JsonNode ToJsonObject() => new() { ["id"] = id, ["i"] = valueInt, ["s"] = valueStr };
}

/// <summary>States by their names.</summary>
public abstract class PlayerStates(string target, string category, Func<int, InfoPlayerState?> define, bool tellsOld) : PlayerList(target)
{
    private readonly Dictionary<string, DataPlayerState> _byName = [];
    private readonly Dictionary<int, DataPlayerState> _byId = [];

    private readonly string _list = "Data" + category;

    public DataPlayerState? Get(string name, bool errorWhenMiss = true)
    {
        if (_byName.TryGetValue(name, out var state))
            return state;
        if (errorWhenMiss)
            SessionLink.onDataError($"{_list}.Get: no data found, name={name}");
        return null;
    }

    public int GetInt(string name, bool errorWhenMiss = true) => Get(name, errorWhenMiss)?.valueInt ?? 0;
    public string GetStr(string name, bool errorWhenMiss = true) => Get(name, errorWhenMiss)?.valueStr ?? "";
    public DateTime GetTime(string name, bool errorWhenMiss = true) => Get(name, errorWhenMiss)?.valueTime ?? VaelDateTime.NO_INIT_DATETIME;

    public bool AS_Set(PlayerStateValueSet set, JsonNode reqData)
    {
        if (Get(set.name) is not { } state || !set.needSet)
            return false;
        Set(state, set, reqData, "oldTS");
        return true;
    }

    /// <summary>Passes over states that do not exist. False when there was nothing else.</summary>
    public bool AS_Set(PlayerStateValueSet[] setList, JsonNode reqData)
    {
        reqData.NeedArray(setsKey);
        var isAny = false;
        foreach (var set in setList.OfType<PlayerStateValueSet>())
        {
            if (Get(set.name) is not { } state)
                continue;
            Set(state, set, reqData, "oldTs");
            isAny = true;
        }

        return isAny;
    }

    public bool AS_Increase(PlayerStateValueIncrease inc, JsonNode reqData)
    {
        if (inc.value < 1 || inc.name == "")
            return true;
        if (Get(inc.name) is not { } state)
            return false;
        Increase(state, inc, reqData);
        return true;
    }

    public bool AS_Increase(PlayerStateValueIncrease[] incList, JsonNode reqData)
    {
        reqData.NeedArray(incsKey);
        foreach (var inc in incList)
            if (Get(inc.name) is { } state)
                Increase(state, inc, reqData);
        return true;
    }

    public override void Clear()
    {
        _byName.Clear();
        _byId.Clear();
    }

    internal void Set(ChangeRecord record) => Find(record).Apply(record);
    internal void Increase(ChangeRecord record) => Find(record).Increase(record);

    protected string setsKey => field ??= char.ToLowerInvariant(category[0]) + category[1..] + "Sets";
    protected string incsKey => field ??= char.ToLowerInvariant(category[0]) + category[1..] + "Incs";

    protected DataPlayerState? Get(int id) => _byId.GetValueOrDefault(id);

    protected void Put(DataPlayerState state)
    {
        if (!_byId.TryAdd(state.id, state))
            throw new FormatException($"\"id\" {state.id} is there twice");
        _byName.Add(state.info.name, state);
    }

    protected void Tell(string name) => ZTWorldData.Call_ZTWorldData2_OnStateChange(name, category);

    protected override IEnumerable<JsonNode> Write() => _byName.Values.Select(ToPull);

    protected override void Read(JsonNode json)
    {
        var element = new DataElement(json);
        var state = new DataPlayerState { id = element.Int("id"), valueInt = element.Int("i"), valueStr = element.Text("s"), valueTime = element.Time("t") };
        if (define(state.id) is not { } info)
        {
            VaelLog.Warning($"{_list}List: a invalid state found: id = {state.id}");
            KeepUnknown(json);
            return;
        }

        state.info = info;
        state.name = info.name;
        Put(state);
    }

    private DataPlayerState Find(ChangeRecord record) => record.Find(Get(record.Int("id")), "state");

    private void Set(DataPlayerState state, PlayerStateValueSet set, JsonNode reqData, string oldTimeKey)
    {
        var record = new JsonNode { ["id"] = state.id, ["name"] = set.name, ["category"] = set.category };
        state.Apply(set, record, tellsOld, oldTimeKey);
        reqData.NeedArray(setsKey).Add(record);
        Tell(set.name);
    }

    private void Increase(DataPlayerState state, PlayerStateValueIncrease inc, JsonNode reqData)
    {
        inc.originValue = state.valueInt;
        state.KeepForUndo();
        state.valueInt += inc.value;

        var record = new JsonNode { ["id"] = state.id, ["value"] = inc.value };
        if (tellsOld)
            record["oldValue"] = inc.originValue;
        record["category"] = inc.category;
        reqData.NeedArray(incsKey).Add(record);
        Tell(inc.name);
    }

    private static JsonNode ToPull(DataPlayerState state)
    {
        var json = state.ToJsonObject();
        json["t"] = state.valueTime.ToTimestamp();
        return json;
    }
}

/// <summary>The player's states.</summary>
public class DataPlayerStateList() : PlayerStates("playerStates", "PlayerState", InfoPlayerState.Get, tellsOld: true)
{
    public void ASRollback_Set(PlayerStateValueSet set) => ASRollback_Set([set]);

    /// <summary>Stops at the first state that does not exist.</summary>
    public void ASRollback_Set(PlayerStateValueSet[] sets)
    {
        foreach (var set in sets)
        {
            if (Get(set.name) is not { } state)
                return;
            state.Rollback(set);
            Tell(set.name);
        }
    }

    public void ASRollback_Increase(PlayerStateValueIncrease inc) => ASRollback_Increase([inc]);

    /// <inheritdoc cref="ASRollback_Set(PlayerStateValueSet[])"/>
    public void ASRollback_Increase(PlayerStateValueIncrease[] incs)
    {
        foreach (var inc in incs)
        {
            if (Get(inc.name) is not { } state)
                return;
            state.valueInt = inc.originValue;
            Tell(inc.name);
        }
    }
}

/// <summary>States that the server changes by itself, too.</summary>
public class DataScPlayerStateList() : PlayerStates("scPlayerStates", "ScPlayerState", InfoPlayerState.ScGet, tellsOld: false)
{
    public void UpdateData(JsonNode data) => Update(data, Update);

    private void Update(JsonNode json)
    {
        var id = json.NeedInt("id");
        var state = Get(id);
        if (state is null)
        {
            var info = InfoPlayerState.ScGet(id) ?? throw new FormatException($"\"id\" {id} is no state");
            Put(state = new DataPlayerState { id = id, info = info, name = info.name });
        }

        (state.valueInt, state.valueStr, state.valueTime) = (json.NeedInt("i"), json.NeedText("s"), json.TimeOr("t"));
        ZTWorldData.Call_ZTWorldData2_OnScPlayerStateUpdate(state.name);
    }
}
