using System.Xml.Serialization;

/// <summary>What players may own and spend, and which level opens what.</summary>
[XmlRoot("Misc")]
public class ConfigMisc : ConfigTable<ConfigMisc>
{
    // Names: letters and digits of English take less room.
    public VaelXmlField<int> NameMaxLength, NameMaxLengthAlnum;

    // Fuel, and what battles cost.
    public VaelXmlField<float> FuelIncreaseMinutes, BattleAutoTime;
    public VaelXmlField<int> BattleFuelCost, BattleFastFightTokenCost, BattlePirateFuelCost, BattlePirateTokenCost, BattleSimpleFuelCost;
    public VaelXmlField<float> SettlementNextMinuts, SettlementMaxHoursAccumulate;

    /// <summary>Credits of each such step, for each level of the player's base.</summary>
    public int SettlementMoney;

    // Levels of the player's base that open something.
    public VaelXmlField<int> PirateModeOpenLevelCondition, BaseModeOpenLevelCondition, GuildModeOpenLevelCondition;
    public VaelXmlField<int> DriverUpOpenLevelCondition, StarUpOpenLevelCondition, ShopBlackMarketOpenLevelCondition;
    public VaelXmlField<int> SimpleFleetViewLevelCondition, TechOpenLevelCondition, BattlePlaySpeedLevel, ForgeBatch10Level;

    /// <summary>So many missions have to be won before the shop opens, the adjutant has errands, and somebody calls from the star map.</summary>
    public int ShopOpenMissionCondition, QuestOpenMissionCondition, SignalOpenMissionCondition;

    // Selling and taking apart many parts at once.
    public VaelXmlField<int> PartShopBatchSellCount, PartShopBatchResolveCount, PartShopAutoLevel;
    public VaelXmlField<float> PartShopBatchWaitTime;

    // Room, to which privileges and purchases add.
    public int PartCapacityBase, HeroCapacityBase, InventoryCapacityBase, CustomUnitCapacityBase, FuelCapacityBase, FreindCountBase;
    public int AccountLimit, BlueprintLimit;

    public VaelXmlField<int> ShopBlackMarketMaxRefreshCountBasePerDay, ShopP5v5MaxRefreshCountBasePerDay;
    public int MoneyTokenAmount, MoneyTokenTurnLimit;
    public VaelXmlField<int> NewUserMailGiftMaxLevel;

    // Missions.
    public VaelXmlField<int> BattleVSEnemyMaxPoint, MissionRefreshHour;
    public int MissionBattleCount;

    // Beyond so many units each further one counts less.
    public VaelXmlField<int> UnitCountToPointDown, PointDownPercent;

    // The morale of a side.
    public VaelXmlField<int> MoraleEffectRange1, MoraleEffectRange2, MoraleEffectRangeStep, MoraleEffectRangeIncreaseValue, MoraleEffectRangeReduceValue;
    public VaelXmlField<int> MoraleValueMin, MoraleValueMax;

    /// <summary>What each battle takes of it.</summary>
    public VaelXmlField<int> MoraleBattleCost;
}
