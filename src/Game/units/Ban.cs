/// <summary>One ban on its way to a unit: who forbids it something, from where and for how many seconds.</summary>
public record struct Ban(Unit? caster, Vector3 from, float time, bool showTextPop, IDamageSource? source)
{
    /// <summary>The skills whose cast it broke off.</summary>
    public List<Skill>? brokenCasts;
}

/// <summary>What differs from ban to ban: which buffs hear of it, and the hooks that they and the source have for it.</summary>
internal sealed record BanKind(BattleRecordType record, Func<BuffList, BuffList.Walk> listeners, Func<Buff, Ban, bool> check,
    Action<Buff, Ban> by, Action<Buff, Unit, Ban> on, Action<IDamageSource, Unit, Ban> source)
{
    public static readonly BanKind skill = new(BattleRecordType.ForbidSkill, static buffs => buffs.AllIf(buffs.hasForbidSkillEffect),
        static (buff, ban) => buff.OnForbidSkillCheck(ban.caster, ban.from, ban.time, ban.source),
        static (buff, ban) => buff.OnForbidSkillBy(ban.caster, ban.from, ban.time, ban.brokenCasts, ban.source),
        static (buff, unit, ban) => buff.OnForbidSkillOn(unit, ban.from, ban.time, ban.brokenCasts, ban.source),
        static (source, unit, ban) => source.OnForbidSkillOn(unit, ban.brokenCasts));

    public static readonly BanKind weapon = new(BattleRecordType.ForbidWeapon, static buffs => buffs.AllIf(buffs.hasForbidWeaponEffect),
        static (buff, ban) => buff.OnForbidWeaponCheck(ban.caster, ban.from, ban.time, ban.source),
        static (buff, ban) => buff.OnForbidWeaponBy(ban.caster, ban.from, ban.time, ban.source),
        static (buff, unit, ban) => buff.OnForbidWeaponOn(unit, ban.from, ban.time, ban.source),
        static (source, unit, _) => source.OnForbidWeaponOn(unit));

    public static readonly BanKind move = new(BattleRecordType.ForbidMove, static buffs => buffs.AllIf(buffs.haForbidsMoveEffect),
        static (buff, ban) => buff.OnForbidMoveCheck(ban.caster, ban.from, ban.time, ban.source),
        static (buff, ban) => buff.OnForbidMoveBy(ban.caster, ban.from, ban.time, ban.source),
        static (buff, unit, ban) => buff.OnForbidMoveOn(unit, ban.from, ban.time, ban.source),
        static (source, unit, _) => source.OnForbidMoveOn(unit));

    public static readonly BanKind medic = new(BattleRecordType.ForbidMedic, static buffs => buffs.AllIf(buffs.hasForbidMedicEffect),
        static (buff, ban) => buff.OnForbidMedicCheck(ban.caster, ban.from, ban.time, ban.source),
        static (buff, ban) => buff.OnForbidMedicBy(ban.caster, ban.from, ban.time, ban.source),
        static (buff, unit, ban) => buff.OnForbidMedicOn(unit, ban.from, ban.time, ban.source),
        static (source, unit, _) => source.OnForbidMedicOn(unit));
}
