using System.Xml.Serialization;

/// <summary>What the qualities of parts look like, how many affixes they bring and what may be done with them.</summary>
[XmlRoot("PartQuality")]
public class ConfigPartQuality : ConfigTable<ConfigPartQuality>
{
    private const int FewestQualities = 6;

    // By quality.
    [XmlArrayItem("Quality")] public string[] Color;

    /// <summary>By <see cref="PartSub"/>.</summary>
    [XmlArrayItem("PartSub")] public SAffixCount[] AffixCount;

    /// <summary>Main frames, heroes, all other parts.</summary>
    [XmlArrayItem("Type")] public SOperEnables[] OperEnable;

    [XmlIgnore] public Color[] color = [];

    public class SAffixCount
    {
        [XmlElement("Quality")] public SQuality[] quality = [];

        public int max => quality.Max(q => q.total);

        /// <summary>Of the fourth quality.</summary>
        public int std => quality[3].total;
    }

    public struct SQuality
    {
        [XmlAttribute] public int pre, post, random;

        public readonly int total => pre + post + random;
    }

    public class SOperEnables
    {
        [XmlElement("Quality")] public SOperEnable[] quality = [];

        /// <summary>A quality that is not listed counts as the first one.</summary>
        public SOperEnable Get(int quality) => Array.Find(this.quality, line => line.quality == quality) ?? this.quality[0];
    }

    public class SOperEnable
    {
        [XmlAttribute] public int quality;
        [XmlAttribute] public bool resolve, starUp, sell, recast;
    }

    public static int Get_AffixCount(PartSub sub, int quality) => GetAffixCount(sub, quality).total;
    public static int Get_AffixCountPre(PartSub sub, int quality) => GetAffixCount(sub, quality).pre;
    public static int Get_AffixCountPost(PartSub sub, int quality) => GetAffixCount(sub, quality).post;
    public static int Get_AffixCountRandom(PartSub sub, int quality) => GetAffixCount(sub, quality).random;

    /// <summary>What may be done with such a part: nothing with one that is not known today.</summary>
    public static SOperEnable Get_TypeOperEnable(PartType type, PartSub sub, int quality) =>
        type == PartType.Error ? new() : _.OperEnable[type == PartType.MainFrame ? 0 : sub == PartSub.ModuleHero ? 1 : 2].Get(quality);

    protected override void OnLoaded()
    {
        if (Color.Length < FewestQualities)
            throw new FormatException($"<Color> holds {Color.Length} qualities; the screens need {FewestQualities}");
        // Sets and hulls have their qualities far behind the others.
        var missing = Math.Max(0, PartQuality.QualityMaxCount - Color.Length);
        color = [.. Color.Select(VaelColor.HexStrToColor), .. Enumerable.Repeat(ConstCommon.normalQualityColor, missing)];
    }

    /// <summary>None for qualities behind the end of the list.</summary>
    private static SQuality GetAffixCount(PartSub sub, int quality) => _.AffixCount[(int)sub].quality.ElementAtOrDefault(quality);
}
