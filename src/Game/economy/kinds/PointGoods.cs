/// <summary>Experience and points, of which there is one sort each.</summary>
internal abstract class PointGoods(RewardClazz clazz) : GoodsKind
{
    private readonly string _clazz = $"{clazz}";

    public static Sprite? Icon(RewardClazz clazz) => VaelResourceManager.instance.LoadAsset_Sprite(CommonIcons, $"{clazz}");

    public override bool canBeRenamed => true;
    public override bool IsValid(string name) => true;
    public override string Name(string name) => VaelLocalization.Get(_clazz);
    public override string Desc(string name) => VaelLocalization.Get("DefaultDesc", _clazz);
    public override string InlineIcon(string name) => ConfigInlineIcon.Get("PlayerBaseExp");
    public override string DescInlineIcon(string name) => ConfigInlineIcon.Get(_clazz);
}

internal sealed class BaseExpGoods() : PointGoods(RewardClazz.PlayerBaseExp)
{
    public override bool Add(IPlayerHoldings player, string name, int amount, JsonNode request) => player.playerBase.AS_ExpAdd(amount, request);
    public override void UndoAdd(IPlayerHoldings player, string name, int amount) => player.playerBase.ASRollback_ExpAdd(amount);
}

internal sealed class PassPointGoods() : PointGoods(RewardClazz.PassPoint)
{
    public override int Balance(IPlayerHoldings player, string name) => player.passState.passPoint;
    public override bool Add(IPlayerHoldings player, string name, int amount, JsonNode request) => player.passState.AS_PointAdd(amount, request);
    public override void UndoAdd(IPlayerHoldings player, string name, int amount) => player.passState.ASRollback_PointAdd(amount);
}

/// <summary>Given by purchases alone.</summary>
internal sealed class TopUpPointGoods() : PointGoods(RewardClazz.TopUpPoint)
{
    public override int Balance(IPlayerHoldings player, string name) => player.topUp.topUpPoint;
}
