// Faults of the session, wherever they come from, and what follows.
public partial class GameClient
{
    private const float QuitSeconds = 8;

    /// <summary>Codes after which a new login puts all in order.</summary>
    private static readonly int[] _reloginCodes =
        [RspCodeBasic.NoConnection, RspCodeBasic.RspTimeout, RspCodeBasic.ClientError, RspCodeBasic.SystemError, RspCodeBasic.TokenError];

    /// <summary>Codes after which the program has to end; none so far.</summary>
    private static readonly int[] _forceQuitCodes = [];

    public static int errorRspCode => trouble?.code ?? RspCodeBasic.Unknown;

    /// <summary>What the player reads; its end tells where the fault was found.</summary>
    public static string errorMsg => trouble?.message ?? "";

    /// <summary>A new login mends it.</summary>
    public static bool errorRspCodeAllowRelogin => _reloginCodes.Contains(errorRspCode);

    /// <summary>The program has to end.</summary>
    public static bool errorRspCodeForceQuit => _forceQuitCodes.Contains(errorRspCode);

    public static ErrorHandlingType errorHandlingType => trouble?.handling ?? ErrorHandlingType._None;
    public static bool isClientSideNoError => !GameClientSideError.isError;

    /// <summary>All about the session in one line, for the log.</summary>
    public static string stateDebugMsg => _instance == null ? "no session" :
        $"loginTask(loginState={loginState})errRspCode={errorRspCode},{(errorMsg == "" ? "" : $"errorMsg={errorMsg},")}" +
        $"rtReqMgr(rspError={RTRequestManager.rspError},errorMsg={RTRequestManager.errorMsg})," +
        $"anReqMgr(rspError={ANRequestManager.rspError},errorMsg={ANRequestManager.errorMsg})," +
        $"VaelNetworkTime(isStateError={VaelNetworkTime.isStateError},errorRspCode={VaelNetworkTime.errorRspCode},errorMsg={VaelNetworkTime.errorMsg})," +
        $"clientSide(clientError={GameClientSideError.isError},clientErrorRspMsg={GameClientSideError.rspMsg}),\n" +
        $"clientErrorDetail={GameClientSideError.detail}";

    private static Trouble? trouble => _instance.Live()?._state as Trouble;

    // What a reply held that cannot be read.
    public static void SetRspDataParseError(string dataType, IVaelRequest? request, string errorMsg) => Note(
        RspCodeBasic.RspDataParseError,
        $"RspDataParseError: {dataType}:{request?.eventName}\n{request?.dataRsp}\n{errorMsg}",
        $"dataType:{dataType}\nrequest:{request}\nerrorMsg:{errorMsg}\n");

    public static void SetRspDataParseError(string dataType, JsonNode? data, string errorMsg) =>
        Note(RspCodeBasic.RspDataParseError, $"RspDataParseError: {dataType}\n{data}\n{errorMsg}", $"dataType:{dataType}\ndata:{data}\nerrorMsg:{errorMsg}\n");

    public static void SetRspDataParseError(string dataType, string data, string errorMsg, string stackTrace) => Note(
        RspCodeBasic.RspDataParseError,
        $"RspDataParseError: {dataType}\n{data}\n{errorMsg}",
        $"dataType:{dataType}\ndata:{data}\nerrorMsg:{errorMsg}\n",
        stackTrace);

    public static void SetRspDataParseError(string dataType, JsonNode? data, string errorMsg, string stackTrace) =>
        SetRspDataParseError(dataType, data?.ToString() ?? "null", errorMsg, stackTrace);

    public static void SetRspDataParseError(string dataType, IVaelRequest request, string errorMsg, string stackTrace) => Note(
        RspCodeBasic.RspDataParseError,
        $"RspDataParseError: {dataType}:{request.eventName}\n{request}\n{errorMsg}",
        $"dataType:{dataType}\nrequest:{request}\nerrorMsg:{errorMsg}\n",
        stackTrace);

    // A change that the game itself refuses to send.
    public static void SetClientReqDataCheckError(string errorMsg) =>
        Note(RspCodeBasic.ClientReqDataCheckError, "ClientDataError: " + errorMsg, "errorMsg:" + errorMsg);

    public static void SetClientReqDataCheckError(string errorMsg, string stackTrace) =>
        Note(RspCodeBasic.ClientReqDataCheckError, "ClientDataError: " + errorMsg, $"errorMsg:{errorMsg}\n", stackTrace);

    public static void SetClientGameLogicError(string errorMsg) =>
        Note(RspCodeBasic.ClientGameLogicError, "SetClientGameLogicError: " + errorMsg, "errorMsg:" + errorMsg);

    public static void SetClientGameLogicError(string errorMsg, string stackTrace) =>
        Note(RspCodeBasic.ClientGameLogicError, "SetClientGameLogicError: " + errorMsg, $"errorMsg:{errorMsg}\n", stackTrace);

    // The player's data does not fit together.
    public static void SetClientDataLogicError(string errorMsg) =>
        Note(RspCodeBasic.ClientDataLogicError, "SetClientDataLogicError: " + errorMsg, "errorMsg:" + errorMsg);

    public static void SetClientDataLogicError(string errorMsg, string stackTrace) =>
        Note(RspCodeBasic.ClientDataLogicError, "SetClientDataLogicError: " + errorMsg, $"errorMsg:{errorMsg}\n", stackTrace);

    /// <summary>The server speaks of something that this version does not know.</summary>
    public static void SetClientVersionNoSupport(string name) =>
        Note(RspCodeBasic.ClienVersionNoSupport, $"SetClientVersionNoSupport [{name}]", "", level: VaelLogLevel.Info);

    public static void SetClientRspPending(string msg, VaelRequest? req) =>
        Note(RspCodeBasic.ClienRspPending, $"SetClientRspPending :{msg}, req={req?.ToString() ?? "NULL"}", $"{msg}, req={req?.ToString() ?? "NULL"}");

    public static void SetServerRspUnacceptableError(int rspCode, string errorMsg) =>
        Note(rspCode, $"SetServerRspError: rspCode={rspCode}, {errorMsg}", $"rspCode={rspCode}, {errorMsg}");

    /// <summary>Only the first fault counts; what follows it mostly follows from it.</summary>
    private static void Note(int code, string log, string detail, string? stackTrace = null, VaelLogLevel level = VaelLogLevel.Error)
    {
        if (GameClientSideError.isError)
            return;
        if (stackTrace is null)
            VaelLog.Log(level, "GameClient." + log);
        else
            VaelLog.Error("GameClient." + log, stackTrace);
        if (_instance != null)
            _instance._rtReqMgr.clientStateError = _instance._anReqMgr.clientStateError = true;
        GameClientSideError.Set(code, stackTrace is null ? detail : $"{detail}stackTrace:{stackTrace}\n");
    }

    private static (int code, string message)? FindFault() =>
        VaelNetworkTime.isStateError ? (VaelNetworkTime.errorRspCode, VaelNetworkTime.errorMsg + "-NT")
        : GameClientSideError.isError ? (GameClientSideError.rspCode, GameClientSideError.rspMsg + "-CS")
        : !isConnectionOK ? (RspCodeBasic.NoConnection, RspCodeBasic.GetMsg(RspCodeBasic.NoConnection) + "-NC")
        : null;

    /// <summary>Of several faults at once the one nearest to the player's data says what follows.</summary>
    private void FoldErrors()
    {
        if (GameClientSideError.isError)
            Fail(GameClientSideError.rspCode, GameClientSideError.rspMsg + "-CS");
        else if (VaelNetworkTime.isStateError)
            Fail(VaelNetworkTime.errorRspCode, VaelNetworkTime.errorMsg + "-NT");
        else if (_anReqMgr.rspError)
            Fail(_anReqMgr.rspCode, _anReqMgr.errorMsg + "-AN");
        else if (_rtReqMgr.rspError)
            Fail(_rtReqMgr.rspCode, _rtReqMgr.errorMsg + "-RT");
    }

    private void Fail(int code, string message)
    {
        if (_reloginCodes.Contains(code))
        {
            _state = new Trouble(LoginState.ReloginWaitTime, code, message);
        }
        else
        {
            var handling = _forceQuitCodes.Contains(code) ? ErrorHandlingType.FaultForceQuit : ErrorHandlingType.ReturnToFirstMenu;
            _state = new Trouble(LoginState.Error, code, message, handling);
            CloseGuide();
        }

        var next = loginState == LoginState.Error ? "Error" : "Relogin";
        VaelLog.Debug($"GameClient._SetError: to {next}-State _loginState={loginState}, _errRspCode={code}, _errorHandlingType={errorHandlingType}");
    }

    /// <summary>A step of the tutorial would cover the error.</summary>
    private static void CloseGuide()
    {
        if (VaelUIGuide.instance.Live() is not { isShown: true })
            return;
        VaelUIGuide.Quit();
        GlobalTutorial.Reset();
    }

    private void WaitForQuit()
    {
        if (errorHandlingType == ErrorHandlingType.FaultForceQuit && _state.waited >= QuitSeconds && isConnectionOK)
            Free();
    }
}
