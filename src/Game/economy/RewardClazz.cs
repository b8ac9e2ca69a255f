/// <summary>What a reward gives or a cost takes.</summary>
public enum RewardClazz
{
    Account,
    Blueprint,
    PlayerItem,
    PlayerCollection,
    TopUpPoint,
    PlayerRenown,
    PlayerPermission,
    Inventory,
    PlayerBaseExp,
    Part,
    Driver,
    CustomUnit,
    PassPoint,
    ScPlayerItem,
    _Error = 99,
}
