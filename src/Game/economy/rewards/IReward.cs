/// <summary>Something that a player is given.</summary>
public interface IReward
{
    RewardClazz clazz { get; }

    /// <summary>A currency, an item, a part, a unit whose blueprints they are; empty where the kind says it all.</summary>
    string name { get; }

    /// <summary>For a permission its level.</summary>
    int amount { get; }

    int quality { get; }

    /// <summary>False when this client does not know what it is.</summary>
    bool isValid { get; }

    /// <summary>The place in a random choice that it came from; below 0 for none.</summary>
    int randomIndex { get; set; }

    /// <summary>Gives it to the player at once, and writes down the change for the server.</summary>
    void AS_ApplyAdd(JsonNode data);

    /// <summary>Takes it back after the server refused.</summary>
    void ASRollback();

    JsonNode ToJsonObject(bool shortName = true);
    string toSimpleString { get; }

    /// <summary>Adds another reward of the same thing. False when it is another thing, or one that cannot be counted.</summary>
    bool Merge(IReward other);

    /// <summary>False for what cannot be counted.</summary>
    bool AmountAdd(int amount);

    /// <inheritdoc cref="AmountAdd"/>
    bool AmountMul(float mul);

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

    // How screens show it.
    Sprite? image { get; }
    Sprite? glow { get; }
    Sprite? frame { get; }
    Sprite? gridBottom { get; }
    Color qualityColor { get; }
    Color qualityIconColor { get; }
    string nameText { get; }
    string nameWithAmount { get; }
    string desc { get; }
    string descInlineIcon { get; }
    string shortDesc { get; }
    string longDesc { get; }
    string amountStr { get; }
    int balance { get; }
    string balanceStr { get; }
    string balanceTextStr { get; }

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
