/// <summary>A large ship fights by itself: it goes for the nearest large enemy, keeps its distance and moves about there.</summary>
public class UnitAICmd_Large_FreeAttack : UnitAICmd
{
    private const float NoEnemyExitDuration = 1;

    private float _noEnemyTimer;
    /// <summary>
    /// Null when the command carries no FreeAttackCmdData; the search then starts from the ship's
    /// own position with distance 0.
    /// </summary>
    protected FreeAttackCmdData? area { get; private set; }
    protected UnitAIUtils.DetectHelper detectHelper = new();

    public override int cmdType => UnitAICmdType.FreeAttack;
    public override string debugMsg => moveStrategy.debugMsg;
    protected new LargeMovableUnitAI ai => (LargeMovableUnitAI)base.ai;
    protected Unit unit => ai.unit;
    protected FocusTargetMoveStrategy moveStrategy => ai.moveStrategy;

    public override void OnInit() => area = (data as FreeAttackCmdData)?.Copy();

    public override void OnEnter()
    {
        // The strategy belongs to the AI and the mining command uses it too, so each entry starts
        // with Init and sets its own parameters after it.
        moveStrategy.Init();
        moveStrategy.enableWander = true;
        // Called by hand to set both distances; the text is not read.
        OnVarRefresh("");
        moveStrategy.SetNoTarget();
        detectHelper.Reset();
        _noEnemyTimer = 0;
        // Only a named target is taken on entry. Searching begins with the first OnUpdate.
        ai.attackTarget = NamedTarget();
        ai.destPosition = ConstBattle.InvalidVector;
        if (ai.attackTarget != null)
            unit.viewCtrl.Live()?.indicatorSet.OpenAttackTargetIndicator(this, ai.attackTarget);
    }

    public override void OnExit()
    {
        moveStrategy.SetNoTarget();
        ai.attackTarget = null;
        moveStrategy.Free();
        ai.destPosition = ConstBattle.InvalidVector;
        unit.viewCtrl.Live()?.indicatorSet.CloseAttackTargetIndicator(this);
    }

    public override bool OnUpdate(float deltaTime, float time)
    {
        unit.viewCtrl.Live()?.indicatorSet.SetAttackTargetIndicator(ai, ai.attackTarget);
        detectHelper.Update(deltaTime);
        // The order matters: the target is chosen first, then handed to the strategy, and only
        // then does the strategy move, so that it steers by the choice of this update.
        ai.attackTarget = FindAttackTarget();
        MoveTo(ai.attackTarget);
        moveStrategy.Update(deltaTime, time);
        return HasEnemy(deltaTime);
    }

    public override bool OnFixedUpdate(float deltaTime, float time)
    {
        moveStrategy.FixedUpdate(deltaTime, time);
        return true;
    }

    /// <summary>
    /// Reads both distances afresh whichever variable changed, so varHits can be ignored.
    /// </summary>
    public override void OnVarRefresh(string varHits)
    {
        moveStrategy.SetParam_ArriveDistance(ai.fireDistance);
        moveStrategy.SetParam_StayDistance(ai.stayOutDistance);
    }

    /// <summary>Whom the command names, wherever that is. Once it is lost the ship looks for others.</summary>
    protected Unit? NamedTarget()
    {
        // A named unit that is no longer alive is dropped for good, except while isBoring is set:
        // then it stays the target although not alive.
        if (targetUnit != null && !targetUnit.isAlive && !targetUnit.isBoring)
            targetUnit = null;
        return targetUnit;
    }

    protected Unit? FindAttackTarget()
    {
        var named = NamedTarget();
        // A named target skips the search, and with it the area and its distance.
        return named == null ? DetectAttackTarget(ai.attackTarget) : named;
    }

    /// <summary>Whom it would choose by itself.</summary>
    protected virtual Unit? DetectAttackTarget(Unit? curTarget)
    {
        var found = SearchAttackTarget(curTarget);
        // Announced only when the choice changes, or the ship would repeat itself in each update.
        // An enemy found again after an update without a target counts as a change.
        if (found != null && found != curTarget && unit.viewCtrl.Live() is { } view)
        {
            view.indicatorSet.OpenAttackTargetIndicator(this, found);
            view.HeroWord("AttackTarget");
        }

        return found;
    }

    /// <summary>Without a word.</summary>
    protected Unit? SearchAttackTarget(Unit? curTarget)
    {
        // An area tied to a lost unit finds nobody, rather than falling back to the ship's own
        // surroundings. The timer in HasEnemy then ends the command.
        if (area is { detectType: FreeAttackCmdData.FreeAttackAreaType_SourceUnit } && (area.detectSourceUnit == null || !area.detectSourceUnit.isAlive))
            return null;
        // The first case may read the source unit without a check, because a missing or dead one
        // has returned above.
        var place = area?.detectType switch
        {
            FreeAttackCmdData.FreeAttackAreaType_SourceUnit => area.detectSourceUnit!.position,
            FreeAttackCmdData.FreeAttackAreaType_SourcePoint => area.detectSourcePoint,
            _ => unit.position,
        };
        return UnitAIUtils.DetectFreeAttackTarget(unit, curTarget, place, area?.detectDistance ?? 0, ref detectHelper);
    }

    protected void MoveTo(Unit? target)
    {
        if (target == null)
            moveStrategy.SetNoTarget();
        else
            moveStrategy.SetTarget(target);
        ai.destPosition = target == null ? ConstBattle.InvalidVector : target.position;
    }

    /// <summary>False when it has had no target for a while: the command is done.</summary>
    protected bool HasEnemy(float seconds)
    {
        // Adds time on each call, so call it once per update and after ai.attackTarget is set.
        // With steps of 0.5 s it returns true at 0.5 and 1.0 and false at 1.5.
        _noEnemyTimer = ai.attackTarget == null ? _noEnemyTimer + seconds : 0;
        return _noEnemyTimer <= NoEnemyExitDuration;
    }
}
