/// <summary>Shoots down missiles and fighters, and fires at large ships when there are none.</summary>
public class UnitAICmd_LightTower_FreeAttack : UnitAICmd
{
    private const float NoEnemyExitDuration = 3, FoundPause = 0.2f, NothingPause = 0.05f;

    private readonly BulletTarget _target = new(), _found = new(), _nobody = new();
    private float _noEnemyTimer, _detectTimer, _fireDistance;

    public override int cmdType => UnitAICmdType.FreeAttack;

    private Vector3 place => ai.unit.position;

    /// <summary>Anything small in reach is kept until it is down.</summary>
    private bool isAtItsWork => _target.alive && (_target.isTargetMissile || _target.unit!.isLvSmall) && _target.IsInDistance(place, _fireDistance);

    public override void OnEnter()
    {
        ai.attackTarget = null;
        _noEnemyTimer = 0;
        _detectTimer = 0;
        _fireDistance = ai.unit.fireDistance;
    }

    public override void OnExit() => ai.SetMainTarget2(_nobody);

    public override bool OnUpdate(float deltaTime, float time)
    {
        _detectTimer = Math.Max(0, _detectTimer - deltaTime);
        if (!isAtItsWork && _detectTimer == 0)
            DetectAttackTarget();

        if (_target.vaild)
        {
            ai.SetMainTarget2(_target);
            ai.unit.Command(UnitCtrlCmd.FaceTo, _target.position);
        }
        else
            ai.SetMainTarget2(_nobody);

        _noEnemyTimer = _target.hasTarget ? 0 : _noEnemyTimer + deltaTime;
        return _noEnemyTimer <= NoEnemyExitDuration;
    }

    /// <summary>A living target is kept while there is no other.</summary>
    private void DetectAttackTarget()
    {
        _found.FindOppositeMissileAndAllUnit(place, _fireDistance, ai.playerId);
        _detectTimer = _found.hasTarget ? FoundPause : NothingPause;
        if ((_found.hasTarget || !_target.alive) && !_found.IsSame(_target))
            _target.CopyFrom(_found);
    }
}
