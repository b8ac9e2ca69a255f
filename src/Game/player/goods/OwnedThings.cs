/// <summary>Things that a player has as single pieces, by their numbers.</summary>
public abstract class OwnedThings<T> : IPlayerList where T : OwnedThing
{
    // "parts", "DataPartList", "part" for the records "partAdds".
    private readonly string _target, _name, _record;
    private readonly NumberedList<T> _things = new();

    /// <summary>Filled by the server. Before that, every change is refused.</summary>
    public bool init;

    internal OwnedThings(string target, string name, string record) => (_target, _name, _record) = (target, name, record);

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

    public void Clear()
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

    public virtual void FillDataStart()
    {
        Clear();
        init = false;
    }

    public void FillDataCursor(IVaelRequest require) => FillDataSegment(require.dataRsp!);

    /// <summary>Adds to what is there.</summary>
    public void FillDataSegment(JsonNode data)
    {
        if (data[_target] is not { } json)
            return;
        ZTWorldData.dataPullMessages.Add(_target);
        DataPull.Each(json, _target, element =>
        {
            var thing = Create(element);
            if (all.ContainsKey(thing.id))
                throw new FormatException($"{_record} {thing.id} is there twice");
            Put(thing);
        }, mistake => OnSegmentMistake(mistake, data));
    }

    public void FillDataEnd() => init = true;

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
            SessionLink.onDataError($"{_name}.ASRollback_Cost: {oldId} has been given to another one");
            return;
        }

        thing.id = oldId;
        Put(thing);
    }

    JsonNode IPlayerList.ToPull() => JsonNode.Array([.. inOrder.Select(ToPull)]);

    void IPlayerList.Read(JsonNode json)
    {
        Clear();
        foreach (var element in json.items)
            Put(Create(element));
        init = true;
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

    private protected abstract void OnSegmentMistake(DataMistake mistake, JsonNode data);

    /// <summary>Reads a whole reply. An element takes the place of an earlier one with its number.</summary>
    protected void FillWhole(JsonNode data)
    {
        var json = data[_target]!;
        Clear();
        init |= DataPull.Each(json, _target, element =>
        {
            var thing = Create(element);
            if (all.ContainsKey(thing.id))
                VaelLog.MError(_name + ".FillData", $"the same {_record} id found: {element}");
            Put(thing);
        }, _name + ".FillData", data);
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
        VaelLog.Error($"{_name}.{why}");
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

    protected static void SetUserFlag(T thing, string userFlag)
    {
        var old = thing.userFlag;
        DataChange.OnUndo(() => thing.userFlag = old);
        thing.userFlag = userFlag;
    }

    /// <summary>Takes a thing from the player.</summary>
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
