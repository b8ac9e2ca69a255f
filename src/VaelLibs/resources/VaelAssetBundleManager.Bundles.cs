/*
 * Opens and closes bundle files and counts their users in refCount, while state tells whether a
 * file is closed, on its way or open. LoadBundle and LoadBundleAsync first load the dependencies,
 * then open the file and end in Take; UnloadBundle goes the same way back once the count reaches
 * zero. Scene bundles go through LoadSceneBundle instead, without counting, and are held in
 * sceneBundleLoaded. InitAsync has to fill bundleInfos first, since the lookups by name go through
 * it.
 */
using System.Collections;

/// <summary>Loading and unloading. A bundle stays as long as somebody uses it, and so does what it depends on.</summary>
public partial class VaelAssetBundleManager
{
    /// <summary>Null when the index has no such bundle.</summary>
    public VaelAssetBundleInfo? LoadAssetBundleManualSync(string name) => LoadByName(name, VaelAssetBundleInfo.Type.Manual);

    /// <inheritdoc cref="LoadAssetBundleManualSync"/>
    public VaelAssetBundleInfo? LoadAssetBundleExtendSync(string name) => LoadByName(name, VaelAssetBundleInfo.Type.Extend);

    /// <summary>
    /// Gives back one use, so it belongs to one successful load; the file closes only with the last
    /// use.
    /// </summary>
    public void UnloadAssetBundleManual(VaelAssetBundleInfo info) => UnloadBundle(info);

    /// <summary>The bundle of exactly this name, with its ending; null unless loaded.</summary>
    public ResourceBundle? GetABTest(string name) => bundleInfos.GetValueOrDefault(name)?.assetBundle;

    /// <summary>From now on the scenes of this bundle can be opened by name. False when there is none, or when it was loaded before.</summary>
    public bool LoadAssetBundleSceneManualSync(string name)
    {
        // allSceneBundleNames is asked first: it is filled together with bundleInfos, so the
        // indexer at the end finds its key. The name is matched as given, without the lowering
        // that LoadByName does.
        var fullName = name + VaelAssetBundleExt.sceneManual;
        return allSceneBundleNames.Contains(fullName) && !sceneBundleLoaded.Exists(s => s.name == fullName) && LoadSceneBundle(bundleInfos[fullName]);
    }

    public void UnloadAssetBundleSceneManual(string name)
    {
        var scene = sceneBundleLoaded.Find(s => s.name == name + VaelAssetBundleExt.sceneManual);
        if (scene is null)
            return;
        scene.assetBundle?.Close();
        sceneBundleLoaded.Remove(scene);
    }

    /// <summary>Reads those basic bundles again whose names contain one of these words. What was loaded from them is gone.</summary>
    public StepTask ReloadBasic(string[] nameTips) => new(Reload(nameTips));

    /// <summary>
    /// The info comes back even when its file could not be opened or is still loading; assetBundle
    /// is null then, and the caller has to look.
    /// </summary>
    private VaelAssetBundleInfo? LoadByName(string name, VaelAssetBundleInfo.Type type)
    {
        var info = bundleInfos.GetValueOrDefault(name.ToLowerInvariant() + VaelAssetBundleExt.GetExt(type));
        if (info is not null)
            LoadBundle(info);
        return info;
    }

    private string PathOf(VaelAssetBundleInfo info) => VaelPath.Inside(dataPath, info.name);

    private void LoadBundle(VaelAssetBundleInfo info)
    {
        // Counted before the state is looked at, so an open bundle gains a user without touching
        // its dependencies. If A needs B, two loads of A leave A at 2 and B at 1.
        info.refCount++;
        if (info.state == VaelAssetBundleInfo.State.Loading)
            VaelLog.Warning("VaelAssetBundleManager.LoadAssetBundleSync, some async is loading " + info.name);
        if (info.state != VaelAssetBundleInfo.State.NoLoad)
            return;

        // This recursion ends because CutCircles took the circles out of the dependencies when the
        // index was registered.
        foreach (var needed in DependenciesOf(info, "LoadAssetBundleSync"))
            LoadBundle(needed);
        Take(info, ResourceBundle.FromFile(PathOf(info)), "LoadAssetBundleSync");
    }

    private IEnumerator LoadBundleAsync(VaelAssetBundleInfo info)
    {
        info.refCount++;
        if (info.state != VaelAssetBundleInfo.State.NoLoad)
        {
            // The wait also ends when the other load fails; the state is NoLoad then and
            // assetBundle null.
            yield return new WaitUntil(() => info.state != VaelAssetBundleInfo.State.Loading);
            yield break;
        }

        // Set before the first yield, so that a request in a later frame waits instead of opening
        // the file a second time.
        info.state = VaelAssetBundleInfo.State.Loading;
        foreach (var needed in DependenciesOf(info, "LoadAssetBundleAsync"))
            yield return LoadBundleAsync(needed);
        var opening = ResourceBundle.FromFileAsync(PathOf(info));
        yield return opening;
        Take(info, opening.bundle, "LoadAssetBundleAsync");
    }

    /// <summary>A bundle that could not be opened counts as never loaded, so that a later use tries again.</summary>
    private void Take(VaelAssetBundleInfo info, ResourceBundle? bundle, string caller)
    {
        info.assetBundle = bundle;
        info.state = bundle is null ? VaelAssetBundleInfo.State.NoLoad : VaelAssetBundleInfo.State.Loaded;
        if (bundle is null)
        {
            VaelLog.Error($"VaelAssetBundleManager.{caller} load fail: {info.name}");
            // Drops the uses of everybody who was waiting too; an UnloadBundle by one of them then
            // does nothing. Each dependency loses the one use that this load took.
            info.refCount = 0;
            ReleaseDependencies(info);
        }
        else if (info.type == VaelAssetBundleInfo.Type.Basic)
        {
            // Dynamic bundles had their assets registered from list files at the start; those of a
            // basic bundle are known only once it is open.
            RegisterAssets(info, bundle.assetNames);
        }
    }

    private void UnloadBundle(VaelAssetBundleInfo info)
    {
        if (info.refCount == 0 || info.state == VaelAssetBundleInfo.State.NoLoad)
            return;
        info.refCount--;
        // From a count of 2 the first call stops here at 1, and the second goes on to close the
        // file.
        if (info.refCount > 0 || info.state != VaelAssetBundleInfo.State.Loaded)
            return;
        info.assetBundle?.Close();
        info.assetBundle = null;
        info.state = VaelAssetBundleInfo.State.NoLoad;
        ReleaseDependencies(info);
    }

    private void ReleaseDependencies(VaelAssetBundleInfo info)
    {
        foreach (var needed in DependenciesOf(info, "UnloadAssetBundle"))
            UnloadBundle(needed);
    }

    /// <summary>
    /// A name that the index lacks is warned about and skipped, and the work goes on with the
    /// others. The caller's name only serves the warning.
    /// </summary>
    private IEnumerable<VaelAssetBundleInfo> DependenciesOf(VaelAssetBundleInfo info, string caller)
    {
        foreach (var name in info.dependencies ?? [])
            if (bundleInfos.TryGetValue(name, out var needed))
                yield return needed;
            else
                VaelLog.Warning($"VaelAssetBundleManager.{caller}, AssetBundleInfo not found {name}");
    }

    /// <summary>
    /// False only when the file cannot be opened; a bundle without scenes is still kept and counts
    /// as loaded.
    /// </summary>
    private bool LoadSceneBundle(VaelAssetBundleInfo info)
    {
        var bundle = ResourceBundle.FromFile(PathOf(info));
        if (bundle is null)
        {
            VaelLog.Error("VaelAssetBundleManager, scene bundle load fail: " + info.name);
            return false;
        }

        if (!bundle.hasScenes)
            VaelLog.Warning($"VaelAssetBundleManager, a bunld is named as scene bunlde ({info.name}), but it holds no scenes");
        sceneBundleLoaded.Add(new VaelSceneBundleInfo { name = info.name, assetBundle = bundle });
        return true;
    }

    private IEnumerator Reload(string[] nameTips)
    {
        // Walks a copy, because entries added to bundleInfos during one of the yields would break
        // the enumeration.
        foreach (var info in bundleInfos.Values.ToArray())
        {
            if (info is not { type: VaelAssetBundleInfo.Type.Basic, assetBundle: { } old } || !Array.Exists(nameTips, info.name.Contains))
                continue;
            old.Close(withAssets: true);
            info.assetBundle = null;
            // Makes LoadBundleAsync wait and keeps UnloadBundle from closing anything meanwhile.
            // The refCount and the dependencies stay as they were.
            info.state = VaelAssetBundleInfo.State.Loading;
            var opening = ResourceBundle.FromFileAsync(PathOf(info));
            yield return opening;

            info.assetBundle = opening.bundle;
            info.state = opening.bundle is null ? VaelAssetBundleInfo.State.NoLoad : VaelAssetBundleInfo.State.Loaded;
            if (opening.bundle is null)
                VaelLog.Error("VaelAssetBundleManager.ReloadAssetBundleAsync load fail: " + info.name);
            yield return null;
        }
    }
}
