/// <summary>
/// Places of the star map with a story of their own. Each answer leads to the next event there, or ends it, and may open other places.
/// The state "Places" holds it all, as {"201": 2, "Lamp": "Lit"}: the event to come, by the numbers of the places, and what the map remembers.
/// </summary>
internal static class Places
{
    public static RewardList Answer(Request request, string id)
    {
        var (place, states) = (StarMap.Place(id), request.lists.states);
        var state = request.lists.scStates.Get(PlayerNames.Places)!;
        var record = state.valueStr == "" ? new JsonNode() : JsonNode.Parse(state.valueStr);
        StarMap.NeedOpen(request, place);

        var due = Array.Find(place.events, due => due.id == (record[id]?.asInt ?? 1)) ?? throw new Refusal(RspCodeBasic.ClientError);
        Request.Need(Victories.IsOpen(states, due.condition));
        var result = due.GetResult(request.Text("answer")) ?? throw new Refusal(RspCodeBasic.ClientError);
        foreach (var cost in ConsumeFactory.CreateByArray(result.consumes, request.player.level, player: request.player.holdings))
            request.trade.Price(cost);

        record[id] = result.next;
        if (result.saveName != "")
            record[result.saveName] = result.saveValue;
        state.valueStr = $"{record}";
        request.Tell(state);
        return Signals.Gains(request, result.rewards, request.player.level);
    }
}
