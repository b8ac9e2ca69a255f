/// <summary>The player's base, fuel, technologies and currencies.</summary>
internal static class BaseRequests
{
    // The game's clock runs ahead by what its first question to the server took.
    private static readonly TimeSpan _clockTolerance = TimeSpan.FromSeconds(10);

    // A request may have to wait for others before it is sent.
    private static readonly TimeSpan _longestWait = TimeSpan.FromSeconds(30);

    /// <summary>Experience comes only with rewards.</summary>
    [Answers("playerBase.expAdd", "playerBaseExpAdd")]
    public static void AddExperience(Request request) => throw new Refusal(RspCodeBasic.Succ, RspCode.GameError_NotQualified);

    /// <summary>None of our items comes anew by itself. A player may have fewer of them.</summary>
    [Answers("playerInfo.fuelRefresh", "playerItemRefreshs")]
    public static void RefreshItems(Request request)
    {
        if (request.body.All("playerItemRefreshs").Any(record => record.Whole("amount") > 0))
            throw new Refusal(RspCodeBasic.Succ, RspCode.GameError_NotQualified);
    }

    [Answers("playerBase.levelUp", "playerBaseLevelUp")]
    public static void LevelUp(Request request)
    {
        var level = request.player.level + request.body.One("playerBaseLevelUp").Whole("levelAdd", least: 1);
        request.player.role.level = level;
        request.afterwards = () => request.DoBeside("gifts", () =>
        {
            var gifts = request.lists.states.Get(PlayerNames.NewUserMailGift)!;
            for (; DtrlPlayerStateNewMailGift.IsDue(gifts.valueInt, level); gifts.valueInt++)
                request.SendMail("Gift",
                    [RewardRecord.Of("PlayerItem", PlayerItemName.PartChest, 1), RewardRecord.Of("Account", "Bill", 50 * (gifts.valueInt + 2))]);
        });
    }

    /// <summary>What time has brought: fuel, a new day, a new week.</summary>
    [Answers("playerInfo.refresh", "fuelRefresh playerDailyRefresh playerWeeklyRefresh")]
    public static void Refresh(Request request)
    {
        var (info, latest) = (request.lists.playerInfo, request.now + _clockTolerance);
        if (request.body["fuelRefresh"] is { } fuel)
        {
            var until = fuel.Time("fuelRefreshTS");
            var periods = (long)((until - info.fuelRefreshTime.ToUniversalTime()).TotalMinutes / ConfigMisc._.FuelIncreaseMinutes);
            var room = Math.Max(0, request.player.maxFuel - info.fuel);
            Request.Need(until >= info.fuelRefreshTime.ToUniversalTime() && until <= latest && fuel.Whole("fuelAdd", least: 0) <= Math.Min(periods, room));
        }

        if (request.body["playerDailyRefresh"] is { } day)
            Request.Need(day.Time("ts") is var begin
                && (begin == ServerClock.Today(request.now).ToUniversalTime() || begin == ServerClock.Today(latest).ToUniversalTime()));
        if (request.body["playerWeeklyRefresh"] is { } week)
            Request.Need(week.Time("ts") is var begin
                && (begin == ServerClock.Monday(request.now).ToUniversalTime() || begin == ServerClock.Monday(latest).ToUniversalTime()));
        request.afterwards = () =>
        {
            request.DoBeside("errands", () => Quests.Renew(request.player, request.SendMail).ForEach(request.PushChange));
            request.DoBeside("arena", () => Arena.PayWeek(request));
        };
    }

    /// <summary>Boxes of fuel fill the tank beyond its size.</summary>
    [Answers("playerItems.use", "playerItemCosts fuelAdd")]
    public static void UseItem(Request request)
    {
        var boxes = request.body.All("playerItemCosts").Sum(record => (long)record.Whole("amount", least: 1));
        request.trade.Price(RewardClazz.PlayerItem, PlayerItemName.FuelBox, boxes);
        Request.Need(request.body["fuelAdd"] is { } fuel
            && fuel.Whole("fuelAdd") == boxes * TextValue.Int(InfoPlayerItem.Get(PlayerItemName.FuelBox)!.usageParam!)
            && BeginsNow(request, fuel));
    }

    /// <summary>Whether the tank fills from the present moment on. It would have gained much already if the game could say that it began long ago.</summary>
    public static bool BeginsNow(Request request, JsonNode fuel) => IsNow(request, fuel.Time("fuelRefreshTS"));

    /// <summary>By the clock of a game that may have waited for its line.</summary>
    public static bool IsNow(Request request, DateTime time) => time >= request.now - _longestWait && time <= request.now + _clockTolerance;

    /// <summary>They only rise: to have the points back costs something.</summary>
    [Answers("talentTech.push", "talentTech")]
    public static void RaiseTechnologies(Request request)
    {
        var old = $"{request.lists.talentTech}";
        Request.Need(request.Text("talentTech").PadRight(old.Length, '0').Zip(old).All(level => level.First >= level.Second));
    }

    [Answers("talentTech.reset", Trade.Costs, "talentTech")]
    public static void ResetTechnologies(Request request)
    {
        Request.Need(request.lists.talentTech.GetTechPointUsed() > 0 && request.Text("talentTech").All(digit => digit == '0'));
        request.trade.Price(ConfigPrice._.TalentTechResetCost);
    }

    [Answers("account.moneyToToken", "accountCosts playerItemAdds")]
    public static void BuyTokens(Request request)
    {
        var tokens = Tokens(request, "playerItemAdds");
        request.trade.Price(tokens * ConfigMisc._.MoneyTokenAmount);
        request.trade.Reward(RewardClazz.PlayerItem, PlayerItemName.MoneyToken, tokens);
    }

    [Answers("account.tokenToMoney", "playerItemCosts accountAdds")]
    public static void SellTokens(Request request)
    {
        var tokens = Tokens(request, "playerItemCosts");
        request.trade.Price(RewardClazz.PlayerItem, PlayerItemName.MoneyToken, tokens);
        request.trade.Reward(tokens * ConfigMisc._.MoneyTokenAmount);
    }

    /// <summary>The income of the base since the player last took it.</summary>
    [Answers("settlement.collect", "accountAdds", also = "isDouble")]
    public static void Collect(Request request)
    {
        var (misc, since) = (ConfigMisc._, request.lists.scStates.Get(PlayerNames.SettlementTime)!);
        var minutes = Math.Min((request.now + _clockTolerance - since.valueTime.ToUniversalTime()).TotalMinutes, misc.SettlementMaxHoursAccumulate * 60);
        var isDouble = request.body.IsTrue("isDouble");
        Request.Need(!isDouble || ConfigPrivilege.GetPrivilegeBool(PrivilegeType.FreeClaim, request.player.holdings));
        var most = (long)(minutes / misc.SettlementNextMinuts) * misc.SettlementMoney * request.player.level * (isDouble ? 2 : 1);

        var money = request.body.All("accountAdds").Sum(record => (long)record.Whole("amount", least: 1));
        Request.Need(money <= most);
        request.trade.Reward(money);
        since.valueTime = request.now.ToLocalTime();
        request.PushChange(since);
        Quests.Count(request, Deed.Income);
    }

    private static long Tokens(Request request, string list)
    {
        var tokens = request.body.All(list).Sum(record => (long)record.Whole("amount", least: 1));
        Request.Need(tokens <= ConfigMisc._.MoneyTokenTurnLimit);
        return tokens;
    }
}
