/// <summary>Items, and those that only the server gives and takes.</summary>
internal sealed class ItemGoods : GoodsKind
{
    public override bool canBeRenamed => true;
    public override string Name(string name) => VaelLocalization.GetCore("PlayerItem", name);
    public override string Desc(string name) => VaelLocalization.GetCore("PlayerItemDesc", name);
    public override string InlineIcon(string name) => ConfigInlineIcon.Get(name);
    public override string Frame(string name) => InfoPlayerItem.Get(name)?.frameIcon ?? "";
    public override bool IsInHundredths(string name) => InfoPlayerItem.Get(name) is { showWithPoint: true };
}
