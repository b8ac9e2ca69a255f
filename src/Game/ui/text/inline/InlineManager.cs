/// <summary>Knows all pictures that texts can show: the assets "Icon32_0", "Icon32_1" and so on.</summary>
public class InlineManager
{
    private readonly Dictionary<int, SpriteAsset> _assets = [];
    private readonly Dictionary<(int asset, string tag), SpriteInforGroup> _groups = [];

    static InlineManager() => GameLoop.onReset += () => instance = null;

    /// <summary>Null until the game has loaded its tables.</summary>
    public static InlineManager? instance { get; private set; }

    /// <param name="maxAssetId">The number of the last asset.</param>
    public static void Init(int maxAssetId)
    {
        instance = new InlineManager();
        instance.Load(maxAssetId);
    }

    public SpriteAsset? GetSpriteAsset(int id)
    {
        if (_assets.TryGetValue(id, out var asset))
            return asset;
        EngineLog.Error($"InlineManager2: id not found: {id}");
        return null;
    }

    public SpriteInforGroup? GetSpriteInforGroup(int id, string tag)
    {
        if (_groups.TryGetValue((id, tag), out var group))
            return group;
        if (GetSpriteAsset(id) != null)
            EngineLog.Error($"InlineManager2: tag not found: {tag}");
        return null;
    }

    /// <summary>For scripts that reset all managers; the pictures stay.</summary>
    public void Reset() { }

    private void Load(int maxAssetId)
    {
        for (var i = 0; i <= maxAssetId; i++)
            if (VaelResourceManager.instance.LoadAsset<SpriteAsset>("GUI/CommonIcon", $"InlineIcon/Icon32_{i}").Live() is { } asset)
                Add(asset);
        VaelLog.Debug2("InlineManager Initialize");
    }

    private void Add(SpriteAsset asset)
    {
        asset.MakeTexture();
        if (!_assets.TryAdd(asset.Id, asset))
            EngineLog.Error($"InlineManager2: duplicated asset id , id={asset.Id}");

        foreach (var group in asset.ListSpriteGroup)
            _groups.TryAdd((asset.Id, group.Tag), group);
    }
}
