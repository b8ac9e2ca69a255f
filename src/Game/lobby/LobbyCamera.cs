/// <summary>Shows the world as large as the pages before it: a taller window sees more of it.</summary>
public class LobbyCamera : EngineComponent
{
    private const float HalfWidth = 540, LeastHalfHeight = 960;

    public override void Update() => Get<Camera>()!.orthographicSize = Math.Max(LeastHalfHeight, HalfWidth * Screen.height / Screen.width);
}
