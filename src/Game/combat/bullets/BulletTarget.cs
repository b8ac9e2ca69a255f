/// <summary>What a weapon or a shot aims at: a unit, a missile or nothing. Filled anew, never replaced.</summary>
public class BulletTarget
{
    public UnitType unitType;
    public TargetAimRange aimRange = new();

    public BulletTarget() { }
    public BulletTarget(Unit? unit) { }
    public BulletTarget(Bullet? missile) { }
    public BulletTarget(BulletTarget? target) { }

    public Unit? unit { get; private set; }
    public Bullet? missile { get; private set; }
    public float hitDepthOffset => aimRange.hitDepthOffset;
    public bool isTypeUnit => unitType > UnitType.Flyer;
    public bool isTypeMissile => unitType == UnitType.Flyer;
    public bool isTargetUnit => isTypeUnit && unit != null;
    public bool isTargetMissile => isTypeMissile && missile != null;
    public bool hasTarget => isTargetUnit || isTargetMissile;
    public bool isNone => !hasTarget;

    /// <summary>Still on the field, perhaps with an empty hull.</summary>
    public bool vaild => false;

    public bool alive => false;

    /// <summary>The layers of the target's own side.</summary>
    public int mask => 0;

    /// <summary>ConstBattle.FarAwayPosition without a target.</summary>
    public Vector3 position => default;

    public Vector3 positionWithOffset => default;
    public Vector3 GetFuturePosition(float time) => default;

    public bool IsSame(BulletTarget other) => false;
    public void CopyFrom(BulletTarget? other) { }
    public void SetUnit(Unit? unit) { }
    public void SetUnit(Unit? unit, UnitType unitTypeMask) { }
    public void SetUnit(Unit? unit, int unitTypeMask) { }
    public void SetMissile(Bullet? missile) { }
    public void SetNone() { }
    public void SetTypeUnit(UnitType unitType) { }
    public void SetTypeUnit(int unitType) { }
    public void SetAimCenter(bool yes) { }

    // Searches: nearest first, missiles that nobody aims at before others.
    public void FindOppositeUnit(Vector3 pos, float distance, int playerId, UnitType type) { }
    public void FindOppositeMissileAndSmallUnit(Vector3 pos, float distance, int playerId) { }
    public void FindOppositeMissileAndAllUnit(Vector3 pos, float distance, int playerId) { }

    /// <summary>True once aimed well enough to fire.</summary>
    public bool RotateToTarget(float maxRotate, Transform transform) => false;

    public bool RotateToTarget(float maxRotate, Vector3 myPos, ref float myAngle) => false;
    public bool RotateToFuturePosition(float bulletSpeed, float maxRotate, Transform transform) => false;
    public bool RotateToFuturePosition(float bulletSpeed, float maxRotate, Vector3 myPos, ref float myAngle) => false;
    public bool IsInDistance(Vector3 myPos, float distance) => false;
    public bool IsInFireAngleAndDistance(Transform self, float fireAngle, float distance) => false;
    public bool IsInFireAngleAndDistance(Vector3 myPos, Vector3 myDir, float fireAngle, float distance) => false;
    public bool IsAimInAndInDistance(Transform self, float distance) => false;
    public void AimRangeRandomHitDirOffset() { }
    public void AimRangeHitDirOffset(float ratio) { }
}
