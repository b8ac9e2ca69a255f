/// <summary>What a hull or a shield makes of a heal. Called by their TakeMedic.</summary>
public static class MedicCalc
{
    public static int MedicOnUnit(Unit unit, in Heal heal)
    {
        var amount = WithBonuses(heal, unit.extraMedicAddBuffed, unit.extraMedicAddPercentBuffed, unit.extraMedicAddDpsBuffed);
        return unit.MedicAfterBuffs(heal, amount);
    }

    public static int MedicOnShield(Unit unit, Shield shield, in Heal heal)
    {
        var amount = WithBonuses(heal, shield.extraMedicAddBuffed, shield.extraMedicAddPercentBuffed, shield.extraMedicAddDpsBuffed);
        return unit.ShieldMedicAfterBuffs(heal, amount);
    }

    /// <summary>Of the one who is healed.</summary>
    private static int WithBonuses(in Heal heal, int add, float percent, int perSecond) =>
        heal.extraMedic ? heal.amount : heal.amount + add + (int)(percent * 0.01 * heal.amount) + heal.info.DPS2DPH(perSecond);
}
