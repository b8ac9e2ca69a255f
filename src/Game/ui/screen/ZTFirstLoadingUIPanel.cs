/// <summary>The screens of the start. They stay over the lobby until that is ready to be seen.</summary>
public class ZTFirstLoadingUIPanel : EngineComponent
{
    public static ZTFirstLoadingUIPanel? instance;

    /// <summary>Only seen while something is downloaded.</summary>
    public Text textDoNotQuitTips;

    /// <summary>Holds the panels of the start and what lies behind them.</summary>
    public SceneObject uiRoot;

    public static bool isShown => instance != null;

    /// <summary>Called by the lobby when it shows itself.</summary>
    public static void Close()
    {
        if (instance == null)
            return;
        instance.sceneObject.Destroy();
        instance = null;
    }

    public override void Awake()
    {
        textDoNotQuitTips.sceneObject.isActive = false;
        if (isShown)
        {
            sceneObject.Destroy();
            return;
        }

        instance = this;
        sceneObject.KeepAcrossScenes();
    }
}
