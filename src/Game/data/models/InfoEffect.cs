using System.Xml.Serialization;

/// <summary>How an effect keeps to the point at which it is played.</summary>
public enum ModelAttachMode
{
    /// <summary>Placed once.</summary>
    No,
    Follow,
    Attach,
}

/// <summary>An effect that a model plays by name.</summary>
[XmlRoot("Effect")]
public class InfoEffect
{
    [XmlAttribute] public string name = "";

    // Type and name in the table of effect styles.
    [XmlAttribute] public string effectType = "";
    [XmlAttribute, RefersTo(typeof(DefineEffectStyle), within = nameof(effectType))] public string effectName = "";

    [XmlAttribute] public string key = "";

    /// <summary>When the player of the effect is called back, as a share of its duration.</summary>
    [XmlAttribute] public float execTimePoint = 1;

    /// <summary>A point of the model; empty for its middle.</summary>
    [XmlAttribute] public string pointOn = "";

    [XmlAttribute] public ModelAttachMode attach;
    [XmlAttribute] public float requireDuration;

    /// <summary>Empty for the colour of the model.</summary>
    [XmlAttribute] public string color = "";

    [XmlAttribute] public float scale = -1;
    [XmlAttribute] public string childModel = "";
    [XmlAttribute] public bool lazyLoad;

    /// <summary>How the effect looks in a style; null with a warning for one that has no looks.</summary>
    public EffectStyle? GetEffectStyle(string style)
    {
        var found = DefineEffectStyle.Get(effectType, effectName, style);
        if (found is null)
            VaelLog.Warning($"InfoEffect: GetEffectStyle fail: {effectType}.{effectName}({style})");
        return found;
    }
}

[XmlRoot("EffectList")]
public class InfoEffectList : NamedList<InfoEffect>;
