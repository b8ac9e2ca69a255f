using System.Xml.Serialization;

/// <summary>The constants of battle. Those of damage go to <see cref="AttackCalc"/>, where all damage reads them.</summary>
[XmlRoot("BattleCore")]
public class ConfigBattleCore : ConfigTable<ConfigBattleCore>
{
    // Least that bonuses leave of cooldowns and card costs, and how long a cooldown may be to count as one.
    public float SkillCooldownMinLimit, SkillCardCooldownMinLimit, SkillCooldownDefaultMinPercent, SkillOneOffCDCondition;
    public float SkillCardPointCostDefaultMinPercent;
    public int SkillCardPointCostMinLimit;
    public float WeaponCooldownDefaultMinPercent;

    /// <summary>Seconds without repair after a hit.</summary>
    public float UnitRecoveryStopOnDamage, ShieldRecoveryStopOnDamage;

    public int DefenceDamageFactor;
    public float CritDefaultAttackAddPercent;
    public int CritProbFactor;
    public float CritProbPercentMaxLimit;
    public int ResistanceCritFactor, ResistanceDamageFactor, ImmuneResistanceCondition, DeflectionProbFactor, PenetrationFactor;
    public int AbsorptivityProbFactor, AbsorptivityTransferFactor, AbsorptivityDefenceTransferFactor, AbsorptivityDefenceTransferBase;
    public float UnitDodgeMaxLimit, MissileDodgeMaxLimit, UnitDodgeLargeMaxLimit, AccuracyMaxLimit;

    protected override void OnLoaded()
    {
        TableMemory.Keep(typeof(AttackCalc));
        AttackCalc.DefenceDamageFactor = DefenceDamageFactor;
        AttackCalc.CritDefaultAttackAddPercent = CritDefaultAttackAddPercent;
        AttackCalc.CritProbFactor = CritProbFactor;
        AttackCalc.CritProbPercentMaxLimit = CritProbPercentMaxLimit;
        AttackCalc.ResistanceCritFactor = ResistanceCritFactor;
        AttackCalc.ResistanceDamageFactor = ResistanceDamageFactor;
        AttackCalc.ImmuneResistanceCondition = ImmuneResistanceCondition;
        AttackCalc.DeflectionProbFactor = DeflectionProbFactor;
        AttackCalc.PenetrationFactor = PenetrationFactor;
        AttackCalc.AbsorptivityProbFactor = AbsorptivityProbFactor;
        AttackCalc.AbsorptivityTransferFactor = AbsorptivityTransferFactor;
        AttackCalc.AbsorptivityDefenceTransferFactor = AbsorptivityDefenceTransferFactor;
        AttackCalc.AbsorptivityDefenceTransferBase = AbsorptivityDefenceTransferBase;
        AttackCalc.UnitDodgeMaxLimit = UnitDodgeMaxLimit;
        AttackCalc.UnitDodgeLargeMaxLimit = UnitDodgeLargeMaxLimit;
        AttackCalc.MissileDodgeMaxLimit = MissileDodgeMaxLimit;
        AttackCalc.AccuracyMaxLimit = AccuracyMaxLimit;
    }
}
