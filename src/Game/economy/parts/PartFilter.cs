/// <summary>Finds parts of a player: each condition that is set must hold.</summary>
public partial class PartFilter
{
    private readonly List<DataPart> _found = [];

    public IPlayerHoldings player = SignedInPlayer.inst;

    /// <summary>The conditions that count.</summary>
    public PartFilterType type;

    public PartSub[] partSub = [];
    public string[] partSub2 = [], partCategoryMain = [];
    public SlotLayer slotLayer = SlotLayer.MainFrame;
    public bool onlyNoInstalled = true;
    public string name = "";

    /// <summary>"Resolve", "Sell", "StarUp" or "Recast".</summary>
    public string operEnable = "";

    public bool isLock, isHalfLock;
    public int[] quality = [];
    public int starMin, starMax, levelMin, levelMax;

    /// <summary>Parts that are taken already; these are always left out.</summary>
    public ConsumeLock? consumeLock;

    public bool noFilter => type == PartFilterType.None;

    /// <summary>The best ones first, after those that the player locked. The next call fills the same list.</summary>
    public List<DataPart> Get()
    {
        _found.Clear();
        foreach (var part in player.parts.all.Values)
            if (Fits(part) && (!Asks(PartFilterType.OperEnable) || Allows(part)))
                _found.Add(part);
        _found.Sort(Compare);
        return _found;
    }

    /// <summary>Whether there is one, whatever may be done with it.</summary>
    public bool Has()
    {
        foreach (var part in player.parts.all.Values)
            if (Fits(part))
                return true;
        return false;
    }

    public PartFilter Copy() => new()
    {
        player = player, type = type, partSub = [.. partSub], partSub2 = [.. partSub2], partCategoryMain = [.. partCategoryMain], slotLayer = slotLayer,
        onlyNoInstalled = onlyNoInstalled, name = name, operEnable = operEnable, isLock = isLock, isHalfLock = isHalfLock, quality = [.. quality],
        starMin = starMin, starMax = starMax, levelMin = levelMin, levelMax = levelMax, consumeLock = consumeLock?.Copy(),
    };

    private bool Asks(PartFilterType condition) => (type & condition) != 0;

    private bool Fits(DataPart part) => consumeLock?.ContainsPart(part.id) != true
        && (!Asks(PartFilterType.OnlyNoInstall) || !onlyNoInstalled || part.installOn <= 0)
        && (!Asks(PartFilterType.Name) || part.name == name)
        && (!Asks(PartFilterType.Quality) || quality.Contains(part.quality))
        && (!Asks(PartFilterType.PartSub) || partSub.Contains(part.sub))
        && (!Asks(PartFilterType.PartSub2) || partSub2.Contains(PartDefine.GetSub2(part.name)))
        && (!Asks(PartFilterType.PartCategoryMain) || partCategoryMain.Contains(PartDefine.GetPositionCategory(part.name)))
        && (!Asks(PartFilterType.SlotLayer) || SlotLayerHelper.IsInLayer(slotLayer, part.sub))
        && (!Asks(PartFilterType.LockFlag) || part.isLock == isLock)
        && (!Asks(PartFilterType.Level) || part.level >= levelMin && part.level <= levelMax)
        && (!Asks(PartFilterType.Star) || part.star >= starMin && part.star <= starMax);

    private bool Allows(DataPart part)
    {
        var allowed = ConfigPartQuality.Get_TypeOperEnable(part.type, part.sub, part.quality);
        return operEnable switch
        {
            "Resolve" => allowed.resolve,
            "Sell" => allowed.sell,
            "StarUp" => allowed.starUp,
            "Recast" => PartRecast.IsPossible(part),
            _ => true,
        };
    }

    private static int Compare(DataPart a, DataPart b)
    {
        var order = b.lockGroupOrder.CompareTo(a.lockGroupOrder);
        if (order == 0)
            order = b.star.CompareTo(a.star);
        if (order == 0)
            order = PartQuality.sort[b.quality].CompareTo(PartQuality.sort[a.quality]);
        if (order == 0)
            order = a.sub.CompareTo(b.sub);
        if (order == 0)
            order = b.genericScore.CompareTo(a.genericScore);
        if (order == 0)
            order = string.Compare(a.name, b.name, StringComparison.CurrentCulture);
        return order == 0 ? b.level.CompareTo(a.level) : order;
    }
}

[Flags]
public enum PartFilterType
{
    None = 0,
    PartSub = 2,
    PartSub2 = 4,
    SlotLayer = 16,
    Quality = 32,
    Name = 64,
    OnlyNoInstall = 128,
    OperEnable = 256,
    LockFlag = 512,
    Star = 1024,
    Level = 2048,
    PartCategoryMain = 4096,
}
