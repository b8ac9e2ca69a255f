/// <summary>The hull: every other part sits on it.</summary>
public class MainFrame : PartImp
{
    public float shieldBoundExtend = 1;
    public Vector3 shieldCenterOffset;
    public Part part { get; private set; } = null!;
    public Unit unit { get; private set; } = null!;
}
