// What comes out of chests.
public static partial class RewardFactory
{
    private const int MoneyStep = 100;

    /// <summary>What an item of a chest can be. Behind a "." stands the name of the thing.</summary>
    private static readonly Dictionary<string, Func<ChestDraw, IReward?>> _chestGifts = new()
    {
        ["Part"] = draw => DrawPart(draw.item, draw.cLevel, draw.player),
        ["Blueprint"] = draw => DrawBlueprint(draw.item, draw.cLevel),
        ["Money"] = DrawMoney,
        ["Account.Money"] = DrawMoney,
        ["Bill"] = DrawBill,
        ["Account.Bill"] = DrawBill,
        ["Reward"] = draw => draw.item.reward is { } reward
            ? Create(reward, player: draw.player)
            : Fail("RewardFactory: use Reward but no Reward-Node found: " + draw.item.type),
        ["PlayerItem."] = draw => InfoPlayerItem.Get(draw.name) is { isSc: true }
            ? new RewardScPlayerItem(draw.name, draw.item.RandomValue())
            : new RewardPlayerItem(draw.name, draw.item.RandomValue()),
        ["ScPlayerItem."] = draw => new RewardScPlayerItem(draw.name, draw.item.RandomValue()),
        ["PlayerCollection."] = draw => ConfigPlayerCollectionRandom.CreateRandom(draw.name, draw.item.subclass, draw.item.RandomValue()),
        ["PlayerRenown."] = draw => new RewardPlayerRenown(draw.name, draw.item.RandomValue()),
    };

    public static IEnumerable<string> chestTypes => _chestGifts.Keys;

    /// <summary>Draws what one item of a chest gives. Null when its table is wrong.</summary>
    public static IReward? CreateFromChest(ConfigChestItem chestConfigItem, int cLevel, IPlayerHoldings? player = null)
    {
        if (chestConfigItem.pool is { } pool)
            return Pick(pool) is { } picked ? Create(picked, player: player) : null;

        player ??= SignedInPlayer.inst;
        return IsChestType(chestConfigItem.type, out var kind, out var name)
            ? For(player, (RewardBase?)_chestGifts[kind](new ChestDraw(chestConfigItem, name, cLevel, player)))
            : Fail("RewardFactory: unknown chest type: " + chestConfigItem.type);
    }

    public static bool IsChestType(string type, out string kind, out string name)
    {
        var end = _chestGifts.ContainsKey(type) ? type.Length : type.IndexOf('.') + 1;
        (kind, name) = (type[..end], type[end..]);
        return _chestGifts.ContainsKey(kind) && kind.EndsWith('.') == (name != "");
    }

    private static RewardBlueprint DrawBlueprint(ConfigChestItem item, int cLevel)
    {
        var amount = item.RandomValue();
        return new RewardBlueprint().InitRandom(item.rarity,
            amount >= 1 ? amount : ConfigBlueprintRandom.RandomGet_RewardCount(item.quality, cLevel), item.quality);
    }

    private static RewardAccount DrawMoney(ChestDraw draw)
    {
        var money = new RewardAccount();
        money.InitMoney(draw.item.quality, draw.item.RandomValue(MoneyStep) + (int)(draw.item.addition * draw.player.playerBase.level));
        return money;
    }

    private static RewardAccount DrawBill(ChestDraw draw) => new(AccountType.Bill, draw.item.RandomValue(), draw.item.quality);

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

    private readonly record struct ChestDraw(ConfigChestItem item, string name, int cLevel, IPlayerHoldings player);
}
