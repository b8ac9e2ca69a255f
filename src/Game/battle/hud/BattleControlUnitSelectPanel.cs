/// <summary>The player's large ships. A touch commands another one, here or on the field.</summary>
public class BattleControlUnitSelectPanel : VaelView
{
    private static readonly string[] _messages =
    [
        BattleMessage.UnitPrepared, BattleMessage.BattleStart, BattleCameraController.Message_ManualModeTouchBegin,
        BattleCameraController.Message_ManualModeTouchMove, BattleCameraController.Message_ManualModeTouchEnd,
    ];

    /// <summary>The button of one ship.</summary>
    public SceneObject unitTemplate;

    private const int MostNames = 3;
    private const float TapTime = 0.4f, TapWay = 12;

    private readonly List<BattleUnitIconPanel> _icons = [];

    /// <summary>On the field, as long as it may be a short touch; and until when.</summary>
    private KeptUnit _touched;
    private float _touchEnd;
    private Vector2 _touchPlace;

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
        if (message.name is BattleCameraController.Message_ManualModeTouchBegin or BattleCameraController.Message_ManualModeTouchMove
            or BattleCameraController.Message_ManualModeTouchEnd)
        {
            Touch(message.body as BattleCameraController.MessageBody_ManualMode);
            return;
        }

        if (message.name == BattleMessage.BattleStart)
        {
            foreach (var icon in _icons)
                icon.sceneObject.Destroy();
            _icons.Clear();
        }

        RebuildUnitButtonList();
    }

    /// <summary>A button stays where it is, even when its ship is lost: the player may be about to press the one beside it.</summary>
    public void RebuildUnitButtonList()
    {
        foreach (var ship in UnitManager.GetLargeUnits(BattlePlayerId.PlayerId_MainPlayer))
        {
            if (!ship.isAssemblyUnit || !ship.isAlive || _icons.Exists(icon => icon.unit == ship))
                continue;
            var icon = unitTemplate.Copy(transform).Get<BattleUnitIconPanel>()!;
            icon.Init(ship, BattleHumanMainUnitSelect.ChangeMainUnit);
            _icons.Add(icon);
        }

        // In the arena there are more of them, and no room for their names.
        foreach (var icon in _icons)
            icon.textName.sceneObject.isActive = _icons.Count <= MostNames;
    }

    /// <summary>A finger need not meet the hull: beside it will do. Craft that fly along have no cards: whoever touches one means the ship.</summary>
    private static Unit? OwnShipAt(Vector2 place)
    {
        var (nearest, best) = ((Unit?)null, float.PositiveInfinity);
        foreach (var ship in UnitManager.GetLargeUnits(BattlePlayerId.PlayerId_MainPlayer))
        {
            if (!ship.isAlive || !ship.isAssemblyUnit)
                continue;
            var way = ship.model.Live()?.mainCollider.Live()?.Contains(place) == true ? 0 : Vector2.Distance(ship.position.Flat(), place);
            if (way < Math.Min(best, ship.boundRadius))
                (nearest, best) = (ship, way);
        }

        return nearest;
    }

    /// <summary>A drag only moves the picture.</summary>
    private void Touch(BattleCameraController.MessageBody_ManualMode? finger)
    {
        if (finger is null)
        {
            if (EngineTime.unscaledTime >= _touchEnd)
                return;
            var ship = _touched.Live();
            if (ship == null || !ship.isAlive || ship == BattleHumanMainUnitSelect.mainUnit)
                return;
            ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
            BattleHumanMainUnitSelect.ChangeMainUnit(ship);
        }
        else if (finger is { deltaX: 0, deltaY: 0 })
        {
            _touchPlace = new Vector2(finger.posX, finger.posY);
            _touched = new KeptUnit(OwnShipAt(BattleCameraController.Camera.ScreenToWorld(new Vector3(_touchPlace, 0)).Flat()));
            _touchEnd = EngineTime.unscaledTime + TapTime;
        }
        else if (_touchEnd > 0 && Vector2.Distance(_touchPlace, new Vector2(finger.posX, finger.posY)) > TapWay)
            _touchEnd = 0;
    }
}
