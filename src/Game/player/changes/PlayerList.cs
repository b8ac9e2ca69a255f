/// <summary>One list of things that a player has. It comes from the server whole, and can be written in the same form.</summary>
public abstract class PlayerList(string target) : IPlayerList
{
    /// <summary>The server has filled it.</summary>
    public bool init;

    // Things of other versions of the game. A server writes them back as they are, so that nobody loses them by a slip in a table.
    private readonly List<JsonNode> _unknown = [];

    // What a server cannot read today. It keeps that as well, but no game hears of it: one such thing would end its login.
    private readonly List<JsonNode> _unreadable = [];

    /// <summary>Its name in pulls.</summary>
    protected string target { get; } = target;

    public void FillData(IVaelRequest require) => FillData(require.dataRsp!);
    public virtual void FillData(JsonNode data) => FillWhole(data, isPull: true);

    JsonNode IPlayerList.ToPull() => JsonNode.Array([.. Write(), .. _unknown]);

    string IPlayerList.ToText() => $"[{string.Join(',', [.. WriteTexts(), .. _unknown.Concat(_unreadable).Select(json => $"{json}")])}]";

    void IPlayerList.Read(JsonNode json)
    {
        Empty();
        foreach (var element in json.items)
        {
            try
            {
                Read(element);
            }
            catch (FormatException e)
            {
                VaelLog.Error($"{target}: {element} stays in the save, but the player has to do without it: {e.Message}");
                _unreadable.Add(element);
            }
        }

        init = true;
    }

    /// <summary>Whether it is one of those that wait for tables which know them.</summary>
    internal virtual bool IsKept(int id) => _unknown.Exists(json => new DataElement(json).Int("id") == id);

    public abstract void Clear();

    /// <summary>Adds one element of a reply. A bad one is a format error.</summary>
    protected abstract void Read(JsonNode json);

    /// <summary>All elements as the server sends them.</summary>
    protected abstract IEnumerable<JsonNode> Write();

    /// <summary>The same, to be stored.</summary>
    private protected virtual IEnumerable<string> WriteTexts() => Write().Select(json => $"{json}");

    /// <summary>Keeps an element for which the tables have nothing, or which they no longer want: its number stays taken.</summary>
    protected void KeepUnknown(JsonNode json) => _unknown.Add(json);

    protected void Empty()
    {
        Clear();
        _unknown.Clear();
        _unreadable.Clear();
    }

    /// <param name="isPull">Scripts are told that the list came. Those of other players are none of their business.</param>
    protected virtual void FillWhole(JsonNode data, bool isPull)
    {
        if (data[target] is not { } json)
            return;
        if (isPull)
            ZTWorldData.dataPullMessages.Add(target);
        Empty();
        init |= Each(json, Read, "FillData", data);
    }

    /// <summary>Hands over each element. False when there was a mistake.</summary>
    private protected bool Each(JsonNode json, Action<JsonNode> read, string operation, JsonNode data) =>
        DataPull.Each(json, target, read, mistake => Tell(mistake, operation, data));

    /// <summary>Takes over what the server changed by itself.</summary>
    private protected void Update(JsonNode data, Action<JsonNode> update)
    {
        if (data[target] is { } json)
            Each(json, update, "UpdateData", data);
    }

    private protected virtual void Tell(DataMistake mistake, string operation, JsonNode data) =>
        DataPull.Tell(mistake, $"{GetType().Name}.{operation}", data);
}

/// <summary>A list that may be long: it comes in pieces, between a start and an end. Whole it comes only of other players.</summary>
public abstract class LongPlayerList(string target) : PlayerList(target)
{
    public virtual void FillDataStart()
    {
        Empty();
        init = false;
    }

    public void FillDataCursor(IVaelRequest require) => FillDataSegment(require.dataRsp!);

    /// <summary>Adds to what is there.</summary>
    public void FillDataSegment(JsonNode data)
    {
        if (data[target] is not { } json)
            return;
        ZTWorldData.dataPullMessages.Add(target);
        if (Each(json, Read, "FillDataSegment", data))
            OnSegmentFilled();
    }

    public void FillDataEnd() => init = true;

    public override void FillData(JsonNode data) => FillWhole(data, isPull: false);

    /// <summary>After a piece without a mistake.</summary>
    protected virtual void OnSegmentFilled()
    {
    }

    /// <summary>Fills the list of another player, as his side of a battle brings it: without numbers.</summary>
    private protected void FillUnnumbered(JsonNode data, Action<int, DataElement> read)
    {
        if (data[target] is not { } json)
            return;
        Clear();
        var id = 0;
        init |= Each(json, element => read(++id, new DataElement(element)), "FillDataPlayerShortString", data);
    }
}
