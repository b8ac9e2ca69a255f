/// <summary>On a point of a model: what an effect that sits there does differently.</summary>
public class EffectParams : EngineComponent
{
    public bool useColor;
    public Color color = Color.white;
    public bool useScale;
    public Vector3 scale = Vector3.One;

    /// <summary>The effect grows with its point and the model.</summary>
    public bool attachWithModelScale;
}

public class EffectParamsHalo : EffectParams;
