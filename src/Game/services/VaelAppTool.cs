/*
 * Holds the channel configuration and the services made from it as static state for the whole
 * game. InitChlCfg or InitChlCfgTest must run first, because the Init methods of the services read
 * the configuration through channel, which throws while there is none. They make a missing service
 * with VaelChlFactory and then initialise it. FreeAll releases the services, and a reset of the
 * game loop clears the configuration as well.
 */
using System.Collections;

/// <summary>The game's only way to the services of the place where it is sold.</summary>
public partial class VaelAppTool
{
    public static IVaelShare? share;
    /// <summary>
    /// Can stay null even after InitUserAgent, when the channel has no sign-in or it can't be made.
    /// </summary>
    public static IVaelUserAgent? userAgent;
    public static IVaelSystemUtils? systemUtils;

    /// <summary>Null until <see cref="InitChlCfg"/>.</summary>
    public static VaelChlCfg? cfg;

    /// <summary>
    /// The runtime runs a static constructor once, so the handler is added a single time. FreeAll
    /// leaves cfg alone, which is why it is cleared here.
    /// </summary>
    static VaelAppTool() => GameLoop.onReset += () =>
    {
        FreeAll();
        cfg = null;
    };

    /// <summary>The player there; empty without such a sign-in.</summary>
    public static string userAgentId => userAgent?.userAgentId ?? "";
    public static string userAgentNickname => userAgent?.userProfile?.nickname ?? "";
    public static string userAgentAvatar => userAgent?.userProfile?.avatar ?? "";

    private static VaelChlCfg channel => cfg ?? throw new InvalidOperationException("There is no channel configuration yet.");

    public static void InitChlCfg()
    {
        // If the resource is missing, Init logs an error and cfg keeps its defaults. From then on
        // channel no longer throws, and the factory falls back to base services.
        cfg = new VaelChlCfg();
        cfg.Init();
    }

    public static void InitChlCfgTest(string testFilePath)
    {
        cfg = new VaelChlCfg();
        cfg.InitTest(testFilePath);
    }

    /// <summary>Whether all services that were made are ready.</summary>
    public static bool IsInitOK() =>
        _ads.TrueForAll(a => a.isInitOK) && _iap?.isInitOK != false && (_analytics?.TrueForAll(a => a.isInitOK) ?? true)
        && share?.isInitOK != false && systemUtils?.isInitOK != false && userAgent?.isInitOK != false;

    /// <summary>
    /// Setting the fields to null after Free lets the ??= in the Init methods make a new service
    /// next time.
    /// </summary>
    public static void FreeAll()
    {
        FreeAds();
        _iap?.Free();
        _iap = null;
        _analytics?.ForEach(a => a.Free());
        _analytics = null;
        share?.Free();
        share = null;
        systemUtils?.Free();
        systemUtils = null;
        userAgent?.Free();
        userAgent = null;
    }

    public static void OpenAppRatePage()
    {
        VaelLog.Info(channel.appUrl);
        Device.OpenUrl(channel.appUrl);
    }

    public static void InitShare(ShareResultDelegate? onShareSucc, ShareResultDelegate? onShareFail)
    {
        share ??= VaelChlFactory.CreateShare(channel);
        share.Init(channel, new VaelShareInitParams { onShareSucc = onShareSucc, onShareFail = onShareFail });
    }

    public static void InitSystemUtils()
    {
        systemUtils ??= VaelChlFactory.CreateSystemUtils(channel);
        systemUtils.Init(channel);
    }

    public static void SystemUtilsShowMessage(string msg) => systemUtils?.ShowMessage(msg);

    public static void InitUserAgent(UserAgentLoginSuccDelegate? onLoginSucc, UserAgentLoginFailDelegate? onLoginFail,
        UserAgentLoginFailDelegate? onLoginFailNotice, UserAgentLoginCancelDelegate? onLoginCancel, UserAgentLogoutDelegate? onLogout)
    {
        userAgent ??= VaelChlFactory.CreateUserAgent(channel);
        userAgent?.Init(channel, new VaelUserAgentInitParams
        {
            onLoginSucc = onLoginSucc,
            onLoginFail = onLoginFail,
            onLoginFailNotice = onLoginFailNotice,
            onLoginCancel = onLoginCancel,
            onLogout = onLogout,
        });
    }

}
