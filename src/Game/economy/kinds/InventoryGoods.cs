/// <summary>Single pieces. Only the server hands them over.</summary>
internal sealed class InventoryGoods : GoodsKind
{
    public override bool IsValid(string name) => InfoInventory.Get(name) is not null;
    public override string Name(string name) => VaelLocalization.GetCore("Inventory", name);
    public override string Desc(string name) => VaelLocalization.GetCore("InventoryDesc", name);
}
