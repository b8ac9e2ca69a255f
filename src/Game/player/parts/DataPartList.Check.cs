public partial class DataPartList
{
    /// <summary>Brings parts and ships in line after they were loaded: a part sits in one slot of one ship, and a ship has a hull.</summary>
    /// <param name="saveData">Whether they are the player's own: then the server is told what was mended.</param>
    public void Check(DataCustomUnitList dataCustomUnits, bool saveData) => CalcMemoryData(dataCustomUnits, calcSubAndType: true, saveData);

    public void CalcMemoryData(DataCustomUnitList dataCustomUnits, bool calcSubAndType, bool sendServer)
    {
        if (calcSubAndType)
            foreach (var part in inOrder)
            {
                part.installOn = 0;
                part.CalcMemoryData();
                if (sendServer && part.type == PartType.MainFrame && part.isLock)
                    SessionLink.change("parts.userFlagSet", request => AS_UserFlagSet(part, part.CalcUserFlag_Lock_Unset(), request));
            }

        var laidUp = dataCustomUnits.LayUp();
        var installed = new HashSet<int>();
        var withoutHull = new List<DataCustomUnit>();
        foreach (var unit in dataCustomUnits.inOrder)
        {
            if (!unit.isValid)
                continue;
            var isMended = CheckSlots(unit, installed);
            if (!CheckHull(unit))
                withoutHull.Add(unit);
            else if (isMended && sendServer)
                unit.DP_DirtySlot();
        }

        // What sits in them stays there, and nobody sells it.
        foreach (var unit in laidUp)
            foreach (var id in unit.slots.Select(slot => slot.id).Prepend(unit.rootId))
                if (all.TryGetValue(id, out var part) && installed.Add(id))
                    part.installOn = unit.id;

        if (!sendServer)
            return;
        dataCustomUnits.LazyPush();
        if (withoutHull.Count > 0)
            SessionLink.change("customUnits.remove", request => dataCustomUnits.AS_Cost(withoutHull, request));
    }

    /// <summary>Empties slots whose part does not exist or sits elsewhere. One that only the tables don't know stays. True when there were any.</summary>
    private bool CheckSlots(DataCustomUnit unit, HashSet<int> installed)
    {
        var isMended = false;
        for (var i = unit.slots.Count - 1; i >= 0; i--)
        {
            var id = unit.slots[i].id;
            if (id < 1)
                continue;
            if (Get(id) is { } part && installed.Add(id))
            {
                part.installOn = unit.id;
                continue;
            }

            var why = installed.Contains(id) ? "duplicated" : "missing or invalid";
            VaelLog.Warning($"part in slot is {why}, the part will be removed from unit: {id}");
            unit.slots.RemoveAt(i);
            isMended = true;
        }

        return isMended;
    }

    private bool CheckHull(DataCustomUnit unit)
    {
        if (unit.rootId < 1)
            return true;
        var root = all.GetValueOrDefault(unit.rootId);
        if (root is { type: PartType.MainFrame })
        {
            root.installOn = unit.id;
            return true;
        }

        var why = root is null ? "rootPart is missing" : "rootPart'sub is not MainFrame.";
        VaelLog.Warning($"{why}, the customUnit will be removed from unit: {unit.rootId}");
        unit.rootId = 0;
        return false;
    }
}
