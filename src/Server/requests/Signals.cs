/// <summary>Who calls from the star map. The next one may come when a caller was answered, or when the player has no longer what he asks for.</summary>
internal static class Signals
{
    /// <summary>Where fleets meet such people.</summary>
    private const string Place = "Space";

    /// <summary>After each victory, since it may pay for what somebody asks. Each group of callers keeps quiet for a while after one of them.</summary>
    public static void Draw(Request request)
    {
        Load();
        var (calls, waiting, won) = (request.player.calls, Waiting(request), request.lists.states.GetInt(PlayerNames.MissionPass));
        var present = InfoIncident.list.Find(caller => caller.id == waiting.valueInt);

        // A caller who was paid stays until his battle is won, unless the tables no longer have him.
        if (won < ConfigMisc._.SignalOpenMissionCondition || waiting.valueStr != "" && present is not null)
            return;

        var callers = (from list in InfoIncidentList.list
                       where list.category == Place
                       from name in list.incidentTypeList
                       let caller = InfoIncident.dict.GetValueOrDefault(name, []).Where(caller => caller.difficult <= won).MaxBy(caller => caller.difficult)
                       where caller is not null && CanHelp(request, caller, request.player.level)
                       select (list, caller)).ToList();

        // Callers who ask for relics that the player has gathered come first: neither a pause nor a caller who was put off holds them up.
        var goals = callers.FindAll(c => c.caller.result.Any(result => result.consumes.Any(cost => cost.clazz == RewardClazz.PlayerCollection)));
        if (present is not null && CanHelp(request, present, LevelOfCall(request)))
        {
            if (goals.Count == 0 || goals.Exists(goal => goal.caller.name == present.name))
                return;
            calls.heard.Remove(present.name);
        }

        callers = goals.Count > 0 ? goals : callers.FindAll(c => calls.IsOver(c.list, request.now));

        // Nobody tells his story twice before all others have told theirs.
        if (callers.TrueForAll(c => calls.heard.Contains(c.caller.name)))
            calls.heard.RemoveAll(name => callers.Exists(c => c.caller.name == name));
        var draw = new VaelWeightEvent<(InfoIncidentList list, InfoIncident caller)>();
        foreach (var free in callers.Where(c => !calls.heard.Contains(c.caller.name)))
            draw.AddEvent(free, free.caller.weight);
        if (draw.Get() is not { caller: { } next } drawn)
            return;
        calls.heard.Add(next.name);
        calls.last[drawn.list.name] = ServerClock.Text(request.now);
        Set(request, next.id, "");
        var level = request.lists.scStates.Get(PlayerNames.SignalLevel)!;
        level.valueInt = request.player.level;
        request.Tell(level);
    }

    /// <summary>Nobody calls for what the player doesn't have: he would wait, and keep all others away.</summary>
    private static bool CanHelp(Request request, InfoIncident caller, int level) => caller.isCall && caller.result.Any(result => result.rewards.Count > 0
        && ConsumeFactory.Create(result.consumes, level, player: request.player.holdings).CheckBalanceOrHasPickable(out _));

    /// <summary>Takes the price of an answer. A battle is named with it: then the signal waits until that is won.</summary>
    public static RewardList Answer(Request request, string name, out string battle)
    {
        Load();
        var (waiting, answer) = (Waiting(request), request.Text("answer"));
        var caller = InfoIncident.list.Find(caller => caller.id == waiting.valueInt);
        Request.Need(caller?.name == name);
        var result = Array.Find(caller!.result, result => result.value == answer) ?? throw new Refusal(RspCodeBasic.ClientError);

        // Whoever lost the battle has paid for it already.
        if (waiting.valueStr != answer)
            foreach (var cost in ConsumeFactory.Create(result.consumes, LevelOfCall(request), player: request.player.holdings))
                request.trade.Price(cost);

        battle = caller.exeMode == IncidentMode.Battle && result.rewards.Count > 0 ? InfoMission.Get("Signal", caller.missionId)!.name : "";
        if (battle != "")
            Set(request, caller.id, answer);
        else
            End(request, hasHelped: result.rewards.Count > 0);
        return Gains(request, result.rewards, LevelOfCall(request));
    }

    public static void End(Request request, bool hasHelped)
    {
        Set(request, 0, "");
        if (hasHelped)
            Quests.Count(request, Deed.Call);
    }

    /// <summary>A caller who is put off asks the same later. Older saves don't tell his level: then that of the player counts.</summary>
    private static int LevelOfCall(Request request) =>
        request.lists.scStates.GetInt(PlayerNames.SignalLevel) is > 0 and var level ? level : request.player.level;

    /// <summary>Amounts grow with the player's level. Of those by chance he gets one.</summary>
    public static RewardList Gains(Request request, IReadOnlyCollection<InfoReward> rewards, int level)
    {
        List<InfoReward> given = [.. rewards.Where(reward => !reward.isRandom)], chances = [.. rewards.Where(reward => reward.isRandom)];
        if (chances.Count > 0)
            given.Add(chances[VaelRandom.RangeInt(0, chances.Count)]);
        return RewardFactory.CreateByBaseList(given, level, 0, player: request.player.holdings);
    }

    private static DataPlayerState Waiting(Request request) => request.lists.scStates.Get(PlayerNames.Signal)!;

    private static void Set(Request request, int caller, string paid)
    {
        var waiting = Waiting(request);
        (waiting.valueInt, waiting.valueStr) = (caller, paid);
        request.Tell(waiting);
    }

    /// <summary>The game's scripts read the same tables, and whoever comes first loads them.</summary>
    private static void Load()
    {
        if (InfoIncident.list.Count == 0)
            InfoIncident.Init();
        if (InfoIncidentList.list.Count == 0)
            InfoIncidentList.Init();
    }
}
