/// <summary>Whom the hooks of Buff reach. Whoever has something to tell walks over these and calls the hook itself.</summary>
/// <remarks>
/// A <see cref="Walk"/> lets hooks add and remove buffs. Where the list itself is walked, it must stay as it was: a hook that has to
/// change it there does so a moment later, by a timer.
/// </remarks>
public partial class BuffList
{
    // Hits and heals, as in the names of the hooks: "On" at the one who gives them, "By" at the other.
    public Walk On(AttackInfo info) => AllIf(hasAttackOnEffect && info.triggerAttackOnEffect);
    public Walk By(AttackInfo info) => AllIf(hasAttackByEffect && info.triggerAttackByEffect);
    public Walk On(MedicInfo info) => AllIf(hasMedicOnEffect && info.triggerMedicOnEffect);
    public Walk By(MedicInfo info) => AllIf(hasMedicByEffect && info.triggerMedicByEffect);

    /// <param name="isWanted">One of the flags: a buff that wants a hook wakes it for all.</param>
    public Walk AllIf(bool isWanted) => isWanted ? new Walk(buffs) : default;

    public void OnSkillCast(Skill skill)
    {
        foreach (var buff in buffs.ToArray())
            if (buff.isValid)
                buff.OnSkillCast(skill);
    }

    /// <summary>Those that count for one shot end with it.</summary>
    public void OnFire()
    {
        foreach (var buff in buffs.ToArray())
            if (buff.isValid)
                buff.OnFire();
    }

    public void OnShieldDestroy()
    {
        foreach (var buff in buffs)
            buff.OnShieldDestroy();
    }

    public void OnShieldRecovery()
    {
        foreach (var buff in buffs)
            buff.OnShieldRecovery();
    }

    public bool OnDyingCheck()
    {
        var any = false;
        foreach (var buff in new Walk(buffs))
            any |= buff.OnDyingCheck();
        return any;
    }

    public void OnLeave(bool isDie)
    {
        foreach (var buff in buffs)
            buff.Leave(isDie);
    }

    /// <summary>By number: a newcomer at the end is still asked.</summary>
    public struct Walk(List<Buff>? buffs)
    {
        private int _next;

        public readonly Buff Current => buffs![_next - 1];
        public bool MoveNext() => buffs is not null && _next++ < buffs.Count;
        public readonly Walk GetEnumerator() => this;
    }
}
