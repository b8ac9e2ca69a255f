/// <summary>How exactly to aim at a target, and how deep into a large hull, so that not every shot strikes the same plate.</summary>
public class TargetAimRange
{
    /// <summary>Without it a shot that would pass near the centre is aimed well enough already.</summary>
    public bool toCenter = true;

    /// <summary>Large targets: how far from the centre the line of fire may pass. 0 where the angle counts.</summary>
    public float radius, radius2;

    /// <summary>Small targets: by how many degrees the aim may be off.</summary>
    public float angleDiff, angleDiff2;

    public float hitDepthOffset;
    public Vector3 unitHullDestOffset;

    public TargetAimRange() { }
    public TargetAimRange(TargetAimRange other) => CopyFrom(other);

    public void CopyFrom(TargetAimRange other)
    {
        toCenter = other.toCenter;
        radius = other.radius;
        radius2 = other.radius2;
        angleDiff = other.angleDiff;
        angleDiff2 = other.angleDiff2;
        hitDepthOffset = other.hitDepthOffset;
        unitHullDestOffset = other.unitHullDestOffset;
    }

    public TargetAimRange RandomHitDirOffset(Unit? target)
    {
        hitDepthOffset = target != null && target.isLvLarge ? VaelRandom.Range(0, 0.5f) * target.boundRadius2 : 0;
        return this;
    }

    public TargetAimRange HitDirOffset(Unit? target, float ratio)
    {
        hitDepthOffset = target == null ? 0 : target.boundRadius2 * ratio;
        return this;
    }

    /// <summary>Fits it to the size of the target.</summary>
    public TargetAimRange Calc(Unit? target)
    {
        radius = 0;
        radius2 = 0;
        angleDiff = 0;
        angleDiff2 = 0;
        if (target == null)
            return this;
        if (target.isLvLarge)
        {
            radius = target.boundRadius2 * 0.7f;
            radius2 = toCenter ? 0 : target.boundRadius2 * 0.4f;
        }
        else
        {
            angleDiff = target.unitType > UnitType.Small ? 2 : 1;
            angleDiff2 = toCenter ? 0 : angleDiff / 2;
        }
        return this;
    }
}
