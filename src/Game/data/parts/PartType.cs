/// <summary>What a ship part is.</summary>
public enum PartType
{
    MainFrame,
    Weapon,
    ShieldGen,
    Module,
    SimpleUnit,
    Error,
}
