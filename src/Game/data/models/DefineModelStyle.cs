using System.Xml;

/// <summary>Which model stands for a name in each style.</summary>
public class DefineModelStyle
{
    private static Dictionary<string, ModelStyleSet>? _sets;

    public static bool Init()
    {
        var sets = new Dictionary<string, ModelStyleSet>();
        if (!Tables.LoadDoc<DefineModelStyle>("Data/Define", "ModelStyle", "ModelStyle/Name[@name]/Item", item => Add(sets, item)))
            return false;
        _sets = sets;
        Tables.SetNames(typeof(DefineModelStyle), sets.Keys, "Data/Define/ModelStyle.xml");
        return true;
    }

    /// <summary>Other names are those of models.</summary>
    public static bool Has(string name) => _sets?.ContainsKey(name) == true;

    /// <summary>The model for a name in a style, or else in the default one.</summary>
    public static ModelStyle? Get(string style, string name) =>
        _sets is null ? null
        : _sets.TryGetValue(name, out var set) ? set.Get(style)
        : Tables.Missed<ModelStyle>($"<{style}><{name}> style no found");

    private static void Add(Dictionary<string, ModelStyleSet> sets, XmlElement item)
    {
        var style = DocumentFields.Read(item, new ModelStyle());
        var name = ((XmlElement)item.ParentNode!).GetAttribute("name");
        if (!sets.TryGetValue(name, out var set))
            sets[name] = set = new ModelStyleSet();
        set.Add(style);
    }
}
