/// <summary>Its ship rises once from the dead: whole again, with its first card points and a new shield, while those of the enemy break.</summary>
/// <remarks>
/// Nobody but its weapons is told that the ship was away. It never leaves the lists of its side, and what it was casting goes on. Beside a buff that
/// listens to hits on the ship, nothing hurts it meanwhile.
/// </remarks>
public class BuffNiePan : Buff
{
    [IsPlayed] private const string Fall = "Explode_Huge", Rising = "Explode_EndReliveFire";

    [Value("buffAttackAdd")] public string buffTypeAttackAdd = "";
    [Value] public string buffNameAttackAdd = "";

    private bool _isUsed, _isRising;

    public override void OnInit(object? initData) => (_isUsed, _isRising) = (false, false);

    /// <summary>Whatever was still to come stays out.</summary>
    public override void OnFree() => BattleTimer.RemoveTimer(this);

    public override bool OnDyingCheck()
    {
        if (!_isRising && (_isUsed || Battle.isOver))
            return false;
        unitOn.curHp = 0;
        if (_isRising)
            return true;

        _isUsed = true;
        _isRising = true;
        unitOn.state = UnitState.Leaving;
        unitOn.Leave();
        srcSkill?.UseEffect(Fall);
        After(1, static b => b.unitOn.state = UnitState.Valid);
        After(1.5f, static b => b.srcSkill?.UseEffect(Rising));
        After(1.75f, static b => b.BreakShields());
        After(2.25f, static b => b.Rise());
        After(2.5f, static b => b.srcSkill?.Call("StartAttack"));
        BattleTimer.DelayCall(this, 4.25f, static b => b._isRising = false);
        return true;
    }

    public override void OnDamageBy(Unit? attacker, TargetPick target, Vector3 attackFromPos,
        AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify, IDamageSource? damageSource)
    {
        if (_isRising)
            realDamageModify = 0;
    }

    public override void OnShieldDamageBy(Unit? attacker, TargetPick target, Vector3 attackFromPos,
        AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify, IDamageSource? damageSource)
    {
        if (_isRising)
            realDamageModify = 0;
    }

    private void After(float seconds, Action<BuffNiePan> step) => BattleTimer.DelayCall(this, seconds, b =>
    {
        if (!Battle.isOver && b.unitOn != null && !b.unitOn.isFree)
            step(b);
    });

    private void BreakShields()
    {
        foreach (var enemy in UnitManager.GetUnits(BattlePlayerId.Opposite(unitOn.playerId)).ToArray())
            if (enemy != null && enemy.isAlive && enemy.shield != null && enemy.shield.IsWork())
                enemy.shield.Broken(enemy.position);
    }

    private void Rise()
    {
        unitOn.state = UnitState.Valid;
        unitOn.curHp = unitOn.hp;
        unitOn.cardPoint = unitOn.cardPointInit;
        CreateAndAdd(unitOn, srcSkill, buffTypeAttackAdd, buffNameAttackAdd == "" ? buffTypeAttackAdd : buffNameAttackAdd, BuffGetMode.Special);
        unitOn.shield.Live()?.Open();
        BattleRecordDispatcher.UserDefine(unitOn, unitOn.position, null, "Risen", 0, special: true, goodOrBad: true, showTextPop: true);
    }
}
