using System.Xml;

/// <summary>Which model stands for a name in each style.</summary>
public class DefineModelStyle
{
    private static Dictionary<string, ModelStyleSet>? _sets;

    public static bool Init() => Tables.LoadDoc<DefineModelStyle>("Data/Define", "ModelStyle", document =>
    {
        var sets = new Dictionary<string, ModelStyleSet>();
        foreach (XmlElement element in document.SelectNodes("ModelStyle/Name[@name]")!)
        {
            var name = element.GetAttribute("name");
            if (!sets.TryGetValue(name, out var set))
                sets[name] = set = new ModelStyleSet();
            foreach (var item in element.ChildNodes.OfType<XmlElement>().Where(e => e.Name == "Item"))
                set.Add(DocumentFields.Read(item, new ModelStyle()));
        }

        _sets = sets;
        Tables.SetNames(typeof(DefineModelStyle), sets.Keys, "Data/Define/ModelStyle.xml");
    });

    /// <summary>Other names are those of models.</summary>
    public static bool Has(string name) => _sets?.ContainsKey(name) == true;

    /// <summary>The model for a name in a style, or else in the default one.</summary>
    public static ModelStyle? Get(string style, string name) =>
        _sets is null ? null
        : _sets.TryGetValue(name, out var set) ? set.Get(style)
        : Tables.Missed<ModelStyle>($"<{style}><{name}> style no found");
}
