using System.Collections;

// What happens when the line to the server breaks and comes back.
public partial class GameClient
{
    // Away for longer, the player is logged in anew: the server may have forgotten him.
    private const float LongAbsence = 180;

    private double _pausedAt;

    /// <summary>Seconds; how long the game was last put away. Once the player's data is up to date it counts no more.</summary>
    private double _pause;

    /// <summary>Brings the player's data up to date, as after a long absence.</summary>
    public static void BackgroundPull()
    {
        if (isLoginOK && isConnectionOK)
            _instance!._state = new Absence(LoginState.BackgroundPullReady, SteadyClock.now - 999, isUnsure: false);
    }

    /// <summary>For a change that goes out beside the others. When no answer comes, the player goes on from what the server has.</summary>
    internal static void SettleUnanswered(IVaelRequest change)
    {
        if (!change.isError)
            return;
        if (_instance!._state is Absence absence)
            _instance._state = absence with { isUnsure = true };
        else
            Relogin();
    }

    public override void OnApplicationPause(bool paused)
    {
        if (paused)
            _pausedAt = SteadyClock.now;
        else
            _pause = SteadyClock.now - _pausedAt;
    }

    private void OnConnected()
    {
        VaelLog.Debug($"GameClient: OnIOClientConnected, _loginState={loginState}, _errorHandlingType={errorHandlingType}");
        if (_state is Trouble { hope: { } hope })
            _state = hope;
        if (_state.name == LoginState.ReloginWaitReconnect)
        {
            Clear();
            WantLogin();
        }
        else if (_state is Absence { name: LoginState.BackgroundPullWaitReconnect } absence)
        {
            _state = absence with { name = LoginState.BackgroundPullReady };
        }
    }

    private void OnDisconnected()
    {
        VaelLog.Debug($"GameClient: OnIOClientDisconnected, _loginState={loginState}, _errorHandlingType={errorHandlingType}");
        if (!_wasLoggedIn)
        {
            VaelLog.Debug("GameClient: OnIOClientDisconnected when firstLoginComplete==false");
            return;
        }

        switch (_state.name)
        {
            case LoginState.Logining:
                _state = new(LoginState.ReloginWaitReconnect);
                break;
            case LoginState.OK when GameClientSideError.isError:
                FoldErrors();
                break;
            case LoginState.OK or LoginState.BackgroundPullReady or LoginState.BackgroundPulling:
                LoseLine(_state as Absence);
                break;
        }

        _ioClient.ClearAck(callback: true);
    }

    /// <param name="before">The line breaks once more, before the data was up to date.</param>
    private void LoseLine(Absence? before)
    {
        var isUnsure = before is { isUnsure: true } || _anReqMgr.isAsking || _anReqMgr.rspError;
        _state = new Absence(LoginState.BackgroundPullWaitReconnect, before?.since ?? SteadyClock.now, isUnsure);
        before?.Stop();
        _rtReqMgr.DisconnectResetAndWorkPause();
        _anReqMgr.DisconnectResetAndWorkPause();
        VaelNetworkTime.DisconnectReset();
    }

    private void BeginPull(Absence absence)
    {
        // What the line before left unfinished would count as a part of this pull, and end it.
        _loginTaskList.Clear();
        var pulling = absence with { name = LoginState.BackgroundPulling };
        _state = pulling;
        pulling.Begin(StartTask(PullInBackground(pulling, SteadyClock.now - absence.since)));
    }

    /// <param name="gone">Seconds without a line.</param>
    private IEnumerator PullInBackground(Absence absence, double gone)
    {
        const string Module = "GameClient.BackgroundPull";
        VaelLog.MInfo(Module, $"Start lastDisconnectDuration={gone}, lastAppPauseDuration={_pause}");
        if (gone > LongAbsence || _pause > LongAbsence)
        {
            var relogin = UserAPI.Relogin_Task(_ioClient);
            yield return absence.Run(relogin);
            if (!relogin.isOK)
            {
                VaelLog.MError(Module, "relogin task fail: rspCode=" + relogin.rspCode);
                Fail(relogin.rspCode, RspCodeBasic.GetMsg(relogin.rspCode) + "-RL");
                yield break;
            }
        }

        var heart = VaelNetworkTime.InitTask();
        yield return absence.Run(heart);
        if (!heart.isOK)
        {
            if (heart.rspCode == RspCodeBasic.TokenError)
            {
                VaelLog.MError(Module, "VaelNetworkTime isStateError: Token error");
                Fail(RspCodeBasic.ClientError, "Token Error replaced - NT");
            }
            else
            {
                VaelLog.MError(Module, "VaelNetworkTime isStateError");
                Fail(heart.rspCode, RspCodeBasic.GetMsg(heart.rspCode) + "-NT");
            }

            yield break;
        }

        // Changes from before the line broke go first, and the first failure among them ends it all.
        while (!_anReqMgr.isResetLeftFinish && !_anReqMgr.rspError)
            yield return null;
        if (hasFault)
            FoldErrors();
        else if (absence.isUnsure)
        {
            // What the player did since then builds on a change that may not count. He goes on from what the server has.
            _anReqMgr.Clear();

            // A new name or the like doesn't. It carries the token of this session, which ends with the login.
            _rtReqMgr.WorkContinue();
            while (_rtReqMgr.inRspWaiting)
                yield return null;
            WantLogin();
        }
        else if (gone <= 10 && _pause <= 6)
        {
            VaelLog.MDebug(Module, "leave time is short, skip data-pulling");
            PlayOn();
        }
        else if (FillQueue("BackgroundPull"))
            _loginTaskList.SetCallback(() => OnPullComplete(absence, isLong: gone > 10 || _pause > 30), OnPullFail, task => Check(task, Module));
        else
            Fail(RspCodeBasic.UserDataLoadError, RspCodeBasic.GetMsg(RspCodeBasic.UserDataLoadError));
    }

    private void OnPullComplete(Absence absence, bool isLong)
    {
        LogEnd("GameClient.BackgroundPull");
        if (FindFault() is var (code, message))
        {
            Fail(code, message);
            return;
        }

        // The player went on meanwhile: what came would undo it before his eyes. His changes go first, then once more.
        if (_anReqMgr.hasTask)
        {
            _anReqMgr.DisconnectResetAndWorkPause();
            _state = absence with { name = LoginState.BackgroundPullReady };
            return;
        }

        PlayOn();
        if (isLong)
            ZTWorldData.topUp.Pull();
    }

    private void OnPullFail(ILoadTask task, int code)
    {
        VaelLog.MWarning("GameClient.BackgroundPull",
            $"loginTaskList fail: rspCode={code}, loadTask.debugMsg={task.debugMsg}, GameClient.stateDebugMsg: {stateDebugMsg}");
        Fail(code, RspCodeBasic.GetMsg(code));
    }

    /// <summary>The player's data is up to date, so what he changes goes out again.</summary>
    private void PlayOn()
    {
        _state = new(LoginState.OK);
        _pause = 0;
        _rtReqMgr.WorkContinue();
        _anReqMgr.WorkContinue();
    }
}
