public enum ImageFill { None, Horizontal, Vertical }

/// <summary>A drawing stretched over the object's rectangle; its fixed borders keep their size.</summary>
public sealed class Image : Graphic, ILayoutElement
{
    /// <summary>None shows a plain rectangle in the colour.</summary>
    public Sprite? sprite { get; set => Set(ref field, value, changesSize: true); }

    /// <summary>Shown in place of the drawing by the control that this belongs to.</summary>
    internal Sprite? substitute { get; set => Set(ref field, value); }

    /// <summary>Fits the drawing into the rectangle without distorting it.</summary>
    public bool keepsShape { get; set => Set(ref field, value); }

    public ImageFill fill { get; set => Set(ref field, value); }

    /// <summary>How much is shown, 0 to 1, from the left or from below.</summary>
    public float fillAmount { get; set => Set(ref field, Math.Clamp(value, 0, 1)); } = 1;

    /// <summary>Size of the fixed borders against that of the drawing.</summary>
    public float borderScale { get; set => Set(ref field, value); } = 1;

    public float Preferred(int axis) => sprite.Live() is { } shown ? shown.size[axis] : 0;

    protected override void Draw(Batcher batch, in Matrix3x2 place)
    {
        var target = rect!.rectangle;
        Rect? shown = fill == ImageFill.None ? null
            : new Rect(0, 0, fill == ImageFill.Horizontal ? fillAmount : 1, fill == ImageFill.Vertical ? fillAmount : 1);
        if ((substitute.Live() ?? sprite.Live()) is not { } drawing)
        {
            if (sprite is not null)
                return;
            var part = shown ?? new Rect(0, 0, 1, 1);
            var quad = batch.Add(1, Texture.white, material);
            quad.SetBox(place, target.min + part.min * target.size, target.min + part.max * target.size, TextureArea.whole, shownColor.Pack());
            return;
        }

        if (keepsShape && drawing.size is { X: > 0, Y: > 0 } size)
        {
            var fitted = size * Math.Min(target.width / size.X, target.height / size.Y);
            target = new Rect(target.center - fitted / 2, fitted);
        }

        batch.AddStretched(drawing, place, target, new SpriteInk(shownColor), material, shown, borderScale);
    }
}
