/// <summary>What servers answer, besides the codes that every request knows.</summary>
public class RspCode : RspCodeBasic
{
    public const int ServerStop = 13;

    // The game's own server alone has these two.
    public const int DataFromNewerGame = 14;
    public const int DiskFull = 15;

    public const int UserError = 100;
    public const int UserError_NoUser = 101;
    public const int UserError_WrongAccountPassword = 102;
    public const int UserError_DeviceIdUnmatch = 103;
    public const int UserError_EmailUsed = 104;
    public const int UserError_PhoneNumberUsed = 105;
    public const int UserError_NickNameUsed = 106;
    public const int UserError_SocialPlatformError = 107;
    public const int UserError_SocialPlatformNoBind = 108;
    public const int UserError_Freeze = 109;
    public const int UserError_StateError = 110;
    public const int UserError_UserAgentLoginCheckFail = 111;
    public const int UserError_UserAgentSDKCallFail = 112;
    public const int UserError_UserRoleDenied = 113;
    public const int UserError_UserAgentSDKCallCancel = 114;

    public const int GameError = 200;
    public const int GameError_PVPNoPlayerMatched = 201;
    public const int GameError_ActivityIsNotOpen = 221;
    public const int GameError_GameIsNotOpen = 241;
    public const int GameError_GameServiceNotWork = 242;
    public const int GameError_NotQualified = 243;
    public const int GameError_DataTargetNoFound = 261;
    public const int GameError_DataNeedUpdate = 262;
    public const int GameError_DataNotInService = 263;
    public const int GameError_DataRealTimeChange = 264;
    public const int GameError_DataModifyFail = 265;

    public const int CDKeyError = 300;
    public const int CDKeyError_NotFound = 301;
    public const int CDKeyError_Redeemed = 302;
    public const int CDKeyError_PublicUseOut = 303;
    public const int CDKeyError_OutOfDate = 304;
    public const int CDKeyError_TypeLimit = 305;

    public const int IAPError = 800;
    public const int IAPError_PayChannelError = 801;
    public const int IAPError_OrderStateFail = 802;
    public const int IAPError_VerifyResultFail = 803;
    public const int IAPError_PayOutError = 804;
    public const int IAPError_ValidProduct = 805;
    public const int IAPError_VerifyResultUnkown = 806;
    public const int IAPError_IAPClose = 807;
    public const int IAPError_ProductInPurchasing = 808;
    public const int IAPError_ClientShopRecordUnsync = 809;

    /// <summary>The account is at fault, not the game or the line.</summary>
    public static bool IsUserError(int rspCode) => rspCode is >= 100 and < 200;

    public static bool IsIAPError(int rspCode) => rspCode is >= 800 and < 900;
}
