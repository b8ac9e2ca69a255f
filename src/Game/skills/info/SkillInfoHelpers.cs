/// <summary>The attack of a skill for screens: each number in a line.</summary>
public class SkillAttackInfoHelper(SkillInfo skill, AttackInfo attackInfo, int attackCount)
{
    private const DamageType Kinds = DamageType.Kinetic | DamageType.Energy | DamageType.Explosive | DamageType.Quantum | DamageType.Mine | DamageType.Real;

    public readonly AttackInfo attackInfo = attackInfo;

    /// <param name="showAttack">False where the description has told it.</param>
    public string ToText(bool showAttack)
    {
        var attack = attackInfo;
        List<string> lines = [Line("damageType", DamageLines.NamesOf(attack.damageType & Kinds))];
        if (DamageLines.WordsOfAnti(attack.damageType, attack.antiList) is not "" and var anti)
            lines.Add($"{VaelLocalization.GetCore("Attribute", "WeaponAnti")} {anti}");
        Add("attack", showAttack ? attack.attack : 0);
        Add("attackCount", attackCount > 1 ? attackCount : 0);
        Add("critProb", attack.critProb);
        if (attack.critProb > 0)
            lines.Add(Line("critAttackAddPercent", AttributeValueFmt.Percent(attack.critAttackAddPercent)));
        Add("accuracy", attack.accuracy);
        Add("defencePenetration", attack.defencePenetration);
        Add("armorPenetration", attack.armorPenetration);
        Add("resistancePenetration", attack.resistancePenetration);
        Tell("armorIgnore", attack.armorIgnore);
        Tell("shieldIgnore", attack.shieldIgnore);
        Tell("dodgeIgnore", attack.dodgeIgnore);
        Tell("shieldAbsorptivityIgnore", attack.shieldAbsorptivityIgnore);
        return string.Join('\n', lines);

        string Line(string name, string value) => $"{skill._GetSkillAttrText(name)} {value}";

        void Add(string name, float value)
        {
            if (value != 0)
                lines.Add(Line(name, AttributeValueFmt.Int(value)));
        }

        void Tell(string name, bool isSo)
        {
            if (isSo)
                lines.Add(skill._GetSkillAttrText(name));
        }
    }
}

/// <summary>The heal of a skill for screens.</summary>
public class SkillMedicInfoHelper(SkillInfo skill, MedicInfo medicInfo)
{
    public readonly MedicInfo medicInfo = medicInfo;

    public string ToText()
    {
        var lines = new List<string>();
        if (medicInfo.unitMedic > 0)
            lines.Add($"{skill._GetSkillAttrText("unitMedic")} {AttributeValueFmt.Int(medicInfo.unitMedic)}");
        if (medicInfo.shieldMedic > 0)
            lines.Add($"{skill._GetSkillAttrText("shieldMedic")} {AttributeValueFmt.Int(medicInfo.shieldMedic)}");
        return string.Join('\n', lines);
    }
}
