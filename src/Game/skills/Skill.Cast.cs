/// <summary>One cast, from the preparation to its end.</summary>
public abstract partial class Skill
{
    /// <summary>Closes in on the ship that a great blow will hit.</summary>
    private const string Mark = "Targeted";

    private Unit? _marked;

    public void _StartPrepare()
    {
        unit.skillList.isInPreparing = true;
        OnStartPrepare();
        var effect = infoSkill.castEffect;
        if (effect.cameraAnim)
            ShowToCamera(effect);
        if (effect.prepareEffect != "")
            UseEffect(effect.prepareEffect);
        isInPreparing = true;
        BattleRecordDispatcher.SkillPrepare(unit, this, curTargetFinder?.GetUnit());
        if (prepareTime <= 0)
            return;
        EndTargetIndicator();
        var target = curTargetFinder?.GetUnit();
        if (target != null && target.playerId != unit.playerId)
            (_marked = target).EffectAction(Mark);
    }

    public void _Preparing() => OnPreparing();

    public void _StartCast()
    {
        unit.buffList.OnSkillCast(this);
        castCounter++;
        unit.skillList.ExclusiveLock(name, exclusive);
        unit.skillList.isInPreparing = false;

        OnStartCast();
        StopPreparing();

        var effect = infoSkill.castEffect;
        if (effect.anim != "")
            UseAnim(effect.anim);
        else if (effect.combin != "")
            UseCombin(effect.combin);
        if (effect.effect != "")
            UseEffect(effect.effect);
        if (effect.unitAction != "")
            unit.EffectAction(effect.unitAction);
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
        unit.skillList.isInPreparing = false;
        StopPreparing();
        curTargetFinder = null;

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
