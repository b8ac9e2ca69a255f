/// <summary>By what a skill is set off.</summary>
public enum SkillCastMode
{
    /// <summary>Lasts until its class ends it.</summary>
    Active,

    /// <summary>Lasts for its duration. The only ones that can prepare.</summary>
    Trigger,

    /// <summary>Casts itself and goes on for as long as it may.</summary>
    Passive,

    /// <summary>Never cast: it is simply there.</summary>
    Special,

    _Unknown,
}

public class SkillState
{
    public const int Ready = 0;
    public const int Cooldown = 1;
    public const int Casting = 2;
    public const int Preparing = 3;
}

/// <summary>One skill of a unit. Cards, AIs and the skill itself can cast it; its class says what then happens.</summary>
[ScriptFamily("SkillLua", last = nameof(OnDelete))]
public abstract partial class Skill : IDamageSource, IMedicSource
{
    /// <summary>Set by every class in OnNew.</summary>
    public SkillCastMode mode = SkillCastMode._Unknown;

    public InfoSkill infoSkill = null!;
    public SkillInfo skillInfo = null!;
    public int star, level, quality;
    public bool enable = true, forceStopCast, cancelable, forbidAvoid, special;

    /// <summary>Skills of one group are cast one after the other; "_G_" is a group of its own.</summary>
    public string exclusive = "";

    public float castDistance, castRadius;
    public string targetInputType = "", targetIndicator = "";
    public float targetIndicatorCastStayTime;
    public bool castEffectCameraAnim;
    public float duration, cooldown, prepareTime;
    public int cardPointCost, maxCastCount, castCounter;
    public string positionCategory = "";
    public ISkillTargetFinder? defaultTargetFinder;

    /// <summary>Whom the present cast is for; none outside a cast.</summary>
    public ISkillTargetFinder? curTargetFinder;

    public Unit unit = null!;
    public Part? part;
    public SkillAttr attr = new();
    public bool isInvalid, isInPreparing;
    public AttackInfo? attackInfo;
    public MedicInfo? medicInfo;

    public string name { get; set; } = "";
    public int genericLevel => ConstCore.GetGenericLevel(level, star);
    public SkillUseMode useMode => infoSkill.category.useMode;
    public SkillCategory skillCategory => infoSkill.category.category;
    public bool isInstruction => infoSkill.isInstruction;
    public string cardMainUsage => infoSkill.category.cardMainUsage;
    public string[] cardUsageList => infoSkill.category.cardUsageList ?? [];
    public bool autoCast => useMode == SkillUseMode.Auto;
    public bool isForbidden => !forbidAvoid && unit.isForbidSkill;
    public string category => "Skill";

    // For whoever wants it cast: a finder that has found somebody, then Cast.
    public bool CanCast() => IsStateReady() && !isForbidden && !unit.skillList.IsExclusiveLocked(name, exclusive) && !unit.skillList.isInPreparing;

    public bool IsStateReady() => !isInvalid && !IsForceStopCast() && IsEnable() && mode != SkillCastMode.Passive && StateGetCurState() == SkillState.Ready;

    public bool Cast() => defaultTargetFinder is { } finder && Cast(finder);

    public bool Cast(ISkillTargetFinder targetFinder)
    {
        if (!CanCast() || !targetFinder.IsTargetFound())
            return false;
        curTargetFinder = targetFinder;
        return StateTriggerCast();
    }

    public bool IsCanCancel() => cancelable && mode != SkillCastMode.Passive && StateGetCurState() is SkillState.Casting or SkillState.Preparing;
    [NotForScripts] public virtual bool Cancel() => IsCanCancel() && StateTriggerCancel();

    /// <summary>Its card begins anew: whatever it does ends, and it can be cast at once.</summary>
    public void Reset()
    {
        StateLeave();
        castCounter = 0;
        enable = true;
        forceStopCast = false;
        StateFree();
        StateInit(0);
    }

    /// <summary>Of its own kind, for a friend who borrows the skill.</summary>
    public ISkillTargetFinder? CreateTargetFinder(Unit caller)
    {
        var finder = SkillTargetFinderFactory.Create(infoSkill.target.finder, this, caller);
        if (finder is IScripted scripted)
            _scriptedFinders.Add(scripted);
        return finder;
    }

    public void ShowTargetIndicator(ISkillTargetFinder? finder = null)
    {
        if (targetIndicator != "" && (finder ?? defaultTargetFinder) is { } shown)
            SkillTargetIndicatorManager.Show(targetIndicator, this, shown);
    }

    public void CancelTargetIndicator()
    {
        if (targetIndicator != "")
            SkillTargetIndicatorManager.Hide(targetIndicator, this);
    }

    /// <summary>Its unit, while both can act. Buffs, cards and delayed calls ask this first.</summary>
    public Unit? CheckUnit() => !isInvalid && unit != null && unit.isAlive ? unit : null;

    // What a class writes. OnStartCast is its moment: buffs have heard of the cast, effect and record follow.
    public abstract void OnNew();
    public virtual void OnInit() { }
    public virtual void OnStartPrepare() { }
    public virtual void OnPreparing() { }
    public virtual void OnStartCast() { }

    /// <summary>False ends the cast.</summary>
    public virtual bool OnCasting() => true;

    public virtual void OnEndCast() { }
    public virtual void OnReady() { }
    public virtual void OnUpdate(bool isForbidden) { }
    public virtual void OnForbid(float time, bool castBreak) { }

    /// <summary>The numbers of its attacks and heals anew: as loaded, then as the buffs of the unit change them.</summary>
    [ScriptHook(otherwise = null)]
    public virtual void OnBuffChange()
    {
        if (attackInfo is not null)
        {
            attackInfo.infoOrign?.MiniCopyTo(attackInfo);
            unit.buffList.OnCalcSkillAttackInfo(attackInfo, this);
        }
        if (medicInfo is not null)
        {
            medicInfo.infoOrign?.MiniCopyTo(medicInfo);
            unit.buffList.OnCalcSkillMedicInfo(medicInfo, this);
        }
    }

    public virtual void OnBuffCancel(BuffCancelReason reason) { }
    public virtual void OnLeave(bool isDie) { }
    public virtual void OnFree() { }
    public virtual void OnDelete() { }
    public virtual bool IsEnable() => enable && (maxCastCount < 1 || castCounter < maxCastCount);
    public virtual bool IsForceStopCast() => forceStopCast;

    // What its attacks, bans and heals have done.
    [NotForScripts] public virtual void OnAttackOn(TargetPick pick) { }
    [NotForScripts] public virtual void OnDamageOn(Unit unit, int realDamage) { }
    [NotForScripts] public virtual void OnShieldDamageOn(Unit unit, int realDamage) { }
    [NotForScripts] public virtual void OnForbidSkillOn(Unit unit, List<Skill>? listCastBreak) { }
    [NotForScripts] public virtual void OnDispelBuffOn(Unit unit, List<Buff> buffList) { }
    [NotForScripts] public virtual void OnForbidMoveOn(Unit unit) { }
    [NotForScripts] public virtual void OnForbidMedicOn(Unit unit) { }
    [NotForScripts] public virtual void OnForbidWeaponOn(Unit unit) { }
    [NotForScripts] public virtual void OnUnitMedicOn(Unit target, int realMedicHp) { }

    // Nobody calls these two.
    [NotForScripts] public virtual void OnKill(Unit unit) { }
    [NotForScripts] public virtual void OnShieldMedicOn(Unit target, int realMedicHp) { }

    // Named messages from buffs, other skills and scripts.
    public virtual void Call(string method, object? data = null) { }
    public virtual object? Invoke(string method, object? data = null) => null;

    /// <summary>The Lua object of a skill written in Lua, else the skill.</summary>
    public object GetObj(ref bool isLua)
    {
        var half = (this as IScripted)?.lua;
        isLua = half is not null;
        return half ?? (object)this;
    }

    // What a class uses.
    public AttackInfo LoadAttackInfo(string bulletFieldName = "bullet") => attackInfo = SkillAttackInfoLoader.CreateAttackInfo(this, bulletFieldName);
    public MedicInfo LoadMedicInfo() => medicInfo = SkillMedicInfoLoader.CreateMedicInfo(this);
}
