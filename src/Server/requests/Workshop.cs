/// <summary>What the workshop makes: help for the next battles, which works at once, and things to be taken.</summary>
internal static class Workshop
{
    private static Dictionary<string, InfoForgeFormula>? _formulas;

    static Workshop() => VaelResourceManager.onContentChange += () => _formulas = null;

    private static Dictionary<string, InfoForgeFormula> formulas
    {
        get
        {
            if (_formulas is null)
            {
                _formulas = [];
                foreach (var kind in InfoForgeFormulaList.kinds)
                    InfoForgeFormulaList.Init(kind, list => list.ForEach(formula => _formulas.TryAdd(formula.name, formula)));
            }

            return _formulas;
        }
    }

    /// <summary>Each kind of forge opens with the first formula that can be made, and the schools with the stores.</summary>
    /// <param name="won">The highest mission that was won.</param>
    public static bool IsOpen(string kind, int won) =>
        formulas.Values.Any(formula => formula.enable && formula.forgeMainTypeName == kind && IsOpen(formula, won));

    /// <summary>Whether something can be built of it yet.</summary>
    /// <param name="won">The highest mission that was won.</param>
    public static bool Uses(string collection, int won) =>
        formulas.Values.Any(formula => formula.enable && IsOpen(formula, won) && formula.consumes.Any(cost => cost.name == collection));

    /// <summary>Demands the price and the right variables and states, and gives what else there is to be had.</summary>
    public static RewardList Make(Request request, string name)
    {
        var formula = formulas.GetValueOrDefault(name) ?? throw new Refusal(RspCodeBasic.ClientError);
        Request.Need(formula.enable && IsOpen(formula, request.lists.states.GetInt(PlayerNames.MissionPass)));
        foreach (var cost in ConsumeFactory.CreateByArray(formula.consumes, request.player.level, player: request.player.holdings))
            request.trade.Price(cost);
        NeedVariables(request, formula);
        NeedStates(request, formula.stateSet, "playerStateSets");
        NeedStates(request, formula.scStateSet, "scPlayerStateSets");
        foreach (var reward in formula.rewards.Where(IsFelt))
            FillUp(request, reward);
        return RewardFactory.CreateByArray([.. formula.rewards.Where(reward => !IsFelt(reward))], player: request.player.holdings);
    }

    private static bool IsOpen(InfoForgeFormula formula, int won) => Victories.IsOpen(won, formula.waitsFor);

    /// <summary>Morale rises at once. All else is promised first, and taken then.</summary>
    private static bool IsFelt(InfoReward reward) => reward.clazz == RewardClazz.ScPlayerItem;

    /// <summary>Gives no more than there is room for.</summary>
    private static void FillUp(Request request, InfoReward reward)
    {
        var room = InfoPlayerItem.Get(reward.name)!.maxCount - request.lists.scItems.GetAmount(reward.name);
        Request.Need(room > 0);
        request.trade.Reward(reward.clazz, reward.name, Math.Min(room, reward.GetAmount(request.player.level, 0)));
    }

    /// <summary>Nothing works longer than if it began now.</summary>
    public static void MendTimes(DataPlayerVarList vars, DateTime now)
    {
        foreach (var sets in formulas.Values.SelectMany(formula => formula.varSet).GroupBy(set => set.name))
        {
            var latest = now.AddSeconds(sets.Max(set => TimeUtils.CalcDurationStr(set.duration)));
            if (vars.Get(sets.Key) is { } value && value.valueTime.ToUniversalTime() > latest)
                value.valueTime = latest.ToLocalTime();
        }
    }

    /// <summary>What it sets begins now, and ends all else that it cannot work beside.</summary>
    private static void NeedVariables(Request request, InfoForgeFormula formula)
    {
        var (vars, records) = (request.lists.vars, request.body.All("playerVarSets"));
        Request.Need(records.Count == formula.varSet.Length);
        var deleted = request.body.All("playerVarDeletes").Select(record => record.Word("name")).ToHashSet();
        foreach (var (set, record) in formula.varSet.Zip(records))
        {
            var due = set.ToVarSet(player: request.player.holdings);
            Request.Need(record.Word("name") == set.name && HasValues(record, due));
            Request.Need(due.setTime
                ? (vars.Get(set.name) is null || deleted.Contains(set.name)) && BaseRequests.IsNow(request, record.Time("ts").AddSeconds(-TimeUtils.CalcDurationStr(set.duration)))
                : !record.Has("ts"));
        }

        var ended = from other in formulas.Values
                    where other is { enable: true, isOfStores: true }
                    from name in formula.Ends(other)
                    where vars.Get(name) is not null
                    select name;
        Request.Need(deleted.SetEquals(ended));
    }

    private static void NeedStates(Request request, InfoVarSet[] sets, string list)
    {
        // The game passes over states that do not exist.
        var due = sets.Select(set => set.ToStateSet(player: request.player.holdings, present: request.now)).OfType<PlayerStateValueSet>().ToList();
        var records = request.body.All(list);
        Request.Need(due.Count == records.Count);
        foreach (var (set, record) in due.Zip(records))
            Request.Need(record.Whole("id") == InfoPlayerState.Get(set.name)!.id && HasValues(record, set)
                && (set.setTime ? BaseRequests.IsNow(request, request.now + (record.Time("ts") - ServerClock.Read(set.valueTime.ToTimestamp())!.Value)) : !record.Has("ts")));
    }

    private static bool HasValues(JsonNode record, PlayerValueSet due) =>
        (due.setInt ? record.Whole("int") == due.valueInt : !record.Has("int")) && (due.setStr ? record.Word("str") == due.valueStr : !record.Has("str"));
}
