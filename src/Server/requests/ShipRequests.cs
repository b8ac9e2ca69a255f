/// <summary>The ships that players build.</summary>
internal static class ShipRequests
{
    private static readonly string[] _first = ["MF_YouQiBin_Newbie", "MF_ChangJian_Newbie", "MF_ChangJian_Newbie2"];

    /// <summary>A newcomer's game builds the first three ships itself, and so does that of a player none of whose ships can fly today.</summary>
    [Answers("customUnits.add", "customUnitAdds partAdds")]
    public static void Add(Request request)
    {
        Request.Need(!request.lists.customUnits.all.Values.Any(ship => IsHull(request.lists, ship.rootId)));
        request.trade.Reward(_first.Select(ship => RewardRecord.Of("CustomUnit", ship, 1)));
    }

    [Answers("customUnits.pushSub", "customUnitSubs")]
    public static void Change(Request request)
    {
        foreach (var record in request.body.All("customUnitSubs"))
            Change(request.lists, record);
        request.body.Remove("customUnitSubs");
    }

    /// <summary>Nothing here depends on scores: they are for show.</summary>
    [Answers("customUnits.pushScore", "customUnitScores")]
    public static void SetScore(Request request) => request.KeepWhatFits("customUnitScores", _ => true);

    /// <summary>A crew learns with its points, and forgets all of it for a price.</summary>
    [Answers("customUnits.train", "scPlayerStateSets " + Trade.Costs)]
    public static void Train(Request request)
    {
        var record = request.body.All("scPlayerStateSets") is [var only] ? only : throw new Refusal(RspCodeBasic.ClientError);
        var state = request.lists.scStates.Get(CrewPoints.State)!;
        Request.Need(record.Whole("id") == state.id && !record.Has("int") && !record.Has("ts"));
        var (before, after) = (CrewPoints.Read(state.valueStr), ReadCrews(record.Word("str")));
        foreach (var (id, points) in after)
        {
            var all = request.lists.customUnits.all.TryGetValue(id, out var ship) ? CrewPoints.CountAll(ship) : throw new Refusal(RspCodeBasic.ClientError);
            Request.Need(points.All(count => count >= 0 && count <= all) && points.Sum() <= all);
        }

        foreach (var (id, points) in before)
            if (!points.Zip(after.GetValueOrDefault(id, new int[CrewPoints.Kinds])).All(kind => kind.First <= kind.Second))
                request.trade.Price(ConfigPrice._.CustomUnitStatPointResetCost);
    }

    /// <summary>The next ship with the number of one that is gone has a crew of its own.</summary>
    public static void DismissCrews(Request request)
    {
        if (request.lists.scStates.Get(CrewPoints.State) is not { } state)
            return;
        var crews = CrewPoints.Read(state.valueStr);
        var gone = crews.Keys.Except(request.lists.customUnits.all.Keys).ToList();
        if (gone.Count == 0)
            return;
        gone.ForEach(ship => crews.Remove(ship));
        state.valueStr = CrewPoints.Write(crews);
        request.PushChange(state);
    }

    private static Dictionary<int, int[]> ReadCrews(string text)
    {
        try
        {
            return CrewPoints.Read(text);
        }
        catch (FormatException)
        {
            throw new Refusal(RspCodeBasic.ClientError);
        }
    }

    /// <summary>Ships that lost their hull are taken apart. One with a hull always stays: whoever has none is given new ships.</summary>
    [Answers("customUnits.remove", "customUnitCosts")]
    public static void Remove(Request request) => request.KeepWhatFits("customUnitCosts", record => CanGo(request.lists, [record.Whole("id")]));

    /// <summary>Whether the player still has a ship without these.</summary>
    public static bool CanGo(PlayerRecords lists, IReadOnlyCollection<int> ships)
    {
        var whole = lists.customUnits.all.Values.Where(ship => IsHull(lists, ship.rootId)).Select(ship => ship.id).ToHashSet();
        return !whole.Overlaps(ships) || whole.Except(ships).Any();
    }

    /// <summary>Takes over what is possible. Each part sits in one slot of one ship: where it was put last.</summary>
    public static void Change(PlayerRecords lists, JsonNode record)
    {
        if (lists.customUnits.all.GetValueOrDefault(record.Whole("id")) is not { } ship)
            return;
        var change = new JsonNode { ["id"] = ship.id };
        if (record["rootId"] is { } root && IsHull(lists, root.asInt) && lists.customUnits.all.Values.All(other => other == ship || other.rootId != root.asInt))
            change["rootId"] = root;
        if (record["nickName"] is { asString: { } name } && ZTUtils.NameInputCheck(name, out _, out _))
            change["nickName"] = name;
        if (record.Has("slots"))
        {
            var taken = new HashSet<int>();
            change["slots"] = JsonNode.Array([.. record.All("slots").Select(slot => new JsonNode
            {
                ["n"] = slot.Word("n"),
                ["id"] = slot.Whole("id") is var id && lists.parts.all.ContainsKey(id) && !IsHull(lists, id) && taken.Add(id) ? id : 0,
            })]);
            foreach (var other in lists.customUnits.all.Values.Where(other => other != ship))
                other.slots = other.slots.ConvertAll(slot => taken.Contains(slot.id) ? slot with { id = 0 } : slot);
        }

        lists.Apply(new JsonNode { ["customUnitSubs"] = JsonNode.Array(change) }, ["customUnitSubs"]);
    }

    private static bool IsHull(PlayerRecords lists, int part) => lists.parts.all.GetValueOrDefault(part)?.type == PartType.MainFrame;
}
