public partial class FocusTargetMoveStrategy
{
    /// <summary>Drifts about in front of its target, to one side and the other, with a rest now and then.</summary>
    private sealed class Stay(FocusTargetMoveStrategy s) : UnitMoveStrategyState
    {
        private const float AreaRadius = 5, TargetKeepDistance = 7, ArriveDistance = 0.5f;
        private const int RestPercent = 40;

        private bool _isMoving;
        private float _timer;
        private Vector3 _goal;

        // The area lies at this distance and in this direction from where the target was.
        private Vector3 _seenAt, _areaWay;
        private float _areaDistance;
        private int _side;

        public override string state => "Stay";

        private bool isTargetGone => (s.destPosition - _seenAt).LengthSquared() > TargetKeepDistance * TargetKeepDistance;

        private bool isInArea
        {
            get
            {
                var distance = (s.unit.position - _seenAt).Length();
                return !isTargetGone && distance >= s._stayOut && distance <= s._arriveOut && s.CalcDistance(_seenAt + _areaWay * _areaDistance) <= AreaRadius;
            }
        }

        public override void OnEnter()
        {
            if (s.indicatorAttackRange)
                s.marks?.OpenAttackRangeIndicator(this);
            s._aimTool.HoverEnable();
            s.Say(state);
            if (!s.enableWander)
                return;
            ChooseArea();
            _side = VaelRandom.Range(0, 2) == 0 ? 1 : -1;
            _isMoving = false;
            _timer = VaelRandom.Range(0.5f, 1.5f);
        }

        public override void OnExit() => s._aimTool.HoverDisable();

        public override UnitMoveStrategyState? OnFixedUpdate(float deltaTime, float time)
        {
            if (s.enableWander && isTargetGone)
                ChooseArea();
            var drift = s._aimTool.decidedValue > 0.01f ? s._aimTool.decidedDirection : default;
            s.unit.Command(UnitCtrlCmd.Large_Hover, drift, s.stayAimPosition);
            return null;
        }

        public override UnitMoveStrategyState? OnUpdate(float deltaTime, float time)
        {
            if (s.enableWander)
                Wander(deltaTime);
            return s.distance < s._stayOut ? s.Later(s._leaveAway) : s.distance > s._arriveOut ? s.Later(s._approach) : null;
        }

        private void Wander(float seconds)
        {
            _timer -= seconds;
            if (_timer > 0 && !(_isMoving && s.CalcDistance(_goal) < ArriveDistance))
                return;
            _isMoving = VaelRandom.Range(0, 100) >= RestPercent;
            _timer = _isMoving ? VaelRandom.Range(5f, 10) : VaelRandom.Range(1f, 2);
            if (_isMoving)
                _goal = NextGoal();
            s._aimTool.HoverUpdate(_isMoving, _goal);
        }

        private Vector3 NextGoal()
        {
            if (!isInArea)
                ChooseArea();
            _side = -_side;
            var away = Math.Clamp(_areaDistance + VaelRandom.Range(-2.5f, 2.5f), s._stayOut, Math.Max(s._stayOut, s._arriveOut));
            var aside = _areaWay.Flat().Left() * (_side * VaelRandom.Range(1.5f, AreaRadius));
            return _seenAt + _areaWay * away + aside.WithDepth(0);
        }

        private void ChooseArea()
        {
            _seenAt = s.destPosition;
            _areaWay = (s.unit.position - _seenAt).Direction();
            _areaDistance = (s.unit.position - _seenAt).Length();
        }
    }
}
