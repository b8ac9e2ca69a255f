/// <summary>Money, bills, crystals.</summary>
internal sealed class AccountGoods : GoodsKind
{
    public override bool canBeRenamed => true;
    public override string Name(string name) => VaelLocalization.Get("Account", name);
    public override string Desc(string name) => VaelLocalization.Get("AccountDesc", name);
    public override string InlineIcon(string name) => ConfigInlineIcon.Get(name);
}
