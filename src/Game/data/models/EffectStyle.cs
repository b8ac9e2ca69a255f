/// <summary>When and how long an effect plays.</summary>
public enum EffectPlayMode
{
    OneOff,
    OneOffLoop,
    PlayLoop,
    PlayOneTime,
    Always,
}

/// <summary>One look of an effect, with its sounds.</summary>
public class EffectStyle(EffectStyleSet set)
{
    /// <summary>The template, as folder and name; "NONE" or empty shows nothing and is silent.</summary>
    [StandsIn, HasAsset(typeof(SceneObject), "Model")] public string model = "";

    /// <summary>Only with a template: in place of the caller's colour, unless it is transparent.</summary>
    [StandsIn] public Color color;

    /// <summary>0 for the size of the template.</summary>
    [StandsIn] public float scale;

    [StandsIn, HasSound] public string? audio, audio2;
    [StandsIn] public float audioVolumeScale = 1;

    /// <summary>Share of the effect's duration after which it sounds.</summary>
    [StandsIn] public float audioDelayRatio;

    /// <summary>Seconds after which it sounds, where no share is given.</summary>
    [StandsIn] public float audioDelay;

    /// <summary>Seconds that an effect plays that ends by itself.</summary>
    [StandsIn] public float duration = 0.5f;

    private EngineObject? _template;

    public EffectStyleSet set { get; } = set;

    public EffectPlayMode mode => set.mode;
    public bool recyclable => set.recyclable;
    public int sortOrder => set.sortOrder;
    public bool attachWithModelScale => set.attachWithModelScale;

    /// <summary>Loaded when it is first shown; null for an effect that shows nothing.</summary>
    public EngineObject? protoType
    {
        get
        {
            if (_template == null && model != "")
                _template = InfoModel.LoadModelType(model);
            return _template;
        }
    }
}
