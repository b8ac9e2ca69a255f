/// <summary>Scripts look affixes up through any affix that they hold.</summary>
public static class ScriptAffixes
{
    public static List<InfoAffix> All(InfoAffix any, bool isActive = true) => InfoAffix.GetAll(isActive);
    public static InfoAffix[]? Package(InfoAffix any, string package) => InfoAffix.GetAffixPackage(package);
    public static InfoAffix[] ShowGroup(InfoAffix any, string showGroup) => InfoAffix.GetAffixShowGroup(showGroup);
}
