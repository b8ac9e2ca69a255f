// What comes out of chests.
public static partial class RewardFactory
{
    private const int MoneyStep = 100;

    /// <summary>Draws what one item of a chest gives. Null when its table is wrong.</summary>
    public static IReward? CreateFromChest(ConfigChestItem chestConfigItem, int cLevel, IPlayerHoldings? player = null)
    {
        if (chestConfigItem.pool is { } pool)
            return Pick(pool) is { } picked ? Create(picked, player: player) : null;

        player ??= SignedInPlayer.inst;
        var item = chestConfigItem;
        var (type, name) = item.type.Split('.', 2) is [var first, var rest] ? (first, rest) : (item.type, "");
        return type switch
        {
            "Reward" => item.reward is null ? Fail("RewardFactory: use Reward but no Reward-Node found: " + item.type) : Create(item.reward, player: player),
            "PlayerCollection" => For(player, (RewardBase?)ConfigPlayerCollectionRandom.CreateRandom(name, item.subclass, item.RandomValue())),
            _ => For(player, Draw(item, type, name, cLevel, player)),
        };
    }

    private static RewardBase? Draw(ConfigChestItem item, string type, string name, int cLevel, IPlayerHoldings player)
    {
        switch (type)
        {
            case "Blueprint":
                var amount = item.RandomValue();
                return new RewardBlueprint().InitRandom(item.rarity,
                    amount >= 1 ? amount : ConfigBlueprintRandom.RandomGet_RewardCount(item.quality, cLevel), item.quality);
            case "Part":
                return DrawPart(item, cLevel, player);
            case "PlayerItem" when InfoPlayerItem.Get(name) is not { isSc: true }:
                return new RewardPlayerItem(name, item.RandomValue());
            case "PlayerItem" or "ScPlayerItem":
                return new RewardScPlayerItem(name, item.RandomValue());
            case "PlayerRenown":
                return new RewardPlayerRenown(name, item.RandomValue());
            case "Money":
            case "Account" when name == "Money":
                var money = new RewardAccount();
                money.InitMoney(item.quality, item.RandomValue(MoneyStep) + (int)(item.addition * player.playerBase.level));
                return money;
            case "Bill":
            case "Account" when name == "Bill":
                return new RewardAccount(AccountType.Bill, item.RandomValue(), item.quality);
            default:
                return Fail("RewardFactory: unknown chest type: " + item.type);
        }
    }

    /// <summary>The kinds of parts that an item of a chest may give, and whether they get their quality only then.</summary>
    public static (PartSub[] subs, bool isRandom) PartsOf(ConfigChestItem item)
    {
        var subs = SubsOf(item.partSub);
        return (subs, item.partGen == "Random" || item.partGen != "Fix" && PartTypeHelper.CheckIsRandomGen(item.quality, subs));
    }

    private static RewardPart DrawPart(ConfigChestItem item, int cLevel, IPlayerHoldings player)
    {
        var (subs, isRandom) = PartsOf(item);
        var name = isRandom
            ? PartCreate.Pick_Random(item.quality, cLevel, 0, subs, item.simMode, player)
            : PartCreate.Pick_Fix(item.quality, cLevel, 0, subs, item.simMode, player);
        // What stands in for a part that does not exist is at least as good.
        return isRandom || PartDefine.IsRandomDefine(name) ? new RewardPart().Init_Random(item.quality, name, cLevel) : new RewardPart().Init_Fix(name);
    }

    /// <summary>"WeaponHeavy|WeaponLight" are these two, with "!" in front all others.</summary>
    private static PartSub[] SubsOf(string text)
    {
        if (text == "")
            return PartTypeHelper.NormalPartSubs;
        PartSub[] subs = [.. text.TrimStart('!').Split('|').Select(sub => Enum.TryParse<PartSub>(sub, out var known) ? known : PartSub._Error)];
        return text[0] == '!' ? PartTypeHelper.Not(subs) : subs;
    }

    private static InfoReward? Pick(ConfigChestPool pool)
    {
        if (pool.rewards.Length == 0)
        {
            VaelLog.Error("RewardFactory.CreateFromChest extraPool.rewards not found.");
            return null;
        }

        if (pool.param.Length == 0)
            return pool.rewards[VaelRandom.RangeInt(0, pool.rewards.Length)];

        if (pool.param.Length != pool.rewards.Length)
        {
            VaelLog.Error("RewardFactory.CreateFromChest extraPool.weights.Length != infoRewards.Length.");
            return null;
        }

        var draw = new VaelWeightEvent<InfoReward>();
        foreach (var (i, reward) in pool.rewards.Index())
            draw.AddEvent(reward, pool.param[i].GetFloat("prob", 1));
        return draw.Get();
    }
}
