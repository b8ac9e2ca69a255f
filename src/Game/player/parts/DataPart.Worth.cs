// What follows from a part's definition and affixes: its kind, its price, its score.
public partial class DataPart
{
    private static readonly (int from, string grade)[] _grades = [(120, "S+"), (110, "S"), (100, "S-"), (90, "A"), (80, "B"), (60, "C")];

    public PartType type { get; protected set; }
    public PartSub sub { get; protected set; }

    /// <summary>For work away from battle, as guns that break rocks.</summary>
    public bool isSim => PartDefine.GetItem(name) is { isSim: true };

    /// <summary>What the part is worth before its level and stars; prices build on it.</summary>
    public int baseValue { get; protected set; }

    /// <summary>How good the part is of its kind; 100 is very good.</summary>
    public int genericScore { get; private set; }

    /// <summary>What <see cref="score"/> grows from.</summary>
    public int baseScore { get; private set; }

    public string genericScoreLevel => Array.Find(_grades, row => genericScore >= row.from).grade ?? "D";

    /// <summary>What the part adds to the score of a unit.</summary>
    public int score => ScoreAt(level);

    public int ScoreAt(int level)
    {
        var growth = ConfigPartGrowth._;
        return (int)MathF.Ceiling((ConfigPartGrowth.GetPotentialAttrLevelUpFactor(potential) * (level - 1) * growth.ScoreLevelAddRate + 1)
            * baseScore * (growth.ScoreStarAddRate * star + 1) * growth.ScoreBaseValueFactor);
    }

    /// <summary>Takes type and kind from the definition of its name.</summary>
    public void CalcType() => (type, sub) = (PartDefine.GetType(name), PartDefine.GetSub(name));

    public void CalcMemoryData()
    {
        CalcType();
        isValid = type != PartType.Error;
        if (PartDefine.IsRandomDefine(name))
            CalcRandom();
        else
            CalcFixed();
        // Scores are for fights, and a drill hardly scratches a ship.
        if (isSim)
            baseScore = 0;
    }

    /// <summary>A kind that the table passes over counts as one of armour: a player's parts are read before he can do anything.</summary>
    private float kindFactor => ConfigPartGrowth._.BaseValuePartSubFactor.ElementAtOrDefault((int)sub) is { } factor ? factor : 1;

    // A part that is always the same: affixes only add to its scores.
    private void CalcFixed()
    {
        var factor = kindFactor;
        var (generic, special) = (PartDefine.GetGenericScore(name), ConfigPartGrowth._.BaseValueSpecialQualityFactor);
        genericScore = generic;
        baseScore = (int)(factor * generic * special);
        baseValue = (int)(factor * PartDefine.GetBaseValue(name) * special);
        foreach (var affix in activeAffixes)
        {
            genericScore += affix.quality * (affix.isPreAffix ? 2 : 4);
            baseScore += affix.quality * (affix.isPreAffix ? 5 : 10);
        }
    }

    // A part made by chance: its best affixes put it into a tier.
    private void CalcRandom()
    {
        var factor = kindFactor;
        var random = ConfigPartGrowth._.BaseValueRandomQualityFactor;
        var (value, generic) = (PartDefine.GetBaseValue(name), PartDefine.GetGenericScore(name));
        var hasOwnScore = value != generic;

        var plain = (hasOwnScore ? generic : generic - 60) + ilvl / 30;
        var traits = Worth([.. activeAffixes]);
        genericScore = (int)(plain + traits);
        baseScore = (int)((traits + 100) * factor * random);

        // Traits for battles make no levels dearer.
        var priced = plain + Worth([.. activeAffixes.Where(affix => affix.isNoBattleChar)]);
        var growth = hasOwnScore ? MathF.Max(0, (priced - generic) / 100) + 1 : (priced - 100) / 100 * 0.3f + 1;
        baseValue = (int)(growth * value * factor * random);
    }

    private static float Worth(List<InfoAffix> affixes) => Tier(affixes) + affixes.Sum(affix => affix.quality switch { <= 1 => 0.3f, 2 => 0.5f, _ => 1 });

    /// <summary>Those that work today.</summary>
    public IEnumerable<InfoAffix> activeAffixes => affixIds.Select(InfoAffix.Get).OfType<InfoAffix>().Where(affix => affix.active);

    private static int Tier(List<InfoAffix> affixes)
    {
        var top = affixes.Count(affix => affix.isPreAffix ? affix.quality == 5 : affix.quality == 4 && affix.ilvl >= 75);
        if (top >= 2 || Has(pre: false, 5))
            return 80;
        if (top == 1)
            return 70;
        if (Has(pre: false, 4))
            return 60;
        if (Has(pre: true, 4))
            return 50;
        if (Has(pre: false, 3))
            return 40;
        if (Has(pre: true, 3))
            return 30;
        if (affixes.Exists(affix => affix.quality == 2))
            return 20;
        return affixes.Count > 0 ? 10 : 0;

        bool Has(bool pre, int quality) => affixes.Exists(affix => affix.isPreAffix == pre && affix.quality == quality);
    }
}
