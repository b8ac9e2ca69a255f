/// <summary>Permissions. Their amount is the level that a player reaches, or must have.</summary>
internal sealed class PermissionGoods : GoodsKind
{
    public override string Name(string name) => InfoPlayerPermission.GetNameText(name);
    public override string Desc(string name) => InfoPlayerPermission.GetDescText(name);
    public override string Frame(string name) => "PlayerPermission";
    public override int Balance(IPlayerHoldings player, string name) => player.permissions[name];
}
