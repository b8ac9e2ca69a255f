// Which parts the workshop takes, and what chance gives them there.
public partial class PartRecast
{
    /// <summary>After so many draws there is nothing else to be had.</summary>
    private const int MostDraws = 20;

    /// <summary>A part without affixes that becomes one with them.</summary>
    public static bool CanBeUp(DataPart part) =>
        PartDefine.IsRandomDefine(part.name) && !PartTypeHelper.HasAffix(part.quality) && PartTypeHelper.HasAffix(part.quality + DataPart.RecastUp);

    public static bool IsPossible(DataPart part) =>
        ConfigPartQuality.Get_TypeOperEnable(part.type, part.sub, part.quality).recast && (part.affixIds.Count > 0 || CanBeUp(part));

    /// <summary>What it takes to make a part better: another such part of the player's choice, and a core.</summary>
    public static ConsumeList PriceOfUp(DataPart part)
    {
        var taken = new ConsumeLock();
        taken.AddParts(part.id);
        return
        [
            new ConsumePart().Init(new InfoConsume { clazz = RewardClazz.Part, quality = part.quality, partSub = part.sub, amount = 1 }, null, taken),
            new ConsumePlayerItem(Core, 1),
        ];
    }

    /// <summary>Whether the player could make this part better now.</summary>
    public static bool CanPayUp(DataPart part) =>
        SignedInPlayer.inst.items.GetAmount(Core) > 0 && IsPossible(part) && CanBeUp(part) && PriceOfUp(part).isAllBalanceEnoughOrHasPickable;

    /// <summary>Other affixes for the part, or its first ones. Empty when there are no others.</summary>
    public InfoAffix[] Draw()
    {
        var (weights, counts) = (new float[PartCreate.itemQualityArray.Length], new int[PartCreate.itemQualityArray.Length]);
        foreach (var (quality, isPre) in isUp ? First() : InPlaceOfThePresent())
        {
            var kind = Array.IndexOf(PartCreate.itemQualityArray, quality) + (isPre ? 1 : 0);
            weights[kind] = 1;
            counts[kind]++;
        }

        for (var i = 0; i < MostDraws; i++)
            if (GenerateRandomAffix(weights, counts, counts.Sum()) is var drawn && drawn.Count == counts.Sum()
                && !drawn.TrueForAll(affix => partQ10!.HasAffix(affix.id)))
                return [.. drawn];
        return [];
    }

    /// <summary>Whether chance could have given these.</summary>
    public bool CouldDraw(IReadOnlyCollection<InfoAffix> affixes)
    {
        var kinds = affixes.Select(affix => (affix.quality, affix.isPreAffix)).Order();
        if (!isUp)
            return kinds.SequenceEqual(InPlaceOfThePresent().Order());
        return kinds.Count(kind => kind.isPreAffix) == First().Count(kind => kind.isPre) && kinds.Count() == First().Count()
            && kinds.Last().quality == partQ10!.quality + DataPart.RecastUp;
    }

    /// <summary>As many as the new quality brings. One of them is as good as the part.</summary>
    private IEnumerable<(int quality, bool isPre)> First()
    {
        var quality = partQ10!.quality + DataPart.RecastUp;
        var (pre, post) = (ConfigPartQuality.Get_AffixCountPre(partQ10.sub, quality), ConfigPartQuality.Get_AffixCountPost(partQ10.sub, quality));
        var best = VaelRandom.Range(0, pre + post);
        return Enumerable.Range(0, pre + post).Select(i => (i == best ? quality : VaelRandom.Range(1, quality + 1), i < pre));
    }

    /// <summary>
    /// Each gives way to one that is as good; no pool has those of quality 0. Where they all stand on one side of the name, the new ones
    /// stand on the other.
    /// </summary>
    private IEnumerable<(int quality, bool isPre)> InPlaceOfThePresent() =>
        from affix in partQ10!.affixIds.Select(InfoAffix.Get).OfType<InfoAffix>()
        select (Math.Max(1, affix.quality), targetCate == 0 ? affix.isPreAffix : targetCate == 1);
}
