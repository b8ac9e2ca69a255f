/// <summary>A request that is sent again as long as its caller wants that.</summary>
public class LoadTaskRequestReliable : RequestTask
{
    /// <summary>From an answer to the next try. A caller who always wants another one would otherwise ask in each frame, also without a line.</summary>
    private const float RetrySeconds = 0.5f;

    private readonly Func<IVaelRequest, bool> _onRspDataSucc;
    private readonly Func<IVaelRequest, bool>? _onRspDataFail;

    /// <param name="onRspSucc">Takes a good answer; true sends the request again.</param>
    /// <param name="onRspFail">Takes a failure; true sends the request again.</param>
    public LoadTaskRequestReliable(VaelSocketIOClient? ioClient, string ev, Func<JsonNode> onCreateReq, Func<IVaelRequest, bool> onRspSucc,
        Func<IVaelRequest, bool>? onRspFail = null, Func<bool>? onReadyCheck = null)
        : this(null, ioClient, ev, onCreateReq, onRspSucc, onRspFail, onReadyCheck)
    {
    }

    public LoadTaskRequestReliable(string? taskName, VaelSocketIOClient? ioClient, string ev, Func<JsonNode> onCreateReq, Func<IVaelRequest, bool> onRspSucc,
        Func<IVaelRequest, bool>? onRspFail = null, Func<bool>? onReadyCheck = null) : base(taskName, ioClient, ev, onCreateReq, onReadyCheck)
    {
        _onRspDataSucc = onRspSucc;
        _onRspDataFail = onRspFail;
        this.onRspSucc = OnSucc;
        this.onRspFail = OnFail;
    }

    public override void Start()
    {
        Tween.Stop(this);
        base.Start();
    }

    private void OnSucc(IVaelRequest request)
    {
        var again = false;
        if (Read(answer => again = _onRspDataSucc(answer)) && again)
            SendAgain();
    }

    private void OnFail(IVaelRequest request)
    {
        // Nobody would hear the answer to a request that was given up.
        if (_onRspDataFail?.Invoke(this) == true && !giveUp)
            SendAgain();
        else
            rspState = RspState.RspFail;
    }

    private void SendAgain()
    {
        rspState = RspState.Waiting;
        Tween.After(RetrySeconds, () =>
        {
            if (!giveUp)
                Send("req(try again)", evenOffline: true);
        }).Unscaled().For(this);
    }
}
