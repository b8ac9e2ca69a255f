/// <summary>The colours in which the layers of a drawing appear, ready for the corners.</summary>
public readonly struct SpriteInk(Color color, bool isLight = false)
{
    private readonly uint _full = color.Pack();

    /// <summary>Full colour for tinted layers; the others only fade with its alpha.</summary>
    public uint For(Sprite sprite, SpriteLayer layer)
    {
        var ink = layer.isTinted || !sprite.hasTint ? _full : (_full >> 24) * 0x01010101;
        return layer.isLight || isLight ? ink & 0xffffff : ink;
    }
}
