/// <summary>How the values of parts follow each other, and what they mean.</summary>
public static class PartAttributeConfig
{
    private static readonly string[] _order =
    [
        "Level", "CarrierLevel", "CarrierLightLevel", "CarrierHeavyLevel", "Personality",
        "DefenceType", "Resistance", "Absorptivity", "Deflection", "Immune",
        "Hp", "Defence", "HpRecover", "HpRps", "Dodge", "DodgeLarge", "CardPointMax", "CardPointInit", "CardPointRps",
        "ShieldHp", "ShieldRps", "ShieldDefence",
        "DamageType", "WeaponAnti", "Attack", "AttackCount", "WeaponCooldown", "WeaponCooldownDuration", "CritProb", "CritAttackAddPercent",
        "DefencePenetration", "ArmorPenetration", "ResistancePenetration",
        "FireDistance", "MainFrameFireDistance", "WeaponFireDistance", "ArmorIgnore", "ShieldIgnore", "MoveSpeed",
        "Storage", "Mine", "Trade", "Maraud", "Prospect", "Negotiate", "Garrison", "Manage", "Product", "Personnel",
    ];

    private static readonly Dictionary<string, int> _sort = _order.Index().ToDictionary(key => key.Item, key => key.Index);

    /// <summary>Unknown ones come last.</summary>
    public static int GetSort(string name) => _sort.GetValueOrDefault(name, _order.Length);

    /// <summary>What a value means for this part, with its own numbers. Empty where there is nothing to explain.</summary>
    public static string GetAttribueDesc(Part part, string key, params object[] values) =>
        VaelLocalization.GetNullIfNull(VaelLocalization.Core, "AttributeDesc", key) is null
            ? ""
            : VaelLocalization.FormatCore("AttributeDesc", key, [.. values, .. More(part, key)]);

    private static object[] More(Part part, string key)
    {
        if (key == "CritAttackAddPercent")
            return [AttributeValueFmt.Percent(AttackCalc.CritDefaultAttackAddPercent)];
        if (part.partImp.Live() is not Weapon { attackInfoOrgin: { } attack })
            return [];
        return key switch
        {
            "CritProb" => [AttributeValueFmt.Percent(attack.fCritProb)],
            "DefencePenetration" => [AttributeValueFmt.Percent(attack.fDefencePenetration * 100)],
            "ResistancePenetration" => [AttributeValueFmt.Percent(attack.fResistancePenetration * 100)],
            "ArmorPenetration" => [AttributeValueFmt.Percent(attack.fArmorPenetration * 100)],
            _ => [],
        };
    }
}
