using System.Xml.Serialization;

/// <summary>One certain part, with its quality, levels and affixes.</summary>
public class InfoPartData
{
    public const int AFFIX_MAX_COUNT = 8;

    [XmlAttribute, RefersTo(typeof(InfoAffix))] public string? a1, a2, a3, a4, a5, a6, a7, a8;

    [XmlIgnore] public string name = "";
    [XmlIgnore] public int level = 1;
    [XmlIgnore] public int quality;
    [XmlIgnore] public int star;
    [XmlIgnore] public int ilvl;
    [XmlIgnore] public int potential;

    public InfoPartData()
    {
    }

    /// <exception cref="FormatException">One of the short names is missing.</exception>
    public InfoPartData(JsonNode partData)
    {
        n = partData.NeedText("n");
        q = partData.NeedInt("q");
        i = partData.NeedInt("i");
        l = partData.NeedInt("l");
        s = partData.NeedInt("s");
        potential = partData.IntOr("p");
        SetAffixes(Enumerable.Range(1, AFFIX_MAX_COUNT).Select(at => partData.TextOr($"a{at}")));
    }

    /// <summary>Reads what <see cref="ToSimpleString"/> writes.</summary>
    public InfoPartData(string simpleString)
    {
        var fields = simpleString.Split('|');
        name = fields[0];
        quality = VaelStrReader.ReadInt(fields[1]);
        ilvl = VaelStrReader.ReadInt(fields[2]);
        level = VaelStrReader.ReadInt(fields[3]);
        star = VaelStrReader.ReadInt(fields[4]);
        potential = VaelStrReader.ReadInt(fields[5]);
        SetAffixes(fields[6].Chunk(InfoAffix.IdLength).Where(id => id.Length == InfoAffix.IdLength).Select(id => new string(id)));
    }

    public InfoPartData(DataPart part)
    {
        name = part.name;
        quality = part.quality;
        ilvl = part.ilvl;
        level = part.level;
        star = part.star;
        potential = part.potential;
        SetAffixes(part.affixIds);
    }

    public InfoPartData(InfoPartData part)
    {
        name = part.name;
        quality = part.quality;
        ilvl = part.ilvl;
        level = part.level;
        star = part.star;
        potential = part.potential;
        SetAffixes(part.affixes!);
    }

    // The short names of files and messages.
    [XmlAttribute, RefersTo(typeof(PartDefine)), IsNeeded] public string n { get => name; set => name = value; }
    [XmlAttribute] public int q { get => quality; set => quality = value; }
    [XmlAttribute] public int i { get => ilvl; set => ilvl = value; }
    [XmlAttribute] public int l { get => level; set => level = value; }
    [XmlAttribute] public int s { get => star; set => star = value; }

    internal string?[] affixes => [a1, a2, a3, a4, a5, a6, a7, a8];

    public InfoPartData Clone() => new(this);

    /// <summary>"Halberd|3|20|1|2|2|0a1b0c2d": name, quality, item level, level, stars, potential, affixes.</summary>
    public string ToSimpleString() => $"{name}|{quality}|{ilvl}|{level}|{star}|{potential}|{string.Concat(affixes)}";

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

    /// <summary>The part itself, in no list yet.</summary>
    public DataPart Create()
    {
        var part = new DataPart { name = name, quality = quality, level = level, star = star, ilvl = ilvl };
        part.affixIds.AddRange(affixes.Where(id => !string.IsNullOrEmpty(id))!);
        part.CalcMemoryData();
        return part;
    }

    private void SetAffixes(IEnumerable<string> ids)
    {
        string[] all = [.. ids.Take(AFFIX_MAX_COUNT), .. Enumerable.Repeat("", AFFIX_MAX_COUNT)];
        a1 = all[0];
        a2 = all[1];
        a3 = all[2];
        a4 = all[3];
        a5 = all[4];
        a6 = all[5];
        a7 = all[6];
        a8 = all[7];
    }
}
