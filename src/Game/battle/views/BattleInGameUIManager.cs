/// <summary>Holds all that floats over the field: the bars of ships, and what their captains say.</summary>
public class BattleInGameUIManager : EngineComponent
{
    private const string Folder = "GUI/Prefab";

    /// <summary>From the upper edge to below the row of ships and the goal, with half a line.</summary>
    private const float GoalHeight = 260;

    public static BattleInGameUIManager? instance;

    public RectTransform rootHpBarPanel;

    /// <summary>What the captains of the player say, and those of the others.</summary>
    public BattleHeroWordPanel ownWords, otherWords;

    private CanvasGroup _shown = null!;
    private SceneObject? _hpBarPanel;

    public static void Say(BattleHeroWordInstance word)
    {
        if (instance != null)
            (word.unit.playerId == BattlePlayerId.PlayerId_MainPlayer ? instance.ownWords : instance.otherWords).Say(word);
    }

    public static BattleUIHpBar? CreateHpBarPanel() =>
        instance == null || instance._hpBarPanel == null ? null : instance._hpBarPanel.Copy(instance.rootHpBarPanel).Get<BattleUIHpBar>();

    /// <summary>Hides everything at once; it goes on unseen.</summary>
    public static void BattlefieldShow(bool show)
    {
        if (instance != null)
            instance._shown.alpha = show ? 1 : 0;
    }

    /// <summary>Whether bars, signs or the hand of cards lie over this place of the field.</summary>
    /// <param name="size">To all sides of the place, in the world.</param>
    internal static bool Covers(Vector2 place, Vector2 size)
    {
        if (instance == null)
            return false;
        var camera = BattleCameraController.Camera;
        var low = camera.WorldToScreen((place - size / 2).WithDepth(0)).Flat();
        var area = new Rect(low, camera.WorldToScreen((place + size / 2).WithDepth(0)).Flat() - low);
        var bars = instance.rootHpBarPanel;
        if (!BattleUIHpBar.IsInSight(area.center.Y, bars) || area.center.Y > Drawing.screenSize.Y - GoalHeight * bars.worldScale.Y)
            return true;
        if (instance.ownWords.Covers(area) || instance.otherWords.Covers(area) || UIBattleBuffIconMainPanel.Covers(area))
            return true;
        for (var i = 0; i < bars.childCount; i++)
            if (bars.Child(i).sceneObject.Get<BattleUIHpBar>()?.Covers(area) == true)
                return true;
        return false;
    }

    public static void Clear()
    {
        if (instance == null)
            return;
        for (var i = instance.rootHpBarPanel.childCount - 1; i >= 0; i--)
            instance.rootHpBarPanel.Child(i).sceneObject.Destroy();
        instance.ownWords.Clear();
        instance.otherWords.Clear();
    }

    public override void Awake()
    {
        instance = this;
        UnitAIActionIndicator_SelfMark.isCovered = static (place, size) => Covers(place, size) || BattleCardPopShowManager.Covers(place, size);
        _shown = sceneObject.Need<CanvasGroup>();
        _hpBarPanel = VaelResourceManager.instance.LoadAsset<SceneObject>(Folder, "BattleHpBarPanel");
    }
}
