/// <summary>A missile that hits what it meets. It notes what lies ahead, flies on and strikes when it gets there.</summary>
public class BulletMissileNormal(Bullet bullet) : MissileCtrl(bullet)
{
    protected bool attacked;
    private float _hitDepthOffset;

    public override void OnInit(Vector3 p, Vector3 dir, Unit? fromUnit, AttackInfo attackInfo, BulletTarget? target)
    {
        base.OnInit(p, dir, fromUnit, attackInfo, target);
        attacked = false;
        _hitDepthOffset = this.target.hitDepthOffset;
    }

    protected override void OnLUTUpdate(float lutDeltaTime, float time)
    {
        if (attacked || destroyed || !PickAhead(lutDeltaTime))
            return;
        attacked = true;
        targetPick.OffsetOnDir(up.Flat(), _hitDepthOffset);
        leftDistance = Vector2.Distance(position.Flat(), targetPick.point);
    }

    protected override void Arrive()
    {
        // Asked first: what was hit may be gone afterwards.
        var struck = attacked ? targetPick.transformPicked : null;
        if (attacked)
            targetPick.TakeAttack(attackInfo, fromUnit);
        SelfDestory(position, struck);
    }

    protected override void OnEnd(Vector3 position, Transform? follow)
    {
        if (hitEffect != "")
            EffectManager.CreateHitEffect(targetPick.isOnShield, hitEffect, model, position, follow.Live());
    }
}

/// <summary>Turns after a target that lies ahead.</summary>
public class BulletMissileNormalGuide(Bullet bullet) : BulletMissileNormal(bullet)
{
    /// <summary>Degrees a second.</summary>
    [Value] public float rotateSpeed;

    protected override void Fly(float deltaTime)
    {
        Guide(rotateSpeed * deltaTime);
        base.Fly(deltaTime);
    }
}

/// <summary>With smoke.</summary>
public class BulletMissileNormalPS(Bullet bullet) : BulletMissileNormal(bullet);

/// <summary>With an engine flame.</summary>
public class BulletMissileNormalFlame(Bullet bullet) : BulletMissileNormal(bullet);

/// <summary>With an engine flame, and it turns after its target.</summary>
public class BulletMissileNormalFlameGuide(Bullet bullet) : BulletMissileNormalGuide(bullet);

/// <summary>Drops out of its launcher before it flies.</summary>
public class BulletMissileNormalFlameThrow(Bullet bullet) : BulletMissileNormal(bullet)
{
    protected override void Fly(float deltaTime) => Throw(deltaTime);
}
