using System.Xml.Serialization;

/// <summary>So much of one thing that a player has, to be given or taken.</summary>
public class AmountChange : IAmountChange
{
    /// <summary>False for amounts of tables. They never change: what would change them works on a copy and returns it.</summary>
    [XmlIgnore] public bool isInstance;

    [XmlAttribute] public AmountClazz clazz { get; set; }
    [XmlAttribute, Goods, IsNeeded(when = nameof(clazz), value = AmountClazz.Account)] public string name { get; set; } = "";
    [XmlAttribute, AtLeast(0), AtLeast(1, when = nameof(InfoShopProduct.isPaidInGame))] public int amount { get; set; }

    /// <summary>Another name for <see cref="name"/>.</summary>
    [XmlAttribute, Goods] public string type { get => name; set => name = value; }

    public int balance => AmountClazzHelper.GetBalance(clazz, name);
    public string balanceNoEnoughMsg => isForShow ? "" : kind.TooFew(name);
    public string nameText => isForShow ? "" : kind.FullName(amount, name);
    public string textFormat => isForShow ? "" : kind.shortFormat is { Length: > 0 } own ? own : kind.amountFormat;
    public string iconPrefix => isForShow ? "" : kind.InlineIcon(name);

    private GoodsKind kind => AmountClazzHelper.KindOf(clazz);

    /// <summary>Only purchases give and take these.</summary>
    private bool isForShow => clazz == AmountClazz.TopUpPoint;

    public static AmountChange Create(AmountClazz clazz, string name, int amount) => new() { clazz = clazz, name = name, amount = amount, isInstance = true };

    public AmountChange Instantiate() => Create(clazz, name, amount);

    public AmountChange CopyFrom(AmountChange src)
    {
        if (isInstance)
        {
            clazz = src.clazz;
            name = src.name;
            amount = src.amount;
        }

        return this;
    }

    public AmountChange CopyAmountFrom(AmountChange src)
    {
        if (isInstance)
            amount = src.amount;
        return this;
    }

    public AmountChange Amount0() => With(0);
    public AmountChange Multiply(float m) => With((int)(amount * m));
    public AmountChange Add(int a) => With(amount + a);
    public AmountChange Add(AmountChange other) => With(clazz == other.clazz && name == other.name ? amount + other.amount : amount);

    /// <summary>Tells whose blueprints are meant.</summary>
    public AmountChange BindType(string type)
    {
        if (clazz != AmountClazz.Blueprint)
            return this;
        var own = With(amount);
        own.name = type;
        return own;
    }

    public bool CheckBalance() => balance >= amount;

    public bool CheckBalance(ref string errMsg)
    {
        var isEnough = CheckBalance();
        errMsg = isEnough ? "" : balanceNoEnoughMsg;
        return isEnough;
    }

    public override string ToString() => ToString(VaelAmount.Format.Abbreviated);

    public string ToString(VaelAmount.Format amountFormat = VaelAmount.Format.Abbreviated, string separator = " ", bool errorCheck = true,
        bool costAndBalanceFormat = false, AmountStringFormat strFormat = AmountStringFormat.PrefixInlineIcon)
    {
        var text = new VaelAmount(amount) { format = amountFormat, error = errorCheck && !CheckBalance() };
        if (strFormat == AmountStringFormat.TextFormatName)
            text.TextFormat(textFormat, clazz == AmountClazz.Blueprint ? InfoGenericUnitResearch.GetNameText(name) : nameText);
        else if (strFormat == AmountStringFormat.PostfixName)
            text.Postfix(nameText);
        else if (strFormat == AmountStringFormat.PrefixInlineIcon)
            text.Prefix(iconPrefix);
        return costAndBalanceFormat ? text.ToString(balance) : text.ToString();
    }

    public bool AS_Cost(JsonNode req)
    {
        if (amount < 1)
            return true;
        if (clazz != AmountClazz.Blueprint || name != "")
            return IsKnown() && kind.Cost(SignedInPlayer.inst, name, amount, req);
        VaelLog.Error("AmountChange: call BindType() when using Blueprint");
        return false;
    }

    public void AS_Add(JsonNode req)
    {
        if (amount >= 1 && IsKnown())
            kind.Add(SignedInPlayer.inst, name, amount, req);
    }

    private bool IsKnown()
    {
        // The list of units tells by itself what it lacks.
        if (clazz != AmountClazz.Account || kind.Fault(SignedInPlayer.inst, name) is not { } reason)
            return true;
        VaelLog.Error("AmountChange: change amount type fail:" + reason);
        return false;
    }

    /// <summary>This one or, for an amount of a table, a copy.</summary>
    private AmountChange With(int newAmount)
    {
        var own = isInstance ? this : Instantiate();
        own.amount = newAmount;
        return own;
    }
}
