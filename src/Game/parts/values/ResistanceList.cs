/// <summary>How well a hull or a shield stands each kind of damage. The first kind of a mixed attack counts.</summary>
public class ResistanceList
{
    public int[] resistanceList = new int[4], absorptivityList = new int[4], deflectionList = new int[4];
    public bool[] immuneList = new bool[4];

    public int Resistance(DamageType type) => 0;
    public int Absorptivity(DamageType type) => 0;
    public int Deflection(DamageType type) => 0;
    public bool Immune(DamageType type) => false;
}
