/// <summary>Battles, chests and the shop: the server draws what they give, and the player takes it once.</summary>
internal static class RewardRequests
{
    // Only the workshop changes them for its price.
    private static readonly string[] _setsOfForge = ["playerVarSets", "playerVarDeletes", "playerStateSets", "scPlayerStateSets"];

    /// <summary>Takes the price and promises the rewards.</summary>
    [Answers("reward.open", Trade.Costs, "fuelCost playerVarSets playerVarDeletes playerStateSets scPlayerStateSets scPlayerItemAdds", also = "kind name answer again")]
    public static void Open(Request request)
    {
        // The answer to the first try was lost. Where no battle is open the request was lost, too: then the game pays now.
        if (request.body.IsTrue("again"))
        {
            var open = request.player.offers.offers.Find(offer => offer.isBattle && offer.name == request.Text("name"));
            Answer(request, open ?? throw new Refusal(RspCodeBasic.Succ, RspCode.GameError_NotQualified));
            return;
        }

        // Nobody loses what was paid for because the game ended too early.
        if (request.player.offers.TakeOwed() is { Count: > 0 } owed)
            request.SendMail("Unclaimed", owed);

        var (kind, name, battle) = (request.Text("kind"), request.Text("name"), "");
        var rewards = kind switch
        {
            "Mission" => StartMission(request, name),
            "Chest" => OpenChest(request, name),
            "Product" => Buy(request, name),
            "Signal" => Signals.Answer(request, name, out battle),
            "Harbour" => Harbours.Answer(request, name),
            "Relic" => TakeApart(request, name),
            "Forge" => Workshop.Make(request, name),
            "School" => Teach(request, name),
            "Place" => Places.Answer(request, name),
            "Quest" => Quests.Take(request, name),
            ArenaRecord.Kind => Arena.Challenge(request, name),
            _ => throw new Refusal(RspCodeBasic.ClientError),
        };
        Request.Need(kind == "Mission" || !request.body.Has("fuelCost"));
        Request.Need(kind == "Forge" || !Array.Exists(_setsOfForge, request.body.Has));

        // Help for the next battles works already: nothing is left to be taken.
        if (rewards.Count == 0 && kind == "Forge")
            return;
        Answer(request, kind == "Mission" ? BeginBattle(request, kind, Campaign.Mission(name)!, rewards)
            : kind == ArenaRecord.Kind ? BeginBattle(request, Offer.Arena, InfoMission.Get(kind, name)!, rewards)
            : battle != "" ? BeginBattle(request, Offer.Signal, InfoMission.Get("Signal", battle)!, rewards)
            : Promise(request, kind, name, rewards));
    }

    [Answers("reward.claim", Trade.Rewards, "playerStateSets", also = "offerId wrecks deeds")]
    public static void Claim(Request request)
    {
        var offers = request.player.offers.offers;
        var offer = offers.Find(offer => offer.id == request.body.Whole("offerId")) ?? throw new Refusal(RspCodeBasic.ClientError);
        offers.Remove(offer);
        request.trade.Reward(offer.rewards);
        request.trade.Reward(Wrecks.Search(offer, request.body["wrecks"]?.asString ?? ""));
        SendServiceGifts(request, offer);

        var mission = offer.kind == "Mission" ? Campaign.Mission(offer.name) : null;
        var victories = request.body.All("playerStateSets");
        Request.Need(victories.All(record => mission is not null && IsHisVictory(request, mission, record)));

        // Else each victory would be the first one, with its gifts.
        Request.Need(mission is null or { difficulty: 0 } || victories.Count > 0 || mission.difficulty <= Victories.Hardest(request.lists.states, mission.id));

        if (offer.isBattle)
            Quests.CountVictory(request, request.body["deeds"]?.asString ?? "");
        if (offer.kind == Offer.Arena)
            Arena.Win(request, offer.name);
        if (offer.kind == Offer.Signal)
            Signals.End(request, hasHelped: true);
        else if (mission is not null)
            request.afterwards = () =>
            {
                request.DoBeside("signals", () => Signals.Draw(request));
                request.DoBeside("errands", () => Quests.Renew(request.player, request.SendMail).ForEach(request.Tell));
            };
    }

    /// <summary>The first time a mission is the last one that was won; later it may be won at a higher difficulty.</summary>
    private static bool IsHisVictory(Request request, InfoMissionList.Mission mission, JsonNode record) =>
        record.Whole("id") == InfoPlayerState.Get(PlayerNames.MissionPass)!.id && !record.Has("ts")
            && (mission.difficulty == 0
                ? !record.Has("str") && record.Whole("int") == mission.id && mission.id > Passed(request)
                : !record.Has("int") && record.Word("str") == Victories.After(request.lists.states, mission.id, mission.difficulty));

    /// <summary>Tells the game what it may claim.</summary>
    public static void Answer(Request request, Offer offer)
    {
        request.answer["offerId"] = offer.id;
        request.answer["rewards"] = RewardRecord.ToJson(offer.rewards);
        if (offer.wrecks.Count > 0)
            request.answer["wrecks"] = JsonNode.Array([.. offer.wrecks.Select(Wrecks.ToJson)]);
    }

    /// <summary>Nobody pays for what the tables don't have today.</summary>
    private static Offer Promise(Request request, string kind, string name, RewardList rewards)
    {
        Request.Need(rewards.isValid);
        return request.player.offers.Add(kind, name, rewards.Select(RewardRecord.Of));
    }

    /// <summary>Each battle tires the crews, and the enemy has something aboard. The last one stays open until now: its answer may have been lost.</summary>
    private static Offer BeginBattle(Request request, string kind, InfoMissionList.Mission mission, RewardList rewards)
    {
        request.trade.Price(RewardClazz.ScPlayerItem, PlayerNames.Morale,
            Math.Min(request.lists.scItems.GetAmount(PlayerNames.Morale), 100 * ConfigMisc._.MoraleBattleCost));
        request.player.offers.offers.Clear();
        var offer = request.player.offers.Add(kind, mission.key, RewardRecord.Of(rewards));
        if (kind != Offer.Arena)
            offer.wrecks = Wrecks.Of(request, mission);
        return offer;
    }

    private static int Passed(Request request) => request.lists.states.GetInt(PlayerNames.MissionPass);

    /// <summary>Every mission that was won, and the next one; harder ones when all are won.</summary>
    private static RewardList StartMission(Request request, string name)
    {
        var missions = InfoMission.defaultMissionList.missions;
        var mission = Campaign.Mission(name) ?? throw new Refusal(RspCodeBasic.ClientError);
        Request.Need(missions.TrueForAll(other => other.id >= mission.id || other.id <= Passed(request)));
        Request.Need(mission.difficulty <= Victories.HighestOpen(request.lists.states, mission.id));

        var fuel = request.body["fuelCost"];
        Request.Need((fuel?.Whole("fuelCost") ?? 0) == ConfigMisc._.BattleFuelCost);

        // A full tank begins to fill now; any other goes on as before.
        var isFull = request.lists.playerInfo.fuel == request.player.maxFuel;
        Request.Need(fuel is null || (isFull ? BaseRequests.BeginsNow(request, fuel) : !fuel.Has("fuelRefreshTS")));
        var isFirst = mission.difficulty > Victories.Hardest(request.lists.states, mission.id);
        var rewards = RewardFactory.CreateByArray(ConfigDifficulty.GetRewards(Campaign.VictoryIn(mission.id), mission.difficulty, isFirst),
            player: request.player.holdings);
        rewards.DropHeld();
        foreach (var chest in rewards.OfType<RewardPlayerItem>())
            chest.Init(Campaign.ChestIn(mission, chest.name), chest.amount);
        rewards = rewards.Join();
        if (Victories.CountsForRecord(request.lists.states, mission.id))
            rewards.Add(new RewardPassPoint(mission.id));
        return rewards;
    }

    private static void SendServiceGifts(Request request, Offer offer)
    {
        var points = request.lists.passState.passPoint;
        var gained = offer.rewards.Where(reward => reward.clazz == RewardClazz.PassPoint).Sum(reward => reward.a);
        foreach (var gift in ServiceRecord.Between(points, points + gained))
            request.SendMail("Service", RewardRecord.Of(RewardFactory.CreateByArray(gift, player: request.player.holdings)));
    }

    /// <summary>One of the things that a chest may hold, by their chances.</summary>
    private static RewardList OpenChest(Request request, string name)
    {
        request.trade.Price(RewardClazz.PlayerItem, name, 1);
        Quests.Count(request, Deed.Chest);
        var chest = TryLuck(request, ConfigChestList.Get(name) ?? throw new Refusal(RspCodeBasic.ClientError));
        var (draw, level) = (new VaelWeightEvent<ConfigChestItem>(), request.player.level);
        foreach (var item in chest.items)
            if (item.IsOpenAt(level))
                draw.AddEvent(item, item.prob);
        return [RewardFactory.CreateFromChest(draw.Get()!, level, request.player.holdings) ?? throw new InvalidOperationException($"{name} gives nothing")];
    }

    /// <summary>
    /// Each chest is a point of luck. After some of them the next may turn out a better one, which costs points. The game is told which it was.
    /// </summary>
    private static ConfigChest TryLuck(Request request, ConfigChest chest)
    {
        if (ConfigChestList.GetGoodLuck(chest.goodLuckUse) is not { } luck || ConfigChestList.Get(chest.goodLuckChest) is not { } better
            || request.lists.scStates.Get(luck.playerState) is not { } points)
            return chest;
        var isLucky = VaelRandom.Range(0f, 100f) < luck.GetChance(points.valueInt);
        points.valueInt = isLucky ? (int)(points.valueInt * luck.reduceScale) : points.valueInt + 1;
        request.Tell(points);
        request.answer["chest"] = isLucky ? better.name : chest.name;
        return isLucky ? better : chest;
    }

    /// <summary>Some relics hold what the yard needs.</summary>
    private static RewardList TakeApart(Request request, string name)
    {
        var relic = InfoPlayerCollection.Get(name);
        Request.Need(relic is { usage: "Resolve", usageParam: not null });
        request.trade.Price(RewardClazz.PlayerCollection, name, 1);
        return [new RewardPlayerItem(relic.usageParam!, 1)];
    }

    private static RewardList Teach(Request request, string school)
    {
        var permission = School.GetPermission(school);
        var learned = request.lists.permissions[permission];
        var price = School.GetPrice(school, learned);
        Request.Need(price >= 0 && Workshop.IsOpen("Stores", Passed(request)));

        // His last lesson is paid for and waits in a letter: the line broke before he heard of it.
        Request.Need(!request.player.mails.mails.Exists(mail => mail.canClaim && mail.attachments.Exists(lesson => lesson.n == permission)));
        request.trade.Price(price);
        return [new RewardPlayerPermission(permission, School.GetNext(learned))];
    }

    private static RewardList Buy(Request request, string name)
    {
        var product = Campaign.Product(name);
        Request.Need(product is { enable: true, gameCost: not null }
            && Victories.IsOpen(request.lists.states, product.openCondition));
        request.trade.Price(product!.gameCost!);
        var rewards = RewardFactory.CreateByArray(product.rewardList, player: request.player.holdings);
        rewards.DropHeld();
        Request.Need(rewards.Count > 0);
        return rewards;
    }
}
