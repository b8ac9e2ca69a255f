/// <summary>By how many percent an attack hurts each <see cref="DefenceType"/> more or less.</summary>
public class AntiList
{
    private readonly float[] _percents = new float[Enum.GetValues<DefenceType>().Length];

    public float this[DefenceType type]
    {
        get => _percents[(int)type];
        set => _percents[(int)type] = value;
    }
}

/// <summary>The numbers of an attack. Weapons and skills keep three: as loaded, with their buffs, and a scratch copy for one hit.</summary>
public class AttackInfo(IDamageSource? damageSource)
{
    public const float DSC = 0.5f;
    public const float DSC_DELAY = 0.15f;
    public const int InfoType_Orign = 0;
    public const int InfoType_Buffed = 1;
    public const int InfoType_Effect = 2;

    public DamageType damageType;
    public AntiList antiList = new();
    public int attack;
    public int armorPenetration, defencePenetration, resistancePenetration, critProb;
    public float critAttackAddPercent;

    /// <summary>Worked out of the four above by <see cref="CalcF"/>, then again at each hit.</summary>
    public float fArmorPenetration, fDefencePenetration, fResistancePenetration, fCritProb;

    public float aoeRadius;
    public UnitType ignoreUnitType;
    public AttackInfo? infoAE, infoOrign, infoBuffed;
    public int infoType;
    public bool armorIgnore, shieldIgnore, dodgeIgnore, shieldAbsorptivityIgnore;
    public float dodgeMissile, accuracy;
    public bool isMissile;
    public float force;
    public Vector2 positionDest;
    public Part? srcPart;
    public Skill? srcSkill;
    public Buff? srcBuff;

    /// <summary>Without them no buff hears of the hit: not the attacker's (On), nor those of the one hit (By), armour and invulnerability included.</summary>
    public bool triggerAttackOnEffect = true, triggerAttackByEffect = true;

    public IDamageSource? damageSource = damageSource;

    public bool IsIgnore(UnitType type) => (ignoreUnitType & type) != 0;
    public bool IsIgnore(Unit unit) => IsIgnore(unit.unitType);

    /// <summary>For weapons: this one is the loaded one.</summary>
    public AttackInfo GenInfoWithTypeOrgin() => this;

    /// <summary>For skills: this one is the buffed one.</summary>
    public AttackInfo GenInfoWithTypeBuffed() => this;

    /// <summary>For buffs that strike by themselves: no buffed one.</summary>
    public AttackInfo GenEffectInfoWithTypeOrgin() => this;

    public AttackInfo DisableAttackEffect() => this;

    /// <summary>With a scratch copy of its own, so that a buff can strike back in the middle of a hit.</summary>
    public AttackInfo Copy() => (AttackInfo)MemberwiseClone();

    public void MiniCopyTo(AttackInfo dst) { }
    public void CalcF() { }
    public int GetAttackDamage(TargetPick pick, out bool crit, int resistance)
    {
        crit = false;
        return 0;
    }

    /// <summary>One hit from beginning to end. Called by <see cref="TargetPick.TakeAttack(AttackInfo, Unit)"/>, which all others call.</summary>
    public void AttackOn(TargetPick pick, Vector3 attackFromPos, Unit? fromUnit) { }
}
