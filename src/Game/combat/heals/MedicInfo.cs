/// <summary>Again and again while the skill is cast, or once.</summary>
public enum MedicType
{
    /// <summary>
    /// The amounts count per tick of dsc seconds: 10 with a dsc of 0.5 heals 20 a second during the
    /// cast.
    /// </summary>
    DPC,
    OneTime,
    _None,
}

/// <summary>The numbers of a heal, in three copies like those of an attack.</summary>
public class MedicInfo(IMedicSource? medicSource)
{
    public const float DEFAULT_DSC = 0.5f;
    public const int InfoType_Orign = 0;
    public const int InfoType_Buffed = 1;
    public const int InfoType_Effect = 2;

    public MedicType medicType = MedicType.OneTime;
    public float dsc = DEFAULT_DSC, cooldown, duration;
    public int unitMedic, shieldMedic;

    /// <summary>Reads the wrong way round, and must: the receiver's bonuses join when it is false.</summary>
    public bool extraMedic = true;

    /// <summary>
    /// Worked out by CalcDPS from the amounts and times; MedicOn heals by unitMedic and shieldMedic
    /// alone.
    /// </summary>
    public int unitMedicDps, shieldMedicDps, unitMedicPerSecCasting, shieldMedicPerSecCasting;
    public float medicDistance, medicRadius;
    /// <summary>
    /// Link gives all members of a set the same three references, so each can reach the others.
    /// infoBuffed stays null in a set made by GenEffectInfoWithTypeOrgin.
    /// </summary>
    public MedicInfo? infoEffect, infoOrign, infoBuffed;
    public int infoType;
    public string medicEffect = "";
    public Unit? target;
    public Vector2 targetPosition;
    public Part? srcPart;
    public Skill? srcSkill;
    public Buff? srcBuff;
    public IMedicSource? medicSource = medicSource;
    /// <summary>
    /// The first lets the healer's buffs change the numbers, the second those of the one healed;
    /// AskBuffs reads both.
    /// </summary>
    public bool triggerMedicOnEffect = true, triggerMedicByEffect = true;

    /// <summary>After filling one by hand.</summary>
    public void FinishLoad()
    {
        GenInfoWithTypeBuffed();
        CalcDPS();
    }

    /// <summary>For skills: this one is the buffed one.</summary>
    public MedicInfo GenInfoWithTypeBuffed()
    {
        infoType = InfoType_Buffed;
        // The copies are taken before Link runs, so later changes to this one's numbers leave
        // infoOrign as it was.
        return Link(Alike(InfoType_Orign), this, Alike(InfoType_Effect));
    }

    /// <summary>For buffs that heal by themselves: no buffed one.</summary>
    public MedicInfo GenEffectInfoWithTypeOrgin()
    {
        infoType = InfoType_Orign;
        return Link(this, null, Alike(InfoType_Effect));
    }

    public MedicInfo DisableMedicEffect()
    {
        // With both off AskBuffs returns this object itself, and the heal goes out with its
        // numbers unchanged.
        triggerMedicOnEffect = triggerMedicByEffect = false;
        return this;
    }

    /// <summary>
    /// Shallow: the copy shares target, source and linked infos with this one until they are set
    /// anew.
    /// </summary>
    public MedicInfo Copy() => (MedicInfo)MemberwiseClone();

    /// <summary>What buffs may change.</summary>
    public void MiniCopyTo(MedicInfo dst)
    {
        // Only these six are written; times, type and flags in dst keep the values they had.
        dst.unitMedic = unitMedic;
        dst.unitMedicDps = unitMedicDps;
        dst.unitMedicPerSecCasting = unitMedicPerSecCasting;
        dst.shieldMedic = shieldMedic;
        dst.shieldMedicDps = shieldMedicDps;
        dst.shieldMedicPerSecCasting = shieldMedicPerSecCasting;
    }

    /// <summary>What one hit is worth in a second, pauses between two casts included.</summary>
    public int DPH2DPS(int dph) => medicType switch
    {
        MedicType.OneTime => (int)(cooldown > 0 ? dph / cooldown : dph),
        MedicType.DPC => (int)(cooldown > 0 && duration > 0 ? duration * (dph / dsc) / (cooldown + duration) : dph / dsc),
        _ => 0,
    };

    /// <summary>
    /// Turns a bonus per second into one per hit, as MedicCalc needs it. DPC with dsc 0.5, duration
    /// 4, cooldown 6 and dps 10: 10 * 0.5 * 10 / 4 = 12.5, cut to 12.
    /// </summary>
    public int DPS2DPH(int dps) => medicType switch
    {
        MedicType.OneTime => (int)(cooldown > 0 ? dps * cooldown : dps),
        MedicType.DPC => (int)(cooldown > 0 && duration > 0 ? (cooldown + duration) * dsc * dps / duration : dsc * dps),
        _ => 0,
    };

    /// <summary>
    /// Dps counts the pauses, PerSecCasting does not: DPC with unitMedic 10, dsc 0.5, duration 4
    /// and cooldown 6 gives 8 and 20. For DPC dsc has to be above zero, as it divides.
    /// </summary>
    public void CalcDPS()
    {
        if (unitMedic > 0)
            unitMedicDps = DPH2DPS(unitMedic);
        if (shieldMedic > 0)
            shieldMedicDps = DPH2DPS(shieldMedic);
        (unitMedicPerSecCasting, shieldMedicPerSecCasting) = medicType == MedicType.DPC ? ((int)(unitMedic / dsc), (int)(shieldMedic / dsc)) : (0, 0);
    }

    public string Debug() => FormattableString.Invariant(
        $"MedicInfo: unitMedic={unitMedic} ,shieldMedic{shieldMedic} ,medicType={medicType} ,cooldown={cooldown} ,duration={duration}");

    /// <summary>The one way to heal: the shield first, then the hull, each with buffs and record.</summary>
    public void MedicOn(Unit targetUnit, Vector3 medicFromPos, Unit? fromUnit, bool showTextPop = true)
    {
        if (targetUnit == null || !targetUnit.isAlive || targetUnit.specialStateIgnore || targetUnit.isForbidMedic)
            return;

        var info = AskBuffs(targetUnit, medicFromPos, fromUnit);
        // Tested after the buffs, which may have brought both amounts below 1.
        if (info is { unitMedic: < 1, shieldMedic: < 1 })
        {
            var buffs = fromUnit == null ? "" : string.Concat(fromUnit.GetBuffList().Select(b => b.buffName + ","));
            VaelLog.Error($"info.unitMedic <= 0 && info.shieldMedic <= 0 && info.armorMedic <= 0, orgin={Debug()},{buffs}");
            return;
        }

        // The amount is still 0 here; each "with" below makes a copy with its own, so shield and
        // hull get separate heals.
        var heal = new Heal(fromUnit, medicFromPos, info, medicSource) { extraMedic = info.extraMedic, showTextPop = showTextPop };
        // Without a shield this share is lost; it does not pass to the hull.
        if (info.shieldMedic > 0 && targetUnit.shield != null)
            targetUnit.shield.TakeMedic(heal with { amount = info.shieldMedic });
        if (info.unitMedic > 0)
            targetUnit.TakeMedic(heal with { amount = info.unitMedic });
    }

    /// <summary>The numbers of this very heal, as the buffs of both sides leave them.</summary>
    private MedicInfo AskBuffs(Unit targetUnit, Vector3 medicFromPos, Unit? fromUnit)
    {
        // A heal may land after its caster has died; then the caster's buffs have no say.
        var healer = triggerMedicOnEffect && fromUnit != null && fromUnit.isAlive && fromUnit.buffList.hasMedicOnEffect ? fromUnit.buffList : null;
        var healed = triggerMedicByEffect && targetUnit.buffList.hasMedicByEffect ? targetUnit.buffList : null;
        if (healer is null && healed is null)
            return this;

        // Made at first need and used again by later heals, so its numbers hold only until the
        // next one.
        var info = infoEffect ??= Alike(InfoType_Effect);
        // Starts over from the plain numbers. Otherwise a buff of a fifth would make 120 of 100,
        // then 144 at the next heal.
        MiniCopyTo(info);
        // The healer's buffs go first, and those of the healed then work on the numbers they
        // leave.
        if (healer is not null)
            foreach (var buff in healer.buffs)
                buff.OnMedicStartOn(targetUnit, medicFromPos, this, info, medicSource);
        if (healed is not null)
            foreach (var buff in healed.By(this))
                buff.OnMedicStartBy(fromUnit, medicFromPos, this, info, medicSource);
        return info;
    }

    private MedicInfo Alike(int type)
    {
        var copy = Copy();
        // The links came along with the copy and would point into the old set; Link fills them in
        // where a set is made.
        copy.infoType = type;
        copy.infoOrign = null;
        copy.infoBuffed = null;
        copy.infoEffect = null;
        return copy;
    }

    private MedicInfo Link(MedicInfo orign, MedicInfo? buffed, MedicInfo effect)
    {
        Know(orign);
        Know(effect);
        if (buffed is not null)
            Know(buffed);
        return this;

        void Know(MedicInfo info) => (info.infoOrign, info.infoBuffed, info.infoEffect) = (orign, buffed, effect);
    }
}
