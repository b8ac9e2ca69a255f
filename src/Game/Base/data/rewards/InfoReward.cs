using System.Xml.Serialization;

/// <summary>One reward as the tables give it.</summary>
[XmlRoot("Reward")]
public class InfoReward
{
    /// <summary>Least amount of a reward by chance, and with <see cref="randomAlign"/> also its step; below 1 the amount is fixed.</summary>
    [XmlAttribute] public int randomMinAmout = -1;

    [XmlAttribute] public int randomAlign = 1;
    [XmlAttribute] public RewardPartMode partMode = RewardPartMode._Error;
    [XmlAttribute] public PartSub partSub;
    [XmlElement("PartData")] public InfoPartData? partData;

    /// <summary>In place of <see cref="amount"/>.</summary>
    [XmlElement("Growth")] public InfoNumberGrowth? growth;

    [XmlAttribute] public bool isRandom;
    [XmlIgnore] public int randomIndex = -1;

    [XmlAttribute] public RewardClazz clazz { get; set; }

    /// <summary>What is given: an account value, an item, a part.</summary>
    [XmlAttribute, Goods] public string name { get; set; } = "";

    [XmlAttribute] public int quality { get; set; } = -1;
    [XmlAttribute] public int amount { get; set; }
    [XmlAttribute] public int partStar { get; set; }
    [XmlAttribute, RefersTo(typeof(InfoPartTemplate))] public string partTemplate { get; set; } = "";

    public InfoReward()
    {
    }

    /// <exception cref="FormatException">A name that no member has.</exception>
    public InfoReward(JsonNode data)
    {
        var json = new ShortJson(data);
        clazz = json.Enum("clazz", "c", clazz);
        name = json.Text("name", "n", name);
        amount = json.Int("amount", "a", amount);
        quality = json.Int("quality", "q", quality);
        partStar = json.Int("partStar", "ps", partStar);
        partMode = json.Enum("partMode", "pm", partMode);
        partData = json["partData", "pd"] is { } found ? new InfoPartData(found) : null;
        partTemplate = json.Text("partTemplate", "pt", partTemplate);
        partSub = json.Enum("partSub", "psub", partSub);
    }

    public int GetAmount(int x, int y) => growth?.Calc(x, y) ?? amount;

    /// <summary>The amount, by chance where <see cref="randomMinAmout"/> says so.</summary>
    /// <param name="alignDefault">The step of rewards without <see cref="randomAlign"/>.</param>
    public int RandomValue(int alignDefault = 0)
    {
        if (randomMinAmout < 1)
            return amount;
        var step = randomAlign >= 1 ? randomMinAmout : Math.Max(1, alignDefault);
        return VaelRandom.RangeInt(randomMinAmout, amount + 1) / step * step;
    }

    /// <summary>A reward that can be changed for one player. Template, growth and chance stay with the original.</summary>
    public InfoReward Clone() => new()
    {
        clazz = clazz, name = name, amount = amount, quality = quality,
        partStar = partStar, partMode = partMode, partSub = partSub, partData = partData,
    };

    /// <summary>The form for requests. It tells the fixed amount, never one by chance.</summary>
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

    private void WritePart(JsonNode json, bool shortName)
    {
        json[shortName ? "pm" : "partMode"] = partMode.ToString();
        if (partStar > 0)
            json[shortName ? "ps" : "partStar"] = partStar;
        if (partData is not null)
            json[shortName ? "pd" : "partData"] = partData.ToJsonObject();
        if (partTemplate != "")
            json[shortName ? "pt" : "partTemplate"] = partTemplate;
        if (partSub != PartSub._Error)
            json[shortName ? "psub" : "partSub"] = partSub.ToString();
    }
}

public class InfoRewardList : List<InfoReward>;
