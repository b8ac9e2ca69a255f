/// <summary>Again and again while the skill is cast, or once.</summary>
public enum MedicType
{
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

    public int unitMedicDps, shieldMedicDps, unitMedicPerSecCasting, shieldMedicPerSecCasting;
    public float medicDistance, medicRadius;
    public MedicInfo? infoEffect, infoOrign, infoBuffed;
    public int infoType;
    public string medicEffect = "";
    public Unit? target;
    public Vector2 targetPosition;
    public Part? srcPart;
    public Skill? srcSkill;
    public Buff? srcBuff;
    public IMedicSource? medicSource = medicSource;
    public bool triggerMedicOnEffect = true, triggerMedicByEffect = true;

    /// <summary>After filling one by hand.</summary>
    public void FinishLoad() { }

    public MedicInfo GenInfoWithTypeBuffed() => this;
    public MedicInfo GenEffectInfoWithTypeOrgin() => this;
    public MedicInfo DisableMedicEffect() => this;
    public MedicInfo Copy() => (MedicInfo)MemberwiseClone();
    public void MiniCopyTo(MedicInfo dst) { }
    public int DPH2DPS(int dph) => 0;
    public int DPS2DPH(int dps) => 0;
    public void CalcDPS() { }
    public string Debug() => "";

    /// <summary>The one way to heal: the shield first, then the hull, each with buffs and record.</summary>
    public void MedicOn(Unit targetUnit, Vector3 medicFromPos, Unit? fromUnit, bool showTextPop = true) { }
}
