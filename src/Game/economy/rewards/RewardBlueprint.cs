/// <summary>Blueprints of one unit.</summary>
public class RewardBlueprint : RewardBase
{
    public RewardBlueprint()
    {
    }

    public RewardBlueprint(string name, int count, int quality = -1) => Init(name, count, quality);

    public override RewardClazz clazz => RewardClazz.Blueprint;

    public RewardBlueprint Init(string name, int amount, int quality = -1)
    {
        this.name = name;
        this.amount = amount;
        this.quality = quality >= 1 ? quality : amount switch
        {
            > 100 => 6,
            >= 50 => 3,
            _ => BlueprintGoods.IsRare(name) ? 6 : 0,
        };
        return WithImage();
    }

    /// <summary>Of any unit, by chance.</summary>
    public RewardBlueprint InitRandom(int amount, int quality = 1) => InitRandom(UnitRarity._All, amount, quality);

    /// <summary>Of a unit that is as rare as wanted, by chance.</summary>
    public RewardBlueprint InitRandom(UnitRarity rarity, int amount, int quality)
    {
        name = BlueprintGoods.Draw(rarity) ?? name;
        this.amount = amount;
        this.quality = quality;
        return WithImage();
    }

    /// <summary>The amount, too, is drawn.</summary>
    public RewardBlueprint InitRandomByQuality(int quality, int cLevel) => InitRandom(ConfigBlueprintRandom.RandomGet_RewardCount(quality, cLevel), quality);

    public RewardBlueprint MergeBlueprint(RewardBlueprint other)
    {
        if (Merge(other))
            quality = Math.Max(quality, other.quality);
        return this;
    }

    public RewardBlueprint AddBlueprint(int c)
    {
        amount = AmountMath.Add(amount, c);
        return this;
    }

    public void _GenImage() => image = BlueprintGoods.Icon(name);

    public override IReward Copy() => new RewardBlueprint(name, amount, quality) { player = player };

    private RewardBlueprint WithImage()
    {
        _GenImage();
        return this;
    }
}
