/// <summary>What the kinds of rewards and costs have in common.</summary>
public class RewardClazzHelper
{
    /// <summary>Things that are counted. Two amounts of one of them can be added.</summary>
    public static bool IsAmountType(RewardClazz clazz) => clazz is RewardClazz.Account or RewardClazz.Blueprint or RewardClazz.PlayerItem
        or RewardClazz.PlayerCollection or RewardClazz.TopUpPoint or RewardClazz.PlayerRenown or RewardClazz.PlayerBaseExp
        or RewardClazz.PassPoint or RewardClazz.ScPlayerItem;

    public static bool IsPermissionType(RewardClazz clazz) => clazz == RewardClazz.PlayerPermission;
    public static bool IsAmountOrPermissionType(RewardClazz clazz) => IsAmountType(clazz) || IsPermissionType(clazz);

    /// <summary>The player chooses with which one he pays.</summary>
    public static bool IsConsumeNeedPick(RewardClazz clazz) => clazz == RewardClazz.Part;

    /// <summary>Units and parts, whose names stand in tables of their own.</summary>
    public static bool IsNameVar(RewardClazz clazz) => clazz is RewardClazz.Blueprint or RewardClazz.Part or RewardClazz.Driver or RewardClazz.CustomUnit;
}
