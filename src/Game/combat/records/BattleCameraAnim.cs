/// <summary>Asks the camera to look at something for a moment. Nobody may listen.</summary>
public class BattleCameraAnim(bool allowMergeToFocusIfNearby, bool slowDown = false, float minSize = 0, float maxSize = 0)
{
    /// <summary>Set by the camera of the battle.</summary>
    public static Action<BattleCameraAnim>? onPlay;

    public bool allowMergeToFocusIfNearby = allowMergeToFocusIfNearby;
    public readonly bool slowDown = slowDown;
    public readonly float minSize = minSize, maxSize = maxSize;

    public List<BattleCameraAnimTarget> targets { get; } = [];

    public void AddTarget(BattleCameraAnimTarget target) => targets.Add(target);
    public void Play() => onPlay?.Invoke(this);
}

public class BattleCameraAnimTarget
{
    public SceneObject? target;
    public Vector3 targetPosition;
    public float borderSize, expectDelaySeconds, expectValidSeconds;

    /// <summary>How much to show around a ship.</summary>
    public static float CalcUnitBorder(Unit unit) => unit.shieldRadius + 8;
}
