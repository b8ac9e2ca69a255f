// How collectables look and what they are called. What they have no text, picture or quality for, they take from the thing that they are about.
public partial class InfoPlayerCollection
{
    private const string Icons = "GUI/PlayerCollectionIcon";

    public static int GetQuality(string name)
    {
        var info = Get(name);
        return info.quality >= 0 ? info.quality : info.isRelation ? GenericObjectType.GetQuality(info.relation, info.GetRelationTargetName(name)) : 0;
    }

    public static string GetNameText(string name) => TextOf("PlayerCollection", name);
    public static string GetDescText(string name) => TextOf("PlayerCollectionDesc", name);

    /// <summary>For more than one of them.</summary>
    public static string GetNamesText(string name) => Written("PlayerCollections", name) ?? GetNameText(name);

    /// <summary>What stands for the picture in a text.</summary>
    public static string GetInlineIcon(string name) => ConfigInlineIcon.Get(name);

    public static Sprite? GetIcon(string name)
    {
        var info = Get(name);
        var own = TableIcons.Find(Icons, info.icon);
        if (own == null && info.isRelation)
            own = GenericObjectType.GetIcon(info.relation, info.GetRelationTargetName(name), useUnknownIfNoFound: false);
        return own != null ? own : TableIcons.First(Icons, name);
    }

    private static string TextOf(string type, string name) => Written(type, name) ?? VaelLocalization.GetCore(type, name);

    private static string? Written(string type, string name)
    {
        if (VaelLocalization.GetNullIfNull(VaelLocalization.Core, type, name) is { } own)
            return own;
        var info = Get(name);
        return info.isRelation && VaelLocalization.GetNullIfNull(VaelLocalization.Core, type, info.prefixType) is { } format
            ? VaelStringFormat.FormatOrPlain(format, GenericObjectType.GetNameText(info.relation, info.GetRelationTargetName(name)))
            : null;
    }
}
