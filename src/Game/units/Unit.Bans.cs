/// <summary>What a unit may not do for a while. The longest ban counts.</summary>
public partial class Unit
{
    private float _skillBan, _weaponBan, _moveBan, _medicBan;

    public bool isForbidSkill => _skillBan > 0;
    public bool isForbidWeapon => _weaponBan > 0;
    public bool isForbidMove => _moveBan > 0;
    public bool isForbidMedic => _medicBan > 0;

    public virtual void ForbidWeapon(Unit? caster, Vector3 casterFromPos, float time, bool showTextPop = true, IDamageSource? damageSource = null)
    {
        if (buffList.OnForbidWeaponCheck(caster, casterFromPos, time, damageSource))
            return;
        BattleRecordDispatcher.ForbidWeapon(this, casterFromPos, caster, time, showTextPop, damageSource);
        if (!isForbidWeapon)
        {
            buffList.OnForbidWeaponBy(caster, casterFromPos, time, damageSource);
            caster.Live()?.buffList.OnForbidWeaponOn(this, casterFromPos, time, damageSource);
            damageSource.Live()?.OnForbidWeaponOn(this);
        }

        _weaponBan = Math.Max(_weaponBan, time);
    }

    public virtual void ForbidMedic(Unit? caster, Vector3 casterFromPos, float time, bool showTextPop = true, IDamageSource? damageSource = null)
    {
        if (buffList.OnForbidMedicCheck(caster, casterFromPos, time, damageSource))
            return;
        BattleRecordDispatcher.ForbidMedic(this, casterFromPos, caster, time, showTextPop, damageSource);
        if (!isForbidMedic)
        {
            buffList.OnForbidMedicBy(caster, casterFromPos, time, damageSource);
            caster.Live()?.buffList.OnForbidMedicOn(this, casterFromPos, time, damageSource);
            damageSource.Live()?.OnForbidMedicOn(this);
        }

        _medicBan = Math.Max(_medicBan, time);
    }

    public virtual void ForbidMove(Unit? caster, Vector3 casterFromPos, float time, bool showTextPop = true, IDamageSource? damageSource = null)
    {
        if (buffList.OnForbidMoveCheck(caster, casterFromPos, time, damageSource))
            return;
        BattleRecordDispatcher.ForbidMove(this, casterFromPos, caster, time, showTextPop, damageSource);
        if (!isForbidMove)
        {
            buffList.OnForbidMoveBy(caster, casterFromPos, time, damageSource);
            caster.Live()?.buffList.OnForbidMoveOn(this, casterFromPos, time, damageSource);
            damageSource.Live()?.OnForbidMoveOn(this);
        }

        _moveBan = Math.Max(_moveBan, time);
    }

    /// <summary>Breaks off what it is casting. Buffs hear of each ban, also while another one runs.</summary>
    public virtual void ForbidSkill(Unit? caster, Vector3 casterFromPos, float time, bool showTextPop = true, IDamageSource? damageSource = null)
    {
        if (buffList.OnForbidSkillCheck(caster, casterFromPos, time, damageSource))
            return;
        var broken = isForbidSkill ? null : skillList.Forbid(time);
        buffList.OnForbidSkillBy(caster, casterFromPos, time, broken, damageSource);
        caster.Live()?.buffList.OnForbidSkillOn(this, casterFromPos, time, broken, damageSource);
        damageSource.Live()?.OnForbidSkillOn(this, broken);
        BattleRecordDispatcher.ForbidSkill(this, casterFromPos, caster, time, broken, showTextPop, damageSource);
        _skillBan = Math.Max(_skillBan, time);
    }

    private void CountDownBans(float seconds)
    {
        CountDown(ref _skillBan, seconds);
        CountDown(ref _weaponBan, seconds);
        CountDown(ref _medicBan, seconds);
        CountDown(ref _moveBan, seconds);
    }
}
