/// <summary>One kind of things that players are given and pay: what they are called and how they look, how much a player has of them and can have.</summary>
public abstract class GoodsKind
{
    protected const string CommonIcons = "GUI/CommonIcon";

    private static readonly Dictionary<RewardClazz, GoodsKind> _kinds = new()
    {
        [RewardClazz.Account] = new AccountGoods(),
        [RewardClazz.Blueprint] = new BlueprintGoods(),
        [RewardClazz.PlayerItem] = new ItemGoods(player => player.items),
        [RewardClazz.ScPlayerItem] = new ItemGoods(player => player.scItems),
        [RewardClazz.PlayerCollection] = new CollectionGoods(),
        [RewardClazz.PlayerPermission] = new PermissionGoods(),
        [RewardClazz.PlayerRenown] = new RenownGoods(),
        [RewardClazz.PlayerBaseExp] = new BaseExpGoods(),
        [RewardClazz.PassPoint] = new PassPointGoods(),
        [RewardClazz.TopUpPoint] = new TopUpPointGoods(),
        [RewardClazz.Inventory] = new InventoryGoods(),
        [RewardClazz.Part] = new PartGoods(),
        [RewardClazz.CustomUnit] = new CustomUnitGoods(),
    };

    private static readonly GoodsKind _unknown = new UnknownGoods();

    public static Sprite? unknownIcon => TableIcons.First(CommonIcons);

    public static GoodsKind Of(RewardClazz clazz) => _kinds.GetValueOrDefault(clazz, _unknown);

    /// <summary>Whether the tables have such a thing today. What they lack is neither offered nor given, but stays where it is kept: they may have it again.</summary>
    public abstract bool IsValid(string name);

    public virtual string Name(string name) => "";

    /// <summary>For so many of them.</summary>
    public virtual string NameOf(int amount, string name) => Name(name);

    /// <summary>As it stands alone, or below the number of them.</summary>
    public virtual string FullName(int amount, string name) => NameOf(amount, name);

    /// <summary>As messages call it that tell what is missing.</summary>
    public virtual string Called(string name) => Name(name);

    /// <summary>For those who can't pay with it.</summary>
    public virtual string TooFew(string name) => VaelLocalization.FormatScene("Msg", "AmountNoEnough", Called(name));

    /// <summary>What is full when there is no more room for it.</summary>
    public virtual string Store(string name) => Called(name);

    public virtual string Desc(string name) => "";
    public virtual string InlineIcon(string name) => "";

    /// <summary>Beside the amount alone.</summary>
    public virtual string DescInlineIcon(string name) => InlineIcon(name);

    /// <summary>What its frames are called; empty for the plain ones.</summary>
    public virtual string Frame(string name) => "";

    public virtual bool IsInHundredths(string name) => false;
    public virtual bool canBeRenamed => false;

    /// <summary>{0} is the amount, {1} the name.</summary>
    public virtual string amountFormat => VaelLocalization.Get("AmountTextFormat");

    /// <summary>For small cells; empty for the amount alone.</summary>
    public virtual string shortFormat => "";

    public virtual int Balance(IPlayerHoldings player, string name) => 0;

    /// <summary>Why nobody can say how much the player has of this; null when all is well.</summary>
    public virtual string? Fault(IPlayerHoldings player, string name) => null;

    /// <summary>How much more the player can have. Below 0 when he has too much already.</summary>
    public virtual long Room(IPlayerHoldings player, string name) => long.MaxValue;

    // Each writes the change into the request. False when it is refused; then nothing changes.
    public virtual bool Add(IPlayerHoldings player, string name, int amount, JsonNode request) => false;
    public virtual bool Cost(IPlayerHoldings player, string name, int amount, JsonNode request) => false;

    // After a refusal of the server: nothing is written.
    public virtual void UndoAdd(IPlayerHoldings player, string name, int amount) => Cost(player, name, amount, new JsonNode());
    public virtual void UndoCost(IPlayerHoldings player, string name, int amount) => Add(player, name, amount, new JsonNode());

    /// <summary>How many more go into a store that other things share.</summary>
    protected static long InStore(int capacity, float used, float volume)
    {
        // Ten things of 0.1 fill a store of 1, whatever the rounding says.
        const double Tolerance = 0.0001;
        return volume > 0 ? (long)Math.Floor((capacity - used) / volume + Tolerance) : long.MaxValue;
    }
}

/// <summary>Parts: each is one of its own.</summary>
internal sealed class PartGoods : GoodsKind
{
    public override bool IsValid(string name) => PartDefine.Exists(name);
    public override long Room(IPlayerHoldings player, string name) => (long)player.totalPartCapacity - player.parts.count;
}

/// <summary>Whole ships.</summary>
internal sealed class CustomUnitGoods : GoodsKind
{
    public override bool IsValid(string name) => CustomUnitTemplateDefine.GetPlan(name) is not null;
    public override long Room(IPlayerHoldings player, string name) => (long)player.totalCustomUnitCapacity - player.customUnits.count;
}

/// <summary>What nobody is given or pays.</summary>
internal sealed class UnknownGoods : GoodsKind
{
    public override bool IsValid(string name) => false;
}
