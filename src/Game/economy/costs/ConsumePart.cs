/// <summary>One of the player's parts, which he chooses among all that will do.</summary>
public partial class ConsumePart : ConsumeBase
{
    private ConsumeLock? _lock;

    // As it was paid, for the way back.
    private DataPart? _paid;
    private int _paidId;

    /// <summary>Finds the parts that will do.</summary>
    public PartFilter? partFilter;

    /// <summary>The kind that a cost without a name asks for; <see cref="PartSub._Error"/> for any.</summary>
    public PartSub subType;

    /// <summary>At least.</summary>
    public int star { get; private set; } = -1;

    public DataPart? picked { get; private set; }

    public override RewardClazz clazz => RewardClazz.Part;
    public override bool isNeedPick => true;
    public override bool isPicked => picked is not null;
    public override bool hasPickable => partFilter?.Has() == true;

    /// <param name="bindTarget">The part that the operation works on: costs may ask for its like.</param>
    /// <param name="consumeLock">Shared by all costs of the operation.</param>
    public ConsumePart Init(InfoConsume infoConsume, DataPart? bindTarget = null, ConsumeLock? consumeLock = null)
    {
        name = infoConsume.name;
        quality = infoConsume.quality;
        subType = infoConsume.partSub;
        star = Math.Max(0, infoConsume.partStar);
        if (bindTarget is not null)
            Bind(infoConsume, bindTarget);
        if (quality < 0)
            quality = name == "" ? 0 : PartDefine.GetQuality(name, out _);

        amount = 1;
        _lock = consumeLock;
        _GenInfo();
        partFilter = CreateFilter();
        return this;
    }

    /// <summary>Whether a part will do. A quality below 0 means any.</summary>
    public bool CheckType(DataPart dataPart) => (quality < 0 || dataPart.quality == quality)
        && (name != "" ? dataPart.name == name : subType == PartSub._Error || dataPart.sub == subType);

    public override void Pick(object? data)
    {
        if (data is not DataPart part || !CheckType(part))
        {
            VaelLog.Warning("ConsumePart.Pick: pick with error type");
            return;
        }

        Unpick();
        _lock?.AddParts(part.id);
        picked = part;
        _GenInfo();
    }

    public override void Unpick()
    {
        if (picked is not null)
            _lock?.RemovePart(picked.id);
        Reset();
    }

    public override void Reset()
    {
        picked = null;
        _GenInfo();
    }

    public override bool AS_ApplyCost(JsonNode data, string costType)
    {
        if (picked is null)
        {
            VaelLog.Error("ConsumePart.AS_ApplyCost: no pick");
            return false;
        }

        var (part, id) = (picked, picked.id);
        if (!player.parts.AS_Cost(part, data, costType))
            return false;
        DataChange.OnUndo(() => (picked, _paid) = (part, null));
        picked = null;
        _paid = part;
        _paidId = id;
        return true;
    }

    public override void ASRollback()
    {
        if (_paid is not null)
            player.parts.ASRollback_Cost(_paid, _paidId);
        _paid = null;
    }

    /// <summary>The copy has nothing to choose from until it is bound to an operation.</summary>
    public override IConsume Copy()
    {
        var copy = new ConsumePart { player = player, star = star, name = name, quality = quality, amount = amount, subType = subType };
        copy._GenInfo();
        return copy;
    }

    private PartFilter CreateFilter()
    {
        var filter = new PartFilter { player = player }.SetOnlyNoInstall(true).SetUserFlagLock(false, false).SetStar(star).SetQuality(quality).SetLock(_lock);
        return name != "" ? filter.SetName(name) : filter.SetPartSub(subType);
    }
}
