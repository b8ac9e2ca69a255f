/// <summary>Keeps off as long as a friend stands between it and the enemy. Without cover, and under attack, it falls back behind one.</summary>
public class UnitAICmd_Super_FreeAttack_HouPai : UnitAICmd_Large_FreeAttack
{
    private const float EnemyAvgFireDistance = 60, BackOffSectorAngle = 30, CacheKeepDistance = 7, BehindFriend = 20, DefaultStayOut = 30;

    private DefensiveFleeMoveStrategy _flee = null!;

    /// <summary>The friend before it, and the one it flees to.</summary>
    private Unit? _cover, _refuge;

    private bool _isFleeing;
    private Vector3 _refugeSeenAt;
    private float _lookTimer;

    public override string debugMsg => _isFleeing ? "Flee-" + _flee.debugMsg : "Main-" + moveStrategy.debugMsg;

    private new SuperUnitAI_HouPai ai => (SuperUnitAI_HouPai)base.ai;

    public override void OnNew() => _flee = new DefensiveFleeMoveStrategy(unit, ai.aimTool);

    public override void OnEnter()
    {
        base.OnEnter();
        _cover = null;
    }

    public override void OnExit()
    {
        EndFlight();
        base.OnExit();
        unit.viewCtrl.Live()?.indicatorSet.CloseFriendTargetIndicator(this);
    }

    public override void OnVarRefresh(string varHits)
    {
        moveStrategy.SetParam_ArriveDistance(unit.fireDistance);
        moveStrategy.SetParam_StayDistance(ai.allowBackOffStayOutDistance);
    }

    public override bool OnUpdate(float deltaTime, float time)
    {
        if (!_isFleeing)
        {
            var hadCover = _cover;
            var isCovered = IsCovered();
            moveStrategy.SetParam_StayDistance(isCovered ? ai.allowBackOffStayOutDistance : DefaultStayOut);
            unit.viewCtrl.Live()?.indicatorSet.SetFriendTargetIndicator(this, _cover);
            if (_cover != null && _cover != hadCover)
                Show(_cover);
            _refuge = isCovered || unit.GetAttackTargetByHugeUnits(1) == 0 ? null : FindRefuge();
            if (_refuge == null || (PlaceBehind(_refuge) - unit.position).Length() < CacheKeepDistance)
                return base.OnUpdate(deltaTime, time);
            _isFleeing = true;
            moveStrategy.SetNoTarget();
            _flee.Init();
            FallBack();
            Show(_refuge);
        }

        detectHelper.Update(deltaTime);
        ai.attackTarget = FindAttackTarget();
        _flee.enemyTarget = ai.attackTarget;
        if (!_flee.isDoing || _refuge == null || !_refuge.isAlive)
            EndFlight();
        else
            Flee(deltaTime, time);
        return HasEnemy(deltaTime);
    }

    public override bool OnFixedUpdate(float deltaTime, float time)
    {
        if (!_isFleeing)
            return base.OnFixedUpdate(deltaTime, time);
        _flee.FixedUpdate(deltaTime, time);
        return true;
    }

    private void Flee(float seconds, float time)
    {
        _lookTimer += seconds;
        if (_lookTimer > 1)
        {
            _lookTimer = 0;
            if ((_refuge!.position - _refugeSeenAt).Length() > CacheKeepDistance)
                FallBack();
        }

        _flee.Update(seconds, time);
    }

    private void FallBack()
    {
        _refugeSeenAt = _refuge!.position;
        ai.destPosition = PlaceBehind(_refuge);
        _flee.enemyTarget = ai.attackTarget;
        _flee.StartMoveToPosition(ai.destPosition);
    }

    private static Vector3 PlaceBehind(Unit friend) => friend.position - friend.up * BehindFriend;

    private void EndFlight()
    {
        if (!_isFleeing)
            return;
        _isFleeing = false;
        _flee.Free();
        ai.destPosition = ConstBattle.InvalidVector;
        unit.viewCtrl.Live()?.indicatorSet.CloseFriendTargetIndicator(this);
    }

    /// <summary>Also when there is nothing to take cover from.</summary>
    private bool IsCovered()
    {
        var target = ai.attackTarget;
        if (target == null || !target.isAlive)
            return true;
        _cover = null;
        var (way, kinds, nearest) = (unit.position - target.position, KindsThatCover(), float.MaxValue);
        foreach (var friend in UnitManager.GetLargeUnits(unit.playerId))
            if (Covers(friend, kinds) && VaelDir2D.CalAngle(way, friend.position - target.position) <= BackOffSectorAngle
                && (friend.position - unit.position).LengthSquared() is var distance && distance < nearest)
            {
                _cover = friend;
                nearest = distance;
            }

        return _cover != null;
    }

    /// <summary>The nearest friend to whom the way is clear.</summary>
    private Unit? FindRefuge()
    {
        var kinds = KindsThatCover();
        foreach (var friend in UnitManager.SearchNearestUnits(unit.position, unit.playerId, 0, UnitType.LvLarge))
            if (Covers(friend, kinds) && IsWayClear(friend.position))
                return friend;
        return null;
    }

    private bool IsWayClear(Vector3 place)
    {
        var (from, way) = (unit.position.Flat(), (place - unit.position).Flat());
        foreach (var enemy in UnitManager.GetLargeUnits(ai.oppoPlayerId))
            if (enemy != null && enemy.isAlive && Vector2.Dot(enemy.position.Flat() - from, way.Direction()) is var along && along >= 0 && along <= way.Length()
                && VaelMath2D.DistancePointToLine(from, from + way, enemy.position.Flat()) <= EnemyAvgFireDistance)
                return false;
        return true;
    }

    /// <summary>Frigates are no cover for a fleet that has greater ships.</summary>
    private UnitType KindsThatCover()
    {
        const UnitType heavy = UnitType.Huge | UnitType.Building;
        return UnitManager.ExistUnit(unit.position, unit.playerId, 0, heavy) ? heavy : UnitType.LvLarge;
    }

    private bool Covers(Unit friend, UnitType kinds) =>
        friend != null && friend.isAlive && friend != unit && friend.IsTypeUnit(kinds)
        && friend.aiLogic.unitAI?.GetBoolProperty(UnitAIPropertyIndex.Bool_AvoidToBeAttacked) != true;

    private void Show(Unit friend)
    {
        if (unit.viewCtrl == null)
            return;
        var text = VaelLocalization.GetScene("BattlePositionIndicatorText", "HouPaiFleeTarget");
        unit.viewCtrl.indicatorSet.OpenFriendTargetIndicator(this, UnitAIActionIndicatorConst.FriendHelpColor, text, true, false, true, 1);
        unit.viewCtrl.indicatorSet.SetFriendTargetIndicator(this, friend);
    }
}
