/// <summary>Blueprints; their name is that of the unit.</summary>
internal sealed class BlueprintGoods : GoodsKind
{
    public override string amountFormat => VaelLocalization.Get("BlueprintTextFormatFullname");
    public override string shortFormat => VaelLocalization.Get("BlueprintTextFormat");

    public override string Name(string name) => SimpleUnitDefine.GetNameText(name);
    public override string FullName(string name) => VaelLocalization.FormatDefault("BlueprintFullname", Name(name));
    public override string Called(string name) => VaelLocalization.Get("Blueprint");
    public override string Desc(string name) => SimpleUnitDefine.GetDescText(name);
    public override string InlineIcon(string name) => ConfigInlineIcon.Get("Blueprint");
}
