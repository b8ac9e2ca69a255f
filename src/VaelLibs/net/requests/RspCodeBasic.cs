/// <summary>What came of a request. Servers send 0 and above, the game itself finds those below.</summary>
public class RspCodeBasic
{
    public const int Succ = 0;
    public const int ServiceNotWork = 6;
    public const int TokenError = 7;
    public const int SystemError = 8;
    public const int ClientError = 9;
    public const int ClientVersionExpired = 10;
    public const int ClientURExpired = 11;
    public const int ClientTimeCheckFail = 12;

    /// <summary>Not answered yet.</summary>
    public const int Unknown = -1;

    /// <summary>An answer without a code.</summary>
    public const int NoCodeError = -2;

    /// <summary>No answer in time, or an empty one.</summary>
    public const int RspTimeout = -3;

    public const int GiveUp = -4;
    public const int NoConnection = -5;
    public const int ClientReqDataCheckError = -6;
    public const int RspDataParseError = -7;
    public const int TimeCheckFail = -8;
    public const int UserDataLoadError = -9;
    public const int ClientDataLogicError = -10;
    public const int ClientGameLogicError = -11;
    public const int SocialPlatformAuthFail = -13;
    public const int ClienRspPending = -14;
    public const int ClienVersionNoSupport = -15;
    public const int WebNetworkError = -100;

    /// <summary>The HTTP status is taken off: 404 becomes -10404.</summary>
    public const int WebHttpError = -10000;

    private const string TextType = "RspCodeMsg";

    public static bool IsHttpError(int rspCode) => rspCode <= WebHttpError;
    public static bool IsHttpOrNetworkError(int rspCode) => rspCode <= WebNetworkError;

    /// <summary>What the player reads.</summary>
    public static string GetMsg(int rspCode)
    {
        if (IsHttpError(rspCode))
            return $"{Text(WebHttpError)}({WebHttpError - rspCode})";
        return Text(rspCode) is { Length: > 0 } text ? text : $"{VaelLocalization.GetCommon(TextType, "Unknown")}({rspCode})";
    }

    private static string Text(int rspCode) => VaelLocalization.GetEmptyIfNull(VaelLocalization.Common, TextType, $"i{rspCode}");
}
