/// <summary>Slots for what scripts keep.</summary>
internal static class SlotRequests
{
    private const int MostLetters = 10_000;

    /// <summary>Only who knows what is there may put something else in its place: another device may have been quicker.</summary>
    [Answers("dataSlots.set", also = "dataSlotSet")]
    public static void Set(Request request)
    {
        var (record, slots) = (request.body.One("dataSlotSet"), request.player.slots.slots);
        var (id, data) = (record.Whole("slotId", least: 0), $"{record["data"]}");
        Request.Need(id < SaveSlots.Most && data.Length <= MostLetters && record["data"] is { isObject: true });
        Request.Need(record.Word("oldCheck") == (slots.GetValueOrDefault(id)?.check ?? ""), RspCode.GameError_DataNeedUpdate);
        slots[id] = new SaveSlots.Slot { data = data, check = record.Word("check") };
    }

    public static JsonNode ToPull(SaveSlots saved) => JsonNode.Array([.. saved.slots.Select(slot =>
        new JsonNode { ["slotId"] = slot.Key, ["data"] = JsonNode.Parse(slot.Value.data), ["check"] = slot.Value.check })]);
}
