/// <summary>Something that a player is given.</summary>
public interface IReward
{
    RewardClazz clazz { get; }
    string name { get; }
    int amount { get; }
}

/// <summary>So many of one collectable.</summary>
public class RewardPlayerCollection(string name, int count) : IReward
{
    public RewardClazz clazz => RewardClazz.PlayerCollection;
    public string name { get; } = name;
    public int amount { get; } = count;
}
