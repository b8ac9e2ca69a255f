/// <summary>
/// Anything that the tables define, in one text: "Part.WH_RailGun", "Skill.Overdrive". Gives its name, quality and picture
/// to whoever does not care about its kind.
/// </summary>
public static class GenericObjectType
{
    public const string PlayerCollection = "PlayerCollection";
    public const string PlayerItem = "PlayerItem";
    public const string Characteristic = "Characteristic";
    public const string Skill = "Skill";
    public const string Buff = "Buff";
    public const string Reinforce = "Reinforce";
    public const string Part = "Part";
    public const string PartPackage = "PartPackage";
    public const string Affix = "Affix";
    public const string AffixPackge = "AffixPackage";
    public const string Shop = "Shop";
    public const string Forge = "Forge";
    public const string TechTree = "TechTree";
    public const string Building = "Building";
    public const string EntryGuide = "Entry.Guide";

    // Short words for the same.
    public const string PlayerCollection2 = "Collection";
    public const string PlayerItem2 = "Item";
    public const string Characteristic2 = "Char";

    /// <summary>The full word for a type; empty for a word that is none.</summary>
    public static string _CheckType(string? type) => type switch
    {
        PlayerCollection2 => PlayerCollection,
        PlayerItem2 => PlayerItem,
        Characteristic2 => Characteristic,
        PlayerCollection or PlayerItem or Characteristic or Skill or Buff or Reinforce or Part or PartPackage or Affix or AffixPackge
            or Shop or Forge or TechTree or Building or EntryGuide => type,
        _ => "",
    };

    public static bool _ParseType(string fullname, out string type, out string name)
    {
        var dot = fullname.IndexOf('.');
        (type, name) = dot < 0 ? ("", fullname) : (_CheckType(fullname[..dot]), fullname[(dot + 1)..]);
        return type != "";
    }

    public static int GetQuality(string fullname) => _ParseType(fullname, out var type, out var name) ? GetQuality(type, name) : 0;

    /// <summary>Only parts have one. It is 1 for those that get theirs when they are made.</summary>
    public static int GetQuality(string type, string name) =>
        _CheckType(type) != Part ? 0 : PartDefine.GetQuality(name, out var isRandomDefine) is var quality && isRandomDefine ? 1 : quality;

    public static string GetNameText(string fullname) => _ParseType(fullname, out var type, out var name) ? GetNameText(type, name) : fullname;

    public static string GetNameText(string type, string name) => _CheckType(type) switch
    {
        "" => $"{type}.{name}",
        Part => PartDefine.GetNameText(name),
        Affix => InfoAffix.Get(name)?.GetNameText() ?? name,
        // A formula is called after what it makes.
        Forge => name.Split('.') switch
        {
            [_, PlayerItem, var item, ..] => VaelLocalization.GetCore(PlayerItem, item),
            [_, var kind, var collection, ..] => VaelLocalization.GetCore(PlayerCollection, $"{kind}.{collection}"),
            _ => name,
        },
        var known => VaelLocalization.GetNullIfNull(VaelLocalization.Core, known, name) ?? $"{known}.{name}",
    };

    public static Sprite? GetIcon(string fullname, bool useUnknownIfNoFound) =>
        _ParseType(fullname, out var type, out var name) ? GetIcon(type, name, useUnknownIfNoFound)
        : useUnknownIfNoFound ? TableIcons.Find("GUI/PartIcon", "Unknown") : null;

    /// <summary>Only parts have one.</summary>
    public static Sprite? GetIcon(string type, string name, bool useUnknownIfNoFound)
    {
        var icon = _CheckType(type) == Part ? PartDefine.GetIcon(name) : "";
        return useUnknownIfNoFound ? TableIcons.First("GUI/PartIcon", icon) : TableIcons.Find("GUI/PartIcon", icon);
    }
}
