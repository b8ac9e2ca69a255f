/// <summary>Brings a large ship to a place, or to another ship, and holds it there: it drives, and backs up or drifts over to what is close.</summary>
public class DestinationMoveStrategy : UnitMoveStrategy
{
    private const float TargetChangeDistance = 3, NearbyDistance = 10, DriftDistance = 5, CloseDistance = 15, SideAngle = 60;

    private readonly LargeUnitAIMTool _aimTool;
    private readonly UnitMoveStrategyState _forward, _backward, _drift, _complete;
    private Unit? _targetUnit;
    private Vector3 _place, _lookAt;
    private float _arriveDistance;

    public DestinationMoveStrategy(Unit unit, LargeUnitAIMTool aimTool) : base(unit)
    {
        _aimTool = aimTool;
        _forward = new Forward(this);
        _backward = new Backward(this);
        _drift = new Drift(this);
        _complete = new Complete(this);
    }

    public Vector3 targetPosition => _targetUnit == null ? _place : _targetUnit.position;
    public bool isDoing => !isAtBegin && !isComplete;
    public bool isComplete => sm.curState == _complete;

    private bool isArrive => CalcDistance(targetPosition) < _arriveDistance;

    public override void Init()
    {
        base.Init();
        Free();
    }

    public void Free() => _aimTool.DisableAll();

    /// <summary>May be called in each frame: a place that moves a little is followed without a new manoeuvre.</summary>
    /// <param name="lookAt">What it faces on arrival; ConstBattle.InvalidVector for nothing.</param>
    public void StartMoveToPosition(Vector3 place, Vector3 lookAt, float arriveDistance = 1)
    {
        var last = isComplete ? unit.position : targetPosition;
        _targetUnit = null;
        _place = place;
        _lookAt = lookAt;
        _arriveDistance = arriveDistance;
        if (isAtBegin || (place - last).LengthSquared() > TargetChangeDistance * TargetChangeDistance)
            sm.Change(Choose(place - unit.position), refreshWhenSameState: true);
        else
            sm.curState!.OnMinRefresh();
    }

    public void StartMoveToDir(Vector3 way) => StartMoveToPosition(unit.position + way * ConstBattle.DirMoveDistance, ConstBattle.InvalidVector);

    /// <summary>
    /// Follows it, and faces it on arrival. May be called in each frame, too: it sets off again when the other one has gone on.
    /// Of one that is lost it goes to the last place.
    /// </summary>
    public void StartMoveToUnit(Unit targetUnit, float arriveDistance)
    {
        var goesOn = isDoing && targetUnit == _targetUnit;
        _targetUnit = targetUnit;
        _place = targetUnit.position;
        _lookAt = ConstBattle.InvalidVector;
        _arriveDistance = arriveDistance;
        if (!goesOn && !(isComplete && CalcDistance(targetPosition) < arriveDistance + TargetChangeDistance))
            sm.Change(Choose(targetPosition - unit.position), refreshWhenSameState: true);
    }

    /// <summary>Lets go of its goal: until the next start the ship runs on, straight ahead.</summary>
    public void Stop()
    {
        _place = unit.position + unit.up * ConstBattle.DirMoveDistance;
        _targetUnit = null;
        _aimTool.ForwardDisable();
    }

    private UnitMoveStrategyState Choose(Vector3 way) =>
        way.Length() < DriftDistance ? _drift
            : way.Length() < CloseDistance && VaelDir2D.CalAngle(way, -unit.up) < SideAngle ? _backward
            : _forward;

    /// <summary>On its way a ship may swing past its goal, and it would drive in circles around what lies close beside it.</summary>
    private UnitMoveStrategyState ChooseAgain(Vector3 way) =>
        way.Length() < CloseDistance && VaelDir2D.CalAngle(way, unit.up) is > SideAngle and < 180 - SideAngle ? _drift : Choose(way);

    private void Hover()
    {
        var drift = _aimTool.decidedValue > 0.01f ? _aimTool.decidedDirection : default;
        unit.Command(UnitCtrlCmd.Large_Hover, drift, _targetUnit == null ? _lookAt : _targetUnit.position);
    }

    private abstract class Way(DestinationMoveStrategy strategy) : UnitMoveStrategyState
    {
        protected readonly DestinationMoveStrategy s = strategy;

        public override void OnEnter() => s.Say("DestinationForward");
        public override void OnExit() => s._aimTool.DisableAll();

        public override UnitMoveStrategyState? OnUpdate(float deltaTime, float time)
        {
            if (s._targetUnit != null)
            {
                s._place = s._targetUnit.position;
                OnMinRefresh();
            }
            s.marks?.SetMoveIndicator(this, s.targetPosition);
            if (s.isArrive)
                return s._complete;

            var way = s.targetPosition - s.unit.position;
            return this == s._drift && way.Length() < CloseDistance ? null : s.ChooseAgain(way);
        }
    }

    private sealed class Forward(DestinationMoveStrategy strategy) : Way(strategy)
    {
        public override string state => "Forward";

        public override void OnEnter()
        {
            s._aimTool.ForwardEnable(null, s.targetPosition);
            base.OnEnter();
        }

        public override void OnMinRefresh() => s._aimTool.ForwardUpdatePosition(s.targetPosition);

        public override UnitMoveStrategyState? OnFixedUpdate(float deltaTime, float time)
        {
            s.Drive(s._aimTool, UnitCtrlCmd.Large_Forward, s.targetPosition with { Z = s._arriveDistance + NearbyDistance });
            return null;
        }
    }

    private sealed class Backward(DestinationMoveStrategy strategy) : Way(strategy)
    {
        public override string state => "Backward";

        public override void OnEnter()
        {
            s._aimTool.BackwardEnable(s.targetPosition);
            base.OnEnter();
        }

        public override void OnMinRefresh() => s._aimTool.BackwardUpdate(s.targetPosition);

        public override UnitMoveStrategyState? OnFixedUpdate(float deltaTime, float time)
        {
            // With the bow away from where it goes.
            s.unit.Command(UnitCtrlCmd.Large_Backward, s._aimTool.decidedDirection, (s.unit.position * 2 - s.targetPosition) with { Z = s._arriveDistance });
            return null;
        }
    }

    private sealed class Drift(DestinationMoveStrategy strategy) : Way(strategy)
    {
        public override string state => "Drift";

        public override void OnEnter()
        {
            s._aimTool.HoverEnable();
            OnMinRefresh();
            base.OnEnter();
        }

        public override void OnMinRefresh() => s._aimTool.HoverUpdate(true, s.targetPosition);

        public override UnitMoveStrategyState? OnFixedUpdate(float deltaTime, float time)
        {
            s.Hover();
            return null;
        }
    }

    /// <summary>Holds its place until it has to move again.</summary>
    private sealed class Complete(DestinationMoveStrategy s) : UnitMoveStrategyState
    {
        public override string state => "Complete";

        public override void OnEnter()
        {
            s._aimTool.HoverEnable();
            s.Say("DestinationComplete");
        }

        public override void OnExit() => s._aimTool.HoverDisable();

        public override UnitMoveStrategyState? OnFixedUpdate(float deltaTime, float time)
        {
            s.Hover();
            return null;
        }
    }
}
