/// <summary>Experience and points, of which there is one sort each.</summary>
internal abstract class PointGoods(RewardClazz clazz) : GoodsKind
{
    private readonly string _clazz = $"{clazz}";

    public override bool canBeRenamed => true;
    public override string Name(string name) => VaelLocalization.Get(_clazz);
    public override string Desc(string name) => VaelLocalization.Get("DefaultDesc", _clazz);
    public override string InlineIcon(string name) => ConfigInlineIcon.Get("PlayerBaseExp");
    public override string DescInlineIcon(string name) => ConfigInlineIcon.Get(_clazz);
}

internal sealed class BaseExpGoods() : PointGoods(RewardClazz.PlayerBaseExp);

internal sealed class PassPointGoods() : PointGoods(RewardClazz.PassPoint);

/// <summary>Given by the shop alone.</summary>
internal sealed class TopUpPointGoods() : PointGoods(RewardClazz.TopUpPoint);
