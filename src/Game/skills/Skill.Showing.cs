using System.Diagnostics.CodeAnalysis;

/// <summary>How a cast is seen. What the definition of the skill lists comes first, then what the model itself has.</summary>
public abstract partial class Skill
{
    /// <summary>Before the name of what the ship around the unit shall play, not the unit.</summary>
    public const string UC_Prefix = "UC@";

    /// <summary>Of the skill's own effects those that last, for the next time.</summary>
    private readonly Dictionary<string, Effect> _effects = [];

    /// <param name="onExec">What the skill does. It runs at the moment that the effect names, or at once.</param>
    public Effect? UseEffect(string effectName, string playKey = "", Action? onExec = null)
    {
        if (!FindModel(ref effectName, out var model))
        {
            onExec?.Invoke();
            return null;
        }
        if (infoSkill.infoEffectList.Get(effectName) is not { } info)
            return model.UseEffect(effectName, playKey, onExec);

        var effect = Play(info, model, playKey);
        if (effect != null && info.execTimePoint > 0 && onExec is not null)
            BattleTimer.AddTimer(model, Math.Min(info.execTimePoint, 1) * effect.actionRequireDuration, 1, onExec, "Effect-" + effectName);
        else
            onExec?.Invoke();
        return effect;
    }

    public void UseEffectStop(string effectName)
    {
        if (effectName == "" || !FindModel(ref effectName, out var model))
            return;
        if (infoSkill.infoEffectList.Get(effectName) is not { } info)
            model.UseEffectStop(effectName);
        else if (info.GetEffectStyle(model.style)?.mode == EffectPlayMode.PlayLoop)
            _effects.GetValueOrDefault(info.name).Live()?.Stop();
    }

    public InfoAnim? UseAnim(string animName, Action? onExec = null) => FindModel(ref animName, out var model) ? model.UseAnim(animName, onExec) : null;

    public void UseAnimStop(string animName)
    {
        if (FindModel(ref animName, out var model))
            model.UseAnimStop(animName);
    }

    public void UseCombin(string combinName, Action? onExec = null)
    {
        if (!FindModel(ref combinName, out var model))
            return;
        if (infoSkill.infoUseCombinList.Get(combinName) is not { } combin)
        {
            // That of the model has the name of the skill.
            model.UseCombin(name, onExec);
            return;
        }

        if (onExec is not null && combin.execTimePoint > 0)
        {
            Tween.After(combin.execTimePoint, onExec).Unscaled().For(this);
            onExec = null;
        }
        foreach (var item in combin.items)
        {
            if (item.type == InfoUseCombin.Type_Effect)
                UseEffect(item.name, item.playKey, onExec);
            else if (item.type == InfoUseCombin.Type_Anim)
                model.UseAnim(item.name, onExec);
            else
                continue;
            onExec = null;
        }
    }

    public void UseCombinStop(string combinName)
    {
        if (!FindModel(ref combinName, out var model))
            return;
        if (infoSkill.infoUseCombinList.Get(combinName) is not { } combin)
        {
            model.UseCombinStop(name);
            return;
        }
        foreach (var item in combin.items)
            if (item.type == InfoUseCombin.Type_Effect)
                UseEffectStop(item.name);
            else if (item.type == InfoUseCombin.Type_Anim)
                model.UseAnimStop(item.name);
    }

    /// <summary>Why it can't be cast now, whoever there is to cast it on; empty if it can.</summary>
    public string whyNotText => isUsedUp ? Message("SkillUsedUp")
        : isForbidden ? Message("SkillForbid")
        : StateGetCurState() != SkillState.Ready ? Message("SkillNotReady")
        : CanCast() ? "" : Message("SkillDiableOther");

    private bool isUsedUp => maxCastCount > 0 && castCounter >= maxCastCount;

    /// <summary>For its card: what it does, what it costs, and why it cannot be played now.</summary>
    public string GetBattleTimeSkillText(bool enoughCardPoint, ISkillTargetFinder? targetFinder)
    {
        var cost = enoughCardPoint || isUsedUp ? $"{cardPointCost}" : TextUtils.ErrorText(TextUtils.WithRemark($"{cardPointCost}", Message("SkillCardPointNotEnough")));
        var target = skillInfo.GetTargetFinderText(out _, out _, showLabel: true);
        if ((targetFinder ?? defaultTargetFinder) is { } finder && !finder.ExistAnyTarget())
            target = TextUtils.WithRemark(target, TextUtils.ErrorText(finder.WhyNobody()));
        string?[] lines =
        [
            $"{VaelLocalization.GetCore("Attribute", "CardPointCost")} {cost}",
            $"{VaelLocalization.GetCore("Attribute", "Cooldown")} {CooldownText()}",
            maxCastCount > 0 ? $"{VaelLocalization.GetCore("SkillAttr", "maxCastCount")} {castCounter}/{maxCastCount}" : null,
            target,
            whyNotText is "" ? null : TextUtils.ErrorText(whyNotText),
        ];
        return skillInfo.GetInfoText(false, out _, showCate: false) + "\n\n" + string.Join('\n', lines.Where(l => l is not null)).Trim();
    }

    /// <summary>Names its ship: who holds a lent card commands another one.</summary>
    internal string Message(string name) => VaelLocalization.FormatScene("BattleMsg", name, unit is AssembleUnit ship ? ship.nameText : "");

    private string CooldownText()
    {
        var whole = Seconds(cooldown);
        return isUsedUp || StateGetCurState() != SkillState.Cooldown ? whole
            : TextUtils.WithRemark(whole, VaelLocalization.FormatDefault("LeftTimeTextFormat", Seconds(MathF.Ceiling(StateGetLeftTime()))));

        static string Seconds(float time) => VaelLocalization.FormatDefault("Second", time);
    }

    private Effect? Play(InfoEffect info, Model model, string playKey)
    {
        switch (info.GetEffectStyle(model.style)?.mode)
        {
            case EffectPlayMode.PlayLoop or EffectPlayMode.PlayOneTime:
                var kept = _effects.GetValueOrDefault(info.name).Live() ?? model.CreateEffect(info);
                if (kept == null)
                    return null;
                _effects[info.name] = kept;
                kept.Play(playKey);
                return kept;
            case EffectPlayMode.Always:
                model.CreateEffect(info);
                return null;
            case EffectPlayMode.OneOff or EffectPlayMode.OneOffLoop:
                return model.CreateEffect(info);
            default:
                return null;
        }
    }

    /// <summary>Takes the mark off the name that says whose model is meant.</summary>
    private bool FindModel(ref string effect, [NotNullWhen(true)] out Model? model)
    {
        model = unit.Live()?.model;
        if (effect.StartsWith(UC_Prefix, StringComparison.Ordinal))
        {
            model = unit.Live()?.unitContainer.Live()?.model;
            if (model == null)
                VaelLog.Error($"使用UC@效果或动画，但是unitContainer为空: {effect} , Skill={name}");
            effect = effect[UC_Prefix.Length..];
        }
        return model != null;
    }
}
