/// <summary>The numbers that all damage is worked out with. The table of battle constants sets them.</summary>
public static partial class AttackCalc
{
    // Defence and resistance: damage x factor / (factor + value). Chances: value / (value + factor).
    public static int DefenceDamageFactor = 100;
    public static float CritDefaultAttackAddPercent = 100;
    public static int CritProbFactor = 100;
    public static float CritProbPercentMaxLimit = 90;
    public static int ResistanceCritFactor = 100;
    public static int ResistanceDamageFactor = 100;

    /// <summary>So much resistance lets an immune target take no damage at all.</summary>
    public static int ImmuneResistanceCondition = 40;

    public static int DeflectionProbFactor = 100;
    public static int PenetrationFactor = 100;
    public static int AbsorptivityProbFactor = 100;
    public static int AbsorptivityTransferFactor = 100;
    public static int AbsorptivityDefenceTransferFactor = 100;
    public static int AbsorptivityDefenceTransferBase = 10;

    // Most that a target can have, in percent.
    public static float UnitDodgeMaxLimit = 90;
    public static float UnitDodgeLargeMaxLimit = 60;
    public static float MissileDodgeMaxLimit = 95;
    public static float AccuracyMaxLimit = 100;
}
