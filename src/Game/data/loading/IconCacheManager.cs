/// <summary>Keeps the pictures that lists and grids ask for again and again. A missing one is looked for only once.</summary>
public class IconCacheManager
{
    private static readonly Dictionary<(string path, string file), Sprite?> _known = [];

    static IconCacheManager() => VaelResourceManager.onContentChange += _known.Clear;

    public static Sprite? GetIcon(string path, string file)
    {
        if (!_known.TryGetValue((path, file), out var icon))
            _known[(path, file)] = icon = VaelResourceManager.instance.LoadAsset<Sprite>(path, file);
        return icon;
    }
}
