using System.Xml.Serialization;

public enum TaskType
{
    Daily,
    Star,
    Achievement,
    Welfare,
}

/// <summary>Something that the player can do again and again for a reward.</summary>
[XmlRoot("Task")]
public class InfoTask
{
    public static TaskList? taskList;

    /// <summary>What counts towards it, as errands call it.</summary>
    [XmlAttribute, IsName(within = nameof(scheduleTotal)), HasText("Quest"), RefersTo(typeof(Deed))] public string name;

    [XmlAttribute, HasAsset(typeof(Sprite), "icons"), IsNeeded] public string? icon;
    [XmlAttribute] public TaskType taskType;
    [XmlAttribute, AtLeast(1)] public int scheduleTotal;
    [XmlElement("RefreshController")] public InfoControllerParam? refreshController;
    [XmlElement("RewardController")] public List<InfoControllerParam> rewardControllers = [];

    public static void Init()
    {
        if (taskList is null)
            Tables.Load<TaskList>("Data/Define", "Task", list => taskList = list);
    }
}

[XmlRoot("TaskList")]
public class TaskList : List<InfoTask>;
