/// <summary>Middle craft fly to one place after the other around their target, and hover there for a while.</summary>
public abstract class MiddleMoveStrategy : UnitMoveStrategy
{
    private const float ArriveDistance = 3;

    protected readonly MiddleUnitAIMTool aimTool;
    protected Unit? target { get; private set; }

    private readonly FacePoint _face = new();
    private readonly UnitMoveStrategyState _approach, _stay, _stop;

    protected MiddleMoveStrategy(Unit unit, MiddleUnitAIMTool aimTool) : base(unit)
    {
        this.aimTool = aimTool;
        _approach = new Approach(this);
        _stay = new Stay(this);
        _stop = new Stop();
    }

    /// <summary>It hovers within this distance of its target.</summary>
    protected float aroundDistance { get; private set; }

    /// <summary>Where its places lie, give or take a little.</summary>
    protected float keepDistance { get; private set; }

    /// <summary>Seconds in one place.</summary>
    protected abstract float stayTime { get; }

    /// <summary>Where it is it may hover.</summary>
    protected abstract bool isInPlace { get; }

    public override void Init()
    {
        base.Init();
        Free();
    }

    public virtual void Free()
    {
        aimTool.DisableAll();
        target = null;
    }

    /// <param name="keepLength">How far within that distance its places lie.</param>
    public void SetParam_AroundDistance(float aroundDistance, float keepLength)
    {
        this.aroundDistance = aroundDistance;
        keepDistance = aroundDistance - keepLength;
    }

    public void SetTarget(Unit? target)
    {
        this.target = target;
        if (target == null)
            sm.Change(_stop);
        else if (sm.curState == _stop)
            Restart();
    }

    protected override UnitMoveStrategyState? ChooseFirst() => target == null ? null : isInPlace ? _stay : _approach;

    /// <summary>The next place, seen from the target.</summary>
    protected abstract Vector3 NextOffset();

    /// <summary>True when it got there in another way.</summary>
    protected virtual bool Leap(Vector3 offset, float seconds) => false;

    protected virtual void OnSetOff() { }

    private FacePoint Face()
    {
        _face.position = target!.position;
        return _face;
    }

    private sealed class Stop : UnitMoveStrategyState
    {
        public override string state => "Stop";
    }

    private sealed class Approach(MiddleMoveStrategy s) : UnitMoveStrategyState
    {
        private const float LookDistance = 5;

        /// <summary>A mate may be in its place, or on the way to the same one: after so many seconds so near to it, it is there.</summary>
        private const float CrowdDistance = 10, CrowdTime = 3;

        private Vector3 _offset;
        private float _crowdTimer;

        public override string state => "Approach";

        private Vector3 goal => s.target!.position + _offset;

        public override void OnEnter()
        {
            _offset = s.NextOffset();
            _crowdTimer = CrowdTime;
            s.OnSetOff();
            s.aimTool.ForwardEnable(null, goal);
        }

        public override void OnExit() => s.aimTool.ForwardDisable();

        public override UnitMoveStrategyState? OnUpdate(float deltaTime, float time)
        {
            var left = s.CalcDistance(goal);
            _crowdTimer = left < CrowdDistance ? _crowdTimer - deltaTime : CrowdTime;
            return s.Leap(_offset, deltaTime) || left < ArriveDistance || _crowdTimer < 0 ? s.Later(s._stay) : null;
        }

        public override UnitMoveStrategyState? OnFixedUpdate(float deltaTime, float time)
        {
            s.aimTool.ForwardUpdatePosition(goal);
            var isNear = s.CalcDistance(s.target!.position) <= s.aroundDistance + LookDistance;
            s.unit.Command(UnitCtrlCmd.Move, s.aimTool.decidedDirection, goal, isNear ? s.Face() : null);
            return null;
        }
    }

    private sealed class Stay(MiddleMoveStrategy s) : UnitMoveStrategyState
    {
        private float _timer;

        public override string state => "Stay";

        public override void OnEnter()
        {
            _timer = s.stayTime;
            s.aimTool.HoverEnable();
        }

        public override void OnExit() => s.aimTool.HoverDisable();

        public override UnitMoveStrategyState? OnUpdate(float deltaTime, float time)
        {
            _timer -= deltaTime;
            return _timer < 0 || !s.isInPlace ? s._approach : null;
        }

        public override UnitMoveStrategyState? OnFixedUpdate(float deltaTime, float time)
        {
            if (s.aimTool.decidedValue > 0.01f)
                s.unit.Command(UnitCtrlCmd.Move, s.aimTool.decidedDirection, ConstBattle.InvalidVector, s.Face());
            else
                s.unit.Command(UnitCtrlCmd.FaceTo, s.target!.position);
            return null;
        }
    }
}
