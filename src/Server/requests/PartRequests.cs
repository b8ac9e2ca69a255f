/// <summary>Parts grow, are sold and taken apart.</summary>
internal static class PartRequests
{
    private const int LongestFlag = 8;

    [Answers("parts.levelUp", "accountCosts partLevelUp partLevelUps")]
    public static void LevelUp(Request request) => PriceLevels(request);

    [Answers("parts.sell", "partCosts accountAdds")]
    public static void Sell(Request request)
    {
        foreach (var part in TakeScrap(request))
        {
            NeedAllowed(part, allowed => allowed.sell);
            request.trade.Reward(part.GetSellMoney());
        }
    }

    [Answers("parts.resolve", "partCosts customUnitCosts", Trade.Rewards)]
    public static void Resolve(Request request)
    {
        foreach (var part in TakeScrap(request))
        {
            NeedAllowed(part, allowed => allowed.resolve);
            request.trade.Reward(part.GetResolveReward());
        }
    }

    /// <summary>For bills, what went into the stars comes back.</summary>
    [Answers("parts.resolveStarUpRQ", "partCosts customUnitCosts accountCosts", Trade.Rewards)]
    public static void ResolveStars(Request request) => request.trade.Reward(PayForStars(request, isRandomDefine: true));

    /// <summary>For parts that are always made alike. Their refund goes out by mail.</summary>
    [Answers("parts.resolveStarUpSQ", "partCosts customUnitCosts accountCosts")]
    public static void ResolveSpecialStars(Request request)
    {
        if (PayForStars(request, isRandomDefine: false) is { Count: > 0 } refund)
            request.SendMail("StarRefund", refund);
    }

    [Answers("parts.starUp", Trade.Costs, "partStarUp")]
    public static void StarUp(Request request)
    {
        var record = request.body["partStarUp"];
        Request.Need(record is not null && record.Whole("starAdd") == 1);
        var part = Request.Own(request.lists.parts.all, record!);
        Request.Need(part.star < part.mostStars && request.player.level >= ConfigMisc._.StarUpOpenLevelCondition);

        Request.Need(request.body.All("partCosts").All(paid => paid.Whole("id") != part.id));
        foreach (var cost in StarCosts(part, part.star, request.player.holdings))
            request.trade.Price(cost);
        Quests.Count(request, Deed.Star);
    }

    [Answers("parts.userFlagSet", "partUserFlagSet")]
    public static void SetFlag(Request request) => request.KeepWhatFits("partUserFlagSet", IsFlag);

    /// <summary>The game draws the new affixes and has applied them already: they only have to be possible.</summary>
    [Answers("parts.q10Recast", "partAffixRecast partCosts playerItemCosts", also = "isUp", overtakes = true)]
    public static void Recast(Request request)
    {
        var record = request.body["partAffixRecast"] ?? throw new Refusal(RspCode.GameError_NotQualified);
        var part = Request.Own(request.lists.parts.all, record);
        NeedAllowed(part, allowed => allowed.recast, evenLocked: true);
        var isUp = request.body.IsTrue("isUp");
        Request.Need(isUp == PartRecast.CanBeUp(part), RspCode.GameError_NotQualified);

        string[] ids = [.. record.Word("affix").Chunk(InfoAffix.IdLength).Select(id => new string(id))];
        Request.Need(ids.Length > 0 && ids.All(id => InfoAffix.Check(id, part)), RspCode.GameError_NotQualified);
        InfoAffix[] affixes = [.. ids.Select(id => InfoAffix.Get(id)!)];
        Request.Need(affixes.DistinctBy(affix => affix.nameKind).Count() == affixes.Length && new PartRecast(part, isUp).CouldDraw(affixes),
            RspCode.GameError_NotQualified);
        if (!isUp)
            return;
        Request.Need(request.trade.TakePaidParts() is [var other] && other != part && !other.isLock, RspCode.GameError_NotQualified);
        request.trade.Price(RewardClazz.PlayerItem, PlayerNames.PartCreater, 1);
    }

    public static bool IsFlag(JsonNode record) => record.Word("userFlag").Length <= LongestFlag;

    /// <summary>The price of all levels that parts gain in a request, if they can.</summary>
    public static void PriceLevels(Request request)
    {
        var records = request.body.OneOrAll("partLevelUp", "partLevelUps");
        foreach (var record in records)
        {
            var part = Request.Own(request.lists.parts.all, record);
            var level = (long)part.level + record.Whole("levelAdd", least: 1);
            Request.Need(level <= request.player.level && level <= part.starLevelLimit);
            for (var step = part.level; step < level; step++)
                request.trade.Price(part.GetLevelUpMoneyCost(step));
        }

        Quests.Count(request, Deed.Level, records.Sum(record => record.Whole("levelAdd")));
    }

    /// <summary>Parts that the player gives up.</summary>
    private static IReadOnlyList<DataPart> TakeScrap(Request request)
    {
        var parts = request.trade.TakePaidParts();
        Quests.Count(request, Deed.Scrap, parts.Count);
        return parts;
    }

    private static List<RewardRecord> PayForStars(Request request, bool isRandomDefine)
    {
        var refund = new List<RewardRecord>();
        foreach (var part in TakeScrap(request))
        {
            Request.Need(!part.isLock && part.star > 0 && PartDefine.IsRandomDefine(part.name) == isRandomDefine);
            RewardList rewards;
            int bills;
            if (isRandomDefine)
                part.GetResolveStarUp_RandomQuality(out bills, out rewards);
            else
                part.GetResolveStarUp_SpecialQuality(out bills, out rewards);
            request.trade.Price(RewardClazz.Account, "Bill", bills);
            refund.AddRange(rewards.Select(RewardRecord.Of));
        }

        return refund;
    }

    private static ConsumeList StarCosts(DataPart part, int star, IPlayerHoldings player) =>
        ConsumeFactory.CreateByBaseList(ConfigPartPrice.GetStarUpConsumeList(part.quality, star), star, 0, part, null, _ => true, player);

    private static void NeedAllowed(DataPart part, Func<ConfigPartQuality.SOperEnable, bool> isAllowed, bool evenLocked = false) =>
        Request.Need((evenLocked || !part.isLock) && isAllowed(ConfigPartQuality.Get_TypeOperEnable(part.type, part.sub, part.quality)));
}
