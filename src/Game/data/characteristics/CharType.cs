/// <summary>What a bonus or a flaw of a part changes. Members with an underscore are the bounds of the ranges; an end lies behind its last member.</summary>
public enum CharType
{
    Error = -1,
    None = 0,

    // The hull.
    HpAdd = 2, HpAddPercent, DefenceAdd, HpRecoverAdd, HpRecoverAddPercent, HpRecoverAddMaxPercent, HpRpsAdd,
    HpRpsAddMaxPercent, MoveSpeedAdd, MoveSpeedAddPercent, ResistanceKinetic, ResistanceEnergy, ResistanceExplosive,
    ResistanceQuantum, ResistanceAll, ImmuneKinetic, ImmuneEnergy, ImmuneExplosive, ImmuneQuantum, DeflectionKinetic,
    DeflectionEnergy, DeflectionExplosive, DeflectionQuantum, DeflectionAll, UnitDodge, UnitDodgeLarge,
    UnitExtraMedicAddPercent, UnitExtraMedisAddDPS, UnitExtraMedicAdd, CardPointMaxAdd, CardPointInitAdd,
    CardPointRpsAdd, DefenceAddPercent,

    // Work away from battle.
    _NoBattleStart = 900, _NoBattleEnd = 911,
    MineAdd = 901, ProspectAdd, TradeAdd, StorageAdd, NegotiateAdd, MaraudAdd, GarrisonAdd, ManageAdd, ProductAdd,
    PersonnelAdd,

    // Weapons: up to 1019 light ones too.
    _WeaponCommonStart = 1000, _WeaponStart = 1000, _WeaponCommonLightAllow = 1020, _WeaponCommonEnd = 1100,
    WeaponAttackAdd = 1001, WeaponAttackAddPercent, WeaponCritProbAdd, WeaponCritAttackAddPercent,
    WeaponDefencePenetrate, WeaponResistancePenetrate,
    WeaponArmorPenetrate = 1021, WeaponArmorIgnore, WeaponShieldIgnore, WeaponDodgeIgnore,
    WeaponShieldAbsorptivityIgnore, WeaponAntiMini, WeaponAntiLight, WeaponAntiMiddle, WeaponAntiHeavy, WeaponAntiSuper,
    WeaponAntiBuilding, WeaponAntiShield, WeaponAntiArmor, WeaponAntiAllHull, WeaponAccuracy,

    // Heavy weapons.
    _WeaponHeavyStart = 1100, _WeaponHeavyEnd = 1200,
    WeaponHeavyAttackAdd = 1101, WeaponHeavyAttackAddPercent, WeaponHeavyAccuracy,

    // Light weapons.
    _WeaponLightStart = 1200, _WeaponLightEnd = 1300,
    WeaponLightAttackAdd = 1201, WeaponLightAttackAddPercent, WeaponLightAccuracy,

    // Weapons of one damage type, ten numbers for each.
    _WeaponDamageTypeKineticStart = 1600, _WeaponDamageTypeKineticEnd = 1610,
    _WeaponDamageTypeEnergyStart = 1610, _WeaponDamageTypeEnergyEnd = 1620, _WeaponDamageTypeExplosiveStart = 1620,
    _WeaponDamageTypeExplosiveEnd = 1630, _WeaponDamageTypeMineStart = 1630, _WeaponDamageTypeMineEnd = 1640,
    _WeaponDamageTypeQuantumStart = 1640, _WeaponDamageTypeQuantumEnd = 1650, _WeaponEnd = 2000,
    WeaponKineticAttackAddPercent = 1601,
    WeaponEnergyAttackAddPercent = 1611,
    WeaponExplosiveAttackAddPercent = 1621,
    WeaponMineAttackAddPercent = 1631,
    WeaponQuantumAttackAddPercent = 1641,

    // Shields.
    ShieldHpAdd = 2001, ShieldHpAddPercent, ShieldDefenceAdd, ShieldDefenceAddPercent, ShieldRpsAdd,
    ShieldRpsAddMaxPercent, ShieldResistanceKinetic, ShieldResistanceEnergy, ShieldResistanceExplosive,
    ShieldResistanceQuantum, ShieldResistanceAll, ShieldAbsorptivityKinetic, ShieldAbsorptivityEnergy,
    ShieldAbsorptivityExplosive, ShieldAbsorptivityQuantum, ShieldAbsorptivityAll, ShieldImmuneKinetic,
    ShieldImmuneEnergy, ShieldImmuneExplosive, ShieldImmuneQuantum, ShieldExtraMedicAddPercent, ShieldExtraMedicAddDps,
    ShieldExtraMedicAdd,

    // Heroes.
    _HeroStart = 3000, _HeroEnd = 4000,
    HeroSP1 = 3001, HeroSP2, HeroSP3, HeroSP4, HeroSP5, HeroSP6, HeroLevelAdd,

    // Carrier modules.
    _CarrierStart = 4000,
    CarrierLevelAdd = 4001, CarrierLightLevelAdd, CarrierHeavyLevelAdd,

    // What a carrier module gives to the units that it launches.
    _C4UPartSelfLightStart = 4100, _C4UPartSelfLightEnd = 4200, _C4UPartSelfHeavyStart = 4200,
    _C4UPartSelfHeavyEnd = 4300, _CarrierEnd = 5000,
    C4UPartSelfLightHpAddPercent = 4101, C4UPartSelfLightDefenceAddPercent, C4UPartSelfLightDefenceAdd,
    C4UPartSelfLightShieldHpAddPercent, C4UPartSelfLightShieldDefenceAddPercent, C4UPartSelfLightShieldDefenceAdd,
    C4UPartSelfLightWeaponAttackAddPercent, C4UPartSelfLightWeaponCritProbAdd,
    C4UPartSelfLightWeaponCritAttackAddPercent, C4UPartSelfLightSkillLevelAdd, C4UPartSelfLightDodge,
    C4UPartSelfHeavyHpAddPercent = 4201, C4UPartSelfHeavyDefenceAddPercent, C4UPartSelfHeavyDefenceAdd,
    C4UPartSelfHeavyShieldHpAddPercent, C4UPartSelfHeavyShieldDefenceAddPercent, C4UPartSelfHeavyShieldDefenceAdd,
    C4UPartSelfHeavyWeaponAttackAddPercent, C4UPartSelfHeavyWeaponCritProbAdd,
    C4UPartSelfHeavyWeaponCritAttackAddPercent, C4UPartSelfHeavySkillLevelAdd, C4UPartSelfHeavyDodge,

    // Skills.
    _SkillStart = 10000, _SkillLevelUpEnd = 10100, _SkillCDReducePercentEnd = 10110, _SkillCardPointCostReducePercentEnd = 10120,
    _SkillAttrAddStart = 10200, _SkillAttrAddEnd = 10300,
    _SkillAttackStart = 10300, _SkillAttackEnd = 10400, _SkillSpecialAttrStart = 10400, _SkillSpecialAttrEnd = 10500,
    SkillLevelAdd = 10001, SkillDamageLevelAdd, SkillSupportLevelAdd, SkillModifyLevelAdd, SkillMineLevelAdd,
    SkillQuantumLevelAdd,
    SkillCooldownReducePercent = 10101, SkillDamageCooldownReducePercent, SkillSupportCooldownReducePercent,
    SkillModifyCooldownReducePercent, SkillMineCooldownReducePercent, SkillQuantumCooldownReducePercent,
    SkillCardPointCostReducePercent = 10111, SkillDamageCardPointCostReducePercent,
    SkillSupportCardPointCostReducePercent, SkillModifyCardPointCostReducePercent, SkillMineCardPointCostReducePercent,
    SkillQuantumCardPointCostReducePercent,
    SkillAttrAddPercent = 10201, SkillDamageAttrAddPercent, SkillSupportAttrAddPercent, SkillModifyAttrAddPercent,
    SkillMineAttrAddPercent, SkillQuantumAttrAddPercent,
    SkillArmorPenetrate = 10301, SkillResistancePenetrate, SkillDefencePenetrate, SkillCritProbAdd,
    SkillCritAttackAddPercent, SkillAntiMini, SkillAntiLight, SkillAntiMiddle, SkillAntiHeavy, SkillAntiSuper,
    SkillAntiBuilding, SkillAntiShield, SkillAntiArmor, SkillAntiAllHull, SkillArmorIgnore, SkillShieldIgnore,
    SkillDodgeIgnore, SkillShieldAbsorptivityIgnore, SkillAccuracy,
    SkillAttrSpecialUp = 10401,

    // One skill, named by the target.
    _SkillTargetStart = 10500, _SkillTargetEnd = 10600,
    SkillTargetCooldownReducePercent = 10501, SkillTargetCardPointCostReducePercent, SkillTargetLevelAdd,
    SkillTargetAttrAddPercent, SkillTargetAttrSpecialUp, SkillTargetDurationAdd, SkillTargetAttackCountAdd,
    SkillTargetMaxCastCountAdd,

    // Healing skills.
    _SkillMedicStart = 10600, _SkillMedicAllEnd = 10620, _SkillMedicEnd = 10700,
    SkillMedicAllMedicAddPercent = 10601, SkillMedicAllMedicAddDps, SkillMedicAllMedicAdd,
    SkillMedicUnitMedicAddPercent = 10621, SkillMedicUnitMedicAddDps, SkillMedicUnitMedicAdd,
    SkillMedicShieldMedicAddPercent = 10631, SkillMedicShieldMedicAddDps, SkillMedicShieldMedicAdd,

    // Orders.
    _SkillInstructionStart = 10700, _SkillInstructionEnd = 10710, _SkillInstructionTargetStart = 10710,
    _SkillInstructionTargetEnd = 10720, _SkillEnd = 11000,
    SkillInstructionCooldownReduce = 10701, SkillInstructionCooldownReducePercent, SkillInstructionPointCostReduce,
    SkillInstructionPointCostReducePercent,
    SkillInstructionTargetCooldownReduce = 10711, SkillInstructionTargetCooldownReducePercent,
    SkillInstructionTargetPointCostReduce, SkillInstructionTargetPointCostReducePercent,
    SkillMaxCastCountAdd = 10721, SkillAttackCountAdd, SkillDurationAdd,

    // Any part.
    _CommonStart = 20000,
    CommonLevelAdd = 20001,

    // What a unit gives to the small ones that it launches.
    _C4UStart = 30000,
    C4UCreateHpAddPercent = 30001, C4UCreateDefenceAddPercent, C4UCreateDefenceAdd, C4UCreateShieldHpAddPercent,
    C4UCreateShieldDefenceAddPercent, C4UCreateShieldDefenceAdd, C4UCreateWeaponAttackAddPercent,
    C4UCreateWeaponCritProbAdd, C4UCreateWeaponCritAttackAddPercent, C4UCreateSkillLevelAdd, C4UCreateCommonLevelAdd,
    C4UCreateDodge, C4UCreateLightHpAddPercent, C4UCreateLightDefenceAddPercent, C4UCreateLightDefenceAdd,
    C4UCreateLightShieldHpAddPercent, C4UCreateLightShieldDefenceAddPercent, C4UCreateLightShieldDefenceAdd,
    C4UCreateLightWeaponAttackAddPercent, C4UCreateLightWeaponCritProbAdd, C4UCreateLightWeaponCritAttackAddPercent,
    C4UCreateLightSkillLevelAdd, C4UCreateLightCommonLevelAdd, C4UCreateLightDodge, C4UCreateHeavyHpAddPercent,
    C4UCreateHeavyDefenceAddPercent, C4UCreateHeavyDefenceAdd, C4UCreateHeavyShieldHpAddPercent,
    C4UCreateHeavyShieldDefenceAddPercent, C4UCreateHeavyShieldDefenceAdd, C4UCreateHeavyWeaponAttackAddPercent,
    C4UCreateHeavyWeaponCritProbAdd, C4UCreateHeavyWeaponCritAttackAddPercent, C4UCreateHeavySkillLevelAdd,
    C4UCreateHeavyCommonLevelAdd, C4UCreateHeavyDodge,

    // What a unit gives to all small ones of its side.
    _C4UEnd = 30300,
    C4UAllHpAddPercent = 30201, C4UAllDefenceAddPercent, C4UAllDefenceAdd, C4UAllShieldHpAddPercent,
    C4UAllShieldDefenceAddPercent, C4UAllShieldDefenceAdd, C4UAllWeaponAttackAddPercent, C4UAllWeaponCritProbAdd,
    C4UAllWeaponCritAttackAddPercent, C4UAllSkillLevelAdd, C4UAllCommonLevelAdd, C4UAllDodge, C4UAllLightHpAddPercent,
    C4UAllLightDefenceAddPercent, C4UAllLightDefenceAdd, C4UAllLightShieldHpAddPercent,
    C4UAllLightShieldDefenceAddPercent, C4UAllLightShieldDefenceAdd, C4UAllLightWeaponAttackAddPercent,
    C4UAllLightWeaponCritProbAdd, C4UAllLightWeaponCritAttackAddPercent, C4UAllLightSkillLevelAdd,
    C4UAllLightCommonLevelAdd, C4UAllLightDodge, C4UAllHeavyHpAddPercent, C4UAllHeavyDefenceAddPercent,
    C4UAllHeavyDefenceAdd, C4UAllHeavyShieldHpAddPercent, C4UAllHeavyShieldDefenceAddPercent,
    C4UAllHeavyShieldDefenceAdd, C4UAllHeavyWeaponAttackAddPercent, C4UAllHeavyWeaponCritProbAdd,
    C4UAllHeavyWeaponCritAttackAddPercent, C4UAllHeavySkillLevelAdd, C4UAllHeavyCommonLevelAdd, C4UAllHeavyDodge,
}
