/// <summary>Gifts for what a player has reached.</summary>
internal static class ClaimRequests
{
    /// <summary>Gifts for new ranks come without being asked for.</summary>
    [Answers("newUserMailGift.require", also = "playerStateSets")]
    public static void AskForGift(Request request)
    {
    }

    [Answers("topUp.vipLevelRewardClaim2", Trade.Rewards, "vipLevelRewardClaim", overtakes = true)]
    public static void ClaimVipLevel(Request request)
    {
        var level = request.body.One("vipLevelRewardClaim").Whole("vipLevel", least: 1);
        Request.Need(level <= request.lists.topUp.vipLevel);
        request.trade.Reward(RewardFactory.CreateByArray(ConfigPrivilege.GetVipReward(level), player: request.player.holdings));
    }

    [Answers("playerRenown.levelClaim", Trade.Rewards, "playerRenownLevelClaims")]
    public static void ClaimRenownLevel(Request request)
    {
        foreach (var record in request.body.All("playerRenownLevelClaims"))
        {
            var (side, level) = (request.lists.renowns.Get(record.Whole("id")), record.Whole("levelClaimId", least: 0));
            Request.Need(level < side?.commonRewards.Count);
            var gift = RewardFactory.CreateByArray(side!.commonRewards[level], player: request.player.holdings);
            Request.Need(gift.isValid);
            request.trade.Reward(gift);
        }
    }

    /// <summary>Each code once; capital letters make no difference. The gift comes by mail.</summary>
    [Answers("cdKeyReward.redeem", also = "cdKey serverEntryId serverId")]
    public static void RedeemCode(Request request)
    {
        var codes = new VaelINIFile();
        codes.LoadResource("Data/Net/GiftCodes");
        var (code, used) = (request.Text("cdKey").ToUpperInvariant(), request.player.role.usedCodes);
        var item = codes.configDict.FirstOrDefault(known => known.Key.Equals(code, StringComparison.OrdinalIgnoreCase)).Value;
        Request.Need(item is not null, RspCode.CDKeyError_NotFound);
        Request.Need(!used.Contains(code), RspCode.CDKeyError_Redeemed);

        // Updates bring no codes. One for a thing that they took away must not be used up.
        var gift = RewardRecord.Of("PlayerItem", item!, 1);
        if (!gift.isValid)
        {
            VaelLog.Error($"Data/Net/GiftCodes: {code} = {item} is no item");
            throw new Refusal(RspCode.CDKeyError_NotFound);
        }

        used.Add(code);
        request.SendMail("GiftCode", [gift]);
    }

    /// <summary>Nothing is sold here, so nothing is left to be paid.</summary>
    [Answers("alipay.query", also = "orderId")]
    public static void ShowOrder(Request request) => request.answer["status"] = 1;
}
