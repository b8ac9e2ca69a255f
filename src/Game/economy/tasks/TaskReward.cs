/// <summary>What a task brings. Its table names the class, with the settings of that.</summary>
public abstract class TaskReward
{
    public abstract IReward Create(VaelXmlParam settings);
}

/// <summary>So many of an "item".</summary>
public class TaskRewardItem : TaskReward
{
    public override IReward Create(VaelXmlParam settings) => new RewardPlayerItem(settings.GetStr("item"), settings.GetInt("amount", 1));
}

/// <summary>A "medal", which is a piece of the inventory.</summary>
public class TaskRewardMedal : TaskReward
{
    public override IReward Create(VaelXmlParam settings) => new RewardInventory(settings.GetStr("medal"));
}
