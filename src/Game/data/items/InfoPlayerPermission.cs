using System.Xml.Serialization;

/// <summary>Something that the player may do or has unlocked, in an amount.</summary>
[XmlRoot("PlayerPermission")]
public partial class InfoPlayerPermission : PlayerGrantInfo<InfoPlayerPermission>
{
    // The kinds of permissions that the game itself asks for.
    public const string CustomUnitSkin = "CustomUnitSkin";
    public const string PartPackage = "PartPackage";
    public const string PartSingle = "PartSingle";
    public const string AffixPackage = "AffixPackage";
    public const string AffixNameKind = "AffixNameKind";
    public const string AffixSingle = "AffixSingle";
    public const string BuildingCreate = "BuildingCreate";
    public const string BuildingLevelMax = "BuildingLevelMax";
    public const string BuildingCountAdd = "BuildingCountAdd";
    public const string CustomUnitSlotLevel = "CustomUnitSlotLevel";
    public const string CustomUnitPartOpen = "CustomUnitPartOpen";
    public const string Forge = "Forge";

    /// <summary>Skins by unit.</summary>
    public static Dictionary<string, List<string>> allCustomUnitSkins = [];

    /// <summary>-1 for that of the thing that the permission is about.</summary>
    [XmlAttribute] public int quality = -1;

    /// <summary>A picture among those of permissions, or with its folder.</summary>
    [XmlAttribute] public string icon = "";

    public InfoPlayerPermission() => clientDisable = true;

    public static bool Init() => Tables.Load<InfoPlayerPermissionList>("Data/Define", "PlayerPermission", list =>
    {
        allCustomUnitSkins = [];
        Fill(list.playerPermissions);
    }, nameof(InfoPlayerPermission));

    public static InfoPlayerPermission? Get(string name) => Find(name) ?? Tables.Missed<InfoPlayerPermission>("InfoPlayerPermission Get fail:" + name);

    protected override void OnLoaded()
    {
        var pieces = name.Split('.');
        effectType = pieces[0];
        base.OnLoaded();

        relation = effectType switch { PartSingle => "Part", AffixSingle => "Affix", _ => relation };
        if (pieces is [CustomUnitSkin, var unit, var skin, ..] && !allCustomUnitSkins.TryAdd(unit, [skin]))
            allCustomUnitSkins[unit].Add(skin);
    }

    [XmlRoot("PlayerPermissionList")]
    public class InfoPlayerPermissionList
    {
        [XmlElement("PlayerPermission")] public List<InfoPlayerPermission> playerPermissions = [];
    }
}
