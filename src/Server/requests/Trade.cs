using Thing = (RewardClazz clazz, string name);

/// <summary>
/// What changes hands with a request. The game says what it pays and takes,
/// and the rule of the request says what is right: in the end both must agree.
/// </summary>
internal sealed class Trade
{
    // The records that pay and those that give, for the marks of requests.
    public const string Costs = "accountCosts blueprintCosts playerItemCosts scPlayerItemCosts playerCollectionCosts playerPermissionCosts partCosts";
    public const string Rewards = "accountAdds blueprintAdds playerItemAdds scPlayerItemAdds playerCollectionAdds playerPermissionAdds playerRenownAdds "
        + "playerBaseExpAdd passPointAdd partAdds customUnitAdds";

    // The game decides how much room its player has. Only a broken one comes so far.
    private const int MostParts = 5000, MostShips = 100;

    private readonly PlayerRecords _lists;

    // What the game says.
    private readonly Dictionary<Thing, long> _paid = [], _taken = [];

    // What the rules say.
    private readonly Dictionary<Thing, long> _due = [], _given = [];

    // Single pieces that no rule has explained yet.
    private readonly List<DataPart> _paidParts, _takenParts;
    private readonly Queue<DataCustomUnit> _takenShips;

    private Trade(PlayerRecords lists, JsonNode body)
    {
        _lists = lists;
        Read(body, "Costs", _paid);
        Read(body, "Adds", _taken);
        foreach (var record in body.All("playerRenownAdds"))
            Request.Need(_taken.TryAdd((RewardClazz.PlayerRenown, record.Word("name")), record.Whole("amount", least: 1)));
        foreach (var record in body.All("playerPermissionAdds"))
            Request.Need(_taken.TryAdd((RewardClazz.PlayerPermission, record.Word("name")), record.Whole("amount", least: 1)));
        if (body["playerBaseExpAdd"] is { } experience)
            _taken.Add((RewardClazz.PlayerBaseExp, ""), experience.Whole("expAdd", least: 1));
        if (body["passPointAdd"] is { } points)
            _taken.Add((RewardClazz.PassPoint, ""), points.Whole("pointAdd", least: 1));

        _paidParts = [.. body.All("partCosts").Select(record => Known(lists.parts.all.GetValueOrDefault(record.Whole("id"))))];
        _takenParts = [.. body.All("partAdds").Select(record => new DataPart(record))];
        _takenShips = new(body.All("customUnitAdds").Select(record => new DataCustomUnit(lists.parts, record)));
        Request.Need(_paidParts.Distinct().Count() == _paidParts.Count && _takenShips.All(ship => ship.skin == ""));
        NeedShips([.. body.All("customUnitCosts").Select(record => record.Whole("id"))]);
        Request.Need(_takenParts.Count == 0 || lists.parts.all.Count + _takenParts.Count <= MostParts);
        Request.Need(_takenShips.Count == 0 || lists.customUnits.all.Count + _takenShips.Count <= MostShips);
    }

    public static Trade Of(PlayerRecords lists, JsonNode body)
    {
        try
        {
            return new Trade(lists, body);
        }
        catch (FormatException)
        {
            throw new Refusal(RspCodeBasic.ClientError);
        }
    }

    /// <summary>The parts that the player gives away, for the rule that knows what they are for.</summary>
    public IReadOnlyList<DataPart> TakePaidParts()
    {
        DataPart[] parts = [.. _paidParts];
        _paidParts.Clear();
        return parts;
    }

    /// <summary>The rule demands this price.</summary>
    public void Price(RewardClazz clazz, string name, long amount) => Add(_due, (clazz, name), amount);

    public void Price(IConsume cost)
    {
        if (cost is ConsumePart kind)
            Request.Need(_paidParts.Find(part => kind.CheckType(part) && part.star >= kind.star && !part.isLock) is { } paid && _paidParts.Remove(paid));
        else if (cost.clazz == RewardClazz.PlayerPermission)
            Request.Need(_lists.permissions[cost.name] >= cost.amount);
        else
            Price(cost.clazz, cost.name, cost.amount);
    }

    public void Price(long money) => Price(RewardClazz.Account, "Money", money);

    /// <param name="unit">Whose blueprints they are, where the table leaves it open.</param>
    public void Price(AmountChange price, string unit = "") =>
        Price(Enum.Parse<RewardClazz>($"{price.clazz}"), price.name != "" ? price.name : unit, price.amount);

    /// <summary>The rule gives this.</summary>
    public void Reward(RewardClazz clazz, string name, long amount)
    {
        // Of a permission the highest level counts, of all else the sum.
        if (clazz == RewardClazz.PlayerPermission)
            _given[(clazz, name)] = Math.Max(amount, _given.GetValueOrDefault((clazz, name)));
        else
            Add(_given, (clazz, name), amount);
    }

    public void Reward(long money) => Reward(RewardClazz.Account, "Money", money);

    public void Reward(IEnumerable<IReward> rewards) => Reward(RewardRecord.Of(rewards));

    public void Reward(IEnumerable<RewardRecord> rewards)
    {
        foreach (var reward in rewards.Where(reward => reward.isValid))
            if (reward.clazz == RewardClazz.CustomUnit)
                RewardShip(reward.n);
            else if (reward.pd is { } part)
                RewardPart(part.IsLike);
            else
                Reward(reward.clazz, reward.clazz is RewardClazz.PlayerBaseExp or RewardClazz.PassPoint ? "" : reward.n, reward.a);
    }

    /// <summary>The rule gives a ship as the template has it, with all its parts that exist.</summary>
    private void RewardShip(string template)
    {
        var places = CustomUnitTemplateDefine.GetPlan(template)!.places.Where(place => PartDefine.Exists(place.partName)).ToLookup(place => place.isRoot);
        Request.Need(_takenShips.TryDequeue(out var ship));
        Request.Need(ship!.slots.Select(slot => slot.name).SequenceEqual(places[false].Select(place => place.slotName)));
        foreach (var (place, id) in places[true].Concat(places[false]).Zip([ship.rootId, .. ship.slots.Select(slot => slot.id)]))
            TakePart(part => part.id == id && IsAsPlanned(part, place));
    }

    /// <summary>A hull comes with a ship around it.</summary>
    private void RewardPart(Predicate<DataPart> isRight)
    {
        var part = TakePart(isRight);
        if (PartDefine.GetType(part.name) == PartType.MainFrame)
            Request.Need(_takenShips.TryDequeue(out var ship) && ship.rootId == part.id && ship.slots.Count == 0);
    }

    private DataPart TakePart(Predicate<DataPart> isRight)
    {
        var at = _takenParts.FindIndex(isRight);
        Request.Need(at >= 0);
        var part = _takenParts[at];
        _takenParts.RemoveAt(at);
        return part;
    }

    /// <summary>Refuses unless the game pays and takes what the rules say. What was too much for a full store may be missing.</summary>
    public void Close()
    {
        Request.Need(_paidParts.Count == 0 && _takenParts.Count == 0 && _takenShips.Count == 0);
        Request.Need(_paid.Keys.Union(_due.Keys).All(thing => _paid.GetValueOrDefault(thing) == _due.GetValueOrDefault(thing)));
        foreach (var thing in _taken.Keys.Union(_given.Keys))
        {
            var (taken, given) = (_taken.GetValueOrDefault(thing), _given.GetValueOrDefault(thing));
            Request.Need(taken == given || (taken < given && IsFull(thing, given)));
        }
    }

    /// <summary>A hull takes its ship along, but the last ship stays.</summary>
    private void NeedShips(HashSet<int> gone)
    {
        var hulls = _paidParts.Select(part => part.id).ToHashSet();
        Request.Need(_lists.customUnits.all.Values.Where(ship => hulls.Contains(ship.rootId)).Select(ship => ship.id).ToHashSet().SetEquals(gone));
        Request.Need(ShipRequests.CanGo(_lists, gone));
    }

    /// <summary>The game draws the item levels and traits of such parts. No more can be checked than that they are possible.</summary>
    private static bool IsAsPlanned(DataPart part, UnitPlan.Place place)
    {
        if (place.fromTemplate)
            return InfoPartTemplate.CreatePartData(place.name) is { } made && PartRecord.Of(made).IsLike(part);
        if (part.name != place.name || part.level != place.level || part.star != 0)
            return false;
        var quality = PartDefine.GetQuality(place.name, out var isDrawn);
        return isDrawn
            ? part.quality == Math.Clamp(place.quality, 0, ConfigPartRandom.bestQuality) && part.ilvl >= 0 && part.ilvl <= ConfigPartRandom.IlvlMax(part.quality) && HasPossibleTraits(part)
            : part.quality == quality && part is { ilvl: 0, affixStr: "" };
    }

    private static bool HasPossibleTraits(DataPart part)
    {
        part.CalcType();
        return part.affixIds.Count <= ConfigPartQuality.Get_AffixCount(part.sub, part.quality)
            && part.affixIds.TrueForAll(id => InfoAffix.Check(id, part));
    }

    private static T Known<T>(T? found) where T : class => found ?? throw new Refusal(RspCodeBasic.ClientError);

    private static void Add(Dictionary<Thing, long> all, Thing thing, long amount)
    {
        Request.Need(amount >= 0);
        all[thing] = all.GetValueOrDefault(thing) + amount;
    }

    private void Read(JsonNode body, string kind, Dictionary<Thing, long> said)
    {
        foreach (var record in body.All("account" + kind))
            Add(record, RewardClazz.Account, record.Word("type") is { Length: > 0 } type ? char.ToUpperInvariant(type[0]) + type[1..] : "");
        foreach (var record in body.All("blueprint" + kind))
            Add(record, RewardClazz.Blueprint, Known(_lists.units.Get(record.Word("name"))).id == record.Whole("id") ? record.Word("name") : "");
        foreach (var record in body.All("playerItem" + kind))
            Add(record, RewardClazz.PlayerItem, Known(InfoPlayerItem.Get(record.Whole("id"))).name);
        foreach (var record in body.All("scPlayerItem" + kind))
            Add(record, RewardClazz.ScPlayerItem, Known(InfoPlayerItem.ScGet(record.Whole("id"))).name);
        foreach (var record in body.All("playerCollection" + kind))
            Add(record, RewardClazz.PlayerCollection, record.Word("name"));

        void Add(JsonNode record, RewardClazz clazz, string name) => Trade.Add(said, (clazz, name), record.Whole("amount", least: 1));
    }

    /// <summary>
    /// Whether the player cannot take all of it, so that his game leaves it out: the rest of his rewards is his all the same.
    /// The size of a store is known to the game alone.
    /// </summary>
    private bool IsFull(Thing thing, long amount) => thing.clazz switch
    {
        RewardClazz.Account => _lists.account[Enum.Parse<AccountType>(thing.name)] + amount > ConfigMisc._.AccountLimit,
        RewardClazz.Blueprint => _lists.units.Get(thing.name) is not { } unit || unit.blueprint + amount > ConfigMisc._.BlueprintLimit,
        RewardClazz.PlayerItem => InfoPlayerItem.itemDict[thing.name] is var item && (item.storage != "" || _lists.items[thing.name] + amount > item.maxCount),
        RewardClazz.ScPlayerItem => InfoPlayerItem.itemDict[thing.name] is var item && (item.storage != "" || _lists.scItems[thing.name] + amount > item.maxCount),
        RewardClazz.PlayerCollection =>
            InfoPlayerCollection.Get(thing.name) is var item && (item.storage != "" || _lists.collections[thing.name] + amount > item.maxCount),
        RewardClazz.PlayerPermission => _lists.permissions[thing.name] >= amount,
        RewardClazz.PlayerRenown => _lists.renowns.Get(thing.name) is null,
        RewardClazz.PlayerBaseExp => _lists.playerBase.level >= ConfigCommon._.PlayerBaseMaxLevel,
        RewardClazz.TopUpPoint or RewardClazz.Inventory => true,
        _ => false,
    };
}
