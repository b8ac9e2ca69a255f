/// <summary>So many of one collectable.</summary>
public class ConsumePlayerCollection : ConsumeBase
{
    public ConsumePlayerCollection()
    {
    }

    public ConsumePlayerCollection(string name, int count) => Init(name, count);

    public override RewardClazz clazz => RewardClazz.PlayerCollection;

    public void Init(string name, int count)
    {
        this.name = name;
        amount = count;
        quality = InfoPlayerCollection.GetQuality(name);
        image = InfoPlayerCollection.GetIcon(name);
    }

    /// <summary>The collectable may depend on a part or a name. Without it the cost stays empty.</summary>
    public ConsumePlayerCollection InitBind(string name, int count, object? bindTarget = null)
    {
        if (BoundName.OfCollection(name, bindTarget, nameof(ConsumePlayerCollection)) is { } collection)
            Init(collection, count);
        return this;
    }

    public override IConsume Copy() => new ConsumePlayerCollection(name, amount) { player = player };
}
