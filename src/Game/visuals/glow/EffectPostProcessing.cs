/// <summary>Beside a camera: lets the light of shots, flames and explosions spread, so that bright paint stays paint.</summary>
public sealed class EffectPostProcessing : EngineComponent, IImageFilter
{
    private static readonly List<Effect> _effects = [];

    /// <summary>As the options say.</summary>
    public static bool enableEffectPPOnly;

    public BloomSettings bloom = new() { threshold = 0.15f, intensity = 0.35f, steps = 6 };

    private readonly CommandBuffer _draws = new() { name = "VaelEffectPostProcessing" };

    static EffectPostProcessing() => GameLoop.onReset += () =>
    {
        _effects.Clear();
        enableEffectPPOnly = false;
    };

    /// <summary>Whether it shines is asked for each picture, because scripts may change it.</summary>
    public static void AddEffect(Effect s)
    {
        if (!_effects.Contains(s))
            _effects.Add(s);
    }

    public static void RemoveEffect(Effect s) => _effects.Remove(s);

    public void OnRenderImage(RenderTexture source, RenderTexture? destination)
    {
        Drawing.Copy(source, destination);
        if (!enableEffectPPOnly)
            return;

        _draws.Clear();
        foreach (var effect in _effects)
            if (effect.postProcess)
                effect.RenderPostprocess(_draws);
        Bloom.Add(_draws, source.size, destination, bloom);
    }
}
