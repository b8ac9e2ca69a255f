/// <summary>Tasks bring what their table says, by classes that exist.</summary>
internal static class TaskCheck
{
    public static IEnumerable<Mistake> Run(List<XmlValue> values) =>
    [
        .. from task in InfoTask.taskList ?? []
           from reward in task.rewardControllers
           let problem = Complain(reward)
           where problem is not null
           select new Mistake(reward.file, reward.line, problem),
        .. from task in InfoTask.taskList ?? []
           let refresh = task.refreshController
           where refresh is not null && GameClasses.Find(refresh.name, typeof(TaskRefresh)) is null
           select new Mistake(refresh.file, refresh.line, $"name=\"{refresh.name}\" is no {nameof(TaskRefresh)}"),
        .. from kind in values.Of<InfoTask>(nameof(InfoTask.taskType))
           where kind.record is { taskType: TaskType.Daily, refreshController: null }
           select kind.Wrong("needs a <RefreshController>: it could be done only once"),
    ];

    private static string? Complain(InfoControllerParam reward) => reward.name switch
    {
        nameof(TaskRewardItem) => Follow(reward, "item", typeof(InfoPlayerItem))
            ?? (reward.ContainsKey("amount") && TextForm.Of(typeof(int))!.Read(reward["amount"]) is null ? $"amount=\"{reward["amount"]}\" is not a whole number" : null),
        nameof(TaskRewardMedal) => Follow(reward, "medal", typeof(InfoInventory)),
        var name => GameClasses.Find(name, typeof(TaskReward)) is null ? $"name=\"{name}\" is no {nameof(TaskReward)}" : null,
    };

    private static string? Follow(InfoControllerParam reward, string word, Type type)
    {
        if (!reward.ContainsKey(word))
            return $"{word} is missing";
        return KnownNames.Complain(type, reward[word]) is { } problem ? $"{word}=\"{reward[word]}\" {problem}" : null;
    }
}
