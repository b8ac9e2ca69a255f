/// <summary>What a contract or a VIP level makes better.</summary>
public enum PrivilegeType
{
    PartCapacityAdd,
    HeroCapacityAdd,
    CustomUnitCapacityAdd,
    CruiseFleetUnlock,
    CruiseNormalModeFastBattle,
    FreeClaim,
    DisableAds,
    VideoChestLimitAdd,
    FuelCapacityAdd,
    PartShopAuto,
    PartShopBatchCountAdd,
    ForgeBatch,
    CruiseBossModeFastBattle,
    BattlePlaySpeed,
    ShopBlackMarketRefreshLimitAdd,
    InventoryCapacityAdd,
    ActivityTimedRewardExpAdd,
    ActivityTimedRewardMoneyAdd,
    ActivityTimedRewardTimeAdd,
}
