/// <summary>Fires single shots or bursts, and holds still for a moment afterwards.</summary>
public abstract class WeaponBurst(Weapon weapon) : WeaponCtrlBase(weapon)
{
    private const float UsualInterval = 0.15f;

    /// <summary>Seconds between the shots of a burst.</summary>
    [Value] public float attackInterval;

    protected float fireFreezeTime;

    private List<VirtualBullet> _beams = [];
    private float _pose;
    private bool _followsInPose;

    /// <summary>Each shot is a flash of a beam in place of a bullet.</summary>
    protected virtual bool usesBeams => false;

    /// <summary>Seconds by which it fires later than it could.</summary>
    protected virtual float delay => 0;

    /// <summary>Whether the ship or the turret turns after the target during the pose.</summary>
    protected virtual bool followsInPose => weapon.attackCount > 1;

    protected virtual int NextMuzzle() => 0;
    protected virtual void OnBurst() { }

    public override void OnNew(System.Xml.XmlElement infoNode)
    {
        base.OnNew(infoNode);
        if (usesBeams)
            _beams = MakeBeams();
    }

    public override void OnInit()
    {
        base.OnInit();
        foreach (var beam in _beams)
            beam.Init();
        _pose = 0;
        OnApplyAttr();
    }

    /// <summary>More shots take longer.</summary>
    public override void OnApplyAttr()
    {
        var count = weapon.attackCount;
        if (count > 1 && attackInterval <= 0)
            attackInterval = UsualInterval;
        var shot = _beams.Count > 0 ? _beams[0].bulletCtrl.oneShotTime : 0;
        fireFreezeTime = Math.Max(count > 1 ? attackInterval * count : sight.shortestPose, count > 1 ? attackInterval * (count - 1) + shot * count : shot);
    }

    public override void OnValid()
    {
        base.OnValid();
        foreach (var beam in _beams)
            beam.Valid();
    }

    public override void OnFree()
    {
        base.OnFree();
        BattleTimer.RemoveTimer(this);
        foreach (var beam in _beams)
            beam.Free();
    }

    protected override void OnTimeUpdate(float deltaTime, float time)
    {
        sight.Choose();
        fireCDTimer -= deltaTime;
        if (_pose > 0 && (_pose -= deltaTime) > 0)
        {
            if (_followsInPose && curAttackTarget.vaild)
                sight.Aim(curAttackTarget, deltaTime);
            fireState = FireState.Doing;
            return;
        }

        if (target.alive && sight.CanReach(target))
        {
            if (sight.Aim(target, deltaTime) && fireCDTimer <= 0 && sight.MayFire(target))
            {
                // What is left of the frame counts for the next shot, but a long wait doesn't.
                StartCooldown(late: Math.Min(-fireCDTimer, deltaTime));
                if (delay > 0)
                    BattleTimer.DelayCall(this, delay, static gun => gun.FireImp());
                else
                    FireImp();
            }
        }
        else
            sight.Rest(deltaTime);
        fireState = fireCDTimer > 0 ? FireState.Cooldown : FireState.Ready;
    }

    private void FireImp()
    {
        if (firePoints.Count == 0)
            return;
        curAttackTarget.CopyFrom(target);
        OnBurst();
        Shoot();
        if (weapon.attackCount > 1)
            BattleTimer.AddTimer(this, attackInterval, weapon.attackCount - 1, static gun => gun.Shoot());
        _pose = fireFreezeTime;
        _followsInPose = followsInPose;
        sight.OnFire(target, fireFreezeTime, _followsInPose);
    }

    /// <summary>Its ship may have jumped since the burst began, or may no longer fire.</summary>
    private void Shoot()
    {
        if (unit == null || !unit.isAlive || unit.inTeleport || unit.isForbidWeapon)
            return;
        var muzzle = NextMuzzle();
        if (muzzle >= firePoints.Count)
        {
            VaelLog.Error($"{GetType().Name}: firePointIndex >= firePoints.Count: {weapon.sceneObject.name}, "
                + $"firePointIndex={muzzle}, firePoints.Count={firePoints.Count}");
            return;
        }

        target.AimRangeRandomHitDirOffset();
        if (usesBeams ? !Flash(_beams, muzzle) : !Launch(firePoints[muzzle], GetBulletScale(muzzle)))
            return;
        Flash(muzzle);
        if (weapon.fireAudio != "")
            ZTAudioPlayer.PlayBattle(weapon.fireAudio);
    }

    /// <summary>Straight out of the muzzle.</summary>
    protected virtual Vector3 Direction(Transform muzzle) => new(muzzle.up, 0);

    private bool Launch(Transform muzzle, float scale) =>
        BulletManager.CreateBullet(weapon.bulletType, scale, Direction(muzzle), muzzle.position, unit, weapon.attackInfoBuffed, target) != null;

    private bool Flash(List<VirtualBullet> beams, int muzzle) =>
        muzzle < beams.Count && beams[muzzle].bulletCtrl.Attack(curAttackTarget, weapon.attackInfoBuffed);
}
