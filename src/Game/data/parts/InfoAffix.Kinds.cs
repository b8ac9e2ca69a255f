public partial class InfoAffix
{
    // Bits for the kinds of parts that can have an affix, in the order of the table's cells.
    public const int enableShieldGen = 1 << 1;
    public const int enableModuleArmor = 1 << 2;
    public const int enableModuleDefence = 1 << 3;
    public const int enableWeaponKinetic = 1 << 4;
    public const int enableWeaponEnergy = 1 << 5;
    public const int enableWeaponExplosive = 1 << 6;
    public const int enableWeaponQuantum = 1 << 7;
    public const int enableWeaponHeavy = 1 << 8;
    public const int enableWeaponLight = 1 << 9;
    public const int enableModuleNormal = 1 << 10;
    public const int enableModuleCarrierHeavy = 1 << 11;
    public const int enableModuleCarrierLight = 1 << 12;
    public const int enableWeaponMine = 1 << 13;
    public const int enableModuleNormalSim = 1 << 14;
    public const int enableModuleCarrierHeavySim = 1 << 15;
    public const int enableModuleCarrierLightSim = 1 << 16;

    public static int _GetEnableFlag(PartType type, PartSub sub, string name)
    {
        var part = PartDefine.GetItem(name);
        var isSim = part?.moduleType == ModuleType.Sim;
        return sub switch
        {
            _ when type == PartType.ShieldGen => enableShieldGen,
            PartSub.ModuleArmor => enableModuleArmor,
            PartSub.ModuleDefence => enableModuleDefence,
            PartSub.ModuleNormal => isSim ? enableModuleNormalSim : enableModuleNormal,
            PartSub.ModuleCarrierLight => isSim ? enableModuleCarrierLightSim : enableModuleCarrierLight,
            PartSub.ModuleCarrierHeavy => isSim ? enableModuleCarrierHeavySim : enableModuleCarrierHeavy,
            PartSub.WeaponLight => enableWeaponLight,
            PartSub.WeaponHeavy => enableWeaponHeavy | FlagOf(part?.damageType ?? DamageType.Normal),
            _ => 0,
        };
    }

    private static int FlagOf(DamageType damage)
    {
        // These two are never combined with others.
        if (damage == DamageType.Quantum)
            return enableWeaponQuantum;
        if (damage == DamageType.Mine)
            return enableWeaponMine;
        return (damage.HasFlag(DamageType.Kinetic) ? enableWeaponKinetic : 0)
            | (damage.HasFlag(DamageType.Energy) ? enableWeaponEnergy : 0)
            | (damage.HasFlag(DamageType.Explosive) ? enableWeaponExplosive : 0);
    }
}
