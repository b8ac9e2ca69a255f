/// <summary>A unit that comes with another one.</summary>
public class DataSubUnit
{
    /// <summary>Its place; empty where a rule finds one.</summary>
    [StandsIn] public string slotName = "";

    [StandsIn("", "name"), RefersTo(typeof(SimpleUnitDefine))] public string unitName = "";
    [StandsIn] public string rule = "";
}
