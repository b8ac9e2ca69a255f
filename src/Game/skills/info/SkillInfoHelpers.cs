/// <summary>The attack of a skill for screens: each number in a line, with the share that others gave.</summary>
/// <param name="own">Before characteristics add to it.</param>
public class SkillAttackInfoHelper(SkillInfo skill, SkillAttr numbers, AttackInfo own, AttackInfo attackInfo)
{
    private const DamageType Kinds = DamageType.Kinetic | DamageType.Energy | DamageType.Explosive | DamageType.Quantum | DamageType.Mine | DamageType.Real;

    public readonly AttackInfo attackInfo = attackInfo;

    /// <param name="showAttack">False where the description has told it.</param>
    public string ToText(bool showAttack)
    {
        var attack = attackInfo;
        List<string> lines = [skill._GetSkillAttrLine("damageType", DamageLines.NamesOf(attack.damageType & Kinds))];
        if (DamageLines.WordsOfAnti(attack.damageType, attack.antiList) is not "" and var anti)
            lines.Add($"{VaelLocalization.GetCore("Attribute", "WeaponAnti")} {anti}");
        if (showAttack)
            Add("attack", attack.attack, own.attack, AttributeValueFmt.Int);
        if (numbers.attackCount > 1)
            lines.Add(skill._GetSkillAttrLine("attackCount", AttributeValueFmt.Int(numbers.attackCount, numbers.attackCountCharAdd)));
        Add("critProb", attack.critProb, own.critProb, AttributeValueFmt.Int);
        if (attack.critProb > 0)
            Add("critAttackAddPercent", attack.critAttackAddPercent, own.critAttackAddPercent, AttributeValueFmt.Percent);
        Add("accuracy", attack.accuracy, own.accuracy, AttributeValueFmt.PercentWithSign);
        Add("defencePenetration", attack.defencePenetration, own.defencePenetration, AttributeValueFmt.Int);
        Add("armorPenetration", attack.armorPenetration, own.armorPenetration, AttributeValueFmt.Int);
        Add("resistancePenetration", attack.resistancePenetration, own.resistancePenetration, AttributeValueFmt.Int);
        Tell("armorIgnore", attack.armorIgnore);
        Tell("shieldIgnore", attack.shieldIgnore);
        Tell("dodgeIgnore", attack.dodgeIgnore);
        Tell("shieldAbsorptivityIgnore", attack.shieldAbsorptivityIgnore);
        return string.Join('\n', lines);

        void Add(string name, float total, float before, Func<float, float, string> write)
        {
            if (total != 0)
                lines.Add(skill._GetSkillAttrLine(name, write(total, total - before + numbers.GetAdded(name))));
        }

        void Tell(string name, bool isSo)
        {
            if (isSo)
                lines.Add(skill._GetSkillAttrText(name));
        }
    }
}

/// <summary>The heal of a skill for screens.</summary>
/// <param name="own">Before characteristics add to it.</param>
public class SkillMedicInfoHelper(SkillInfo skill, SkillAttr numbers, MedicInfo own, MedicInfo medicInfo)
{
    public readonly MedicInfo medicInfo = medicInfo;

    public string ToText()
    {
        var lines = new List<string>();
        Add("unitMedic", medicInfo.unitMedic, own.unitMedic);
        Add("shieldMedic", medicInfo.shieldMedic, own.shieldMedic);
        return string.Join('\n', lines);

        void Add(string name, int total, int before)
        {
            if (total > 0)
                lines.Add(skill._GetSkillAttrLine(name, AttributeValueFmt.Int(total, total - before + numbers.GetAdded(name))));
        }
    }
}
