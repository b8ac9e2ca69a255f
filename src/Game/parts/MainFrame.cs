using System.Xml;

/// <summary>The hull: every other part sits on it.</summary>
public class MainFrame : PartImp
{
    /// <summary>How far the shield stands off the hull, and around what point. In the hull's own units.</summary>
    public float shieldBoundExtend = 1;

    public Vector3 shieldCenterOffset;

    private readonly PartShare _share = new();

    public Part part { get; private set; } = null!;
    public Unit unit { get; private set; } = null!;

    public override void MC_CalAttributeAtPart()
    {
        part = Get<Part>()!;
        unit = part.unit!;
        AddTo(PartDefine.GetInfo(part.name), isShieldToo: false);
    }

    /// <summary>Of a simple unit, which has no other part.</summary>
    public override void MC_CalAttributeAtUnit()
    {
        unit = Get<Unit>()!;
        part = Get<Part>()!;
        AddTo(SimpleUnitDefine.GetInfo(unit.unitName, PartType.MainFrame), isShieldToo: true);
    }

    public override void MC_WriteInfoText(PartShowContentCollector pi)
    {
        if (unit != null && pi.partOnlyOrUnitMainInfo)
            _share.ToInfoText(pi, isHull: true);
        else if (unit != null)
        {
            unit.mainInfo.ToInfoText(pi);
            if (unit is AssembleUnit { simInfo: var sim })
                sim.ToInfoText(pi);
        }
        else if (PartDefine.GetInfo(part.name) is { } definition)
        {
            // A hull that is only shown has no ship to sum it up.
            var alone = new UnitMainInfo();
            alone.LoadInfo(definition, null);
            alone.Add(_share.hull, isMainPart: true);
            alone.LoadChar(part);
            alone.ToInfoText(pi);
        }
    }

    private void AddTo(XmlElement? definition, bool isShieldToo)
    {
        _share.Load(definition, part);
        if (unit == null)
            return;
        if (unit is AssembleUnit { simInfo: var sim })
        {
            sim.LoadChar(part);
            sim.Add(_share.sim, isMainPart: true);
        }

        unit.mainInfo.LoadChar(part);
        unit.engineInfo.LoadChar(part);
        unit.mainInfo.Add(_share.hull, isMainPart: true);
        unit.engineInfo.Add(_share.engine, isMainPart: true);
        unit.shieldInfo.Add(_share.shield, isMainPart: isShieldToo);
    }
}
