/// <summary>The kind of slot that a part needs.</summary>
public enum PartSub
{
    _Error,
    MainFrame,
    WeaponHeavy,
    WeaponLight,
    ShieldGen,
    ModuleArmor,
    ModuleDefence,
    ModuleNormal,
    ModuleHero,
    ModuleCarrierLight,
    ModuleCarrierHeavy,
    __Count,
    __Bind__,
}
