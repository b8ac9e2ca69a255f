/// <summary>Reads the plain folders of the content, as it was written. For development.</summary>
public class VaelResourceManager_Resources : VaelResourceManager
{
    public override EngineObject? LoadAsset(string path, string file, Type type) => Resources.Load($"{path}/{file}", type);

    /// <summary>
    /// An empty result becomes null, so that callers have one sign for "not there".
    /// </summary>
    public override EngineObject[]? LoadSubAssets(string path, string file, Type type) =>
        Resources.LoadWithParts($"{path}/{file}", type) is { Count: > 0 } parts ? [.. parts] : null;

    /// <summary>
    /// Tries the path as given, then the same path below the base resource folder. The bytes go out
    /// without the decryption step of the updatable variant.
    /// </summary>
    public override byte[]? LoadLua(string path, string file) =>
        (FindText(path, file) ?? FindText($"{VaelURConfig.baseResourceDirName}/{path}", file))?.Take();

    /// <summary>
    /// Callers have to expect null here, and abLoader stays null in this variant as well.
    /// </summary>
    public override VaelAssetBundleInfo? LoadAssetBundleManual(string name)
    {
        VaelLog.Warning($"VaelResourceManager_Resources.LoadAssetBundleManual:  not supported : {name}");
        return null;
    }

    public override void UnloadAssetBundleManual(VaelAssetBundleInfo info) =>
        VaelLog.Warning("VaelResourceManager_Resources.UnloadAssetBundleManual:  not supported");

    /// <summary>
    /// Passes no encryption mode, so the default None applies.
    /// </summary>
    private protected override StoredText? FindText(string path, string file) => VaelResourceLoad.Find($"{path}/{file}");
    /// <summary>
    /// BundledTexts is not overridden here, so the texts of a folder come from this method alone.
    /// </summary>
    private protected override IEnumerable<StoredText> BuiltInTexts(string dirPath) => VaelResourceLoad.FindAll(dirPath);

    private protected override void LoadAll(string path, Action<EngineObject> action, bool exclusionSubdirAsset, Type type, string caller)
    {
        // The assets are handed over whatever exclusionSubdirAsset says; false only adds the
        // warning.
        Resources.LoadAll(path, type).ForEach(action);
        if (!exclusionSubdirAsset)
            VaelLog.Warning($"VaelResourceManager_Resources.{caller}: exclusionSubdirAsset==false is not supported: {path}");
    }
}
