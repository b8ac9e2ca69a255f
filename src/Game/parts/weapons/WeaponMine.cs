/// <summary>For breaking up rocks: the rock that its ship has chosen, or else the main target.</summary>
public class MineSight(Weapon weapon, BulletTarget target) : WeaponSight(weapon, target)
{
    private readonly BulletTarget _rock = new(), _main = new();

    private float distance => unit.mineDistance + 2 * unit.boundRadius;

    public override void Forget()
    {
        base.Forget();
        _rock.SetNone();
        _main.SetNone();
    }

    public override void SetMainTarget(Unit? unit) => _main.SetUnit(unit);
    public override void SetMainTarget(BulletTarget other) => _main.CopyFrom(other);

    public override void SetTarget(int type, Unit? unit)
    {
        if (type == ConstBattle.UnitTargetType_Mine)
            _rock.SetUnit(unit);
    }

    public override void Choose() => target.CopyFrom(_rock.hasTarget ? _rock : _main);
    public override bool CanReach(BulletTarget at) => at.IsInDistance(gun.position, distance);
}

/// <summary>A mining gun that fires single shots or bursts.</summary>
public class WeaponMineNormal(Weapon weapon) : WeaponBurst(weapon)
{
    protected override WeaponSight NewSight() => new MineSight(weapon, target);
}

/// <summary>Each shot is a flash.</summary>
public class WeaponMineNormalVB(Weapon weapon) : WeaponMineNormal(weapon)
{
    protected override bool usesBeams => true;
    protected override bool followsInPose => true;
}

/// <summary>A mining beam.</summary>
public class WeaponMineDPC(Weapon weapon) : WeaponHold(weapon)
{
    protected override bool endsWithTarget => false;
    protected override WeaponSight NewSight() => new MineSight(weapon, target);
}

/// <summary>Strikes like a beam, but shells are seen.</summary>
public class WeaponMineFake(Weapon weapon) : WeaponMineDPC(weapon);
