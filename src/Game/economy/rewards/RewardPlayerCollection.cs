/// <summary>So many of one collectable.</summary>
public class RewardPlayerCollection : RewardBase
{
    public RewardPlayerCollection()
    {
    }

    public RewardPlayerCollection(string name, int count) => Init(name, count);

    public override RewardClazz clazz => RewardClazz.PlayerCollection;

    public RewardPlayerCollection Init(string name, int count)
    {
        this.name = name;
        amount = count;
        quality = InfoPlayerCollection.GetQuality(name);
        image = InfoPlayerCollection.GetIcon(name);
        return this;
    }

    /// <summary>The collectable may depend on a part or a name. Without it the reward stays empty.</summary>
    public RewardPlayerCollection InitBind(string name, int count, object? bindTarget) =>
        BoundName.OfCollection(name, bindTarget, nameof(RewardPlayerCollection)) is { } collection ? Init(collection, count) : this;

    public override IReward Copy() => new RewardPlayerCollection(name, amount) { player = player };
}
