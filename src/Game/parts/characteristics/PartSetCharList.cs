/// <summary>Which parts of a ship belong together. Enough of them bring something for all.</summary>
public class PartSetCharList
{
    private readonly Dictionary<string, PartSetChar> _sets = [];

    public void Add(string partSetName, string partName, int quality, int star)
    {
        if (!_sets.TryGetValue(partSetName, out var set))
        {
            if (InfoPartSet.Get(partSetName) is not { } info)
                return;
            _sets.Add(partSetName, set = new PartSetChar(info, quality));
        }
        set.Add(partName, star);
    }

    /// <summary>Null when the ship has no part of it.</summary>
    public PartSetChar? Get(string partSetName) => _sets.GetValueOrDefault(partSetName);

    public void Clear() => _sets.Clear();

    /// <summary>Some bonuses are for the parts of the set alone, some for every part that can use them.</summary>
    public void Give(Part part)
    {
        if (_sets.TryGetValue(part.partSetName, out var own))
            own.Give(part, CharScope.Self);
        foreach (var set in _sets.Values)
            set.Give(part, CharScope.Global);
    }
}

/// <summary>One set, as far as a ship has it.</summary>
public class PartSetChar(InfoPartSet info, int quality) : ICharProvider
{
    /// <summary>The most stars of each part. Two of the same count once.</summary>
    private readonly Dictionary<string, int> _stars = [];

    public int totalStar => _stars.Values.Sum();

    public void Add(string partName, int star) => _stars[partName] = Math.Max(star, _stars.GetValueOrDefault(partName));

    public void Give(Part part, CharScope scope)
    {
        foreach (var gift in info.charList.Where(c => c.scope == scope && _stars.Count >= c.count))
            if (Make(gift) is var bonus && part.CanUse(bonus))
                part.charList.Add(bonus);
    }

    /// <summary>All that the set can give, also what it lacks parts for.</summary>
    public void ToInfoText(Part part, PartShowContentCollector collector)
    {
        var title = $"{GetCharProviderNameText()} {_stars.Count}/{Math.Max(info.totalCount, info.partNameList.Length)}";
        if (_stars.Count > 1 && totalStar > 0)
            title += " " + VaelLocalization.Format("CharRemark", "PartSetTotalStar", totalStar);
        var block = new CharInfoBlock($"PartSet.{info.name}", quality, quality) { partSet = new PartSetState(title, []) };
        foreach (var gift in info.charList)
        {
            var bonus = Make(gift);
            block.chars.Add(bonus);
            block.partSet.gifts.Add((gift.count, _stars.Count >= gift.count, part.CanUse(bonus)));
        }
        collector.charList.Add(block);
    }

    private Characteristic Make(PartSetCountChar gift) => new(this, gift.name, gift.value, gift.scope, $"PartSet.{info.name}", quality, gift.target, -1);

    public int GetLevel() => totalStar + 1;
    public int GetStar() => 0;
    public int GetPotential() => 0;
    public int GetQuality() => 0;
    public string GetCharProviderNameText() => VaelLocalization.FormatCore("CharRemark", "PartSet", VaelLocalization.GetCore("PartSet", info.name));
}
