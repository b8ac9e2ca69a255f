/// <summary>Says whether a characteristic can do anything for a part.</summary>
public static class CharAppliable
{
    // The types for one category follow the one for all skills, in this order.
    private static readonly SkillCategory[] _categories =
        [SkillCategory.None, SkillCategory.Damage, SkillCategory.Support, SkillCategory.Modify, SkillCategory.Mine, SkillCategory.Quantum];

    public static bool IsSkill(CharType type) => type is > CharType._SkillStart and < CharType._SkillEnd;

    /// <summary>Whether a characteristic of skills changes this one.</summary>
    public static bool Suits(InfoSkill skill, CharType type, string target) => type == CharType.SkillTargetCardPointCostReducePercent
        ? skill.isCardPointCost && skill.IsCharTarget(target)
        : ApplyToSkills([skill], type, target);

    /// <param name="skills">Of the part. Only needed for characteristics of skills.</param>
    /// <param name="target">The skill or the order that a characteristic is for, if it is for a certain one.</param>
    public static bool ApplyCheck(PartType partType, PartSub partSub, List<InfoSkill>? skills,
        CharType type, string target, DamageType damageType) => type switch
    {
        > CharType._CommonStart => true,
        > CharType._HeroStart and < CharType._HeroEnd => partSub == PartSub.ModuleHero,
        CharType.CarrierLevelAdd => partSub is PartSub.ModuleCarrierLight or PartSub.ModuleCarrierHeavy,
        CharType.CarrierHeavyLevelAdd or > CharType._C4UPartSelfHeavyStart and < CharType._C4UPartSelfHeavyEnd => partSub == PartSub.ModuleCarrierHeavy,
        CharType.CarrierLightLevelAdd or > CharType._C4UPartSelfLightStart and < CharType._C4UPartSelfLightEnd => partSub == PartSub.ModuleCarrierLight,
        // Hulls have their own dodge; only what they carry can raise it.
        CharType.UnitDodge when partType == PartType.MainFrame => false,
        _ when IsSkill(type) => ApplyToSkills(skills, type, target),
        _ when partType == PartType.Weapon => ApplyToWeapon(partSub, type, damageType),
        _ => (int)type / 1000 == (int)partType,
    };

    private static bool ApplyToWeapon(PartSub sub, CharType type, DamageType damage) => type switch
    {
        > CharType._WeaponDamageTypeMineStart and < CharType._WeaponDamageTypeMineEnd => damage == DamageType.Mine,
        // Drills know no other.
        _ when damage == DamageType.Mine => false,
        > CharType._WeaponCommonStart and < CharType._WeaponCommonLightAllow => true,
        > CharType._WeaponCommonLightAllow and < CharType._WeaponCommonEnd => sub != PartSub.WeaponLight,
        > CharType._WeaponHeavyStart and < CharType._WeaponHeavyEnd => sub == PartSub.WeaponHeavy,
        > CharType._WeaponLightStart and < CharType._WeaponLightEnd => sub == PartSub.WeaponLight,
        > CharType._WeaponDamageTypeKineticStart and < CharType._WeaponDamageTypeKineticEnd => damage.HasFlag(DamageType.Kinetic),
        > CharType._WeaponDamageTypeEnergyStart and < CharType._WeaponDamageTypeEnergyEnd => damage.HasFlag(DamageType.Energy),
        > CharType._WeaponDamageTypeExplosiveStart and < CharType._WeaponDamageTypeExplosiveEnd => damage.HasFlag(DamageType.Explosive),
        > CharType._WeaponDamageTypeQuantumStart and < CharType._WeaponDamageTypeQuantumEnd => damage.HasFlag(DamageType.Quantum),
        _ => false,
    };

    private static bool ApplyToSkills(List<InfoSkill>? skills, CharType type, string target)
    {
        if (skills is not null)
            return type switch
            {
                < CharType._SkillLevelUpEnd => Has(s => s.canLevelUp) && HasCategory(CharType.SkillLevelAdd),
                < CharType._SkillCDReducePercentEnd => Has(s => s.isCooldown) && HasCategory(CharType.SkillCooldownReducePercent),
                < CharType._SkillCardPointCostReducePercentEnd => Has(s => s.isCardPointCost) && HasCategory(CharType.SkillCardPointCostReducePercent),
                > CharType._SkillAttrAddStart and < CharType._SkillAttrAddEnd => Has(s => s.canAttrGain) && HasCategory(CharType.SkillAttrAddPercent),
                > CharType._SkillAttackStart and < CharType._SkillAttackEnd => Has(s => s.isAttack),
                > CharType._SkillSpecialAttrStart and < CharType._SkillSpecialAttrEnd => Has(s => s.canSpecialUp),
                > CharType._SkillTargetStart and < CharType._SkillTargetEnd => Has(s => s.IsCharTarget(target)) && ApplyToTarget(skills, type),
                > CharType._SkillMedicStart and < CharType._SkillMedicEnd => Has(s => s.isMedic),
                > CharType._SkillInstructionStart and < CharType._SkillInstructionEnd => Has(s => s.isInstruction),
                > CharType._SkillInstructionTargetStart and < CharType._SkillInstructionTargetEnd =>
                    Has(s => s.isInstruction && s.IsInstructionCharTarget(target)),
                CharType.SkillMaxCastCountAdd => Has(s => s.hasMaxCastCount),
                CharType.SkillAttackCountAdd => Has(s => s.hasAttackCount),
                CharType.SkillDurationAdd => Has(s => s.isDuration),
                _ => false,
            };

        VaelLog.Error("Characteristic.ApplyCheck: it's a skill-char, but skillInfoList is null");
        return false;

        bool Has(Predicate<InfoSkill> match) => skills.Exists(match);
        bool HasCategory(CharType forAll) =>
            type == forAll || type - forAll < _categories.Length && Has(s => s.category.category == _categories[type - forAll]);
    }

    private static bool ApplyToTarget(List<InfoSkill> skills, CharType type) => type switch
    {
        CharType.SkillTargetCooldownReducePercent => skills.Exists(s => s.isCooldown),
        CharType.SkillTargetLevelAdd => skills.Exists(s => s.canLevelUp),
        CharType.SkillTargetAttrAddPercent => skills.Exists(s => s.canAttrGain),
        CharType.SkillTargetAttrSpecialUp => skills.Exists(s => s.canSpecialUp),
        CharType.SkillTargetDurationAdd => skills.Exists(s => s.isDuration),
        CharType.SkillTargetAttackCountAdd => skills.Exists(s => s.hasAttackCount),
        CharType.SkillTargetMaxCastCountAdd => skills.Exists(s => s.hasMaxCastCount),
        _ => false,
    };
}
