/// <summary>What a weapon does harm with, and what it is made against.</summary>
[Flags]
public enum DamageType
{
    Normal = 0,
    AntiMini = 2,
    AntiLight = 4,
    AntiMiddle = 8,
    AntiHeavy = 16,
    AntiSuper = 32,
    AntiBuilding = 64,
    AntiShield = 128,
    AntiArmor = 256,
    Kinetic = 512,
    Energy = 1024,
    Explosive = 2048,
    Quantum = 4096,
    Mine = 8192,
    Real = 16384,
}
