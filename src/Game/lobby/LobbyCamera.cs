/// <summary>Shows the world as large as the pages before it: a taller window sees more of it.</summary>
public class LobbyCamera : EngineComponent
{
    private const float HalfWidth = 540, LeastHalfHeight = 960;

    public override void Update() => Get<Camera>()!.orthographicSize = Math.Max(LeastHalfHeight, HalfWidth * Screen.height / Screen.width);
}

/// <summary>Makes the sky as wide as the window.</summary>
public class WideSky : EngineComponent
{
    /// <summary>Width against height for which it is drawn.</summary>
    public float aspect = 0.6f;

    public override void Update() => transform.localScale = new Vector3(Math.Max(1, (float)Screen.width / Screen.height / aspect)) with { Z = 1 };
}
