using System.Xml.Serialization;

/// <summary>One cost as the tables give it.</summary>
[XmlRoot("Consume")]
public class InfoConsume
{
    [XmlAttribute] public RewardClazz clazz { get; set; }

    /// <summary>What is paid: an account value, an item, a part.</summary>
    [XmlAttribute] public string name { get; set; } = "";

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

    public int GetAmount(int x, int y) => growth?.Calc(x, y) ?? amount;
}

public class InfoConsumeList : List<InfoConsume>;
