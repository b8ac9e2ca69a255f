/// <summary>The hull: every other part sits on it.</summary>
public class MainFrame : PartImp
{
    public float shieldBoundExtend = 1;
    public Vector3 shieldCenterOffset;
    public Part part { get; private set; } = null!;
    public Unit unit { get; private set; } = null!;

    private readonly UnitSubInfo _hull = new();

    /// <summary>Of a simple unit, which has no other part.</summary>
    public override void MC_CalAttributeAtUnit()
    {
        (unit, part) = (Get<Unit>()!, Get<Part>()!);
        if (SimpleUnitDefine.GetInfo(unit.unitName, PartType.MainFrame) is { } definition)
            Values.Fill(_hull, definition, part);
        unit.mainInfo.Add(_hull, isMainPart: true);
    }
}
