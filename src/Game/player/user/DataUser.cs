using System.Xml.Serialization;

public enum UserLoginMode
{
    Normal,

    /// <summary>With the login of the channel that sold the game.</summary>
    UserAgent,
    SocialPlatform,
}

/// <summary>Who uses this device. It is kept from one start of the game to the next.</summary>
[XmlRoot("User")]
public partial class DataUser
{
    public const string filename = "User";

    public static DataUser instance;

    [XmlIgnore] public static int serverId;
    [XmlIgnore] public static ServerEntryInfo? loginEntryInfo, mainEntryInfo;

    /// <summary>The account.</summary>
    [XmlElement("Gid")] public string gid = "";

    /// <summary>The role on the chosen server; "__new__" while it is being made.</summary>
    [XmlElement] public string id = "";

    [XmlElement] public string loginToken = "";
    [XmlElement("UserLoginMode")] public UserLoginMode loginMode;
    [XmlElement("Password")] public string password = "";
    [XmlElement("SocialPlatformType")] public string socialPlatformType = "";
    [XmlElement("SocialPlatformId")] public string socialPlatformId = "";
    [XmlElement] public string lastLoginEntryId = "";

    /// <summary>1 to 3: a minor, by the check of his real name. No later sign-in tells it again.</summary>
    [XmlElement] public int rnAgeLimit;

    /// <summary>A guest has no other key to his account than the number of his device, which is kept among the settings, too.</summary>
    [XmlElement("DeviceId")] public string deviceId = "";

    // Known until the game ends.
    [XmlIgnore] public string userAgentId = "", userAgentPlatformName = "", userAgentLoginData = "";
    [XmlIgnore] public string rnRealName = "", rnIdNumber = "";
    [XmlIgnore] public bool rnPass;
    [XmlIgnore] public bool signInSucc, socialPlatformBind, isRegister, super, robot;
    [XmlIgnore] public string socialPlatformBindUserId = "", phoneNumber = "", email = "";

    static DataUser()
    {
        instance = new DataUser();
        GameLoop.onReset += () =>
        {
            instance = new DataUser();
            serverId = 0;
            loginEntryInfo = null;
            mainEntryInfo = null;
        };
    }

    public bool useUserAgentLogin => loginMode == UserLoginMode.UserAgent;
    public bool useSocialPlatformLogin => loginMode == UserLoginMode.SocialPlatform;
    public bool isNormalUser => !super && !robot;
    public bool isSocialPlatformBind => socialPlatformBind;

    /// <summary>Lost with the device: the account has no other way in.</summary>
    public bool isGuest => !useUserAgentLogin && !isRegister && !socialPlatformBind;

    public bool isRegisterOrBind => !isGuest;

    /// <summary>The player picked a server.</summary>
    public static void Apply(ServerEntryInfo entryInfo)
    {
        serverId = entryInfo.serverId;
        loginEntryInfo = entryInfo;
        mainEntryInfo = entryInfo.server?.mainEntry;
    }
}
