using System.Xml.Serialization;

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
    [XmlIgnore] public string modelName = "";
    [XmlIgnore] public Unit? unit;

    private const float RecoverCycle = 0.5f;

    private Collider2D? _collider;
    private bool _isOpen, _isInvincible, _isHittable = true;
    private float _repairTimer, _timeLeft;

    /// <summary>It can be hit; off while the ship jumps.</summary>
    protected bool isActive { get; private set; }

    public int defenceBuffed => defence + defenceBuffAdd;
    public int rpsBuffed => rps + rpsBuffAdd;
    public int extraMedicAddBuffed => extraMedicAdd + extraMedicAddBuffAdd;
    public int extraMedicAddDpsBuffed => extraMedicAddDps + extraMedicAddDpsBuffAdd;
    public float extraMedicAddPercentBuffed => extraMedicAddPercent + extraMedicAddPercentBuffAdd;

    private bool canBeTouched => unit != null && GameState.isInBattle && _isOpen;

    // Whoever makes a shield calls Init: without it the shield hangs loose and takes no hit.
    public static Shield? CreateShield() => CreateShield("", Color.clear);

    /// <param name="modelName">Empty for the usual one, which has a name nevertheless.</param>
    public static Shield? CreateShield(string modelName, Color color)
    {
        modelName = NameOf(modelName);
        if (InfoModel.LoadModelType(modelName) is not SceneObject template || template.Get<Shield>() is null)
        {
            EngineLog.Error($"Load Skill/Shield fail: {modelName}");
            return null;
        }

        var made = template.Copy();
        made.name = "Shield";
        var shield = made.Get<Shield>()!;
        shield.modelName = modelName;
        if (color.a > 0)
            shield.color = color;
        return shield;
    }

    internal static string NameOf(string modelName) => modelName == "" ? "Shield/Shield" : modelName;

    public override void Awake() => _collider = Get<Collider2D>();

    /// <summary>Around the hull, whatever the scale of that is.</summary>
    public virtual void Init(Unit unit)
    {
        this.unit = unit;
        transform.SetParent(null);
        transform.localScale = new Vector3(2 * shieldRadiusX);
        transform.angle = unit.rotateZ;
        transform.position = unit.position + new Vector2(shieldOffsetX, shieldOffsetY).Turned(unit.rotateZ).WithDepth(0);
        transform.SetParent(unit.transform);
        sceneObject.tag = Const.Tag_Shield;
        sceneObject.layer = LayerManager.GetLayer(unit).shieldLayer;
        Reinit();
    }

    public virtual void Reinit()
    {
        _isInvincible = false;
        _repairTimer = 0;
        _timeLeft = 0;
        isActive = true;
        defenceBuffAdd = 0;
        rpsBuffAdd = 0;
        extraMedicAddBuffAdd = 0;
        extraMedicAddDpsBuffAdd = 0;
        extraMedicAddPercentBuffAdd = 0;
        Close(showAnim: false);
        sceneObject.isActive = hp != 0;
    }

    public virtual void Free() => Close(showAnim: false);

    // Skills and buffs.
    public virtual void Open()
    {
        _isOpen = true;
        _repairTimer = RecoverCycle;
        curHp = hp;
        Active();
        ZTAudioPlayer.PlayBattle("EffectShieldOpen");
    }

    public virtual void OpenInTime(float duration)
    {
        _timeLeft = duration;
        Open();
    }

    public virtual void Close(bool showAnim = true)
    {
        curHp = 0;
        _isOpen = false;
        Deactive(showAnim);
    }

    // Controllers, while the ship jumps: the shield stays open, but nothing can hit it.
    public virtual void Active(bool showAnim = true, bool forceCloseFirst = false) => SetActive(true);
    public virtual void Deactive(bool showAnim = true) => SetActive(false);

    // For editors, where no ship has to raise it and nothing hits it.
    public virtual void EditMode_Show(bool showAnim)
    {
        sceneObject.isActive = true;
        EditMode_Active(false, false);
    }

    public virtual void EditMode_Hide() => sceneObject.isActive = false;
    public virtual void EditMode_Active(bool showAnim, bool forceCloseFirst) { }
    public virtual void EditMode_Deactive(bool showAnim) { }

    public virtual void Invincible(bool yes) => _isInvincible = yes;
    public virtual void Recalc() { }

    /// <summary>Open and not empty: it takes the hit before the hull.</summary>
    public virtual bool IsWork() => _isOpen && curHp > 0;

    public virtual bool IsWorkAndActive() => IsWork();

    public override void Update()
    {
        if (unit == null || !GameState.isInBattle || GameTime.pause)
            return;
        var seconds = GameTime.deltaTime;
        if (_timeLeft > 0)
        {
            _timeLeft -= seconds;
            if (_timeLeft <= 0)
                Close();
        }

        if (curHp < 1)
            Broken(transform.position);
        if (unit.isForbidMedic || rps < 1)
            return;
        _repairTimer -= seconds;
        if (_repairTimer >= 0)
            return;
        _repairTimer += RecoverCycle;
        if (_isOpen)
            curHp = Math.Min(hp, curHp + (int)(rpsBuffed * RecoverCycle));
    }

    /// <summary>From <see cref="AttackInfo.AttackOn"/>. Returns what goes through to the hull.</summary>
    internal int TakeDamage(in Hit hit)
    {
        if (!canBeTouched || _isInvincible || hit.damage < 1)
            return 0;
        var taken = AttackCalc.DamageOnShield(unit!, this, hit);
        OnTakeDamageEffect(hit, taken);
        if (taken != 0 && taken >= curHp)
        {
            var overflow = taken - curHp;
            Broken(hit.target.point.WithDepth(0), hit.attacker);
            return overflow;
        }

        if (taken > 0)
            _repairTimer = ConfigBattleCore._.ShieldRecoveryStopOnDamage;
        curHp = Math.Min(hp, curHp - taken);
        return 0;
    }

    /// <summary>From <see cref="MedicInfo.MedicOn"/>.</summary>
    internal void TakeMedic(in Heal heal)
    {
        if (!canBeTouched || heal.amount < 1)
            return;
        var healed = MedicCalc.MedicOnShield(unit!, this, heal);
        unit!.unitCtrls.OnShieldTakeMedicEffect(heal, healed);
        if (healed == 0)
            return;
        curHp = Math.Min(curHp + healed, hp);
        BattleRecordDispatcher.Medic(BattleRecordType.MedicShield, unit, heal, heal.amount, this);
    }

    // For scripts.
    public int TakeDamage(Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool crit, int damage, IDamageSource? damageSource) =>
        TakeDamage(new Hit(attacker, target, attackFromPos, info, damageSource) { damage = damage, isCrit = crit });

    public void TakeMedic(Unit? caster, Vector3 medicFromPos, MedicInfo info, bool crit, int medicHp, bool enableExtraMedic,
        bool showTextPop, IMedicSource? medicSource) =>
        TakeMedic(new Heal(caster, medicFromPos, info, medicSource)
        {
            amount = medicHp,
            isCrit = crit,
            extraMedic = enableExtraMedic,
            showTextPop = showTextPop,
        });

    public virtual void Broken(Vector3 attackPos, Unit? attacker = null, IDamageSource? damageSource = null)
    {
        if (!_isOpen || unit == null)
            return;
        Close(showAnim: false);
        BattleRecordDispatcher.ShieldBroken(unit, attackPos, attacker, damageSource);
        EffectManager.CreateEffect("ShieldExplode", $"{unit.unitType}", unit.model!, unit.position, unit.transform);
        unit.buffList.OnShieldDestroy();
    }

    /// <summary>Only to show the hit.</summary>
    protected virtual void OnTakeDamageEffect(in Hit hit, int realDamage) => unit!.unitCtrls.OnShieldTakeDamageEffect(hit, realDamage);

    /// <summary>From its unit: a shield that cannot be hit must not stop the shots at what lies behind it.</summary>
    internal void SetHittable(bool yes)
    {
        _isHittable = yes;
        SetActive(isActive);
    }

    private void SetActive(bool yes)
    {
        isActive = yes;
        if (_collider != null)
            _collider.enabled = yes && _isHittable;
    }
}
