/// <summary>How a skill comes and goes with its unit, whose list calls these.</summary>
public abstract partial class Skill
{
    /// <summary>All that were made for it. They hold each other, and neither kind of memory sees that the other is garbage.</summary>
    private readonly List<IScripted> _scriptedFinders = [];

    public void New(SkillInfo skillInfo, Unit unit, Part? part)
    {
        this.skillInfo = skillInfo;
        this.unit = unit;
        this.part = part;
        infoSkill = skillInfo.infoSkill;
        name = skillInfo.name;
        level = skillInfo.level;
        star = skillInfo.star;
        quality = skillInfo.quality;
        attr = skillInfo.skillAttr;
        cooldown = skillInfo.cooldown;
        duration = skillInfo.duration;
        prepareTime = skillInfo.prepareTime;
        cardPointCost = skillInfo.cardPointCost;
        maxCastCount = skillInfo.maxCastCount;
        unit.buffList.onBuffChange += OnBuffChange;

        var target = infoSkill.target;
        castDistance = target.castDistance;
        castRadius = target.castRadius;
        targetInputType = target.inputType;
        targetIndicator = target.indicator;
        targetIndicatorCastStayTime = target.indicatorCastStayTime;
        castEffectCameraAnim = infoSkill.castEffect.cameraAnim;
        if (target.finder != "")
            defaultTargetFinder = CreateTargetFinder(unit);

        Values.Fill(this, infoSkill.info);
        Values.Fill(this, attr.attr);
        OnNew();
        if (mode == SkillCastMode._Unknown)
            VaelLog.Error("Skill: mode is _Unknown, mode must be set in OnNew:" + name);
        StateNew();

        // The definition has the last word over the class.
        var specific = infoSkill.specific;
        cancelable = Decide(specific.cancelable, cancelable);
        forbidAvoid = Decide(specific.forbidAvoid, forbidAvoid);
        if (specific.exclusive != "")
            exclusive = specific.exclusive;
        positionCategory = skillInfo.positionCategory;

        static bool Decide(string text, bool otherwise) => text switch { "true" => true, "false" => false, _ => otherwise };
    }

    /// <summary>A new life in battle.</summary>
    public void Init()
    {
        isInvalid = false;
        curTargetFinder = null;
        _autoCastTimer = 0;
        castCounter = 0;
        StateInit(Math.Clamp(infoSkill.specific.initCDRatio, 0, 1) * cooldown);
        OnInit();
    }

    public void Update()
    {
        if (isInvalid || unit == null || !unit.isAlive)
            return;
        OnUpdate(isForbidden);
        StateUpdate();
    }

    /// <summary>True when it broke off a cast.</summary>
    [NotForScripts]
    public virtual bool Forbid(float time)
    {
        if (forbidAvoid)
            return false;
        var broken = StateGetCurState() is SkillState.Casting or SkillState.Preparing
            && (mode == SkillCastMode.Passive ? time > 0 && BreakPassive() : StateTriggerCancel());
        OnForbid(time, broken);
        return broken;
    }

    public void Leave(bool isDie)
    {
        StateLeave();
        StopPreparing();
        OnLeave(isDie);
        isInvalid = true;
    }

    public void Free()
    {
        StateFree();
        OnFree();
        isInvalid = true;
    }

    public void Delete()
    {
        unit.buffList.onBuffChange -= OnBuffChange;
        OnDelete();
        _scriptedFinders.ForEach(static f => f.ReleaseLua());
        isInvalid = true;
    }

    private void StopPreparing()
    {
        if (!isInPreparing)
            return;
        isInPreparing = false;
        unit.skillList.isInPreparing = false;
        UseEffectStop(infoSkill.castEffect.prepareEffect);
    }
}
