/// <summary>What a player was promised and has not taken yet: the reward of a battle, the contents of a chest.</summary>
internal sealed class OpenOffers
{
    public int lastId;
    public List<Offer> offers = [];

    public Offer Add(string kind, string name, IEnumerable<RewardRecord> rewards)
    {
        var offer = new Offer { id = ++lastId, kind = kind, name = name, rewards = [.. rewards] };
        offers.Add(offer);
        return offer;
    }

    /// <summary>What was paid for is to be given, taken or not. A battle pays only when it is won, so its offer stays.</summary>
    public List<RewardRecord> TakeOwed()
    {
        List<RewardRecord> owed = [.. offers.Where(offer => !offer.isBattle).SelectMany(offer => offer.rewards)];
        offers.RemoveAll(offer => !offer.isBattle);
        return owed;
    }
}

internal sealed class Offer
{
    /// <summary>The kind of a battle that somebody called for.</summary>
    public const string Signal = "SignalBattle";

    public const string Arena = "ArenaBattle";

    public int id;
    public string kind = "", name = "";
    public List<RewardRecord> rewards = [];

    /// <summary>What the ships of a battle have aboard, the finest chest first.</summary>
    public List<Wreck> wrecks = [];

    public bool isBattle => kind is "Mission" or Signal or Arena;
}

/// <summary>A kind of ship that leaves something when it sinks.</summary>
internal sealed class Wreck
{
    public string ship = "";
    public RewardRecord? chest, blueprints;
}
