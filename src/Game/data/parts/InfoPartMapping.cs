using System.Xml.Serialization;

/// <summary>The counterpart of a part, such as the one that is paid for its next star.</summary>
[XmlRoot("Mapping")]
public class InfoPartMapping
{
    private static InfoPartMappingList _mappings = [];

    [XmlAttribute] public string name = "";

    /// <summary>Where no usage fits.</summary>
    [XmlAttribute, RefersTo(typeof(PartDefine), isOther = true)] public string target = "";

    /// <summary>-1 for any.</summary>
    [XmlAttribute] public int quality = -1;

    [XmlElement("Usage")] public InfoPartStarUpMappingUsage[] usageList = [];

    public static bool Init() => Tables.Load<InfoPartMappingList>("Data/Define", "PartMapping", list => _mappings = list, mayBeEmpty: false);

    public static InfoPartMapping? GetInfo(string name) => Tables.Find(_mappings, name, "InfoPartMapping.Get: use mappping but no item found,name=");

    /// <summary>The part itself for one without a counterpart.</summary>
    public static string Get(string name, out int quality) => Get(name, null, out quality, false);

    public static string Get(string name, string? usage, out int quality, bool wariningWhenUseDefault)
    {
        quality = -1;
        if (Tables.Find(_mappings, name, "InfoPartMapping.Get: use mappping but no item found, use source name, name=") is not { } mapping)
            return name;
        if (Tables.First(mapping.usageList, usage, static (u, usage) => u.usage == usage) is { } special)
        {
            quality = special.quality;
            return special.target;
        }

        if (wariningWhenUseDefault)
            VaelLog.Warning($"InfoPartMapping.Get: mappping-usage no found and use default target, name={name}, sub={usage}");
        quality = mapping.quality;
        return mapping.target;
    }
}

/// <summary>The counterpart for one use.</summary>
public class InfoPartStarUpMappingUsage
{
    [XmlAttribute] public string usage = "";
    [XmlAttribute, RefersTo(typeof(PartDefine), isOther = true)] public string target = "";
    [XmlAttribute] public int quality = -1;
}

[XmlRoot("InfoPartMappingList")]
public class InfoPartMappingList : VaelXmlDictionary_Item<InfoPartMapping>
{
    public InfoPartMappingList() => (itemName, checkItemName) = ("Mapping", true);
}
