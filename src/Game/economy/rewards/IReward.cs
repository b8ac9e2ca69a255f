/// <summary>Something that a player is given.</summary>
public interface IReward : IGoods
{
    /// <inheritdoc cref="GoodsKind.IsValid"/>
    bool isValid { get; }

    /// <summary>Gives it to the player at once, and writes down the change for the server.</summary>
    void AS_ApplyAdd(JsonNode data);

    /// <summary>Takes it back after the server refused.</summary>
    void ASRollback();

    string toSimpleString { get; }

    /// <summary>Adds another reward of the same thing. False when it is another thing, or one that cannot be counted.</summary>
    bool Merge(IReward other);

    /// <inheritdoc cref="IGoods.AmountMul"/>
    bool AmountAdd(int amount);

    /// <summary>As it was before anything was drawn by chance.</summary>
    void Reset();

    IReward Copy();

    // Whether the player has room for it.
    bool isOverMaxLimit { get; }
    string overMaxLimitMsg { get; }
    bool IsOverMaxLimit(out string errMsg);

    /// <summary>How many times it fits, at most as often as asked for.</summary>
    int CheckOverMaxLimitBatchAmount(int batchCount);

    /// <summary>Cuts it down to what fits. False when nothing is left.</summary>
    bool OverMaxLimitReduce();

    string nameWithAmount { get; }

    /// <summary>The caller wants the doubled texts shown.</summary>
    bool showDouble { get; set; }

    string shortDescForDouble { get; }
    string amountStrForDouble { get; }

    /// <summary>In place of its own name.</summary>
    string? userNameText { get; set; }

    /// <summary>In brackets behind its name.</summary>
    string? userOtherInfo { get; set; }

    string? labelText { get; set; }
}
