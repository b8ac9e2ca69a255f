/// <summary>How well a hull or a shield stands each kind of damage. The first kind of a mixed attack counts.</summary>
[Record]
public class ResistanceList
{
    private static readonly DamageType[] _kinds = [DamageType.Kinetic, DamageType.Energy, DamageType.Explosive, DamageType.Quantum];

    public int[] resistanceList = new int[4], absorptivityList = new int[4], deflectionList = new int[4];
    public bool[] immuneList = new bool[4];

    public int Resistance(DamageType type) => Of(type, resistanceList);
    public int Absorptivity(DamageType type) => Of(type, absorptivityList);
    public int Deflection(DamageType type) => Of(type, deflectionList);
    public bool Immune(DamageType type) => Of(type, immuneList);

    /// <summary>Hulls deflect.</summary>
    public void LoadUnit(CharacteristicsList chars)
    {
        Fill(resistanceList, chars, CharType.ResistanceKinetic, CharType.ResistanceAll);
        Fill(deflectionList, chars, CharType.DeflectionKinetic, CharType.DeflectionAll);
        FillImmune(chars, CharType.ImmuneKinetic);
    }

    /// <summary>Shields absorb.</summary>
    public void LoadShield(CharacteristicsList chars)
    {
        Fill(resistanceList, chars, CharType.ShieldResistanceKinetic, CharType.ShieldResistanceAll);
        Fill(absorptivityList, chars, CharType.ShieldAbsorptivityKinetic, CharType.ShieldAbsorptivityAll);
        FillImmune(chars, CharType.ShieldImmuneKinetic);
    }

    private static T? Of<T>(DamageType type, T[] values)
    {
        for (var i = 0; i < _kinds.Length; i++)
            if ((type & _kinds[i]) != 0)
                return values[i];
        return default;
    }

    // The types of the kinds follow each other. Nothing stands quantum damage.
    private static void Fill(int[] values, CharacteristicsList chars, CharType first, CharType all)
    {
        for (var i = 0; i < values.Length - 1; i++)
            values[i] = chars.GetCharGain2Int(first + i, all);
    }

    private void FillImmune(CharacteristicsList chars, CharType first)
    {
        for (var i = 0; i < immuneList.Length - 1; i++)
            immuneList[i] = chars.GetCharBool(first + i);
    }
}
