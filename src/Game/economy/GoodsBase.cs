using System.Globalization;

/// <summary>So much of one thing, given or paid: what rewards and costs have in common.</summary>
public abstract class GoodsBase
{
    /// <summary>Who is given it, or pays it.</summary>
    public IPlayerHoldings player = SignedInPlayer.inst;

    public abstract RewardClazz clazz { get; }
    public int amount { get; protected set; }
    public int quality { get; protected set; }
    public string name { get; protected set; } = "";

    public Sprite? image { get; set; }
    public string? userNameText { get; set; }
    public string? userOtherInfo { get; set; }
    public int randomIndex { get; set; }

    public int balance => kind.Balance(player, name);

    // Some things are counted in hundredths.
    public int amountWithPoint => Shown(amount);
    public int balanceWithPoint => Shown(balance);

    public string amountStr => isCounted ? Short(amountWithPoint) : "";
    public string balanceStr => isCounted ? Short(balanceWithPoint) : "";
    public string balanceTextStr => isCounted ? VaelLocalization.FormatDefault("BalanceTextFormat", VaelAmount.FormatThousandSeparated(balanceWithPoint)) : "";

    public Sprite? glow => _GetImage("Glow");
    public Sprite? frame => _GetImage("Frame");
    public Sprite? gridBottom => _GetImage("Grid");

    private protected GoodsKind kind => GoodsKind.Of(clazz);
    private protected bool isCounted => RewardClazzHelper.IsAmountType(clazz);

    /// <summary>"1,200 Money"; whoever shows it may have given it another name.</summary>
    private protected string amountWithName =>
        new VaelAmount(amountWithPoint).ThousandSeparate()
            .TextFormat(kind.amountFormat, kind.canBeRenamed && userNameText is { Length: > 0 } own ? own : kind.NameOf(amountWithPoint, name)).ToString();

    private protected string shortAmount =>
        new VaelAmount(amountWithPoint).Abbreviate().TextFormat(kind.shortFormat, kind.shortFormat == "" ? "" : kind.Name(name)).ToString();

    public virtual bool AmountMul(float mul)
    {
        if (isCounted)
            amount = (int)(amount * mul);
        return isCounted;
    }

    public Sprite? _GetImage(string typeName) =>
        VaelResourceManager.instance.LoadAsset_Sprite("GUI/CommonIcon", $"FrameType/{kind.Frame(name)}{typeName}");

    private protected bool Join(RewardClazz otherClazz, string otherName, int otherAmount)
    {
        var isSame = isCounted && clazz == otherClazz && name == otherName;
        if (isSame)
            amount = AmountMath.Add(amount, otherAmount);
        return isSame;
    }

    private protected JsonNode ToJson(bool shortName)
    {
        var json = new JsonNode();
        if (!shortName)
            json["name"] = name;
        json[shortName ? "c" : "clazz"] = $"{clazz}";
        if (shortName)
            json["n"] = name;
        json[shortName ? "a" : "amount"] = amount;
        json[shortName ? "q" : "quality"] = quality;
        return WithRandomIndex(json, shortName);
    }

    private protected JsonNode WithRandomIndex(JsonNode json, bool shortName)
    {
        if (randomIndex >= 0)
            json[shortName ? "ri" : "randomIndex"] = randomIndex;
        return json;
    }

    /// <summary>An amount as screens write it: "3,000" for "3000", while "18.6K" stays.</summary>
    public static string Separate(string amount) =>
        int.TryParse(amount, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? VaelAmount.FormatThousandSeparated(number) : amount;

    private protected static string Short(int number) => VaelAmount.FormatAbbreviate(number, VaelAmount.useChinese);

    /// <summary>The nearest colour for a quality that has none.</summary>
    private protected Color ColourOf(Color[] colours) =>
        colours.Length == 0 ? ConstCommon.normalQualityColor : colours[Math.Clamp(quality, 0, colours.Length - 1)];

    private int Shown(int number) => kind.IsInHundredths(name) ? number / 100 : number;
}
