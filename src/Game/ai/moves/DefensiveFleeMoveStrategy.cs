/// <summary>
/// Falls back to a place. A far one that does not lie astern it drives to while no enemy is near; else it drifts, with the bow towards the enemy.
/// </summary>
public class DefensiveFleeMoveStrategy : UnitMoveStrategy
{
    private const float ArriveDistance = 1, NearbyDistance = 10, DriftDistance = 25, EnemyDistance = 25, AheadAngle = 120;

    public Unit? enemyTarget;

    private readonly LargeUnitAIMTool _aimTool;
    private readonly UnitMoveStrategyState _forward, _drift, _complete;
    private Vector3 _place;

    public DefensiveFleeMoveStrategy(Unit unit, LargeUnitAIMTool aimTool) : base(unit)
    {
        _aimTool = aimTool;
        _forward = new Forward(this);
        _drift = new Drift(this);
        _complete = new Complete(this);
    }

    public bool isDoing => !isAtBegin && sm.curState != _complete;

    private bool mustDrift => CalcDistance(_place) < DriftDistance
        || enemyTarget != null && enemyTarget.isAlive && CalcDistance(enemyTarget.position) < EnemyDistance;

    public override void Init()
    {
        base.Init();
        _aimTool.DisableAll();
    }

    /// <summary>Ends the manoeuvre with its marks.</summary>
    public void Free()
    {
        Restart();
        _aimTool.DisableAll();
    }

    public void StartMoveToPosition(Vector3 place)
    {
        _place = place;

        // To turn right round under fire takes longer than to drift.
        var isAhead = VaelDir2D.CalAngle(place - unit.position, unit.up) < AheadAngle;
        sm.Change(mustDrift || !isAhead || sm.curState == _drift ? _drift : _forward, refreshWhenSameState: true);
    }

    private sealed class Forward(DefensiveFleeMoveStrategy s) : UnitMoveStrategyState
    {
        public override string state => "Forward";

        public override void OnEnter()
        {
            s._aimTool.ForwardEnable(null, s._place);
            s.marks?.OpenMoveIndicator(this, "", closeAttackTarget: false, smallArrow: false, 0);
            s.marks?.SetMoveIndicator(this, s._place);
            s.Say("FleeForward");
        }

        public override void OnExit()
        {
            s._aimTool.ForwardDisable();
            s.marks?.CloseMoveAllIndicator(this);
        }

        public override UnitMoveStrategyState? OnFixedUpdate(float deltaTime, float time)
        {
            s.Drive(s._aimTool, UnitCtrlCmd.Large_Forward, s._place with { Z = ArriveDistance + NearbyDistance });
            return null;
        }

        public override UnitMoveStrategyState? OnUpdate(float deltaTime, float time) => s.mustDrift ? s.Later(s._drift) : null;
    }

    private sealed class Drift(DefensiveFleeMoveStrategy s) : UnitMoveStrategyState
    {
        public override string state => "Drift";

        public override void OnEnter()
        {
            s._aimTool.HoverEnable();
            s._aimTool.HoverUpdate(true, s._place);
            s.marks?.OpenMoveIndicator(this, "", closeAttackTarget: false, smallArrow: false, 0);
            s.marks?.SetMoveIndicator(this, s._place);
            s.marks?.OpenEnemyFocusIndicator(this, UnitAIActionIndicatorConst.EnemyFocusColor, "", smallArrow: true, false, endTargetCircle: true, -1);
            s.Say("FleeDrift");
        }

        public override void OnExit()
        {
            s._aimTool.HoverDisable();
            s.marks?.CloseMoveAllIndicator(this);
            s.marks?.CloseEnemyFocusIndicator(this);
        }

        public override UnitMoveStrategyState? OnFixedUpdate(float deltaTime, float time)
        {
            var drift = s._aimTool.decidedValue > 0.01f ? s._aimTool.decidedDirection : default;
            s.unit.Command(UnitCtrlCmd.Large_Hover, drift, s.enemyTarget != null && s.enemyTarget.isAlive ? s.enemyTarget.position : ConstBattle.InvalidVector);
            return null;
        }

        public override UnitMoveStrategyState? OnUpdate(float deltaTime, float time)
        {
            s.marks?.SetEnemyFocusIndicator(this, s.enemyTarget);
            return s.CalcDistance(s._place) < ArriveDistance ? s._complete : null;
        }
    }

    private sealed class Complete(DefensiveFleeMoveStrategy s) : UnitMoveStrategyState
    {
        public override string state => "Complete";

        public override void OnEnter() => s.Say("FleeComplete");
    }
}
