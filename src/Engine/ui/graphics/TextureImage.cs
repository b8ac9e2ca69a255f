/// <summary>Shows a texture, such as the picture of a camera, over the object's rectangle.</summary>
public sealed class TextureImage : Graphic
{
    public Texture? texture { get; set => Set(ref field, value); }

    /// <summary>The part that is shown, 0 to 1 from the lower left corner; beyond that it repeats.</summary>
    public Rect part { get; set => Set(ref field, value); } = new(0, 0, 1, 1);

    protected override void Draw(Batcher batch, in Matrix3x2 place)
    {
        var area = new TextureArea(part.x, 1 - part.max.Y, part.max.X, 1 - part.y);
        var target = rect!.rectangle;
        batch.Add(1, texture.Live() ?? Texture.white, material).SetBox(place, target.min, target.max, area, shownColor.Pack());
    }
}
