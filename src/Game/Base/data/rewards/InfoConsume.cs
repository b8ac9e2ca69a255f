using System.Xml.Serialization;

/// <summary>One cost as the tables give it.</summary>
[XmlRoot("Consume")]
public class InfoConsume
{
    [XmlAttribute] public RewardClazz clazz { get; set; }

    /// <summary>What is paid: an account value, an item, a part.</summary>
    [XmlAttribute, Goods] public string name { get; set; } = "";

    [XmlAttribute] public int quality { get; set; } = -1;
    [XmlAttribute] public int amount { get; set; }
    [XmlAttribute] public string condition { get; set; } = "";

    /// <summary>Stars of the paid part, counted from those of the part that is worked on.</summary>
    [XmlAttribute] public int partStarRelative { get; set; } = -999;

    [XmlAttribute] public int partStar { get; set; } = -1;
    [XmlAttribute] public PartSub partSub;

    /// <summary>In place of <see cref="amount"/>.</summary>
    [XmlElement("Growth")] public InfoNumberGrowth? growth;

    [XmlAttribute] public bool isRandom;
    [XmlIgnore] public int randomIndex = -1;

    public bool hasStarRelative => partStarRelative != -999;
    public bool hasStar => partStar >= 0;

    public InfoConsume()
    {
    }

    /// <exception cref="FormatException">A name that no member has.</exception>
    public InfoConsume(JsonNode data)
    {
        var json = new ShortJson(data);
        clazz = json.Enum("clazz", "c", clazz);
        name = json.Text("name", "n", name);
        amount = json.Int("amount", "a", amount);
        quality = json.Int("quality", "q", quality);
        partStar = json.Int("partStar", "ps", partStar);
        condition = json.Text("condition", "co", condition);
        partStarRelative = json.Int("partStarRelative", "psr", partStarRelative);
        partSub = json.Enum("partSub", "psub", partSub);
        growth = json["growth", "Growth"] is { } found ? new InfoNumberGrowth(found) : null;
    }

    public int GetAmount(int x, int y) => growth?.Calc(x, y) ?? amount;

    /// <summary>The form for requests. It tells the fixed amount, never a grown one.</summary>
    public JsonNode ToJsonObject(bool shortName = true)
    {
        var json = new JsonNode
        {
            [shortName ? "n" : "name"] = name,
            [shortName ? "c" : "clazz"] = clazz.ToString(),
            [shortName ? "a" : "amount"] = amount,
            [shortName ? "q" : "quality"] = quality,
        };
        if (clazz == RewardClazz.Part && partStar > 0)
            json[shortName ? "ps" : "partStar"] = partStar;
        if (randomIndex >= 0)
            json[shortName ? "ri" : "randomIndex"] = randomIndex;
        return json;
    }
}

public class InfoConsumeList : List<InfoConsume>;
