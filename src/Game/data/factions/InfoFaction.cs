using System.Xml.Serialization;

/// <summary>One side of a battle. Its colours stand with each style.</summary>
[XmlRoot("Faction")]
public class InfoFaction
{
    public const int FactionId_None = 0;
    public const int FactionId_Player = 1;
    public const int FactionId_DefaultEnemy = 2;
    public const int FactionId_Friend = 3;
    public const int FactionId_Other = 4;

    public static InfoFactionList factions = [];

    [XmlAttribute] public int id;

    /// <summary>Where no style is asked for, or one that has no colours for this side.</summary>
    [XmlAttribute, RefersTo(typeof(InfoStyle))] public string defaultStyle = "";

    public static bool Init() => Tables.Load<InfoFactionList>("Data/Define", "Faction", list =>
    {
        factions = list;
        Tables.SetNames(typeof(InfoFaction), list.Keys.Select(id => $"{id}"), "Data/Define/Faction.xml");
    });

    public static InfoFaction? Get(int id) => Tables.Find(factions, id, "InfoFaction Get fail, factionId=");

    public static string GetDefaultStyle(int id) => Get(id)?.defaultStyle ?? "";

    public static InfoFactionColorSchema? GetColorSchema(int factionId, string styleName) =>
        _GetStyleFactionColorSchema(styleName, factionId) ?? _GetStyleFactionColorSchema(Get(factionId)?.defaultStyle, factionId);

    public static InfoFactionColorSchema? _GetStyleFactionColorSchema(string? styleName, int factionId) =>
        string.IsNullOrEmpty(styleName) ? null : InfoStyle.Get(styleName)?.GetColorSchema(factionId);

    public static Color GetColor(int factionId, string style, string colorName, Color defaultColor) =>
        GetColorSchema(factionId, style)?.GetColor(colorName, defaultColor) ?? defaultColor;

    public static Color GetMainColor(int factionId, string style) => GetColor(factionId, style, "mainColor", Color.white);

    public static string GetStr(int factionId, string style, string valueName, string defaultValue) =>
        GetColorSchema(factionId, style)?.GetStr(valueName, defaultValue) ?? defaultValue;

    /// <summary>Which of its coloured pictures a ship shows.</summary>
    public static int GetColorSpriteIndex(int factionId, string style) => GetColorSchema(factionId, style)?.colorSpriteIndex ?? 0;
}

[XmlRoot("FactionList")]
public class InfoFactionList : VaelXmlDictionary_Id_Item<InfoFaction>;
