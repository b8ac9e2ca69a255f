/// <summary>By what a skill is set off.</summary>
public enum SkillCastMode
{
    Active,
    Trigger,
    Passive,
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
public abstract class Skill : IDamageSource, IMedicSource
{
    /// <summary>Set by every class in OnNew.</summary>
    public SkillCastMode mode = SkillCastMode._Unknown;

    public InfoSkill infoSkill = null!;
    public SkillInfo skillInfo = null!;
    public int star, level, quality;
    public bool enable = true, forceStopCast, cancelable, forbidAvoid, special;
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
    public string cardMainUsage => "";
    public string[] cardUsageList => [];
    public bool autoCast => useMode == SkillUseMode.Auto;
    public bool isForbidden => false;
    public string category => "Skill";

    // For whoever wants it cast: a finder that has found somebody, then Cast.
    public bool CanCast() => false;
    public bool IsStateReady() => false;
    public bool Cast() => false;
    public bool Cast(ISkillTargetFinder targetFinder) => false;
    public bool IsCanCancel() => false;
    [NotForScripts] public virtual bool Cancel() => false;
    public void Reset() { }
    public ISkillTargetFinder? CreateTargetFinder(Unit caller) => null;
    public void ShowTargetIndicator(ISkillTargetFinder? finder = null) { }
    public void CancelTargetIndicator() { }
    public string GetBattleTimeSkillText(bool enoughCardPoint, ISkillTargetFinder? targetFinder) => "";

    /// <summary>Its unit, while both can act. Buffs, cards and delayed calls ask this first.</summary>
    public Unit? CheckUnit() => null;

    // From its unit, in this order.
    public void New(SkillInfo skillInfo, Unit unit, Part? part) { }
    public void Init() { }
    public void Update() { }
    [NotForScripts] public virtual bool Forbid(float time) => false;
    public void Leave(bool isDie) { }
    public void Free() { }
    public void Delete() { }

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
    [ScriptHook(otherwise = null)] public virtual void OnBuffChange() { }
    public virtual void OnBuffCancel(BuffCancelReason reason) { }
    public virtual void OnLeave(bool isDie) { }
    public virtual void OnFree() { }
    public virtual void OnDelete() { }
    public virtual bool IsEnable() => enable && (maxCastCount < 1 || castCounter < maxCastCount);
    public virtual bool IsForceStopCast() => forceStopCast;

    // Its states. Scripted classes may have their own.
    public virtual int StateGetCurState() => 0;
    public virtual float StateGetLeftTime() => 0;
    public virtual float StateGetTotalTime() => 0;
    public virtual void StateNew() { }
    public virtual void StateInit(float initCD) { }
    public virtual void StateFree() { }
    public virtual void StateLeave() { }
    public virtual void StateUpdate() { }
    public virtual bool StateTriggerCast() => false;
    public virtual bool StateTriggerCancel() => false;

    public virtual void Call(string method, object? data = null) { }
    public virtual object? Invoke(string method, object? data = null) => null;
    public object GetObj(ref bool isLua) => this;

    // What a class uses.
    public AttackInfo LoadAttackInfo(string bulletFieldName = "bullet") => attackInfo = SkillAttackInfoLoader.CreateAttackInfo(this, bulletFieldName);
    public MedicInfo LoadMedicInfo() => medicInfo = SkillMedicInfoLoader.CreateMedicInfo(this);
    public Effect? UseEffect(string effectName, string playKey = "", Action? onExec = null) => null;
    public void UseEffectStop(string effectName) { }
    public InfoAnim? UseAnim(string animName, Action? onExec = null) => null;
    public void UseAnimStop(string animName) { }
    public void UseCombin(string combinName, Action? onExec = null) { }
    public void UseCombinStop(string combinName) { }
}
