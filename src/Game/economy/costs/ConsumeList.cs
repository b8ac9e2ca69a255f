/// <summary>All that one operation costs.</summary>
public class ConsumeList : List<IConsume>
{
    public bool isAllBalanceEnoughOrPicked => TrueForAll(c => c.isBalanceEnoughOrPicked);
    public bool isAllBalanceEnoughOrHasPickable => TrueForAll(c => c.isBalanceEnoughOrHasPickable);

    /// <param name="errorMsg">Says what the player lacks first.</param>
    public bool CheckBalanceOrPicked(out string errorMsg)
    {
        errorMsg = "";
        foreach (var cost in this)
            if (!cost.CheckBalanceOrPick(out errorMsg))
                return false;
        return true;
    }

    /// <inheritdoc cref="CheckBalanceOrPicked"/>
    public bool CheckBalanceOrHasPickable(out string errorMsg)
    {
        errorMsg = "";
        foreach (var cost in this)
            if (!cost.CheckBalanceOrHasPickable(out errorMsg))
                return false;
        return true;
    }

    /// <inheritdoc cref="IConsume.CheckBalanceBatchAmount"/>
    public int CheckBalanceBatchAmount(int batchCount) => this.Aggregate(batchCount, (least, c) => Math.Min(least, c.CheckBalanceBatchAmount(batchCount)));

    public AmountChangeList ToAmountList(RewardClazz clazz) =>
        new()
        {
            isInstance = true,
            amountChanges = [.. from c in this where c.clazz == clazz select c.ToAmountChange() into change where change is not null select change],
        };

    /// <summary>All but those of one kind.</summary>
    public ConsumeList Cull(RewardClazz clazz) => [.. this.Where(c => c.clazz != clazz)];

    /// <summary>One cost for each thing that is counted; others are left out.</summary>
    /// <param name="depthCopy">Leaves the costs of this list as they are.</param>
    public ConsumeList Merge(bool depthCopy = false) => MergeAll(this, depthCopy);

    /// <inheritdoc cref="Merge"/>
    public static List<IConsume> MergeConsume(List<IConsume> consumeList) => MergeAll(consumeList, depthCopy: false);

    /// <inheritdoc cref="Merge"/>
    public void Summary()
    {
        var merged = Merge();
        Clear();
        AddRange(merged);
    }

    public void Reset() => ForEach(c => c.Reset());
    public void AmountMul(float mul) => ForEach(c => c.AmountMul(mul));
    public ConsumeList Copy() => [.. this.Select(c => c.Copy())];

    private static ConsumeList MergeAll(List<IConsume> costs, bool depthCopy)
    {
        var merged = new ConsumeList();
        foreach (var cost in costs)
            if (RewardClazzHelper.IsAmountType(cost.clazz) && !merged.Exists(m => m.Merge(cost)))
                merged.Add(depthCopy ? cost.Copy() : cost);
        return merged;
    }
}
