using System.Xml.Serialization;

/// <summary>What permissions and variables have in common: names of several pieces, of which masks choose some.</summary>
public abstract partial class PlayerGrantInfo<T> : WildcardInfo<T> where T : PlayerGrantInfo<T>
{
    public const string Reinforce = "Reinforce";

    /// <summary>"0.1.1" takes "a.b" out of "X.a.b", as the name of what the name is about.</summary>
    [XmlAttribute("relationMask")] public string? _relationMask;

    /// <summary>Takes the key of the effect out of the name, as <see cref="_relationMask"/> does.</summary>
    [XmlAttribute("effectMask")] public string? _effectMask;

    /// <summary>Stands before the key of the effect.</summary>
    [XmlAttribute] public string? effectPrefix;

    /// <summary>The player's device keeps the value, the server does not know it.</summary>
    [XmlAttribute] public bool localVirtual;

    /// <summary>The first piece of the name.</summary>
    [XmlIgnore] public string effectType = "";

    [XmlIgnore] public bool[]? relationMask, effectMask;

    /// <summary>It makes all of the player's fleet stronger.</summary>
    public bool isBattleReinforce => effectType == Reinforce;

    public override string GetRelationTargetName(string name) =>
        isRelation && relationMask is not null ? Choose(name, relationMask) : base.GetRelationTargetName(name);

    public string GetEffectKey(string name)
    {
        if (!isRelation)
            return name;
        var key = effectMask is null ? AfterPrefix(name) : Choose(name, effectMask);
        return string.IsNullOrEmpty(effectPrefix) ? key : $"{effectPrefix}.{key}";
    }

    protected override void OnLoaded()
    {
        relationMask = Mask(_relationMask);
        effectMask = Mask(_effectMask) ?? relationMask;
        if (localVirtual && isBattleReinforce)
            Complain("Reinforce can't be localVirtual", (T)this);
    }

    private static bool[]? Mask(string? text) => string.IsNullOrEmpty(text) ? null : [.. text.Split('.').Select(piece => piece == "1")];

    // Each piece but that of the last place keeps its dot, even when nothing follows. A name with too few pieces stands for itself.
    private static string Choose(string name, bool[] mask)
    {
        var pieces = name.Split('.');
        return pieces.Length < mask.Length ? name
            : string.Concat(mask.Index().Where(m => m.Item).Select(m => m.Index < mask.Length - 1 ? pieces[m.Index] + "." : pieces[m.Index]));
    }
}
