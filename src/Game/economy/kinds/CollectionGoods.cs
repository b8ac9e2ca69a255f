/// <summary>Collectables.</summary>
internal sealed class CollectionGoods : GoodsKind
{
    public override bool IsValid(string name) => InfoPlayerCollection.Has(name);
    public override string Name(string name) => InfoPlayerCollection.GetNameText(name);
    public override string NameOf(int amount, string name) => amount == 1 ? Name(name) : InfoPlayerCollection.GetNamesText(name);
    public override string Desc(string name) => InfoPlayerCollection.GetDescText(name);
    public override string InlineIcon(string name) => InfoPlayerCollection.GetInlineIcon(name);
    public override string Frame(string name) => InfoPlayerCollection.Get(name).frameIcon;
    public override bool IsInHundredths(string name) => InfoPlayerCollection.Get(name).showWithPoint;

    public override string Store(string name) => InfoPlayerCollection.Get(name).storage is { Length: > 0 } storage
        ? VaelLocalization.FormatUI("Warehouse", "WarehouseType", VaelLocalization.GetCore("StorageName", storage))
        : Name(name);

    public override int Balance(IPlayerHoldings player, string name) => player.collections[name];

    public override long Room(IPlayerHoldings player, string name)
    {
        var info = InfoPlayerCollection.Get(name);
        if (info.storage == "")
            return (long)info.maxCount - Balance(player, name);
        player.collections.CheckStorageCapacity(name, 0, out var capacity, out var used);
        return InStore(capacity, used, info.volume);
    }

    public override bool Cost(IPlayerHoldings player, string name, int amount, JsonNode request) =>
        player.collections.AS_Cost(new PlayerCollectionChange(name, amount), request);

    public override bool Add(IPlayerHoldings player, string name, int amount, JsonNode request) =>
        player.collections.AS_Add(new PlayerCollectionChange(name, amount), request);

    public override void UndoCost(IPlayerHoldings player, string name, int amount) =>
        player.collections.ASRollback_Cost(new PlayerCollectionChange(name, amount));

    public override void UndoAdd(IPlayerHoldings player, string name, int amount) =>
        player.collections.ASRollback_Add(new PlayerCollectionChange(name, amount));
}
