/// <summary>How a unit is made: whole from one definition, by a player, from a template, or not at all.</summary>
public enum UnitClass
{
    Simple,
    Custom,
    Prefab,
    Empty,
}
