/// <summary>Finding, turning and reaching.</summary>
public partial class BulletTarget
{
    /// <summary>The nearest enemy of these kinds becomes the target, or nobody.</summary>
    public void FindOppositeUnit(Vector3 pos, float distance, int playerId, UnitType type) =>
        SetUnit(UnitManager.SearchNearestUnit(pos, BattlePlayerId.Opposite(playerId), distance, type));

    /// <summary>For point defence: missiles that nobody aims at yet come first.</summary>
    public void FindOppositeMissileAndSmallUnit(Vector3 pos, float distance, int playerId)
    {
        var enemy = BattlePlayerId.Opposite(playerId);
        var missile = BulletManager.GetNearestMissile(pos, enemy, distance, checkAimCount: true);
        var unit = UnitManager.SearchNearestUnit(pos, enemy, distance, UnitType.LvSmall);
        if (missile == null && unit == null)
            missile = BulletManager.GetNearestMissile(pos, enemy, distance, checkAimCount: false);

        if (missile == null)
            SetUnit(unit, UnitType.LvSmall | UnitType.Flyer);
        else if (unit != null && VaelDir2D.DistanceSqr(unit.position.Flat(), pos.Flat()) < VaelDir2D.DistanceSqr(missile.position.Flat(), pos.Flat()))
            SetUnit(unit);
        else
            SetMissile(missile);
    }

    /// <summary>As above, and large ships where there is nothing else.</summary>
    public void FindOppositeMissileAndAllUnit(Vector3 pos, float distance, int playerId)
    {
        FindOppositeMissileAndSmallUnit(pos, distance, playerId);
        if (isNone)
            FindOppositeUnit(pos, distance, playerId, UnitType.LvLarge);
    }

    /// <summary>True when it is aimed well enough.</summary>
    public bool RotateToTarget(float maxRotate, Vector3 myPos, ref float myAngle) =>
        TargetHelper.RotateToTarget(position, aimRange, maxRotate, myPos, ref myAngle);

    public bool RotateToTarget(float maxRotate, Transform t) => TargetHelper.RotateToTarget(position, aimRange, maxRotate, t);

    /// <summary>Towards where the target will be when the shot gets there.</summary>
    public bool RotateToFuturePosition(float bulletSpeed, float maxRotate, Vector3 myPos, ref float myAngle) =>
        TargetHelper.RotateToTarget(Ahead(bulletSpeed, myPos), aimRange, maxRotate, myPos, ref myAngle);

    /// <summary>Also true when it fails: whoever waits for the gun goes on.</summary>
    public bool RotateToFuturePosition(float bulletSpeed, float maxRotate, Transform t)
    {
        try
        {
            return TargetHelper.RotateToTarget(Ahead(bulletSpeed, t.position), aimRange, maxRotate, t);
        }
        catch (Exception e)
        {
            VaelLog.Warning("RotateToFuturePosition error:", e);
            return true;
        }
    }

    /// <summary>Any part of it is enough.</summary>
    public bool IsInDistance(Vector3 myPos, float distance)
    {
        if (!vaild)
            return false;
        var reach = distance + radius;
        return VaelDir2D.DistanceSqr(position.Flat(), myPos.Flat()) < reach * reach;
    }

    public bool IsInFireAngleAndDistance(Transform t, float fireAngle, float distance) =>
        IsInFireAngleAndDistance(t.position, new Vector3(t.up, 0), fireAngle, distance);

    public bool IsInFireAngleAndDistance(Vector3 myPos, Vector3 myDir, float fireAngle, float distance) =>
        IsInDistance(myPos, distance) && TargetHelper.IsInFireAngle(position, radius, myPos, myDir, fireAngle);

    public bool IsAimInAndInDistance(Transform t, float distance) => IsInDistance(t.position, distance) && TargetHelper.IsAimInTarget(position, aimRange, t);

    private float radius => isTargetUnit ? unit!.boundRadius2 : 0;

    private Vector3 Ahead(float bulletSpeed, Vector3 myPos) => GetFuturePosition(Vector2.Distance(myPos.Flat(), position.Flat()) / Math.Max(bulletSpeed, 10));
}
