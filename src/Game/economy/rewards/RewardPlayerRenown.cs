/// <summary>One side thinks better of the player.</summary>
public class RewardPlayerRenown : RewardBase
{
    public RewardPlayerRenown()
    {
    }

    public RewardPlayerRenown(string name, int count = 1) => Init(name, count);

    public override RewardClazz clazz => RewardClazz.PlayerRenown;
    public override string shortDesc => nameWithAmount;
    public override string shortDescForDouble => "";
    public override string amountStrForDouble => "";
    public override string descInlineIcon => "";

    public RewardPlayerRenown Init(string name, int count = 1)
    {
        this.name = name;
        amount = count;
        quality = 1;
        image = InfoPlayerRenown.Get(name) is { } side ? side.icon : GoodsKind.unknownIcon;
        return this;
    }

    public override IReward Copy() => new RewardPlayerRenown(name, amount) { player = player };
}
