/// <summary>The arena: who beats the fleet on the next place takes it, and each Monday places are paid.</summary>
internal static class Arena
{
    private const int PointsForVictory = 10;

    /// <summary>Counts the battle, lost or won, and takes its price.</summary>
    public static RewardList Challenge(Request request, string name)
    {
        var record = RecordOf(request);
        StarMap.NeedOpen(request, StarMap.arena);
        Request.Need(record.rival.name == name && record.price >= 0);
        if (record.price > 0)
            request.trade.Price(RewardClazz.Account, "Bill", record.price);
        record.CountBattle();
        request.Tell(StateOf(request));
        return [new RewardPlayerItem(PlayerItemName.P5v5WinPoint, PointsForVictory)];
    }

    public static void Win(Request request, string name)
    {
        RecordOf(request).Win(InfoMission.Get(ArenaRecord.Kind, name)!.id);
        request.Tell(StateOf(request));
    }

    /// <summary>Once a week, for whoever has a place.</summary>
    public static void PayWeek(Request request)
    {
        var (paid, place, monday) = (request.lists.scStates.Get(ArenaRecord.PayState)!, RecordOf(request).place, request.lists.playerInfo.weeklyRefreshTime);
        if (!ServerClock.IsDue(paid.valueTime, monday, days: 7))
            return;
        var isFirst = paid.valueTime == VaelDateTime.NO_INIT_DATETIME;
        paid.valueTime = monday;
        request.PushChange(paid);
        if (place > 0 && !isFirst && ArenaRecord.GetPay(place) is { Length: > 0 } pay)
            request.SendMail("Arena", RewardRecord.Of(RewardFactory.CreateByArray(pay, player: request.player.holdings)));
    }

    private static DataPlayerState StateOf(Request request) => request.lists.scStates.Get(ArenaRecord.State)!;

    private static ArenaRecord RecordOf(Request request) => new(StateOf(request), request.now.ToLocalTime());
}
