public partial class DataPlayerPermissionList
{
    /// <summary>A condition and no price: the player must hold the permission, and keeps it.</summary>
    public bool AS_Cost(PlayerPermissionObtain check, JsonNode reqData)
    {
        if (check.name == "")
            return true;
        if (Get(check.name) is not { } permission)
            return false;
        check.originAmount = permission.amount;
        if (permission.amount < Math.Max(1, check.amount))
            return false;
        if (!permission.localVirutal)
            reqData.NeedArray("playerPermissionCosts")
                .Add(new JsonNode { ["id"] = permission.id, ["old"] = permission.amount, ["name"] = check.name, ["amount"] = check.amount });
        return true;
    }

    /// <summary>Nothing was taken.</summary>
    public void ASRollback_Cost(PlayerPermissionObtain cost)
    {
    }

    /// <summary>Raises a permission to an amount. False when it is already that high.</summary>
    public bool AS_Add(PlayerPermissionObtain obtain, JsonNode reqData)
    {
        if (obtain.amount < 1 || obtain.name == "")
            return true;
        var permission = Get(obtain.name, debugWhenNull: false);
        obtain.originAmount = permission?.amount ?? 0;

        // Whoever holds it already, or more of it, loses nothing: the rest of the reward is his.
        if (obtain.originAmount >= obtain.amount)
            return false;

        if (permission is null && !InfoPlayerPermission.Has(obtain.name))
        {
            VaelLog.Error("DataPlayerPermission.AS_Add: get info == null, name=" + obtain.name);
            return false;
        }

        obtain.isNew = permission is null;
        if (permission is null)
        {
            permission = Make(obtain.name, InfoPlayerPermission.Get(obtain.name)!);
            DataChange.OnUndo(() => Remove(permission));
        }

        SetAmount(permission, obtain.amount);
        ZTWorldData.Call_ZTWorldData2_OnPermissionAdd(obtain.name, obtain.amount, RewardClazz.PlayerPermission);
        if (!permission.localVirutal)
            Record(permission, obtain, reqData.NeedArray("playerPermissionAdds"));
        return true;
    }

    /// <summary>A permission that the change made stays, with nothing in it.</summary>
    public void ASRollback_Add(PlayerPermissionObtain obtain)
    {
        if (obtain.amount >= 1 && obtain.name != "" && Get(obtain.name) is { } permission)
            permission.amount = obtain.originAmount;
    }

    public bool AS_Delete(PlayerPermissionObtain del, JsonNode reqData)
    {
        if (del.name == "")
            return true;
        if (Get(del.name) is not { } permission)
            return false;
        del.originData = permission;
        del.originAmount = permission.amount;
        del.originId = permission.id;
        if (permission.amount < 1)
            return false;

        if (!permission.localVirutal)
            reqData.NeedArray("playerPermissionDeletes")
                .Add(new JsonNode { ["id"] = permission.id, ["old"] = permission.amount, ["name"] = del.name, ["category"] = del.category });
        Remove(permission);
        return true;
    }

    public void ASRollback_Delete(PlayerPermissionObtain del)
    {
        if (del.originData is { } permission)
            PutBack(permission, del.originId, del.originAmount);
    }

    internal void Check(ChangeRecord record)
    {
        var permission = Find(record);
        record.Old("old", permission.amount);
        record.Refuse(permission.amount < Math.Max(1, record.Int("amount")), "the permission does not reach so far");
    }

    internal void Add(ChangeRecord record)
    {
        var (id, name) = (record.Int("id"), record.Text("name"));
        if (_list[id] is null && record.json.BoolOr("new"))
        {
            var info = record.Find(InfoPlayerPermission.Get(name), "permission");
            record.Refuse(_byName.ContainsKey(name), "the name is taken");
            var made = new DataPlayerPermission { info = info, name = name };
            PutBack(made, id, 0);
            DataChange.OnUndo(() => Remove(made));
        }

        var permission = Find(record);
        record.Old("old", permission.amount);
        SetAmount(permission, record.Amount());
    }

    internal void Delete(ChangeRecord record)
    {
        var permission = Find(record);
        record.Old("old", permission.amount);
        Remove(permission);
    }

    /// <summary>A second rise in one request takes the place of the first.</summary>
    private static void Record(DataPlayerPermission permission, PlayerPermissionObtain obtain, JsonNode records)
    {
        var record = records.items.FirstOrDefault(r => r["id"]?.asInt == permission.id);
        if (record is null)
            records.Add(record = new JsonNode { ["id"] = permission.id, ["name"] = obtain.name, ["old"] = obtain.originAmount });
        record["amount"] = obtain.amount;
        record["category"] = obtain.category;
        if (obtain.isNew)
            record["new"] = true;
    }

    private static void SetAmount(DataPlayerPermission permission, int amount)
    {
        var old = permission.amount;
        DataChange.OnUndo(() => permission.amount = old);
        permission.amount = amount;
    }

    private DataPlayerPermission Find(ChangeRecord record)
    {
        var permission = record.Find(_list[record.Int("id")], "permission");
        record.Refuse(permission.name != record.Text("name"), "another permission has this id");
        return permission;
    }

    private void Remove(DataPlayerPermission permission)
    {
        var (id, amount) = (permission.id, permission.amount);
        DataChange.OnUndo(() => PutBack(permission, id, amount));

        _byName.Remove(permission.name);
        if (permission.localVirutal)
        {
            _localVirtual.Remove(permission);
            return;
        }

        _list.Remove(id, rests: false);
        permission.id = -1;
        permission.amount = 0;
    }

    private void PutBack(DataPlayerPermission permission, int id, int amount)
    {
        permission.id = id;
        permission.amount = amount;
        if (permission.localVirutal)
            _localVirtual.Add(permission);
        else
            _list.Put(id, permission);
        _byName[permission.name] = permission;
    }
}
