// The heartbeat: it sets the clock, and shows early that something is wrong with the line or the account.
public partial class VaelNetworkTime
{
    /// <summary>Gets the minutes that the player has played today, where the server counts them.</summary>
    public static Action<float>? onPlayTime;

    /// <summary>Asks the server not to refuse old versions.</summary>
    public static bool disableVersionCheck;

    /// <summary>A heartbeat follows at once when somebody has set the device's clock, or the game was away.</summary>
    public static bool timeCheckMode;

    public static string errorMsg = "";
    public static int errorRspCode = RspCodeBasic.Unknown;

    private const string Module = "VaelNetworkTime";
    private const int MaxTryCount = 5;

    // An answer that took longer says too little about the time.
    private const double LongestAnswer = 10;

    private static VaelNetworkTime? _instance;

    /// <summary>The first heartbeat is through, so the others may follow.</summary>
    private static bool _isTimeInit;

    /// <summary>A heartbeat is under way.</summary>
    private static bool _inSync;

    private static int _failures, _initFailures;

    private VaelSocketIOClient _client = null!;
    private VaelRequest _request = null!;
    private DateTime _lastBeat, _lastLook;
    private float _sinceLook;

    public static bool isStateError { get; private set; }
    public static RspState requestState => _instance == null ? RspState.NoStart : _instance._request.rspState;

    public static void Create(VaelSocketIOClient ioClient, SceneObject? attachOn)
    {
        timeCheckMode = true;
        if (_instance != null)
            return;
        if (attachOn == null)
            (attachOn = new SceneObject(Module)).KeepAcrossScenes();
        _instance = attachOn.Add<VaelNetworkTime>();
        _instance._client = ioClient;
        _instance._request = new VaelRequest(ioClient);
        _instance._request.AddRspSucc(_instance.OnAnswer).AddRspFail(_instance.OnFail);
    }

    /// <summary>The first heartbeat of a session. It is repeated until it is answered fast enough, or five times in vain.</summary>
    public static ILoadTask InitTask()
    {
        VaelLog.MDebug(Module, $"InitTask Start: isError={isStateError}, isTimeInit={_isTimeInit}");
        Clear();
        _initFailures = 0;
        return new LoadTaskRequestReliable(_instance!._client, "common.heart", () =>
        {
            var request = GetReq();
            request["init"] = true;
            return request;
        }, OnInitAnswer, OnInitFail);
    }

    /// <summary>The next heartbeat comes now.</summary>
    public static void SyncAtOnce()
    {
        if (_instance != null)
            _instance._lastBeat = DateTime.Now.AddHours(-1);
    }

    public static void Clear()
    {
        _isTimeInit = false;
        _inSync = false;
        isStateError = false;
        errorMsg = "";
        errorRspCode = RspCodeBasic.Unknown;
    }

    /// <summary>For a line that broke: the clock waits for the next first heartbeat.</summary>
    public static void DisconnectReset()
    {
        VaelLog.MDebug(Module, "DisconnectReset");
        Clear();
        _instance.Live()?._request.GiveUp();
    }

    public override void Update()
    {
        if (!_isTimeInit || isStateError || !GameClient.isLoginOK)
            return;
        var now = DateTime.Now;
        if ((now - _lastBeat).TotalSeconds >= ConfigSystem._.NetworkTimeUpdateCircle.value)
        {
            Beat();
            return;
        }

        if (!timeCheckMode)
            return;
        _sinceLook += EngineTime.unscaledDeltaTime;
        if (_sinceLook <= 1)
            return;

        // Somebody set the device's clock, or the program stood still.
        if (Math.Abs((now - _lastLook).TotalSeconds) >= 10)
            Beat();
        _sinceLook = 0;
        _lastLook = now;
    }

    public override void OnApplicationPause(bool paused)
    {
        if (!timeCheckMode)
            return;
        if (!paused)
        {
            SyncAtOnce();
        }
        else if (_inSync)
        {
            _request.GiveUp();
            VaelLog.MInfo(Module, "application pause: giveup sync-task");
        }
    }

    private static JsonNode GetReq()
    {
        var request = GameClient.GenReqJson().WithVersion();
        request.SetFlag("noCheckVersion", VaelURConfig.devMode || disableVersionCheck);
        if (VaelURConfig.devMode)
            return request;
        request["md5"] = GameClient.urListMD5;
        request["urdataTime"] = GameClient.urdataTime;
        return request;
    }

    private static bool OnInitAnswer(IVaelRequest request)
    {
        _failures = 0;
        Reading reading;
        try
        {
            reading = Read(request);
            _ahead = reading.ahead;
        }
        catch (FormatException e)
        {
            VaelLog.Error($"{Module}.OnInitRsp: parse data fail:", e);
            GameClient.SetRspDataParseError("NetworkTime", request, e.Message, $"{e}");
            SetError(RspCodeBasic.RspDataParseError);
            onHeart?.Invoke(request);
            return false;
        }

        if (reading.seconds <= LongestAnswer)
        {
            VaelLog.Debug($"{Module}: initRsp: \n{reading}");
            _isTimeInit = true;
            _instance!._lastBeat = DateTime.Now;
            _instance._lastLook = DateTime.Now;
            return false;
        }

        if (++_initFailures <= MaxTryCount)
        {
            VaelLog.Warning($"{Module}: initRsp: a long time for the request, try again\n{reading}");
            return true;
        }

        VaelLog.Error($"{Module}: initRsp: a long time for the request for too many time\n{reading}");
        GameClient.SetServerRspUnacceptableError(RspCodeBasic.TimeCheckFail, "time init check fail");
        SetError(RspCodeBasic.TimeCheckFail);
        return false;
    }

    private static bool OnInitFail(IVaelRequest request)
    {
        var again = request.rspCode < 1 && ++_initFailures <= MaxTryCount;
        var what = again ? "req fail,try again" : request.rspCode < 1 ? "client error" : "server return error";
        VaelLog.Warning($"{Module}: OnInitRspFail: {what}, rspCode={request.rspCode}");
        if (!again)
            SetError(request.rspCode);
        return again;
    }

    private static void SetError(int code) => (isStateError, errorRspCode, errorMsg) = (true, code, RspCodeBasic.GetMsg(code));

    /// <summary>For a game that begins anew.</summary>
    internal static void Forget()
    {
        Clear();
        _instance = null;
        onPlayTime = null;
        disableVersionCheck = false;
    }

    private void Beat()
    {
        if (_inSync)
            return;
        _inSync = true;
        _lastBeat = DateTime.Now;
        _request.Start("common.heart", GetReq());
    }

    private void OnAnswer(IVaelRequest request)
    {
        _failures = 0;
        try
        {
            // The first heartbeat set the clock. Now only the time zone may change, as in spring and autumn.
            var reading = Read(request);
            if (timeCheckMode && Math.Abs(reading.ahead - _ahead) > 10 && reading.seconds > 9)
            {
                VaelLog.Warning($"{Module}.OnUpdateRsp: clientTime is changed: maybe a long time for the request ! \n{reading}");
                Beat();
            }
            else
            {
                VaelLog.Debug($"{Module}: updateRsp:\n{reading}");
            }
        }
        catch (FormatException e)
        {
            _inSync = false;
            VaelLog.Error($"{Module}.OnUpdateRsp: parse data fail:", e);
        }

        onHeart?.Invoke(request);
    }

    private void OnFail(IVaelRequest request)
    {
        VaelLog.Info(Module + ": onRspFail");
        _inSync = false;

        // The game was put away: that is no fault of the line, and the next one comes when the player is back.
        if (request.rspCode == RspCodeBasic.GiveUp)
            return;
        if (_failures++ > MaxTryCount || request.rspCode > 0)
            SetError(request.rspCode);
        else if (_isTimeInit && GameClient.isLoginOK)
            Beat();
    }
}
