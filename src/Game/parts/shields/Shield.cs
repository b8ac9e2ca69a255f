/// <summary>The shield around a unit. What it cannot hold goes on to the hull.</summary>
[UpdateOrder(BattleOrder.Shield)]
public class Shield : EngineComponent
{
    public bool useInputColor, useFactionColor;
    public Color color;
    public int curHp, hp, defence, rps;
    public int defenceBuffAdd, rpsBuffAdd;
    public int extraMedicAdd, extraMedicAddBuffAdd, extraMedicAddDps, extraMedicAddDpsBuffAdd;
    public float extraMedicAddPercent, extraMedicAddPercentBuffAdd;
    public ResistanceList resistanceList = new();
    public float shieldRadiusX, shieldRadiusY, shieldOffsetX, shieldOffsetY;
    public string modelName = "";
    public Unit? unit;

    public int defenceBuffed => defence + defenceBuffAdd;
    public int rpsBuffed => rps + rpsBuffAdd;
    public int extraMedicAddBuffed => extraMedicAdd + extraMedicAddBuffAdd;
    public int extraMedicAddDpsBuffed => extraMedicAddDps + extraMedicAddDpsBuffAdd;
    public float extraMedicAddPercentBuffed => extraMedicAddPercent + extraMedicAddPercentBuffAdd;

    // Whoever makes a shield calls Init: without it the shield hangs loose and takes no hit.
    public static Shield? CreateShield() => CreateShield("", Color.clear);
    public static Shield? CreateShield(string modelName, Color color) => null;
    public virtual void Init(Unit unit) { }
    public virtual void Reinit() { }
    public virtual void Free() { }

    // Skills and buffs.
    public virtual void Open() { }
    public virtual void OpenInTime(float duration) { }
    public virtual void Close(bool showAnim = true) { }

    // Controllers, while the ship jumps: the shield stays open, but nothing can hit it.
    public virtual void Active(bool showAnim = true, bool forceCloseFirst = false) { }
    public virtual void Deactive(bool showAnim = true) { }

    public virtual void Invincible(bool yes) { }
    public virtual void Recalc() { }

    /// <summary>Open and not empty: it takes the hit before the hull.</summary>
    public virtual bool IsWork() => false;

    public virtual bool IsWorkAndActive() => false;

    /// <summary>From <see cref="AttackInfo.AttackOn"/> alone. Returns what goes through to the hull.</summary>
    public virtual int TakeDamage(Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool crit, int damage, IDamageSource? damageSource) => 0;

    public virtual void TakeMedic(Unit? caster, Vector3 medicFromPos, MedicInfo info, bool crit, int medicHp, bool enableExtraMedic, bool showTextPop, IMedicSource? medicSource) { }
    public virtual void Broken(Vector3 attackPos, Unit? attacker = null, IDamageSource? damageSource = null) { }
}
