/// <summary>A texture that cameras and filters draw into.</summary>
public sealed class RenderTexture(int width, int height, TextureOptions options = TextureOptions.None)
    : Texture(Math.Max(1, width), Math.Max(1, height), options | TextureOptions.Target)
{
    private static readonly List<RenderTexture> _free = [];

    static RenderTexture() => GameLoop.onReset += _free.Clear;

    /// <summary>One of this size for a short use, with whatever was drawn into it last.</summary>
    public static RenderTexture Borrow(int width, int height, TextureOptions options = TextureOptions.None)
    {
        width = Math.Max(1, width);
        height = Math.Max(1, height);
        options |= TextureOptions.Target;
        for (var i = _free.Count - 1; i >= 0; i--)
            if (_free[i] is var free && free.width == width && free.height == height && free.options == options)
            {
                _free.RemoveAt(i);
                return free;
            }

        return new RenderTexture(width, height, options) { name = "Borrowed" };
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
