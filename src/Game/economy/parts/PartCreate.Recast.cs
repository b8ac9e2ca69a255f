// The affixes from which a part can be given new ones.
public partial class PartCreate
{
    private const int MostDraws = 101, RecastItemLevel = 100;

    // What the weights and limits of a pool stand for, place by place.
    public static readonly int[] itemQualityArray = [5, 5, 4, 4, 3, 3, 2, 2, 1, 1];

    public static readonly InfoAffix.Category[] itemCategoryArray =
        [.. itemQualityArray.Select((_, i) => i % 2 == 0 ? InfoAffix.Category.Post : InfoAffix.Category.Pre)];

    /// <summary>Draws affixes for a new pool, each of another sort.</summary>
    /// <param name="itemProb">Weights; below 0 for never.</param>
    /// <param name="itemMaxCount">How often each may come.</param>
    /// <param name="targetCate">0 for both categories, 1 for prefixes only, 2 for suffixes only. The weights of the others are added to theirs.</param>
    public static List<string> CreateImmortalAffixPool(string partName, int count, float[] itemProb,
        int[] itemMaxCount, int targetCate = 0, IPlayerHoldings? player = null)
    {
        if (itemProb.Length != itemQualityArray.Length || itemMaxCount.Length != itemQualityArray.Length)
        {
            VaelLog.Error("PartCreate.CreateImmortal: itemProb or itemMaxCount's length is wrong");
            return [];
        }

        var part = new DataPartRandomCreator
        {
            player = player ?? SignedInPlayer.inst, name = partName, quality = PartDefine.GetQuality(partName, out _), ilvl = RecastItemLevel,
        };
        var weights = WeightsFor(itemProb, targetCate);
        var drawn = new int[weights.Length];
        for (var i = 0; i < MostDraws && part.affixIds.Count < count; i++)
        {
            var draw = new VaelWeightEvent<int>();
            foreach (var (at, weight) in weights.Index())
                if (weight > 0 && drawn[at] < itemMaxCount[at])
                    draw.AddEvent(at, weight);
            if (draw.Count == 0)
                break;

            var chosen = draw.Get();
            var affix = InfoAffix.QualityRandom(part, itemQualityArray[chosen], itemCategoryArray[chosen]);
            drawn[chosen]++;
            if (affix is not null)
                part.Add(affix);
            else
                weights[chosen] = -1;
        }

        return part.affixIds;
    }

    private static float[] WeightsFor(float[] weights, int targetCate)
    {
        if (targetCate == 0)
            return [.. weights];
        var wanted = targetCate == 1 ? InfoAffix.Category.Pre : InfoAffix.Category.Post;
        // Both categories of a quality stand side by side.
        return [.. weights.Select((weight, i) => itemCategoryArray[i] == wanted ? weight + weights[i ^ 1] : -1)];
    }
}
