using System.Xml.Serialization;

/// <summary>One reward as the tables give it.</summary>
[XmlRoot("Reward")]
public class InfoReward : InfoGoods
{
    /// <summary>Least amount of a reward by chance, and with <see cref="randomAlign"/> also its step; below 1 the amount is fixed.</summary>
    [XmlAttribute] public int randomMinAmout = -1;

    [XmlAttribute] public int randomAlign = 1;
    [XmlAttribute] public RewardPartMode partMode = RewardPartMode._Error;
    [XmlElement("PartData")] public InfoPartData? partData;

    public InfoReward()
    {
    }

    /// <exception cref="FormatException">A name that no member has.</exception>
    public InfoReward(JsonNode data)
    {
        var json = new ShortJson(data);
        Read(json);
        partMode = json.Enum("partMode", "pm", partMode);
        partData = json["partData", "pd"] is { } found ? new InfoPartData(found) : null;
        partTemplate = json.Text("partTemplate", "pt", partTemplate);
    }

    // Ships come one by one. What has no name is drawn, with its amount.
    public override bool needsAmount => (growth is null || !canGrow) && clazz != RewardClazz.CustomUnit
        && (clazz == RewardClazz.PlayerBaseExp || name != "" || partMode != RewardPartMode._Error);

    private bool canGrow => clazz is not (RewardClazz.PlayerRenown or RewardClazz.PlayerPermission);

    [XmlAttribute, RefersTo(typeof(InfoPartTemplate)), IsNeeded(when = nameof(partMode), value = RewardPartMode.Template)]
    public string partTemplate { get; set; } = "";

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

    protected override void WritePart(JsonNode json, bool shortName)
    {
        json[shortName ? "pm" : "partMode"] = partMode.ToString();
        base.WritePart(json, shortName);
        if (partData is not null)
            json[shortName ? "pd" : "partData"] = partData.ToJsonObject();
        if (partTemplate != "")
            json[shortName ? "pt" : "partTemplate"] = partTemplate;
        if (partSub != PartSub._Error)
            json[shortName ? "psub" : "partSub"] = partSub.ToString();
    }
}

public class InfoRewardList : List<InfoReward>;
