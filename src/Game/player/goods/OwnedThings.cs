/// <summary>Things that a player has as single pieces, by their numbers.</summary>
public abstract class OwnedThings<T> : LongPlayerList where T : OwnedThing
{
    private readonly string _record;
    private readonly NumberedList<T> _things = new();

    private bool _isWhole;

    /// <param name="record">Begins the names of records: "part" for "partAdds".</param>
    internal OwnedThings(string target, string record) : base(target) => _record = record;

    public Dictionary<int, T> all { get; } = [];

    /// <summary>By number, with gaps.</summary>
    protected List<T?> slots => _things.slots;

    /// <summary>By number, lowest first.</summary>
    protected IEnumerable<T> inOrder => _things.slots.OfType<T>();

    /// <summary>Null for an unknown number, which the log tells.</summary>
    public T? Get(int id)
    {
        if (all.TryGetValue(id, out var thing))
            return thing;
        VaelLog.Error($"{_record} id no found : {id}isInit={init},GameClient.isLoginOK{SessionLink.isLoginOK()}");
        return null;
    }

    public override void Clear()
    {
        all.Clear();
        _things.Clear();
    }

    /// <summary>Gives a thing the lowest free number.</summary>
    public virtual void AddInList(T thing)
    {
        thing.id = _things.Add(thing);
        all.Add(thing.id, thing);
        DataChange.OnUndo(() => Leave(thing, rests: false));
    }

    public bool AS_UserFlagSet(T thing, string userFlag, JsonNode reqData)
    {
        if (!IsReady("AS_SetUserFlag") || !IsListed(thing, "AS_SetUserFlag"))
            return false;
        reqData[_record + "UserFlagSet"] = new JsonNode { ["id"] = thing.id, ["userFlag"] = userFlag };
        SetUserFlag(thing, userFlag);
        return true;
    }

    public void ASRollback_Add(T thing)
    {
        if (IsReady(nameof(ASRollback_Add)) && IsListed(thing, nameof(ASRollback_Add)))
            Leave(thing, rests: false);
    }

    /// <summary>Puts a thing back under its old number.</summary>
    public void ASRollback_Cost(T thing, int oldId)
    {
        if (all.ContainsKey(oldId))
        {
            SessionLink.onDataError($"{GetType().Name}.ASRollback_Cost: {oldId} has been given to another one");
            return;
        }

        thing.id = oldId;
        Put(thing);
    }

    internal virtual void Add(ChangeRecord record)
    {
        var thing = Create(record.json);
        record.Refuse(thing.id < 1 || all.ContainsKey(thing.id), "the id is taken");
        Put(thing);
        DataChange.OnUndo(() => Leave(thing, rests: false));
    }

    internal virtual T Cost(ChangeRecord record)
    {
        var thing = Find(record);
        Take(thing);
        return thing;
    }

    internal void SetUserFlag(ChangeRecord record) => SetUserFlag(Find(record), record.Text("userFlag"));

    protected abstract T Create(JsonNode json);
    protected abstract JsonNode ToPull(T thing);

    protected override IEnumerable<JsonNode> Write() => inOrder.Select(ToPull);

    protected override void FillWhole(JsonNode data, bool isPull)
    {
        _isWhole = true;
        base.FillWhole(data, isPull);
        _isWhole = false;
    }

    protected override void Read(JsonNode json)
    {
        var thing = Create(json);
        if (all.ContainsKey(thing.id))
        {
            // Within one reply the later one holds. Two pieces that both have it do not fit together.
            if (!_isWhole)
                throw new FormatException($"{_record} {thing.id} is there twice");
            VaelLog.MError(GetType().Name + ".FillData", $"the same {_record} id found: {json}");
        }

        Put(thing);
    }

    protected void Put(T thing)
    {
        _things.Put(thing.id, thing);
        all[thing.id] = thing;
    }

    protected void ForgetRemoved() => _things.ForgetRemoved();

    protected bool IsReady(string operation) => init || Refuse($"{operation}: no init");
    protected bool IsListed(T thing, string operation) => all.ContainsKey(thing.id) || Refuse($"{operation}: Exception to data control");

    protected bool CanTake(List<T> things) =>
        IsReady("AS_Cost") && things.TrueForAll(thing => IsListed(thing, "AS_Cost"))
        && (things.Count < 2 || things.DistinctBy(thing => thing.id).Count() == things.Count || Refuse("AS_Cost: the same one twice"));

    protected bool Refuse(string why)
    {
        VaelLog.Error($"{GetType().Name}.{why}");
        return false;
    }

    /// <summary>Gives numbers to the new ones among them and marks them as new.</summary>
    protected void Receive(List<T> things, bool setUserFlagNew)
    {
        foreach (var thing in things)
        {
            if (thing.id < 1)
                AddInList(thing);
            if (setUserFlagNew)
                SetUserFlag(thing, thing.CalcUserFlag_New_Set());
        }
    }

    protected void Record(string what, List<T> things, JsonNode data)
    {
        var records = data.NeedArray(_record + what);
        foreach (var thing in things)
            records.Add(thing.ToJsonObject());
    }

    protected bool SetUserFlags(IEnumerable<(T thing, string userFlag)> sets, JsonNode reqData)
    {
        if (!IsReady(nameof(AS_UserFlagSet)))
            return false;
        if (!sets.Any())
            return Refuse("AS_UserFlagSet: nothing to set");

        var records = reqData.NeedArray(_record + "UserFlagSets");
        foreach (var (thing, userFlag) in sets)
        {
            records.Add(new JsonNode { ["id"] = thing.id, ["userFlag"] = userFlag });
            SetUserFlag(thing, userFlag);
        }

        return true;
    }

    private static void SetUserFlag(T thing, string userFlag)
    {
        var old = thing.userFlag;
        DataChange.OnUndo(() => thing.userFlag = old);
        thing.userFlag = userFlag;
    }

    protected virtual void Take(T thing)
    {
        var id = thing.id;
        DataChange.OnUndo(() => ASRollback_Cost(thing, id));
        Leave(thing, rests: true);
    }

    protected virtual void Leave(T thing, bool rests)
    {
        all.Remove(thing.id);
        _things.Remove(thing.id, rests);
        thing.id = 0;
    }

    protected T Find(ChangeRecord record) => record.Find(all.GetValueOrDefault(record.Int("id")), _record);
}
