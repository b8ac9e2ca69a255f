/// <summary>The service that knows all accounts, whichever game server their roles live on. Each request brings the local user up to date.</summary>
public partial class UserGlobalServer : VaelStdWebService
{
    public static UserGlobalServer? instance;

    /// <summary>Gets what a sign-in says about debugging; null for nothing.</summary>
    public static Action<JsonNode?>? onClientDebug;

    static UserGlobalServer() => GameLoop.onReset += () => onClientDebug = null;

    public string url { get; private set; } = "";

    private static DataUser user => DataUser.instance;

    public static UserGlobalServer Create(string url, SceneObject? goAttachOn)
    {
        if (instance == null)
            (goAttachOn == null ? new SceneObject("UserGlobalServer") : goAttachOn).Add<UserGlobalServer>();
        instance!.Init(url);
        return instance;
    }

    /// <summary>What proves which device and program asks.</summary>
    public static void SetCommon(JsonNode req, string password)
    {
        req["deviceId"] = Device.id;
        req["password"] = password;
        req["auth"] = _MakeAuth(Device.id, password, out var hello);
        req["hello"] = hello;
        req.SetText("uniqueDeviceId", VaelAppTool.systemUtils?.GetUniqueDeviceId());
        req.SetText("macAddress", VaelAppTool.systemUtils?.GetMacAddress());
        req["chlName"] = VaelAppTool.cfg?.chlName ?? "";
        req["platform"] = ZTConst.platform;
        req["deviceModel"] = Device.model;
        req["deviceName"] = Device.name;
    }

    public static string _MakeAuth(string deviceId, string password, out string hello) => SecurityCfg.MakeAuth(deviceId, password, out hello);
    public static JsonNode GenReqJsonVersionWithoutIdToken() => new JsonNode().WithVersion();

    public static JsonNode GenReqJsonVersionWithoutToken()
    {
        var request = new JsonNode();
        request.SetText("id", user.gid);
        return request.WithVersion();
    }

    /// <summary>Takes over what a sign-in tells of the account.</summary>
    public static void _FillCommomFromRsp(JsonNode dataRsp)
    {
        string Text(string name) => VaelJSONObjectReader.ReadStr(dataRsp, name) ?? "";
        bool Flag(string name) => VaelJSONObjectReader.ReadBool(dataRsp, name);

        user.gid = Text("id");
        user.loginToken = SecurityCfg.DecryptMainKey(Text("loginToken"));
        user.isRegister = Flag("isRegister");
        user.phoneNumber = Text("phoneNumber");
        user.email = Text("email");
        user.rnPass = Flag("rnPass");
        if (dataRsp["rnAgeLimit"] is { isNumber: true } limit)
            user.rnAgeLimit = limit.asInt;
        user.rnRealName = Text("rnRealName");
        user.rnIdNumber = Text("rnIdNumber");
        user.super = Flag("super");
        user.robot = Flag("robot");
        user.lastLoginEntryId = Text("lastLoginServerEntryId");
        onClientDebug?.Invoke(dataRsp["clientDebug"]);
        user.Save();
    }

    public void Init(string url) => this.url = url.EndsWith('/') ? url : url + "/";

    public override void Awake() => instance = this;
}
