public delegate void UserAgentLoginSuccDelegate(string userId, string loginData);
public delegate void UserAgentLoginFailDelegate(string errorMsg);
public delegate void UserAgentLoginCancelDelegate();
public delegate void UserAgentLogoutDelegate();

/// <summary>The sign-in of the place where the game is sold, for players who have an account there.</summary>
public interface IVaelUserAgent
{
    bool isInitOK { get; }
    void Init(VaelChlCfg cfg, VaelUserAgentInitParams initParams);
    void Login();
    void Logout();

    /// <summary>True when it sees to the end of the game itself.</summary>
    bool Exit();

    /// <summary>By which the account service knows the place.</summary>
    string platformName { get; }

    VaelUserAgentAdvanceUserProfile? userProfile { get; }
    string userAgentId { get; }
    void Free();
}

/// <summary>Whom it tells, always between two frames.</summary>
public class VaelUserAgentInitParams
{
    public UserAgentLoginSuccDelegate? onLoginSucc;
    public UserAgentLoginFailDelegate? onLoginFail;

    /// <summary>Something went wrong that changes nothing.</summary>
    public UserAgentLoginFailDelegate? onLoginFailNotice;

    public UserAgentLoginCancelDelegate? onLoginCancel;
    public UserAgentLogoutDelegate? onLogout;
}

public class VaelUserAgentAdvanceUserProfile
{
    public string nickname = "";
    public string avatar = "";
}

/// <summary>Signs everybody in at once as the user that the channel's parameters "testUserId" and "testLoginData" name.</summary>
public class VaelUserAgentBase : IVaelUserAgent
{
    protected VaelUserAgentInitParams _told = new();
    private string _testUserId = "", _testLoginData = "";

    public virtual bool isInitOK => true;
    public virtual string platformName => nameof(VaelUserAgentBase);
    public virtual VaelUserAgentAdvanceUserProfile? userProfile => null;
    public virtual string userAgentId => "";

    public virtual void Init(VaelChlCfg cfg, VaelUserAgentInitParams initParams)
    {
        _told = initParams;
        _testUserId = cfg.userAgentParams.GetValueOrDefault("testUserId", "");
        _testLoginData = cfg.userAgentParams.GetValueOrDefault("testLoginData", "");
    }

    public virtual void Login() => _told.onLoginSucc?.Invoke(_testUserId, _testLoginData);
    public virtual void Logout() => _told.onLogout?.Invoke();
    public virtual void Free() { }

    public virtual bool Exit()
    {
        VaelLog.Info("VaelUserAgentBase close application");
        GameLoop.Quit();
        return true;
    }
}
