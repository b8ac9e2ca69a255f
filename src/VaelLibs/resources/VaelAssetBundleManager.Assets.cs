/// <summary>Finding assets. Folders and names may be in capital or small letters; the bundle comes with the first use.</summary>
public partial class VaelAssetBundleManager
{
    /// <summary>By full path without ending.</summary>
    public readonly Dictionary<string, VaelAssetIndex> allFileInfos = [];

    /// <summary>By the folder that a bundle stands for; the assets keep the folders that they have inside the bundle.</summary>
    public readonly Dictionary<string, VirtualPathInfo> virBundleDirInfos = [];

    /// <summary>By the folder directly around the asset.</summary>
    public readonly Dictionary<string, VirtualPathInfo> virLeafDirInfos = [];

    /// <summary>A folder as the game sees it.</summary>
    public class VirtualPathInfo
    {
        public string dirPath = "";
        public List<VaelAssetBundleInfo> assetBundles = [];
        public Dictionary<string, VaelAssetIndex> assetIndexTable = [];
    }

    public EngineObject? LoadAssetSync(string path, string name, Type? type = null) => Load(Find(path, name), type, out _);
    public EngineObject? LoadAssetSync(string filePath, Type? type = null) => Load(Find(filePath), type, out _);
    public EngineObject? LoadAssetSync(string path, string name, out bool disableTextEnc, Type? type) => Load(Find(path, name), type, out disableTextEnc);
    public EngineObject? LoadAssetSync(string filePath, out bool disableTextEnc, Type? type) => Load(Find(filePath), type, out disableTextEnc);
    public T? LoadAssetSync<T>(string path, string name) where T : EngineObject => (T?)LoadAssetSync(path, name, typeof(T));
    public T? LoadAssetSync<T>(string filePath) where T : EngineObject => (T?)LoadAssetSync(filePath, typeof(T));

    /// <summary>The asset and whatever else its file holds; null when there is none.</summary>
    public EngineObject[]? LoadSubAssetsSync(string path, string name, out bool disableTextEnc, Type? type = null) =>
        LoadParts(Find(path, name), type, out disableTextEnc);

    /// <inheritdoc cref="LoadSubAssetsSync(string, string, out bool, Type?)"/>
    public EngineObject[]? LoadSubAssetsSync(string filePath, out bool disableTextEnc, Type? type = null) =>
        LoadParts(Find(filePath), type, out disableTextEnc);

    /// <inheritdoc cref="LoadSubAssetsSync(string, string, out bool, Type?)"/>
    public EngineObject[]? LoadSubAssetsSync(string path, string name, Type? type) => LoadParts(Find(path, name), type, out _);

    /// <inheritdoc cref="LoadSubAssetsSync(string, string, out bool, Type?)"/>
    public EngineObject[]? LoadSubAssetsSync(string path, Type? type) => LoadParts(Find(path), type, out _);

    /// <inheritdoc cref="LoadSubAssetsSync(string, string, out bool, Type?)"/>
    public T[]? LoadSubAssetsSync<T>(string path, string name) where T : EngineObject => LoadSubAssetsSync(path, name, typeof(T))?.Cast<T>().ToArray();

    /// <inheritdoc cref="LoadSubAssetsSync(string, string, out bool, Type?)"/>
    public T[]? LoadSubAssetsSync<T>(string filePath) where T : EngineObject => LoadSubAssetsSync(filePath, typeof(T))?.Cast<T>().ToArray();

    public void LoadAllAssetSync(string path, Action<EngineObject, bool> action, bool exclusionSubdirAsset) =>
        LoadAllAssetSync(path, action, exclusionSubdirAsset, typeof(EngineObject));

    /// <summary>Hands over everything of a type in the bundles of a folder, and whether its texts are stored in the clear.</summary>
    public void LoadAllAssetSync(string path, Action<EngineObject, bool> action, bool exclusionSubdirAsset, Type type)
    {
        if (!virBundleDirInfos.TryGetValue(path.ToLowerInvariant(), out var folder))
            return;
        foreach (var info in folder.assetBundles.ToArray())
        {
            if (Use(info, "LoadAllAssetSync") is not { } bundle)
                continue;
            foreach (var asset in exclusionSubdirAsset ? bundle.LoadAll("", type) : bundle.LoadAll(type))
            {
                if (folder.assetIndexTable.TryGetValue(asset.name.ToLowerInvariant(), out var index))
                    index.refCount++;
                action(asset, info.disableEncrypt);
            }
        }
    }

    /// <inheritdoc cref="LoadAllAssetSync(string, Action{EngineObject, bool}, bool, Type)"/>
    public void LoadAllAssetSync<T>(string path, Action<T, bool> action, bool exclusionSubdirAsset) where T : EngineObject =>
        LoadAllAssetSync(path, (asset, isClear) => action((T)asset, isClear), exclusionSubdirAsset, typeof(T));

    /// <summary>Loads a folder that lies inside a bundle, or is spread over several.</summary>
    public void LoadAllAssetSync2(string path, Action<EngineObject, bool> action, Type? type = null)
    {
        if (!virLeafDirInfos.TryGetValue(path.ToLowerInvariant(), out var folder))
            return;
        foreach (var index in folder.assetIndexTable.Values.ToArray())
        {
            var asset = Load(index, type, out var disableTextEnc);
            if (asset != null)
                action(asset, disableTextEnc);
        }
    }

    /// <inheritdoc cref="LoadAllAssetSync2(string, Action{EngineObject, bool}, Type?)"/>
    public void LoadAllAssetSync2<T>(string path, Action<T, bool> action) where T : EngineObject =>
        LoadAllAssetSync2(path, (asset, isClear) => action((T)asset, isClear), typeof(T));

    public void UnloadAssetSync(string path, string name) => Release(Find(path, name));
    public void UnloadAssetSync(string filePath) => Release(Find(filePath));

    internal StoredText? FindText(string path, string name)
    {
        var index = Find(path, name);
        var bundle = Open(index, out _);
        return bundle is null ? null : VaelAssetBundleLoad.Take(bundle, index!.pathInBundle, index.abInfo.textMode);
    }

    /// <summary>The texts directly in a folder.</summary>
    internal IEnumerable<StoredText> FindTexts(string path)
    {
        if (!virBundleDirInfos.TryGetValue(path.ToLowerInvariant(), out var folder))
            yield break;
        foreach (var info in folder.assetBundles.ToArray())
            if (Use(info, "LoadAllAssetSync") is { } bundle)
                foreach (var text in bundle.LoadAll<TextAsset>(""))
                    yield return new StoredText(text, info.textMode, bundle);
    }

    private static void Release(VaelAssetIndex? index)
    {
        if (index is { refCount: > 0 })
            index.refCount--;
    }

    /// <summary>A name may lead into a folder below, which has a bundle of its own.</summary>
    private VaelAssetIndex? Find(string path, string name) =>
        virBundleDirInfos.GetValueOrDefault(path.ToLowerInvariant())?.assetIndexTable.GetValueOrDefault(name.ToLowerInvariant()) ?? Find($"{path}/{name}");

    private VaelAssetIndex? Find(string filePath) => allFileInfos.GetValueOrDefault(filePath.ToLowerInvariant());

    private EngineObject? Load(VaelAssetIndex? index, Type? type, out bool disableTextEnc) =>
        Open(index, out disableTextEnc)?.Load(index!.pathInBundle, type ?? typeof(EngineObject));

    private EngineObject[]? LoadParts(VaelAssetIndex? index, Type? type, out bool disableTextEnc) =>
        Open(index, out disableTextEnc)?.LoadWithParts(index!.pathInBundle, type ?? typeof(EngineObject)) is { Count: > 0 } parts ? [.. parts] : null;

    private ResourceBundle? Open(VaelAssetIndex? index, out bool disableTextEnc)
    {
        disableTextEnc = index?.abInfo.disableEncrypt ?? false;
        if (index is null)
            return null;
        index.refCount++;
        return Use(index.abInfo, "CheckAndUseBundle");
    }

    /// <summary>The bundle, loaded if need be; null when that fails or is still going on.</summary>
    private ResourceBundle? Use(VaelAssetBundleInfo info, string caller)
    {
        if (info.state == VaelAssetBundleInfo.State.Loading)
            VaelLog.Warning($"VaelAssetBundleManager.{caller}, some async is loading {info.name}");
        if (info.state == VaelAssetBundleInfo.State.NoLoad)
            LoadBundle(info);
        return info.assetBundle;
    }

    private void ForgetAssets()
    {
        allFileInfos.Clear();
        virBundleDirInfos.Clear();
        virLeafDirInfos.Clear();
    }

    /// <summary>Where two bundles have an asset of the same path, the one registered last counts.</summary>
    private void RegisterAssets(VaelAssetBundleInfo info, IEnumerable<string> names)
    {
        var dot = info.name.IndexOf('.');
        var folder = FolderOf(virBundleDirInfos, (dot < 0 ? info.name : info.name[..dot]).Replace('~', '/'));
        if (!folder.assetBundles.Contains(info))
            folder.assetBundles.Add(info);

        foreach (var name in names)
        {
            var stem = name[..^VaelAssetBundleExt.Of(name).Length];
            var index = new VaelAssetIndex(name, $"{folder.dirPath}/{stem}", info);
            allFileInfos[index.virFullPath] = index;
            folder.assetIndexTable[stem] = index;
            var slash = index.virFullPath.LastIndexOf('/');
            FolderOf(virLeafDirInfos, index.virFullPath[..slash]).assetIndexTable[index.virFullPath[(slash + 1)..]] = index;
        }
    }

    private static VirtualPathInfo FolderOf(Dictionary<string, VirtualPathInfo> folders, string path)
    {
        if (!folders.TryGetValue(path, out var folder))
            folders[path] = folder = new VirtualPathInfo { dirPath = path };
        return folder;
    }
}
