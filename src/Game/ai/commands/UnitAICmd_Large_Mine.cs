/// <summary>
/// Mining ships work the ore and shoot at what comes into reach. Warships stay with them and attack whoever comes; when nobody is left
/// to fight they mine too, or go along.
/// </summary>
public class UnitAICmd_Large_Mine : UnitAICmd
{
    private const float StayOutDistance = 8, EscortDistance = 25, WatchBeyondEscort = 10;

    private UnitAIUtils.DetectHelper _enemySearch = new(), _mineSearch = new(), _friendSearch = new();
    private bool _isWarship;
    private Unit? _guardedOre;

    public override int cmdType => UnitAICmdType.Mine;
    public override string debugMsg => moveStrategy.debugMsg;
    protected new LargeMovableUnitAI ai => (LargeMovableUnitAI)base.ai;
    protected Unit unit => ai.unit;
    protected FocusTargetMoveStrategy moveStrategy => ai.moveStrategy;
    private bool isEnemyThere => UnitManager.GetLargeUnits(ai.oppoPlayerId).Count > 0;

    public override void OnEnter()
    {
        _isWarship = unit.isCombatUnit || !unit.hasMineWeapon;
        moveStrategy.Init();
        moveStrategy.SetParam_ArriveDistance(unit.mineDistance);
        moveStrategy.SetParam_StayDistance(StayOutDistance);
        moveStrategy.indicatorAttackRange = false;
        _enemySearch.Reset();
        _mineSearch.Reset();
        _friendSearch.Reset();
        ForgetTargets();
    }

    public override void OnExit()
    {
        moveStrategy.Free();
        ForgetTargets();
    }

    public override bool OnUpdate(float deltaTime, float time)
    {
        _enemySearch.Update(deltaTime);
        _mineSearch.Update(deltaTime);
        _friendSearch.Update(deltaTime);

        var goesOn = true;
        if (!_isWarship)
            Mine(DetectAttackTarget(ai.attackTarget));
        else if (isEnemyThere)
            goesOn = Guard();
        else
        {
            ai.attackTarget = null;
            if (unit.hasMineWeapon)
                Mine(null);
            else
                GoAlong();
        }

        if (goesOn)
            moveStrategy.Update(deltaTime, time);
        return goesOn;
    }

    public override bool OnFixedUpdate(float deltaTime, float time)
    {
        moveStrategy.FixedUpdate(deltaTime, time);
        return true;
    }

    /// <summary>With its bow towards an enemy in reach. Without ore it waits for that enemy, or goes on up the field.</summary>
    private void Mine(Unit? enemy)
    {
        ai.attackTarget = enemy;
        ai.helpProtectFriend = null;
        moveStrategy.SetParam_ArriveDistance(unit.mineDistance);
        moveStrategy.indicatorTargetIsFriend = false;
        SpeakOf("Mine");
        ai.mineTarget = DetectMine(ai.mineTarget);

        if (ai.mineTarget != null)
            Approach(ai.mineTarget, enemy == null ? ConstBattle.InvalidVector : enemy.position);
        else if (enemy == null)
            GoOn();
        else
        {
            moveStrategy.SetNoTarget();
            ai.destPosition = ConstBattle.InvalidVector;
        }
    }

    /// <summary>False when it attacks.</summary>
    private bool Guard()
    {
        // While nobody was there it went along with any ship that digs. A warship needs no guard: it fights, too.
        if (ai.helpProtectFriend is var friend && friend != null && friend.isCombatUnit)
            ai.helpProtectFriend = null;
        var miner = ai.helpProtectFriend = DetectMiner(ai.helpProtectFriend, onlyMineShip: true);
        if (miner != null && ai.CalcDistance(miner) >= EscortDistance)
        {
            ai.attackTarget = null;
            ai.mineTarget = null;
            Escort(miner);
            return true;
        }

        var watched = miner == null ? 0 : unit.fireDistance + EscortDistance + WatchBeyondEscort;
        ai.attackTarget = UnitAIUtils.DetectFreeAttackTarget(unit, ai.attackTarget, unit.position, watched, ref _enemySearch);
        if (ai.attackTarget == null)
            return true;
        // As far as it looked: an enemy whom it sees but does not go for would hold it in place.
        ai.PushCmd3(UnitAICmdType.FreeAttack, null, default, new FreeAttackCmdData { detectDistance = watched }, 0);
        return false;
    }

    private void GoAlong()
    {
        ai.mineTarget = null;
        _guardedOre = SearchMine(_guardedOre);
        var miner = ai.helpProtectFriend = DetectMiner(ai.helpProtectFriend, onlyMineShip: false);
        moveStrategy.indicatorTargetIsFriend = miner != null;
        SpeakOf(miner == null ? "" : "FriendProject");
        if (miner != null)
            Escort(miner);
        else if (_guardedOre != null)
        {
            // Whoever wants it will come here. Up the field it would only leave the battle.
            moveStrategy.SetParam_ArriveDistance(EscortDistance);
            Approach(_guardedOre, unit.position + Vector3.UnitY * ConstBattle.DirMoveDistance);
        }
        else
            GoOn();
    }

    /// <summary>Beside it, looking where it looks. Between two large hulls as much room is left as is watched: nearer they would push each other about.</summary>
    private void Escort(Unit miner)
    {
        moveStrategy.SetParam_ArriveDistance(EscortDistance + miner.boundRadius2);
        Approach(miner, unit.position + miner.up * ConstBattle.DirMoveDistance);
    }

    private void Approach(Unit target, Vector3 lookAt)
    {
        moveStrategy.slowForward = false;
        moveStrategy.SetStayAimTarget(lookAt);
        moveStrategy.SetTarget(target);
        ai.destPosition = target.position;
    }

    private void GoOn()
    {
        moveStrategy.slowForward = true;
        moveStrategy.SetNoStayAimTarget();
        ai.destPosition = unit.position + Vector3.UnitY * ConstBattle.DirMoveDistance;
        moveStrategy.SetTarget(ai.destPosition);
    }

    /// <summary>What it says on its way.</summary>
    protected virtual void SpeakOf(string work) { }

    /// <summary>The ore that it digs.</summary>
    protected virtual Unit? DetectMine(Unit? curTarget) => SearchMine(curTarget);

    protected virtual Unit? DetectAttackTarget(Unit? curTarget) =>
        UnitAIUtils.DetectFreeAttackTarget(unit, curTarget, unit.position, unit.fireDistance, ref _enemySearch);

    protected virtual Unit? DetectMiner(Unit? curTarget, bool onlyMineShip) =>
        UnitAIUtils.DetectTarget(unit, curTarget, (unit, onlyMineShip),
            static q => FindMiner(q.unit, q.onlyMineShip), 0, UnitAIUtils.SwitchMargin, ref _friendSearch);

    private Unit? SearchMine(Unit? curMine) =>
        UnitAIUtils.DetectTarget(unit, curMine, unit.position, static place => UnitManager.SearchNearestMineUnit(place, 0),
            0, UnitAIUtils.SwitchMargin, ref _mineSearch);

    /// <summary>The nearest mining ship; else perhaps a warship that can mine.</summary>
    private static Unit? FindMiner(Unit unit, bool onlyMineShip)
    {
        Unit? warship = null;
        foreach (var friend in UnitManager.SearchNearestUnits(unit.position, unit.playerId, 0, UnitType.Huge))
            if (friend == unit || !friend.hasMineWeapon)
                continue;
            else if (!friend.isCombatUnit)
                return friend;
            else if (warship == null)
                warship = friend;
        return onlyMineShip ? null : warship;
    }

    private void ForgetTargets()
    {
        ai.destPosition = ConstBattle.InvalidVector;
        ai.attackTarget = null;
        ai.mineTarget = null;
        ai.helpProtectFriend = null;
    }
}
