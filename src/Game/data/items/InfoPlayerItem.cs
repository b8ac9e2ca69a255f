using System.Xml.Serialization;

/// <summary>Something that a player has in amounts, such as fuel or a chest.</summary>
[XmlRoot("PlayerItem")]
public class InfoPlayerItem : PlayerValueInfo
{
    public static InfoPlayerItemList itemDict = [];
    public static Dictionary<int, InfoPlayerItem> itemDictById = [], scItemDictById = [];

    [XmlAttribute, HasText("PlayerItem", "PlayerItemDesc"), HasAsset(typeof(Sprite), "GUI/PlayerItemIcon")]
    [RefersTo(typeof(ConfigChest), when = nameof(category), value = "Chest")]
    public string name = "";
    [XmlAttribute] public int quality;
    [XmlAttribute] public float sort;
    [XmlAttribute] public bool autoHide;

    /// <summary>The most that a player can have of an item without a <see cref="storage"/>.</summary>
    [XmlAttribute] public int maxCount = 999999;

    [XmlAttribute] public string? usage, category;

    /// <summary>So much fuel is in a box.</summary>
    [XmlAttribute, HasForm(@"^\d+$", "60"), IsNeeded(when = nameof(name), value = PlayerItemName.FuelBox)] public string? usageParam;

    /// <summary>Where the item lies with others, and the room that one takes there.</summary>
    [XmlAttribute, IsInScript("login/Login", "stores")] public string storage = "";
    [XmlAttribute] public float volume = 1;

    /// <summary>Amounts are kept in hundredths.</summary>
    [XmlAttribute] public bool showWithPoint;

    [XmlAttribute] public string frameIcon = "";

    public static bool Init() => Load<InfoPlayerItemList, InfoPlayerItem>("PlayerItem", (all, normal, sc) =>
    {
        itemDict = all;
        itemDictById = normal;
        scItemDictById = sc;
    });

    public static InfoPlayerItem? Get(string name) => Tables.Find(itemDict, name, "InfoPlayerItem Get fail: ");
    public static InfoPlayerItem? Get(int id) => itemDictById.GetValueOrDefault(id);
    public static InfoPlayerItem? ScGet(int id) => scItemDictById.GetValueOrDefault(id);
}

[XmlRoot("PlayerItemList")]
public class InfoPlayerItemList : VaelXmlDictionary_Item<InfoPlayerItem>;
