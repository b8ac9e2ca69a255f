/// <summary>What can happen in a battle.</summary>
public enum BattleRecordType
{
    DamageUnit, DamageUnitImmune, DamageUnitZero, DamageUnitDeflect, DamageUnitDodge, DamageUnitDodgeLarge,
    DamageShield, DamageShieldAbsorb, DamageShieldImmune, DamageShieldZero, MissileDie, MissileDodge,
    MedicUnit, MedicShield, UnitRecover, ForbidSkill, ForbidWeapon, ForbidMove, ForbidMedic,
    BuffAdd, BuffCancel, BuffDispel, SkillCast, SkillPrepare, ShieldBroken,
    UnitCreate, UnitLeave, UnitValid, UnitFree, UnitWreckage,
    CardPointAdd, CardPointReduce, CardPointRecover, UserDefine,
}

/// <summary>
/// Tells that something happened, after it has. Whatever is seen or counted comes from these; nothing that is decided does.
/// A record is used again as soon as all have heard it: read it at once, its pick and infos too. Scripts may keep theirs.
/// </summary>
public class BattleRecordMessage(BattleRecordType recordType) : IVaelMessage, IReused
{
    public const string MessageName = "BattleRecord";

    public BattleRecordMessage() : this(default) { }

    public BattleRecordType recordType = recordType;
    public string? userDefineName;
    public bool goodOrBad, special;
    public Unit? targetUnit, srcUnit;
    public Shield? targetShield;
    public Bullet? targetMissile;
    public Vector3 srcPosition;

    /// <summary>Seconds of a ban or buff.</summary>
    public float effectTime;

    public TargetPick? targetPick;
    public AttackInfo? attackInfo;
    public MedicInfo? medicInfo;

    /// <summary>What was done.</summary>
    public int value;

    public float valueFloat;

    /// <summary>What it would have been without dodge, shield or immunity.</summary>
    public int valueRaw;

    public bool crit, overflow;
    public IDamageSource? damageSource;
    public IMedicSource? medicSource;
    public List<Buff>? buffList;
    public Buff? buff;
    public List<Skill>? skillList;
    public Skill? skill;
    public bool showPopText = true;
    public int dataInt;
    public string? dataStr;

    public string name { get; set; } = MessageName;
    public string? type { get => recordType.ToString(); set { } }
    public object? body { get => this; set { } }

    public override string ToString() => $"{name}: {type}";

    internal bool isKept { get; private set; }

    public void Keep()
    {
        isKept = true;
        // The shot fills its pick again, and lists go back to whoever lent them.
        if (targetPick is { } pick)
            (targetPick = new TargetPick()).CopyFrom(pick);
        buffList = buffList?.ToList();
        skillList = skillList?.ToList();
    }

    /// <summary>Nothing of the last event may shine through in the next one.</summary>
    internal void Clear()
    {
        userDefineName = null;
        goodOrBad = false;
        special = false;
        targetUnit = null;
        srcUnit = null;
        targetShield = null;
        targetMissile = null;
        srcPosition = default;
        effectTime = 0;
        targetPick = null;
        attackInfo = null;
        medicInfo = null;
        value = 0;
        valueFloat = 0;
        valueRaw = 0;
        crit = false;
        overflow = false;
        damageSource = null;
        medicSource = null;
        buffList = null;
        buff = null;
        skillList = null;
        skill = null;
        showPopText = true;
        dataInt = 0;
        dataStr = null;
    }
}
