using System.Xml.Serialization;

/// <summary>Which part is paid for each star of a part.</summary>
[XmlRoot("StarUpCost")]
public class InfoPartStarUpCost
{
    private const string BindUsage = "__BindMapping#";

    private static InfoPartStarUpCostList _costs = [];

    [XmlAttribute] public string name = "";

    /// <summary>By the stars that the part has.</summary>
    [XmlElement("Star")] public InfoPartStarUpCostItem[] items = [];

    public static bool Init() => Tables.Load<InfoPartStarUpCostList>("Data/Define", "PartStarUpCost", list => _costs = list, mayBeEmpty: false);

    /// <param name="targetQuality">-1 for any.</param>
    public static bool Get(string starUpCostName, string partName, int star, out string targetName, out int targetQuality, out int starRequire)
    {
        targetName = partName;
        targetQuality = -1;
        starRequire = -1;
        if (Tables.Find(_costs, starUpCostName, "InfoPartStarUpCost.Get: get StarUpCost fail,starUpCostName=") is not { } cost)
            return false;
        if (star < 0 || star >= cost.items.Length)
        {
            VaelLog.Error($"InfoPartStarUpCost.Get: get StarUpCost's item  out of range,starUpCostName={starUpCostName}, star={star}");
            return false;
        }

        var item = cost.items[star];
        starRequire = item.starRequire;
        targetName = item.name switch
        {
            "__Bind__" => partName,
            "__BindMapping__" => InfoPartMapping.Get(partName, out targetQuality),
            _ when item.name.StartsWith(BindUsage, StringComparison.Ordinal) =>
                InfoPartMapping.Get(partName, item.name[BindUsage.Length..].Replace("__", "", StringComparison.Ordinal), out targetQuality, true),
            _ => item.name,
        };
        if (item.quality >= 0)
            targetQuality = item.quality;
        return true;
    }
}

public class InfoPartStarUpCostItem
{
    /// <summary>A part; or "__Bind__" for the part itself, "__BindMapping__" for its counterpart, "__BindMapping#Usage__" for that of one use.</summary>
    [XmlAttribute, IsNeeded] public string name = "";

    [XmlAttribute] public int quality = -1;
    [XmlAttribute] public int starRequire = -1;
}

[XmlRoot("InfoPartStarUpCostList")]
public class InfoPartStarUpCostList : VaelXmlDictionary_Item<InfoPartStarUpCost>;
