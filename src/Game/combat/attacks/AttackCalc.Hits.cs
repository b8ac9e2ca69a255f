/// <summary>What a hull or a shield makes of a hit. The numbers stand in the other half of this class.</summary>
public static partial class AttackCalc
{
    /// <summary>Dodge, resistance, defence, buffs, record. Returns the points to take off.</summary>
    public static int DamageOnUnit(Unit unit, Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool crit, int damage, bool overflow, IDamageSource? damageSource) => 0;

    /// <summary>Negative when the shield feeds on the hit.</summary>
    public static int DamageOnShield(Unit unit, Shield shield, Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool crit, int damage, IDamageSource? damageSource) => 0;

    public static bool MissileDodgeTest(Bullet missile, AttackInfo info, TargetPick target) => false;
}
