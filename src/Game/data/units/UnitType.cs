/// <summary>The size of a unit, and groups of sizes for searches.</summary>
[Flags]
public enum UnitType
{
    _None = 0,
    Flyer = 2,
    Small = 4,
    Middle = 8,
    Large = 16,
    Huge = 32,
    Building = 64,
    Mine = 128,

    LvFlyer = Flyer,
    LvSmall = Small | Middle,
    LvHuge = Huge | Building | Mine,
    LvLarge = Large | LvHuge,
    AllUnit = LvSmall | Large | Huge | Building,
    All = AllUnit | Flyer | Mine,
}
