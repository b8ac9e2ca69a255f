/// <summary>Bans, buffs and skills.</summary>
public partial class Unit
{
    public bool isForbidSkill => false;
    public bool isForbidWeapon => false;
    public bool isForbidMove => false;
    public bool isForbidMedic => false;

    public virtual void ForbidWeapon(Unit? caster, Vector3 casterFromPos, float time, bool showTextPop = true, IDamageSource? damageSource = null) { }
    public virtual void ForbidMedic(Unit? caster, Vector3 casterFromPos, float time, bool showTextPop = true, IDamageSource? damageSource = null) { }
    public virtual void ForbidSkill(Unit? caster, Vector3 casterFromPos, float time, bool showTextPop = true, IDamageSource? damageSource = null) { }
    public virtual void ForbidMove(Unit? caster, Vector3 casterFromPos, float time, bool showTextPop = true, IDamageSource? damageSource = null) { }
    public virtual void DispelBuff(Unit? caster, Vector3 casterFromPos, BuffGainType buffGainType, BuffGetMode buffGetModeMask, float time, bool showTextPop = true, IDamageSource? damageSource = null) { }
    public virtual bool CheckIsInDispelDisable(BuffGainType buffGainType, BuffGetMode buffGetMode) => false;

    /// <summary>Weapons and skills work out their buffed numbers anew, at once.</summary>
    public virtual void RecalcBuff() { }

    public virtual void CancelBuff(Buff buff) { }
    public virtual void CancelBuff(string buffName) { }
    public virtual void CancelBuffLike(string buffName, bool all) { }
    public virtual void CancelBuffWithType(string buffTypeName) { }
    public Buff? GetBuff(string name) => null;
    public Buff? GetBuffLike(string name) => null;
    public List<Buff> GetBuffList() => buffList.buffs;
    public bool HasBuff(string name) => false;
    public int GetCanDispelDebuffCount() => 0;
    public int GetCanDispelBuffCount(BuffGainType buffGainType, BuffGetMode buffGetModeMask) => 0;

    public int GetSkillCount() => 0;
    public Skill? GetSkill(int i) => null;
    public Skill? GetSkill(string name) => null;
    public Skill? GetSkillLike(string name) => null;
}
