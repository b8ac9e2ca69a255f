// Whether the player has room for a reward.
public abstract partial class RewardBase
{
    public bool isOverMaxLimit => IsOverMaxLimit(out _);
    public virtual string overMaxLimitMsg => VaelLocalization.FormatScene("Msg", "AmountLimit", kind.Store(name));

    public virtual bool IsOverMaxLimit(out string errMsg)
    {
        var isOver = amount > kind.Room(player, name);
        errMsg = isOver ? overMaxLimitMsg : "";
        return isOver;
    }

    public int CheckOverMaxLimitBatchAmount(int batchCount)
    {
        var room = kind.Room(player, name);
        return (long)amount * batchCount <= room ? batchCount : amount == 0 ? 0 : (int)(room / amount);
    }

    public bool OverMaxLimitReduce()
    {
        if (!isCounted || amount <= kind.Room(player, name))
            return true;
        amount = (int)kind.Room(player, name);
        return amount >= 1;
    }
}
