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
    [XmlAttribute] public string name { get; set; } = "";

    [XmlAttribute] public int quality { get; set; } = -1;
    [XmlAttribute] public int amount { get; set; }
    [XmlAttribute] public int partStar { get; set; }
    [XmlAttribute] public string partTemplate { get; set; } = "";

    public int GetAmount(int x, int y) => growth?.Calc(x, y) ?? amount;
}

public class InfoRewardList : List<InfoReward>;
