// The login: scripts fill a queue with its steps, and the session runs them.
public partial class GameClient
{
    private const float ReloginPause = 1;

    // As long as the start of the game tries to connect.
    private const float LongestWaitForLine = 30;

    // A lobby whose changes can't be saved is covered after this time.
    private const float Patience = 7;

    /// <summary>What the player changed waits for a line, or nobody knows whether it counts. He had better change no more until then.</summary>
    public static bool isUnsaved => _instance.Live()?._state switch
    {
        Absence { name: LoginState.BackgroundPullWaitReconnect } absence => absence.waited > Patience,
        Absence absence => absence.isUnsure,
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

    private void WantLogin() => _state = new(LoginState.NoLogin);

    private void BeginLogin()
    {
        if (DataUser.instance is null)
            DataUser.LoadLocalData();
        if (string.IsNullOrEmpty(DataUser.instance?.id))
        {
            _state = new(LoginState.Init);
            ScreenLoading.GotoFirstLoading(false);
            return;
        }

        _state = new(LoginState.Logining);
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
            VaelLog.MError("GameClient." + script, "", e);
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
            _wasLoggedIn = true;
            PlayOn();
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
            VaelLog.MError("GameClient.Login", "onLoginComplete exception:", e);
            return false;
        }
    }

    /// <summary>At the start of the game its screens say what follows. A player who was in the lobby can go back to them.</summary>
    private void FailLogin(int code, string? message = null, State? hope = null) => _state = new Trouble(
        LoginState.Error, code, message ?? RspCodeBasic.GetMsg(code), _wasLoggedIn ? ErrorHandlingType.ReturnToFirstMenu : ErrorHandlingType._None, hope);

    private void WaitForRelogin()
    {
        if (_state.waited <= ReloginPause)
            return;
        Clear();
        WantLogin();
    }

    /// <summary>Without a line the lobby stays covered, so the player is told when that takes too long.</summary>
    private void WaitForLine()
    {
        if (_wasLoggedIn && _state.waited > LongestWaitForLine)
            FailLogin(RspCodeBasic.NoConnection, RspCodeBasic.GetMsg(RspCodeBasic.NoConnection) + "-NC", hope: _state);
    }

    /// <summary>Battles go on without a line until they are decided, and so does a player who only looks around.</summary>
    private void WaitToSave(Absence absence)
    {
        // Whoever sent a form of his account can touch nothing until it is answered.
        var isAwaited = absence.isUnsure || _anReqMgr.hasTask || !_anReqMgr.isResetLeftFinish || _rtReqMgr.inKeyRspWaiting;
        if (isAwaited && !isFighting)
            WaitForLine();
        else
            absence.waited = 0;
    }

    private static void LogEnd(string module) => VaelLog.MDebug(
        module,
        $"loginTaskList finish succ: nickName={ZTWorldData.user.nickName},ClientError={GameClientSideError.isError}," +
        $"VaelNetworkTime.isStateError={VaelNetworkTime.isStateError},_ioClient.isConnetOK={isConnectionOK}");
}
