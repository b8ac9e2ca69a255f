/// <summary>What a hit meets: the class of a hull, a shield or armour.</summary>
public enum DefenceType
{
    None,
    Light,
    Middle,
    Heavy,
    Super,
    Building,
    Shield,
    Armor,
    Mine,
}
