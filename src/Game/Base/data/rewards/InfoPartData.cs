/*
 * Carries one concrete part between the reward tables, which fill it through XML attributes, and
 * JSON, which it is read from and written to under the same short keys. The eight affixes are
 * separate fields for the XML, and a private array property joins them for the JSON code.
 */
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
    /// <summary>
    /// Comes from JSON only: the XML ignores it and ToJsonObject leaves it out.
    /// </summary>
    [XmlIgnore] public int potential;

    public InfoPartData()
    {
    }

    public InfoPartData(JsonNode partData)
    {
        name = VaelJSONObjectReader.ReadStr(partData, "n") ?? "";
        quality = VaelJSONObjectReader.ReadInt(partData, "q");
        ilvl = VaelJSONObjectReader.ReadInt(partData, "i");
        // Replaces the initial 1, which therefore holds only for parts not read from JSON.
        level = VaelJSONObjectReader.ReadInt(partData, "l");
        star = VaelJSONObjectReader.ReadInt(partData, "s");
        potential = VaelJSONObjectReader.ReadInt(partData, "p");
        // Reads "a1" to "a8", so the setter gets exactly the eight values it indexes.
        affixes = [.. Enumerable.Range(1, AFFIX_MAX_COUNT).Select(i => VaelJSONObjectReader.ReadStr(partData, $"a{i}"))];
    }

    /// <summary>The affixes in the order of their places.</summary>
    private string?[] affixes
    {
        // Empty places are null and vanish in string.Concat: a1 "x" and a3 "y" are sent as "xy".
        get => [a1, a2, a3, a4, a5, a6, a7, a8];
        set => (a1, a2, a3, a4, a5, a6, a7, a8) = (value[0], value[1], value[2], value[3], value[4], value[5], value[6], value[7]);
    }

    /// <summary>The form for requests. It holds the affixes as one text.</summary>
    public JsonNode ToJsonObject() => new()
    {
        ["n"] = name,
        ["q"] = quality,
        ["i"] = ilvl,
        ["l"] = level,
        ["s"] = star,
        ["a"] = string.Concat(affixes),
    };
}
