/// <summary>Each harbour has an offer a day, and two answers to it.</summary>
internal static class Harbours
{
    private const long Day = 86_400_000;

    public static RewardList Answer(Request request, string side)
    {
        StarMap.NeedOpen(request, StarMap.Harbour(side));
        var (today, answered) = (request.lists.playerInfo.dailyRefreshTime, request.lists.scStates.Get(PlayerNames.OfferOf(side))!);
        Request.Need(ServerClock.IsDue(answered.valueTime, today, days: 1));

        var result = Offer(side, today).GetResult(request.Text("answer")) ?? throw new Refusal(RspCodeBasic.ClientError);
        foreach (var cost in ConsumeFactory.CreateByArray(result.consumes, request.player.level, player: request.player.holdings))
            request.trade.Price(cost);
        answered.valueTime = today;
        request.Tell(answered);
        Quests.Count(request, Deed.Harbour);
        return Signals.Gains(request, result.rewards, request.player.level);
    }

    /// <summary>They take turns, from midnight to midnight. The game's script Harbour counts in the same way.</summary>
    private static InfoGenericEvent Offer(string side, DateTime today)
    {
        if (InfoGenericEventList.all.Count == 0)
            InfoGenericEventList.Init();
        var (events, time) = (InfoGenericEventList.all[side], new DateTimeOffset(today).ToUnixTimeMilliseconds());
        return events[(time + Day / 2) / Day % events.Length];
    }
}
