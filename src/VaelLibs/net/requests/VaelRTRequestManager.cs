/// <summary>Sends requests at once, side by side. Those that the player waits for ("key") can be watched apart from the others.</summary>
public class VaelRTRequestManager : EngineComponent
{
    private const string Module = "VaelRTRequestManager";

    public static VaelRTRequestManager? instance;

    /// <summary>The session found a fault of its own: no new request is taken until <see cref="Clear"/>.</summary>
    public bool clientStateError;

    private readonly List<VaelRTRequest> _key = [], _parallel = [];
    private VaelSocketIOClient? _client;

    /// <summary>What the player reads about the last failure.</summary>
    public string errorMsg { get; private set; } = "";

    public bool rspError { get; private set; }
    public RspState rspState { get; private set; }
    public int rspCode { get; private set; }
    public bool inWorkPause { get; private set; }
    public bool inKeyRspWaiting => _key.Count > 0;
    public bool inParallelRspWaiting => _parallel.Count > 0;
    public bool inRspWaiting => inKeyRspWaiting || inParallelRspWaiting;

    /// <summary>Makes the one manager, unless there is one.</summary>
    public static VaelRTRequestManager Create(VaelSocketIOClient? ioClient, SceneObject? goAttachOn = null)
    {
        if (instance != null)
            return instance;
        var manager = (goAttachOn == null ? new SceneObject(Module) : goAttachOn).Add<VaelRTRequestManager>();
        manager.Init(ioClient);
        return manager;
    }

    public void Init(VaelSocketIOClient? ioClient) => _client = ioClient;

    public VaelRequest StartKey(string eventName, JsonNode? dataReq, bool allowError = false) => Start(_key, eventName, dataReq, allowError);
    public VaelRequest StartParallel(string eventName, JsonNode? dataReq, bool allowError = true) => Start(_parallel, eventName, dataReq, allowError);

    /// <summary>For a connection that dropped: what was sent is given up, what came later waits for <see cref="WorkContinue"/>.</summary>
    public void DisconnectResetAndWorkPause()
    {
        inWorkPause = true;
        Restart(r => r.rspState != RspState.NoStart);
    }

    public void WorkContinue() => inWorkPause = false;

    /// <summary>Drops all requests and begins anew.</summary>
    public void Clear()
    {
        clientStateError = false;
        Restart(_ => true);
    }

    public override void Awake()
    {
        sceneObject.KeepAcrossScenes();
        instance = this;
    }

    public override void Update()
    {
        if (inWorkPause)
            return;
        Advance(_key, "key");
        Advance(_parallel, "parallel");
    }

    private VaelRequest Start(List<VaelRTRequest> list, string eventName, JsonNode? dataReq, bool allowError)
    {
        if (rspError || clientStateError)
            return new VaelRequestError(rspError ? "VaelRTRequestManager rspError" : "VaelRTRequestManager clientStateError");
        var request = new VaelRTRequest(_client, eventName, dataReq) { allowError = allowError };
        list.Add(request);
        return inWorkPause ? request : request.StartTask();
    }

    private void Advance(List<VaelRTRequest> list, string name)
    {
        foreach (var request in list)
        {
            if (request.rspState == RspState.NoStart)
                request.StartTask();
            else if (request.isRspFailOrError && !request.allowError)
                Note(request, name);
        }

        list.RemoveAll(r => r.isRsp);
    }

    private void Note(VaelRTRequest request, string name)
    {
        rspError = true;
        rspState = request.rspState;
        rspCode = request.rspCode;
        errorMsg = RspCodeBasic.GetMsg(rspCode);
        EngineLog.Error($"VaelRTRequestManager: rsp({name}) error: {request}");
    }

    private void Restart(Predicate<VaelRTRequest> dropped)
    {
        var all = _key.Concat(_parallel).Where(r => dropped(r)).ToArray();
        _key.RemoveAll(dropped);
        _parallel.RemoveAll(dropped);
        rspError = false;
        errorMsg = "";
        foreach (var request in all)
            request.Drop();
    }
}
