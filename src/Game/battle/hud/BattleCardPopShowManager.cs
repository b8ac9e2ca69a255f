/// <summary>Shows beside a ship which card it has just played.</summary>
public class BattleCardPopShowManager : VaelView
{
    private const float Distance = 7, Sideways = 5;

    /// <summary>On the screen, from the middle of a card that lies above or below its ship to the middle of the bars or signs that stand there.</summary>
    private const float SignsReach = 130;

    /// <summary>Half of a card with its name, in units of the world.</summary>
    private const float CardRadius = 6;

    /// <summary>More room than this around a card is no better.</summary>
    private const float RoomEnough = 4;

    /// <summary>From the edges of the screen to the middle of a card: the upper row, the switches and the hand stay free.</summary>
    private const float Left = 130, Right = 200, Below = 605, Above = 370;

    /// <summary>In degrees, where neither bars nor signs stand.</summary>
    private static readonly float[] _sides = [0, 180, 20, 160, -20, -160, 40, 140, -40, -140];

    private static readonly string[] _heard = [BattleCardTable.MessageName_BattleCardPlay, BattleCardPlayer.MessageName_CardPlayerChangeHuman];

    public static BattleCardPopShowManager? instance;

    private readonly Queue<BattleCardPopShowPanel> _panelPool = [];
    private readonly List<BattleCardPopShowPanel> _panels = [];
    private SceneObject _template = null!;

    public override void Awake()
    {
        instance = this;
        SetMessageNamespace(BattleMessage.NS);
        _template = VaelResourceManager.instance.LoadAsset<SceneObject>("GUI/Prefab", "BattleCardPopShowPanel")!;
    }

    public override void OnEnable() => RegisterMultiMessage(_heard);
    public override void OnDisable() => RemoveMultiMessage(_heard);

    public override void OnMessage(IVaelMessage message)
    {
        if (message.body is BattleCardTable.UnitCardChangeMessage { hideCardPlayShow: false, card: { } card } play && GameState.isBattleVisible)
            ShowCardPlayEffect(play.unit, card);

        // Whom the player takes over from its captain says so in this place.
        if (message.body is Unit taken)
            _panels.Find(panel => panel.IsOf(taken)).Live()?.Free();
    }

    public void ShowCardPlayEffect(Unit target, BattleCard card)
    {
        if (!Battle.isPlaying || !GameClient.isLoginOK)
            return;
        BattleCardPopShowPanel? panel = null;
        try
        {
            if (!_panelPool.TryDequeue(out panel))
            {
                panel = _template.Copy(transform).Get<BattleCardPopShowPanel>()!;
                _panels.Add(panel);
            }

            // Where there is no room at all, the last card of the ship gives way.
            var place = FindPlace(target);
            _panels.Find(other => other != panel && other.IsAt(target.position.Flat() + place, CardRadius)).Live()?.Free();
            panel.Show(card, target, place, _panelPool.Enqueue);
        }
        catch (Exception e)
        {
            // The card is played all the same, and others must hear of it.
            VaelLog.Error("BattleCardPlayShow.ShowCardPlayEffect Error : Card is null. ", e);
            _panels.Remove(panel!);
            panel.Live()?.sceneObject.Destroy();
            return;
        }

        // Who plays a card knows his ship, and the card may lie on the word that tells it.
        target.viewCtrl.Live()?.indicatorSet.CloseSelfMarkIndicator(target.aiLogic);
    }

    public bool IsShownBeside(Unit ship) => _panels.Exists(panel => panel.IsOf(ship));

    /// <summary>Whether a card or its name lies over this place.</summary>
    internal static bool Covers(Vector2 place, Vector2 size) =>
        instance.Live()?._panels.Exists(panel => panel.IsIn(place, size / 2 + new Vector2(CardRadius))) ?? false;

    public void Clear()
    {
        for (var i = transform.childCount - 1; i >= 0; i--)
            transform.Child(i).sceneObject.Destroy();
        _panels.Clear();
        _panelPool.Clear();
    }

    /// <summary>
    /// From the ship to its card: beside it, away from all others, or in a gap between them.
    /// Where there is none it lies on its own ship, never on the next one.
    /// </summary>
    public Vector2 FindPlace(Unit ship)
    {
        var seen = BattleCameraController.Camera.WorldToViewport(ship.position);
        var x = (ship.boundRadius + Distance) * (seen.X > 0.5f ? -1 : 1);
        var y = seen.Y > 0.5f ? -Sideways : Sideways;
        var worldHeight = 2 * BattleCameraController.Camera.orthographicSize;
        var far = ship.boundRadius * 1.15f + SignsReach * transform.worldScale.Y * worldHeight / Drawing.screenSize.Y;
        var (best, most) = (Vector2.Zero, -1f);
        foreach (var offset in (ReadOnlySpan<Vector2>)[new(x, y), new(-x, y), new(x, -y), new(-x, -y), new(0, -far), new(0, far)])
            if (RoomAt(ship, ship.position.Flat() + offset) is var room && room > most + 0.1f)
                (best, most) = (offset, room);
        return most > -1 ? best : FindGap(ship);
    }

    /// <summary>Ships are longer than wide: side by side they leave room, though the circles around them do not. No other ship is nearer.</summary>
    private Vector2 FindGap(Unit ship)
    {
        for (var far = CardRadius; far < ship.boundRadius + Distance; far++)
            foreach (var angle in _sides)
            {
                var offset = (Vector2.UnitX * far).Turned(angle);
                var place = ship.position.Flat() + offset;
                if (IsFree(place) && !TargetPick.OverlapCircle(place.WithDepth(0), CardRadius - 1, LayerManager.ALL_UNIT_HUGE_LAYER_MASH)
                    && !UnitManager.allUnits.Any(other => other.isLvLarge && other.isAlive && Vector2.Distance(other.position.Flat(), place) < far - 0.1f))
                    return offset;
            }
        return Vector2.Zero;
    }

    /// <summary>The ship or the camera has moved since: its card stays where nothing hides it, as long as the ship can be seen.</summary>
    public Vector3 Keep(Vector3 place, Vector3 ship)
    {
        var unit = transform.worldScale.Y;
        var (seen, at, screen) = (ship / unit, place / unit, Drawing.screenSize / unit);
        if (seen.X < 0 || seen.X > screen.X || seen.Y < 0 || seen.Y > screen.Y)
            return place;
        return new Vector3(Math.Clamp(at.X, Left, screen.X - Right), Math.Clamp(at.Y, Below, screen.Y - Above), place.Z / unit) * unit;
    }

    private float RoomAt(Unit ship, Vector2 place)
    {
        if (!IsFree(place))
            return float.MinValue;
        var room = RoomEnough;
        foreach (var other in UnitManager.allUnits)
            if (other != ship && other.isLvLarge && other.isAlive)
                room = Math.Min(room, Vector2.Distance(other.position.Flat(), place) - other.boundRadius - CardRadius);
        return room;
    }

    /// <summary>Of other cards, and of what lies around the battle.</summary>
    private bool IsFree(Vector2 place)
    {
        var unit = transform.worldScale.Y;
        var seen = BattleCameraController.Camera.WorldToScreen(place.WithDepth(0)) / unit;
        return seen.X > Left && seen.X < Drawing.screenSize.X / unit - Right && seen.Y > Below && seen.Y < Drawing.screenSize.Y / unit - Above
            && !_panels.Exists(panel => panel.IsAt(place, 2 * CardRadius));
    }
}
