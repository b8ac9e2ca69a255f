using System.Xml;

/// <summary>A weapon of a unit: its numbers, ready for use. Its controller aims and fires.</summary>
[UpdateOrder(BattleOrder.Weapon)]
public class Weapon : PartImp, IDamageSource
{
    // Written when the unit is recalculated.
    public int attackCount;
    public float cooldown, minCooldown, duration;

    /// <summary>Written by buffs.</summary>
    public float cooldownBuffReduce;

    private readonly SimSubInfo _sim = new();

    /// <summary>Of its part, or of the simple ship that it belongs to.</summary>
    public XmlElement? definition { get; private set; }

    public WeaponInfo weaponInfo { get; private set; } = new();
    public WeaponCtrl? weaponCtrl { get; private set; }
    public Part? part { get; private set; }
    public Model? model { get; private set; }

    /// <summary>None for a weapon that is only shown.</summary>
    public Unit? unit { get; private set; }

    /// <summary>Without buffs: what percentages of buffs count from.</summary>
    public AttackInfo attackInfoOrgin { get; private set; } = null!;

    /// <summary>What every shot of this weapon carries. One object for all of them: new buffs change shots that already fly.</summary>
    public AttackInfo attackInfoBuffed { get; private set; } = null!;

    public AttackInfo attackInfo => attackInfoBuffed;
    public float cooldownBuffed => Math.Max(minCooldown, cooldown - cooldownBuffReduce);
    public bool isMine => weaponInfo.damageType == DamageType.Mine;

    public string bulletType => weaponInfo.bulletType;
    public float fireDistance => weaponInfo.fireDistance.From(ConstBattle.WeaponStandardFireDistance);
    public float rotateSpeed => weaponInfo.rotateSpeed;
    public float fireFreezeTime => weaponInfo.fireFreezeTime;
    public string fireEffect => weaponInfo.fireEffect;
    public string fireAudio => weaponInfo.fireAudio;
    public string fireGuidingEffect => weaponInfo.fireGuidingEffect;
    public string fireGuidingAudio => weaponInfo.fireGuidingAudio;
    public float fireGuidingTime => weaponInfo.fireGuidingTime;
    public float bulletSpeed => weaponInfo.bulletSpeed;
    public float bulletDistance => weaponInfo.bulletDistance;
    public float bulletRotateSpeed => weaponInfo.bulletRotateSpeed;
    public bool bulletApplyModelScale => weaponInfo.bulletApplyModelScale;
    public float fireDiffDelay { get; set; }
    public int dps => weaponInfo.dps;
    public int dph => weaponInfo.dph;
    public AttackMode attackMode => weaponInfo.attackMode;
    public string category => part.Live() is { } own ? $"{own.partSub}" : "";

    private bool isReady => unit != null && unit.hideFlagBattleEnable && weaponCtrl is not null;

    /// <summary>From a simple ship, whose definition holds the weapon as well.</summary>
    public void NewSimpleUnit(string unitName)
    {
        part = Get<Part>();
        unit = Get<Unit>();
        if (unit == null)
        {
            VaelLog.Warning("Weapon.NewSimpleUnit: unit is null for simple-unit");
            return;
        }
        model = unit.model;
        if (SimpleUnitDefine.GetInfoWeapon(unitName) is { } definition)
            Begin(definition);
    }

    public override void NewPart()
    {
        part = Get<Part>()!;
        unit = part.unit;
        model = part.model;
        fireDiffDelay = part.slotPlug == null ? 0 : part.slotPlug.weaponFireDiffDelay;
        if (PartDefine.GetInfo(part.name) is { } definition)
            Begin(definition);
    }

    /// <summary>What it does is worked out before its controller reads it.</summary>
    private void Begin(XmlElement definition)
    {
        this.definition = definition;
        weaponInfo.Load(definition, part!);
        if (unit != null && unit.hideFlagMoveEnable)
            weaponCtrl = WeaponCtrlFactory.Create(definition.GetAttribute("class"), this);
        weaponCtrl?.OnNew(definition);
    }

    public override void MC_CalAttributeAtPart()
    {
        MC_CalAttributeAtUnit();
        if (definition is null)
            return;
        Values.Fill(_sim, definition, part!);
        part!.unit.Live()?.simInfo.Add(_sim, isMainPart: false);
    }

    public override void MC_CalAttributeAtUnit()
    {
        if (definition is not null)
            weaponInfo.Load(definition, part!);
        Apply();
    }

    public override void MC_WriteInfoText(PartShowContentCollector pi)
    {
        weaponInfo.ToInfoText(this, pi);
        _sim.ToInfoText(pi);
    }

    /// <summary>New numbers: a new family of attacks, and the buffs of the ship upon them.</summary>
    private void Apply()
    {
        attackInfoOrgin ??= new AttackInfo(this);
        weaponInfo.Apply(attackInfoOrgin, this);
        attackInfoOrgin.srcPart = part;
        attackInfoOrgin.GenInfoWithTypeOrgin();
        attackInfoBuffed = attackInfoOrgin.infoBuffed!;
        cooldownBuffReduce = 0;
        weaponCtrl?.OnApplyAttr();
        if (unit == null)
            return;
        unit.buffList.onBuffChange -= OnBuffChange;
        unit.buffList.onBuffChange += OnBuffChange;
        OnBuffChange();
    }

    // Its unit passes its own life on.
    public void Init()
    {
        cooldownBuffReduce = 0;
        if (isReady)
            weaponCtrl!.OnInit();
    }

    public void Valid()
    {
        if (isReady)
            weaponCtrl!.OnValid();
    }

    public void Leave()
    {
        if (isReady)
            weaponCtrl!.OnLeave();
    }

    public void Free()
    {
        if (isReady)
            weaponCtrl!.OnFree();
    }

    public override void Update()
    {
        if (isReady && unit!.isAlive && !GameTime.pause && !unit.inTeleport && unit.mayWeaponsFire)
            weaponCtrl!.OnUpdate();
    }

    public override void OnDestroy()
    {
        if (unit != null)
            unit.buffList.onBuffChange -= OnBuffChange;
        weaponCtrl?.OnDelete();
        weaponCtrl = null;
    }

    public void SetMainTarget(Unit? mainTarget)
    {
        if (isReady)
            weaponCtrl!.SetMainTarget(mainTarget);
    }

    public void SetMainTarget2(BulletTarget mainTarget)
    {
        if (isReady)
            weaponCtrl!.SetMainTarget2(mainTarget);
    }

    public void SetTarget(int type, Unit? target)
    {
        if (isReady)
            weaponCtrl!.SetTarget(type, target);
    }

    public void SetTarget2(Unit? target) => SetMainTarget(target);

    public void RefreshCooldown(bool resetCD)
    {
        if (isReady && unit!.isAlive)
            weaponCtrl!.RefreshCooldown(resetCD);
    }

    /// <summary>From the loaded numbers on, so that nothing has to be undone. Subscribed once to the buffs of its unit.</summary>
    public void OnBuffChange()
    {
        if (unit == null || !unit.hideFlagBattleEnable)
            return;
        attackInfoOrgin.MiniCopyTo(attackInfoBuffed);
        var resetCD = false;
        unit.buffList.OnCalcWeaponAttackInfo(attackInfoBuffed, this, ref resetCD);
        if (cooldownBuffReduce > 0)
            RefreshCooldown(resetCD);
    }

    public void Call(string method, object? data) => weaponCtrl?.Call(method, data);
    public object? Invoke(string method, object? data) => weaponCtrl?.Invoke(method, data);

    public object? GetWeaponCtrlObj(ref bool isLua)
    {
        isLua = weaponCtrl is WeaponCtrlLuaBridge;
        return weaponCtrl is WeaponCtrlLuaBridge bridge ? bridge.lua : weaponCtrl;
    }
}
