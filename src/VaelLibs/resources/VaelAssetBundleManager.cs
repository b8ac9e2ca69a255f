using System.Collections;

/// <summary>
/// Knows the bundles of the player's folder and which asset lies in which of them. A bundle "ui~main.abb" is the folder "ui/main"
/// to the game.
/// </summary>
public partial class VaelAssetBundleManager : EngineComponent
{
    private static VaelAssetBundleManager? _instance;

    public readonly Dictionary<string, VaelAssetBundleInfo> bundleInfos = [];
    public readonly List<string> allSceneBundleNames = [];
    public readonly List<VaelSceneBundleInfo> sceneBundleLoaded = [];

    /// <summary>Made when first asked for; it knows nothing before <see cref="InitAsync"/>.</summary>
    public static VaelAssetBundleManager instance => _instance == null ? Create() : _instance;

    /// <summary>Whether the start has ended, well or not.</summary>
    public bool initialize { get; private set; }

    /// <summary>Whether it has failed.</summary>
    public bool error { get; private set; }

    /// <summary>The folder of the bundles.</summary>
    public string dataPath { get; private set; } = "";

    public static VaelAssetBundleManager Create(SceneObject? attachTo = null)
    {
        if (attachTo == null)
        {
            attachTo = new SceneObject(nameof(VaelAssetBundleManager));
            attachTo.KeepAcrossScenes();
        }

        return attachTo.Add<VaelAssetBundleManager>();
    }

    public override void Awake() => _instance = this;

    /// <summary>Reads the index and loads the basic bundles. Ask the result once a frame.</summary>
    /// <param name="onInitComplete">Is not called.</param>
    public VaelAsyncResourceWait InitAsync(Action? onInitComplete = null)
    {
        foreach (var old in bundleInfos.Values.Select(i => i.assetBundle).Concat(sceneBundleLoaded.Select(s => s.assetBundle)))
            old?.Close();
        dataPath = VaelURConfig.updatableResourcePath;
        initialize = false;
        error = false;
        allSceneBundleNames.Clear();
        sceneBundleLoaded.Clear();
        bundleInfos.Clear();
        ForgetAssets();

        var wait = new VaelAssetBundleInitWait();
        StartTask(Run(wait));
        return wait;
    }

    /// <summary>Nothing is kept that could be given back.</summary>
    public void Clear()
    {
    }

    private IEnumerator Run(VaelAssetBundleInitWait wait)
    {
        try
        {
            yield return LoadFromIndex(wait);
        }
        finally
        {
            // What has gone wrong is in the log. Whoever waits must hear the end of it.
            if (!wait.isDone)
                End(wait, isError: true);
        }
    }

    private IEnumerator LoadFromIndex(VaelAssetBundleInitWait wait)
    {
        var index = URIndex.FromFile(VaelURConfig.updatableResourceIndexPath);
        if (index is null)
        {
            VaelLog.Error("VaelAssetBundleManager, index file not found");
            yield break;
        }

        Register(index);
        foreach (var info in bundleInfos.Values.Where(i => i.type == VaelAssetBundleInfo.Type.Dynamic))
        {
            if (!File.Exists(PathOf(info) + VaelURConfig.assetBundleAssetsListFilePostfix))
            {
                VaelLog.Error("VaelAssetBundleManager, asset file not found:name=" + info.name);
                yield break;
            }

            RegisterAssets(info, File.ReadLines(PathOf(info) + VaelURConfig.assetBundleAssetsListFilePostfix));
        }

        VaelAssetBundleInfo[] basic = [.. bundleInfos.Values.Where(i => i.type == VaelAssetBundleInfo.Type.Basic)];
        VaelAssetBundleInfo[] scenes = [.. bundleInfos.Values.Where(i => i.type == VaelAssetBundleInfo.Type.SceneBasic)];
        wait.bundleCount = basic.Length + scenes.Length;
        foreach (var info in basic)
        {
            wait.messageImp = "Load " + info.name;
            yield return LoadBundleAsync(info);
            wait.curCount++;
        }

        foreach (var info in scenes)
        {
            wait.messageImp = "Load " + info.name;
            LoadSceneBundle(info);
            wait.curCount++;
            yield return null;
        }

        End(wait, isError: false);
    }

    private void End(VaelAssetBundleInitWait wait, bool isError)
    {
        wait.isErrorImp = error = isError;
        wait.isDoneImp = initialize = true;
    }

    private void Register(URIndex index)
    {
        foreach (var entry in index.entries)
        {
            if (!entry.isInside)
            {
                VaelLog.Warning($"VaelAssetBundleManager, {entry.name} is left out: it leads out of its folder");
                continue;
            }

            bundleInfos[entry.name] = new VaelAssetBundleInfo
            {
                name = entry.name,
                type = VaelAssetBundleExt.GetAssetBundleType(entry.ext),
                disableEncrypt = entry.disableTextEnc,
                dependencies = entry.dependencies,
            };
            if (VaelAssetBundleExt.IsSceneExtension(entry.ext))
                allSceneBundleNames.Add(entry.name);
        }

        var seen = new HashSet<VaelAssetBundleInfo>();
        foreach (var info in bundleInfos.Values)
            CutCircles(info, seen, []);
    }

    /// <summary>Two bundles that need each other would wait for each other for ever.</summary>
    private void CutCircles(VaelAssetBundleInfo info, HashSet<VaelAssetBundleInfo> seen, HashSet<VaelAssetBundleInfo> above)
    {
        if (!seen.Add(info))
            return;
        above.Add(info);
        info.dependencies = Array.FindAll(info.dependencies!, name => !bundleInfos.TryGetValue(name, out var other) || !above.Contains(other));
        foreach (var name in info.dependencies)
            if (bundleInfos.TryGetValue(name, out var other))
                CutCircles(other, seen, above);
        above.Remove(info);
    }
}
