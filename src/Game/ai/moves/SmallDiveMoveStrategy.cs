/// <summary>Fighters dive at their target, break away to one side while still in front of it, and come again. Without a target they weave.</summary>
public class SmallDiveMoveStrategy : UnitMoveStrategy
{
    private readonly LightCarrierUnitAI _ai;
    private readonly UnitMoveStrategyState _approach, _leaveAway, _idle;
    private Unit? _target;
    private float _arriveDistance, _diveDistance;

    public SmallDiveMoveStrategy(LightCarrierUnitAI ai) : base(ai.unit)
    {
        _ai = ai;
        _approach = new Approach(this);
        _leaveAway = new LeaveAway(this);
        _idle = new Idle(this);
    }

    public override void Init()
    {
        base.Init();
        Free();
    }

    public void Free()
    {
        _ai.aimTool.DisableAll();
        _target = null;
    }

    /// <param name="arriveDistance">Where it breaks away.</param>
    /// <param name="diveDistance">How far it goes before it turns in again.</param>
    public void SetParam_Distance(float arriveDistance, float diveDistance) => (_arriveDistance, _diveDistance) = (arriveDistance, diveDistance);

    public void SetTarget(Unit? target)
    {
        if (ReferenceEquals(target, _target))
            return;
        _target = target;
        if (target == null)
            sm.Change(_idle);
        else
            sm.curState!.OnMinRefresh();
    }

    protected override UnitMoveStrategyState? ChooseFirst() =>
        _target == null ? null : CalcDistance(_target.position) < _arriveDistance ? _leaveAway : _approach;

    private void FlyTo(SceneObject? target, Vector3 place)
    {
        if (target == null)
        {
            _ai.aimTool.ForwardEnablePosition(place);
            _ai.aimTool.ForwardUpdatePosition(place);
            return;
        }

        _ai.aimTool.ForwardEnableTarget(target);
        _ai.aimTool.ForwardUpdateTarget(target);
    }

    private sealed class Approach(SmallDiveMoveStrategy s) : UnitMoveStrategyState
    {
        public override string state => "Approach";

        public override void OnEnter() => OnMinRefresh();
        public override void OnMinRefresh() => s.FlyTo(s._target!.sceneObject, default);

        public override UnitMoveStrategyState? OnUpdate(float deltaTime, float time)
        {
            if (s.CalcDistance(s._target!.position) < s._arriveDistance)
                return s._leaveAway;
            s._ai.Fly();
            return null;
        }
    }

    private sealed class LeaveAway(SmallDiveMoveStrategy s) : UnitMoveStrategyState
    {
        private const float MostSeconds = 5, ArriveDistance = 3;

        private float _timer;
        private Vector3 _goal;

        public override string state => "LeaveAway";

        /// <summary>A wing opens like a fan: each one to the side of the middle on which it is.</summary>
        public override void OnEnter()
        {
            _timer = MostSeconds;
            // Not always as far, or it would fly the same circle again and again.
            var (unit, place) = (s.unit, s._target!.position);
            var away = (unit.position - place).Direction();
            var side = !unit.IsInUnitGroup() ? VaelRandom.Range(0, 2) == 0 ? 1 : -1
                : VaelDir2D.Angle(place - unit.GetUnitGroupCenter(), place - unit.position) >= 0 ? 1 : -1;
            _goal = place + away.Flat().Turned(side * VaelRandom.Range(30, 61)).WithDepth(0) * (s._diveDistance * VaelRandom.Range(1f, 2));
            s.FlyTo(null, _goal);
        }

        public override UnitMoveStrategyState? OnUpdate(float deltaTime, float time)
        {
            _timer -= deltaTime;
            if (_timer < 0 || s.CalcDistance(_goal) < ArriveDistance)
                return s._approach;
            s._ai.Fly();
            return null;
        }
    }

    private sealed class Idle(SmallDiveMoveStrategy s) : UnitMoveStrategyState
    {
        private const float Swing = 2;

        private float _timer;
        private bool _isTurningBack;

        public override string state => "Idle";

        public override void OnEnter() => (_timer, _isTurningBack) = (0, false);

        public override UnitMoveStrategyState? OnUpdate(float deltaTime, float time)
        {
            if (s.ChooseFirst() is { } next)
                return next;
            _timer -= deltaTime;
            if (_timer < 0)
            {
                _timer = Swing;
                _isTurningBack = !_isTurningBack;
                s.FlyTo(null, s.unit.position + s.unit.up * (_isTurningBack ? -100 : 100));
            }

            s._ai.Fly();
            return null;
        }
    }
}
