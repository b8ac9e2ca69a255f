// Whether the player has room for a reward.
public abstract partial class RewardBase
{
    public bool isOverMaxLimit => IsOverMaxLimit(out _);
    public virtual string overMaxLimitMsg => VaelLocalization.FormatScene("Msg", "AmountLimit", kind.Store(name));

    // Who already has more than he may, as after a gift of the server, has room for nothing.
    private long room => Math.Max(0, kind.Room(player, name));

    public virtual bool IsOverMaxLimit(out string errMsg)
    {
        var isOver = amount > room;
        errMsg = isOver ? overMaxLimitMsg : "";
        return isOver;
    }

    public int CheckOverMaxLimitBatchAmount(int batchCount) => (long)amount * batchCount <= room ? batchCount : (int)(room / amount);

    public bool OverMaxLimitReduce()
    {
        if (!isCounted || amount <= room)
            return true;
        amount = (int)room;
        return amount >= 1;
    }
}
