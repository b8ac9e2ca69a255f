/// <summary>Holds its beams on the target for a while, all muzzles at once, then cools down.</summary>
public abstract class WeaponHold(Weapon weapon) : WeaponCtrlBase(weapon)
{
    private const string Pose = "AttackDPC";

    private List<VirtualBullet> _beams = [];
    private ZTAudioHelper? _hum;
    private bool _hasPose = true;

    /// <summary>Another target ends the fire.</summary>
    protected virtual bool endsWithTarget => true;

    public override void OnNew(System.Xml.XmlElement infoNode)
    {
        base.OnNew(infoNode);
        // Needs the muzzles that the base call has just collected, since beams are made from them.
        _beams = MakeBeams();
    }

    public override void OnInit()
    {
        base.OnInit();
        foreach (var beam in _beams)
            beam.Init();
    }

    public override void OnValid()
    {
        base.OnValid();
        foreach (var beam in _beams)
            beam.Valid();
    }

    public override void OnLeave()
    {
        if (fireState == FireState.Doing)
            EndFire();
    }

    public override void OnFree()
    {
        base.OnFree();
        Hush();
        foreach (var beam in _beams)
            beam.Free();
    }

    public override void OnDelete() => Hush();

    public override void SetMainTarget(Unit? mainTarget)
    {
        // Compared before the base call, which may overwrite target and so hide the change.
        if (endsWithTarget && fireState == FireState.Doing && mainTarget != target.unit)
            EndFire();
        base.SetMainTarget(mainTarget);
    }

    public override void SetMainTarget2(BulletTarget mainTarget)
    {
        if (endsWithTarget && fireState == FireState.Doing && !target.IsSame(mainTarget))
            EndFire();
        base.SetMainTarget2(mainTarget);
    }

    /// <summary>A ban also ends the beams that burn.</summary>
    public override void OnUpdate()
    {
        // Must come before the base call, which returns at once during a ban and would leave the
        // beams burning with their timer stopped.
        if (unit.isForbidWeapon && fireState == FireState.Doing)
            EndFire();
        base.OnUpdate();
    }

    protected override void OnTimeUpdate(float deltaTime, float time)
    {
        sight.Choose();
        switch (fireState)
        {
            case FireState.Doing:
                fireDurationTimer -= deltaTime;
                // Aim stands last, so the gun turns only while the other conditions hold; losing
                // the aim ends the fire too. Exactly 0 still burns: a duration of 1 with frames of
                // 0.5 ends in the third frame.
                if (fireDurationTimer < 0 || !curAttackTarget.vaild || !sight.CanReach(curAttackTarget) || !sight.Aim(curAttackTarget, deltaTime))
                    EndFire();
                return;

            case FireState.Cooldown:
                // Once the beams have faded, it turns here only if the cooldown outlasts this
                // frame, because otherwise the Watch below turns it. With frames of 0.02, 0.05
                // left turns here, 0.01 left turns below.
                if (_beams.Any(static beam => beam.bulletCtrl.inDoing))
                {
                    // It still fades, where it struck last.
                    if (curAttackTarget.hasTarget)
                        sight.Aim(curAttackTarget, deltaTime);
                }
                else if (fireCDTimer > deltaTime)
                    Watch(deltaTime);
                fireCDTimer -= deltaTime;
                if (fireCDTimer > 0)
                    return;
                fireState = FireState.Ready;
                fireCDTimer = 0;
                break;
        }

        // Reached when ready, even in the very frame in which the cooldown ran out.
        if (Watch(deltaTime) && sight.MayFire(target))
        {
            Attack();
            fireState = FireState.Doing;
            fireDurationTimer = weapon.duration;
        }
    }

    /// <summary>
    /// Turns towards the target, or back to rest if it is out of reach; true only when aimed.
    /// </summary>
    private bool Watch(float deltaTime)
    {
        if (target.alive && sight.CanReach(target))
            return sight.Aim(target, deltaTime);
        sight.Rest(deltaTime);
        return false;
    }

    /// <summary>
    /// The cooldown counts from the end of the fire, not from its start.
    /// </summary>
    private void EndFire()
    {
        fireState = FireState.Cooldown;
        fireDurationTimer = 0;
        StartCooldown();
        AttackEnd();
    }

    private void Attack()
    {
        // One failure clears this for good, so the pose is neither tried nor stopped again.
        _hasPose = _hasPose && weapon.model!.UseAnimOrEffect(Pose);
        // The burning beams follow this copy, so target may change meanwhile. The random offset is
        // rolled once per burn, after copying.
        curAttackTarget.CopyFrom(target);
        curAttackTarget.AimRangeRandomHitDirOffset();
        for (var i = 0; i < _beams.Count; i++)
        {
            _beams[i].bulletCtrl.Attack(curAttackTarget, weapon.attackInfoBuffed);
            Flash(i);
        }
        sight.OnFire(curAttackTarget, ConstBattle.WeaponFireFreezeManual, true);
        // The sound loops until Hush stops it, so the handle must be kept.
        if (weapon.fireAudio != "")
            _hum = ZTAudioPlayer.PlayBattle(weapon.fireAudio, loop: true);
    }

    private void AttackEnd()
    {
        if (_hasPose)
            weapon.model!.UseAnimOrEffectStop(Pose);
        foreach (var beam in _beams)
            beam.bulletCtrl.EndAttack();
        sight.OnFireEnd();
        Hush();
    }

    /// <summary>
    /// May be called repeatedly: clearing the handle makes the next call do nothing.
    /// </summary>
    private void Hush()
    {
        _hum.Live()?.Stop();
        _hum = null;
    }
}
