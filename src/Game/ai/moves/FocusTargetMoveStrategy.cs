/// <summary>Keeps a large ship between two distances from a target: it comes near, moves about there, and backs away from what is too near.</summary>
public partial class FocusTargetMoveStrategy : UnitMoveStrategy
{
    private const float BandWidth = 5, NearbyDistance = 10;

    private readonly LargeUnitAIMTool _aimTool;
    private readonly UnitMoveStrategyState _approach, _stay, _leaveAway, _stop;
    private Unit? _target, _stayAimTarget;
    private Vector3 _targetPosition, _stayAimTargetPosition;

    // It comes in to the first one and stays up to the second one; it backs away at the fourth one, as far as the third one.
    private float _arriveIn, _arriveOut, _stayIn, _stayOut, _stayWanted, _stayWidth = BandWidth;

    public bool enableWander, slowForward, indicatorTargetIsFriend, indicatorAttackRange;

    /// <summary>The crew speaks of its moves with other words for other work.</summary>
    public string heroWordCategory = "";

    public FocusTargetMoveStrategy(Unit unit, LargeUnitAIMTool aimTool) : base(unit)
    {
        _aimTool = aimTool;
        _approach = new Approach(this);
        _stay = new Stay(this);
        _leaveAway = new LeaveAway(this);
        _stop = new Stop();
    }

    private Vector3 destPosition => _target == null ? _targetPosition : _target.position;
    private float distance => CalcDistance(destPosition);

    /// <summary>What it looks at while it stays.</summary>
    private Vector3 stayAimPosition => _stayAimTarget != null ? _stayAimTarget.position
        : ConstBattle.IsVaildVector(_stayAimTargetPosition) ? _stayAimTargetPosition : destPosition;

    public override void Init()
    {
        base.Init();
        Free();
    }

    public void Free()
    {
        _aimTool.DisableAll();
        _target = null;
        _targetPosition = ConstBattle.InvalidVector;
        SetNoStayAimTarget();
        enableWander = false;
        slowForward = false;
        indicatorTargetIsFriend = false;
        indicatorAttackRange = true;
        heroWordCategory = "";
    }

    /// <param name="width">It comes in by so much.</param>
    public void SetParam_ArriveDistance(float distance, float width = BandWidth)
    {
        _arriveIn = distance - width;
        _arriveOut = distance;
        SetParam_StayDistance(_stayWanted, _stayWidth);
    }

    /// <summary>A ship with short guns comes nearer than it likes: if it backed away at the distance where it came in, it would swing for ever.</summary>
    /// <param name="width">It backs away by so much.</param>
    public void SetParam_StayDistance(float distance, float width = BandWidth)
    {
        _stayWanted = distance;
        _stayWidth = width;
        _stayOut = Math.Min(distance, _arriveIn - width);
        _stayIn = _stayOut + width;
    }

    public void SetTarget(Unit target)
    {
        LeaveStop();
        if (ReferenceEquals(target, _target))
            return;
        _target = target;
        _targetPosition = ConstBattle.InvalidVector;
        sm.curState!.OnMinRefresh();
    }

    public void SetTarget(Vector3 place)
    {
        LeaveStop();
        _target = null;
        _targetPosition = place;
        sm.curState!.OnMinRefresh();
    }

    public void SetNoTarget() => sm.Change(_stop);

    // What it looks at while it stays, if that is not its target.
    public void SetStayAimTarget(Unit target) => (_stayAimTarget, _stayAimTargetPosition) = (target, ConstBattle.InvalidVector);
    public void SetStayAimTarget(Vector3 place) => (_stayAimTarget, _stayAimTargetPosition) = (null, place);
    public void SetNoStayAimTarget() => SetStayAimTarget(ConstBattle.InvalidVector);

    protected override UnitMoveStrategyState ChooseFirst() => distance < _stayIn ? _leaveAway : distance < _arriveOut ? _stay : _approach;

    private void LeaveStop()
    {
        if (sm.curState == _stop)
            sm.Change(Later());
    }

    private new void Say(string move) => base.Say(heroWordCategory == "" ? move : $"{move}-{heroWordCategory}");

    private sealed class Stop : UnitMoveStrategyState
    {
        public override string state => "Stop";
    }

    private sealed class Approach(FocusTargetMoveStrategy s) : UnitMoveStrategyState
    {
        public override string state => "Approach";

        public override void OnEnter()
        {
            s.marks?.OpenMoveIndicator(this, "", closeAttackTarget: true, smallArrow: false, 0);
            var color = s.indicatorTargetIsFriend ? UnitAIActionIndicatorConst.FriendFocusColor : UnitAIActionIndicatorConst.EnemyFocusColor;
            s.marks?.OpenMoveSublineIndicator(this, color);
            ShowWay();
            s.Say(state);
            s._aimTool.ForwardEnable(s._target.Live()?.sceneObject, s._targetPosition);
        }

        public override void OnExit()
        {
            s.marks?.CloseMoveAllIndicator(this);
            s._aimTool.ForwardDisable();
        }

        public override void OnMinRefresh() => s._aimTool.ForwardUpdate(s._target.Live()?.sceneObject, s._targetPosition);

        public override UnitMoveStrategyState? OnFixedUpdate(float deltaTime, float time)
        {
            var order = s.slowForward ? UnitCtrlCmd.Large_ForwardForceSlow : UnitCtrlCmd.Large_Forward;
            s.Drive(s._aimTool, order, s.destPosition with { Z = s._arriveIn + NearbyDistance });
            return null;
        }

        public override UnitMoveStrategyState? OnUpdate(float deltaTime, float time)
        {
            ShowWay();
            return s.distance < s._arriveIn ? s.Later(s._stay) : null;
        }

        /// <summary>An arrow to where it will stay, and a line from there to its target.</summary>
        private void ShowWay()
        {
            if (s.marks is not { } marks)
                return;
            if (s._target == null || !s._target.isAlive)
            {
                marks.SetMoveIndicatorEmpty(this);
                marks.SetMoveSublineIndicatorEmpty(this);
                return;
            }

            var (place, way) = (s._target.position, (s._target.position - s.unit.position).Direction());
            marks.SetMoveIndicator(this, place - way * s._arriveIn);
            marks.SetMoveSublineIndicator(this, place - way * (s._arriveIn - 2), place - way * (s._target.boundRadius + 0.75f));
        }
    }

    private sealed class LeaveAway(FocusTargetMoveStrategy s) : UnitMoveStrategyState
    {
        private const float TargetKeepDistance = 3;

        private Vector3 _seenAt, _goal;

        public override string state => "LeaveAway";

        public override void OnEnter()
        {
            FindGoal();
            s._aimTool.BackwardEnable(_goal);
            s.marks?.OpenMoveIndicator(this, "", closeAttackTarget: false, smallArrow: false, 0);
            s.Say(state);
        }

        public override void OnExit()
        {
            s._aimTool.BackwardDisable();
            s.marks?.CloseMoveAllIndicator(this);
        }

        public override void OnMinRefresh()
        {
            if ((s.destPosition - _seenAt).LengthSquared() <= TargetKeepDistance * TargetKeepDistance)
                return;
            FindGoal();
            s._aimTool.BackwardUpdate(_goal);
        }

        public override UnitMoveStrategyState? OnFixedUpdate(float deltaTime, float time)
        {
            OnMinRefresh();
            s.unit.Command(UnitCtrlCmd.Large_Backward, s._aimTool.decidedDirection, s.destPosition with { Z = s._stayIn });
            return null;
        }

        public override UnitMoveStrategyState? OnUpdate(float deltaTime, float time)
        {
            s.marks?.SetMoveIndicator(this, s._target != null && s._target.isAlive ? _goal : ConstBattle.InvalidVector);
            return s.distance > s._stayIn ? s.Later(s._stay) : null;
        }

        private void FindGoal()
        {
            _seenAt = s.destPosition;
            _goal = _seenAt + (s.unit.position - _seenAt).Direction() * (s._stayIn + BandWidth);
        }
    }
}
