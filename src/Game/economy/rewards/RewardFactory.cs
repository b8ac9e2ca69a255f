/// <summary>Makes rewards of what tables, chests and servers say.</summary>
public static partial class RewardFactory
{
    public static IReward? CreateFromQuest(InfoReward info) => Create(info);

    /// <summary>Null for what cannot be given.</summary>
    /// <param name="growthX">With y the point at which growing amounts are read. Both below 0 for an amount by chance.</param>
    /// <param name="bindTarget">What the reward is for, where its name depends on it.</param>
    /// <param name="player">Who is given it.</param>
    public static IReward? Create(InfoReward info, int growthX = -1, int growthY = -1, object? bindTarget = null, IPlayerHoldings? player = null) =>
        For(player, info.clazz switch
        {
            RewardClazz.Part => CreatePart(info),
            RewardClazz.PassPoint => new RewardPassPoint(info.RandomValue()),
            RewardClazz.TopUpPoint => new RewardTopUpPoint(info.amount, info.quality),
            RewardClazz.PlayerPermission => new RewardPlayerPermission(info.name, info.amount),
            RewardClazz.PlayerRenown => new RewardPlayerRenown(info.name, info.amount),
            RewardClazz.CustomUnit => new RewardCustomUnit(info.name),
            _ => Counted(info, growthX >= 0 || growthY >= 0 ? info.GetAmount(growthX, growthY)
                // Where nobody names a point, what only grows goes by the player's level.
                : info is { growth: not null, amount: 0 } ? info.GetAmount((player ?? SignedInPlayer.inst).playerBase.level, 0)
                : info.RandomValue(), bindTarget),
        });

    public static RewardList CreateByBaseList(List<InfoReward> infos, int growthX = -1, int growthY = -1,
        object? bindTarget = null, IPlayerHoldings? player = null) =>
        [.. infos.Select(info => Create(info, growthX, growthY, bindTarget, player)).OfType<IReward>()];

    public static RewardList CreateByArray(InfoReward[]? infos, int growthX = -1, int growthY = -1,
        object? bindTarget = null, IPlayerHoldings? player = null) =>
        CreateByBaseList([.. infos ?? []], growthX, growthY, bindTarget, player);

    /// <summary>Null for kinds that no reward has.</summary>
    public static IReward? CreateFromAmountChange(AmountChange ac, IPlayerHoldings? player = null) => For(player, ac.clazz switch
    {
        AmountClazz.Account => Account(ac.name, ac.amount, -1),
        AmountClazz.Blueprint => new RewardBlueprint(ac.name, ac.amount),
        AmountClazz.PlayerItem => new RewardPlayerItem(ac.name, ac.amount),
        AmountClazz.ScPlayerItem => new RewardScPlayerItem(ac.name, ac.amount),
        _ => null,
    });

    private static RewardBase? Counted(InfoReward info, int amount, object? bindTarget)
    {
        switch (info.clazz)
        {
            case RewardClazz.Account:
                return Account(info.name, amount, info.quality);
            case RewardClazz.Blueprint:
                return new RewardBlueprint(info.name, amount, info.quality);
            case RewardClazz.PlayerBaseExp:
                return new RewardPlayerBaseExp(amount);
            case RewardClazz.PlayerItem:
                return new RewardPlayerItem().InitBind(info.name, amount, bindTarget);
            case RewardClazz.ScPlayerItem:
                return new RewardScPlayerItem(info.name, amount, info.quality);
            case RewardClazz.PlayerCollection:
                return new RewardPlayerCollection().InitBind(info.name, amount, bindTarget);
            default:
                return Fail($"RewardFactory: unknown info type: {info.clazz}:{info.name}");
        }
    }

    private static RewardBase? CreatePart(InfoReward info) => info.partMode switch
    {
        RewardPartMode.Random => new RewardPart().Init_Random(info.quality, info.name, ConfigCLevel.GetRandom_HighReward(), info.partSub, info.partStar),
        RewardPartMode.Fix or RewardPartMode._Error => new RewardPart().Init_Fix(info.name, info.partStar),
        RewardPartMode.Data when info.partData is null => Fail("RewardFactory.CreateFromQuest: part采用Data类型但未配置PartData"),
        RewardPartMode.Data => new RewardPart().Init_Data(info.partData),
        RewardPartMode.Template when info.partTemplate == "" => Fail("RewardFactory.CreateFromQuest: part采用Template类型但未配置partTemplate"),
        RewardPartMode.Template => new RewardPart().Init_Template(info.partTemplate),
        _ => Fail("IReward.Create 暂不支持此模式:" + info.partMode),
    };

    private static RewardAccount? Account(string name, int amount, int quality) =>
        AccountGoods.Knows(name, out var type) ? new RewardAccount(type, amount, quality) : null;

    private static RewardBase? For(IPlayerHoldings? player, RewardBase? reward)
    {
        if (reward is not null && player is not null)
            reward.player = player;
        return reward;
    }

    private static RewardBase? Fail(string why)
    {
        VaelLog.Error(why);
        return null;
    }
}
