/// <summary>Shows a drawing at its object's place.</summary>
public sealed class SpriteRenderer : Renderer, IColored
{
    [Kept] private SpriteInk _ink = new(Color.white);

    public Sprite? sprite { get; set; }

    /// <summary>Goes on the tinted layers of the drawing, or on all when none is; its alpha fades all.</summary>
    public Color color
    {
        get;
        set
        {
            field = value;
            Mix();
        }
    } = Color.white;

    /// <summary>On top of the colour's alpha, for whoever shows and hides whole ships: their lamps keep what they are at.</summary>
    public float opacity
    {
        get;
        set
        {
            field = value;
            Mix();
        }
    } = 1;

    /// <summary>Adds all of it to what is below, as if it were light.</summary>
    public bool isLight
    {
        get;
        set
        {
            field = value;
            Mix();
        }
    }

    public bool flipX { get; set; }
    public bool flipY { get; set; }

    /// <summary>An upright box around the drawing in the world.</summary>
    public Bounds bounds
    {
        get
        {
            if (sprite.Live() is not { } shown)
                return new Bounds(transform.position, Vector3.Zero);
            var m = Place();
            var middle = Vector2.Transform(shown.box.center, m);
            var half = new Vector2(
                Math.Abs(m.M11) * shown.size.X + Math.Abs(m.M21) * shown.size.Y,
                Math.Abs(m.M12) * shown.size.X + Math.Abs(m.M22) * shown.size.Y) / 2;
            return new Bounds(new Vector3(middle, transform.position.Z), new Vector3(half, 0));
        }
    }

    public override void Draw(Batcher batch)
    {
        if (opacity > 0 && sprite is { } shown && !shown.isGone)
            batch.Add(shown, Place(), _ink, sharedMaterial);
    }

    private void Mix() => _ink = new SpriteInk(color.WithAlpha(color.a * opacity), isLight);

    private Matrix3x2 Place()
    {
        var place = transform.localToWorld;
        return flipX || flipY ? Matrix3x2.CreateScale(flipX ? -1 : 1, flipY ? -1 : 1) * place : place;
    }
}
