/// <summary>How large ships come, burn, explode and drift on as wrecks.</summary>
public class LargeUnitEffectCtrl(Unit unit) : UnitEffectCtrlBase(unit)
{
    protected const float WreckSeconds = 10;

    private Vector2 _velocity;
    private float _turning;
    private bool _hasWarned;

    protected readonly UnitHullDamageCtrl hullDamage = new(unit);

    public override bool enableWreckageState => true;

    public override void OnValid()
    {
        hullDamage.OnValid();
        _hasWarned = false;
    }

    public override void OnUpdate() => hullDamage.OnUpdate();
    public override void OnFree() => hullDamage.OnFree();

    public override void OnTakeDamageEffect(Unit? attacker, TargetPick target, Vector3 attackFromPos,
        AttackInfo info, bool crit, int damage, IDamageSource? damageSource, int realDamage)
    {
        hullDamage.OnHit(target.point);

        // A hull that suffers under a full shield looks like a fault, until somebody says why.
        if (_hasWarned || unit.viewCtrl.Live() is not { } view || unit.playerId != BattlePlayerId.PlayerId_MainPlayer
            || attacker.Live() is not { isLvSmall: true, unitCtrls.mainCtrl: not MineUnitMainCtrl } || unit.shield.Live()?.IsWork() != true)
            return;
        _hasWarned = true;
        view.HeroWord("CraftBeneathShield");
    }

    public override float OnAppear(string playKeys)
    {
        if (playKeys != "" && !playKeys.Contains(Coming))
            return 0;
        var time = Come();
        if (time == 0)
        {
            Wake();
            return 0;
        }

        Later(time + 0.25f, () => Wake());
        return time + 0.5f;
    }

    public override float OnLeave(string playKeys, bool isDie)
    {
        if (!isDie)
        {
            var time = GoAway(otherwise: AtOnce);
            hullDamage.OnGoAway();
            return time;
        }

        if (unit.rigid != null)
        {
            _velocity = unit.rigid.velocity;
            _turning = unit.rigid.angularVelocity;
        }

        var explosion = model.UseEffect(Explosion);
        model.EnableChildModel(false, false);
        model.EnableEffect(false);
        unit.MoveCtrlRigidFreeze(true);
        jets.Shutdown(FlameCtrl.ALL);
        CloseShield();
        return hullDamage.OnDie(2) ? Seconds(explosion, AtOnce) : AtOnce;
    }

    /// <summary>Goes on with the motion that it had, lighter than before, until it rests.</summary>
    public override float OnWreckage()
    {
        var time = hullDamage.OnWreckage(WreckSeconds);
        unit.MoveCtrlRigidFreeze(false);
        if (unit.rigid == null || time <= 1)
            return time;
        unit.rigid.velocity = _velocity;
        unit.rigid.angularVelocity = _turning;
        unit.rigid.mass /= 2;
        unit.rigid.drag /= 4;
        unit.rigid.angularDrag /= 4;
        Later(time - 1, () => unit.MoveCtrlRigidFreeze(true));
        return time;
    }
}
