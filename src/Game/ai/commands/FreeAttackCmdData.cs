/// <summary>Where a unit looks for enemies by itself.</summary>
public class FreeAttackCmdData
{
    public const int FreeAttackAreaType_Self = 0;
    public const int FreeAttackAreaType_SourceUnit = 1;
    public const int FreeAttackAreaType_SourcePoint = 2;

    public int detectType;
    public float detectDistance;
    public Unit? detectSourceUnit;
    public Vector3 detectSourcePoint;

    /// <summary>A script may order one ship after the other with the same object.</summary>
    internal FreeAttackCmdData Copy() => (FreeAttackCmdData)MemberwiseClone();
}
