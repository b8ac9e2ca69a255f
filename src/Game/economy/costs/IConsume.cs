/// <summary>Something that a player pays: an amount, a part of his choice, or a permission that he must have.</summary>
public interface IConsume
{
    RewardClazz clazz { get; }
    string name { get; }

    /// <summary>For a permission the level that it takes.</summary>
    int amount { get; }

    int quality { get; }

    /// <inheritdoc cref="IReward.randomIndex"/>
    int randomIndex { get; set; }

    /// <summary>Takes it from the player at once, and writes down the change for the server. False when he cannot pay; then nothing changes.</summary>
    /// <param name="costType">What the player pays for.</param>
    bool AS_ApplyCost(JsonNode data, string costType);

    /// <summary>Gives it back after the server refused.</summary>
    void ASRollback();

    /// <summary>Null for what cannot be counted.</summary>
    AmountChange? ToAmountChange();

    JsonNode ToJsonObject(bool shortName = true);

    /// <inheritdoc cref="IReward.Merge"/>
    bool Merge(IConsume other);

    /// <inheritdoc cref="IReward.AmountAdd"/>
    bool AmountMul(float mul);

    IConsume Copy();

    // Parts are chosen by the player.
    bool isNeedPick { get; }
    bool isPicked { get; }
    bool hasPickable { get; }
    void Pick(object? data);
    void Unpick();

    /// <summary>Forgets the choice. Parts that were chosen stay taken for the other costs of the operation.</summary>
    void Reset();

    // Whether the player can pay: now, or once he has chosen.
    bool isBalanceEnoughOrPicked { get; }
    bool isBalanceEnoughOrHasPickable { get; }
    bool CheckBalanceOrPick(out string errMsg);
    bool CheckBalanceOrHasPickable(out string errMsg);
    string checkFailMsg { get; }

    /// <summary>How many times the player can pay it, at most as often as asked for.</summary>
    int CheckBalanceBatchAmount(int batchCount);

    // How screens show it.
    Sprite? image { get; }
    Sprite? glow { get; }
    Sprite? frame { get; }
    Sprite? gridBottom { get; }
    Color qualityColor { get; }
    Color qualityIconColor { get; }
    string nameText { get; }
    string desc { get; }
    string descInlineIcon { get; }
    string shortDesc { get; }
    string longDesc { get; }
    string amountStr { get; }
    int balance { get; }
    string balanceStr { get; }
    string balanceTextStr { get; }
    string stateText { get; }

    string StateText(bool inlineIcon = true, VaelAmount.Format amountFormat = VaelAmount.Format.ThousandSeparated,
        bool errorCheck = true, bool costAndBalanceFormat = false);
}
