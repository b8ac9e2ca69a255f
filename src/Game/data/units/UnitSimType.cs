/// <summary>The work that a unit does away from battle.</summary>
public enum UnitSimType
{
    Combat,
    SmallCombat,
    Mine,
    Transport,
    Trade,
}
