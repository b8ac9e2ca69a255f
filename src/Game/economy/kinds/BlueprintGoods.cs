/// <summary>Blueprints; their name is that of the unit.</summary>
internal sealed class BlueprintGoods : GoodsKind
{
    public override string amountFormat => VaelLocalization.Get("BlueprintTextFormatFullname");
    public override string shortFormat => VaelLocalization.Get("BlueprintTextFormat");

    public static bool IsRare(string name) => InfoGenericUnitResearch.Get(name)?.rarity is UnitRarity.Radiant or UnitRarity.Elite;

    /// <summary>Null when there is none.</summary>
    public static string? Draw(UnitRarity rarity) => rarity switch
    {
        UnitRarity.Normal => InfoGenericUnitResearch.GetNormalRandom(),
        UnitRarity.Radiant => InfoGenericUnitResearch.GetRadiantRandom(),
        UnitRarity.Elite => InfoGenericUnitResearch.GetEliteRandom(),
        UnitRarity._All => InfoGenericUnitResearch.GetAllRandom(),
        _ => null,
    };

    public static Sprite? Icon(string name) =>
        InfoGenericUnitResearch.Get(name)?.genericType == GenericType.SimpleUnit ? TableIcons.Find("GUI/UnitIcon", name) : null;

    public override bool IsValid(string name) => InfoGenericUnitResearch.Has(name);
    public override string Name(string name) => SimpleUnitDefine.GetNameText(name);
    public override string FullName(int amount, string name) => VaelLocalization.FormatDefault("BlueprintFullname", Name(name));
    public override string Called(string name) => VaelLocalization.Get("Blueprint");
    public override string Desc(string name) => SimpleUnitDefine.GetDescText(name);
    public override string InlineIcon(string name) => ConfigInlineIcon.Get("Blueprint");

    public override string? Fault(IPlayerHoldings player, string name) => player.units.Get(name) is null ? $"the player has no unit \"{name}\"" : null;

    public override int Balance(IPlayerHoldings player, string name)
    {
        if (player.units.Get(name) is { } unit)
            return unit.blueprint;
        VaelLog.Error(name == "" ? "ConsumeBase: call BindType() when using Blueprint" : "ConsumeBase: change amount type fail:" + Fault(player, name));
        return 0;
    }

    // Blueprints of a unit that the player cannot have would be lost.
    public override long Room(IPlayerHoldings player, string name) =>
        player.units.Get(name) is { } unit ? (long)ConfigMisc._.BlueprintLimit - unit.blueprint : Balance(player, name);

    public override bool Cost(IPlayerHoldings player, string name, int amount, JsonNode request) => player.units.AS_BlueprintCost(name, amount, request);
    public override void UndoAdd(IPlayerHoldings player, string name, int amount) => player.units.ASRollback_BlueprintAdd(name, amount);

    public override bool Add(IPlayerHoldings player, string name, int amount, JsonNode request)
    {
        player.units.AS_BlueprintAdd(name, amount, request);
        return true;
    }
}
