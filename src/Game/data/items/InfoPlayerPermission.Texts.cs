// How permissions look and what they are called.
public partial class InfoPlayerPermission
{
    private const string Icons = "GUI/PlayerPermissionIcon";

    /// <summary>Null for one that shows as an unknown thing.</summary>
    public Sprite? ownIcon => TableIcons.Find(Icons, icon).Live() ?? TableIcons.Find(Icons, prefixType);

    public static string GetNameText(string name, int amount = 0) => TextOf("PlayerPermission", name, amount);

    /// <summary>Of a package it names the parts.</summary>
    public static string GetDescText(string name, int amount = 0)
    {
        var text = TextOf("PlayerPermissionDesc", name, amount);
        return name.StartsWith(PartPackage + ".", StringComparison.Ordinal)
            ? $"{text}\n{string.Join(" · ", GetPackageParts(name).Select(part => PartDefine.GetNameText(part.name)))}"
            : text;
    }

    public static Sprite? GetIcon(string name) =>
        (Get(name)?.ownIcon).Live() ?? TableIcons.First(Icons);

    public static int GetQuality(string name)
    {
        if (Get(name) is not { } info)
            return 0;
        return info.quality >= 0 ? info.quality : info.isRelation ? GenericObjectType.GetQuality(info.relation, info.GetRelationTargetName(name)) : 0;
    }

    public static List<DataPart> GetPackageParts(string name)
    {
        var package = PackageOf(name);
        var parts = new List<DataPart>();
        PartDefine.TraversalEvent(definition =>
        {
            if (definition.package != package && "Tech." + definition.package != package)
                return;
            var part = new DataPart { name = definition.name, quality = Math.Max(0, definition.quality) };
            part.CalcMemoryData();
            parts.Add(part);
        });
        return parts;
    }

    public static List<InfoAffix> GetPackageAffixes(string name)
    {
        var package = PackageOf(name);
        return InfoAffix.GetAll(false).FindAll(affix => affix.package == package);
    }

    /// <summary>"Tech.Laser" for "PartPackage.Tech.Laser"; null for a name that ends in no package.</summary>
    private static string? PackageOf(string name) => name.Split('.') is [.., var group, { Length: > 0 } own] ? $"{group}.{own}" : null;

    private static string TextOf(string type, string name, int amount)
    {
        if (Get(name) is not { } info)
            return name;

        var pieces = name.Split('.');
        return info.effectType switch
        {
            Reinforce => info.ReinforceText(type, name, amount),
            BuildingCreate => VaelLocalization.GetCore("Building", pieces[1]),
            BuildingCountAdd or BuildingLevelMax => VaelLocalization.Format(VaelLocalization.Core, type, info.name,
                AttributeValueFmt.Highlight(VaelLocalization.GetCore("Building", pieces[1])), AttributeValueFmt.Highlight(pieces[2])),
            _ => (amount > 0 ? Filled(type, $"{name}-{amount}", "", amount) : null) ?? info.OrdinaryText(type, name, amount),
        };
    }
}
