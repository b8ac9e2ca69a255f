using System.Globalization;

/// <summary>What players do over the years, and again each day. When it is done a letter comes, and medals are there at once.</summary>
internal static class Tasks
{
    private const int MostCounted = 1_000_000;

    public static void Count(Request request, IEnumerable<KeyValuePair<string, int>> deeds)
    {
        var (state, today) = (request.lists.scStates.Get(TaskRecord.State)!, request.lists.playerInfo.dailyRefreshTime);
        var record = TaskRecord.Read(state, today);
        foreach (var (deed, times) in deeds)
        {
            var tasks = TaskRecord.tasks.FindAll(task => task.name == deed);
            if (tasks.Count == 0 || times == 0)
                continue;
            var before = record[deed]?.asInt ?? DoneBefore(request, deed);
            var done = Math.Min(before + times, MostCounted);
            record[deed] = done;
            tasks.FindAll(task => task.scheduleTotal <= done && (before < task.scheduleTotal || IsNew(request, task))).ForEach(task => Pay(request, task));
        }

        if ($"{record}" == state.valueStr)
            return;
        state.valueStr = $"{record}";
        state.valueTime = today;
        request.PushChange(state);
    }

    /// <summary>Whoever played before there were medals has won each mission once at least.</summary>
    private static int DoneBefore(Request request, string deed) => deed == Deed.Win ? request.lists.states.GetInt(PlayerNames.MissionPass) : 0;

    /// <summary>Its medal is missing: the player had done enough before the task was there.</summary>
    private static bool IsNew(Request request, InfoTask task) => task.rewardControllers
        .Exists(reward => reward.ContainsKey("medal") && !request.lists.inventories.all.Values.Any(medal => medal.name == reward["medal"]));

    private static void Pay(Request request, InfoTask task)
    {
        var rewards = TaskRecord.GetRewards(task);
        var letter = rewards.Exists(reward => reward is RewardInventory) ? "Medal" : task.name == Deed.Errand ? "Task" : "Deed";
        request.SendMail(letter, RewardRecord.Of(rewards.Where(reward => reward is not RewardInventory)));
        foreach (var medal in rewards.OfType<RewardInventory>())
            request.Give(new DataInventory { name = medal.name, state = request.now.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture) });
    }
}
