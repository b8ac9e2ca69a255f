/// <summary>What a unit can do and stand, as its parts, its heroes and its buffs make it.</summary>
public partial class Unit
{
    public int curHp, hp, hpRps, hpRecover;

    /// <summary>What is left of the hull: 1 for all of it.</summary>
    internal float hullShare => (float)curHp / hp;

    public int defence;
    public float dodge, dodgeLarge;
    public ResistanceList resistanceList = new();
    public int extraMedicAdd, extraMedicAddDps;
    public float extraMedicAddPercent;
    public UnitStatPointInfo? statPoint;
    public int[] summaryAttr = new int[(int)UnitSummaryAttrType._Count];

    // Written by buffs: added at the start, taken away at the end, by the same buff and the same amount.
    public int defenceBuffAdd, hpRpsBuffAdd, extraMedicAddBuffAdd, extraMedicAddDpsBuffAdd;
    public float extraMedicAddPercentBuffAdd, dodgeBuffAdd, dodgeLargeBuffAdd;

    public int defenceBuffed => defence + defenceBuffAdd;
    public int hpRpsBuffed => hpRps + hpRpsBuffAdd;
    public int extraMedicAddBuffed => extraMedicAdd + extraMedicAddBuffAdd;
    public int extraMedicAddDpsBuffed => extraMedicAddDps + extraMedicAddDpsBuffAdd;
    public float extraMedicAddPercentBuffed => extraMedicAddPercent + extraMedicAddPercentBuffAdd;
    public float dodgeBuffed => Math.Min(dodge + dodgeBuffAdd, AttackCalc.UnitDodgeMaxLimit);
    public float dodgeLargeBuffed => Math.Min(dodgeLarge + dodgeLargeBuffAdd, AttackCalc.UnitDodgeLargeMaxLimit);
}
