/// <summary>Permissions. Their amount is the level that a player reaches, or must have.</summary>
internal sealed class PermissionGoods : GoodsKind
{
    public const int MostHeld = 99999;

    public override bool IsValid(string name) => InfoPlayerPermission.Has(name);
    public override string Name(string name) => InfoPlayerPermission.GetNameText(name);
    public override string Desc(string name) => InfoPlayerPermission.GetDescText(name);
    public override string Frame(string name) => "PlayerPermission";
    public override int Balance(IPlayerHoldings player, string name) => player.permissions[name];

    // Nobody holds more than that by playing.
    public override long Room(IPlayerHoldings player, string name) => Balance(player, name) <= MostHeld ? long.MaxValue : 0;

    public override bool Cost(IPlayerHoldings player, string name, int amount, JsonNode request) =>
        player.permissions.AS_Cost(new PlayerPermissionObtain(name, amount), request);

    // A condition took nothing.
    public override void UndoCost(IPlayerHoldings player, string name, int amount)
    {
    }
}
