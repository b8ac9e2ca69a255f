/// <summary>All that a player is given at once.</summary>
public class RewardList : List<IReward>
{
    /// <summary>Whether the tables have all of it today.</summary>
    public bool isValid => TrueForAll(r => r.isValid);

    public bool isAnyOverMaxLimit => Exists(r => r.isOverMaxLimit);

    public int GetCount() => Count;

    /// <param name="errMsg">Says what the player has no room for.</param>
    public bool IsAnyOverMaxLimit(out string errMsg)
    {
        errMsg = "";
        foreach (var reward in this)
            if (reward.IsOverMaxLimit(out errMsg))
                return true;
        return false;
    }

    /// <summary>Leaves out what is given once and for good, when the player has it.</summary>
    public void DropHeld() => RemoveAll(r => r is RewardPlayerPermission { isHeld: true });

    /// <summary>Leaves out what the tables lack today.</summary>
    public void DropUnknown() => RemoveAll(r => !r.isValid);

    /// <summary>Cuts all down to what fits, and drops those of which nothing is left.</summary>
    public void OverMaxLimitReduce() => RemoveAll(r => !r.OverMaxLimitReduce());

    /// <summary>A new list of what fits. This one keeps all its rewards, cut down as they are.</summary>
    public RewardList CreateOverMaxLimitReduce() => [.. this.Where(r => r.OverMaxLimitReduce())];

    /// <inheritdoc cref="IReward.CheckOverMaxLimitBatchAmount"/>
    public int CheckOverMaxLimitBatchAmount(int batchCount)
    {
        var least = Count == 0 ? 0 : batchCount;
        foreach (var reward in this)
        {
            least = Math.Min(least, reward.CheckOverMaxLimitBatchAmount(batchCount));
            if (least == 0)
                break;
        }

        return least;
    }

    /// <summary>One reward for each thing that is counted; others are left out.</summary>
    /// <param name="depthCopy">Leaves the rewards of this list as they are.</param>
    public RewardList Merge(bool depthCopy = false) => MergeAll(this, depthCopy);

    /// <summary>One reward for each thing that is counted, then all others.</summary>
    /// <param name="depthCopy">Leaves the rewards of this list as they are.</param>
    public RewardList Join(bool depthCopy = false) => [.. Merge(depthCopy), .. this.Where(r => !RewardClazzHelper.IsAmountType(r.clazz))];

    /// <inheritdoc cref="Merge"/>
    public static List<IReward> MergeReward(List<IReward> rewardList, bool depthCopy = true) => MergeAll(rewardList, depthCopy);

    /// <inheritdoc cref="Merge"/>
    public void Summary()
    {
        var merged = Merge();
        Clear();
        AddRange(merged);
    }

    public void Reset() => ForEach(r => r.Reset());
    public void AmountMul(float mul) => ForEach(r => r.AmountMul(mul));
    public RewardList Copy() => [.. this.Select(r => r.Copy())];
    public JsonNode ToJsonObject(bool shortName = false) => JsonNode.Array([.. this.Select(r => r.ToJsonObject(shortName))]);

    private static RewardList MergeAll(List<IReward> rewards, bool depthCopy)
    {
        var merged = new RewardList();
        foreach (var reward in rewards)
            if (RewardClazzHelper.IsAmountType(reward.clazz) && !merged.Exists(m => m.Merge(reward)))
                merged.Add(depthCopy ? reward.Copy() : reward);
        return merged;
    }
}
