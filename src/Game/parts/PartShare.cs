using System.Xml;

/// <summary>What one part gives to the sums of its ship.</summary>
public class PartShare
{
    public readonly UnitSubInfo hull = new();
    public readonly ShieldSubInfo shield = new();
    public readonly EngineSubInfo engine = new();

    public void Load(XmlElement? definition, Part part)
    {
        if (definition is null)
            return;
        Values.Fill(hull, definition, part);
        Values.Fill(shield, definition, part);
        Values.Fill(engine, definition, part);
    }
}
