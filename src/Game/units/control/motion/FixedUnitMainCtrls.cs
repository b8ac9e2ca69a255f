/// <summary>A large ship that stays where it is and only turns.</summary>
public class FixSuperUnitMainCtrl(Unit unit) : TransformUnitMainCtrl(unit)
{
    public override void Command(int cmd, Vector3 p1, Vector3 p2, object? p3)
    {
        if (cmd == UnitCtrlCmd.FaceTo)
            RotateToDir(p1 - unit.position, GameTime.deltaTime);
    }
}

/// <summary>A fortress does not even turn.</summary>
public class FortressSuperUnitMainCtrl(Unit unit) : TransformUnitMainCtrl(unit);

/// <summary>A tower turns. While its weapon fires it follows the weapon's target, or stands still.</summary>
public class TowerUnitMainCtrl(Unit unit) : TransformUnitMainCtrl(unit)
{
    private readonly BulletTarget _target = new();
    private bool _isFiring;

    public override void OnInit()
    {
        base.OnInit();
        EndWeaponFire();
    }

    public override void Command(int cmd, Vector3 p1, Vector3 p2, object? p3)
    {
        if (cmd == UnitCtrlCmd.FaceTo && !_isFiring)
            RotateToDir(p1 - unit.position, GameTime.deltaTime);
    }

    public override void StartWeaponFire(Weapon weapon, BulletTarget target, float fireFreezeTime, bool rotateFollowTarget)
    {
        if (fireFreezeTime < ConstBattle.WeaponFireFreezeManual)
            return;
        _isFiring = true;
        _target.CopyFrom(rotateFollowTarget ? target : null);
    }

    public override void EndWeaponFire()
    {
        _isFiring = false;
        _target.SetNone();
    }

    public override void OnUpdate()
    {
        if (_isFiring && _target.vaild)
            RotateToDir(_target.position - unit.position, GameTime.deltaTime);
    }
}
