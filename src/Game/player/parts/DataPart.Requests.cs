// What the player can have done with a part. Each asks the server at once; a refusal here sends nothing and gives null.
public partial class DataPart
{
    /// <summary>What taking it apart brings.</summary>
    public RewardList GetResolveReward() => RewardFactory.CreateByBaseList(ConfigPartPrice.GetResolveRewardList(this), star, 0, this);

    /// <summary>What it costs to take its stars back, and what they bring: for parts that are made by chance.</summary>
    public void GetResolveStarUp_RandomQuality(out int billCost, out RewardList rewards) =>
        GetResolveStarUp(isRandom: true, "a fix-gen part use GetResolveStarUp_RandomQuality", out billCost, out rewards);

    /// <summary>What it costs to take its stars back, and what they bring: for parts that are always made alike.</summary>
    public void GetResolveStarUp_SpecialQuality(out int billCost, out RewardList rewards) =>
        GetResolveStarUp(isRandom: false, "a random-gen part use GetResolveStarUp_SpecialQuality", out billCost, out rewards);

    /// <summary>All costs of a star count.</summary>
    public bool StarUpConsumeFilter(InfoConsume info) => true;

    public VaelRequest? DTRL_StarUp(ConsumeList consumes) => SessionLink.change("parts.starUp", request =>
        consumes.TrueForAll(cost => cost.AS_ApplyCost(request, "StarUpConsume")) && ZTWorldData.parts.AS_StarUp(this, 1, request));

    public VaelRequest? DTRL_Resolve(out RewardList rewards)
    {
        var brought = GetResolveReward();
        var sent = SessionLink.changeAlways("parts.resolve", request => Resolve(0, brought, request));
        rewards = sent is null or { isError: true } ? [] : brought;
        return sent;
    }

    /// <summary>Parts that are always the same have their costs back by mail.</summary>
    public VaelRequest? DTRL_ResolveStarUp()
    {
        if (PartDefine.IsRandomDefine(name))
        {
            GetResolveStarUp_RandomQuality(out var bills, out var rewards);
            return SessionLink.changeAlways("parts.resolveStarUpRQ", request => Resolve(bills, rewards, request));
        }

        GetResolveStarUp_SpecialQuality(out var billCost, out _);
        return SessionLink.changeAlways("parts.resolveStarUpSQ", request => Resolve(billCost, [], request));
    }

    public VaelRequest? DTRL_UnsetUserFlag_New() => SendUserFlag(CalcUserFlag_New_Unset());
    public VaelRequest? DTRL_UnsetUserFlag_Lock() => SendUserFlag(CalcUserFlag_Lock_Unset());
    public VaelRequest? DTRL_SetUserFlag_Lock(int group = 1) => SendUserFlag(CalcUserFlag_Lock_Set(group));

    private VaelRequest? SendUserFlag(string marks) =>
        SessionLink.change("parts.userFlagSet", request => ZTWorldData.parts.AS_UserFlagSet(this, marks, request));

    private bool Resolve(int bills, RewardList rewards, JsonNode request)
    {
        if (!ZTWorldData.parts.AS_Cost(this, request, "Resolve") || !ZTWorldData.account.AS_Cost(new AccountChange(AccountType.Bill, bills), request))
            return false;
        rewards.ForEach(reward => reward.AS_ApplyAdd(request));
        return true;
    }

    private void GetResolveStarUp(bool isRandom, string mistake, out int billCost, out RewardList rewards)
    {
        billCost = 0;
        rewards = [];
        if (PartDefine.IsRandomDefine(name) != isRandom)
        {
            VaelLog.Error("DataPart: " + mistake);
            return;
        }

        // No table goes as far, but a damaged record may.
        var stars = Math.Min(star, 100);
        billCost = stars * ConfigPartPrice.GetResolveBillCostPerStar(quality);
        for (var step = 0; step < stars; step++)
        {
            // The money is gone.
            List<InfoConsume> costs = [.. ConfigPartPrice.GetStarUpConsumeList(step < earlyStars ? quality - RecastUp : quality, step)];
            costs.Remove(costs.Find(cost => cost.name == "Money")!);
            foreach (var cost in ConsumeFactory.CreateByBaseList(costs, step, 0, this, null, StarUpConsumeFilter))
                if (RewardFactory.Create(new InfoReward { clazz = cost.clazz, name = cost.name, amount = cost.amount }, bindTarget: this) is { } reward)
                    rewards.Add(reward);
        }

        rewards = rewards.Merge();
    }
}
