/// <summary>Whom a ship gives to.</summary>
public enum C4UType
{
    /// <summary>Those that it launches.</summary>
    Create,

    /// <summary>All of its side.</summary>
    All,

    /// <summary>Those that one of its carrier modules launches.</summary>
    PartSelf,
}

/// <summary>What the parts of a ship give to simple ships. Theirs are characteristics of their own, which turn into those that the others can use.</summary>
public class C4UInfo(C4UType type, Unit unit) : ICharProvider
{
    /// <summary>In the order in which the types for others stand. A level may follow, and how well they dodge comes last.</summary>
    private static readonly CharType[] _gifts =
    [
        CharType.HpAddPercent, CharType.DefenceAddPercent, CharType.DefenceAdd, CharType.ShieldHpAddPercent, CharType.ShieldDefenceAddPercent,
        CharType.ShieldDefenceAdd, CharType.WeaponAttackAddPercent, CharType.WeaponCritProbAdd, CharType.WeaponCritAttackAddPercent, CharType.SkillLevelAdd,
    ];

    public readonly Unit unit = unit;
    public readonly List<Characteristic> charList = [];

    /// <param name="first">The first of its characteristics for such ships.</param>
    public void Load(Part[] parts, CharType first, params ReadOnlySpan<CharType> dodges)
    {
        charList.Clear();
        var next = first;
        foreach (var gift in _gifts)
            Add(gift, Sum(parts, next++));
        if (type != C4UType.PartSelf)
            Add(CharType.CommonLevelAdd, Sum(parts, next++));
        foreach (var dodge in dodges)
            Add(dodge, Sum(parts, next));
    }

    /// <summary>What the heroes of the ship add.</summary>
    public void AddStatPoints(UnitStatPointInfo heroes)
    {
        Add(CharType.WeaponAttackAddPercent, heroes.GetGainPercent(StatGainType.C4UCreateAttack));
        Add(CharType.HpAddPercent, heroes.GetGainPercent(StatGainType.C4UCreateHp));
        heroes.GetGainValue(StatGainType.C4UCreateDefence, out var fix, out var percent);
        Add(CharType.DefenceAddPercent, percent);
        Add(CharType.DefenceAdd, (int)fix);
    }

    public int GetLevel() => 1;
    public int GetStar() => 0;
    public int GetPotential() => 0;
    public int GetQuality() => 0;
    public string GetCharProviderNameText() =>
        TextUtils.Labelled(VaelLocalization.GetCore("CharRemark", $"C4U.{type}"), (unit as AssembleUnit).Live()?.nameText ?? unit.unitName);

    private void Add(CharType gift, float value)
    {
        if (value > 0)
            PlayerGlobalChars.AddOrMerge(charList, this, gift, value, CharScope.Global, $"C4U.{type}");
    }

    private static float Sum(Part[] parts, CharType type)
    {
        var sum = 0f;
        foreach (var part in parts)
        {
            part.charList.GetCharGain(type, out float add);
            sum += add;
        }
        return sum;
    }
}
