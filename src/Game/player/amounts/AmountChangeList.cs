using System.Xml.Serialization;

/// <summary>Amounts of several things at once.</summary>
public class AmountChangeList : IAmountChange
{
    [XmlElement("Amount")] public List<AmountChange> amountChanges = [];

    /// <inheritdoc cref="AmountChange.isInstance"/>
    [XmlIgnore] public bool isInstance;

    public static AmountChangeList Create() => new() { isInstance = true };

    public AmountChangeList Instantiate() => new() { isInstance = true, amountChanges = [.. amountChanges.Select(a => a.Instantiate())] };

    public AmountChangeList CopyFrom(AmountChangeList src)
    {
        if (isInstance)
            amountChanges = [.. src.amountChanges.Select(a => a.Instantiate())];
        return this;
    }

    public AmountChangeList CopyAmountFrom(AmountChangeList src)
    {
        if (isInstance && src.amountChanges.Count == amountChanges.Count)
            foreach (var (i, own) in amountChanges.Index())
                own.CopyAmountFrom(src.amountChanges[i]);
        return this;
    }

    public AmountChangeList Multiply(float m) => Each((a, _) => a.Multiply(m));
    public AmountChangeList Amount0() => Each((a, _) => a.Amount0());
    public AmountChangeList Add(int add) => Each((a, _) => a.Add(add));

    /// <summary>Thing by thing; lists of different lengths do not fit.</summary>
    public AmountChangeList Add(AmountChangeList other) =>
        Each((a, i) => other.amountChanges.Count == amountChanges.Count ? a.Add(other.amountChanges[i]) : a);

    /// <inheritdoc cref="AmountChange.BindType"/>
    public AmountChangeList BindType(string type) =>
        amountChanges.Exists(a => a.clazz == AmountClazz.Blueprint) ? Each((a, _) => a.BindType(type)) : this;

    public bool CheckBalance() => amountChanges.TrueForAll(a => a.amount <= 0 || a.CheckBalance());

    public bool CheckBalance(ref string errMsg)
    {
        foreach (var a in amountChanges)
            if (a.amount > 0 && !a.CheckBalance(ref errMsg))
                return false;
        return true;
    }

    public override string ToString() => ToString(VaelAmount.Format.Abbreviated);

    public string ToString(VaelAmount.Format amountFormat = VaelAmount.Format.Abbreviated, string separator = " ", bool errorCheck = true,
        bool costAndBalanceFormat = false, AmountStringFormat strFormat = AmountStringFormat.PrefixInlineIcon) =>
        string.Join(separator, from a in amountChanges where a.amount > 0 select a.ToString(amountFormat, "", errorCheck, costAndBalanceFormat, strFormat));

    public bool AS_Cost(JsonNode req) => DataChange.All(req, () => amountChanges.TrueForAll(a => a.AS_Cost(req)));

    public void AS_Add(JsonNode req) => amountChanges.ForEach(a => a.AS_Add(req));

    private AmountChangeList Each(Func<AmountChange, int, AmountChange> change)
    {
        var own = isInstance ? this : Instantiate();
        for (var i = 0; i < own.amountChanges.Count; i++)
            own.amountChanges[i] = change(own.amountChanges[i], i);
        return own;
    }
}
