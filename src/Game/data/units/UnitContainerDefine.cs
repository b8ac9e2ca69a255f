/// <summary>Groups of units that enter a battle together: a file for each in Data/Define/UnitContainer.</summary>
public class UnitContainerDefine
{
    private static Dictionary<string, UnitPlan> _containers = [];

    public static bool Init()
    {
        _containers = [];
        return Tables.LoadAllDocs<UnitContainerDefine>("Data/Define/UnitContainer",
            (name, document) => _containers.Add(name, new UnitPlan(document)), "UnitContainer");
    }

    /// <summary>All callers share the list. Null with a warning for an unknown name.</summary>
    public static List<DataSubUnit>? Get(string defineName)
    {
        if (_containers.TryGetValue(defineName, out var container))
            return container.subUnits;
        VaelLog.Warning("UnitContainerDefine.CreateUnitAndParts: define is not found: " + defineName);
        return null;
    }
}
