using System.Xml.Serialization;

/// <summary>Small pictures for texts by their names, such as "Money": each is one picture of a <see cref="SpriteAsset"/>.</summary>
[XmlRoot("InlineIcon")]
public class ConfigInlineIcon : VaelXmlDictionary_Item<ConfigInlineIcon.Item>
{
    public static ConfigInlineIcon? _;

    /// <summary>The largest number of an asset that the table uses.</summary>
    public static int maxId { get; set; }

    public static bool Init() => Tables.Load<ConfigInlineIcon>("Data/Config", "InlineIcon", table =>
    {
        _ = table;
        maxId = 0;
        foreach (var item in table.Values)
        {
            item.str = $"[{item.assetId}#{item.tag}]";
            maxId = Math.Max(maxId, item.assetId);
        }
    }, nameof(ConfigInlineIcon));

    /// <summary>What stands for the picture in a text; nothing for an unknown name.</summary>
    public static string Get(string name) => _ is not null && _.TryGetValue(name, out var item) ? item.str : "";

    public static bool GetTag(string name, out int assetId, out string tag)
    {
        assetId = 0;
        tag = "";
        if (_ is null || !_.TryGetValue(name, out var item))
            return false;
        assetId = item.assetId;
        tag = item.tag;
        return true;
    }

    public class Item
    {
        [XmlAttribute] public string name = "";

        /// <summary>The number of the asset.</summary>
        [XmlAttribute] public int assetId;

        [XmlAttribute] public string tag = "";

        /// <summary>The picture as texts write it: "[0#Money]".</summary>
        [XmlIgnore] public string str = "";
    }
}
