/// <summary>How quickly the player has won each mission. They are kept in the first of his save slots.</summary>
public class BestTimes : DtrlSaveSlot
{
    private const int Slot = 0;

    private static DataSaveSlotList _slots = new();

    private readonly JsonNode _times;

    static BestTimes() => GameLoop.onReset += () => _slots = new DataSaveSlotList();

    private BestTimes(DataSaveSlot slot, string mission, int seconds) : base(slot)
    {
        _times = slot.data?.Copy() ?? new JsonNode();
        _times[mission] = seconds;
    }

    /// <summary>Takes them from what a login has brought.</summary>
    public static void Fill(IVaelRequest pull)
    {
        _slots = new DataSaveSlotList();
        _slots.FillDataFromRsp(pull);
    }

    /// <summary>In seconds; 0 for a mission that was not won yet.</summary>
    public static int Get(string mission) => _slots.Get(Slot).data?[mission]?.asInt ?? 0;

    /// <summary>True when it was never won as quickly.</summary>
    public static bool Beat(string mission, int seconds)
    {
        if (Get(mission) is > 0 and var best && best <= seconds)
            return false;
        var times = new BestTimes(_slots.Get(Slot), mission, seconds);
        return SessionLink.change("dataSlots.set", body =>
        {
            _slots.AS_Set(times.slot, times.GetData(), times.GetCheck(), body);
            return true;
        }) is not null;
    }

    public override string GetCheck() => VaelSecurity.MD5($"{_times}", upperOrLower: false);
    public override JsonNode GetData() => _times;
}
