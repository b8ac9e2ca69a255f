/// <summary>What a weapon or a shot aims at: a unit, a missile or nothing. Filled anew, never replaced.</summary>
public partial class BulletTarget
{
    /// <summary>Kinds that may be hit on the way to a unit; Flyer for a missile.</summary>
    public UnitType unitType;

    public TargetAimRange aimRange = new();

    private KeptUnit _unit;
    private int _launch;

    public BulletTarget() { }
    public BulletTarget(Unit? unit) => SetUnit(unit);
    public BulletTarget(Bullet? missile) => SetMissile(missile);
    public BulletTarget(BulletTarget? target) => CopyFrom(target);

    /// <summary>None once it has come back from the spare ones: that is another ship.</summary>
    public Unit? unit
    {
        get => _unit.Live();
        private set => _unit = new KeptUnit(value);
    }

    /// <summary>Like <see cref="unit"/>, another one at each launch.</summary>
    public Bullet? missile
    {
        get => field != null && field.launch == _launch ? field : null;
        private set => (field, _launch) = (value, value == null ? 0 : value.launch);
    }

    public float hitDepthOffset => aimRange.hitDepthOffset;
    public bool isTypeUnit => unitType > UnitType.Flyer;
    public bool isTypeMissile => unitType == UnitType.Flyer;
    public bool isTargetUnit => isTypeUnit && unit != null;
    public bool isTargetMissile => isTypeMissile && missile != null;
    public bool hasTarget => isTargetUnit || isTargetMissile;
    public bool isNone => !hasTarget;

    /// <summary>Still on the field, perhaps with an empty hull.</summary>
    public bool vaild => isTargetUnit ? unit!.state == UnitState.Valid : isTargetMissile && missile!.valid;

    public bool alive => isTargetUnit ? unit!.isAlive : isTargetMissile && missile!.valid;

    /// <summary>The layers of the target's own side.</summary>
    public int mask => unit == null ? 0 : LayerManager.GetMask(unit.playerId, unitType);

    /// <summary>ConstBattle.FarAwayPosition without a target.</summary>
    public Vector3 position => GetFuturePosition(0);

    public Vector3 positionWithOffset => position + aimRange.unitHullDestOffset;

    public Vector3 GetFuturePosition(float time) =>
        isTargetUnit && !unit!.isFree ? unit.position + unit.velocity * time
        : isTargetMissile && missile!.valid ? missile.position + missile.velocity * time
        : ConstBattle.FarAwayPosition;

    public void SetUnit(Unit? unit) => SetUnit(unit, unit == null ? UnitType._None : unit.unitType);
    public void SetUnit(Unit? unit, int mask) => SetUnit(unit, (UnitType)mask);

    public void SetUnit(Unit? unit, UnitType mask)
    {
        if (unit == null)
        {
            SetNone();
            return;
        }
        if (this.unit == unit && unitType == mask)
            return;
        this.unit = unit;
        missile = null;
        unitType = mask;
        aimRange.Calc(unit).RandomHitDirOffset(unit);
    }

    public void SetMissile(Bullet? missile)
    {
        if (missile == null)
        {
            SetNone();
            return;
        }
        if (isTargetMissile && this.missile == missile)
            return;
        unit = null;
        this.missile = missile;
        unitType = UnitType.Flyer;
        missile.aimCount++;
        aimRange.Calc(null);
    }

    public void SetNone() => SetTypeUnit(UnitType._None);
    public void SetTypeUnit(int type) => SetTypeUnit((UnitType)type);

    /// <summary>Nobody yet, but kinds that it may hit.</summary>
    public void SetTypeUnit(UnitType type)
    {
        unit = null;
        missile = null;
        unitType = type;
        aimRange.Calc(null);
    }

    public void SetAimCenter(bool yes) => aimRange.toCenter = yes;

    public void CopyFrom(BulletTarget? other)
    {
        if (other is null)
        {
            SetNone();
            return;
        }
        unit = other.unit;
        missile = other.missile;
        unitType = other.unitType;
        aimRange.CopyFrom(other.aimRange);
    }

    public bool IsSame(BulletTarget other) =>
        unit != null && unit == other.unit && unit.isAlive || missile != null && missile == other.missile && missile.valid;

    public void AimRangeRandomHitDirOffset() => aimRange.RandomHitDirOffset(unit);
    public void AimRangeHitDirOffset(float ratio) => aimRange.HitDirOffset(unit, ratio);
}
