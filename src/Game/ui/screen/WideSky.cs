/// <summary>Makes the sky as wide as the window.</summary>
public class WideSky : EngineComponent
{
    /// <summary>Width against height for which it is drawn.</summary>
    public float aspect = 0.6f;

    public override void Update() => transform.localScale = new Vector3(Math.Max(1, (float)Screen.width / Screen.height / aspect)) with { Z = 1 };
}
