/// <summary>What cannot leave its place attacks the nearest large ship in reach.</summary>
public abstract class UnitAICmd_Fixed_FreeAttack : UnitAICmd
{
    /// <summary>
    /// After more than 3 s without a target the command ends, unless fighters within 40 hold it;
    /// then it asks again after another 0.25 s.
    /// </summary>
    private const float NoEnemyExitDuration = 3, RetryAfter = 0.25f, FighterDistance = 40;

    private UnitAIUtils.DetectHelper _detectHelper = new();
    private float _noEnemyTimer, _fireDistance;

    public override int cmdType => UnitAICmdType.FreeAttack;
    protected Unit unit => ai.unit;

    /// <summary>Fighters nearby keep it alert too.</summary>
    protected virtual bool mindsFighters => true;

    public override void OnEnter()
    {
        _detectHelper.Reset();
        ai.attackTarget = null;
        _noEnemyTimer = 0;
        // Read once on entry: a later change of the unit's fire distance has no effect until the
        // command is entered again.
        _fireDistance = unit.fireDistance;
    }

    public override void OnExit() => ai.attackTarget = null;

    public override bool OnUpdate(float deltaTime, float time)
    {
        _detectHelper.Update(deltaTime);
        ai.attackTarget = UnitAIUtils.DetectFreeAttackTarget(unit, ai.attackTarget, unit.position, _fireDistance, ref _detectHelper);
        if (ai.attackTarget != null)
        {
            _noEnemyTimer = 0;
            Face(ai.attackTarget.position);
            return true;
        }

        _noEnemyTimer += deltaTime;
        if (_noEnemyTimer <= NoEnemyExitDuration)
            return true;
        // Reached only when the time is up, which spares the fighter search in the other updates.
        // Fighters found here prolong the command but do not become the target.
        if (!mindsFighters || !UnitManager.ExistUnit(unit.position, ai.oppoPlayerId, FighterDistance, UnitType.LvSmall))
            return false;
        // Set back to 2.75 rather than 0, so the next fighter check comes after about a quarter of
        // a second and not after three.
        _noEnemyTimer = NoEnemyExitDuration - RetryAfter;
        return true;
    }

    /// <summary>
    /// Called in each update that has a target, after the timer is reset.
    /// </summary>
    protected virtual void Face(Vector3 target) { }
}

/// <summary>A fortress does not turn.</summary>
public class UnitAICmd_FortressSuper_FreeAttack : UnitAICmd_Fixed_FreeAttack;

public class UnitAICmd_HeavyTower_FreeAttack : UnitAICmd_Fixed_FreeAttack
{
    protected override void Face(Vector3 target) => unit.Command(UnitCtrlCmd.FaceTo, target);
}

/// <summary>Looks up or down the field, never across.</summary>
public class UnitAICmd_FixSuper_FreeAttack : UnitAICmd_Fixed_FreeAttack
{
    /// <summary>
    /// With no target it therefore ends after 3 s, whatever fighters are near.
    /// </summary>
    protected override bool mindsFighters => false;

    /// <summary>
    /// Only the sign of the difference in Y counts, and equal heights look up. From Y 10, a target
    /// at Y 4 gives a point at Y -90, and one at Y 10 gives Y 110, both straight in line with the
    /// unit.
    /// </summary>
    protected override void Face(Vector3 target) =>
        unit.Command(UnitCtrlCmd.FaceTo, unit.position + Vector3.UnitY * (target.Y < unit.position.Y ? -100 : 100));
}
