using System.Collections;
using static ZTFirstLoadingState;

// Who plays, where, and the way in.
public partial class ZTFirstLoading
{
    private const float LongestConnect = 30;
    private const float ReadingTime = 3;

    /// <summary>The entry that the player chose; null when he wants another account.</summary>
    private ServerEntryInfo? _server;

    /// <summary>The lobby, complete but for its first moment: that is when the login has succeeded.</summary>
    private AsyncOperation? _lobby;

    /// <summary>Repeats until somebody is signed in.</summary>
    private IEnumerator SignIn()
    {
        _menu.isActive = true;
        for (DataUser.LoadLocalData(); ; DataUser.LoadLocalData())
        {
            state = State_UserSignAuto;
            stateDesc = "";
            progress = -1;
            if (UserAgentTool.isUserAgentEnable && !ClientDebugManager.disableUserAgent)
                yield return SignInAtChannel();
            else
                yield return SignInHere();

            if (isGameStartError)
                yield break;
            if (DataUser.instance.signInSucc)
                break;

            // Nobody can use what is stored here any more. The player reads why, then says again who he is.
            NoteSignIn("signIn fail (user error) : DataUser.instance.signInSucc == false", VaelLogLevel.Info);
            yield return new WaitRealSeconds(ReadingTime);
            NoteSignIn("DeleteLocalData and try again");
            DataUser.instance.DeleteLocalData();
        }

        stateDesc = "";
        NoteSignIn("singIn ok");
        LoadingAnalyticsEvent("signin_ok");
        MainServerList.LoadUserData();
        SimpleAntiAddictionTool.Login();
        while (SimpleAntiAddictionTool.isOpen && !SimpleAntiAddictionTool.isRealnameAuthenticateSucc)
            yield return null;
    }

    /// <summary>For those who test the game, and for the log.</summary>
    private static void NoteSignIn(string what, VaelLogLevel level = VaelLogLevel.Debug)
    {
        VaelLog.Log(level, what);
        VaelLogEvent.Event("UserSign", what);
    }

    private IEnumerator SignInHere()
    {
        NoteSignIn("no userAgent sign");
        return DataUser.instance.gid == "" ? AskWhoPlays() : SignInAgain();
    }

    private IEnumerator AskWhoPlays()
    {
        state = State_UserSignInput;
        SendStage("MC_Stage2");
        yield return _signInPanel.Show();
    }

    private static IEnumerator SignInAgain()
    {
        var request = UserGlobalServer.SaveSignIn();
        while (request.isWaitingOrNoStart)
            yield return null;
        if (request.rspCode == RspCodeBasic.Succ)
            yield break;

        // He entered nothing, so he can't have entered it wrongly.
        var message = request.rspCode is RspCode.UserError_NoUser or RspCode.UserError_DeviceIdUnmatch
            ? VaelLocalization.Get("InitError", "AccountGone")
            : RspCodeBasic.GetMsg(request.rspCode);
        if (!RspCode.IsUserError(request.rspCode))
        {
            FailWith(message); // The account is sound, only the service is out of reach.
            yield break;
        }

        VaelLog.Debug("SaveSignIn fail (user error) :" + request.rspCode);
        stateDesc = TextUtils.ErrorText(message);
    }

    private static IEnumerator SignInAtChannel()
    {
        state = State_UserSignInput;
        NoteSignIn($"userAgent sign: ZTFirstLoadingState.state={state}");
        VaelLog.Debug("userAgent: start login");
        UserAgentTool.Login();
        NoteSignIn("userAgent: login wait ....");
        while (!UserAgentTool.isUserAgentLoginCallComplete)
            yield return null;
        var result = $"userAgentLoginState={UserAgentTool.userAgentLoginState},rspCode={UserAgentTool.userAgentSignRspCode}";
        NoteSignIn("userAgent: login wait ok! " + result);
        if (UserAgentTool.isUserAgentLogin)
            yield break;
        NoteSignIn("userAgent: signIn fail (user error).  " + result, VaelLogLevel.Error);
        stateDesc = TextUtils.ErrorText(RspCodeBasic.GetMsg(UserAgentTool.userAgentSignRspCode));
    }

    private IEnumerator ChooseServer()
    {
        state = State_ServerSelect;
        _server = null;
        SendStage("MC_Stage2");
        var choice = _serverPanel.Show(_entry, DataUser.instance.lastLoginEntryId);
        yield return choice;
        if (choice.isSignOut)
        {
            var isOut = false;
            UserAgentTool.Logout(() => isOut = true);
            while (!isOut)
                yield return null;
            DataUser.instance.SignOutClear();
            SimpleAntiAddictionTool.Logout();
            yield break;
        }

        var entry = MainServerList.FindServerEntry(choice.serverEntryId)!;
        var server = entry.server!;

        // A server whose main entry is closed was not asked who he is there. Others may still lead to it.
        if (server.mainEntry is not { isValid: true })
            server.LoadUserData();
        while (!server.isUserDataLoaded && !server.isUserDataLoadFinalFail)
            yield return null;
        if (server.isUserDataLoadFinalFail)
        {
            Fail("UserListGet", "UserListGet");
            yield break;
        }

        DataUser.Apply(entry);
        yield return ChooseRole(entry, server);
        _server = entry;
    }

    private static IEnumerator ChooseRole(ServerEntryInfo entry, ServerInfo server)
    {
        var user = DataUser.instance;
        var choice = user.super ? ZTFirstLoadingUserSelectSuperMsgBox.ShowWindow(entry)
            : user.robot ? ZTFirstLoadingUserSelectRobotMsgBox.ShowWindow(entry)
            : server.users.Count > 1 ? ZTFirstLoadingUserSelectMsgBox.ShowWindow(entry)
            : new UserSelectResult { userId = server.users.Count == 1 ? server.users[0].id : "__new__", isDone = true };
        yield return choice;
        user.id = choice.userId;
    }

    /// <summary>Connects, waits for the tables, logs in, and opens the lobby.</summary>
    private IEnumerator Enter(StepTask loading)
    {
        ClientDebugManager.EnableDebugModeLockPanel(false);
        _menu.isActive = false;
        yield return MainServerConnect(_server!.server!.mainURL);
        if (isGameStartError)
            yield break;

        _watchTotal.Restart();
        state = State_UserLogin;
        progress = _loaded;
        SendStage("MC_Stage3");
        while (!loading.isDone)
        {
            progress = _loaded;
            stateDesc = Words("GameNewLoad") + " ";
            yield return null;
        }

        // A fault of the scripts ends the loading before there is a lobby.
        if (_lobby is null && !isGameStartError)
            FailContent("GameInitLoad");
        if (isGameStartError)
            yield break;
        LoadingAnalyticsEvent("login_start");
        stateDesc = Words("UserLogin") + " ";
        GameClient.Login();
        while (GameClient.loginState is not (LoginState.OK or LoginState.Error))
        {
            // Its last steps are added once the player is known, which must not take the bar back.
            progress = Math.Max(progress, _loaded + Math.Clamp(GameClient.loginProgress, 0, 1) * (1 - _loaded));
            yield return null;
        }

        if (GameClient.isLoginOK)
        {
            OpenLobby();
            yield break;
        }

        LoadingAnalyticsEvent("login_error");
        VaelLog.Debug("Login fail (user erorr) :" + GameClient.errorRspCode);
        progress = -1;
        stateDesc = TextUtils.ErrorText(GameClient.errorMsg);
        GameClient.Close();
        yield return new WaitRealSeconds(ReadingTime);
    }

    private IEnumerator MainServerConnect(string url)
    {
        LoadingAnalyticsEvent("mainServerConnect");
        ResetTempWatch();
        var cfg = new VaelSocketIOCfg();
        cfg.Load("MainSocketIO", ServerINI.instance);
        VaelLog.Debug($"#MainServerConnect# url={url},cfg=\n{cfg}");

        var line = GameClient.IOClient;
        var (hasFailed, begun) = (false, EngineTime.unscaledTime);
        line.onError += NoteError;
        line.Connect(cfg, url);
        while (!GameClient.isConnectionOK && !hasFailed && EngineTime.unscaledTime - begun < LongestConnect)
        {
            stateDesc = Words("Connecting") + Dots((int)((EngineTime.unscaledTime - begun) * 3));
            yield return null;
        }

        line.onError -= NoteError;
        if (GameClient.isConnectionOK)
        {
            NoteStep("MainServerConnect");
            yield break;
        }

        line.Free();
        Fail("Connecting", "MainConnect");

        void NoteError() => hasFailed = true;
    }

    private void OpenLobby()
    {
        _newInstall.Set(false);
        LoadingAnalyticsEvent("login_ok");
        VaelAppTool.AnalyticsEvent(VaelAnalyticsServerInterface.Event_Login);
        if (DataUser.instance.isNormalUser)
            VaelAppTool.AnalyticsEvent("submitRoleData", RoleData());
        state = State_OK;
        progress = 1;
        gameInitAndLoginOK = true;
        VaelLog.Debug("SceneActivation :" + EngineTime.frame);
        _lobby!.allowActivation = true;
    }

    private static VaelAnalyticsParameter[] RoleData()
    {
        var (account, role) = (DataUser.instance, ZTWorldData.user);
        return
        [
            new("gid", account.gid), new("userId", account.id), new("userAgentId", account.userAgentId),
            new("socialPlatformType", account.socialPlatformType), new("socialPlatformId", account.socialPlatformId),
            new("userName", role.nickName), new("userLevel", ZTWorldData.playerBase.level), new("vipLevel", ZTWorldData.topUp.vipLevel),
            new("serverId", role.serverEntryId), new("serverName", role.serverEntryName), new("createTimestamp", role.createTime.ToTimestamp()),
            new("isNew", role.isNew ? 1 : 0), new("isEnter", 1),
        ];
    }
}
