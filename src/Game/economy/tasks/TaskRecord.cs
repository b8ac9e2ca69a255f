/// <summary>How far a player has come with the tasks. The state of this name holds it, such as {"Win": 12}, and the day of his last deed.</summary>
public static class TaskRecord
{
    public const string State = "Tasks";

    public static TaskList tasks
    {
        get
        {
            InfoTask.Init();
            return InfoTask.taskList ?? [];
        }
    }

    /// <summary>What counts today.</summary>
    public static JsonNode Read(DataPlayerState state, DateTime today)
    {
        var record = state.valueStr == "" ? new JsonNode() : JsonNode.Parse(state.valueStr);
        foreach (var task in tasks)
            if (task.refreshController is { } refresh && Make<TaskRefresh>(refresh).IsDue(state.valueTime, today))
                record.Remove(task.name);
        return record;
    }

    /// <summary>For pages: how often the player has done what this task asks for.</summary>
    public static int GetDone(InfoTask task) =>
        ZTWorldData.scStates.Get(State, errorWhenMiss: false) is { } state ? Read(state, ZTWorldData.playerInfo.dailyRefreshTime).IntOr(task.name) : 0;

    public static RewardList GetRewards(InfoTask task) => [.. task.rewardControllers.Select(reward => Make<TaskReward>(reward).Create(reward))];

    private static T Make<T>(InfoControllerParam named) where T : class =>
        (T)Activator.CreateInstance(GameClasses.Find(named.name, typeof(T)) ?? throw new FormatException($"{named.name} is no {typeof(T).Name}"))!;
}
