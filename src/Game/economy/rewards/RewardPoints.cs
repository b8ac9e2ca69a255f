/// <summary>Experience for the player's base.</summary>
public class RewardPlayerBaseExp : RewardBase
{
    public RewardPlayerBaseExp()
    {
    }

    public RewardPlayerBaseExp(int count) => Init(count);

    public override RewardClazz clazz => RewardClazz.PlayerBaseExp;

    public void Init(int count) => (amount, quality, image) = (count, 1, PointGoods.Icon(clazz));

    public override IReward Copy() => new RewardPlayerBaseExp(amount) { player = player };
}

/// <summary>Points for the pass of the season.</summary>
public class RewardPassPoint : RewardBase
{
    public RewardPassPoint()
    {
    }

    public RewardPassPoint(int count) => Init(count);

    public override RewardClazz clazz => RewardClazz.PassPoint;

    public void Init(int count) => (amount, quality, image) = (count, 1, PointGoods.Icon(clazz));

    public override IReward Copy() => new RewardPassPoint(amount) { player = player };
}

/// <summary>Points towards the next VIP level. They come with purchases, and no request can give them: this is for show.</summary>
public class RewardTopUpPoint : RewardBase
{
    public RewardTopUpPoint()
    {
    }

    public RewardTopUpPoint(int count, int quality = -1) => Init(count, quality);

    public override RewardClazz clazz => RewardClazz.TopUpPoint;

    public void Init(int count, int quality = -1) => (amount, this.quality, image) = (count, Math.Max(0, quality), PointGoods.Icon(clazz));

    public override void AS_ApplyAdd(JsonNode data) => VaelLog.Error("RewardTopUpPoint.AS_ApplyAdd 不适用AS方法");

    public override void ASRollback()
    {
    }

    public override IReward Copy() => new RewardTopUpPoint(amount, quality) { player = player };
}
