/// <summary>What the player may find, build and use.</summary>
public class DataPlayerPermissionList
{
    private static readonly string[] _free = ["", "Basic", "__Basic__"];

    private readonly Dictionary<string, int> _amounts = [];

    public int this[string name]
    {
        get => _amounts.GetValueOrDefault(name);
        set => _amounts[name] = value;
    }

    public bool HasPartPackage(string package, string partName) => _free.Contains(package) || package switch
    {
        "Single" or "__Single__" => Has("PartSingle." + partName),
        _ => Has("PartPackage.Tech." + package),
    };

    public bool HasAffixPackage(InfoAffix affix) => _free.Contains(affix.package) || affix.package switch
    {
        "Single" or "__Single__" => Has("AffixSingle." + affix.id) || Has("AffixSingle." + affix.name),
        "NameKind" or "__NameKind__" => Has("AffixNameKind." + affix.nameKind),
        _ => Has("AffixPackage." + affix.package),
    };

    private bool Has(string permission) => this[permission] > 0;
}
