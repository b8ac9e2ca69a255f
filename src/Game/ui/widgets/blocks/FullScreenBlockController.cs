/// <summary>Blocks the whole screen while the game waits for something.</summary>
public class FullScreenBlockController : EngineComponent
{
    static FullScreenBlockController() => GameLoop.onReset += () => instance = null;

    public static FullScreenBlockController? instance { get; private set; }

    /// <summary>Takes touches without being seen.</summary>
    public VaelFullScreenBlock inputBlock;

    public override void Awake() => instance = this;
}
