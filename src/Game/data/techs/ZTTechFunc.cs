/// <summary>What each technology makes better, and on which ships.</summary>
public static class ZTTechFunc
{
    private static readonly DefenceType[] _light = [DefenceType.Light], _middle = [DefenceType.Middle], _heavy = [DefenceType.Heavy];
    private static readonly DefenceType[] _all = [DefenceType.Light, DefenceType.Middle, DefenceType.Heavy, DefenceType.Super, DefenceType.Building];

    // Names and effects differ here and there: players have levels in these technologies, so neither can change.
    private static readonly Dictionary<ZTTalentTechType, (DefenceType[] ships, CharType[] chars)> _func = new()
    {
        [ZTTalentTechType.LightAttackAdd] = (_light, [CharType.WeaponAttackAddPercent]),
        [ZTTalentTechType.LightHpAdd] = (_light, [CharType.ResistanceAll]),
        [ZTTalentTechType.LightSpeedUp] = (_light, [CharType.MoveSpeedAdd]),
        [ZTTalentTechType.LightDodge] = (_light, [CharType.UnitDodge]),
        [ZTTalentTechType.MiddleAttackAdd] = (_middle, [CharType.WeaponAttackAddPercent]),
        [ZTTalentTechType.MiddleHpAdd] = (_middle, [CharType.HpRpsAddMaxPercent]),
        [ZTTalentTechType.MiddleDefencePenetrate] = (_middle, [CharType.WeaponDefencePenetrate, CharType.WeaponArmorPenetrate]),
        [ZTTalentTechType.MiddleCrit] = (_middle, [CharType.WeaponCritProbAdd, CharType.WeaponCritAttackAddPercent]),
        [ZTTalentTechType.HeavyAttackAdd] = (_heavy, [CharType.WeaponAttackAddPercent]),
        [ZTTalentTechType.HeavyHpAdd] = (_heavy, [CharType.HpAddPercent]),
        [ZTTalentTechType.HeavyHP] = (_heavy, [CharType.HpAddPercent]),
        [ZTTalentTechType.HeavyShield] = (_heavy, [CharType.ShieldHpAddPercent]),
        [ZTTalentTechType.CommonBasePowerUp] = (_all, [CharType.WeaponAttackAddPercent, CharType.MoveSpeedAddPercent]),
        [ZTTalentTechType.CommonBuildPointRecoverAdd] = (_all, [CharType.HpAddPercent]),
        [ZTTalentTechType.CommonSkillPointRecoverAdd] = (_all, [CharType.ResistanceAll]),
        [ZTTalentTechType.CommonBuildPointInit] = (_all, [CharType.HpRpsAddMaxPercent]),
        [ZTTalentTechType.CommonReinforceLight] =
            (_light, [CharType.WeaponDefencePenetrate, CharType.WeaponArmorPenetrate, CharType.WeaponResistancePenetrate]),
        [ZTTalentTechType.CommonReinforceHeavy] = (_heavy, [CharType.ShieldResistanceAll, CharType.ResistanceAll]),
    };

    /// <summary>Gives one side of a battle what a technology at this level is worth. Some technologies do nothing for ships.</summary>
    public static void RunTechCharFunc(InfoTalentTech? tech, int techLevel, PlayerGlobalChars chars)
    {
        if (tech is null || !_func.TryGetValue(tech.type, out var func))
            return;

        // The first bonus begins high and grows by one a level, whatever the technology; the others grow by their own value.
        ReadOnlySpan<float> values = [tech.value + techLevel + tech.valueLevelUpAdd, tech.value2 * techLevel, tech.value3 * techLevel];
        foreach (var (i, type) in func.chars.Index())
        {
            var bonus = new Characteristic(TalentTechCharProvider.inst, type, values[i], CharScope.Global, TalentTechCharProvider.Remark(), -1, "", -1);
            foreach (var ship in func.ships)
                chars.GetDefenceTypeChars(ship).Add(bonus);
        }
    }
}
