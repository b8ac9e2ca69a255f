/// <summary>A ship that a player built. It remembers what the server does not know yet.</summary>
public class DataCustomUnit(DataPartList parts) : DataAssembleUnit(parts)
{
    /// <summary>0 for one that is in no list.</summary>
    public int id;

    public string nickName = "";

    /// <summary>A style for its looks; empty for that of its faction.</summary>
    public string skin = "";

    public bool isValid = true;

    /// <summary>The score that the server knows; -1 for none.</summary>
    public int _scoreRemote = -1;

    public DataCustomUnit(DataPartList parts, JsonNode data) : this(parts)
    {
        id = data.NeedInt("id");
        Read(data);
        skin = data.TextOr("skin");
    }

    // What changed here and is not sent yet.
    public bool dirtySubNickName { get; set; }
    public bool dirtySubRoot { get; set; }
    public bool dirtySubSlots { get; set; }
    public bool dirtySub => dirtySubNickName || dirtySubRoot || dirtySubSlots;
    public bool dirtyScore { get; set; } = true;

    /// <summary>The score as it was last worked out; -1 for not yet.</summary>
    public int scoreCache { get; private set; } = -1;

    public override int GetScore() => scoreCache = base.GetScore();

    /// <param name="updateState">Whether the server now learns all of it.</param>
    public JsonNode ToJsonObject(bool updateState)
    {
        var score = GetScore();
        if (updateState)
        {
            KeepForUndo();
            _scoreRemote = score;
            dirtyScore = false;
            ClearSubDirty();
        }

        return new JsonNode { ["id"] = id, ["rootId"] = rootId, ["nickName"] = nickName, ["slots"] = SlotsToJson(), ["score"] = _scoreRemote };
    }

    public JsonNode ToJsonObject_DirtySub()
    {
        var json = new JsonNode { ["id"] = id };
        if (dirtySubRoot)
            json["rootId"] = rootId;
        if (dirtySubNickName)
            json["nickName"] = nickName;
        if (dirtySubSlots)
            json["slots"] = SlotsToJson();
        KeepForUndo();
        ClearSubDirty();
        return json;
    }

    public JsonNode ToJsonObject_DirtyScore()
    {
        KeepForUndo();
        _scoreRemote = GetScore();
        dirtyScore = false;
        return new JsonNode { ["id"] = id, ["score"] = _scoreRemote };
    }

    /// <summary>Writes what changed into a request.</summary>
    public void DP_SaveSub(JsonNode data)
    {
        if (dirtySub)
            data.NeedArray("customUnitSubs").Add(ToJsonObject_DirtySub());
    }

    /// <inheritdoc cref="DP_SaveSub"/>
    public void DP_SaveScore(JsonNode data)
    {
        if (dirtyScore)
            data.NeedArray("customUnitScores").Add(ToJsonObject_DirtyScore());
    }

    public void DP_DirtySlot()
    {
        dirtySubSlots = dirtyScore = true;
        GetScore();
        ZTWorldData.Call_ZTWorldData2_OnCustomUnitChange([this]);
    }

    public void DP_DirtyName() => dirtySubNickName = true;

    public void ClearSubDirty() => dirtySubNickName = dirtySubRoot = dirtySubSlots = false;

    /// <summary>True when the server has to learn a new score.</summary>
    public bool CheckScoreChange()
    {
        var isChanged = GetScore() != _scoreRemote;
        dirtyScore |= isChanged;
        return isChanged;
    }

    /// <summary>True when one of the parts sits in this ship.</summary>
    public bool CheckScoreDirtyWhenPartChange(DataPart[] parts)
    {
        if (!Array.Exists(parts, part => part.installOn == id))
            return false;
        dirtyScore = true;
        GetScore();
        return true;
    }

    /// <summary>Whether the server has the same ship.</summary>
    public bool CheckData(JsonNode data, out string msg)
    {
        var isSame = rootId == data["rootId"]?.asInt && slots.SequenceEqual(data.ItemsOr("slots").Select(ReadSlot));
        msg = isSame ? "" : $"[check]: {data}\n[local]: {ToJsonObject(updateState: false)}";
        return isSame;
    }

    internal JsonNode ToPull() => new() { ["id"] = id, ["rootId"] = rootId, ["nickName"] = nickName, ["skin"] = skin, ["slots"] = SlotsToJson() };

    /// <summary>Takes over what a request says of this ship.</summary>
    internal void Change(ChangeRecord record)
    {
        var old = (rootId, nickName, slots);
        DataChange.OnUndo(() => (rootId, nickName, slots) = old);
        rootId = record.json.IntOr("rootId", rootId);
        nickName = record.json.TextOr("nickName", nickName);
        if (record.json.Has("slots"))
            slots = [.. record.json.NeedItems("slots").Select(ReadSlot)];
    }

    /// <summary>Leaves nothing of the ship but its name.</summary>
    internal void TakeApart()
    {
        var old = (id, rootId, slots);
        DataChange.OnUndo(() => (id, rootId, slots) = old);
        id = 0;
        rootId = 0;
        slots = [];
    }

    // What was not sent after all is still to be sent.
    private void KeepForUndo()
    {
        var old = (dirtySubNickName, dirtySubRoot, dirtySubSlots, dirtyScore, _scoreRemote);
        DataChange.OnUndo(() => (dirtySubNickName, dirtySubRoot, dirtySubSlots, dirtyScore, _scoreRemote) = old);
    }

    private void Read(JsonNode data)
    {
        rootId = data.NeedInt("rootId");
        nickName = data.NeedText("nickName");
        slots = [.. data.NeedItems("slots").Select(ReadSlot)];
    }

    private static SSlot ReadSlot(JsonNode slot) => new(slot.NeedText("n"), slot.NeedInt("id"));

    private JsonNode SlotsToJson() => JsonNode.Array([.. slots.Select(slot => new JsonNode { ["n"] = slot.name, ["id"] = slot.id })]);
}
