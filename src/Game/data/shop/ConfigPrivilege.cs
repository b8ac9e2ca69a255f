using System.Xml.Serialization;

/// <summary>What contracts and VIP levels give the player.</summary>
[XmlRoot("Privilege")]
public class ConfigPrivilege : ConfigTable<ConfigPrivilege>
{
    public VaelXmlField<int> VipLevelMaxLevel;
    public ContractPrivilege Contract1Privilege = new(), Contract2Privilege = new();

    [XmlArrayItem("Reward")] public InfoRewardList Contract1DailyReward = [], Contract2DailyReward = [];
    [XmlArrayItem("Reward")] public InfoRewardList CashContract1DailyReward = [], CashContract2DailyReward = [];

    [XmlArray("VipLevelRewardList"), XmlArrayItem("VipLevelReward")] public LevelReward[] vipLevelRewards = [];
    [XmlArray("VipLevelPrivilegeList"), XmlArrayItem("VipLevelPrivilege")] public LevelPrivilege[] vipLevelPrivileges = [];

    public class ContractPrivilege
    {
        [XmlElement("Privilege")] public InfoPrivilege[] privileges = [];
    }

    public class LevelReward
    {
        [XmlAttribute, IsName, AtLeast(1)] public int vipLevel;
        [XmlElement("Reward")] public InfoReward[] rewards = [];
    }

    public class LevelPrivilege
    {
        [XmlAttribute, IsName, AtLeast(1)] public int vipLevel;
        [XmlElement("Privilege")] public InfoPrivilege[] privileges = [];
    }

    public static bool disableAds => GetPrivilegeBool(PrivilegeType.DisableAds);
    public static bool freeClaim => GetPrivilegeBool(PrivilegeType.FreeClaim);
    public static bool cruiseNormalModeFastBattle => GetPrivilegeBool(PrivilegeType.CruiseNormalModeFastBattle);
    public static bool cruiseBossModeFastBattle => GetPrivilegeBool(PrivilegeType.CruiseBossModeFastBattle);
    public static bool battlePlaySpeed => GetPrivilegeBool(PrivilegeType.BattlePlaySpeed);

    public static int videoChestLimitAdd => GetPrivilegeInt(PrivilegeType.VideoChestLimitAdd);
    public static int partCapacityAdd => GetPrivilegeInt(PrivilegeType.PartCapacityAdd);
    public static int heroCapacityAdd => GetPrivilegeInt(PrivilegeType.HeroCapacityAdd);
    public static int inventoryCapacityAdd => GetPrivilegeInt(PrivilegeType.InventoryCapacityAdd);
    public static int customUnitCapacityAdd => GetPrivilegeInt(PrivilegeType.CustomUnitCapacityAdd);
    public static int fuelCapacityAdd => GetPrivilegeInt(PrivilegeType.FuelCapacityAdd);
    public static int partShopBatchCountAdd => GetPrivilegeInt(PrivilegeType.PartShopBatchCountAdd);

    public static string contract1PrivilegeDescText => Describe(_.Contract1Privilege.privileges);
    public static string contract2PrivilegeDescText => Describe(_.Contract2Privilege.privileges);

    public static new bool Init() => Load("ConfigVipPrivilege");

    public static bool GetPartShopAuto(int quality) => GetPrivilegeBool(PrivilegeType.PartShopAuto, quality);
    public static bool GetCruiseFleetUnlock(int fleetId) => GetPrivilegeBool(PrivilegeType.CruiseFleetUnlock, fleetId);

    /// <param name="player">Whose privileges count; the signed-in player's when it is left out.</param>
    public static bool GetPrivilegeBool(PrivilegeType type, IPlayerHoldings? player = null) => Owned(player).Any(p => p.type == type);

    /// <inheritdoc cref="GetPrivilegeBool(PrivilegeType, IPlayerHoldings)"/>
    public static bool GetPrivilegeBool(PrivilegeType type, int value, IPlayerHoldings? player = null) =>
        Owned(player).Any(p => p.type == type && p.value == value);

    /// <inheritdoc cref="GetPrivilegeBool(PrivilegeType, IPlayerHoldings)"/>
    public static int GetPrivilegeInt(PrivilegeType type, IPlayerHoldings? player = null) => Owned(player).Where(p => p.type == type).Sum(p => p.value);

    /// <summary>The first VIP level that brings it; -1 for none.</summary>
    public static int GetVipLevelWithPrivilege(PrivilegeType type) => LevelWith(p => p.type == type);

    /// <inheritdoc cref="GetVipLevelWithPrivilege(PrivilegeType)"/>
    public static int GetVipLevelWithPrivilege(PrivilegeType type, int value) => LevelWith(p => p.type == type && p.value == value);

    public static List<string> GetVipPrivilegeDescText(int vipLevel) =>
        [.. _.vipLevelPrivileges.Where(l => l.vipLevel == vipLevel).SelectMany(l => l.privileges).Select(p => p.descText)];

    public static InfoReward[] GetVipReward(int vipLevel) => Array.Find(_.vipLevelRewards, l => l.vipLevel == vipLevel)?.rewards ?? [];
    public static InfoPrivilege[] GetVipPrivilege(int vipLevel) => Array.Find(_.vipLevelPrivileges, l => l.vipLevel == vipLevel)?.privileges ?? [];

    /// <summary>What a player has now: of running contracts, and of all VIP levels reached.</summary>
    private static IEnumerable<InfoPrivilege> Owned(IPlayerHoldings? player)
    {
        var topUp = (player ?? SignedInPlayer.inst).topUp;
        var contract1 = topUp.contract1 ? _.Contract1Privilege.privileges : [];
        var contract2 = topUp.contract2 ? _.Contract2Privilege.privileges : [];
        return [.. contract1, .. contract2, .. _.vipLevelPrivileges.Where(l => l.vipLevel <= topUp.vipLevel).SelectMany(l => l.privileges)];
    }

    private static int LevelWith(Predicate<InfoPrivilege> isWanted) =>
        Array.Find(_.vipLevelPrivileges, l => Array.Exists(l.privileges, isWanted))?.vipLevel ?? -1;

    /// <summary>One privilege a line, with numbers where there are several.</summary>
    private static string Describe(InfoPrivilege[] privileges) =>
        string.Join('\n', privileges.Select((p, i) => privileges.Length > 1 ? $"{i + 1}.{p.descText}" : p.descText)).Trim();
}
