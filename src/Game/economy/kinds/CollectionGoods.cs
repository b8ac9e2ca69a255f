/// <summary>Collectables.</summary>
internal sealed class CollectionGoods : GoodsKind
{
    public override string Name(string name) => InfoPlayerCollection.GetNameText(name);
    public override string Desc(string name) => InfoPlayerCollection.GetDescText(name);
    public override string InlineIcon(string name) => InfoPlayerCollection.GetInlineIcon(name);
    public override string Frame(string name) => InfoPlayerCollection.Get(name).frameIcon;
    public override bool IsInHundredths(string name) => InfoPlayerCollection.Get(name).showWithPoint;

    public override string Store(string name) => InfoPlayerCollection.Get(name).storage is { Length: > 0 } storage
        ? VaelLocalization.FormatUI("Warehouse", "WarehouseType", VaelLocalization.GetCore("StorageName", storage))
        : Name(name);
}
