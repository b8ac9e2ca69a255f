public partial class DataPlayerCollectionList
{
    public bool AS_Cost(PlayerCollectionChange cost, JsonNode reqData)
    {
        if (cost.isNone)
            return true;
        if (Get(cost.name) is not { } own || own.amount < cost.amount)
            return false;

        ZTWorldData.Call_ZTWorldData2_OnItemCost(cost.name, cost.amount, RewardClazz.PlayerCollection);
        var record = new JsonNode { ["id"] = own.id, ["old"] = own.amount, ["name"] = cost.name, ["amount"] = cost.amount };
        own.Set(own.amount - cost.amount, own.refTime);
        reqData.NeedArray("playerCollectionCosts").Add(record);
        return true;
    }

    public void ASRollback_Cost(PlayerCollectionChange cost)
    {
        if (Get(cost.name) is { } own)
            own.amount += cost.amount;
    }

    /// <summary>Adds pieces, sets the time of the period, or both. False for neither.</summary>
    public bool AS_Add(PlayerCollectionChange add, JsonNode reqData)
    {
        var setsTime = !add.refTime.IsNoInitTime();
        if (string.IsNullOrEmpty(add.name) || add.amount < 1 && !setsTime)
            return false;

        var own = Get(add.name, debugWhenNull: false);
        var isNew = own is null;
        own ??= Make(add.name);
        var old = own.amount;
        own.Set(AmountMath.Add(old, add.amount), setsTime ? add.refTime : own.refTime);
        ZTWorldData.Call_ZTWorldData2_OnItemAdd(add.name, add.amount, RewardClazz.PlayerCollection);

        var records = reqData.NeedArray("playerCollectionAdds");
        var record = records.items.FirstOrDefault(r => r["id"]?.asInt == own.id);
        if (record is not null)
            record["amount"] = AmountMath.Add(record["amount"]!.asInt, add.amount);
        else
            records.Add(record = new JsonNode { ["id"] = own.id, ["name"] = add.name, ["old"] = old, ["amount"] = add.amount });
        if (setsTime)
            record["refData"] = add.refTime.ToTimestamp();
        if (isNew)
            record["new"] = true;
        return true;
    }

    /// <summary>A record that the change made stays, with nothing in it.</summary>
    public void ASRollback_Add(PlayerCollectionChange add)
    {
        if (Get(add.name) is { } own)
            own.amount -= add.amount;
    }

    public void AS_Reset(DataPlayerCollection[] collections, DateTime refTime, JsonNode dataReq)
    {
        var records = dataReq.NeedArray("playerCollectionResets");
        foreach (var collection in collections)
            collection.AS_Reset(records, refTime);
    }

    internal void Cost(ChangeRecord record)
    {
        var own = Find(record);
        record.Old("old", own.amount);
        record.Refuse(own.amount < record.Amount(), "too few");
        own.Set(own.amount - record.Amount(), own.refTime);
    }

    internal void Add(ChangeRecord record)
    {
        var (id, name) = (record.Int("id"), record.Text("name"));
        if (_list[id] is null && record.json.BoolOr("new"))
        {
            record.Refuse(_byName.ContainsKey(name), "the name is taken");
            Know(new DataPlayerCollection { id = id, name = name, info = InfoPlayerCollection.Get(name) });
        }

        var own = Find(record);
        record.Old("old", own.amount);
        var setsTime = record.json.Has("refData");
        var amount = record.Int("amount");
        record.Refuse(amount < (setsTime ? 0 : 1), "nothing to add");
        own.Set(AmountMath.Add(own.amount, amount), setsTime ? record.json.NeedTime("refData") : own.refTime);
    }

    internal void Reset(ChangeRecord record)
    {
        var own = Find(record);
        record.Old("oldAmount", own.amount);
        own.AS_Reset(JsonNode.Array(), record.json.TimeOr("refTS"));
    }

    private DataPlayerCollection Find(ChangeRecord record)
    {
        var own = record.Find(_list[record.Int("id")], "collection");
        record.Refuse(own.name != record.Text("name"), "another collection has this id");
        return own;
    }

    private DataPlayerCollection Make(string name)
    {
        var made = new DataPlayerCollection { name = name, info = InfoPlayerCollection.Get(name) };
        made.id = _list.Add(made);
        Know(made);
        return made;
    }

    private void Know(DataPlayerCollection made)
    {
        _list.Put(made.id, made);
        _byName.Add(made.name, made);
        DataChange.OnUndo(() =>
        {
            _list.Remove(made.id, rests: false);
            _byName.Remove(made.name);
        });
    }
}
