using System.Collections;

// What happens when the line to the server breaks and comes back.
public partial class GameClient
{
    // Away for longer, the player is logged in anew: the server may have forgotten him.
    private const float LongAbsence = 180;

    private DateTime _pausedAt, _disconnectedAt = VaelDateTime.NO_INIT_DATETIME;
    private float _pauseDuration, _disconnectDuration;
    private StepTask? _pull;
    private ILoadTask? _pullStep;

    /// <summary>The line broke on a change: only the server knows whether it was made.</summary>
    private bool _isUnsure;

    /// <summary>Brings the player's data up to date, as after a long absence.</summary>
    public static void BackgroundPull()
    {
        if (!isLoginOK || !isConnectionOK)
            return;
        _instance!._pauseDuration = _instance._disconnectDuration = 999;
        _instance._loginState = LoginState.BackgroundPullReady;
    }

    public override void OnApplicationPause(bool paused)
    {
        if (paused)
            _pausedAt = DateTime.Now;
        else
            _pauseDuration = (float)(DateTime.Now - _pausedAt).TotalSeconds;
    }

    private void OnConnected()
    {
        VaelLog.Debug($"GameClient: OnIOClientConnected, _loginState={_loginState}, _errorHandlingType={_errorHandlingType}");
        if (!_disconnectedAt.IsNoInitTime())
            _disconnectDuration = (float)(DateTime.Now - _disconnectedAt).TotalSeconds;
        _disconnectedAt = VaelDateTime.NO_INIT_DATETIME;
        if (_loginState == LoginState.Error && _hope is { } hope)
        {
            _loginState = hope;
            _hope = null;
            _errRspCode = RspCodeBasic.Unknown;
            _errorMsg = "";
            _errorHandlingType = ErrorHandlingType._None;
        }

        if (_loginState == LoginState.ReloginWaitReconnect)
        {
            Clear();
            WantLogin();
        }
        else if (_loginState == LoginState.BackgroundPullWaitReconnect)
        {
            _loginState = LoginState.BackgroundPullReady;
        }
    }

    private void OnDisconnected()
    {
        VaelLog.Debug($"GameClient: OnIOClientDisconnected, _loginState={_loginState}, _errorHandlingType={_errorHandlingType}");
        if (!_wasLoggedIn)
        {
            VaelLog.Debug("GameClient: OnIOClientDisconnected when firstLoginComplete==false");
            return;
        }

        // Each vain attempt to connect is told too. Only the first one counts.
        if (_disconnectedAt.IsNoInitTime())
            _disconnectedAt = DateTime.Now;
        switch (_loginState)
        {
            case LoginState.Logining:
                _loginState = LoginState.ReloginWaitReconnect;
                _waited = 0;
                break;
            case LoginState.OK when GameClientSideError.isError:
                FoldErrors();
                break;
            case LoginState.OK or LoginState.BackgroundPulling:
                _loginState = LoginState.BackgroundPullWaitReconnect;
                _waited = 0;
                StopPull();
                _isUnsure |= _anReqMgr.isAsking || _anReqMgr.rspError;
                _rtReqMgr.DisconnectResetAndWorkPause();
                _anReqMgr.DisconnectResetAndWorkPause();
                VaelNetworkTime.DisconnectReset();
                break;
        }

        _ioClient.ClearAck(callback: true);
    }

    private void StopPull()
    {
        var step = _pullStep;
        _pull?.Stop();
        _pull = null;
        _pullStep = null;
        step?.GiveUp();
    }

    private IEnumerator PullInBackground()
    {
        const string Module = "GameClient.BackgroundPull";
        VaelLog.MInfo(Module, $"Start lastDisconnectDuration={_disconnectDuration}, lastAppPauseDuration={_pauseDuration}");
        _loginState = LoginState.BackgroundPulling;
        if (_disconnectDuration > LongAbsence || _pauseDuration > LongAbsence)
        {
            var relogin = UserAPI.Relogin_Task(_ioClient);
            yield return Run(relogin);
            if (!relogin.isOK)
            {
                VaelLog.MError(Module, "relogin task fail: rspCode=" + relogin.rspCode);
                Fail(relogin.rspCode, RspCodeBasic.GetMsg(relogin.rspCode) + "-RL");
                yield break;
            }
        }

        var heart = VaelNetworkTime.InitTask();
        yield return Run(heart);
        if (!heart.isOK)
        {
            VaelLog.MError(Module, "VaelNetworkTime isStateError");
            if (heart.rspCode == RspCodeBasic.TokenError)
                Fail(RspCodeBasic.ClientError, "Token Error replaced - NT");
            else
                Fail(heart.rspCode, RspCodeBasic.GetMsg(heart.rspCode) + "-NT");
            yield break;
        }

        // Changes from before the line broke go first, and the first failure among them ends it all.
        while (!_anReqMgr.isResetLeftFinish && !_anReqMgr.rspError)
            yield return null;
        if (hasFault)
            FoldErrors();
        else if (_isUnsure)
        {
            // What the player did since then builds on a change that may not count. He goes on from what the server has.
            _anReqMgr.Clear();
            WantLogin();
        }
        else if (_disconnectDuration <= 10 && _pauseDuration <= 6)
            EndPull();
        else if (FillQueue("BackgroundPull"))
            _loginTaskList.SetCallback(OnPullComplete, OnPullFail, task => Check(task, Module));
        else
            Fail(RspCodeBasic.UserDataLoadError, RspCodeBasic.GetMsg(RspCodeBasic.UserDataLoadError));
    }

    private WaitUntil Run(ILoadTask step)
    {
        _pullStep = step;
        step.Start();
        return new WaitUntil(() =>
        {
            step.Update();
            return step.isComplete;
        });
    }

    private void EndPull()
    {
        _loginState = LoginState.OK;
        _rtReqMgr.WorkContinue();
        _anReqMgr.WorkContinue();
    }

    private void OnPullComplete()
    {
        LogEnd("GameClient.BackgroundPull");
        if (FindFault() is var (code, message))
        {
            Fail(code, message);
            return;
        }

        EndPull();
        if (_disconnectDuration > 10 || _pauseDuration > 30)
            ZTWorldData.topUp.Pull();
    }

    private void OnPullFail(ILoadTask task, int code)
    {
        VaelLog.MWarning("GameClient.BackgroundPull", $"loginTaskList fail: rspCode={code}, loadTask.debugMsg={task.debugMsg}, GameClient.stateDebugMsg: {stateDebugMsg}");
        Fail(code, RspCodeBasic.GetMsg(code));
    }
}
