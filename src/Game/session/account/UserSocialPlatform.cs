using System.Diagnostics.CodeAnalysis;

/// <summary>An account of the device's own platform as a way into the game. Where there is none, all of this reports that.</summary>
public static class UserSocialPlatform
{
    /// <summary>Whether players are offered it.</summary>
    public static bool socialPlatformEnable;

    /// <summary>By which the account service knows the platform.</summary>
    public static string socialPlatformType;

    /// <summary>Asks the platform who its user is, and tells null when it does not say.</summary>
    public static Action<Action<User?>> authenticate;

    static UserSocialPlatform()
    {
        Reset();
        GameLoop.onReset += Reset;
    }

    public sealed record User(string id, string name, bool isUnderage);

    public static void SignIn(Action onSucc, Action<int> onFail) => Authenticate(onFail, user =>
        UserGlobalServer.SocialPlatformSignIn(socialPlatformType, user.id).AddRspSucc(_ => onSucc()).AddRspFail(request => Refuse("SignIn", request, onFail)));

    /// <param name="onSucc">Gets id and name.</param>
    public static void Bind(Action<string, string> onSucc, Action<int> onFail) => Authenticate(onFail, user =>
        UserGlobalServer.Bind(socialPlatformType, user.id).AddRspSucc(_ => onSucc(user.id, user.name)).AddRspFail(request => Refuse("Bind", request, onFail)));

    /// <summary>Whether the platform's user is the one that belongs to this account.</summary>
    /// <param name="onCurrent">Gets his name.</param>
    public static void BindQuery(Action<string> onCurrent, Action onOther, Action<int> onFail) => Authenticate(onFail, user =>
    {
        if (DataUser.instance.socialPlatformBindUserId == user.id)
            onCurrent(user.name);
        else
            onOther();
    });

    private static void Authenticate(Action<int> onFail, Action<User> onSucc) => authenticate(user =>
    {
        VaelLog.Info(user is null
            ? "Authentication failed"
            : $"Authentication successful: Username: {user.name}\nUser ID: {user.id}\nIsUnderage: {user.isUnderage}");
        if (user is null)
            onFail(RspCodeBasic.SocialPlatformAuthFail);
        else
            onSucc(user);
    });

    private static void Refuse(string what, IVaelRequest request, Action<int> onFail)
    {
        VaelLog.Info($"UserSocialPlatform.{what} failed:{request}");
        onFail(request.rspCode);
    }

    [MemberNotNull(nameof(socialPlatformType), nameof(authenticate))]
    private static void Reset()
    {
        socialPlatformEnable = true;
        socialPlatformType = "";
        authenticate = tell => tell(null);
    }
}
