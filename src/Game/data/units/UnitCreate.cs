using System.Xml;

/// <summary>Small units that a part or a unit launches.</summary>
public class UnitCreate
{
    [StandsIn, RefersTo(typeof(SimpleUnitDefine))] public string unitName = "";
    [StandsIn] public int unitCount;

    /// <summary>The side of the ship on which they appear.</summary>
    [StandsIn] public string positionType = "";

    [StandsIn] public float positionDisOffset;

    /// <summary>All that a definition launches; null for nothing.</summary>
    public static UnitCreate[]? ReadAll(XmlElement definition, float defaultOffset)
    {
        var all = definition.ChildNodes.OfType<XmlElement>().Where(e => e.Name == "UnitCreate")
            .Select(e => DocumentFields.Read(e, new UnitCreate { positionDisOffset = defaultOffset })).ToArray();
        return all.Length > 0 ? all : null;
    }

    public static UnitCreate? At(UnitCreate[]? all, int index) => all is not null && index >= 0 && index < all.Length ? all[index] : null;
}
