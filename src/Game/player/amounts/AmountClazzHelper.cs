/// <summary>How much of a thing the player has, what it looks like and what it is for.</summary>
public static class AmountClazzHelper
{
    private const string CommonIcons = "GUI/CommonIcon";

    public static int GetBalance(AmountClazz clazz, string name)
    {
        switch (clazz)
        {
            case AmountClazz.Account when Enum.TryParse<AccountType>(name, out var account) && Enum.IsDefined(account):
                return ZTWorldData.account[account];
            case AmountClazz.Blueprint when name == "":
                VaelLog.Error("AmountClazzHelper.GetBalance: name is not specified");
                return 0;
            case AmountClazz.Blueprint when ZTWorldData.units.Get(name) is { } unit:
                return unit.blueprint;
            case AmountClazz.Account or AmountClazz.Blueprint:
                VaelLog.Error($"AmountClazzHelper.GetBalance: change amount type fail:\"{name}\" is no {(clazz == AmountClazz.Account ? "currency" : "unit of the player")}");
                return 0;
            case AmountClazz.PlayerItem:
                return ZTWorldData.items.GetAmount(name, errorWhenMiss: false);
            case AmountClazz.ScPlayerItem:
                return ZTWorldData.scItems.GetAmount(name, errorWhenMiss: false);
            case AmountClazz.PlayerCollection:
                return ZTWorldData.collections.GetAmount(name);
            case AmountClazz.TopUpPoint:
                return ZTWorldData.topUp.topUpPoint;
            default:
                return 0;
        }
    }

    public static Sprite? GetIcon(AmountClazz clazz, string name) => clazz switch
    {
        AmountClazz.Account => TableIcons.First(CommonIcons, "AccountType/" + name),
        AmountClazz.Blueprint => TableIcons.First(CommonIcons, "Blueprint"),
        AmountClazz.PlayerItem or AmountClazz.ScPlayerItem => TableIcons.First("GUI/PlayerItemIcon", name),
        AmountClazz.PlayerCollection => TableIcons.First("GUI/PlayerCollectionIcon", name),
        AmountClazz.TopUpPoint => TableIcons.First(CommonIcons, "TopUpPoint"),
        _ => TableIcons.First(CommonIcons),
    };

    public static string GetDesc(AmountClazz clazz, string name, int amount)
    {
        var (format, what) = clazz switch
        {
            AmountClazz.Account => ("AmountTextFormat", VaelLocalization.Get("Account", name)),
            AmountClazz.Blueprint => ("BlueprintTextFormatFullname", InfoGenericUnitResearch.GetNameText(name)),
            AmountClazz.PlayerItem or AmountClazz.ScPlayerItem => ("AmountTextFormat", VaelLocalization.GetCore("PlayerItem", name)),
            AmountClazz.PlayerCollection => ("AmountTextFormat", VaelLocalization.GetCore("PlayerCollection", name)),
            AmountClazz.TopUpPoint => ("AmountTextFormat", VaelLocalization.Get("TopUpPoint")),
            _ => ("", ""),
        };
        return format == "" ? "" : new VaelAmount(ShowsHundredths(clazz, name) ? amount / 100 : amount).ThousandSeparate().TextFormat(VaelLocalization.Get(format), what).ToString();
    }

    public static string GetLongDesc(AmountClazz clazz, string name, int amount) => $"{GetDesc(clazz, name, amount)}\n{GetLongDesc(clazz, name)}";

    public static string GetLongDesc(AmountClazz clazz, string name) => clazz switch
    {
        AmountClazz.Account => VaelLocalization.Get(VaelLocalization.Common, "AccountDesc", name),
        AmountClazz.Blueprint => Rank(name) + SimpleUnitDefine.GetDescText(name),
        AmountClazz.PlayerItem or AmountClazz.ScPlayerItem => VaelLocalization.GetCore("PlayerItemDesc", name),
        AmountClazz.PlayerCollection => VaelLocalization.GetEmptyIfNull(VaelLocalization.Core, "PlayerCollectionDesc", name),
        AmountClazz.TopUpPoint => VaelLocalization.Get(VaelLocalization.Common, "DefaultDesc", "TopUpPoint"),
        _ => "",
    };

    private static string Rank(string unit) => VaelLocalization.GetEmptyIfNull(VaelLocalization.Core, "UnitSubMark", unit) is { Length: > 0 } mark
        ? VaelLocalization.FormatDefault("DefinitionHelpTextFormat", mark) + "\n"
        : "";

    private static bool ShowsHundredths(AmountClazz clazz, string name) => clazz switch
    {
        AmountClazz.PlayerItem or AmountClazz.ScPlayerItem => InfoPlayerItem.Get(name)?.showWithPoint == true,
        AmountClazz.PlayerCollection => InfoPlayerCollection.Get(name).showWithPoint,
        _ => false,
    };
}
