// What the player has seen and reached, and what he gets for it.
public partial class DataAPI
{
    public static VaelRequest? UserState_DialogAdd(string name) =>
        Change("userState.dialogAdd", body => ZTWorldData.userState.AS_DialogAdd(name, body), Refusal.None);

    public static VaelRequest? UserState_TutorialAdd(string name) =>
        Change("userState.tutorialAdd", body => ZTWorldData.userState.AS_TutorialAdd(name, body), Refusal.None);

    public static VaelRequest? NewUserMailGift_Require(DtrlPlayerStateNewMailGift dtrl) => Change("newUserMailGift.require", body =>
    {
        dtrl.AS_SetState(body);
        return true;
    });

    public static VaelRequest? TopUp_VipLevelRewardClaim(int vipLevel) => Change(body =>
        ZTWorldData.topUp.AS_VipLevelRewardClaim(vipLevel, body)
        && Give(RewardFactory.CreateByArray(ConfigPrivilege.GetVipReward(vipLevel)), body),
        body => GameClient.RTRequestManager.StartKey("topUp.vipLevelRewardClaim2", body));

    public static VaelRequest? PlayerRenown_LevelRewardClaim(int level, DataPlayerRenown renown, List<IReward> rewardList) =>
        Change("playerRenown.levelClaim", body =>
        {
            renown.AS_ClaimLevelReward(level, body);
            Give(rewardList, body);
            return true;
        });

    /// <summary>The gift comes by mail. A failure concerns only whoever asked.</summary>
    public static VaelRequest? CDKeyReward_Redeem(string cdKey) => Change(body =>
    {
        body["cdKey"] = cdKey;
        body["serverEntryId"] = ZTWorldData.user.serverEntryId;
        body["serverId"] = ZTWorldData.user.serverId;
        return true;
    }, body => GameClient.RTRequestManager.StartParallel("cdKeyReward.redeem", body));
}
