/// <summary>So many of one item.</summary>
public abstract class ConsumeItems : ConsumeBase
{
    /// <inheritdoc cref="RewardItems.Init"/>
    public void Init(string name, int count, int quality = -1)
    {
        this.name = name;
        amount = count;
        this.quality = ItemGoods.Quality(name, quality);
        image = ItemGoods.Icon(name);
    }
}

public class ConsumePlayerItem : ConsumeItems
{
    public ConsumePlayerItem()
    {
    }

    public ConsumePlayerItem(string name, int count, int quality = -1) => Init(name, count, quality);

    public override RewardClazz clazz => RewardClazz.PlayerItem;

    /// <summary>The item may depend on a part. Without it the cost stays empty.</summary>
    public ConsumePlayerItem InitBind(string name, int count, object? bindTarget)
    {
        if (BoundName.OfItem(name, bindTarget, nameof(ConsumePlayerItem)) is { } item)
            Init(item, count);
        return this;
    }

    public override IConsume Copy() => new ConsumePlayerItem(name, amount, quality) { player = player };
}

/// <summary>An item that only the server gives.</summary>
public class ConsumeScPlayerItem : ConsumeItems
{
    public ConsumeScPlayerItem()
    {
    }

    public ConsumeScPlayerItem(string name, int count, int quality = -1) => Init(name, count, quality);

    public override RewardClazz clazz => RewardClazz.ScPlayerItem;

    public override IConsume Copy() => new ConsumeScPlayerItem(name, amount, quality) { player = player };
}
