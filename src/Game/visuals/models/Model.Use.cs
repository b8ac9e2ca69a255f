/// <summary>
/// Effects, animations and combinations played by name. Whoever plays one can be called back on the way, at the moment that
/// its definition names; where there is nothing to wait for the call comes at once, so that no cast ever hangs.
/// </summary>
public sealed partial class Model
{
    public const int AnimEffectUseTypeId_No = 0;
    public const int AnimEffectUseTypeId_Effect = 1;
    public const int AnimEffectUseTypeId_Anim = 2;
    public const int AnimEffectUseTypeId_Combin = 4;

    private Dictionary<string, int>? _kinds;

    public Effect? UseEffect(string effectName, string playKey = "", Action? onExec = null)
    {
        var info = effectName == "" ? null : infoEffectList.Get(effectName);
        var effect = info?.GetEffectStyle(style)?.mode switch
        {
            EffectPlayMode.PlayLoop or EffectPlayMode.PlayOneTime => PlayEffect(info.name, playKey),
            EffectPlayMode.OneOff or EffectPlayMode.OneOffLoop => CreateEffect(info),
            _ => null,
        };

        if (onExec is null)
            return effect;
        if (effect != null && info!.execTimePoint > 0)
            BattleTimer.AddTimer(this, Math.Min(info.execTimePoint, 1) * effect.actionRequireDuration, 1, onExec, "Effect-" + effectName);
        else
            onExec();
        return effect;
    }

    public void UseEffectStop(string effectName)
    {
        if (effectName != "" && infoEffectList.Get(effectName)?.GetEffectStyle(style)?.mode is EffectPlayMode.PlayLoop or EffectPlayMode.PlayOneTime)
            StopEffect(effectName);
    }

    /// <summary>Plays a kept effect, which is made now if nobody has played it yet.</summary>
    public Effect? PlayEffect(string name, string playKey = "")
    {
        var effect = effectPlays.GetValueOrDefault(name).Live();
        if (effect == null)
        {
            effect = infoEffectList.Get(name) is { } info ? CreateEffect(info) : null;
            if (effect == null)
                return null;

            // Others go back to the manager when they end, who gives them to the next ship.
            if (!effect.recyclable)
                effectPlays[name] = effect;
        }

        effect.Play(playKey);
        return effect;
    }

    /// <summary>Stops a kept effect that would not end by itself.</summary>
    public Effect? StopEffect(string name)
    {
        if (innerChildModel)
        {
            RefuseInner(nameof(StopEffect));
            return null;
        }

        var effect = effectPlays.GetValueOrDefault(name).Live();
        if (effect?.effectPlayMode == EffectPlayMode.PlayLoop)
            effect.Stop();
        return effect;
    }

    public InfoAnim? UseAnim(string animName, Action? onExec = null)
    {
        var anim = infoModel?.infoAnimList.Get(animName);
        if (anim is not null && spriteAnims is not null)
        {
            Play(anim);
            if (onExec is not null && anim is { duration: > 0, execTimePoint: > 0 })
            {
                CallLater(anim.duration * anim.execTimePoint, onExec);
                return anim;
            }
        }

        onExec?.Invoke();
        return anim;
    }

    /// <summary>Stops an animation that would not end by itself.</summary>
    public void UseAnimStop(string animName)
    {
        if (spriteAnims is null || infoModel?.infoAnimList.Get(animName) is not { playMode: AnimPlayMode.PlayLoop } anim)
            return;
        if (anim.component == AnimComponent.SpriteAnim)
        {
            foreach (var frames in spriteAnims)
                if (frames.animName == anim.animName)
                    frames.StopAnim();
        }
        else if (FindAnimator(anim).Live() is { } machine)
        {
            if (anim.stopState != "")
                machine.Play(anim.stopState);
            else
                machine.SetFlag(anim.parameter, false);
        }
    }

    public void UseCombin(string combinName, Action? onExec = null)
    {
        var combin = infoModel?.infoUseCombinList.Get(combinName);
        if (onExec is not null && combin?.execTimePoint > 0)
        {
            CallLater(combin.execTimePoint, onExec);
            onExec = null;
        }

        // The first one that can be played makes the call.
        foreach (var item in combin?.items ?? [])
        {
            if (item.type == InfoUseCombin.Type_Effect)
                UseEffect(item.name, item.playKey, onExec);
            else if (item.type == InfoUseCombin.Type_Anim)
                UseAnim(item.name, onExec);
            else
                continue;
            onExec = null;
        }

        onExec?.Invoke();
    }

    public void UseCombinStop(string combinName)
    {
        foreach (var item in infoModel?.infoUseCombinList.Get(combinName)?.items ?? [])
            if (item.type == InfoUseCombin.Type_Effect)
                UseEffectStop(item.name);
            else if (item.type == InfoUseCombin.Type_Anim)
                UseAnimStop(item.name);
    }

    /// <summary>Plays whatever the definition has under a name. False when that is nothing.</summary>
    public bool UseAnimOrEffect(string effectOrAnimName, string playKey = "", Action? onExec = null)
    {
        var kinds = KindsOf(effectOrAnimName);
        if ((kinds & AnimEffectUseTypeId_Combin) != 0)
        {
            UseCombin(effectOrAnimName, onExec);
            onExec = null;
        }

        if ((kinds & AnimEffectUseTypeId_Effect) != 0)
        {
            UseEffect(effectOrAnimName, playKey, onExec);
            onExec = null;
        }

        if ((kinds & AnimEffectUseTypeId_Anim) != 0)
            UseAnim(effectOrAnimName, onExec);
        return kinds != AnimEffectUseTypeId_No;
    }

    public void UseAnimOrEffectStop(string effectOrAnimName)
    {
        var kinds = KindsOf(effectOrAnimName);
        if ((kinds & AnimEffectUseTypeId_Combin) != 0)
            UseCombinStop(effectOrAnimName);
        if ((kinds & AnimEffectUseTypeId_Effect) != 0)
            UseEffectStop(effectOrAnimName);
        if ((kinds & AnimEffectUseTypeId_Anim) != 0)
            UseAnimStop(effectOrAnimName);
    }

    private int KindsOf(string name)
    {
        if (infoModel is null)
            return AnimEffectUseTypeId_No;
        if (_kinds?.TryGetValue(name, out var kinds) == true)
            return kinds;
        kinds = (infoModel.infoUseCombinList.ContainsKey(name) ? AnimEffectUseTypeId_Combin : 0)
            | (infoModel.allEffects.ContainsKey(name) ? AnimEffectUseTypeId_Effect : 0)
            | (infoModel.infoAnimList.ContainsKey(name) ? AnimEffectUseTypeId_Anim : 0);
        return (_kinds ??= [])[name] = kinds;
    }

    private void Play(InfoAnim anim)
    {
        if (anim.component == AnimComponent.SpriteAnim)
            PlayFrames(anim);
        else if (FindAnimator(anim).Live() is not { } machine)
            return;
        else if (anim.state != "")
            machine.Play(anim.state);
        else if (anim.playMode == AnimPlayMode.PlayOneTime)
            machine.SetTrigger(anim.parameter);
        else
            machine.SetFlag(anim.parameter, true);
    }

    /// <summary>A picture shows one animation at a time: the last one that was asked for.</summary>
    private void PlayFrames(InfoAnim anim)
    {
        if (Array.Find(spriteAnims!, a => a.animName == anim.animName).Live() is not { } frames)
            return;
        foreach (var other in spriteAnims!)
            if (other != frames && other.spriteRenderer == frames.spriteRenderer)
                other.StopAnim();
        frames.PlayAnim(anim.playMode == AnimPlayMode.PlayLoop ? -1 : 1);
    }

    private Animator? FindAnimator(InfoAnim anim) => anim.animator == "" ? animator : Array.Find(animators, a => a.name == anim.animator);

    // Real time: a cast goes on where the battle is slowed down to show it.
    private void CallLater(float seconds, Action call) => Tween.After(seconds, call).Unscaled().For(this);
}
