/// <summary>The named numbers of a skill. Read them in OnNew, OnInit or when a cast begins, and keep them in fields.</summary>
/// <remarks>Where a number comes from is only kept for screens that ask for the detail.</remarks>
public class SkillAttr
{
    public const int CooldownFactor = 100;

    private const float Most = 64000000;
    private const string AttackCount = "attackCount", SpreadHeal = "hpRecoverFinal";

    public Param info = [];

    /// <summary>With all that raises them; with their stars only; the most that they can be, or the least.</summary>
    public Dictionary<string, float> attr = [], attrBase = [], attrLimit = [];

    // The detail. As the definition gives them:
    public Dictionary<string, float> attrBase1 = [], attrLevelUp1 = [], attrStarUp1 = [], attrSpecialUp1 = [];

    // What levels, stars, heroes, characteristics (all; in percent; special ones) and the values of the unit add.
    public Dictionary<string, float> attrLevelUp = [], attrStarUp = [], attrSP = [], attrChar = [], attrCharNormal = [], attrSpecial = [], attrSA = [];

    public int attackCount, attackCountBase, attackCountCharAdd;

    public float Get(string name, float defaultValue = 0) => attr.GetValueOrDefault(name, defaultValue);
    public float GetBase(string name) => attrBase.GetValueOrDefault(name);
    public float GetBase1(string name) => attrBase1.GetValueOrDefault(name);
    public float GetLevelUp1(string name) => attrLevelUp1.GetValueOrDefault(name);
    public float GetStarUp1(string name) => attrStarUp1.GetValueOrDefault(name);
    public float GetLevelUp(string name) => attrLevelUp.GetValueOrDefault(name);
    public float GetStarUp(string name) => attrStarUp.GetValueOrDefault(name);
    public float GetChar(string name) => attrChar.GetValueOrDefault(name);
    public float GetCharNormal(string name) => attrCharNormal.GetValueOrDefault(name);
    public float GetSP(string name) => attrSP.GetValueOrDefault(name);
    public float GetSA(string name) => attrSA.GetValueOrDefault(name);
    public float GetSpecialUp1(string name) => attrSpecialUp1.GetValueOrDefault(name);
    public float GetSpecial(string name) => attrSpecial.GetValueOrDefault(name);
    public float GetLimit(string name) => attrLimit.GetValueOrDefault(name);

    /// <summary>What characteristics, heroes and the ship give, all together. A tenth of 200 comes as 19.999999.</summary>
    public float GetAdded(string name) => AttributeValueFmt.F3(GetChar(name) + GetSA(name) + GetSP(name));

    public void Load(SkillInfo skillInfo, Unit? unit, bool detail = false)
    {
        Clear();
        var definition = skillInfo.infoSkill;
        info = definition.info;

        foreach (var name in definition.attrBase.Keys)
        {
            attr[name] = attrBase[name] = definition.attrBase.GetFloat(name, 0);
            Note(attrBase1, name, attr[name]);
        }
        foreach (var (name, step) in Known(definition.attrLevelUp))
        {
            Add(attrLevelUp, name, ConfigPartGrowth.GetSkillLevelUp(skillInfo.level, step));
            Note(attrLevelUp1, name, step);
        }
        foreach (var (name, step) in Known(definition.attrStarUp))
        {
            var growth = ConfigPartGrowth.GetSkillStarUp(skillInfo.level, skillInfo.star, step);
            attrBase[name] += growth;
            Add(attrStarUp, name, growth);
            Note(attrStarUp1, name, step);
        }
        CountAttacks(skillInfo.attackCountCharAdd, detail);

        var gaining = definition.attrGain!.Keys.Where(attrBase.ContainsKey).ToArray();
        foreach (var name in gaining.Where(n => n != AttackCount))
        {
            if (unit != null && unit.statPoint is { } heroes)
                Add(attrSP, name, heroes.GetGainFloat(attrBase[name], StatGainType.SkillAttr));
            if (skillInfo.attrAddPercentChar <= 0)
                continue;
            var share = attrBase[name] * (skillInfo.attrAddPercentChar * 0.01f);
            Add(attrCharNormal, name, share);
            Note(attrChar, name, share);
        }
        if (skillInfo.specialUp >= 1 && definition.canSpecialUp)
            foreach (var (name, step) in Known(definition.attrSpecialUp).Where(s => s.name != AttackCount))
            {
                Add(attrSpecial, name, step * skillInfo.specialUp);
                Note(attrChar, name, step * skillInfo.specialUp);
                Note(attrSpecialUp1, name, step);
            }
        if (unit != null)
            foreach (var gain in definition.gainUnitSummaryAttr ?? [])
                foreach (var name in gain.name == "" ? gaining : attrBase.ContainsKey(gain.name) ? [gain.name] : [])
                    Add(attrSA, name, gain.factor * unit.summaryAttr[(int)gain.type]);
        if (definition.isMedic && attr.TryGetValue(SpreadHeal, out var whole))
        {
            attr[SpreadHeal] = SkillMedicInfoLoader.Raised(whole, skillInfo);
            Note(attrChar, SpreadHeal, attr[SpreadHeal] - (int)whole);
        }
        KeepLimits(definition.attrLimit);

        void Add(Dictionary<string, float> share, string name, float amount)
        {
            attr[name] += amount;
            Note(share, name, amount);
        }

        void Note(Dictionary<string, float> share, string name, float amount)
        {
            if (detail)
                share[name] = share.GetValueOrDefault(name) + amount;
        }
    }

    /// <param name="limit">The most; below 0 the least; 0 for none.</param>
    public static float Within(float number, float limit) => limit > 0 ? Math.Min(number, limit) : limit < 0 ? Math.Max(number, -limit) : number;

    public void Clear()
    {
        foreach (var numbers in (Dictionary<string, float>[])[attr, attrBase, attrLimit, attrBase1, attrLevelUp1, attrStarUp1, attrSpecialUp1,
            attrLevelUp, attrStarUp, attrSP, attrChar, attrCharNormal, attrSpecial, attrSA])
            numbers.Clear();
    }

    /// <summary>What is added to a number that the skill does not have adds to nothing.</summary>
    private IEnumerable<(string name, float step)> Known(Param? steps) =>
        steps is null ? [] : steps.Keys.Where(attrBase.ContainsKey).Select(name => (name, steps.GetFloat(name, 0)));

    /// <summary>Whole shots, whatever the numbers say.</summary>
    private void CountAttacks(int charAdd, bool detail)
    {
        attackCount = 0;
        attackCountBase = 0;
        attackCountCharAdd = 0;
        if (!attr.TryGetValue(AttackCount, out var count))
            return;
        attackCountBase = (int)count;
        attackCountCharAdd = charAdd;
        attr[AttackCount] = attackCount = attackCountBase + attackCountCharAdd;
        if (detail && charAdd >= 1)
            attrChar[AttackCount] = charAdd;
    }

    private void KeepLimits(Param? limits)
    {
        foreach (var (name, limit) in Known(limits))
            if (limit != 0)
            {
                attrLimit[name] = Math.Abs(limit);
                attr[name] = Within(attr[name], limit);
            }
        foreach (var name in attr.Keys)
            attr[name] = Math.Clamp(attr[name], -Most, Most);
    }
}
