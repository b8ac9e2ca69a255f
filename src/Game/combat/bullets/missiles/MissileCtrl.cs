/// <summary>
/// What all missiles share: they fly where they look, perhaps turn after their target, end once, and fade for a moment before
/// they can be used again. Being shot down ends them in the same way.
/// </summary>
[Needs(nameof(speed))]
public abstract class MissileCtrl(Bullet bullet) : BulletCtrlBase(bullet)
{
    protected const UnitType AllUnits = UnitType.LvSmall | UnitType.LvLarge;
    private const float FadeTime = 0.2f, ThrownSpeed = -3, LockedWithin = 60;

    protected float leftDistance;
    protected bool destroyed;

    private MissileTail? _tail;
    private float _toFade, _thrownSpeed, _pace;

    /// <summary>As it flies now: some are thrown, others gather speed.</summary>
    public override Vector3 Velocity => up * _pace;

    /// <summary>It has looked at its target since its launch.</summary>
    protected bool isLocked { get; private set; }

    /// <summary>How far the range differs from one missile to the next.</summary>
    protected virtual float rangeSpread => 0.05f;

    /// <summary>Turns, speeds up and moves.</summary>
    protected virtual void Fly(float deltaTime) => Move(speed, deltaTime);

    /// <summary>The range is spent, or the way to what it will hit.</summary>
    protected abstract void Arrive();

    public override void OnNew(Model model, InfoBullet infoBullet)
    {
        base.OnNew(model, infoBullet);
        _tail = MissileTail.Of(bullet);
    }

    public override void OnInit(Vector3 p, Vector3 dir, Unit? fromUnit, AttackInfo attackInfo, BulletTarget? target)
    {
        base.OnInit(p, dir, fromUnit, attackInfo, target);
        leftDistance = distance * VaelRandom.Range(1 - rangeSpread, 1 + rangeSpread);
        // Flak at a missile has to burst near it.
        pickMask = LayerManager.GetOppMask(playerId, AllUnits | this.target.unitType);
        destroyed = false;
        _pace = speed;
    }

    public override void OnValid()
    {
        _thrownSpeed = ThrownSpeed;
        isLocked = false;
        model.EnableModelSub(true, includeMain: false);
        _tail?.Start();
    }

    public override void OnMissileDie() => SelfDestory(position, null);

    protected override void OnTimeUpdate(float deltaTime, float time)
    {
        if (!destroyed)
            Fly(deltaTime);
        else if ((_toFade -= deltaTime) <= 0 || _tail?.isGone == true)
            Free();
    }

    /// <summary>The end of a flight, once: it no longer flies, but its tail is still to be seen.</summary>
    protected void SelfDestory(Vector3 position, Transform? follow)
    {
        if (destroyed)
            return;
        destroyed = true;
        _toFade = FadeTime;
        OnEnd(position, follow);
        model.EnableModelSub(false, includeMain: false);
        _tail?.Stop();
    }

    /// <summary>Bursts, or shows its hit.</summary>
    protected abstract void OnEnd(Vector3 position, Transform? follow);

    protected void Move(float pace, float deltaTime)
    {
        _pace = pace;
        var step = pace * deltaTime;
        position += up * step;
        leftDistance -= step;
        if (leftDistance < 0)
            Arrive();
    }

    /// <summary>Turns to the target, and is locked on it once it lies ahead.</summary>
    protected void LockOn(float maxDegrees) => isLocked = TurnToTarget(maxDegrees) < LockedWithin;

    /// <summary>Towards the target, by so many degrees at most. Returns how many are left.</summary>
    protected float TurnToTarget(float maxDegrees)
    {
        var heading = VaelDir2D.DirToAngle(target.positionWithOffset - position);
        rotateZ = EngineMath.MoveTowardsAngle(rotateZ, heading, maxDegrees);
        return Math.Abs(EngineMath.DeltaAngle(rotateZ, heading));
    }

    /// <summary>After a target that lives and lies ahead; what is behind is not chased.</summary>
    protected void Guide(float maxDegrees)
    {
        if (target.alive && Vector2.Dot(up.Flat(), (target.positionWithOffset - position).Flat()) > 0)
            TurnToTarget(maxDegrees);
    }

    /// <summary>Falls back from its launcher at first, then gains a tenth of its speed each second.</summary>
    protected void Throw(float deltaTime)
    {
        _thrownSpeed = Math.Min(_thrownSpeed + speed * deltaTime * 0.1f, speed);
        Move(_thrownSpeed, deltaTime);
    }
}
