// Which roles the player has on a server.
public partial class ServerInfo
{
    private const int MaxTries = 3;

    /// <summary>Told after every answer, and after every failure.</summary>
    public Action<ServerInfo>? onUserDataLoaded;

    private VaelStdWebServiceRequest? _question;
    private int _failures;
    private float? _sinceFailure;

    /// <summary>Nobody will ask again by himself.</summary>
    public bool isUserDataLoadFinalFail => isUserDataLoadFail && _failures > MaxTries;

    public void LoadUserData()
    {
        // Somebody else may have been signed in before. Neither his roles nor an answer that still comes for him count.
        users = [];
        userDataLoadState = UserDataLoadState_NoStart_0;
        _sinceFailure = null;
        _question = LiteServer.Query_User_BaseInfo(liteURL, 5);
        if (_question is null)
        {
            VaelLog.Warning("ServerInfo.Query_User_BaseInfo, request is null");
            OnFail();
        }

        _question?.AddRspSucc(OnAnswer).AddRspFail(OnFail);
    }

    /// <summary>Once a frame: after a failure the server is asked again, each time a second later.</summary>
    public void OnUpdate()
    {
        if (_sinceFailure is null || _failures > MaxTries)
            return;
        _sinceFailure += EngineTime.unscaledDeltaTime;
        if (_sinceFailure > _failures)
            LoadUserData();
    }

    private void OnAnswer(IVaelRequest request)
    {
        if (request != _question)
            return;
        var roles = request.dataRsp?["userBaseInfos"];
        users = [.. (roles?.items ?? []).Select(role => new User
        {
            id = VaelJSONObjectReader.ReadStr(role, "id") ?? "",
            nickName = CommanderNames.Of(VaelJSONObjectReader.ReadStr(role, "nickName") ?? ""),
            avatar = VaelJSONObjectReader.ReadStr(role, "avatar") ?? "",
            level = VaelJSONObjectReader.ReadInt(role, "playerBaseLevel"),
            robotName = VaelJSONObjectReader.ReadStr(role, "robotName") ?? "",
        })];
        userDataLoadState = roles is null ? UserDataLoadState_NoUser_1 : UserDataLoadState_HasUser_2;
        onUserDataLoaded?.Invoke(this);
    }

    private void OnFail(IVaelRequest? request = null)
    {
        if (request != _question)
            return;
        VaelLog.Warning("ServerInfo.Query_User_BaseInfo, fail");
        userDataLoadState = UserDataLoadState_Fail_N1;
        _sinceFailure = 0;
        _failures++;
        onUserDataLoaded?.Invoke(this);
    }
}
