using System.Xml.Serialization;

/// <summary>One cost as the tables give it.</summary>
[XmlRoot("Consume")]
public class InfoConsume : InfoGoods
{
    private const int NoStarRelative = -999;

    public InfoConsume() => partStar = -1;

    /// <exception cref="FormatException">A name that no member has.</exception>
    public InfoConsume(JsonNode data) : this()
    {
        var json = new ShortJson(data);
        Read(json);
        condition = json.Text("condition", "co", condition);
        partStarRelative = json.Int("partStarRelative", "psr", partStarRelative);
        growth = json["growth", "Growth"] is { } found ? new InfoNumberGrowth(found) : null;
    }

    [XmlAttribute] public string condition { get; set; } = "";

    /// <summary>Stars of the paid part, counted from those of the part that is worked on.</summary>
    [XmlAttribute] public int partStarRelative { get; set; } = NoStarRelative;

    public bool hasStarRelative => partStarRelative != NoStarRelative;
    public bool hasStar => partStar >= 0;
}
