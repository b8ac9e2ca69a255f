/// <summary>A texture that cameras and filters draw into.</summary>
public sealed class RenderTexture(int width, int height, TextureOptions options = TextureOptions.None)
    : Texture(Math.Max(1, width), Math.Max(1, height), options | TextureOptions.Target)
{
    private static readonly List<RenderTexture> _free = [];

    static RenderTexture() => GameLoop.onReset += _free.Clear;

    /// <summary>One of this size for a short use, with whatever was drawn into it last.</summary>
    public static RenderTexture Borrow(int width, int height, TextureOptions options = TextureOptions.None)
    {
        (width, height) = (Math.Max(1, width), Math.Max(1, height));
        var at = _free.FindLastIndex(t => t.width == width && t.height == height && t.options == (options | TextureOptions.Target));
        if (at < 0)
            return new RenderTexture(width, height, options) { name = "Borrowed" };
        var found = _free[at];
        _free.RemoveAt(at);
        return found;
    }

    public static void GiveBack(RenderTexture? texture)
    {
        if (texture != null && !_free.Contains(texture))
            _free.Add(texture);
    }

    /// <summary>After the window changed its size, old sizes are of no more use.</summary>
    internal static void FreeUnused()
    {
        foreach (var texture in _free)
            texture.Destroy();
        _free.Clear();
    }
}
