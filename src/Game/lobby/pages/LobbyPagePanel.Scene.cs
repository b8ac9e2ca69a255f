using System.Collections;

// Pages whose world is a scene of its own, named like the page.
public partial class LobbyPagePanel
{
    public bool isSceneLoad;

    /// <summary>The scene stays when the page hides.</summary>
    public bool keepSceneLoaded;

    public bool preloadSceneOnBooting;

    private bool _sceneLoaded;

    internal bool needLoad => isSceneLoad && !_sceneLoaded;

    /// <summary>Loads the scene while the mask closes, and goes on when both are done.</summary>
    public virtual IEnumerator LoadScene(float delay, Action onLoadCompleteAndSwitchHidden)
    {
        yield return new WaitRealSeconds(delay);
        var loading = VaelResourceManager.instance.LoadSceneAsync(name, LoadSceneMode.Additive);
        while (!loading.isDone || !LobbyPageManager.instance!.switchHidden)
            yield return null;
        VaelLog.Debug("LobbyPagePanel: Page scene load complete: " + name);
        Enter();
        onLoadCompleteAndSwitchHidden();
    }

    public virtual IEnumerator PreloadSceneOnBoot()
    {
        var loading = VaelResourceManager.instance.LoadSceneAsync(name, LoadSceneMode.Additive);
        while (!loading.isDone)
            yield return null;
        Enter();
        VaelLog.Debug("LobbyPagePanel: Page scene preload on boot complete: " + name);
        goWorldObject.Live()?.isActive = false;
    }

    /// <summary>The scene of the page is there.</summary>
    public virtual void ApplyFromBridge(LobbyPageSceneBridge bridge)
    {
        goWorldObject = bridge.goWorldObject;
        _script?.Call(nameof(ApplyFromBridge), bridge, bridge.goWorldObject);
    }

    /// <summary>Without its scene the page is there all the same, and so is the way back.</summary>
    private void Enter()
    {
        if (Scenes.Find(name) is not { } scene)
            return;
        _sceneLoaded = true;
        if (scene.rootObjects.Select(root => root.Get<LobbyPageSceneBridge>()).FirstOrDefault(b => b != null).Live() is { } bridge)
            ApplyFromBridge(bridge);
        else
            VaelLog.Error("LobbyPagePanel: cannot found bridge from sub-scene:" + name);
    }

    private void HideWorld()
    {
        if (!isSceneLoad || keepSceneLoaded)
        {
            goWorldObject.Live()?.isActive = false;
        }
        else if (_sceneLoaded)
        {
            Scenes.Unload(name);
            goWorldObject = null;
            _sceneLoaded = false;
        }
    }
}

/// <summary>Stands at the root of a page's own scene and hands the page what lies there.</summary>
public class LobbyPageSceneBridge : EngineComponent
{
    public SceneObject goWorldObject;
}
