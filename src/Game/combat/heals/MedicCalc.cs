/// <summary>What a hull or a shield makes of a heal. Called by their TakeMedic.</summary>
public static class MedicCalc
{
    public static int MedicOnUnit(Unit unit, Vector3 medicFromPos, MedicInfo info, Unit? caster, bool crit, int medicHp, bool enableExtraMedic, IMedicSource? medicSource) => 0;
    public static int MedicOnShield(Unit unit, Shield shield, Vector3 medicFromPos, MedicInfo info, Unit? caster, bool crit, int medicHp, bool enableExtraMedic, IMedicSource? medicSource) => 0;
}
