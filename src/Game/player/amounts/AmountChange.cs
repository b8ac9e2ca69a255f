using System.Xml.Serialization;

/// <summary>So much of one thing that a player has, to be given or taken.</summary>
public class AmountChange : IAmountChange
{
    /// <summary>False for amounts of tables. They never change: what would change them works on a copy and returns it.</summary>
    [XmlIgnore] public bool isInstance;

    [XmlAttribute] public AmountClazz clazz { get; set; }
    [XmlAttribute, Goods] public string name { get; set; } = "";
    [XmlAttribute] public int amount { get; set; }

    /// <summary>Another name for <see cref="name"/>.</summary>
    [XmlAttribute, Goods] public string type { get => name; set => name = value; }

    public int balance => AmountClazzHelper.GetBalance(clazz, name);

    public string balanceNoEnoughMsg =>
        clazz == AmountClazz.TopUpPoint ? "" : VaelLocalization.FormatScene("Msg", "AmountNoEnough", clazz == AmountClazz.Blueprint ? VaelLocalization.Get("Blueprint") : nameText);

    public string nameText => clazz switch
    {
        AmountClazz.Account => VaelLocalization.Get("Account", name),
        AmountClazz.Blueprint => VaelLocalization.FormatDefault("BlueprintFullname", InfoGenericUnitResearch.GetNameText(name)),
        AmountClazz.TopUpPoint => "",
        _ => VaelLocalization.GetCore($"{clazz}", name),
    };

    public string textFormat => clazz switch
    {
        AmountClazz.Blueprint => VaelLocalization.Get("BlueprintTextFormat"),
        AmountClazz.TopUpPoint => "",
        _ => VaelLocalization.Get("AmountTextFormat"),
    };

    public string iconPrefix => clazz switch
    {
        AmountClazz.Blueprint => ConfigInlineIcon.Get("Blueprint"),
        AmountClazz.TopUpPoint => "",
        _ => ConfigInlineIcon.Get(name),
    };

    public static AmountChange Create(AmountClazz clazz, string name, int amount) => new() { clazz = clazz, name = name, amount = amount, isInstance = true };

    public AmountChange Instantiate() => Create(clazz, name, amount);

    public AmountChange CopyFrom(AmountChange src)
    {
        if (isInstance)
            (clazz, name, amount) = (src.clazz, src.name, src.amount);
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
        switch (clazz)
        {
            case AmountClazz.Account:
                return TryGetAccount(out var account) && ZTWorldData.account.AS_Cost(new AccountChange(account, amount), req);
            case AmountClazz.PlayerItem:
                return ZTWorldData.items.AS_Cost(new PlayerItemChange(name, amount), req);
            case AmountClazz.ScPlayerItem:
                return ZTWorldData.scItems.AS_Cost(new PlayerItemChange(name, amount), req);
            case AmountClazz.PlayerCollection:
                return ZTWorldData.collections.AS_Cost(new PlayerCollectionChange(name, amount), req);
            case AmountClazz.Blueprint when name == "":
                VaelLog.Error("AmountChange: call BindType() when using Blueprint");
                return false;
            case AmountClazz.Blueprint:
                return ZTWorldData.units.AS_BlueprintCost(name, amount, req);
            default:
                return false;
        }
    }

    public void AS_Add(JsonNode req)
    {
        if (amount < 1)
            return;
        if (clazz == AmountClazz.Account && TryGetAccount(out var account))
            ZTWorldData.account.AS_Add(new AccountChange(account, amount), req);
        else if (clazz == AmountClazz.PlayerItem)
            ZTWorldData.items.AS_Add(new PlayerItemChange(name, amount), req);
        else if (clazz == AmountClazz.ScPlayerItem)
            ZTWorldData.scItems.AS_Add(new PlayerItemChange(name, amount), req);
        else if (clazz == AmountClazz.PlayerCollection)
            ZTWorldData.collections.AS_Add(new PlayerCollectionChange(name, amount), req);
        else if (clazz == AmountClazz.Blueprint)
            ZTWorldData.units.AS_BlueprintAdd(name, amount, req);
    }

    private bool TryGetAccount(out AccountType account)
    {
        if (Enum.TryParse(name, out account) && Enum.IsDefined(account))
            return true;
        VaelLog.Error($"AmountChange: change amount type fail:\"{name}\" is no currency");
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
