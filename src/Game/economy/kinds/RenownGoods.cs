/// <summary>What the sides of the war think of the player.</summary>
internal sealed class RenownGoods : GoodsKind
{
    public override bool IsValid(string name) => InfoPlayerRenown.Get(name) is not null;
    public override string Name(string name) => VaelLocalization.Get("PlayerRenown", name);
    public override string FullName(int amount, string name) => VaelLocalization.FormatDefault("RenownFullname", Name(name));
    public override string Desc(string name) => InfoPlayerRenown.Get(name)?.desc ?? "";
    public override string amountFormat => VaelLocalization.Get("RenownTextFormat");
    public override string Frame(string name) => "PlayerRenown";

    public override int Balance(IPlayerHoldings player, string name) => player.renowns[name];
    public override long Room(IPlayerHoldings player, string name) => Balance(player, name) <= PermissionGoods.MostHeld ? long.MaxValue : 0;

    public override bool Add(IPlayerHoldings player, string name, int amount, JsonNode request) =>
        player.renowns.AS_Add(new PlayerRenownValue(name, amount), request);

    public override void UndoAdd(IPlayerHoldings player, string name, int amount) => player.renowns.ASRollback_Add(new PlayerRenownValue(name, amount));
}
