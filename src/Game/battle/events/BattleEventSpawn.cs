/// <summary>
/// Units of the enemy that stand at one place. They come while the battle loads if that is near, else when the player's large ships
/// come near; what is ready-made may wait there until something wakes it.
/// </summary>
public abstract class BattleEventSpawn : BattleEvent
{
    protected const int Side = BattlePlayerId.PlayerId_DefaultEnemy;

    private const float LazyDistance = 180, SecondsBetweenLooks = 0.25f;

    protected string name = "";
    protected string? style;
    protected Vector3 position;
    protected float faceAngle;
    protected int unitLevel, unitStar;

    /// <summary>Not made before the player comes near.</summary>
    protected bool lazy = true;

    /// <summary>How near the player wakes those that sleep. Without it other events do. Set before the text is read, which may have a slip.</summary>
    protected float? wakeDistance;

    private readonly VaelParamDictionary _params = new();
    private float _timer;
    private readonly List<string?> _read = [];

    /// <summary>Those that stand there but are not in play yet. Null once they are.</summary>
    private IReadOnlyList<Unit>? _asleep;

    protected bool isCreated { get; private set; }

    /// <summary>Its name where its text cannot be read.</summary>
    protected virtual string loggedAs => GetType().Name;

    public override bool IsComplete() => isCreated && _asleep == null;

    public override bool OnBattlePrecreate()
    {
        if (MayCreate() && (!lazy || position.LengthSquared() < LazyDistance * LazyDistance))
            Create();
        return true;
    }

    public override void OnBattleUpdate()
    {
        if (!isCreated && MayCreate() && IsPlayerWithin(LazyDistance, SecondsBetweenLooks))
            Create();
        if (_asleep != null && (wakeDistance is { } near ? IsPlayerWithin(near, 0.1f) : isPreConditionComplete))
            Wake();
    }

    protected override void OnNew(string param, int unitLevel, int unitStar)
    {
        this.unitLevel = unitLevel;
        this.unitStar = unitStar;
        try
        {
            _params.ReadStringParam(param);
            Read();
        }
        catch (Exception e)
        {
            VaelLog.Error($"{loggedAs}.New parse param error[{_read.Count + 1}]: param={param} , err=", e);
            return;
        }

        foreach (var key in _params.Keys.Where(k => !char.IsDigit(k.FirstOrDefault()) && !_read.Contains(k)))
            VaelLog.Error($"{GetType().Name} has no \"{key}\"{Suggestion.For(key, _read.OfType<string>())}");
    }

    /// <summary>What the text says. A value that cannot be read ends it: those before it count, the others stay as they are.</summary>
    protected abstract void Read();

    /// <summary>Makes them. Those that are to wait come back.</summary>
    protected abstract IReadOnlyList<Unit>? Make();

    protected virtual bool MayCreate() => true;

    protected void Create()
    {
        // What cannot be made must not keep the battle from being won, and is not tried again.
        isCreated = true;
        _asleep = Make();
        foreach (var unit in _asleep ?? [])
            unit.Live()?.Sleep();
    }

    private void Wake()
    {
        foreach (var unit in _asleep!)
            if (unit != null)
                unit.Valid();
        _asleep = null;
    }

    protected string Text(int place, string? key) => Next(key, _params.GetStr(place, key));
    protected float Number(int place, string key, float otherwise) => Next(key, _params.GetFloat(place, key, otherwise));
    protected int Whole(int place, string key, int otherwise) => Next(key, _params.GetInt(place, key, otherwise));
    protected bool Yes(int place, string key, bool otherwise) => Next(key, _params.GetBool(place, key, otherwise));

    /// <summary>Place, angle, level, star and style: from one place of the text on. Only the ground of a fortress takes the style.</summary>
    protected void ReadPose(int place)
    {
        position.X = Number(place, "x", 0);
        position.Y = Number(place + 1, "y", 0);
        faceAngle = Number(place + 2, "angle", 0);
        unitLevel = Whole(place + 3, "level", unitLevel - BattleFramework.raisedBy) + BattleFramework.raisedBy;
        unitStar = Whole(place + 4, "star", unitStar);
        style = Text(place + 5, "style") is { Length: > 0 } wanted ? InfoStyle.Get(wanted)?.name : null;
    }

    /// <summary>Looks from time to time whether a large ship of the player is near.</summary>
    protected bool IsPlayerWithin(float distance, float secondsBetween)
    {
        _timer -= GameTime.deltaTime;
        if (_timer > 0)
            return false;
        _timer = secondsBetween;
        foreach (var unit in UnitManager.GetLargeUnits(BattlePlayerId.PlayerId_MainPlayer))
            if ((unit.position - position).LengthSquared() < distance * distance)
                return true;
        return false;
    }

    private T Next<T>(string? key, T value)
    {
        _read.Add(key);
        return value;
    }
}
