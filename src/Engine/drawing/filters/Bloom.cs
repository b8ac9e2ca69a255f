/// <summary>How strongly light spreads, and from what brightness on.</summary>
[Record]
public sealed class BloomSettings
{
    public float intensity = 0.55f;
    public float threshold = 0.7f;

    /// <summary>How far it spreads: each step doubles the way.</summary>
    public int steps = 5;
}

/// <summary>Lets the bright parts of the camera's picture shine beyond their edges.</summary>
public sealed class Bloom : EngineComponent, IImageFilter
{
    private static Material? _material;

    public BloomSettings settings = new();

    static Bloom() => GameLoop.onReset += () => _material = null;

    public void OnRenderImage(RenderTexture source, RenderTexture? destination)
    {
        Drawing.Copy(source, destination);
        Add(source, destination, settings);
    }

    /// <summary>Adds the glow of a few things, drawn again as the last camera saw them, to a picture of this size.</summary>
    public static void Add(CommandBuffer lights, Vector2 size, RenderTexture? destination, BloomSettings settings)
    {
        if (lights.count == 0)
            return;
        var (image, before) = (RenderTexture.Borrow((int)size.X, (int)size.Y), Drawing.active);
        Drawing.SetTarget(image);
        Drawing.Clear(Color.clear);
        lights.Run();
        Drawing.SetTarget(before);
        Add(image, destination, settings);
        RenderTexture.GiveBack(image);
    }

    /// <summary>Adds the glow of one picture to another, so that a few things can shine and the rest stay as they are.</summary>
    public static void Add(Texture lights, RenderTexture? destination, BloomSettings settings)
    {
        var material = _material ??= new Material("Filter/Bloom");
        material.SetFloat("_Threshold", settings.threshold);
        material.SetFloat("_Intensity", 1);

        using var levels = Scratch<RenderTexture>.Take();
        Texture from = lights;
        for (var i = 0; i < settings.steps; i++)
        {
            var smaller = RenderTexture.Borrow(from.width / 2, from.height / 2);
            Drawing.Copy(from, smaller, material, i == 0 ? 0 : 1);
            levels.list.Add(smaller);
            from = smaller;
        }

        for (var i = settings.steps - 1; i > 0; i--)
            Drawing.Copy(levels.list[i], levels.list[i - 1], material, 2);
        material.SetFloat("_Intensity", settings.intensity);
        if (levels.list.Count > 0)
            Drawing.Copy(levels.list[0], destination, material, 2);
        foreach (var level in levels.list)
            RenderTexture.GiveBack(level);
    }
}
