public enum ScaleMode
{
    /// <summary>As large as on a screen of the reference size.</summary>
    ScaleWithScreenSize,
    /// <summary>A fixed number of pixels for each unit.</summary>
    ConstantPixelSize,
}

/// <summary>Decides how large the units of a canvas are.</summary>
public sealed class CanvasScaler : EngineComponent
{
    public ScaleMode mode { get; set; }

    public Vector2 referenceSize { get; set; } = new(1080, 1920);

    /// <summary>0: the width of the screen counts, 1: its height, between: both.</summary>
    public float match { get; set; }

    /// <summary>For constant sizes.</summary>
    public float scaleFactor { get; set; } = 1;

    internal float Scale(Vector2 screen)
    {
        if (mode == ScaleMode.ConstantPixelSize)
            return Math.Max(scaleFactor, 0.01f);
        var ratio = screen / referenceSize;
        return MathF.Pow(ratio.X, 1 - match) * MathF.Pow(ratio.Y, match);
    }
}
