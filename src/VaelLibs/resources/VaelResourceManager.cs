using System.Xml;

/// <summary>
/// Where all of the game's assets, texts, tables and scripts come from, by folder and name. One variant reads plain folders, for
/// development; the other one reads bundles first. What is not there is null.
/// </summary>
public abstract class VaelResourceManager : EngineComponent
{
    /// <summary>
    /// Other tables, scripts and texts may lie there now, as after an update. Whoever keeps something that he read of them registers here, in his
    /// static constructor, and forgets it.
    /// </summary>
    public static event Action? onContentChange;

    static VaelResourceManager() => GameLoop.onReset += ForgetContent;

    /// <summary>The one created last; null before the game's start has created any.</summary>
    public static VaelResourceManager instance { get; private set; } = null!;

    /// <summary>Reads what <see cref="LoadAssetBundleManual"/> gives; null where there are no bundles.</summary>
    public IVaelAssetBundleLoader? abLoader;

    public static VaelResourceManager Create_Resources(SceneObject? attachTo = null) => HostOr(attachTo).Add<VaelResourceManager_Resources>();

    /// <summary>Needs a <see cref="VaelAssetBundleManager"/> that has read its index.</summary>
    public static VaelResourceManager Create_Updatable(SceneObject? attachTo = null) => HostOr(attachTo).Add<VaelResourceManager_Updatable>();

    /// <summary>Lets all content be read anew.</summary>
    public static void ForgetContent() => onContentChange?.Invoke();

    public override void Awake() => instance = this;

    public abstract EngineObject? LoadAsset(string path, string file, Type type);

    /// <summary>The asset and whatever else its file holds, such as the pictures of a sheet.</summary>
    public abstract EngineObject[]? LoadSubAssets(string path, string file, Type type);

    /// <summary>A script, as text or compiled.</summary>
    public abstract byte[]? LoadLua(string path, string file);

    public abstract VaelAssetBundleInfo? LoadAssetBundleManual(string name);
    public abstract void UnloadAssetBundleManual(VaelAssetBundleInfo info);

    /// <summary>Gives the system back the memory of what nobody uses any more. Takes some 20 ms: for the end of a loading screen.</summary>
    public virtual void ClearMemory() => GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);

    public T? LoadAsset<T>(string path, string file) where T : EngineObject => (T?)LoadAsset(path, file, typeof(T));
    public SceneObject? LoadAsset_SceneObject(string path, string file) => LoadAsset<SceneObject>(path, file);
    public Sprite? LoadAsset_Sprite(string path, string file) => LoadAsset<Sprite>(path, file);
    public AudioClip? LoadAsset_AudioClip(string path, string file) => LoadAsset<AudioClip>(path, file);

    public T[]? LoadSubAssets<T>(string path, string file) where T : EngineObject =>
        LoadSubAssets(path, file, typeof(T)) is { } parts ? [.. parts.OfType<T>()] : null;

    public Sprite[]? LoadSubAssets_Sprite(string path, string file) => LoadSubAssets<Sprite>(path, file);

    /// <param name="postfix">Says what kind of text it is, for the reader of the call.</param>
    public string? LoadText(string path, string file, string postfix = "") => FindText(path, file)?.Read();

    public T? LoadXmlData<T>(string path, string file) => (T?)LoadXmlData(path, file, typeof(T));
    public object? LoadXmlData(string path, string file, Type type) => FindText(path, file)?.ReadRecord($"{path}/{file}", type);
    public XmlDocument? LoadXmlDoc(string path, string file) => FindText(path, file)?.ReadDocument();

    /// <summary>Hands over each record of a folder under its file's name; null for a file with mistakes.</summary>
    public void LoadAllXmlData<T>(string dirPath, Action<string, T?> action) => LoadAllXmlData(dirPath, (name, data) => action(name, (T?)data), typeof(T));

    public void LoadAllXmlData(string dirPath, Action<string, object?> action, Type type)
    {
        var bundled = new HashSet<string>();
        foreach (var text in BundledTexts(dirPath))
        {
            bundled.Add(text.name);
            action(text.name, text.ReadRecord($"{dirPath}/{text.name}", type));
        }

        foreach (var text in BuiltInTexts(dirPath))
            if (!bundled.Contains(text.name))
                action(text.name, text.ReadRecord($"{dirPath}/{text.name}", type));
    }

    /// <summary>The documents of a folder by name, without those that have mistakes.</summary>
    public Dictionary<string, XmlDocument> LoadAllXmlDoc(string dirPath)
    {
        var documents = new Dictionary<string, XmlDocument>();
        foreach (var text in BundledTexts(dirPath).Concat(BuiltInTexts(dirPath)))
            if (!documents.ContainsKey(text.name) && text.ReadDocument($"{dirPath}/{text.name}") is { } document)
                documents[text.name] = document;
        return documents;
    }

    /// <summary>Hands over every asset of a type in a folder.</summary>
    /// <param name="exclusionSubdirAsset">Leaves out the folders in it. Only bundles can give those.</param>
    public void LoadAll<T>(string path, Action<T> action, bool exclusionSubdirAsset) where T : EngineObject =>
        LoadAll(path, asset => action((T)asset), exclusionSubdirAsset, typeof(T), "LoadAll<T>");

    public void LoadAll(string path, Action<EngineObject> action, bool exclusionSubdirAsset, Type type) =>
        LoadAll(path, action, exclusionSubdirAsset, type, nameof(LoadAll));

    public void LoadAll_AudioClip(string path, Action<AudioClip> action, bool exclusionSubdirAsset) =>
        LoadAll(path, asset => action((AudioClip)asset), exclusionSubdirAsset, typeof(AudioClip), nameof(LoadAll_AudioClip));

    public void LoadAll_Sprite(string path, Action<Sprite> action, bool exclusionSubdirAsset) =>
        LoadAll(path, asset => action((Sprite)asset), exclusionSubdirAsset, typeof(Sprite), nameof(LoadAll_Sprite));

    /// <summary>Scenes of loaded bundles open by name like all others.</summary>
    public AsyncOperation LoadSceneAsync(string sceneName, LoadSceneMode mode) => Scenes.LoadAsync(sceneName, mode);

    public void LoadScene(string sceneName, LoadSceneMode mode) => Scenes.Load(sceneName, mode);

    private protected abstract StoredText? FindText(string path, string file);
    private protected abstract IEnumerable<StoredText> BuiltInTexts(string dirPath);
    private protected virtual IEnumerable<StoredText> BundledTexts(string dirPath) => [];

    /// <param name="caller">Named in warnings.</param>
    private protected abstract void LoadAll(string path, Action<EngineObject> action, bool exclusionSubdirAsset, Type type, string caller);

    private static SceneObject HostOr(SceneObject? attachTo)
    {
        if (attachTo != null)
            return attachTo;
        var host = new SceneObject(nameof(VaelResourceManager));
        host.KeepAcrossScenes();
        return host;
    }
}
