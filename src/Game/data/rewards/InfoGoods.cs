using System.Xml.Serialization;

/// <summary>So much of one thing, as the tables give it: what rewards and costs have in common.</summary>
public abstract class InfoGoods
{
    [XmlAttribute] public PartSub partSub;

    /// <summary>In place of <see cref="amount"/>.</summary>
    [XmlElement("Growth")] public InfoNumberGrowth? growth;

    [XmlAttribute] public bool isRandom;
    [XmlIgnore] public int randomIndex = -1;

    [XmlAttribute] public RewardClazz clazz { get; set; }

    /// <summary>An account value, an item, a part.</summary>
    [XmlAttribute, Goods, RefersTo(typeof(PartDefine), prefix = "Blueprint."), IsNeeded(when = nameof(needsName))] public string name { get; set; } = "";

    [XmlAttribute] public int quality { get; set; } = -1;

    [XmlAttribute, AtLeast(0), AtLeast(1, when = nameof(needsAmount)), HasNoEffect("parts and ships come one by one", when = nameof(isTooMany))]
    public int amount { get; set; }

    [XmlAttribute] public int partStar { get; set; }

    /// <summary>Without one nobody would get or pay anything.</summary>
    public virtual bool needsAmount => growth is null && clazz != RewardClazz.Part;

    public bool isTooMany => clazz is RewardClazz.Part or RewardClazz.CustomUnit && amount > 1;

    public bool needsName => clazz is RewardClazz.Account or RewardClazz.PlayerItem or RewardClazz.ScPlayerItem or RewardClazz.PlayerCollection
        or RewardClazz.PlayerRenown or RewardClazz.PlayerPermission or RewardClazz.CustomUnit;

    public int GetAmount(int x, int y) => growth?.Calc(x, y) ?? amount;

    /// <summary>The form for requests. It tells the fixed amount, never one that grew or came by chance.</summary>
    public JsonNode ToJsonObject(bool shortName = true)
    {
        var json = new JsonNode
        {
            [shortName ? "n" : "name"] = name,
            [shortName ? "c" : "clazz"] = clazz.ToString(),
            [shortName ? "a" : "amount"] = amount,
            [shortName ? "q" : "quality"] = quality,
        };
        if (clazz == RewardClazz.Part)
            WritePart(json, shortName);
        if (randomIndex >= 0)
            json[shortName ? "ri" : "randomIndex"] = randomIndex;
        return json;
    }

    protected virtual void WritePart(JsonNode json, bool shortName)
    {
        if (partStar > 0)
            json[shortName ? "ps" : "partStar"] = partStar;
    }

    /// <exception cref="FormatException">A name that no member has.</exception>
    protected void Read(ShortJson json)
    {
        clazz = json.Enum("clazz", "c", clazz);
        name = json.Text("name", "n", name);
        amount = json.Int("amount", "a", amount);
        quality = json.Int("quality", "q", quality);
        partStar = json.Int("partStar", "ps", partStar);
        partSub = json.Enum("partSub", "psub", partSub);
    }
}
