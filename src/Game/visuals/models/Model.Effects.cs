/// <summary>Effects of a model: made from definitions, and played or stopped all at once.</summary>
public sealed partial class Model
{
    /// <summary>Makes an effect of the definition, at its point. Null for one that shows nothing in this style.</summary>
    public Effect? CreateEffect(InfoEffect info)
    {
        if (info.GetEffectStyle(style) is not { } look)
            return null;
        var tint = info.color != "" ? VaelColor.HexStrToColor(info.color) : color;
        var point = info.pointOn != "" ? FindPoint_Effect(info.pointOn) : effectTempNode!;
        if (info.attach == ModelAttachMode.Attach || !look.recyclable)
            return EffectManager.CreateAttachEffect(info.effectType, info.effectName, this, point, tint, info.scale);
        return EffectManager.CreateEffect(info.effectType, info.effectName, style, tint, info.scale, point.position, 0, info.requireDuration,
            this, info.attach == ModelAttachMode.Follow ? point : null, null, useAudio2: false);
    }

    /// <summary>Attaches an effect that the definition does not have.</summary>
    /// <param name="pointOn">Empty for the middle.</param>
    /// <param name="effectColor">Transparent for that of the model.</param>
    public Effect? CreateExternalEffect(string effectType, string effectSubName, string pointOn, Color effectColor, float effectScale) =>
        EffectManager.CreateAttachEffect(
            effectType, effectSubName, this, pointOn != "" ? FindPoint_Effect(pointOn) : effectTempNode!, effectColor, effectScale);

    public Effect? CreateExternalEffect(string effectType, string effectSubName, string pointOn) =>
        CreateExternalEffect(effectType, effectSubName, pointOn, Color.clear, 0);

    /// <param name="allOrModelOnly">True for everything below the model, false for its own fixed effects.</param>
    public void PlayAllEffect(bool allOrModelOnly, string playKeys = "")
    {
        if (allOrModelOnly)
            sceneObject.Broadcast(nameof(Effect.MC_EffectPlay), playKeys);
        else
            ForFixedEffects(e => e.Play(playKeys));
    }

    /// <inheritdoc cref="PlayAllEffect"/>
    public void ResetAllEffect(bool allOrModelOnly, string playKeys = "")
    {
        if (allOrModelOnly)
            sceneObject.Broadcast(nameof(Effect.MC_EffectReset), playKeys);
        else
            ForFixedEffects(e => e.Reset(playKeys));
    }

    /// <param name="allOrModelOnly">True for everything below the model, false for its own effects.</param>
    public void StopAllEffect(bool allOrModelOnly)
    {
        if (allOrModelOnly)
        {
            sceneObject.Broadcast(nameof(Effect.MC_EffectStop));
            return;
        }

        modelEffects.ForEach(e => e.Live()?.Stop());
        childModels.ForEach(m => m.Live()?.StopAllEffect(false));
        foreach (var effect in effectPlays.Values)
            effect.Live()?.Stop();
    }

    /// <summary>Shows or hides the fixed effects.</summary>
    public void EnableEffect(bool enable, bool includeChildModel = true)
    {
        foreach (var effect in modelEffects)
            if (effect != null)
                effect.sceneObject.isActive = enable;
        if (includeChildModel)
            childModels.ForEach(m => m.Live()?.EnableEffect(enable));
    }

    private void ForFixedEffects(Action<Effect> act)
    {
        foreach (var effect in modelEffects)
            if (effect != null)
                act(effect);
        childModels.ForEach(m => m.Live()?.ForFixedEffects(act));
    }
}
