/// <summary>The colours in which the layers of a drawing appear, ready for the corners.</summary>
public readonly struct SpriteInk
{
    private readonly uint _full, _faded;
    private readonly bool _isLight;

    /// <summary>Full colour for tinted layers; the others only fade with its alpha.</summary>
    public SpriteInk(Color color, bool isLight = false)
    {
        _full = color.Pack();
        _faded = new Color(1, 1, 1, color.a).Pack();
        _isLight = isLight;
    }

    public uint For(Sprite sprite, SpriteLayer layer)
    {
        var color = layer.isTinted || !sprite.hasTint ? _full : _faded;
        return layer.isLight || _isLight ? color & 0xffffff : color;
    }
}
