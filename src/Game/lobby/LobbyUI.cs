/// <summary>What the lobby's screens are made of, for everybody who looks for it.</summary>
public class LobbyUI : EngineComponent
{
    public static LobbyUI? instance;

    public LobbyPageManager pageManager;
    public RectTransform rootUI;

    public override void Awake() => instance = this;
}
