/// <summary>
/// Shows beside a ship what happens to it: a number for what it loses or gets back, a word for the rest. Hits that come close
/// together are told as one number, so that it can be read.
/// </summary>
public partial class BattleTextPopManager : VaelView
{
    // How much is shown: nothing, what matters, everything.
    public const int MODE_OFF = 0;
    public const int MODE_AUTO = 1;
    public const int MODE_ALL = 2;

    private const string Folder = "GlobalObject", Template = "BattleTextPopManager";
    private const float OwnScale = 0.75f, SmallScale = 0.6f, MinScale = 0.5f, CritScale = 1.2f;
    private const float MinPercent = 1, FullSizePercent = 10, MinShareOfAverage = 0.1f;

    /// <summary>Seconds in which hits on one ship add up.</summary>
    private const float BurstTime = 0.3f;

    /// <summary>From one word of a ship to the next, in units of the world.</summary>
    private const float LineHeight = 4;

    private const int MostLines = 4;

    private static readonly string?[] _numbers = new string[10001];

    public SceneObject templateNormal, templateBold;

    private readonly Dictionary<Unit, UnitItem> _unitItems = [];
    private readonly List<BattleTextPop> _shown = [];
    private readonly Spares<bool, BattleTextPop> _free = new();
    private int? _setMode;

    private static BattleTextPopManager? instance { get; set; }

    private int mode => _setMode ?? ZTOption.battleShowPopMode;

    /// <summary>Once in a process; it outlives the scenes.</summary>
    public static void Create(string prefabPath = Folder, string prefabName = Template)
    {
        if (instance != null)
            return;
        var template = VaelResourceManager.instance.LoadAsset<SceneObject>(prefabPath, prefabName).Live()
            ?? VaelResourceLoad.LoadAsset<SceneObject>($"{prefabPath}/{prefabName}");
        if (template == null)
        {
            VaelLog.Error("BattleTextPopManager prefab not found");
            return;
        }

        var made = template.Copy();
        made.name = Template;
        made.KeepAcrossScenes();
    }

    /// <summary>When a battle begins.</summary>
    public static void Init()
    {
        Create();
        UpdateMode();
        instance.Live()?._unitItems.Clear();
    }

    public static void SetMode(int mode)
    {
        if (instance != null)
            instance._setMode = mode;
    }

    /// <summary>Again as the player has chosen.</summary>
    public static void UpdateMode()
    {
        if (instance != null)
            instance._setMode = null;
    }

    /// <summary>When a battle is over, nothing of it hangs in the air.</summary>
    public static void FreeAll()
    {
        if (instance == null)
            return;
        for (var i = instance._shown.Count - 1; i >= 0; i--)
            instance._shown[i].Free();
        instance._unitItems.Clear();
    }

    public override void Awake()
    {
        instance = this;
        RegisterNsMessage(BattleRecordDispatcher.NS, BattleRecordMessage.MessageName);
    }

    public override void OnMessage(IVaelMessage message)
    {
        if (mode != MODE_OFF && GameState.isInBattleAndVisible && !Battle.isOver
            && message is BattleRecordMessage { showPopText: true } record && record.targetUnit != null)
            Tell(record, record.targetUnit);
    }

    internal static void Free(BattleTextPop pop)
    {
        if (instance == null)
            return;
        instance._shown.Remove(pop);
        instance._free.Add(pop.isBold, pop);
    }

    public static string NumberText(int amount) => amount switch
    {
        > 10_000_000 => $"{amount / 1_000_000}M",
        > 10_000 => $"{amount / 1000}K",
        < 0 => $"{amount}",
        _ => _numbers[amount] ??= $"{amount}",
    };

    private BattleTextPop Take(bool isBold)
    {
        if (!_free.TryTake(isBold, out var pop))
        {
            pop = (isBold ? templateBold : templateNormal).Copy(transform).Get<BattleTextPop>()!;
            pop.isBold = isBold;
        }

        _shown.Add(pop);
        pop.sceneObject.isActive = true;
        return pop;
    }

    /// <summary>A number that later hits may still change.</summary>
    private Shown ShowNumber(Unit unit, UnitItem item, int slot, string text, float scale, bool crit)
    {
        var pop = Take(crit);
        var turn = item.turn++;

        // Beside the hull, left and right in turn, where neither the ship nor the last number lies.
        var aside = Math.Min(unit.boundRadius, 10) * (turn % 2 == 0 ? 0.7f : -0.7f);
        var place = unit.position.Flat() + new Vector2(aside, ViewRandom.Range(-2f, 2f));
        pop.Show(place, text, ColorOf(slot, unit), scale * SizeOf(unit) * (crit ? CritScale : 1), crit, longTime: false, turn, 0.2f);

        // It comes from below, where the others have come from, and would cross them on its way to a place above.
        for (var line = 0; line < MostLines && MeetsNumber(pop); line++)
            pop.MoveTo(pop.place - new Vector2(0, Math.Sign(pop.rest.Y - pop.place.Y) * LineHeight));
        return new Shown(pop, pop.use);
    }

    /// <summary>Words stand behind the stern, each where it can be read.</summary>
    private void ShowWord(Unit unit, int slot, string text, float scale, bool longTime)
    {
        var back = -unit.up.Flat();
        var pop = Take(isBold: false);
        scale *= SizeOf(unit);
        var width = pop.WidthOf(text, scale);
        var place = KeptInSight(unit.position.Flat() + back * (unit.boundRadius * 1.1f + LineHeight), width);
        place = FreeLine(place, new Vector2(0, back.Y > 0 ? LineHeight : -LineHeight), width);
        pop.Show(place, text, ColorOf(slot, unit), scale, crit: false, longTime, turn: 0, spread: 0);
        pop.width = width;
    }

    /// <summary>The first one that lies under nothing: away from the ship, or over its hull when there is no room behind it.</summary>
    private Vector2 FreeLine(Vector2 place, Vector2 away, float width)
    {
        for (var line = 0; line < MostLines * 3; line++)
        {
            var next = place + away * (line < MostLines ? line : MostLines - 1 - line);
            if (!IsTaken(next, width))
                return next;
        }

        return place;
    }

    /// <summary>Words that the edge of the picture would cut move in.</summary>
    internal static Vector2 KeptInSight(Vector2 place, float width)
    {
        var camera = BattleCamera.cameraInstance.Live() ?? Camera.main;
        if (camera == null)
            return place;
        var (middle, half) = (camera.transform.position.X, camera.orthographicSize * camera.aspect);
        var room = Math.Max(0, half - width / 2);
        return Math.Abs(place.X - middle) > half + width / 2 ? place : place with { X = Math.Clamp(place.X, middle - room, middle + room) };
    }

    /// <summary>Ships that fight side by side have their numbers in the same place.</summary>
    private bool MeetsNumber(BattleTextPop pop)
    {
        foreach (var other in _shown)
        {
            if (other == pop || !other.shown || other.width > 0)
                continue;
            var (way, room) = (Vector2.Abs(other.rest - pop.rest), (other.numberSize + pop.numberSize) / 2);
            if (way.X < room.X + LineHeight / 2 && way.Y < room.Y * 0.9f)
                return true;
        }

        return false;
    }

    private bool IsTaken(Vector2 place, float width)
    {
        foreach (var pop in _shown)
            if (pop.shown && pop.width > 0 && Math.Abs(pop.place.X - place.X) < (pop.width + width) / 2 && Math.Abs(pop.place.Y - place.Y) < LineHeight * 0.95f)
                return true;
        var size = new Vector2(width, LineHeight * 0.8f);
        return BattleInGameUIManager.Covers(place, size) || BattleCardPopShowManager.Covers(place, size);
    }

    private UnitItem ItemOf(Unit unit)
    {
        if (!_unitItems.TryGetValue(unit, out var item))
            _unitItems.Add(unit, item = new UnitItem());
        return item;
    }

    private static float SizeOf(Unit unit) => unit.unitType switch
    {
        UnitType.Small => 0.6f,
        UnitType.Middle => 0.7f,
        UnitType.Large => 0.85f,
        _ => 1,
    };

    /// <summary>What is told of one ship.</summary>
    private sealed class UnitItem
    {
        public readonly Burst[] bursts = [.. Enumerable.Range(0, 8).Select(_ => new Burst())];
        public int turn;
    }

    /// <summary>One showing of a pop, which may already say something else elsewhere.</summary>
    private readonly record struct Shown(BattleTextPop? pop, int use)
    {
        public bool isThere => pop != null && pop.shown && pop.use == use;
    }

    /// <summary>Hits of one kind that come close together, and what all of them were like on average.</summary>
    private sealed class Burst
    {
        public int amount;
        public float start = -BurstTime * 2;
        public double total;
        public int count;
        public Shown number;
    }
}
