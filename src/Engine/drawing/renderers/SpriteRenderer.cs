/// <summary>Shows a picture of an atlas at its object's place.</summary>
public sealed class SpriteRenderer : Renderer
{
    private uint _packed = uint.MaxValue;

    public Sprite? sprite { get; set; }

    public Color color
    {
        get;
        set
        {
            field = value;
            Repack();
        }
    } = Color.white;

    /// <summary>Adds its light to what is below, as pictures of light always do.</summary>
    public bool isLight
    {
        get;
        set
        {
            field = value;
            Repack();
        }
    }

    public bool flipX { get; set; }
    public bool flipY { get; set; }

    /// <summary>An upright box around the picture in the world.</summary>
    public Bounds bounds
    {
        get
        {
            if (sprite.Live() is not { } shown)
                return new Bounds(transform.position, Vector3.Zero);
            var m = transform.localToWorld;
            var middle = Vector2.Transform((shown.low + shown.high) / 2 * flip, m);
            var half = new Vector2(
                Math.Abs(m.M11) * shown.size.X + Math.Abs(m.M21) * shown.size.Y,
                Math.Abs(m.M12) * shown.size.X + Math.Abs(m.M22) * shown.size.Y) / 2;
            return new Bounds(new Vector3(middle, transform.position.Z), new Vector3(half, 0));
        }
    }

    private Vector2 flip => new(flipX ? -1 : 1, flipY ? -1 : 1);

    public override void Draw(Batcher batch)
    {
        if (sprite is not { } shown || shown.isGone)
            return;
        var (low, high) = (shown.low, shown.high);
        if (flipX || flipY)
        {
            low *= flip;
            high *= flip;
        }

        var color = shown.isLight ? _packed & 0xffffff : _packed;
        batch.Add(1, shown.texture, sharedMaterial).SetBox(transform.localToWorld, low, high, shown.area, color);
    }

    private void Repack() => _packed = color.Pack(isLight);
}
