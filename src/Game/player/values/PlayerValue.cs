/// <summary>What is remembered of a player under one name: a number, a text and a time.</summary>
public abstract class PlayerValue
{
    public int id;
    public DateTime valueTime = VaelDateTime.NO_INIT_DATETIME;

    public string name { get; set; } = "";
    public int valueInt { get; set; }
    public string valueStr { get; set; } = "";

    /// <summary>Changes what the set marks, and writes that into a record.</summary>
    /// <param name="tellOld">With the number and the text as they were. The old time always goes along.</param>
    internal void Apply(PlayerValueSet set, JsonNode? record, bool tellOld, string oldTimeKey)
    {
        Remember(set);
        if (record is not null)
            Write(set, record, tellOld, oldTimeKey);
        if (set.setInt)
            valueInt = set.valueInt;
        if (set.setStr)
            valueStr = set.valueStr;
        if (set.setTime)
            valueTime = set.valueTime;
    }

    internal void Rollback(PlayerValueSet set)
    {
        if (set.setInt)
            valueInt = set.originInt;
        if (set.setStr)
            valueStr = set.originStr;
        if (set.setTime)
            valueTime = set.originTime;
    }

    /// <summary>Changes what a record of a request says.</summary>
    internal void Apply(ChangeRecord record)
    {
        var json = record.json;
        var oldTime = json.Has("oldTs") ? "oldTs" : "oldTS";
        if (json.Has("oldInt"))
            record.Old("oldInt", valueInt);
        if (json.Has("oldStr"))
            record.Old("oldStr", valueStr);
        if (json.Has(oldTime))
            record.Old(oldTime, valueTime);

        KeepForUndo();
        valueInt = json.IntOr("int", valueInt);
        valueStr = json.TextOr("str", valueStr);
        if (json.Has("ts"))
            valueTime = json.TimeOr("ts");
    }

    internal void Increase(ChangeRecord record)
    {
        if (record.json.Has("oldValue"))
            record.Old("oldValue", valueInt);
        KeepForUndo();
        valueInt += record.Int("value");
    }

    internal void KeepForUndo()
    {
        var (number, text, time) = (valueInt, valueStr, valueTime);
        DataChange.OnUndo(() => (valueInt, valueStr, valueTime) = (number, text, time));
    }

    private void Remember(PlayerValueSet set)
    {
        set.originInt = valueInt;
        set.originStr = valueStr;
        set.originTime = valueTime;
        KeepForUndo();
    }

    private void Write(PlayerValueSet set, JsonNode record, bool tellOld, string oldTimeKey)
    {
        if (set.setInt && tellOld)
            record["oldInt"] = valueInt;
        if (set.setInt)
            record["int"] = set.valueInt;
        if (set.setStr && tellOld)
            record["oldStr"] = valueStr;
        if (set.setStr)
            record["str"] = set.valueStr;
        if (!set.setTime)
            return;
        record[oldTimeKey] = valueTime.ToTimestamp();
        record["ts"] = set.valueTime.ToTimestamp();
    }
}
