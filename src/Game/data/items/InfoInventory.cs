using System.Xml.Serialization;

/// <summary>A single piece that a commander can own, such as a medal.</summary>
[XmlRoot("Inventory")]
public class InfoInventory
{
    private static InfoInventoryList? _all;

    [XmlAttribute, HasText("Inventory", "InventoryDesc")] public string name = "";
    [XmlAttribute, HasAsset(typeof(Sprite), "icons")] public string icon = "";
    [XmlAttribute] public int quality;

    /// <summary>Lower ones stand first.</summary>
    [XmlAttribute] public float sort;

    public static bool Init() => Tables.Load<InfoInventoryList>("Data/Define", "Inventory", all => _all = all, nameof(InfoInventoryList));

    /// <summary>Null for one that the table lacks. Whoever asks first reads the table.</summary>
    public static InfoInventory? Get(string name)
    {
        if (_all is null)
            Init();
        return _all?.GetValueOrDefault(name);
    }
}

[XmlRoot("InventoryList")]
public class InfoInventoryList : VaelXmlDictionary_Item<InfoInventory>;
