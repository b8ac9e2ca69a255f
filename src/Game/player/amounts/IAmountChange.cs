/// <summary>What something costs or gives, of one kind or of several.</summary>
public interface IAmountChange
{
    bool CheckBalance();

    /// <param name="errMsg">What the player has too little of.</param>
    bool CheckBalance(ref string errMsg);

    /// <param name="separator">Stands between two amounts.</param>
    /// <param name="errorCheck">Marks what the player cannot pay.</param>
    /// <param name="costAndBalanceFormat">With what the player has in brackets.</param>
    string ToString(VaelAmount.Format amountFormat = VaelAmount.Format.Abbreviated, string separator = " ", bool errorCheck = true,
        bool costAndBalanceFormat = false, AmountStringFormat strFormat = AmountStringFormat.PrefixInlineIcon);

    /// <summary>Takes it from the player and writes that into a request. False when it is refused; then nothing has changed.</summary>
    bool AS_Cost(JsonNode req);

    void AS_Add(JsonNode req);
}
