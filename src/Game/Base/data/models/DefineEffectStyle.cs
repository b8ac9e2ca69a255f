using System.Xml;

/// <summary>How each effect looks and sounds, in each style.</summary>
public class DefineEffectStyle
{
    /// <summary>The plain effect of a type. Callers may also ask for it as "Default".</summary>
    public const string EffectStyle_Default = "*";

    /// <summary>In place of a model: shows nothing.</summary>
    public const string EffectStyle_NoneModel = "NONE";

    private static Dictionary<(string type, string name), EffectStyleSet>? _effects;

    /// <summary>Simpler effects for slow devices, where there are any.</summary>
    public static bool useLowQuality;

    public static bool Init()
    {
        ApplyOption();
        return Tables.LoadDoc<DefineEffectStyle>("Data/Define", "EffectStyle", document =>
        {
            var effects = new Dictionary<(string, string), EffectStyleSet>();
            foreach (XmlElement type in document.SelectNodes("EffectStyle/Type[@type]")!)
                foreach (XmlElement item in type.SelectNodes("Item[@name]")!)
                    Add(effects, type, item);
            _effects = effects;
            Tables.SetNames(typeof(DefineEffectStyle), effects.Keys.Select(k => $"{k.Item1}@{k.Item2}"));
        });
    }

    public static void ApplyOption() => useLowQuality = DisplayEffectDetailOption.effectStyleUseLowQuality;

    /// <summary>The look of an effect in a style, or else in the default one.</summary>
    public static EffectStyle? Get(string type, string name, string style)
    {
        if (_effects is null)
            return null;
        if (name.Equals("Default", StringComparison.OrdinalIgnoreCase))
            name = EffectStyle_Default;
        return _effects.TryGetValue((type, name), out var set)
            ? set.Get(style, useLowQuality)
            : Tables.Missed<EffectStyle>($"<{style}><{type}><{name}> style no found");
    }

    private static void Add(Dictionary<(string, string), EffectStyleSet> effects, XmlElement type, XmlElement item)
    {
        var key = (type.GetAttribute("type"), item.GetAttribute("name"));
        if (!effects.TryGetValue(key, out var set))
            effects[key] = set = DocumentFields.Read(type, new EffectStyleSet { fullname = $"{key.Item1}@{key.Item2}" });

        var model = item.GetAttribute("model");
        // What shows nothing is silent too, whatever else is written there.
        var look = new EffectStyle(set);
        if (model is not ("" or EffectStyle_NoneModel))
            DocumentFields.Read(item, look).audioDelayRatio = Math.Clamp(look.audioDelayRatio, 0, 1);
        set.Add(item.GetAttribute("style"), VaelXmlUtils.ReadAttrBool(item, "lowQuality"), look);
    }
}
