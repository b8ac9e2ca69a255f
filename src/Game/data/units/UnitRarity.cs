/// <summary>How rare the blueprint of a unit is.</summary>
public enum UnitRarity
{
    Normal,
    Radiant,
    Elite,
    _All,
}
