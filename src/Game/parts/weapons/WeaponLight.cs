/// <summary>Point defence: finds missiles and small craft by itself, aims ahead of them, and fires while its ship lets it.</summary>
public class LightSight(Weapon weapon, BulletTarget target) : WeaponSight(weapon, target)
{
    private const float LightWeaponMinFireLimit = 1.25f;
    private const int TicksBetweenSearches = 3;

    private int _toSearch;

    protected override float rotateSpeed => 720;
    public override float shortestPose => 0.1f;
    public override void SetMainTarget(Unit? unit) { }
    public override void SetMainTarget(BulletTarget other) { }
    public override bool CanReach(BulletTarget at) => at.vaild;

    /// <summary>A beam is there at once.</summary>
    public override bool Aim(BulletTarget at, float deltaTime) =>
        weapon.bulletSpeed > 0 ? at.RotateToFuturePosition(weapon.bulletSpeed, rotateSpeed * deltaTime, gun) : base.Aim(at, deltaTime);

    public override bool MayFire(BulletTarget at) =>
        unit.isLightWeaponFire && !VaelDir2D.DistanceLessThan(at.position.Flat(), gun.position.Flat(), LightWeaponMinFireLimit);

    public override void Look()
    {
        _toSearch--;
        if (target.alive && VaelDir2D.DistanceLessThan(target.position.Flat(), gun.position.Flat(), weapon.fireDistance) || _toSearch > 0)
            return;
        _toSearch = TicksBetweenSearches;
        Search();
    }

    protected virtual void Search() => target.FindOppositeMissileAndSmallUnit(gun.position, weapon.fireDistance, unit.playerId);
}

/// <summary>For beams that are held: missiles are too quick for them.</summary>
public class LightCraftSight(Weapon weapon, BulletTarget target) : LightSight(weapon, target)
{
    protected override void Search() => target.FindOppositeUnit(gun.position, weapon.fireDistance, unit.playerId, UnitType.LvSmall);
}

/// <summary>A light gun that fires single shots or bursts.</summary>
public class WeaponLightNormal(Weapon weapon) : WeaponBurst(weapon)
{
    protected override bool followsInPose => true;
    protected override WeaponSight NewSight() => new LightSight(weapon, target);
}

/// <summary>Each shot is a flash.</summary>
public class WeaponLightNormalVB(Weapon weapon) : WeaponLightNormal(weapon)
{
    protected override bool usesBeams => true;
}

/// <summary>A light beam.</summary>
public class WeaponLightDPC(Weapon weapon) : WeaponHold(weapon)
{
    protected override bool endsWithTarget => false;
    protected override WeaponSight NewSight() => new LightCraftSight(weapon, target);
}

/// <summary>Strikes like a beam, but shells are seen. They hit missiles, too.</summary>
public class WeaponLightFake(Weapon weapon) : WeaponLightDPC(weapon)
{
    protected override WeaponSight NewSight() => new LightSight(weapon, target);
}
