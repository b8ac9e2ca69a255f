/// <summary>So many of one item.</summary>
public abstract class RewardItems : RewardBase
{
    /// <param name="quality">Items are never shown as worse than they are.</param>
    public void Init(string name, int count, int quality = -1)
    {
        this.name = name;
        amount = count;
        this.quality = ItemGoods.Quality(name, quality);
        image = ItemGoods.Icon(name);
    }
}

public class RewardPlayerItem : RewardItems
{
    public RewardPlayerItem()
    {
    }

    public RewardPlayerItem(string name, int count, int quality = -1) => Init(name, count, quality);

    public override RewardClazz clazz => RewardClazz.PlayerItem;

    /// <summary>The item may depend on a part. Without it the reward stays empty.</summary>
    public RewardPlayerItem InitBind(string name, int count, object? bindTarget)
    {
        if (BoundName.OfItem(name, bindTarget, nameof(RewardPlayerItem)) is { } item)
            Init(item, count);
        return this;
    }

    public override IReward Copy() => new RewardPlayerItem(name, amount, quality) { player = player };
}

/// <summary>An item that only the server gives.</summary>
public class RewardScPlayerItem : RewardItems
{
    public RewardScPlayerItem()
    {
    }

    public RewardScPlayerItem(string name, int count, int quality = -1) => Init(name, count, quality);

    public override RewardClazz clazz => RewardClazz.ScPlayerItem;

    public override IReward Copy() => new RewardScPlayerItem(name, amount, quality) { player = player };
}
