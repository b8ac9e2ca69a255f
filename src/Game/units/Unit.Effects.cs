/// <summary>The buffs and skills of a unit, for everybody else.</summary>
public partial class Unit
{
    public virtual void DispelBuff(Unit? caster, Vector3 casterFromPos,
        BuffGainType buffGainType, BuffGetMode buffGetModeMask, float time, bool showTextPop = true, IDamageSource? damageSource = null)
    {
        var isRefused = false;
        foreach (var buff in buffList.AllIf(buffList.hasDispelBuffEffect))
            isRefused |= buff.OnDispelBuffCheck(caster, casterFromPos, buffGainType, buffGetModeMask, time, damageSource);
        if (isRefused)
            return;

        var dispelled = buffList.Dispel(buffGainType, buffGetModeMask, time);
        foreach (var buff in buffList.AllIf(buffList.hasDispelBuffEffect))
            buff.OnDispelBuffBy(caster, casterFromPos, buffGainType, buffGetModeMask, time, dispelled, damageSource);
        if (caster != null)
            foreach (var buff in caster.buffList.AllIf(caster.buffList.hasDispelBuffEffect))
                buff.OnDispelBuffOn(this, casterFromPos, buffGainType, buffGetModeMask, time, dispelled, damageSource);
        damageSource.Live()?.OnDispelBuffOn(this, dispelled);
        BattleRecordDispatcher.BuffDispel(this, casterFromPos, caster, time, dispelled, buffGainType, showTextPop, damageSource);
    }

    public virtual bool CheckIsInDispelDisable(BuffGainType buffGainType, BuffGetMode buffGetMode) =>
        buffList.CheckIsInDispelDisable(buffGainType, buffGetMode);

    /// <summary>Weapons and skills work out their buffed numbers anew, at once.</summary>
    public virtual void RecalcBuff() => buffList.Recalc();

    public virtual void CancelBuff(Buff buff) => buffList.Cancel(buff);
    public virtual void CancelBuff(string buffName) => buffList.Cancel(buffName);
    public virtual void CancelBuffLike(string buffName, bool all) => buffList.CancelLike(buffName, all);
    public virtual void CancelBuffWithType(string buffTypeName) => buffList.CancelWithType(buffTypeName);
    public Buff? GetBuff(string name) => buffList.Get(name);
    public Buff? GetBuffLike(string name) => buffList.GetLike(name);
    public List<Buff> GetBuffList() => buffList.buffs;
    public bool HasBuff(string name) => buffList.Has(name);
    public int GetCanDispelDebuffCount() => GetCanDispelBuffCount(BuffGainType.Debuff, BuffGetMode.Normal);
    public int GetCanDispelBuffCount(BuffGainType buffGainType, BuffGetMode buffGetModeMask) => buffList.GetCanDispelCount(buffGainType, buffGetModeMask);

    public int GetSkillCount() => skillList.Count();
    public Skill? GetSkill(int i) => skillList.Get(i);
    public Skill? GetSkill(string name) => skillList.Get(name);
    public Skill? GetSkillLike(string name) => skillList.GetLike(name);

    /// <summary>What becomes its cards.</summary>
    protected Skill[] GetCardSkills(bool includeSkillCaster)
    {
        var found = new List<Skill>();
        foreach (var skill in skillList.skills)
            if (skill.useMode != SkillUseMode.SelfCard && !(includeSkillCaster && skill.useMode == SkillUseMode.SkillCaster))
                continue;
            else if (skill.mode == SkillCastMode.Passive)
                VaelLog.Error($"A self-card skill is passive: {skill.name}");
            else
                found.Add(skill);
        return [.. found];
    }

    /// <summary>A value of the definition; a ship without one has to get along somehow.</summary>
    protected float Known(float value, float otherwise, string name)
    {
        if (value > 0)
            return value;
        VaelLog.Error($"{unitName} has no {name}");
        return otherwise;
    }
}
