/// <summary>
/// The numbers of an attack. Weapons and skills keep three: as loaded, with their buffs, and a scratch copy for one hit. Each of the
/// three knows the others; the modifiers against classes of hulls are the same object for all.
/// </summary>
public partial class AttackInfo(IDamageSource? damageSource)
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

    /// <summary>What a critical hit adds, in percent.</summary>
    public float critAttackAddPercent;

    /// <summary>Worked out of the four above by <see cref="CalcF"/>, then again at each hit.</summary>
    public float fArmorPenetration, fDefencePenetration, fResistancePenetration, fCritProb;

    public float aoeRadius;
    public UnitType ignoreUnitType;
    public AttackInfo? infoAE, infoOrign, infoBuffed;
    public int infoType;
    public bool armorIgnore, shieldIgnore, dodgeIgnore, shieldAbsorptivityIgnore;

    /// <summary>Of a missile: its chance to dodge whoever shoots at it, in percent.</summary>
    public float dodgeMissile;

    /// <summary>Taken off every chance to dodge.</summary>
    public float accuracy;

    public bool isMissile;
    public float force;
    public Vector2 positionDest;
    public Part? srcPart;
    public Skill? srcSkill;
    public Buff? srcBuff;

    /// <summary>Without them no buff hears of the hit: not the attacker's (On), nor those of the one hit (By), armour and invulnerability included.</summary>
    public bool triggerAttackOnEffect = true, triggerAttackByEffect = true;

    public IDamageSource? damageSource = damageSource;

    /// <summary>Raw values count anew at each hit, because buffs change them.</summary>
    private bool _derived;

    /// <summary>Whether an attack that goes this way meets the unit from behind.</summary>
    public static bool IsAttackBack(Vector3 attackDir, Unit dstUnit) => Vector3.Dot(attackDir, dstUnit.faceDir) > 0.17;

    public bool IsIgnore(UnitType type) => (ignoreUnitType & type) != 0;
    public bool IsIgnore(Unit unit) => IsIgnore(unit.unitType);

    /// <summary>For weapons: this one is the loaded one.</summary>
    public AttackInfo GenInfoWithTypeOrgin()
    {
        infoType = InfoType_Orign;
        return Link(this, Alike(InfoType_Buffed), Alike(InfoType_Effect));
    }

    /// <summary>For skills: this one is the buffed one.</summary>
    public AttackInfo GenInfoWithTypeBuffed()
    {
        infoType = InfoType_Buffed;
        return Link(Alike(InfoType_Orign), this, Alike(InfoType_Effect));
    }

    /// <summary>For buffs that strike by themselves: no buffed one.</summary>
    public AttackInfo GenEffectInfoWithTypeOrgin()
    {
        infoType = InfoType_Orign;
        return Link(this, null, Alike(InfoType_Effect));
    }

    public AttackInfo DisableAttackEffect()
    {
        triggerAttackOnEffect = triggerAttackByEffect = false;
        return this;
    }

    /// <summary>With a scratch copy of its own, so that a buff can strike back in the middle of a hit.</summary>
    public AttackInfo Copy()
    {
        var copy = Alike(InfoType_Orign);
        copy.infoOrign = this;
        return copy;
    }

    /// <summary>What buffs may change.</summary>
    public void MiniCopyTo(AttackInfo dst)
    {
        dst.attack = attack;
        dst.critProb = critProb;
        dst.critAttackAddPercent = critAttackAddPercent;
        dst.aoeRadius = aoeRadius;
        dst.armorPenetration = armorPenetration;
        dst.defencePenetration = defencePenetration;
        dst.resistancePenetration = resistancePenetration;
        dst.fArmorPenetration = fArmorPenetration;
        dst.fDefencePenetration = fDefencePenetration;
        dst.fResistancePenetration = fResistancePenetration;
        dst.fCritProb = fCritProb;
        dst.triggerAttackOnEffect = triggerAttackOnEffect;
        dst.triggerAttackByEffect = triggerAttackByEffect;
        dst.ignoreUnitType = ignoreUnitType;
        dst.dodgeIgnore = dodgeIgnore;
        dst.shieldIgnore = shieldIgnore;
        dst.armorIgnore = armorIgnore;
        dst.shieldAbsorptivityIgnore = shieldAbsorptivityIgnore;
    }

    /// <summary>Chances and shares out of the raw values, from now on at each hit again.</summary>
    public void CalcF()
    {
        fCritProb = Math.Min(critProb / (float)(critProb + AttackCalc.CritProbFactor) * 100, AttackCalc.CritProbPercentMaxLimit);
        fArmorPenetration = Share(armorPenetration);
        fDefencePenetration = Share(defencePenetration);
        fResistancePenetration = Share(resistancePenetration);
        _derived = true;

        static float Share(int penetration) => penetration < 1 ? 0 : penetration / (float)(penetration + AttackCalc.PenetrationFactor);
    }

    private AttackInfo Alike(int type)
    {
        var copy = (AttackInfo)MemberwiseClone();
        copy.infoType = type;
        copy.infoOrign = null;
        copy.infoBuffed = null;
        copy.infoAE = null;
        return copy;
    }

    private AttackInfo Link(AttackInfo orign, AttackInfo? buffed, AttackInfo effect)
    {
        Know(orign);
        Know(effect);
        if (buffed is not null)
            Know(buffed);
        return this;

        void Know(AttackInfo info) => (info.infoOrign, info.infoBuffed, info.infoAE) = (orign, buffed, effect);
    }
}
