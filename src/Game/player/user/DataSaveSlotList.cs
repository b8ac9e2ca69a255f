/// <summary>Something that a script keeps on the server.</summary>
public class DataSaveSlot
{
    public int slotId;
    public JsonNode? data;

    /// <summary>By which the script knows whether the data is still its own.</summary>
    public string check = "";
}

/// <summary>What scripts keep on the server. They make and hold the list themselves.</summary>
public class DataSaveSlotList
{
    public const string dataTarget = "dataSlots";

    private const int HighestId = 10_000;

    private readonly List<DataSaveSlot?> _slots = [];

    public bool init { get; private set; }

    public void FillDataFromRsp(IVaelRequest require)
    {
        if (require.dataRsp?[dataTarget] is not { } json)
            return;
        _slots.Clear();
        init |= DataPull.Each(json, dataTarget, element =>
        {
            var slot = new DataSaveSlot { slotId = element.NeedInt("slotId"), data = element["data"], check = element.NeedText("check") };
            if (slot.slotId is < 0 or > HighestId)
                throw new FormatException($"slot {slot.slotId} cannot be");
            Grow(slot.slotId);
            _slots[slot.slotId] = slot;
        }, "DataSaveSlotList.FillDataFromRsp", require.dataRsp);
    }

    public void AS_Set(DataSaveSlot saveSlot, JsonNode data, string check, JsonNode reqData)
    {
        reqData["dataSlotSet"] = new JsonNode { ["slotId"] = saveSlot.slotId, ["oldCheck"] = saveSlot.check, ["data"] = data, ["check"] = check };
        var old = (saveSlot.data, saveSlot.check);
        DataChange.OnUndo(() => (saveSlot.data, saveSlot.check) = old);
        saveSlot.data = data;
        saveSlot.check = check;
    }

    /// <summary>Makes the slot when there is none.</summary>
    public DataSaveSlot Get(int id)
    {
        Grow(id);
        return _slots[id] ??= new DataSaveSlot { slotId = id, data = new JsonNode() };
    }

    private void Grow(int id)
    {
        while (_slots.Count <= id)
            _slots.Add(null);
    }
}

/// <summary>Whoever fills a save slot.</summary>
public abstract class DtrlSaveSlot(DataSaveSlot slot)
{
    public readonly DataSaveSlot slot = slot;

    public abstract string GetCheck();
    public abstract JsonNode GetData();

    public void Save()
    {
    }
}
