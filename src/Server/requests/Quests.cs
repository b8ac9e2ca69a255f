using System.Globalization;

/// <summary>
/// What the adjutant asks for each day and each week. Players do it by playing as they do anyway, and the server counts along.
/// The states "Quests.Day" and "Quests.Week" hold when they were given, how far each has come and what it brings, so that the game knows it too.
/// </summary>
internal static class Quests
{
    /// <summary>No battle has more of anything.</summary>
    private const int MostInOneBattle = 300;

    private static readonly string[] _periods = [QuestPeriod.Day, QuestPeriod.Week];

    private static InfoQuestList? _table;

    static Quests() => VaelResourceManager.onContentChange += () => _table = null;

    private static InfoQuestList table
    {
        get
        {
            if (_table is null)
            {
                _table = [];
                InfoQuestList.Init(all => _table = all);
            }

            return _table;
        }
    }

    /// <summary>A new day and a new week bring new ones. What was done and not taken comes by mail.</summary>
    /// <param name="send">Sends such a letter: its text, and what is in it.</param>
    public static List<DataPlayerState> Renew(Player player, Action<string, IEnumerable<RewardRecord>> send)
    {
        var (info, won) = (player.lists.playerInfo, player.lists.states.GetInt(PlayerNames.MissionPass));

        // Without their table nobody knows what was done: then those of yesterday stay.
        if (won < ConfigMisc._.QuestOpenMissionCondition || table.Count == 0)
            return [];
        (string name, int days, DateTime begin, int count)[] periods =
        [
            (QuestPeriod.Day, 1, info.dailyRefreshTime, ConfigQuest._.RandomQuestCount.value),
            (QuestPeriod.Week, 7, info.weeklyRefreshTime, ConfigQuest._.WeekQuestCount.value),
        ];
        List<DataPlayerState> begun = [.. periods
            .Where(period => ServerClock.IsDue(StateOf(player, period.name).valueTime, period.begin, period.days))
            .Select(period => Begin(player, period.name, period.begin, period.count, won, send))];
        if (begun is [var day] && day == StateOf(player, QuestPeriod.Day))
            begun.Add(RaisePay(player, Math.Min(player.level, won)));
        return begun;
    }

    /// <summary>The player has done what may be asked for.</summary>
    public static void Count(Request request, string deed, int times = 1) => Count(request, new Dictionary<string, int> { [deed] = times });

    /// <summary>A battle was won.</summary>
    /// <param name="seen">What the game counted meanwhile: "Ship=3 Card=12".</param>
    public static void CountVictory(Request request, string seen)
    {
        var deeds = new Dictionary<string, int> { [Deed.Win] = 1 };
        foreach (var deed in seen.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            if (deed.Split('=') is [var name, var text] && Deed.seenInBattle.Contains(name) && int.TryParse(text, CultureInfo.InvariantCulture, out var times))
                deeds[name] = Math.Clamp(times, 0, MostInOneBattle);
        Count(request, deeds);
    }

    /// <summary>Gives what a finished one brings, once. Some only ask for a price.</summary>
    public static RewardList Take(Request request, string name)
    {
        foreach (var period in _periods)
        {
            var state = StateOf(request.player, period);
            var sheet = Read(state);
            if (sheet.items.FirstOrDefault(quest => $"{quest["id"]}" == name) is not { } quest)
                continue;
            var costs = Find(quest)?.consumes;
            Request.Need(IsOwed(quest) || costs is not null && !quest.IsTrue("taken"));
            foreach (var cost in ConsumeFactory.CreateByArray([.. costs ?? []], request.player.level, player: request.player.holdings))
                request.trade.Price(cost);
            quest["taken"] = true;
            state.valueStr = $"{sheet}";
            request.Tell(state);
            if (period == QuestPeriod.Day)
                Count(request, Deed.Errand);

            // What the tables don't have today waits for them in a letter.
            var rewards = RewardsOf(request.player, quest);
            if (RewardRecord.Of(rewards.Where(reward => !reward.isValid)).ToList() is { Count: > 0 } later)
                request.SendMail("Quests", later);
            return [.. rewards.Where(reward => reward.isValid)];
        }

        // The errand ended at midnight, and its pay came by mail.
        Request.Need(table.Exists(quest => $"{quest.id}" == name));
        return [];
    }

    private static void Count(Request request, Dictionary<string, int> deeds)
    {
        request.DoBeside("tasks", () => Tasks.Count(request, deeds));
        request.DoBeside("errands", () => CountErrands(request, deeds));
    }

    private static void CountErrands(Request request, Dictionary<string, int> deeds)
    {
        foreach (var period in _periods)
        {
            var state = StateOf(request.player, period);
            var sheet = Read(state);
            foreach (var quest in sheet.items)
                if (Find(quest) is { } info && deeds.TryGetValue(info.quest, out var times))
                    quest["done"] = Math.Min(info.count, quest["done"]!.asInt + times);
            if ($"{sheet}" is var text && text != state.valueStr && sheet.count > 0)
            {
                state.valueStr = text;
                request.PushChange(state);
            }
        }
    }

    private static DataPlayerState Begin(Player player, string period, DateTime begin, int count, int won, Action<string, IEnumerable<RewardRecord>> send)
    {
        var state = StateOf(player, period);
        var last = Read(state);
        RewardList owed = [.. last.items.Where(IsOwed).SelectMany(quest => RewardsOf(player, quest))];
        if (owed.Count > 0)
            send("Quests", RewardRecord.Of(owed.Join()));

        // Others than last time, as far as there are.
        var known = last.items.Select(quest => quest["id"]!.asInt).ToHashSet();
        var drawn = table.Where(quest => quest.enable && quest.type == period && Victories.IsOpen(won, quest.openCondition))
            .OrderBy(quest => known.Contains(quest.id)).ThenBy(_ => VaelRandom.RangeInt(0, 1_000_000)).Take(count).OrderBy(quest => quest.id);
        state.valueTime = begin;
        state.valueStr = $"{JsonNode.Array([.. drawn.Select(quest => Give(player, quest, Math.Min(player.level, won)))])}";
        return state;
    }

    /// <summary>The errands of a week pay no less than those of its last day, however far the player has come since Monday.</summary>
    private static DataPlayerState RaisePay(Player player, int level)
    {
        var state = StateOf(player, QuestPeriod.Week);
        var sheet = Read(state);
        foreach (var quest in sheet.items.Where(static quest => !quest.IsTrue("taken")))
            if (Find(quest) is { } info)
                foreach (var (reward, now) in quest["rewards"]!.items.Zip(Pay(info, level)))
                    reward["a"] = Math.Max(reward["a"]!.asInt, now.amount);
        state.valueStr = $"{sheet}";
        return state;
    }

    private static JsonNode Give(Player player, InfoQuestItem quest, int level) => new()
    {
        ["id"] = quest.id, ["done"] = 0,
        ["rewards"] = RewardRecord.ToJson(RewardRecord.Of(Draw(player, quest, level).OfType<IReward>())),
    };

    /// <summary>Credits and experience grow with the player, but no faster than the missions pay.</summary>
    private static IReward[] Pay(InfoQuestItem quest, int level)
    {
        var config = ConfigQuest._;
        return [new RewardAccount(AccountType.Money, (int)(quest.value * config.RandomQuestMoneyReward.Get(level))),
            new RewardPlayerBaseExp((int)(quest.value * config.RandomQuestPlayerBaseExpReward.Get(level)))];
    }

    /// <summary>The pay comes first. Of parts and blueprints the quality is drawn. Null for what cannot be given.</summary>
    private static IEnumerable<IReward?> Draw(Player player, InfoQuestItem quest, int level)
    {
        foreach (var pay in Pay(quest, level))
            yield return pay;
        if (quest.loot is { } loot)
            yield return loot.clazz == RewardClazz.Part
                ? RewardFactory.CreateFromChest(
                    new ConfigChestItem { type = "Part", partSub = "!ModuleHero", partGen = "Random", quality = ConfigQuest.RandomGet_PartDropQuality() },
                    player.level, player.holdings)
                : DrawBlueprints(player);
        foreach (var reward in quest.rewards ?? [])
            yield return RewardFactory.Create(reward, player: player.holdings);
    }

    /// <summary>Of a craft that the player still lacks: whoever has one needs no more of its blueprints. Null when he has them all.</summary>
    private static RewardBlueprint? DrawBlueprints(Player player)
    {
        var lacking = new VaelWeightEvent<string>();
        foreach (var craft in InfoGenericUnitResearch.researchDict.Values)
            if (craft.prob > 0 && !player.lists.units.Has(craft.name))
                lacking.AddEvent(craft.name, craft.prob);
        return lacking.Get() is { } name ? new RewardBlueprint(name, VaelRandom.RangeInt(2, 5), ConfigQuest.RandomGet_BlueprintDropQuality() + 1) : null;
    }

    /// <summary>An errand that has left the table no longer tells how much it asked for: whoever has begun it is paid.</summary>
    private static bool IsOwed(JsonNode quest) => !quest.IsTrue("taken")
        && (Find(quest) is { } info ? info.consumes is null && quest["done"]!.asInt >= info.count : quest["done"]!.asInt > 0);

    /// <summary>What he was promised.</summary>
    private static RewardList RewardsOf(Player player, JsonNode quest) => RewardFactory.CreateListFromJson(quest["rewards"]!, player.holdings);

    private static InfoQuestItem? Find(JsonNode quest) => table.Find(info => info.id == quest["id"]!.asInt);

    private static DataPlayerState StateOf(Player player, string period) => player.lists.scStates.Get(PlayerNames.QuestsOf(period))!;

    private static JsonNode Read(DataPlayerState state) => state.valueStr == "" ? JsonNode.Array() : JsonNode.Parse(state.valueStr);
}
