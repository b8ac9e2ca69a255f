using System.Xml;

/// <summary>What one part gives to the sums of its ship.</summary>
public class PartShare
{
    public readonly UnitSubInfo hull = new();
    public readonly ShieldSubInfo shield = new();
    public readonly EngineSubInfo engine = new();
    public readonly SimSubInfo sim = new();

    public void Load(XmlElement? definition, Part part)
    {
        if (definition is null)
            return;
        Values.Fill(hull, definition, part);
        Values.Fill(shield, definition, part);
        Values.Fill(engine, definition, part);
        Values.Fill(sim, definition, part);
    }

    /// <summary>Of the part alone. Nobody reads of a value that it does not have.</summary>
    /// <param name="isHull">Its own points are known: what it repairs of them is told in points, too.</param>
    public void ToInfoText(PartShowContentCollector collector, bool isHull = false)
    {
        foreach (PartAttribute value in (PartAttribute[])[.. hull.all, .. shield.all, engine.moveSpeed])
            if (value is PartAttributeInt { isWorthShowing: true } or PartAttributeFloat { isWorthShowing: true })
                collector.Add(isHull && value == hull.hpRecoverPercent ? new PartAttributeText("HpRecover", AttributeValueFmt.Int(hull.shareOfHull)) : value,
                    PartShowContentCollector.ShowLevel_Middle_LessAttr);
        sim.ToInfoText(collector);
    }
}
