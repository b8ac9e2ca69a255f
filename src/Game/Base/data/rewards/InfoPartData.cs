using System.Xml.Serialization;

/// <summary>One certain part, with its quality, levels and affixes.</summary>
public class InfoPartData
{
    public const int AFFIX_MAX_COUNT = 8;

    [XmlAttribute] public string? a1, a2, a3, a4, a5, a6, a7, a8;

    [XmlAttribute("n")] public string name = "";
    [XmlAttribute("l")] public int level = 1;
    [XmlAttribute("q")] public int quality;
    [XmlAttribute("s")] public int star;
    [XmlAttribute("i")] public int ilvl;
    [XmlIgnore] public int potential;
}
