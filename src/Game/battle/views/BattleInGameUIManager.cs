/// <summary>Holds all that floats over the field: the bars of ships, and what their captains say.</summary>
public class BattleInGameUIManager : EngineComponent
{
    private const string Folder = "GUI/Prefab";

    public static BattleInGameUIManager? instance;

    public RectTransform rootHpBarPanel;
    public RectTransform rootHeroWordPanel;

    private CanvasGroup _shown = null!;
    private SceneObject? _heroWordPanel, _hpBarPanel;

    public static BattleHeroWordPanel? CreateHeroWordPanel()
    {
        if (instance == null || instance._heroWordPanel == null)
            return null;
        var panel = instance._heroWordPanel.Copy(instance.rootHeroWordPanel).Get<BattleHeroWordPanel>()!;
        panel.sceneObject.isActive = false;
        return panel;
    }

    public static BattleUIHpBar? CreateHpBarPanel() =>
        instance == null || instance._hpBarPanel == null ? null : instance._hpBarPanel.Copy(instance.rootHpBarPanel).Get<BattleUIHpBar>();

    /// <summary>Hides everything at once; it goes on unseen.</summary>
    public static void BattlefieldShow(bool show)
    {
        if (instance != null)
            instance._shown.alpha = show ? 1 : 0;
    }

    public static void Clear()
    {
        if (instance == null)
            return;
        foreach (var root in new[] { instance.rootHpBarPanel, instance.rootHeroWordPanel })
            for (var i = root.childCount - 1; i >= 0; i--)
                root.Child(i).sceneObject.Destroy();
    }

    public override void Awake()
    {
        instance = this;
        _shown = sceneObject.Need<CanvasGroup>();
        _heroWordPanel = VaelResourceManager.instance.LoadAsset<SceneObject>(Folder, "BattleHeroWordPanel");
        _hpBarPanel = VaelResourceManager.instance.LoadAsset<SceneObject>(Folder, "BattleHpBarPanel");
    }
}
