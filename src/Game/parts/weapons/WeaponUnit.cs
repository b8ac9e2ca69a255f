/// <summary>Fixed to a small ship: the whole ship aims, and holds its pose while it fires.</summary>
public class UnitSight(Weapon weapon, BulletTarget target) : WeaponSight(weapon, target)
{
    protected float distance { get; private set; }

    public override float shortestPose => 0.15f;

    public override void Begin()
    {
        distance = unit.fireDistance + unit.boundRadius;
        AimByPlace();
    }

    public override bool CanReach(BulletTarget at) => at.IsAimInAndInDistance(gun, distance);
    public override bool Aim(BulletTarget at, float deltaTime) => true;
    public override void Rest(float deltaTime) { }
    public override void OnFire(BulletTarget at, float seconds, bool follows) => unit.StartWeaponFire(weapon, at, seconds, follows);
    public override void OnFireEnd() => unit.EndWeaponFire();
}

/// <summary>Fires in a wide arc, without turning.</summary>
/// <param name="angle">0 or less for all around.</param>
public class UnitWideSight(Weapon weapon, BulletTarget target, Func<float> angle) : UnitSight(weapon, target)
{
    public override bool CanReach(BulletTarget at) =>
        angle() > 0 ? at.IsInFireAngleAndDistance(gun, angle(), distance) : at.IsInDistance(unit.position, distance);
}

/// <summary>Single shots or bursts.</summary>
public class WeaponUnitNormal(Weapon weapon) : WeaponBurst(weapon)
{
    protected override WeaponSight NewSight() => new UnitSight(weapon, target);
}

/// <summary>Each shot of a burst from a muzzle of its own.</summary>
public class WeaponUnitNormalMulti(Weapon weapon) : WeaponUnitNormal(weapon)
{
    private int _next;

    protected override bool followsInPose => attackInterval > 0;
    protected override void OnBurst() => _next = 0;
    protected override int NextMuzzle() => _next++;
}

/// <summary>Each shot is a flash.</summary>
public class WeaponUnitNormalVB(Weapon weapon) : WeaponUnitNormal(weapon)
{
    protected override bool usesBeams => true;
    protected override bool followsInPose => true;
}

/// <summary>A beam.</summary>
public class WeaponUnitDPC(Weapon weapon) : WeaponHold(weapon)
{
    protected override WeaponSight NewSight() => new UnitSight(weapon, target);
}

/// <summary>Strikes like a beam, but shells are seen.</summary>
public class WeaponUnitFake(Weapon weapon) : WeaponUnitDPC(weapon);

/// <summary>Its shots leave towards the target, wherever the ship looks.</summary>
public class WeaponUnitAutoAimNormal(Weapon weapon) : WeaponBurst(weapon)
{
    /// <summary>The arc in which it fires, in degrees.</summary>
    [Value] public float unitFireAngle = 210;

    protected override WeaponSight NewSight() => new Sight(weapon, target, () => unitFireAngle);
    protected override Vector3 Direction(Transform muzzle) => (target.position - muzzle.position) with { Z = 0 } is var way ? way.Direction() : default;

    /// <summary>The ship flies on as if nothing had been fired.</summary>
    private sealed class Sight(Weapon weapon, BulletTarget target, Func<float> angle) : UnitWideSight(weapon, target, angle)
    {
        public override float shortestPose => 0;
        public override void OnFire(BulletTarget at, float seconds, bool follows) { }
    }
}

/// <summary>A beam in a wide arc.</summary>
public class WeaponUnitAutoAimDPC(Weapon weapon) : WeaponHold(weapon)
{
    /// <summary>The arc in which it fires, in degrees.</summary>
    [Value] public float unitFireAngle = 210;

    protected override bool endsWithTarget => false;
    protected override WeaponSight NewSight() => new Sight(weapon, target, () => unitFireAngle, firePoints);

    /// <summary>A beam goes where its muzzle looks, so that has to turn in place of the ship.</summary>
    private sealed class Sight(Weapon weapon, BulletTarget target, Func<float> angle, List<Transform> muzzles) : UnitWideSight(weapon, target, angle)
    {
        public override bool Aim(BulletTarget at, float deltaTime)
        {
            foreach (var muzzle in muzzles)
                muzzle.up = (at.positionWithOffset - muzzle.position).Flat();
            return true;
        }
    }
}
