using System.Xml.Serialization;

/// <summary>The chances by which parts are made: their item level, their kind, their affixes.</summary>
[XmlRoot("PartRandom")]
public class ConfigPartRandom : ConfigTable<ConfigPartRandom>
{
    private static readonly VaelWeightEvent<PartSub> _weSub = new();

    public int MaxILvl;

    // By quality.
    [XmlArrayItem("Quality")] public SRange[] Ilvl;

    [XmlArrayItem("Sub")] public SProbSub[] ProbSub;

    /// <summary>Percent.</summary>
    public VaelXmlField<float> AffixPostProb, SimProb;

    public VaelXmlField<float> AffixRandomReduceH, AffixRandomReduceD1, AffixRandomReduceD2;

    /// <summary>Item levels at challenge level 0 and at 100, and the highest there is.</summary>
    public struct SRange
    {
        [XmlAttribute] public int min, max, clMin, clMax, stMax;
    }

    public struct SProbSub
    {
        [XmlAttribute] public float weight;
        [XmlAttribute] public int qualityRequire;
        [XmlAttribute] public PartSub sub;
    }

    /// <summary>Of those that parts by chance can have, from 0 on.</summary>
    public static int bestQuality => _.Ilvl.Length - 1;

    public static bool HasQuality(int quality) => quality >= 0 && quality <= bestQuality;

    public static int RandomGet_Ilvl(int quality, float cLevel)
    {
        var row = _.Ilvl[quality];
        return Math.Clamp(CLevelDraw.Range(cLevel, row.min, row.max, row.clMin, row.clMax), 0, row.stMax);
    }

    public static int IlvlMax(int quality) => _.Ilvl[quality].stMax;
    public static int IlvlMiddle(int quality) => (_.Ilvl[quality].clMin + _.Ilvl[quality].clMax) / 2;
    public static int IlvlMin(int quality) => _.Ilvl[quality].min;

    public static PartSub RandomGet_Sub(int quality) => Draw(row => row.qualityRequire <= quality);

    /// <summary>One of these kinds; any when none is given.</summary>
    public static PartSub RandomGet_Sub(int quality, PartSub[] subs) => subs.Length == 0
        ? RandomGet_Sub(quality)
        : Draw(row => subs.Contains(row.sub) && IsFound(row, quality));

    /// <summary>Those of these kinds that chance gives in this quality.</summary>
    public static IEnumerable<PartSub> SubsOf(int quality, PartSub[] subs) =>
        from row in _.ProbSub where row.weight > 0 && subs.Contains(row.sub) && IsFound(row, quality) select row.sub;

    public static bool RandomGet_IsSim() => VaelProbabilityFloat.FastNewAndTest(_.SimProb, 100);

    private static bool IsFound(SProbSub row, int quality) => RankOf(quality) >= RankOf(row.qualityRequire);
    private static int RankOf(int quality) => PartQuality.sort[Math.Clamp(quality, 0, PartQuality.sort.Length - 1)];

    private static PartSub Draw(Predicate<SProbSub> isPossible)
    {
        _weSub.Clear();
        foreach (var row in _.ProbSub)
            if (isPossible(row))
                _weSub.AddEvent(row.sub, row.weight);
        return _weSub.Get();
    }
}
