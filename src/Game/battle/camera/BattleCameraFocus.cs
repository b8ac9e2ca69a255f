/// <summary>Something that the camera should keep in sight.</summary>
public class BattleCameraFocus
{
    public enum FocusType
    {
        Normal,

        /// <summary>The ship that the player commands. The rest is seen as far as it is near.</summary>
        Main,

        /// <summary>Until <see cref="validTime"/>.</summary>
        Temp,
    }

    public FocusType type;

    public SceneObject? target;

    /// <summary>Where to look without a target.</summary>
    public Vector3 targetPosition = ConstBattle.InvalidVector;

    /// <summary>Room around it.</summary>
    public float borderSize = 6;

    // Of the main one: how it moves, and what it fights.
    public Vector3 velocity;
    public float speed;
    public Vector3 lookAt = ConstBattle.InvalidVector;
    public float lookAtBorder;

    /// <summary>The view reaches further to its side. For scripts.</summary>
    public bool highWeight;

    public bool active;

    /// <summary>A ship of the player: shown even where there is no room for all.</summary>
    public bool isOwn;

    /// <summary>Shown where the others leave room for it.</summary>
    public bool isWelcome;

    public float validTime;
    public bool valid = true;

    /// <summary>What has gone, and had no place beside, is nowhere.</summary>
    internal bool isThere => valid && (target != null || !ConstBattle.IsInvalidVector(targetPosition));

    internal bool isMain => type == FocusType.Main && isThere && active;
    internal Vector2 place => (target == null ? targetPosition : target.transform.position).Flat();
}

/// <summary>Says each frame whether a unit belongs into the picture.</summary>
public class BattleCameraFocusCtrl
{
    private const float SecondsAfterLeaving = 3, SightBeyondGuns = 10;

    public readonly Unit unit;

    public BattleCameraFocusCtrl(Unit unit)
    {
        this.unit = unit;
        focus = BattleCameraController.RegisterNormalFocus();
        focus.target = unit.sceneObject;
        focus.borderSize = BattleCameraController.CalcUnitBorder(unit);
        focus.isWelcome = !unit.isLvSmall && !unit.isMine;
        focus.isOwn = unit.isAssemblyUnit && unit.playerId == BattlePlayerId.PlayerId_MainPlayer;
    }

    /// <summary>None after the unit has left.</summary>
    public BattleCameraFocus? focus { get; private set; }

    public void Update()
    {
        if (focus is not { valid: true })
            return;
        var main = BattleHumanMainUnitSelect.mainUnit;
        if (main == unit)
        {
            focus.type = BattleCameraFocus.FocusType.Main;
            focus.active = true;
            focus.velocity = unit.velocity;
            focus.speed = unit.velocity.Length();
            var opponent = Opponent();
            focus.lookAt = opponent == null ? ConstBattle.InvalidVector : opponent.position with { Z = 0 };
            focus.lookAtBorder = opponent == null ? 0 : BattleCameraController.CalcUnitBorder(opponent);
            return;
        }

        focus.type = BattleCameraFocus.FocusType.Normal;
        focus.active = focus.isOwn || main != null && (main.IsRelativeUnit(unit) || unit.IsRelativeUnit(main)) || !unit.isMine && FightsOwnShip();
    }

    /// <summary>Its end is still seen.</summary>
    public void OnUnitLeave()
    {
        if (focus == null)
            return;
        focus.type = BattleCameraFocus.FocusType.Temp;
        focus.validTime = GameTime.time + SecondsAfterLeaving;
        focus.targetPosition = unit.position;
        focus.target = null;
        focus = null;
    }

    private Unit? Opponent()
    {
        var target = unit.mainTarget.Live() ?? unit.GetAnyTarget(out _);
        return target != null && IsInReach(unit, target) ? target : null;
    }

    private bool FightsOwnShip()
    {
        foreach (var ship in UnitManager.GetLargeUnits(BattlePlayerId.PlayerId_MainPlayer))
            if (unit.mainTarget == ship && IsInReach(unit, ship) || ship.mainTarget == unit && IsInReach(ship, unit))
                return true;
        return false;
    }

    private static bool IsInReach(Unit unit, Unit target) =>
        Vector3.Distance(target.position, unit.position) <= unit.fireDistance + SightBeyondGuns;
}
