/// <summary>One cast, from the preparation to its end.</summary>
public abstract partial class Skill
{
    /// <summary>
    /// How many casts were broken off before they began. What was planned for one of them, such as its missiles, asks whether it is
    /// still the same.
    /// </summary>
    protected int brokenOff { get; private set; }

    public void _StartPrepare()
    {
        unit.skillList.isInPreparing = true;
        isInPreparing = true;
        OnStartPrepare();
        var effect = infoSkill.castEffect;
        if (effect.cameraAnim)
            ShowToCamera(effect);
        if (effect.prepareEffect != "")
            UseEffect(effect.prepareEffect);
        BattleRecordDispatcher.SkillPrepare(unit, this, curTargetFinder?.GetUnit());
        if (prepareTime > 0)
            EndTargetIndicator();
    }

    public void _Preparing() => OnPreparing();

    public void _StartCast()
    {
        unit.buffList.OnSkillCast(this);
        castCounter++;
        unit.skillList.ExclusiveLock(name, exclusive);
        StopPreparing();
        OnStartCast();

        // A class that builds its ship anew has ended the cast by now, and nobody would end its look.
        if (unit.skillList.IsExclusiveLocked(name, ""))
            ShowCast(infoSkill.castEffect);
        BattleRecordDispatcher.SkillCast(unit, this, curTargetFinder?.GetUnit());
        if (prepareTime <= 0)
            EndTargetIndicator();
    }

    /// <summary>False when its target is lost, or its class has done all.</summary>
    public bool _Casting() =>
        (!(mode == SkillCastMode.Active || mode == SkillCastMode.Trigger && duration > 0) || curTargetFinder?.CheckCurTarget() == true) && OnCasting();

    public void _EndCast()
    {
        // Whatever its class does wrong here, the unit can cast again.
        Guard(static s => s.OnEndCast(), "EndCast");
        unit.skillList.ExclusiveUnlock(name, exclusive);
        curTargetFinder = null;
        if (isInPreparing)
        {
            // Nothing of the cast itself was to be seen yet, and what is there belongs to others.
            brokenOff++;
            StopPreparing();
            return;
        }

        var effect = infoSkill.castEffect;
        if (effect.anim != "")
            UseAnimStop(effect.anim);
        else if (effect.combin != "")
            UseCombinStop(effect.combin);
        if (effect.effect != "")
            UseEffectStop(effect.effect);
        if (effect.unitAction != "")
            unit.EffectActionStop(effect.unitAction);
    }

    private void EndTargetIndicator()
    {
        if (targetIndicatorCastStayTime <= 0)
            CancelTargetIndicator();
        else if (targetIndicator != "")
            SkillTargetIndicatorManager.Cast(targetIndicator, targetIndicatorCastStayTime, this);
    }

    private void ShowCast(InfoSkill.CastEffect effect)
    {
        if (effect.anim != "")
            UseAnim(effect.anim);
        else if (effect.combin != "")
            UseCombin(effect.combin);
        if (effect.effect != "")
            UseEffect(effect.effect);
        if (effect.unitAction != "")
            unit.EffectAction(effect.unitAction);
    }

    private void ShowToCamera(InfoSkill.CastEffect effect)
    {
        var look = new BattleCameraAnim(effect.cameraAnimMerge, effect.cameraAnimSlowDown);
        look.AddTarget(new BattleCameraAnimTarget
        {
            target = unit.sceneObject,
            borderSize = BattleCameraAnimTarget.CalcUnitBorder(unit),
            expectValidSeconds = effect.cameraAnimTime > 0 ? effect.cameraAnimTime : 1,
        });
        look.Play();
    }
}
