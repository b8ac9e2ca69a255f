public partial class DataPlayerVarList
{
    private const string Category = "PlayerVar";

    public bool AS_Set(PlayerVarValueSet set, JsonNode reqData)
    {
        if (!set.needSet)
            return false;
        Set(set, reqData);
        return true;
    }

    public bool AS_Set(PlayerVarValueSet[] setList, JsonNode reqData)
    {
        foreach (var set in setList)
            Set(set, reqData);
        return true;
    }

    /// <summary>A variable that the change made stays.</summary>
    public void ASRollback_Set(PlayerVarValueSet set) => ASRollback_Set([set]);

    /// <summary>Stops at the first variable that does not exist.</summary>
    public void ASRollback_Set(PlayerVarValueSet[] sets)
    {
        foreach (var set in sets)
        {
            if (Get(set.name) is not { } value)
                return;
            value.Rollback(set);
            Tell(set.name);
        }
    }

    public bool AS_Delete(PlayerVarValueSet[] deleteList, JsonNode reqData)
    {
        var records = reqData.NeedArray("playerVarDeletes");
        foreach (var set in deleteList)
        {
            if (Get(set.name) is not { } value)
            {
                VaelLog.Error("DataPlayerVar.AS_Delete: data wanna delete is null " + set.name);
                continue;
            }

            set.originData = value;
            set.originId = value.id;
            set.originName = value.name;
            set.originInt = value.valueInt;
            set.originStr = value.valueStr;
            set.originTime = value.valueTime;
            if (!value.localVirutal)
                records.Add(new JsonNode { ["id"] = value.id, ["name"] = value.name, ["category"] = set.category });
            Remove(value);
            Tell(set.name);
        }

        return true;
    }

    public void ASRollback_Delete(PlayerVarValueSet[] setList)
    {
        foreach (var set in setList)
        {
            if (set.originData is not { } value)
                continue;
            value.id = set.originId;
            value.name = set.originName;
            value.valueInt = set.originInt;
            value.valueStr = set.originStr;
            value.valueTime = set.originTime;
            PutBack(value);
            Tell(set.name);
        }
    }

    public bool AS_Increase(PlayerVarValueIncrease inc, JsonNode reqData)
    {
        if (inc.value < 1 || inc.name == "")
            return true;
        if (Get(inc.name) is not { } value)
            return false;
        Increase(value, inc, reqData);
        return true;
    }

    /// <summary>Passes over variables that do not exist.</summary>
    public bool AS_Increase(PlayerVarValueIncrease[] incList, JsonNode reqData)
    {
        reqData.NeedArray("playerVarIncs");
        foreach (var inc in incList)
            if (Get(inc.name) is { } value)
                Increase(value, inc, reqData);
        return true;
    }

    public void ASRollback_Increase(PlayerVarValueIncrease inc) => ASRollback_Increase([inc]);

    /// <inheritdoc cref="ASRollback_Set(PlayerVarValueSet[])"/>
    public void ASRollback_Increase(PlayerVarValueIncrease[] incs)
    {
        foreach (var inc in incs)
        {
            if (Get(inc.name) is not { } value)
                return;
            value.valueInt = inc.originValue;
            Tell(inc.name);
        }
    }

    internal void Set(ChangeRecord record)
    {
        var (id, name) = (record.Int("id"), record.Text("name"));
        var value = _list[id];
        if (value is null && record.json.BoolOr("new"))
        {
            record.Refuse(_byName.ContainsKey(name), "the name is taken");
            value = new DataPlayerVar { id = id, name = name, info = InfoPlayerVar.Get(name) };
            PutBack(value);
            DataChange.OnUndo(() => Remove(value));
        }

        record.Refuse(value?.name != name, "no such variable");
        value!.Apply(record);
    }

    internal void Increase(ChangeRecord record)
    {
        // Only the player's device knows those without a number.
        if (record.Int("id") >= 0)
            record.Find(_list[record.Int("id")], "variable").Increase(record);
    }

    internal void Delete(ChangeRecord record)
    {
        var value = record.Find(_list[record.Int("id")], "variable");
        record.Refuse(value.name != record.Text("name"), "no such variable");
        Remove(value);
    }

    private static void Tell(string name) => ZTWorldData.Call_ZTWorldData2_OnStateChange(name, Category);

    private void Set(PlayerVarValueSet set, JsonNode reqData)
    {
        var value = Get(set.name);
        var isNew = value is null;
        if (value is null)
        {
            value = Make(set.name);
            DataChange.OnUndo(() => Remove(value, rests: false));
        }

        JsonNode? record = null;
        if (!value.localVirutal)
        {
            record = new JsonNode { ["id"] = value.id, ["name"] = value.name };
            if (isNew)
                record["new"] = true;
            record["category"] = set.category;
            reqData.NeedArray("playerVarSets").Add(record);
        }

        value.Apply(set, record, tellOld: true, "oldTS");
        Tell(set.name);
    }

    private void Increase(DataPlayerVar value, PlayerVarValueIncrease inc, JsonNode reqData)
    {
        inc.originValue = value.valueInt;
        inc.originLocalVirtual = value.localVirutal;
        value.KeepForUndo();
        value.valueInt += inc.value;
        reqData.NeedArray("playerVarIncs").Add(new JsonNode
        {
            ["id"] = value.id, ["value"] = inc.value, ["oldValue"] = inc.originValue, ["category"] = inc.category,
        });
        Tell(inc.name);
    }

    private void Remove(DataPlayerVar value, bool rests = true)
    {
        var (id, name) = (value.id, value.name);
        value.KeepForUndo();
        DataChange.OnUndo(() =>
        {
            value.id = id;
            value.name = name;
            PutBack(value);
        });

        _byName.Remove(name);
        if (value.localVirutal)
        {
            _localVirtual.Remove(value);
            return;
        }

        _list.Remove(id, rests);
        Empty(value);
    }

    private void PutBack(DataPlayerVar value)
    {
        if (value.localVirutal)
            _localVirtual.Add(value);
        else
            _list.Put(value.id, value);
        _byName[value.name] = value;
    }
}
