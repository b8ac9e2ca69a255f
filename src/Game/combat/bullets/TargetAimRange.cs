/// <summary>Where on a hull to aim, so that not every shot strikes the same plate.</summary>
public class TargetAimRange
{
    public bool toCenter;
    public float radius, radius2, angleDiff, angleDiff2, hitDepthOffset;
    public Vector3 unitHullDestOffset;

    public TargetAimRange() { }
    public TargetAimRange(TargetAimRange other) => CopyFrom(other);

    public void CopyFrom(TargetAimRange other) { }
    public TargetAimRange RandomHitDirOffset(Unit? target) => this;
    public TargetAimRange HitDirOffset(Unit? target, float ratio) => this;
    public TargetAimRange Calc(Unit? target) => this;
}
