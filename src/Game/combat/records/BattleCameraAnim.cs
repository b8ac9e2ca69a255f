/// <summary>Asks the camera to look at something for a moment. Nobody may listen.</summary>
/// <param name="slowDown">Time passes slowly meanwhile.</param>
/// <param name="minSize">The least height to show; 0 or less leaves it to the camera, likewise the greatest.</param>
public class BattleCameraAnim(bool allowMergeToFocusIfNearby, bool slowDown = false, float minSize = 0, float maxSize = 0)
{
    /// <summary>Set by the camera of the battle.</summary>
    public static Action<BattleCameraAnim>? onPlay;

    private readonly float _asked = GameTime.time;
    private bool _started;

    public bool allowMergeToFocusIfNearby = allowMergeToFocusIfNearby;
    public readonly bool slowDown = slowDown;
    public readonly float minSize = minSize, maxSize = maxSize;

    public List<BattleCameraAnimTarget> targets { get; } = [];

    /// <summary>Whether there is something to see by now.</summary>
    public bool isDue => targets.Count == 0 || targets.Exists(t => _asked + t.expectDelaySeconds <= GameTime.time);

    public void AddTarget(BattleCameraAnimTarget target)
    {
        ArgumentNullException.ThrowIfNull(target);
        targets.Add(target);
    }

    public void Play() => onPlay?.Invoke(this);

    /// <summary>Its turn has come. What it missed while others were shown is still seen for half its time.</summary>
    public void Start()
    {
        _started = true;
        foreach (var target in targets)
        {
            target.startTime = _asked + target.expectDelaySeconds;
            target.endTime = target.startTime + target.expectValidSeconds;
            if (target.endTime < GameTime.time)
                target.endTime = GameTime.time + target.expectValidSeconds / 2;
        }
    }

    public bool CheckFinish() => _started && !targets.Exists(t => t.endTime >= GameTime.time);

    /// <summary>All that is to be seen now; empty between two targets.</summary>
    public ViewBox Find(float shape, float minHeight, float maxHeight)
    {
        var (box, count) = (new ViewBox(), 0);
        foreach (var target in targets)
            if (target.isThere && target.startTime <= GameTime.time && GameTime.time <= target.endTime)
            {
                box.Cover(target.place, target.borderSize);
                count++;
            }

        return count == 0 ? box : box.Fitted(shape, minHeight, count == 1 ? minHeight : maxHeight);
    }
}

public class BattleCameraAnimTarget
{
    /// <summary>Until a ship that is being made can be seen.</summary>
    public const float SecondsToAppear = 1;

    internal float startTime, endTime;

    public SceneObject? target;

    /// <summary>Where to look without a target.</summary>
    public Vector3 targetPosition = ConstBattle.InvalidVector;

    public float borderSize = 6;
    public float expectDelaySeconds, expectValidSeconds;

    /// <summary>A ship that has fallen meanwhile is nowhere.</summary>
    internal bool isThere => target != null ? target.isActiveInScene : !ConstBattle.IsInvalidVector(targetPosition);

    internal Vector2 place => (target == null ? targetPosition : target.transform.position).Flat();

    /// <summary>How much to show around a ship.</summary>
    public static float CalcUnitBorder(Unit unit) => unit.shieldRadius + 8;
}
