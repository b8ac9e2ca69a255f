/// <summary>What a unit may not do for a while. The longest ban counts.</summary>
public partial class Unit
{
    private float _skillBan, _weaponBan, _moveBan, _medicBan;

    public bool isForbidSkill => _skillBan > 0;
    public bool isForbidWeapon => _weaponBan > 0;
    public bool isForbidMove => _moveBan > 0;
    public bool isForbidMedic => _medicBan > 0;

    public virtual void ForbidWeapon(Unit? caster, Vector3 casterFromPos, float time, bool showTextPop = true, IDamageSource? damageSource = null) =>
        Forbid(BanKind.weapon, ref _weaponBan, new Ban(caster, casterFromPos, time, showTextPop, damageSource));

    public virtual void ForbidMedic(Unit? caster, Vector3 casterFromPos, float time, bool showTextPop = true, IDamageSource? damageSource = null) =>
        Forbid(BanKind.medic, ref _medicBan, new Ban(caster, casterFromPos, time, showTextPop, damageSource));

    public virtual void ForbidMove(Unit? caster, Vector3 casterFromPos, float time, bool showTextPop = true, IDamageSource? damageSource = null) =>
        Forbid(BanKind.move, ref _moveBan, new Ban(caster, casterFromPos, time, showTextPop, damageSource));

    /// <summary>Breaks off what it is casting. Buffs hear of each ban, also while another one runs.</summary>
    public virtual void ForbidSkill(Unit? caster, Vector3 casterFromPos, float time, bool showTextPop = true, IDamageSource? damageSource = null)
    {
        var ban = new Ban(caster, casterFromPos, time, showTextPop, damageSource);
        if (IsRefused(BanKind.skill, ban))
            return;
        ban.brokenCasts = isForbidSkill ? null : skillList.Forbid(time);
        Tell(BanKind.skill, ban);
        BattleRecordDispatcher.Forbid(BattleRecordType.ForbidSkill, this, ban);
        _skillBan = Math.Max(_skillBan, time);
    }

    private void Forbid(BanKind kind, ref float timeLeft, in Ban ban)
    {
        if (IsRefused(kind, ban))
            return;
        BattleRecordDispatcher.Forbid(kind.record, this, ban);
        if (timeLeft <= 0)
            Tell(kind, ban);
        timeLeft = Math.Max(timeLeft, ban.time);
    }

    private bool IsRefused(BanKind kind, in Ban ban)
    {
        var any = false;
        foreach (var buff in kind.listeners(buffList))
            any |= kind.check(buff, ban);
        return any;
    }

    private void Tell(BanKind kind, in Ban ban)
    {
        foreach (var buff in kind.listeners(buffList))
            kind.by(buff, ban);
        if (ban.caster != null)
            foreach (var buff in kind.listeners(ban.caster.buffList))
                kind.on(buff, this, ban);
        if (ban.source.Live() is { } source)
            kind.source(source, this, ban);
    }

    private void CountDownBans(float seconds)
    {
        CountDown(ref _skillBan, seconds);
        CountDown(ref _weaponBan, seconds);
        CountDown(ref _medicBan, seconds);
        CountDown(ref _moveBan, seconds);
    }
}
