/// <summary>Raises the shield.</summary>
public class ShieldGen : PartImp
{
    private readonly PartShare _share = new();

    public override void MC_CalAttributeAtPart()
    {
        var part = Get<Part>()!;
        _share.Load(PartDefine.GetInfo(name), part);
        if (part.unit == null)
            return;
        Enable(part.unit, part);
        part.unit.mainInfo.Add(_share.hull, isMainPart: false);
        part.unit.engineInfo.Add(_share.engine, isMainPart: false);
        part.unit.shieldInfo.Add(_share.shield, isMainPart: true);
    }

    public override void MC_WriteInfoText(PartShowContentCollector pi)
    {
        var part = Get<Part>()!;
        if ((part.unit != null ? part.unit : Get<Unit>()) is var ship && ship != null)
        {
            ship.shieldInfo.ToInfoText(pi);
            return;
        }

        var alone = new ShieldMainInfo();
        alone.LoadChar(part);
        alone.Add(_share.shield, isMainPart: true);
        alone.Apply(null, null);
        alone.ToInfoText(pi);
    }

    /// <summary>The hull of a simple unit brings the numbers.</summary>
    public override void MC_CalAttributeAtUnit() => Enable(Get<Unit>()!, Get<Part>()!);

    private static void Enable(Unit unit, Part part)
    {
        unit.shieldInfo.shieldEnable = true;
        unit.shieldInfo.LoadChar(part);
    }
}
