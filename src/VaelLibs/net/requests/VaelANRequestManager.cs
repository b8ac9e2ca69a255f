/// <summary>Sends requests strictly one after the other, so that the server sees the player's changes in their order. The first failure stops it.</summary>
/// <remarks>Requests that wait when the connection drops go first once it is back, before <see cref="WorkContinue"/> lets the later ones follow.</remarks>
public class VaelANRequestManager : EngineComponent
{
    private const string Module = "VaelANRequestManager";

    public static VaelANRequestManager? instance;

    /// <summary>So many requests, the running one included, count as busy.</summary>
    public int queueCountToWait = 2;

    /// <summary>Seconds without an answer that count as busy.</summary>
    public float timeToWait = 7;

    /// <summary>The session found a fault of its own: nothing goes out until <see cref="Clear"/>.</summary>
    public bool clientStateError;

    private readonly Queue<VaelANRequest> _queue = [];
    private readonly Queue<VaelANRequest> _leftOver = [];
    private VaelSocketIOClient? _client;
    private VaelANRequest? _current, _currentLeftOver;
    private double _startTime;
    private bool _waitTimeout;

    public int curQueueCount => _queue.Count;
    public bool hasTask => load > 0;

    /// <summary>A request was sent and is not answered yet.</summary>
    public bool isAsking => _current is not null || _currentLeftOver is not null;

    public bool hasManyTask => _queue.Count >= queueCountToWait / 2;

    /// <summary>What the player reads about the failure that stopped the queue.</summary>
    public string errorMsg { get; private set; } = "";

    public bool rspError { get; private set; }
    public RspState rspState { get; private set; }
    public int rspCode { get; private set; }
    public bool inBusy { get; private set; }
    public bool inWorkPause { get; private set; }

    /// <summary>All requests from before the connection dropped are answered.</summary>
    public bool isResetLeftFinish => _currentLeftOver is null && _leftOver.Count == 0;

    private int load => _queue.Count + (_current is null ? 0 : 1);
    private bool isStopped => rspError || clientStateError;

    /// <summary>Makes the one manager, unless there is one.</summary>
    /// <param name="queueCountToWait">0 or less keeps the default, as with the time.</param>
    public static VaelANRequestManager Create(VaelSocketIOClient? ioClient, int queueCountToWait, float timeToWait, SceneObject? goAttachOn = null)
    {
        if (instance != null)
            return instance;
        var manager = (goAttachOn == null ? new SceneObject(Module) : goAttachOn).Add<VaelANRequestManager>();
        manager.Init(ioClient, queueCountToWait, timeToWait);
        return manager;
    }

    public void Init(VaelSocketIOClient? ioClient, int queueCountToWait, float timeToWait)
    {
        _client = ioClient;
        if (queueCountToWait > 0)
            this.queueCountToWait = queueCountToWait;
        if (timeToWait > 0)
            this.timeToWait = timeToWait;
    }

    /// <summary>Queues a request. One that has already failed comes back while the queue is stopped.</summary>
    public VaelRequest Add(string ev, JsonNode? dataReq)
    {
        if (isStopped)
            return new VaelRequestError(rspError ? "VaelANRequireManager rspError" : "VaelANRequireManager clientStateError");
        if (inBusy)
            VaelLog.MWarning2(Module, $"the task queue is busy, queueCount={load}, waitTimeout={_waitTimeout}, curRequest={_current?.ToString() ?? "null"}");

        var request = new VaelANRequest(_client, ev, dataReq);
        if (inWorkPause || _current is not null)
            _queue.Enqueue(request);
        else
            Begin(request);
        return request;
    }

    public VaelRequest AddL(string ev, JsonNode? dataReq) => Add(ev, dataReq);

    /// <summary>For a connection that dropped: the running request is given up, the queued ones wait for the next connection.</summary>
    public void DisconnectResetAndWorkPause()
    {
        if (_current is { rspState: RspState.Waiting })
            VaelLog.MWarning2(Module, "VaelANRequestManager.ClearCurRequest: cur request is waiting, but clear it!");
        while (_queue.TryDequeue(out var request))
            _leftOver.Enqueue(request);
        inWorkPause = true;
        Restart();
    }

    public void WorkContinue() => inWorkPause = false;

    /// <summary>Drops all requests and begins anew.</summary>
    public void Clear()
    {
        VaelANRequest[] dropped = [.. _queue, .. _leftOver];
        _queue.Clear();
        _leftOver.Clear();
        clientStateError = false;
        foreach (var request in dropped)
            request.Drop();
        Restart();
    }

    public override void Awake()
    {
        sceneObject.KeepAcrossScenes();
        instance = this;
    }

    public override void Update()
    {
        if (inWorkPause)
        {
            Settle(ref _currentLeftOver, "ResetLeft-Deal rsp error: ");

            // Without a connection the next one would only fail, and a change of the player's would be lost.
            if (!isStopped && _currentLeftOver is null && _leftOver.TryPeek(out var next) && next.isConnected)
                (_currentLeftOver = _leftOver.Dequeue()).StartTask();
            return;
        }

        Settle(ref _current, "rsp error: ");
        if (isStopped)
            return;
        if (_current is null && _queue.TryDequeue(out var request))
            Begin(request);
        UpdateBusy();
    }

    private void Begin(VaelANRequest request)
    {
        _current = request;
        _startTime = EngineTime.realTime;
        request.StartTask();
    }

    /// <summary>Lets an answered request go. Its failure stops the queue, unless it may fail.</summary>
    private void Settle(ref VaelANRequest? current, string prefix)
    {
        if (current is not { isRsp: true } request)
            return;
        current = null;
        if (!request.isRspFailOrError || request.allowError)
            return;
        rspError = true;
        rspState = request.rspState;
        rspCode = request.rspCode;
        errorMsg = RspCodeBasic.GetMsg(rspCode);
        VaelLog.MError(Module, prefix + request);
    }

    private void UpdateBusy()
    {
        if (inBusy)
        {
            if (!hasTask)
            {
                inBusy = false;
                _waitTimeout = false;
            }

            return;
        }

        _waitTimeout = _current is not null && EngineTime.realTime - _startTime > timeToWait && load < queueCountToWait;
        inBusy = _waitTimeout || load >= queueCountToWait;
    }

    /// <summary>Gives up what is under way and forgets all errors.</summary>
    private void Restart()
    {
        VaelANRequest?[] running = [_current, _currentLeftOver];
        _current = null;
        _currentLeftOver = null;
        rspError = false;
        errorMsg = "";
        inBusy = false;
        _waitTimeout = false;
        foreach (var request in running)
            request?.GiveUp();
    }
}
