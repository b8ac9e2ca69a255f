/// <summary>Follows the level of effects.</summary>
public interface IDisplayEffectLevelChangeObserver
{
    void OnLevelChange(DisplayEffectLevel level);
}

/// <summary>What is only there while the effects are rich enough.</summary>
public class DisplayEffectLevelObjectSwitch : EngineComponent, IDisplayEffectLevelChangeObserver
{
    public SceneObject target;

    /// <summary>The simplest level at which the target is still shown.</summary>
    public DisplayEffectLevel levelRequire;

    public override void OnEnable() => SystemOptionHelper.RegisterDisplayEffectLevelChangeObserver(this);
    public override void OnDisable() => SystemOptionHelper.RemoveDisplayEffectLevelChangeObserver(this);

    public void OnLevelChange(DisplayEffectLevel level) => target.isActive = levelRequire >= level;
}

/// <summary>Turns the glow of a camera on and off.</summary>
public class DisplayEffectLevelPostProcessingSwitch : EngineComponent, IDisplayEffectLevelChangeObserver
{
    public override void OnEnable() => SystemOptionHelper.RegisterDisplayEffectLevelChangeObserver(this);
    public override void OnDisable() => SystemOptionHelper.RemoveDisplayEffectLevelChangeObserver(this);

    public void OnLevelChange(DisplayEffectLevel level)
    {
        var glows = DisplayEffectDetailOption.postProcessingEffect;
        EffectPostProcessing.enableEffectPPOnly = glows;
        if (Get<EffectPostProcessing>() is { } effects)
            effects.enabled = glows;
        if (Get<ShieldPostprocess>() is { } shields)
            shields.enabled = glows;
    }
}
