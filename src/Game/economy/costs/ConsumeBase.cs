/// <summary>What all costs have in common. A kind says what it takes, and how it is paid.</summary>
public abstract partial class ConsumeBase : GoodsBase, IConsume
{
    public virtual bool isNeedPick => false;
    public virtual bool isPicked => !isNeedPick;
    public virtual bool hasPickable => !isNeedPick;

    public bool isBalanceEnoughOrPicked => isNeedPick ? isPicked : balance >= amount;
    public bool isBalanceEnoughOrHasPickable => isNeedPick ? hasPickable : balance >= amount;

    public virtual bool AS_ApplyCost(JsonNode data, string costType) => kind.Cost(player, name, amount, data);
    public virtual void ASRollback() => kind.UndoCost(player, name, amount);

    public abstract IConsume Copy();

    public virtual void Pick(object? data)
    {
    }

    public virtual void Unpick()
    {
    }

    public virtual void Reset()
    {
    }

    public bool CheckBalanceOrPick(out string errMsg) => Told(isBalanceEnoughOrPicked, out errMsg);
    public bool CheckBalanceOrHasPickable(out string errMsg) => Told(isBalanceEnoughOrHasPickable, out errMsg);

    public int CheckBalanceBatchAmount(int batchCount)
    {
        if (isNeedPick)
            return 0;
        if (!isCounted)
            return balance >= amount ? batchCount : 0;
        return (long)amount * batchCount <= balance ? batchCount : amount == 0 ? 0 : balance / amount;
    }

    public bool Merge(IConsume other) => Join(other.clazz, other.name, other.amount);

    public AmountChange? ToAmountChange() => clazz switch
    {
        RewardClazz.Account => Change(AmountClazz.Account),
        RewardClazz.Blueprint => Change(AmountClazz.Blueprint),
        RewardClazz.PlayerItem => Change(AmountClazz.PlayerItem),
        RewardClazz.PlayerCollection => Change(AmountClazz.PlayerCollection),
        RewardClazz.ScPlayerItem => Change(AmountClazz.ScPlayerItem),
        _ => null,
    };

    public virtual JsonNode ToJsonObject(bool shortName = false) => ToJson(shortName);

    private AmountChange Change(AmountClazz clazz) => AmountChange.Create(clazz, name, amount);

    private bool Told(bool isEnough, out string errMsg)
    {
        errMsg = isEnough ? "" : checkFailMsg;
        return isEnough;
    }
}
