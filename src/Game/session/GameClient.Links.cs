// The player's data knows the session only by these.
public partial class GameClient
{
    private static void LinkPlayerData()
    {
        SessionLink.isLoginOK = () => isLoginOK;
        SessionLink.isInRspWaiting = () => isInRspWaiting;
        SessionLink.newRequest = GenReqJson;
        SessionLink.change = DataAPI.ChangeIfAllowed;
        SessionLink.changeAlways = DataAPI.ChangeAlways;
        SessionLink.recast = DataAPI.ForgeImmortality_Q10Recast;
        SessionLink.getMails = DataAPI.Mail_Get;
        SessionLink.usesChannelLogin = () => UserAgentTool.isUserAgentEnable;
        SessionLink.removeGuest = () => UserGlobalServer.RemoveGuest();
        SessionLink.onPlayerChosen = ZTProgressSetting.Load;
        SessionLink.onParseError = (place, reply, message, stack) => SetRspDataParseError(place, reply, message, stack);
        SessionLink.onDataError = SetClientDataLogicError;
        RewardPart.onUnknownPart = SetClientVersionNoSupport;
        DataPlayerBase.onLevelUp += () => UserAPI.TellRole();
    }
}
