/// <summary>What can be blamed for damage, bans and kills: a weapon or a skill.</summary>
public interface IDamageSource
{
    string name { get; }
    string category { get; }

    void OnAttackOn(TargetPick pick) { }
    void OnDamageOn(Unit unit, int realDamage) { }
    void OnShieldDamageOn(Unit unit, int realDamage) { }
    void OnForbidSkillOn(Unit unit, List<Skill>? listCastBreak) { }
    void OnDispelBuffOn(Unit unit, List<Buff> buffList) { }
    void OnForbidMoveOn(Unit unit) { }
    void OnForbidMedicOn(Unit unit) { }
    void OnForbidWeaponOn(Unit unit) { }

    /// <summary>For scripts. Nobody calls it: kills are told to the attacker's buffs.</summary>
    void OnKill(Unit unit) { }
}
