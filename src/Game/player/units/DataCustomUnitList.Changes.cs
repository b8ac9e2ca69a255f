public partial class DataCustomUnitList
{
    public void AS_Add(DataCustomUnit unit, JsonNode data)
    {
        if (unit.id < 1)
            AddInList(unit);
        data.NeedArray("customUnitAdds").Add(unit.ToJsonObject(updateState: true));
    }

    public void ASRollback_Add(DataCustomUnit data)
    {
        if (data.id > 0)
        {
            data.rootId = 0;
            Leave(data);
        }

        data.slots.Clear();
    }

    /// <summary>Takes ships apart. Their parts stay with the player.</summary>
    public bool AS_Cost(List<DataCustomUnit> units, JsonNode data)
    {
        if (units.Exists(unit => !all.ContainsKey(unit.id)))
            return false;
        units.ForEach(unit => AS_Cost(unit, data));
        ZTWorldData.parts.CalcMemoryData(this, calcSubAndType: false, sendServer: false);
        return true;
    }

    public bool AS_Cost(DataCustomUnit unit, JsonNode data)
    {
        if (!all.ContainsKey(unit.id))
            return false;
        foreach (var part in ZTWorldData.parts.all.Values)
            if (part.installOn == unit.id)
                Uninstall(part);
        onRemove?.Invoke(unit.id);
        data.NeedArray("customUnitCosts").Add(new JsonNode { ["id"] = unit.id });
        Remove(unit);
        return true;
    }

    /// <summary>Without telling the server. Those that are in no list stay as they are.</summary>
    public void Remove_LocalOnly(List<DataCustomUnit> units)
    {
        foreach (var unit in units)
            if (all.ContainsKey(unit.id))
                Remove(unit);
    }

    /// <summary>They stay in the list, but nobody can use them any more.</summary>
    public void SetInvalid(List<DataCustomUnit> units) => units.ForEach(unit =>
    {
        unit.isValid = false;
        unit.slots.Clear();
    });

    /// <summary>Sends what changed in any ship.</summary>
    public void LazyPush()
    {
        List<DataCustomUnit> changed = [.. inOrder.Where(unit => unit.dirtySub)];
        if (changed.Count > 0)
            SessionLink.change("customUnits.pushSub", request =>
            {
                changed.ForEach(unit => unit.DP_SaveSub(request));
                return true;
            });
    }

    /// <summary>Sends the scores of all ships, and hands over the request.</summary>
    public void InitPush(Action<IVaelRequest> reqCollecter)
    {
        if (count > 0 && PushScores([.. inOrder]) is { } request)
            reqCollecter(request);
    }

    /// <summary>Sends the scores that changed. False when there are none.</summary>
    public bool LazyPushScore()
    {
        List<DataCustomUnit> changed = [.. inOrder.Where(unit => unit.dirtyScore)];
        if (changed.Count == 0)
            return false;
        PushScores(changed);
        return true;
    }

    /// <summary>For parts whose level or stars changed.</summary>
    public void CheckScoreDirtyWhenPartChange(DataPart[] parts) =>
        ZTWorldData.Call_ZTWorldData2_OnCustomUnitChange([.. all.Values.Where(unit => unit.CheckScoreDirtyWhenPartChange(parts))]);

    internal void Add(ChangeRecord record)
    {
        var unit = new DataCustomUnit(parts, record.json);
        record.Refuse(unit.id < 1 || all.ContainsKey(unit.id), "the id is taken");
        Put(unit);
        DataChange.OnUndo(() => Leave(unit));
    }

    internal void Change(ChangeRecord record) => Find(record).Change(record);
    internal void SetScore(ChangeRecord record) => Find(record)._scoreRemote = record.Int("score");
    internal void Cost(ChangeRecord record) => Remove(Find(record));

    /// <summary>Empties the slots that hold a part which the player no longer has.</summary>
    internal void Uninstall(int partId)
    {
        foreach (var unit in all.Values)
            if (unit.slots.Exists(slot => slot.id == partId))
            {
                var old = unit.slots;
                DataChange.OnUndo(() => unit.slots = old);
                unit.slots = old.FindAll(slot => slot.id != partId);
            }
    }

    private static VaelRequest? PushScores(List<DataCustomUnit> units) => SessionLink.change("customUnits.pushScore", request =>
    {
        request.NeedArray("customUnitScores");
        units.ForEach(unit => unit.DP_SaveScore(request));
        return true;
    });

    private static void Uninstall(DataPart part)
    {
        var old = part.installOn;
        DataChange.OnUndo(() => part.installOn = old);
        part.installOn = 0;
    }

    private void Remove(DataCustomUnit unit)
    {
        var (id, place) = (unit.id, unitIdList.IndexOf(unit.id));
        DataChange.OnUndo(() =>
        {
            all.Add(id, unit);
            unitIdList.Insert(place, id);
        });
        Leave(unit);
        unit.TakeApart();
    }

    private void Leave(DataCustomUnit unit)
    {
        all.Remove(unit.id);
        unitIdList.Remove(unit.id);
    }

    private DataCustomUnit Find(ChangeRecord record) => record.Find(all.GetValueOrDefault(record.Int("id")), "ship");
}
