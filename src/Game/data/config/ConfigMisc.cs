using System.Xml.Serialization;

/// <summary>What players may own and spend, and which level opens what.</summary>
[XmlRoot("Misc")]
public class ConfigMisc : ConfigTable<ConfigMisc>
{
    // Names: letters and digits of English take less room.
    public VaelXmlField<int> NameMaxLength, NameMaxLengthAlnum;

    // Fuel, the income, and what battles cost. Without a time between them neither fuel nor income would come.
    [AtLeast(0.1f)] public VaelXmlField<float> FuelIncreaseMinutes, SettlementNextMinuts;
    public VaelXmlField<float> SettlementMaxHoursAccumulate;
    public VaelXmlField<int> BattleFuelCost;

    /// <summary>Credits of each such step, for each level of the player's base.</summary>
    public int SettlementMoney;

    // Levels of the player's base that open something.
    public VaelXmlField<int> DriverUpOpenLevelCondition, StarUpOpenLevelCondition, TechOpenLevelCondition, BattlePlaySpeedLevel;

    /// <summary>So many missions have to be won before the shop opens, the adjutant has errands, and somebody calls from the star map.</summary>
    public int ShopOpenMissionCondition, QuestOpenMissionCondition, SignalOpenMissionCondition;

    // Selling and taking apart many parts at once.
    public VaelXmlField<int> PartShopBatchSellCount, PartShopBatchResolveCount;

    // Room, to which privileges and purchases add.
    public int PartCapacityBase, HeroCapacityBase, InventoryCapacityBase, CustomUnitCapacityBase, FuelCapacityBase;
    public int AccountLimit, BlueprintLimit;

    public int MoneyTokenAmount, MoneyTokenTurnLimit;
    public VaelXmlField<int> NewUserMailGiftMaxLevel;

    // The morale of a side.
    [AtLeast(1)] public VaelXmlField<int> MoraleEffectRangeStep;
    public VaelXmlField<int> MoraleEffectRange1, MoraleEffectRangeIncreaseValue, MoraleEffectRangeReduceValue;
    public VaelXmlField<int> MoraleValueMin, MoraleValueMax;

    /// <summary>What each battle takes of it.</summary>
    public VaelXmlField<int> MoraleBattleCost;

    // Only for scripts of one's own.
    public VaelXmlField<float> BattleAutoTime, PartShopBatchWaitTime;
    public VaelXmlField<int> BattleFastFightTokenCost, BattlePirateFuelCost, BattlePirateTokenCost, BattleSimpleFuelCost, BattleVSEnemyMaxPoint;
    public VaelXmlField<int> PirateModeOpenLevelCondition, BaseModeOpenLevelCondition, GuildModeOpenLevelCondition;
    public VaelXmlField<int> ShopBlackMarketOpenLevelCondition, SimpleFleetViewLevelCondition, PartShopAutoLevel, ForgeBatch10Level;
    public VaelXmlField<int> ShopBlackMarketMaxRefreshCountBasePerDay, ShopP5v5MaxRefreshCountBasePerDay, MissionRefreshHour;
    public VaelXmlField<int> UnitCountToPointDown, PointDownPercent, MoraleEffectRange2;
    public int FreindCountBase, MissionBattleCount;
}
