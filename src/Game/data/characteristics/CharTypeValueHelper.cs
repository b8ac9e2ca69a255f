/// <summary>How the value of a characteristic reads.</summary>
public enum CharValueType
{
    Int, ReduceInt, Point, Float, Percent, ReducePercent, Second, ReduceScond, MaxPercent, Bool,

    /// <summary>Of what there is without levels.</summary>
    BasePercent,
}

/// <summary>Characteristics as texts: "Hull +120", "Weapon attack +8%".</summary>
public static class CharTypeValueHelper
{
    private static readonly Dictionary<CharType, CharValueType> _valueTypes = [];
    private static readonly string[] _ofBase = ["HpAddPercent", "DefenceAddPercent", "AttackAddPercent", "HpRecoverAddPercent", "AttrAddPercent"];

    public static string GetText(Characteristic characteristic) => GetText(characteristic.type, characteristic.valueFloat);
    public static string GetText(CharType type, float value) => $"{GetTypeText(type)} {GetValueStr(type, value)}";

    /// <summary>With whom it is for, when that is more than the part which has it.</summary>
    public static string GetTextWithScope(Characteristic characteristic)
    {
        var (type, text) = (characteristic.type, GetTypeText(characteristic.type));
        if (characteristic.scope is CharScope._SimpleUnit_Light or CharScope._SimpleUnit_Heavy)
            text = VaelLocalization.Format("CharScope", $"{characteristic.scope}", GetTypeText_SimpleUnit(type));
        else if (characteristic.scope == CharScope.Global)
            text = type switch
            {
                > CharType._SkillTargetStart and < CharType._SkillTargetEnd => $"[{SkillName(characteristic.target)}] {text}",
                > CharType._SkillInstructionTargetStart and < CharType._SkillInstructionTargetEnd =>
                    $"{VaelLocalization.GetEmptyIfNull("SkillInstructionType", characteristic.target)} {text}",
                > CharType._SkillAttackStart and < CharType._SkillAttackEnd => ForAll("Global_AttackSkill"),
                > CharType._SkillMedicStart and < CharType._SkillMedicAllEnd => ForAll("Global_MedicSkill"),
                > CharType._WeaponStart and < CharType._WeaponEnd
                    or > CharType._HeroStart and < CharType._HeroEnd
                    or > CharType._CarrierStart and < CharType._CarrierEnd
                    or > CharType._SkillInstructionStart and < CharType._SkillInstructionEnd
                    or CharType.SkillLevelAdd or CharType.SkillCooldownReducePercent or CharType.SkillAttrAddPercent => ForAll("Global"),
                _ => text,
            };
        return $"{text} {GetValueStr(type, characteristic.valueFloat)}".Trim();

        string ForAll(string scope) => VaelLocalization.Format("CharScope", scope, text);
        static string SkillName(string skill) => InfoSkill.Get(skill)?.nameText ?? VaelLocalization.GetCore("Skill", "UnknownSkillName");
    }

    public static string GetTypeText(CharType type) => VaelLocalization.GetCore("Char", type.ToString());

    /// <summary>Craft may call it by another name.</summary>
    public static string GetTypeText_SimpleUnit(CharType type) =>
        VaelLocalization.GetNullIfNull(VaelLocalization.Core, "CharSimpleUnit", $"{type}") ?? GetTypeText(type);

    /// <inheritdoc cref="GetTypeText_SimpleUnit"/>
    public static string GetTypeText_C4UPartSelf(CharType type) => GetTypeText_SimpleUnit(type);

    public static string GetValueStr(CharType type, float value) => ValueTypeOf(type) switch
    {
        CharValueType.Int or CharValueType.Point => AttributeValueFmt.IntWithSign((int)value),
        CharValueType.ReduceInt => AttributeValueFmt.Int(-(int)value),
        CharValueType.Float => AttributeValueFmt.FloatWithSign(value),
        CharValueType.Percent => AttributeValueFmt.PercentWithSign(value),
        CharValueType.BasePercent => VaelLocalization.FormatDefault("OfBase", AttributeValueFmt.PercentWithSign(value)),
        CharValueType.ReducePercent => AttributeValueFmt.Percent(-value),
        CharValueType.Second => VaelLocalization.Format(VaelLocalization.Common, "Default", "SecondShort", AttributeValueFmt.FloatWithSign(value)),
        CharValueType.ReduceScond => VaelLocalization.Format(VaelLocalization.Common, "Default", "SecondShort", AttributeValueFmt.Float(-value)),
        CharValueType.MaxPercent => VaelLocalization.FormatCore("Char", type + "_ValueStr", AttributeValueFmt.FloatWithSign(value)),
        _ => "",
    };

    public static CharValueType ValueTypeOf(CharType type)
    {
        if (!_valueTypes.TryGetValue(type, out var found))
            _valueTypes[type] = found = FromName(type.ToString());
        return found;
    }

    /// <summary>False for what a part only has or hasn't.</summary>
    public static bool IsNumber(Characteristic characteristic) => ValueTypeOf(characteristic.type) != CharValueType.Bool;

    /// <summary>There may be flaws of this type.</summary>
    public static bool IsAllowNegative(CharType type) => ValueTypeOf(type) != CharValueType.Bool && type is
        >= CharType.HpAdd and <= CharType.DefenceAdd
        or >= CharType.ResistanceKinetic and <= CharType.ResistanceAll
        or >= CharType.DeflectionKinetic and <= CharType.DeflectionAll
        or > CharType._WeaponStart and < CharType._WeaponEnd
        or >= CharType.ShieldHpAdd and <= CharType.ShieldAbsorptivityAll
        or > CharType._SkillAttrAddStart and < CharType._SkillAttrAddEnd
        or > CharType._SkillAttackStart and < CharType._SkillAttackEnd and not (CharType.SkillAntiBuilding or CharType.SkillAntiArmor);

    /// <summary>Only of use away from battle.</summary>
    public static bool IsNoBattleChar(CharType type) =>
        type is >= CharType._NoBattleStart and <= CharType._NoBattleEnd or CharType.HeroSP4 or CharType.HeroSP5 or CharType.HeroSP6;

    // The names keep to their endings, so there is no second list to forget.
    private static CharValueType FromName(string name)
    {
        if (name.StartsWith("SkillInstruction"))
            return name.EndsWith("Percent") ? CharValueType.ReducePercent
                : name.EndsWith("CooldownReduce") ? CharValueType.ReduceScond
                : CharValueType.ReduceInt;
        if (name.EndsWith("CardPointCostReducePercent"))
            return CharValueType.ReducePercent;
        if (name.EndsWith("AddMaxPercent"))
            return CharValueType.MaxPercent;
        if (name.Contains("Immune") || name.EndsWith("Ignore"))
            return CharValueType.Bool;
        if (name is "SkillDurationAdd")
            return CharValueType.Second;
        if (name is "CardPointRpsAdd" or "SkillTargetDurationAdd" or "WeaponAntiMiddle"
            || name.StartsWith("C4U") && name.EndsWith("DefenceAdd") && !name.EndsWith("ShieldDefenceAdd"))
            return CharValueType.Float;
        if (_ofBase.Any(name.EndsWith) && !name.Contains("Crit"))
            return CharValueType.BasePercent;
        if (name.EndsWith("Percent") || name.Contains("Dodge") || name.Contains("Anti") || name.EndsWith("Accuracy"))
            return CharValueType.Percent;
        if (name.Contains("Resistance") || name.Contains("Deflection") || name.Contains("Absorptivity") || name.EndsWith("Penetrate"))
            return CharValueType.Point;
        return CharValueType.Int;
    }
}
