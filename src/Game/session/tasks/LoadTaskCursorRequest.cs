/// <summary>Gets a long list in pages. The server says how long it is, and where the next page begins.</summary>
public class LoadTaskCursorRequest : VaelRequest, ILoadTask
{
    private readonly Func<JsonNode> _onCreateReq;
    private readonly Action<IVaelRequest> _onDataFill;
    private readonly Func<bool>? _onReadyCheck;

    private int _size = -1;
    private int _cursor = -1;
    private bool _wantsNext;

    /// <param name="onDataFill">Takes each page.</param>
    public LoadTaskCursorRequest(VaelSocketIOClient? ioClient, string ev, Func<JsonNode> onCreateReq, Action<IVaelRequest> onDataFill, Func<bool>? onReadyCheck = null)
        : this(ev, ioClient, ev, onCreateReq, onDataFill, onReadyCheck) => debugName = "LoadTaskCursorRequest." + ev;

    public LoadTaskCursorRequest(string taskName, VaelSocketIOClient? ioClient, string ev, Func<JsonNode> onCreateReq, Action<IVaelRequest> onDataFill,
        Func<bool>? onReadyCheck = null) : base(ioClient)
    {
        (this.taskName, eventName, debugName) = (taskName, ev, $"LoadTaskCursorRequest.{taskName}.{ev}");
        (_onCreateReq, _onDataFill, _onReadyCheck) = (onCreateReq, onDataFill, onReadyCheck);
        onRspSucc = OnPage;
    }

    public string taskName { get; }
    public string debugName { get; }
    public string debugMsg => $"{debugName}: {this}";
    public int priority { get; set; }
    public bool isStart { get; set; }

    /// <summary>All pages are there, or one of them failed.</summary>
    public bool isComplete => isRsp && !_wantsNext;

    public bool isOK => isComplete && isRspOK;
    public float progress => _size < 1 ? 0 : Math.Clamp(_cursor / (float)_size, 0, 1);

    public void Start()
    {
        (isStart, _size, _cursor) = (true, -1, -1);
        AskFor(page: 0);
    }

    public void Update()
    {
        if (_wantsNext)
            AskFor(_cursor);
    }

    public bool ReadyCheck() => _onReadyCheck?.Invoke() ?? true;

    void ILoadTask.GiveUp()
    {
        if (_wantsNext)
            SetError(RspCodeBasic.GiveUp, "given up between two pages");
        _wantsNext = false;
        GiveUp();
    }

    private void AskFor(int page)
    {
        _wantsNext = false;
        if (!socketIOClient.CanAsk())
        {
            SetError(RspCodeBasic.NoConnection, "no line");
            return;
        }

        var body = _onCreateReq();
        body["cursor"] = page;
        Begin(eventName, body, "req(LoginTaskCursorRequest)");
        Ask(socketIOClient);
    }

    private void OnPage(IVaelRequest request)
    {
        if (_size < 0)
            _size = VaelJSONObjectReader.ReadInt(dataRsp, "size", -1);
        var last = _cursor;
        _cursor = VaelJSONObjectReader.ReadInt(dataRsp, "cursor", -1);

        // A cursor that stands still would ask for the same page for ever.
        if (_size < 0 || _cursor < 0 || (_cursor < _size && _cursor <= last))
        {
            VaelLog.MError("LoginTaskCursorRequest", $"cursor data is invalid, taskName={taskName},rspData{dataRsp}");
            (rspState, rspCode) = (RspState.Error, RspCodeBasic.RspDataParseError);
        }
        else if (LoadAnswer.Take(this, taskName, _onDataFill) is { } code)
        {
            (rspState, rspCode) = (RspState.RspFail, code);
        }
        else
        {
            _wantsNext = _cursor < _size;
        }
    }
}
