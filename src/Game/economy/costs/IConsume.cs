/// <summary>Something that a player pays: an amount, a part of his choice, or a permission that he must have.</summary>
public interface IConsume : IGoods
{
    /// <summary>Takes it from the player at once, and writes down the change for the server. False when he cannot pay; then nothing changes.</summary>
    /// <param name="costType">What the player pays for.</param>
    bool AS_ApplyCost(JsonNode data, string costType);

    /// <summary>Gives it back after the server refused.</summary>
    void ASRollback();

    /// <summary>Null for what cannot be counted.</summary>
    AmountChange? ToAmountChange();

    /// <inheritdoc cref="IReward.Merge"/>
    bool Merge(IConsume other);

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

    /// <summary>What is asked for and what the player has.</summary>
    string stateText { get; }

    string StateText(bool inlineIcon = true, VaelAmount.Format amountFormat = VaelAmount.Format.ThousandSeparated,
        bool errorCheck = true, bool costAndBalanceFormat = false);
}
