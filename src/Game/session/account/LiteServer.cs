/// <summary>Asks a game server what it tells before a role is chosen.</summary>
public class LiteServer : VaelStdWebService
{
    public static LiteServer? instance;

    /// <summary>
    /// Add's result is dropped, so Awake must have stored the new component in instance before the
    /// return line reads it. With an instance already there, goAttachOn is ignored.
    /// </summary>
    public static LiteServer Create(SceneObject? goAttachOn)
    {
        if (instance == null)
            (goAttachOn == null ? new SceneObject("LiteServer") : goAttachOn).Add<LiteServer>();
        return instance!;
    }

    /// <summary>The player's roles there. Null if nobody is signed in.</summary>
    public static VaelStdWebServiceRequest? Query_User_BaseInfo(string url, int timeout)
    {
        // The request body reads DataUser.instance, so both are checked first. The path is joined
        // to url as it stands, so url has to bring its own closing slash.
        if (DataUser.instance is not null && instance != null)
            return instance.Post(url + "query/user/baseInfo", GenReqJsonWithLoginToken(), timeout);
        VaelLog.Warning($"LiteServer.Query_User_BaseInfo: {(instance == null ? "instance" : "DataUser.instance")} == null");
        return null;
    }

    /// <summary>
    /// DataUser.instance must not be null here. The robot and super keys are sent as 1 or not at
    /// all.
    /// </summary>
    public static JsonNode GenReqJsonWithLoginToken()
    {
        var account = DataUser.instance!;
        var request = new JsonNode { ["v"] = ZTConst.version, ["gid"] = account.gid, ["loginToken"] = account.loginToken, ["deviceId"] = Device.id };
        if (account.robot)
            request["robot"] = 1;
        if (account.super)
            request["super"] = 1;
        return request;
    }

    public override void Awake() => instance = this;
}
