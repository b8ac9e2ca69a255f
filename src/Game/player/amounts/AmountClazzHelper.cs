/// <summary>How much of a thing the player has, what it looks like and what it is for.</summary>
public static class AmountClazzHelper
{
    private const string CommonIcons = "GUI/CommonIcon";

    public static int GetBalance(AmountClazz clazz, string name)
    {
        var kind = KindOf(clazz);
        if (kind.Fault(SignedInPlayer.inst, name) is not { } reason)
            return kind.Balance(SignedInPlayer.inst, name);
        VaelLog.Error("AmountClazzHelper.GetBalance: "
            + (clazz == AmountClazz.Blueprint && name == "" ? "name is not specified" : "change amount type fail:" + reason));
        return 0;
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
        var kind = KindOf(clazz);
        return new VaelAmount(kind.IsInHundredths(name) ? amount / 100 : amount).ThousandSeparate().TextFormat(kind.amountFormat, kind.Name(name)).ToString();
    }

    public static string GetLongDesc(AmountClazz clazz, string name, int amount) => $"{GetDesc(clazz, name, amount)}\n{GetLongDesc(clazz, name)}";
    public static string GetLongDesc(AmountClazz clazz, string name) => (clazz == AmountClazz.Blueprint ? Rank(name) : "") + KindOf(clazz).Desc(name);

    internal static GoodsKind KindOf(AmountClazz clazz) => GoodsKind.Of(clazz switch
    {
        AmountClazz.Account => RewardClazz.Account,
        AmountClazz.Blueprint => RewardClazz.Blueprint,
        AmountClazz.PlayerItem => RewardClazz.PlayerItem,
        AmountClazz.ScPlayerItem => RewardClazz.ScPlayerItem,
        AmountClazz.PlayerCollection => RewardClazz.PlayerCollection,
        AmountClazz.TopUpPoint => RewardClazz.TopUpPoint,
        _ => RewardClazz._Error,
    });

    private static string Rank(string unit) => VaelLocalization.GetEmptyIfNull(VaelLocalization.Core, "UnitSubMark", unit) is { Length: > 0 } mark
        ? VaelLocalization.FormatDefault("DefinitionHelpTextFormat", mark) + "\n"
        : "";
}
