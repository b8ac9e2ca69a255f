/// <summary>How a weapon finds its target, turns towards it and knows that it may fire. Each kind of mount has its own.</summary>
public abstract class WeaponSight(Weapon weapon, BulletTarget target)
{
    private Vector3 _rest;

    protected readonly Weapon weapon = weapon;

    /// <summary>What the weapon aims at. Others may give it, or the sight finds it.</summary>
    protected readonly BulletTarget target = target;

    protected Unit unit => weapon.unit!;
    protected Transform gun => weapon.transform;

    /// <summary>Degrees a second; 0 for a weapon that is fixed to its ship.</summary>
    protected virtual float rotateSpeed => 45;

    /// <summary>The pose of a single shot.</summary>
    public virtual float shortestPose => 0.5f;

    public virtual void Begin() { }
    public virtual void OnValid() => _rest = new Vector3(gun.up, 0);

    /// <summary>A new life begins, without targets.</summary>
    public virtual void Forget() => target.SetNone();

    public virtual void SetMainTarget(Unit? unit) => target.SetUnit(unit);
    public virtual void SetMainTarget(BulletTarget other) => target.CopyFrom(other);
    public virtual void SetTarget(int type, Unit? unit) { }

    /// <summary>Searches, every 0.05 seconds.</summary>
    public virtual void Look() { }

    /// <summary>Each frame, before it aims.</summary>
    public virtual void Choose() { }

    /// <summary>Alive, near enough and in front.</summary>
    public abstract bool CanReach(BulletTarget at);

    /// <summary>Turns. True when it is aimed well enough.</summary>
    public virtual bool Aim(BulletTarget at, float deltaTime) => at.RotateToTarget(rotateSpeed * deltaTime, gun);

    /// <summary>Aimed, but does it want to fire?</summary>
    public virtual bool MayFire(BulletTarget at) => true;

    /// <summary>Back to where it looked at first.</summary>
    public virtual void Rest(float deltaTime) => VaelDir2D.RotateToDir(_rest.Flat(), rotateSpeed * deltaTime, gun);

    /// <summary>The ship takes its pose for so many seconds; 0 until the fire ends.</summary>
    public virtual void OnFire(BulletTarget at, float seconds, bool follows) { }

    public virtual void OnFireEnd() { }

    /// <summary>Guns on the middle line aim at the middle of their target, all others at any part of it.</summary>
    protected void AimByPlace() => target.SetAimCenter(Math.Abs(gun.localPosition.X) < 0.01f);
}
