/// <summary>One cast, from the preparation to its end.</summary>
public abstract partial class Skill
{
    /// <summary>Closes in on the ship that a great blow will hit.</summary>
    [IsPlayed] private const string Mark = "Targeted";

    /// <summary>The radius for which the mark is drawn.</summary>
    private const float MarkRadius = 16.5f;

    /// <summary>
    /// How many casts were broken off before they began. What was planned for one of them, such as its missiles, asks whether it is
    /// still the same.
    /// </summary>
    protected int brokenOff { get; private set; }

    private readonly List<KeptUnit> _marked = [];
    private Effect? _markedPlace;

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
        if (prepareTime <= 0)
            return;
        EndTargetIndicator();
        if (curTargetFinder is { } finder)
            MarkTargets(finder);
    }

    public void _Preparing() => OnPreparing();

    public void _StartCast()
    {
        unit.buffList.OnSkillCast(this);
        castCounter++;
        unit.skillList.ExclusiveLock(name, exclusive);
        StopPreparing();
        OnStartCast();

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

    /// <summary>All ships that the blow is meant for, or the place where it will fall.</summary>
    private void MarkTargets(ISkillTargetFinder finder)
    {
        var target = finder.GetUnit();
        if (target == null && finder.GetPoint() is var place && !place.Near(default))
        {
            var radius = attackInfo is { aoeRadius: > 0 } blow ? blow.aoeRadius : MarkRadius;
            _markedPlace = EffectManager.CreateEffect("TargetedPlace", "*", unit.model!.style, Color.clear,
                radius / MarkRadius, place, 0, 0, null, null, null, false);
            _markedPlace.Live()?.Play();
        }

        for (var i = 0; i < Math.Max(1, finder.GetMultiUnitCount()); i++)
        {
            target = i == 0 ? target : finder.GetMultiUnit(i);
            if (target == null || target.playerId == unit.playerId)
                continue;
            _marked.Add(new KeptUnit(target));
            target.EffectAction(Mark);
        }
    }

    private void Unmark()
    {
        foreach (var target in _marked)
            target.Live()?.EffectActionStop(Mark);
        _marked.Clear();
        _markedPlace.Live()?.Stop();
        _markedPlace = null;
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
