/// <summary>All looks of one effect, by style.</summary>
public class EffectStyleSet
{
    private readonly Dictionary<string, EffectStyleList> _byStyle = [];

    [StandsIn] public EffectPlayMode mode;
    [StandsIn] public bool attachWithModelScale;
    [StandsIn] public int sortOrder = Const.SortingOrder_Effect;

    /// <summary>Type and name of the effect.</summary>
    public string fullname = "";

    /// <summary>It ends by itself, so that its objects can be used again.</summary>
    public bool recyclable => mode is EffectPlayMode.OneOff or EffectPlayMode.OneOffLoop;

    /// <param name="style">Empty for the default.</param>
    public void Add(string style, bool lowQuality, EffectStyle item)
    {
        if (!_byStyle.TryGetValue(style, out var list))
            _byStyle[style] = list = new EffectStyleList();
        list.Add(lowQuality, item);
    }

    /// <summary>The look in a style, or else in the default one.</summary>
    public EffectStyle? Get(string style, bool useLowQuality) =>
        (_byStyle.GetValueOrDefault(style) ?? _byStyle.GetValueOrDefault(""))?.Get(useLowQuality);
}

/// <summary>The looks of one effect in one style, of which each time another is shown.</summary>
public class EffectStyleList
{
    private readonly List<EffectStyle> _normal = [];
    private readonly List<EffectStyle> _lowQuality = [];

    public void Add(bool lowQuality, EffectStyle item) => (lowQuality ? _lowQuality : _normal).Add(item);

    public EffectStyle? Get(bool useLowQuality)
    {
        var list = useLowQuality && _lowQuality.Count > 0 ? _lowQuality : _normal;
        return list.Count switch
        {
            0 => null,
            1 => list[0],
            _ => list[ViewRandom.Range(0, list.Count)],
        };
    }
}
