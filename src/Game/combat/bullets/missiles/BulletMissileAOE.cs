/// <summary>A missile that bursts near an enemy, or where its range ends. The blast is a shot of its own.</summary>
public class BulletMissileAOE(Bullet bullet) : MissileCtrl(bullet)
{
    /// <summary>Degrees a second; each missile differs a little.</summary>
    [Value] public float rotateSpeed;

    [Value, RefersTo(typeof(InfoBullet))] public string aoeBullet = "";

    protected float ownRotateSpeed;
    private float _attackRadius;

    protected override float rangeSpread => 0.15f;

    public override void OnInit(Vector3 p, Vector3 dir, Unit? fromUnit, AttackInfo attackInfo, BulletTarget? target)
    {
        base.OnInit(p, dir, fromUnit, attackInfo, target);
        ownRotateSpeed = rotateSpeed * VaelRandom.Range(0.8f, 1.2f);
        _attackRadius = attackInfo.aoeRadius;
        if (_attackRadius > 0)
            return;
        VaelLog.Error("BulletMissile aoeRadius <= 0 :" + bullet.sceneObject.name);
        attackInfo.aoeRadius = 1;
    }

    protected override void OnLUTUpdate(float lutDeltaTime, float time)
    {
        if (!destroyed && TargetPick.OverlapCircle(position, _attackRadius * 0.5f, pickMask))
            Arrive();
    }

    protected override void Arrive() => SelfDestory(position, null);

    protected override void OnEnd(Vector3 position, Transform? follow) =>
        BulletManager.CreateAOEBullet(aoeBullet, position, attackInfo, bullet.faction, bullet.style, playerId);
}

/// <summary>With an engine flame.</summary>
public class BulletMissileAOEFlame(Bullet bullet) : BulletMissileAOE(bullet);

/// <summary>Gathers speed.</summary>
public class BulletMissileAOEFlameThrow(Bullet bullet) : BulletMissileAOEFlame(bullet)
{
    [Value] public float initSpeed = 10, accelSpeed = 10;

    private float _curSpeed;

    public override void OnValid()
    {
        base.OnValid();
        _curSpeed = initSpeed;
    }

    protected override void Fly(float deltaTime)
    {
        Move(_curSpeed, deltaTime);
        _curSpeed = Math.Min(_curSpeed + accelSpeed * deltaTime, speed);
    }
}

/// <summary>With smoke.</summary>
public class BulletMissileAOEPS(Bullet bullet) : BulletMissileAOE(bullet);

/// <summary>Turns after a target that lies ahead.</summary>
public class BulletMissileAOEPSGuide(Bullet bullet) : BulletMissileAOEPS(bullet)
{
    protected override void Fly(float deltaTime)
    {
        Guide(ownRotateSpeed * deltaTime);
        base.Fly(deltaTime);
    }
}

/// <summary>Drops out of its launcher before it flies.</summary>
public class BulletMissileAOEPSThrow(Bullet bullet) : BulletMissileAOEPS(bullet)
{
    protected override void Fly(float deltaTime) => Throw(deltaTime);
}

/// <summary>Creeps until it looks at its target, then it is off.</summary>
public class BulletMissileAOEPSAimAndSpeedUp(Bullet bullet) : BulletMissileAOEPS(bullet)
{
    protected override void Fly(float deltaTime)
    {
        if (isLocked && target.alive)
        {
            TurnToTarget(ownRotateSpeed * 2 * deltaTime);
            Move(speed, deltaTime);
            return;
        }
        Move(speed / 5, deltaTime);
        if (target.alive && !destroyed)
            LockOn(ownRotateSpeed * deltaTime);
    }
}
