using System.Xml.Serialization;

/// <summary>All chests, and the rules of good luck beside them.</summary>
[XmlRoot("ChestList")]
public class ConfigChestList : VaelXmlDictionary_Item<ConfigChest>
{
    public static ConfigChestList _ = null!;
    public static ConfigChestGoodLuckList goodLuck = null!;

    public static bool Init() =>
        Tables.Load<ConfigChestList>("Data/Config", "Chest", table => _ = table, "ConfigChest")
        & Tables.Load<ConfigChestGoodLuckList>("Data/Config", "ChestGoodLuck", table => goodLuck = table, "ConfigChest");

    public static ConfigChest? Get(string name) => _.GetValueOrDefault(name);
    public static ConfigGoodLuckOpenChest? GetGoodLuck(string? name) => string.IsNullOrEmpty(name) ? null : goodLuck.GetValueOrDefault(name);
}

[XmlRoot("ChestGoodLuckList")]
public class ConfigChestGoodLuckList : VaelXmlDictionary_Item<ConfigGoodLuckOpenChest>;
