/// <summary>Makes costs of what tables and servers say.</summary>
public static class ConsumeFactory
{
    /// <summary>Null for what cannot be paid.</summary>
    /// <param name="growthX">With y the point at which growing amounts are read, such as a part's stars.</param>
    /// <param name="bindTarget">What the operation works on, for costs that depend on it.</param>
    /// <param name="player">Who pays.</param>
    public static IConsume? Create(InfoConsume info, int growthX = 0, int growthY = 0, object? bindTarget = null, ConsumeLock? consumeLock = null,
        IPlayerHoldings? player = null)
    {
        var cost = info.clazz == RewardClazz.Part
            ? new ConsumePart { player = player ?? SignedInPlayer.inst }.Init(info, bindTarget as DataPart, consumeLock)
            : Create(info.clazz, info.name, info.GetAmount(growthX, growthY), info.quality, bindTarget);
        return For(player, cost);
    }

    /// <summary>Null for a text that makes no sense, and for parts.</summary>
    public static IConsume? CreateFromJson(JsonNode data, int growthX = 0, int growthY = 0, object? bindTarget = null, ConsumeLock? consumeLock = null,
        IPlayerHoldings? player = null)
    {
        try
        {
            var clazz = VaelStrReader.ReadEnum(data.NeedText("c"), RewardClazz._Error);
            if (clazz == RewardClazz.Part)
            {
                VaelLog.Error("ConsumeFactory: PlayerPart todo");
                return null;
            }

            return For(player, Create(clazz, data.NeedText("n"), data.NeedInt("a"), data.NeedInt("q"), bindTarget));
        }
        catch (FormatException e)
        {
            VaelLog.Error($"ConsumeFactory.CreateFromJson Fail: {e.Message}\n{data}");
            return null;
        }
    }

    public static ConsumeList Create(List<InfoConsume> infos, int growthX = 0, int growthY = 0, object? bindTarget = null, ConsumeLock? consumeLock = null,
        IPlayerHoldings? player = null) => All(infos, growthX, growthY, bindTarget, consumeLock, player);

    /// <param name="conditionFilterFunc">Says which costs are due.</param>
    public static ConsumeList CreateByBaseList(List<InfoConsume> infos, int growthX, int growthY, object? bindTarget, ConsumeLock? consumeLock,
        Func<InfoConsume, bool> conditionFilterFunc, IPlayerHoldings? player = null) =>
        All(infos.Where(conditionFilterFunc), growthX, growthY, bindTarget, consumeLock, player);

    public static ConsumeList CreateByArray(InfoConsume[] infos, int growthX = 0, int growthY = 0, object? bindTarget = null, ConsumeLock? consumeLock = null,
        IPlayerHoldings? player = null) => All(infos, growthX, growthY, bindTarget, consumeLock, player);

    /// <inheritdoc cref="CreateByBaseList"/>
    public static ConsumeList CreateByArray(InfoConsume[] infos, int growthX, int growthY, object? bindTarget, ConsumeLock? consumeLock,
        Func<InfoConsume, bool> conditionFilterFunc, IPlayerHoldings? player = null) =>
        All(infos.Where(conditionFilterFunc), growthX, growthY, bindTarget, consumeLock, player);

    private static ConsumeList All(IEnumerable<InfoConsume> infos, int growthX, int growthY,
        object? bindTarget, ConsumeLock? consumeLock, IPlayerHoldings? player)
    {
        var costs = new ConsumeList();
        foreach (var info in infos)
            if (Create(info, growthX, growthY, bindTarget, consumeLock, player) is { } cost)
            {
                if (cost.amount >= 1 || !RewardClazzHelper.IsAmountType(cost.clazz))
                    costs.Add(cost);
                else
                    VaelLog.Info2("ConsumeList.Create: a reward's amount <= 0, skip it. maybe it's a configure error");
            }

        return costs;
    }

    private static ConsumeBase? For(IPlayerHoldings? player, ConsumeBase? cost)
    {
        if (cost is not null && player is not null)
            cost.player = player;
        return cost;
    }

    private static ConsumeBase? Create(RewardClazz clazz, string name, int amount, int quality, object? bindTarget)
    {
        switch (clazz)
        {
            case RewardClazz.Account when AccountGoods.Knows(name, out var currency):
                return new ConsumeAccount(currency, amount, quality);
            case RewardClazz.Account:
                return null;
            case RewardClazz.Blueprint:
                return new ConsumeBlueprint(name, amount, quality, bindTarget as string ?? "");
            case RewardClazz.PlayerItem:
                return new ConsumePlayerItem().InitBind(name, amount, bindTarget);
            case RewardClazz.ScPlayerItem:
                return new ConsumeScPlayerItem(name, amount, quality);
            case RewardClazz.PlayerCollection:
                return new ConsumePlayerCollection().InitBind(name, amount, bindTarget);
            case RewardClazz.PlayerPermission:
                return new ConsumePlayerPermission(name, amount);
            default:
                VaelLog.Error(clazz == RewardClazz.PlayerRenown
                    ? "ConsumeFactory: PlayerRenown todo"
                    : $"ConsumeFactory: unknown info type: {clazz}:{name}");
                return null;
        }
    }
}
