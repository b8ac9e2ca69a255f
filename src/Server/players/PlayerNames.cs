/// <summary>Names of the tables that the rules of this server ask for.</summary>
internal static class PlayerNames
{
    // States.
    public const string MissionPass = "MissionPass";
    public const string NewUserMailGift = "NewUserMailGift";
    public const string SettlementTime = "SettlementTime";
    public const string Signal = "Signal";
    public const string SignalLevel = "SignalLevel";
    public const string Luck = "Luck";
    public const string Places = "Places";

    public static string OfferOf(string side) => "Offer." + side;
    public static string QuestsOf(string period) => "Quests." + period;

    // Items.
    public const string PartCreater = "Q10PartCreater";
    public const string Morale = "MoraleIndex";
}
