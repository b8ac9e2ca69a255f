/// <summary>
/// Places of the star map with a story of their own. Each answer leads to the next event there, or ends it, and may open other places.
/// The state "Places" holds it all, as {"201": 2, "Lamp": "Lit"}: the event to come, by the numbers of the places, and what the map remembers.
/// </summary>
internal static class Places
{
    private static Dictionary<string, InfoStarMapPoint>? _places;

    static Places() => GameLoop.onReset += () => _places = null;

    private static Dictionary<string, InfoStarMapPoint> places
    {
        get
        {
            if (_places is null)
            {
                _places = [];
                InfoStarMapPointListBase.Init(points =>
                {
                    foreach (var place in points.Where(point => point.type == "Place"))
                        _places.Add($"{place.id}", place);
                });
            }

            return _places;
        }
    }

    public static RewardList Answer(Request request, string id)
    {
        var (place, won) = (places.GetValueOrDefault(id) ?? throw new Refusal(RspCodeBasic.ClientError), request.lists.states.GetInt(PlayerNames.MissionPass));
        var state = request.lists.scStates.Get(PlayerNames.Places)!;
        var record = state.valueStr == "" ? new JsonNode() : JsonNode.Parse(state.valueStr);
        Request.Need(IsOpen(place.condition, won) && Remembers(record, place.flag));

        var due = Array.Find(place.events, due => due.id == (record[id]?.asInt ?? 1)) ?? throw new Refusal(RspCodeBasic.ClientError);
        Request.Need(IsOpen(due.condition, won));
        var result = due.GetResult(request.Text("answer")) ?? throw new Refusal(RspCodeBasic.ClientError);
        foreach (var cost in ConsumeFactory.CreateByArray(result.consumes, request.player.level, player: request.player.holdings))
            request.trade.Price(cost);

        record[id] = result.next;
        if (result.saveName != "")
            record[result.saveName] = result.saveValue;
        state.valueStr = $"{record}";
        request.Tell(state);
        return Signals.Gains(request, result.rewards);
    }

    /// <summary>Where nothing else is said, it is there from the start.</summary>
    private static bool IsOpen(string? condition, int won) => condition is null or "" || TextValue.Int(condition) <= won;

    /// <param name="flag">"Lamp=Lit"; null for a place that needs no other.</param>
    private static bool Remembers(JsonNode record, string? flag) => flag is null || flag.Split('=') is [var name, var value] && record[name]?.asString == value;
}
