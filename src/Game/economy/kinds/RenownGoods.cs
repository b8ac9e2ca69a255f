/// <summary>What the sides of the war think of the player.</summary>
internal sealed class RenownGoods : GoodsKind
{
    public override string Name(string name) => VaelLocalization.Get("PlayerRenown", name);
    public override string Desc(string name) => InfoPlayerRenown.Get(name)?.desc ?? "";
    public override string Frame(string name) => "PlayerRenown";
}
