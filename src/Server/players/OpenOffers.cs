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

    /// <summary>Ends all of them. A battle that was not won pays nothing; what was bought is still to be given.</summary>
    public List<RewardRecord> Close()
    {
        List<RewardRecord> owed = [.. offers.Where(offer => offer.kind != "Mission").SelectMany(offer => offer.rewards)];
        offers.Clear();
        return owed;
    }
}

internal sealed class Offer
{
    public int id;
    public string kind = "", name = "";
    public List<RewardRecord> rewards = [];
}
