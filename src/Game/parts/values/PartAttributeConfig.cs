/// <summary>How the values of parts follow each other, and what they mean.</summary>
public static class PartAttributeConfig
{
    private const int Last = 999;

    private static readonly Dictionary<string, int> _sort = new()
    {
        ["Tonnage"] = 0, ["Level"] = 0, ["CarrierLevel"] = 0, ["CarrierLightLevel"] = 0, ["CarrierHeavyLevel"] = 0, ["Personality"] = 5,
        ["DefenceType"] = 10, ["Resistance"] = 11, ["Absorptivity"] = 12, ["Deflection"] = 13, ["Immune"] = 14,
        ["Hp"] = 40, ["Defence"] = 42, ["HpRecover"] = 43, ["HpRps"] = 44, ["Dodge"] = 45, ["DodgeLarge"] = 46,
        ["CardPointMax"] = 50, ["CardPointInit"] = 51, ["CardPointRps"] = 52,
        ["ShieldHp"] = 80, ["ShieldRps"] = 81, ["ShieldDefence"] = 82,
        ["DamageType"] = 90, ["WeaponAnti"] = 91,
        ["Attack"] = 100, ["AttackCount"] = 101, ["WeaponCooldown"] = 102, ["WeaponCooldownDuration"] = 102,
        ["CritProb"] = 110, ["CritAttackAddPercent"] = 111,
        ["DefencePenetration"] = 120, ["ArmorPenetration"] = 121, ["ResistancePenetration"] = 122,
        ["DPS"] = 130, ["DPH"] = 131, ["AttackDPC"] = 132, ["TotalDPS"] = 133,
        ["FireDistance"] = 140, ["MainFrameFireDistance"] = 140, ["WeaponFireDistance"] = 140, ["ArmorIgnore"] = 150, ["ShieldIgnore"] = 151,
        ["MoveSpeed"] = 300,
        ["Storage"] = 500, ["Mine"] = 501, ["Trade"] = 502, ["Maraud"] = 503, ["Prospect"] = 504,
        ["Negotiate"] = 505, ["Garrison"] = 506, ["Manage"] = 507, ["Product"] = 508, ["Personnel"] = 509,
    };

    /// <summary>Unknown ones come last.</summary>
    public static int GetSort(string name) => _sort.GetValueOrDefault(name, Last);

    /// <summary>What a value means, for a part with its own numbers. Empty where there is nothing to explain.</summary>
    public static string GetAttribueDesc(Part? part, string key, params object[] values) =>
        VaelLocalization.GetNullIfNull(VaelLocalization.Core, "AttributeDesc", key) is null
            ? ""
            : VaelLocalization.FormatCore("AttributeDesc", key, [.. values, .. More(part, key)]);

    private static object[] More(Part? part, string key)
    {
        if (key is "Defence" or "ShieldDefence")
            return [AttributeValueFmt.Int(AttackCalc.DefenceDamageFactor)];
        if (key == "CritAttackAddPercent")
            return [AttributeValueFmt.Percent(AttackCalc.CritDefaultAttackAddPercent)];
        // That of a craft sits beside its part.
        if (part == null || part.Get<Weapon>() is not { attackInfoOrgin: { } attack })
            return [];
        return key switch
        {
            "Attack" or "DPH" => [attack.attack],
            "CritProb" => [AttributeValueFmt.Percent(attack.fCritProb)],
            "DefencePenetration" => [AttributeValueFmt.Percent(attack.fDefencePenetration * 100)],
            "ResistancePenetration" => [AttributeValueFmt.Percent(attack.fResistancePenetration * 100)],
            "ArmorPenetration" => [AttributeValueFmt.Percent(attack.fArmorPenetration * 100)],
            _ => [],
        };
    }
}
