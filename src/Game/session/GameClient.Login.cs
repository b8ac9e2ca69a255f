// The login: scripts fill a queue with its steps, and the session runs them.
public partial class GameClient
{
    private const float ReloginPause = 1;

    // As long as the start of the game tries to connect.
    private const float LongestWaitForLine = 30;

    // A lobby whose changes can't be saved is covered after this time.
    private const float Patience = 7;

    private float _waited;

    /// <summary>What waited for the line when the player was told that there is none. Should it come back all the same, he plays on.</summary>
    private LoginState? _hope;

    /// <summary>What the player changed waits for a line, or nobody knows whether it counts. He had better change no more until then.</summary>
    public static bool isUnsaved => loginState switch
    {
        LoginState.BackgroundPullWaitReconnect => _instance!._waited > Patience,
        LoginState.BackgroundPullReady or LoginState.BackgroundPulling => _instance!._isUnsure,
        _ => false,
    };

    public static void Login()
    {
        if (_instance == null)
            return;
        _instance.Clear();
        _instance.WantLogin();
    }

    /// <summary>Logs in again over the same line.</summary>
    public static void Relogin()
    {
        if (isLoginOK && isConnectionOK)
            _instance!.WantLogin();
    }

    private void WantLogin() => (_loginState, _waited) = (LoginState.NoLogin, 0);

    private void BeginLogin()
    {
        if (DataUser.instance is null)
            DataUser.LoadLocalData();
        if (string.IsNullOrEmpty(DataUser.instance?.id))
        {
            _loginState = LoginState.Init;
            _errRspCode = RspCodeBasic.Unknown;
            ScreenLoading.GotoFirstLoading(false);
            return;
        }

        _loginState = LoginState.Logining;
        if (FillQueue("Login"))
            _loginTaskList.SetCallback(OnLoginComplete, OnLoginFail, task => Check(task, "GameClient.Login"));
        else
            FailLogin(RspCodeBasic.UserDataLoadError);
    }

    /// <summary>Lets a script fill the queue. False if there is nothing to run then: an empty queue would never end.</summary>
    private bool FillQueue(string script)
    {
        _loginTaskList.Clear();
        try
        {
            VaelLuaClient.instance.Live()?.Call("GameLoaderLua." + script, _loginTaskList, _ioClient);
        }
        catch (LuaException e)
        {
            VaelLog.MError("GameClient." + script, e.Message);
            _loginTaskList.Clear();
        }

        if (_loginTaskList.isEmpty)
            VaelLog.MError("GameClient." + script, $"GameLoaderLua.{script} gave no task");
        return !_loginTaskList.isEmpty;
    }

    private static int Check(ILoadTask task, string module)
    {
        if (!GameClientSideError.isError)
            return RspCodeBasic.Succ;
        VaelLog.MError(module, $"GameClientSideError error, loadTask.debugMsg={task.debugMsg}, GameClient.stateDebugMsg: {stateDebugMsg}");
        return GameClientSideError.rspCode;
    }

    private void OnLoginComplete()
    {
        LogEnd("GameClient.Login");
        if (FindFault() is var (code, message))
        {
            FailLogin(code, message);
        }
        else if (!IsAccepted())
        {
            FailLogin(RspCodeBasic.UserDataLoadError);
        }
        else
        {
            _loginState = LoginState.OK;
            _wasLoggedIn = true;
            _isUnsure = false;

            // A lost line paused them, whatever way led back.
            _rtReqMgr.WorkContinue();
            _anReqMgr.WorkContinue();
        }
    }

    private void OnLoginFail(ILoadTask task, int code)
    {
        VaelLog.MError("GameClient.Login", $"loginTaskList fail: rspCode={code}, loadTask.debugMsg={task.debugMsg}, GameClient.stateDebugMsg: {stateDebugMsg}");
        FailLogin(code);
    }

    private bool IsAccepted()
    {
        try
        {
            return _onLoginComplete?.Invoke(DataUser.instance!.id) ?? true;
        }
        catch (Exception e)
        {
            VaelLog.MError("GameClient.Login", "onLoginComplete exception:" + e.Message, e.StackTrace + "\n" + VaelLuaClient.stackTrack);
            return false;
        }
    }

    /// <summary>At the start of the game its screens say what follows. A player who was in the lobby can go back to them.</summary>
    private void FailLogin(int code, string? message = null)
    {
        _loginState = LoginState.Error;
        _errRspCode = code;
        _errorMsg = message ?? RspCodeBasic.GetMsg(code);
        _hope = null;
        _errorHandlingType = _wasLoggedIn ? ErrorHandlingType.ReturnToFirstMenu : ErrorHandlingType._None;
    }

    private void WaitForRelogin()
    {
        _waited += EngineTime.unscaledDeltaTime;
        if (_waited <= ReloginPause)
            return;
        Clear();
        WantLogin();
    }

    /// <summary>Without a line the lobby stays covered, so the player is told when that takes too long.</summary>
    private void WaitForLine()
    {
        _waited += EngineTime.unscaledDeltaTime;
        if (!_wasLoggedIn || _waited <= LongestWaitForLine)
            return;
        var hope = _loginState;
        FailLogin(RspCodeBasic.NoConnection, RspCodeBasic.GetMsg(RspCodeBasic.NoConnection) + "-NC");
        _hope = hope;
    }

    /// <summary>Battles go on without a line, and so does a player who only looks around.</summary>
    private void WaitToSave()
    {
        if (!GameState.isInBattle && (_isUnsure || _anReqMgr.hasTask || !_anReqMgr.isResetLeftFinish))
            WaitForLine();
        else
            _waited = 0;
    }

    private static void LogEnd(string module) => VaelLog.MDebug(
        module,
        $"loginTaskList finish succ: nickName={ZTWorldData.user.nickName},ClientError={GameClientSideError.isError}," +
        $"VaelNetworkTime.isStateError={VaelNetworkTime.isStateError},_ioClient.isConnetOK={isConnectionOK}");
}
