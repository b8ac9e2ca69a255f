/// <summary>Turrets that fire at the ship's main target while it lies in front of the ship.</summary>
public class HeavySight(Weapon weapon, BulletTarget target, List<Transform> muzzles) : WeaponSight(weapon, target)
{
    private float _distance;

    /// <summary>Where the shots leave, seen from the slot, if the prow is the barrel.</summary>
    private Vector3? _tip;

    public override void Begin()
    {
        _distance = unit.fireDistance + 2 * unit.boundRadius;
        if (weapon.part!.slotPlug.Live() is { firesFromProw: true } slot)
            _tip = new Vector3(0, slot.GetAbove<ModelPicture>()!.picture.box.max.Y - slot.transform.localPosition.Y, 0);
        AimByPlace();
    }

    public override bool Aim(BulletTarget at, float deltaTime)
    {
        var isAimed = base.Aim(at, deltaTime);
        if (_tip is { } tip)
            foreach (var muzzle in muzzles)
            {
                muzzle.position = gun.parent!.ToWorld(tip);
                muzzle.up = (at.positionWithOffset - muzzle.position).Flat();
            }

        return isAimed;
    }

    public override bool CanReach(BulletTarget at) => at.IsInFireAngleAndDistance(unit.position, unit.up, unit.fireAngle, _distance);
}

/// <summary>A heavy gun that fires single shots or bursts.</summary>
public class WeaponHeavyNormal(Weapon weapon) : WeaponBurst(weapon)
{
    /// <summary>Most seconds by which it fires later than its cooldown allows, so that a broadside rolls.</summary>
    [Value] public float fireDiffDelayRandom;

    private float _delay;

    protected override float delay => _delay;
    protected override WeaponSight NewSight() => new HeavySight(weapon, target, firePoints);

    public override void OnNew(System.Xml.XmlElement infoNode)
    {
        base.OnNew(infoNode);
        _delay = weapon.fireDiffDelay + (fireDiffDelayRandom > 0 ? VaelRandom.Range(0, fireDiffDelayRandom) : 0);
    }
}

/// <summary>Its barrels fire in turn.</summary>
public class WeaponHeavyNormalOrder(Weapon weapon) : WeaponHeavyNormal(weapon)
{
    private int _next;

    public override void OnInit()
    {
        base.OnInit();
        _next = 0;
    }

    protected override int NextMuzzle() => _next++ % firePoints.Count;
}

/// <summary>Each shot is a flash.</summary>
public class WeaponHeavyNormalVB(Weapon weapon) : WeaponHeavyNormal(weapon)
{
    protected override bool usesBeams => true;
    protected override bool followsInPose => true;
}

/// <summary>A heavy beam.</summary>
public class WeaponHeavyDPC(Weapon weapon) : WeaponHold(weapon)
{
    protected override WeaponSight NewSight() => new HeavySight(weapon, target, firePoints);
}

/// <summary>Strikes like a beam, but shells are seen.</summary>
public class WeaponHeavyFake(Weapon weapon) : WeaponHeavyDPC(weapon);
