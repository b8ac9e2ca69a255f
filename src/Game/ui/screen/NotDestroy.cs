/// <summary>Keeps its object when the scene changes.</summary>
public class NotDestroy : EngineComponent
{
    public override void Awake() => sceneObject.KeepAcrossScenes();
}

/// <summary>Lets game time run at its normal speed again when its scene begins.</summary>
public class TimeScaleRecover : EngineComponent
{
    public override void OnEnable() => VaelTimeScaleManager.gameTimeScale = 1;
}
