/// <summary>Gets a long list in pages. The server says how long it is, and where the next page begins.</summary>
public class LoadTaskCursorRequest : RequestTask
{
    private readonly Action<IVaelRequest> _onDataFill;

    private int _size = -1;
    private int _cursor = -1;
    private bool _wantsNext;

    /// <param name="onDataFill">Takes each page.</param>
    public LoadTaskCursorRequest(VaelSocketIOClient? ioClient, string ev, Func<JsonNode> onCreateReq,
        Action<IVaelRequest> onDataFill, Func<bool>? onReadyCheck = null)
        : this(null, ioClient, ev, onCreateReq, onDataFill, onReadyCheck)
    {
    }

    public LoadTaskCursorRequest(string? taskName, VaelSocketIOClient? ioClient, string ev, Func<JsonNode> onCreateReq, Action<IVaelRequest> onDataFill,
        Func<bool>? onReadyCheck = null) : base(taskName, ioClient, ev, onCreateReq, onReadyCheck)
    {
        _onDataFill = onDataFill;
        onRspSucc = OnPage;
    }

    public override bool isStart { get; set; }

    /// <summary>All pages are there, or one of them failed.</summary>
    public override bool isComplete => isRsp && !_wantsNext;

    public override float progress => _size < 1 ? 0 : Math.Clamp(_cursor / (float)_size, 0, 1);

    public override void Start()
    {
        isStart = true;
        _size = -1;
        _cursor = -1;
        AskFor(page: 0);
    }

    public override void Update()
    {
        if (_wantsNext)
            AskFor(_cursor);
    }

    protected override void GiveUpTask()
    {
        if (_wantsNext)
            SetError(RspCodeBasic.GiveUp, "given up between two pages");
        _wantsNext = false;
        GiveUp();
    }

    private void AskFor(int page)
    {
        _wantsNext = false;
        Send("req(LoginTaskCursorRequest)", body => body["cursor"] = page);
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
            rspState = RspState.Error;
            rspCode = RspCodeBasic.RspDataParseError;
        }
        else
        {
            _wantsNext = Read(_onDataFill) && _cursor < _size;
        }
    }
}
