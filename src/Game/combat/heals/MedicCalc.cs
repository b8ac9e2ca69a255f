/// <summary>What a hull or a shield makes of a heal. Called by their TakeMedic.</summary>
public static class MedicCalc
{
    public static int MedicOnUnit(Unit unit, Vector3 medicFromPos, MedicInfo info, Unit? caster, bool crit, int medicHp, bool enableExtraMedic, IMedicSource? medicSource)
    {
        var amount = enableExtraMedic ? medicHp : WithBonuses(info, medicHp, unit.extraMedicAddBuffed, unit.extraMedicAddPercentBuffed, unit.extraMedicAddDpsBuffed);
        unit.OnMedicBy(caster, medicFromPos, info, crit, medicHp, ref amount, medicSource);
        unit.OnFinalMedicBy(caster, medicFromPos, info, crit, medicHp, amount, medicSource);
        return amount;
    }

    public static int MedicOnShield(Unit unit, Shield shield, Vector3 medicFromPos, MedicInfo info, Unit? caster, bool crit, int medicHp, bool enableExtraMedic, IMedicSource? medicSource)
    {
        var amount = enableExtraMedic ? medicHp : WithBonuses(info, medicHp, shield.extraMedicAddBuffed, shield.extraMedicAddPercentBuffed, shield.extraMedicAddDpsBuffed);
        unit.OnShieldMedicBy(caster, medicFromPos, info, crit, medicHp, ref amount, medicSource);
        return amount;
    }

    /// <summary>Of the one who is healed.</summary>
    private static int WithBonuses(MedicInfo info, int medicHp, int add, float percent, int perSecond) =>
        medicHp + add + (int)(percent * 0.01 * medicHp) + info.DPS2DPH(perSecond);
}
