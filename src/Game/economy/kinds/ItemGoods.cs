/// <summary>Items, and those that only the server gives and takes.</summary>
internal sealed class ItemGoods(Func<IPlayerHoldings, PlayerItems> listOf) : GoodsKind
{
    public override bool canBeRenamed => true;

    /// <summary>That of the item, or a better one.</summary>
    public static int Quality(string name, int quality) => Math.Max(quality, InfoPlayerItem.Get(name)?.quality ?? 0);
    public static Sprite? Icon(string name) => TableIcons.First("GUI/PlayerItemIcon", name);

    public override bool IsValid(string name) => InfoPlayerItem.itemDict.ContainsKey(name);
    public override string Name(string name) => VaelLocalization.GetCore("PlayerItem", name);
    public override string NameOf(int amount, string name) =>
        (amount == 1 ? null : VaelLocalization.GetNullIfNull(VaelLocalization.Core, "PlayerItems", name)) ?? Name(name);

    public override string Desc(string name) => VaelLocalization.GetCore("PlayerItemDesc", name);
    public override string InlineIcon(string name) => ConfigInlineIcon.Get(name);
    public override string Frame(string name) => InfoPlayerItem.Get(name)?.frameIcon ?? "";
    public override bool IsInHundredths(string name) => InfoPlayerItem.Get(name) is { showWithPoint: true };

    public override int Balance(IPlayerHoldings player, string name) => listOf(player).GetAmount(name, errorWhenMiss: false);

    public override long Room(IPlayerHoldings player, string name)
    {
        if (InfoPlayerItem.Get(name) is not { } info)
            return 0;
        if (info.storage == "")
            return (long)info.maxCount - Balance(player, name);
        listOf(player).CheckStorageCapacity(name, 0, out var capacity, out var used);
        return InStore(capacity, used, info.volume);
    }

    public override bool Cost(IPlayerHoldings player, string name, int amount, JsonNode request) =>
        listOf(player).AS_Cost(new PlayerItemChange(name, amount), request);

    public override bool Add(IPlayerHoldings player, string name, int amount, JsonNode request) =>
        listOf(player).AS_Add(new PlayerItemChange(name, amount), request);
}
