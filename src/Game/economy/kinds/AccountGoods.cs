/// <summary>Credits, bills, crystals.</summary>
internal sealed class AccountGoods : GoodsKind
{
    public override bool canBeRenamed => true;

    /// <exception cref="ArgumentException">There is no such currency.</exception>
    public static AccountType Read(string name) => IsCurrency(name, out var type) ? type : throw new ArgumentException(Refusal(name));

    public static Sprite? Icon(AccountType type) => VaelResourceManager.instance.LoadAsset_Sprite(CommonIcons, $"AccountType/{type}");

    public override bool IsValid(string name) => IsCurrency(name, out _);
    public override string Name(string name) => VaelLocalization.Get("Account", name);
    public override string Desc(string name) => VaelLocalization.Get("AccountDesc", name);

    /// <summary>Tells where more comes from, too.</summary>
    public override string TooFew(string name) => IsValid(name) ? VaelLocalization.GetScene("Msg", "NoEnough" + name) : base.TooFew(name);

    public override string InlineIcon(string name) => ConfigInlineIcon.Get(name);

    public override string? Fault(IPlayerHoldings player, string name) => IsValid(name) ? null : Refusal(name);
    public override int Balance(IPlayerHoldings player, string name) => Knows(name, out var type) ? player.account[type] : 0;
    public override long Room(IPlayerHoldings player, string name) => Knows(name, out var type) ? (long)ConfigMisc._.AccountLimit - player.account[type] : 0;

    public override bool Cost(IPlayerHoldings player, string name, int amount, JsonNode request) =>
        Knows(name, out var type) && player.account.AS_Cost(new AccountChange(type, amount), request);

    public override bool Add(IPlayerHoldings player, string name, int amount, JsonNode request)
    {
        if (!Knows(name, out var type))
            return false;
        player.account.AS_Add(new AccountChange(type, amount), request);
        return true;
    }

    // Numbers are no names of currencies.
    private static bool IsCurrency(string name, out AccountType type) => Enum.TryParse(name, out type) && $"{type}" == name && Enum.IsDefined(type);

    private static string Refusal(string name) => $"\"{name}\" is no currency";

    public static bool Knows(string name, out AccountType type)
    {
        var isKnown = IsCurrency(name, out type);
        if (!isKnown)
            VaelLog.Error("ConsumeBase: change amount type fail:" + Refusal(name));
        return isKnown;
    }
}
