/// <summary>Turns hard after its target, wherever that is.</summary>
public class BulletMissileNormalTracking(Bullet bullet) : BulletMissileNormal(bullet)
{
    /// <summary>Degrees a second; each missile differs a little.</summary>
    [Value] public float rotateSpeed;

    protected float ownRotateSpeed;

    protected override float rangeSpread => 0.1f;

    public override void OnInit(Vector3 p, Vector3 dir, Unit? fromUnit, AttackInfo attackInfo, BulletTarget? target)
    {
        base.OnInit(p, dir, fromUnit, attackInfo, target);
        ownRotateSpeed = rotateSpeed * VaelRandom.Range(0.8f, 1.2f);
    }

    protected override void Fly(float deltaTime)
    {
        if (target.alive)
            TurnToTarget(ownRotateSpeed * 2.5f * deltaTime);
        base.Fly(deltaTime);
    }
}

/// <summary>Creeps until it looks at its target, then it is off.</summary>
public class BulletMissileNormalLockTracking(Bullet bullet) : BulletMissileNormalTracking(bullet)
{
    protected override void Fly(float deltaTime)
    {
        if (target.alive && !isLocked)
        {
            Move(speed * 0.33f, deltaTime);
            LockOn(ownRotateSpeed * 2 * deltaTime);
            if (isLocked)
                ZTAudioPlayer.PlayBattle("MissileLock");
            return;
        }
        if (target.alive)
            TurnToTarget(ownRotateSpeed * deltaTime);
        Move(speed, deltaTime);
    }
}

/// <summary>Weaves while it comes near, so that it is hard to shoot down, then flies straight at its target.</summary>
public class BulletMissileNormalDazzled(Bullet bullet) : BulletMissileNormal(bullet)
{
    private const float Turned = 5;

    /// <summary>Degrees a second.</summary>
    [Value] public float rotateSpeed;

    /// <summary>The widest turn.</summary>
    [Value] public float rotateAngle = 60;

    /// <summary>Seconds after which it stops weaving, at the latest.</summary>
    [Value] public float lockTime = 3;

    /// <summary>Only nearer than this does it weave.</summary>
    [Value] public float lockDistance = 30;

    private float _goal, _toLock;
    private bool _weaves;

    public override void OnInit(Vector3 p, Vector3 dir, Unit? fromUnit, AttackInfo attackInfo, BulletTarget? target)
    {
        base.OnInit(p, dir, fromUnit, attackInfo, target);
        _goal = rotateZ;
        _weaves = false;
        _toLock = lockTime * VaelRandom.Range(0.5f, 1f);
        // For the weapon that aims there: its next shots have a target again, this one flies straight on.
        if (target is { alive: false })
            target.FindOppositeUnit(p, 0, playerId, UnitType.LvLarge);
    }

    protected override void Fly(float deltaTime)
    {
        _toLock -= deltaTime;
        if (target.alive)
        {
            if (_toLock <= 0 || !VaelDir2D.DistanceLessThan(position.Flat(), target.position.Flat(), lockDistance))
                TurnToTarget(rotateSpeed * deltaTime);
            else
                Weave(rotateSpeed * deltaTime);
        }
        base.Fly(deltaTime);
    }

    private void Weave(float maxDegrees)
    {
        if (!_weaves || Math.Abs(EngineMath.DeltaAngle(rotateZ, _goal)) < Turned)
        {
            _weaves = true;
            // Across the line to the target, so that it comes nearer all the same.
            var side = Vector2.Cross(up.Flat(), (target.position - position).Flat());
            var turn = VaelRandom.Range(rotateAngle / 2, rotateAngle);
            _goal += side > 0 || side == 0 && VaelProbability.FastNewAndTest(50, 100) ? turn : -turn;
        }
        rotateZ = EngineMath.MoveTowardsAngle(rotateZ, _goal, maxDegrees);
    }
}
