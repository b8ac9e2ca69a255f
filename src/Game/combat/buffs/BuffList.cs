/// <summary>The buffs of one unit, in order of arrival; a better one takes the place of the one it replaces.</summary>
/// <remarks>Hooks add and remove buffs while the list is walked. How each walk copes is part of what players see; see the tests.</remarks>
public partial class BuffList(Unit unit)
{
    /// <summary>What a weapon or a skill keeps of its attack, whatever weakens it.</summary>
    public const float BuffCalcMinKeep = 0.05f;

    public readonly Unit unit = unit;
    public List<Buff> buffs = [];

    // Read before anything is prepared for a hook.
    public bool hasAttackOnEffect, hasAttackByEffect, hasDispelBuffEffect, hasForbidSkillEffect, hasForbidWeaponEffect,
        hasForbidMedicEffect, haForbidsMoveEffect, hasMedicOnEffect, hasMedicByEffect, hasDodgeEffect, hasKillEffect;

    // Seconds in which no new ones come after a dispel, by the way in which buffs are got.
    private readonly float[] _noBuffs = new float[4], _noDebuffs = new float[4];
    private readonly List<Buff> _dispelled = [];

    /// <summary>Weapons and skills of the unit listen.</summary>
    public event Action? onBuffChange;

    public void StartOnValid()
    {
        foreach (var buff in buffs)
            buff.Start();
        Recalc();
    }

    public void Update()
    {
        var isAnyGone = false;
        for (var i = buffs.Count - 1; i >= 0; i--)
        {
            // One buff may take others along.
            if (i >= buffs.Count || buffs[i] is var buff && !buff.Update())
                continue;
            BattleRecordDispatcher.BuffCancel(unit, buff, BuffCancelReason.TimeUp, true);
            buffs.Remove(buff);
            BuffManager.Drop(buff);
            isAnyGone = true;
        }
        if (isAnyGone)
            Recalc();

        for (var i = 0; i < _noBuffs.Length; i++)
        {
            _noBuffs[i] = Math.Max(0, _noBuffs[i] - GameTime.deltaTime);
            _noDebuffs[i] = Math.Max(0, _noDebuffs[i] - GameTime.deltaTime);
        }
    }

    /// <summary>The flags anew; then the listeners hear it at once.</summary>
    public void Recalc()
    {
        ClearFlags();
        foreach (var buff in buffs)
        {
            hasAttackOnEffect |= buff.attackOnEffect;
            hasAttackByEffect |= buff.attackByEffect;
            hasDispelBuffEffect |= buff.dispelBuffEffect;
            hasForbidSkillEffect |= buff.forbidSkillEffect;
            hasForbidWeaponEffect |= buff.forbidWeaponEffect;
            hasForbidMedicEffect |= buff.forbidMedicEffect;
            haForbidsMoveEffect |= buff.forbidMoveEffect;
            hasMedicOnEffect |= buff.medicOnEffect;
            hasMedicByEffect |= buff.medicByEffect;
            hasDodgeEffect |= buff.dodgeEffect;
            hasKillEffect |= buff.killEffect;
        }
        onBuffChange?.Invoke();
    }

    /// <summary>For another ship: what the last one was dispelled of does not count.</summary>
    public void Reinit()
    {
        Clear();
        Array.Clear(_noBuffs);
        Array.Clear(_noDebuffs);
    }

    /// <summary>The unit begins anew: nobody is told.</summary>
    public void Clear()
    {
        foreach (var buff in buffs.ToArray())
        {
            buff.Cancel(BuffCancelReason.Free);
            buff.Free(recycle: true);
        }
        buffs.Clear();
        ClearFlags();
    }

    // Giving, in this order, from Buff.CreateAndAdd… alone.

    /// <summary>False when one of the same kind is as good or better. One that is as good begins anew.</summary>
    public bool CanAddAndRefresh(string buffKeyName, float genericLevel, float inputDuration)
    {
        if (Of(buffKeyName) is not { multiple: false } other || other.genericLevel < genericLevel)
            return true;
        if (other.genericLevel > genericLevel)
            return false;
        if (inputDuration >= 0)
            other.duration = inputDuration;
        other.Refresh();
        return false;
    }

    public bool IsInDispelDisable(Buff buff) => !buff.dispelAvoid && CheckIsInDispelDisable(buff.buffGainType, buff.buffGetMode);

    public void Add(Buff buff)
    {
        if (Of(buff.buffKey) is { multiple: false } worse)
        {
            worse.Cancel(BuffCancelReason.NewOne);
            var place = buffs.IndexOf(worse);
            worse.Free(recycle: true);
            if (place < 0)
                buffs.Add(buff);
            else
                buffs[place] = buff;
        }
        else
            buffs.Add(buff);

        if (unit.state != UnitState.Valid)
            return;
        buff.Start();
        Recalc();
    }

    // From its unit, which everybody else asks.
    public Buff? Get(string name) => buffs.Find(b => b.buffName == name);
    public Buff? GetLike(string name) => buffs.Find(b => b.buffName.Contains(name, StringComparison.Ordinal));
    public bool Has(string name) => Get(name) is not null;

    public int GetCanDispelCount(BuffGainType buffGainType, BuffGetMode buffGetModeMask)
    {
        var count = 0;
        foreach (var buff in buffs)
            if (CanDispel(buff, buffGainType, buffGetModeMask))
                count++;
        return count;
    }

    public bool CheckIsInDispelDisable(BuffGainType buffGainType, BuffGetMode buffGetMode) =>
        SlotOf(buffGetMode) is var slot && slot >= 0 && TimersOf(buffGainType)[slot] > 0;

    public bool IsBuffDisable(BuffGetMode buffGetModeMask) => CheckIsInDispelDisable(BuffGainType.Buff, buffGetModeMask);
    public bool IsDebuffDisable(BuffGetMode buffGetModeMask) => CheckIsInDispelDisable(BuffGainType.Debuff, buffGetModeMask);

    public void Cancel(Buff buff)
    {
        if (buffs.Contains(buff))
            Remove(buff, BuffCancelReason.Cancel);
        Recalc();
    }

    public void Cancel(string buffName)
    {
        if (Get(buffName) is { } buff)
            Cancel(buff);
    }

    public void CancelWithType(string buffTypeName)
    {
        if (buffs.Find(b => b.buffTypeName == buffTypeName) is { } buff)
            Cancel(buff);
    }

    /// <summary>All whose name holds this one, or only the last of them. Nothing happens without one of exactly this name.</summary>
    public void CancelLike(string buffName, bool all)
    {
        if (!Has(buffName))
            return;
        foreach (var buff in buffs.Where(b => b.buffName.Contains(buffName, StringComparison.Ordinal)).Reverse().Take(all ? int.MaxValue : 1).ToArray())
            Remove(buff, BuffCancelReason.Cancel);
        Recalc();
    }

    /// <summary>Those it took away. The next dispel fills the same list.</summary>
    /// <param name="time">Seconds in which no new one of the first kind in the mask comes.</param>
    public List<Buff> Dispel(BuffGainType buffGainType, BuffGetMode buffGetModeMask, float time)
    {
        _dispelled.Clear();
        for (var i = buffs.Count - 1; i >= 0; i--)
            if (CanDispel(buffs[i], buffGainType, buffGetModeMask))
                _dispelled.Add(buffs[i]);
        foreach (var buff in _dispelled.ToArray())
            Remove(buff, BuffCancelReason.Dispel);

        if (time > 0 && SlotOf(buffGetModeMask) is var slot && slot >= 0)
            TimersOf(buffGainType)[slot] = Math.Max(TimersOf(buffGainType)[slot], time);
        if (_dispelled.Count > 0)
            Recalc();
        return _dispelled;
    }

    public void OnCalcWeaponAttackInfo(AttackInfo info, Weapon weapon, ref bool resetCD)
    {
        for (var i = 0; i < buffs.Count; i++)
            buffs[i].OnCalcWeaponAttackInfo(info, weapon, ref resetCD);
        KeepSome(info);
    }

    public void OnCalcSkillAttackInfo(AttackInfo info, Skill skill)
    {
        foreach (var buff in buffs)
            buff.OnCalcSkillAttackInfo(info, skill);
        KeepSome(info);
    }

    public void OnCalcSkillMedicInfo(MedicInfo info, Skill skill)
    {
        foreach (var buff in buffs)
            buff.OnCalcSkillMedicInfo(info, skill);
        if (info.infoOrign is not { } loaded)
            return;
        info.unitMedic = Math.Max(info.unitMedic, (int)(loaded.unitMedic * BuffCalcMinKeep));
        info.shieldMedic = Math.Max(info.shieldMedic, (int)(loaded.shieldMedic * BuffCalcMinKeep));
    }

    public string Debug(char split)
    {
        var text = $"BuffList({buffs.Count}) : hasAttackOnEffect = {hasAttackOnEffect},hasAttackByEffect={hasAttackByEffect},"
            + $"disableDebuff={{{string.Join(",", _noDebuffs)}}},disableBuff={{{string.Join(",", _noBuffs)}}}{split}";
        return (text + string.Concat(buffs.Select(b => b.Debug() + split))).Trim(split);
    }

    private static void KeepSome(AttackInfo info) =>
        info.attack = Math.Max(info.attack, info.infoOrign is { } loaded ? (int)(loaded.attack * BuffCalcMinKeep) : 1);

    private Buff? Of(string key)
    {
        foreach (var buff in buffs)
            if (buff.buffKey == key)
                return buff;
        return null;
    }

    private void Remove(Buff buff, BuffCancelReason reason)
    {
        buff.Cancel(reason);
        BattleRecordDispatcher.BuffCancel(unit, buff, reason, true);
        buffs.Remove(buff);
        buff.Free(recycle: true);
    }

    private static bool CanDispel(Buff buff, BuffGainType gain, BuffGetMode modes) =>
        !buff.dispelAvoid && buff.buffGainType == gain && (buff.buffGetMode & modes) != 0;

    private float[] TimersOf(BuffGainType gain) => gain == BuffGainType.Debuff ? _noDebuffs : _noBuffs;

    /// <summary>That of the lowest kind in the mask.</summary>
    private static int SlotOf(BuffGetMode modes) => ((int)modes & 15) == 0 ? -1 : System.Numerics.BitOperations.TrailingZeroCount((int)modes & 15);

    private void ClearFlags() =>
        hasAttackOnEffect = hasAttackByEffect = hasDispelBuffEffect = hasForbidSkillEffect = hasForbidWeaponEffect = hasForbidMedicEffect =
            haForbidsMoveEffect = hasMedicOnEffect = hasMedicByEffect = hasDodgeEffect = hasKillEffect = false;
}
