/// <summary>Looks into the bundles first, then into what came with the game.</summary>
public class VaelResourceManager_Updatable : VaelResourceManager
{
    /// <summary>
    /// Paths already warned about by LoadAll, so that each is named once in the life of this
    /// component.
    /// </summary>
    private readonly HashSet<string> _warned = [];

    /// <summary>
    /// Asked anew at each use, since a newly created bundle manager takes the place of the old one;
    /// the first use may create it.
    /// </summary>
    private static VaelAssetBundleManager bundles => VaelAssetBundleManager.instance;

    public override void Awake()
    {
        // The base makes this component the instance, so this call must stay.
        base.Awake();
        abLoader = new VaelAssetBundleLoader();
    }

    public override EngineObject? LoadAsset(string path, string file, Type type)
    {
        var asset = bundles.LoadAssetSync(path, file, type);
        if (asset == null)
            asset = Resources.Load(BuiltIn(path, file), type);

        // Pictures and sounds that come with the game have no folder of their own for this.
        return asset == null ? Resources.Load($"{path}/{file}", type) : asset;
    }

    /// <summary>
    /// The first source that has something wins, and the sources are not mixed: bundles, then the
    /// base resource folder, then the plain path.
    /// </summary>
    public override EngineObject[]? LoadSubAssets(string path, string file, Type type)
    {
        if (bundles.LoadSubAssetsSync(path, file, type) is { } bundled)
            return bundled;
        var parts = Resources.LoadWithParts(BuiltIn(path, file), type);
        if (parts.Count == 0)
            parts = Resources.LoadWithParts($"{path}/{file}", type);
        return parts.Count == 0 ? null : [.. parts];
    }

    public override byte[]? LoadLua(string path, string file)
    {
        var ending = VaelURConfig.luaBitCodeMode switch
        {
            VaelURConfig.luaBitCodeMode_BitCode32 => VaelURConfig.luaBitCode32FilePostfix,
            VaelURConfig.luaBitCodeMode_BitCode64 => VaelURConfig.luaBitCode64FilePostfix,
            _ => "",
        };
        // The ending is part of the name in both sources, so a script stored only as text is not
        // found while a compiled mode is set.
        var name = file + ending;

        // The mode has to follow the source: bundles and the base resource folder each have their
        // own setting, and decrypting with the wrong one would spoil the script.
        var (script, mode) = (bundles.FindText(path, name), VaelURConfig.luaFileEncMode);
        if (script is null)
        {
            script = VaelResourceLoad.Find(BuiltIn(path, name));
            mode = VaelURConfig.luaFileEncModeBaseResource;
        }

        if (script is not { } found)
        {
            VaelLog.Error("VaelResourceManager_Updatable, loadLua fail: " + name);
            return null;
        }

        // Compiled scripts are never encrypted.
        return ending == "" ? VaelFile.Decryption(found.Take(), mode) : found.Take();
    }

    public override VaelAssetBundleInfo? LoadAssetBundleManual(string name) => bundles.LoadAssetBundleManualSync(name);
    public override void UnloadAssetBundleManual(VaelAssetBundleInfo info) => bundles.UnloadAssetBundleManual(info);

    /// <summary>
    /// Unlike LoadAsset, this does not try the plain path as a third place.
    /// </summary>
    private protected override StoredText? FindText(string path, string file) =>
        bundles.FindText(path, file) ?? VaelResourceLoad.Find(BuiltIn(path, file), VaelURConfig.textFileEncModeBaseResource);

    /// <summary>
    /// The base class reads these before the built-in texts and lets a bundled record hide a
    /// built-in one of the same name.
    /// </summary>
    private protected override IEnumerable<StoredText> BundledTexts(string dirPath) => bundles.FindTexts(dirPath);

    private protected override IEnumerable<StoredText> BuiltInTexts(string dirPath) =>
        VaelResourceLoad.FindAll($"{VaelURConfig.baseResourceDirName}/{dirPath}", VaelURConfig.textFileEncModeBaseResource);

    private protected override void LoadAll(string path, Action<EngineObject> action, bool exclusionSubdirAsset, Type type, string caller)
    {
        // Names that the bundles have given. If they give "click" and the game came with "click"
        // and "hit", the action gets the bundled "click" and then the built-in "hit".
        var names = new HashSet<string>();
        bundles.LoadAllAssetSync(path, (asset, _) =>
        {
            names.Add(asset.name);
            action(asset);
        }, exclusionSubdirAsset, type);

        // Filtered into a list of its own first, because its count also decides on the warning.
        var builtIn = Resources.LoadAll(path, type).FindAll(asset => !names.Contains(asset.name));
        builtIn.ForEach(action);
        // The path is added last in the condition, so it is only marked when the warning is really
        // written.
        if (builtIn.Count > 0 && !exclusionSubdirAsset && _warned.Add(path))
            VaelLog.Warning($"VaelResourceManager_Updatable.{caller}: some asset is in base-resource and exclusionSubdirAsset is false, but resources is not "
                + "supported with exclusionSubdirAsset(false), please check bundle's asset and config. this warning is not appear next time. path=" + path);
    }

    private static string BuiltIn(string path, string file) => $"{VaelURConfig.baseResourceDirName}/{path}/{file}";
}
