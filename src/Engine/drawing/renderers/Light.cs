/// <summary>A soft light around its object: engines, explosions, suns.</summary>
public sealed class Light : Renderer
{
    /// <summary>
    /// Shared by the lights without a material of their own; made at the first need and dropped on
    /// reset.
    /// </summary>
    private static Material? _glow;

    static Light() => GameLoop.onReset += () => _glow = null;

    public Color color { get; set; } = Color.white;
    public float intensity { get; set; } = 1;

    /// <summary>How far it reaches, in units.</summary>
    public float range { get; set; } = 100;

    public override void Draw(Batcher batch)
    {
        // Abs keeps -reach the lower corner when the object is mirrored. Only the X scale counts,
        // and rotation is left out, so the box stays square.
        var reach = new Vector2(range * Math.Abs(transform.worldScale.X));
        var place = transform.position;
        var glow = sharedMaterial ?? (_glow ??= new Material("Light"));
        batch.Add(1, Texture.white, glow).SetBox(Matrix3x2.CreateTranslation(place.X, place.Y), -reach, reach, TextureArea.whole,
            (color with { a = color.a * intensity }).Pack(isLight: true));
    }
}
