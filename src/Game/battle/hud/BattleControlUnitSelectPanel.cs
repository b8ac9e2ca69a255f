/// <summary>The player's large ships. A touch commands another one.</summary>
public class BattleControlUnitSelectPanel : VaelView
{
    private static readonly string[] _messages = [BattleMessage.UnitPrepared, BattleMessage.UnitLeave, BattleMessage.BattleStart];

    /// <summary>The button of one ship.</summary>
    public SceneObject unitTemplate;

    /// <summary>Remembers that the player knows what becomes of his points.</summary>
    private const string Told = "CaptainTakesOver";

    private const int ManyPoints = 3, MostNames = 3;

    private readonly List<BattleUnitIconPanel> _icons = [];

    public override void Awake()
    {
        SetMessageNamespace(BattleMessage.NS);
        sceneObject.isActive = false;
    }

    public void Show()
    {
        if (sceneObject.isActive)
            return;
        sceneObject.isActive = true;
        RegisterMultiMessage(_messages);
        RebuildUnitButtonList();
    }

    public void Hide()
    {
        if (!sceneObject.isActive)
            return;
        RemoveMultiMessage(_messages);
        sceneObject.isActive = false;
    }

    public override void OnMessage(IVaelMessage message)
    {
        // Craft come and go all the time: a button that is being pressed must not vanish for them.
        if (message.body is not Unit unit || unit.isAssemblyUnit && unit.playerId == BattlePlayerId.PlayerId_MainPlayer)
            RebuildUnitButtonList();
    }

    public void RebuildUnitButtonList()
    {
        foreach (var icon in _icons)
            icon.sceneObject.Destroy();
        _icons.Clear();
        foreach (var ship in UnitManager.GetLargeUnits(BattlePlayerId.PlayerId_MainPlayer))
        {
            if (!ship.isAssemblyUnit || !ship.isAlive)
                continue;
            var icon = unitTemplate.Copy(transform).Get<BattleUnitIconPanel>()!;
            icon.Init(ship, Command);
            _icons.Add(icon);
        }

        // In the arena there are more of them, and no room for their names.
        foreach (var icon in _icons)
            icon.textName.sceneObject.isActive = _icons.Count <= MostNames;
    }

    /// <summary>Whoever saves points on one ship and takes another one learns once who spends them.</summary>
    private static void Command(Unit ship)
    {
        var isTold = VaelPerfBool.Create(Told, false);
        if (BattleHumanMainUnitSelect.mainUnit.Live() is { cardPoint: >= ManyPoints } last && last.aiLogic.IsInHumanControl() && !isTold)
        {
            isTold.Set(true);
            VaelMsgScrollManager.ShowMsg(VaelLocalization.FormatScene("BattleMsg", "CaptainTakesOver", BattleUnitIconPanel.NameOf(last)));
        }

        BattleHumanMainUnitSelect.ChangeMainUnit(ship);
    }
}
