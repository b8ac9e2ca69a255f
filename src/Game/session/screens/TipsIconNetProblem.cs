/// <summary>A small sign that an answer is late or the line is bad.</summary>
public class TipsIconNetProblem : EngineComponent
{
    public SceneObject icon;

    private float _waited;

    public override void Awake() => icon.isActive = false;

    public override void Update()
    {
        _waited = GameClient.isInstanced ? Math.Min(1, _waited + Growth()) : 0;
        icon.isActive = _waited >= 1;
    }

    /// <summary>Changes of the player's data may take five times as long as an answer that he waits for.</summary>
    private float Growth()
    {
        var trouble = GameClient.isInTrouble ? 1 : 0;
        var queue = GameClient.ANRequestManager;
        if (queue.hasTask)
            return trouble + EngineTime.unscaledDeltaTime / 5;
        if (GameClient.RTRequestManager.inRspWaiting || VaelNetworkTime.requestState == RspState.Waiting)
            return trouble + EngineTime.unscaledDeltaTime;
        return -_waited;
    }
}
