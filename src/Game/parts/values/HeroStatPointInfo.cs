using System.Xml;

/// <summary>What one hero is good at.</summary>
public class HeroStatPointInfo
{
    public readonly int[] baseStatPoints = new int[UnitStatPointInfo.StatCount];
    public readonly int[] charStatPoints = new int[UnitStatPointInfo.StatCount];

    public void Load(XmlElement? definition, Part part)
    {
        var stats = definition is null ? [] : definition.ChildNodes.OfType<XmlElement>().Where(e => e.Name == "Stat").ToArray();
        for (var i = 0; i < UnitStatPointInfo.StatCount; i++)
        {
            var stat = new Stat();
            if (i < stats.Length)
                Values.Fill(stat, stats[i]);
            baseStatPoints[i] = stat.points + (int)(stat.starUp * part.star);
            part.charList.GetCharGain(CharType.HeroSP1 + i, out charStatPoints[i]);
        }
    }

    public void Apply(UnitStatPointInfo ship, int heroLevel)
    {
        for (var i = 0; i < UnitStatPointInfo.StatCount; i++)
            ship.Add(i, baseStatPoints[i] + charStatPoints[i], heroLevel);
    }

    // Texts of the panel that shows a hero.
    public string ToValueText(int stat) => AttributeValueFmt.Int(Total(stat), charStatPoints[stat]);
    public string ToValueAddText(int stat) => AttributeValueFmt.IntAddOnly(charStatPoints[stat]);

    /// <summary>What a point is good for, and what the points of this hero are worth.</summary>
    public string GetDesc(int stat, int heroLevel)
    {
        var (key, total) = ($"i{stat}", Total(stat));
        var name = VaelLocalization.Get("StatPointName", key);
        object[] values = [TextUtils.Highlight(name), TextUtils.Highlight($"{total}")];
        var worth = total < 1
            ? VaelLocalization.Format("StatPointDesc", "Desc2_0", values)
            : VaelLocalization.Format("StatPointDesc", "Desc2", values) + "\n" + UnitStatPointInfo.GetGainText(stat, total, total * (heroLevel - 1));
        return $"""
            {TextUtils.SecondText($"{name} {ToValueText(stat)}")}
            {VaelLocalization.Get("StatPointDesc", key)}

            {VaelLocalization.Format("StatPointDesc", "Desc1", values)}
            {UnitStatPointInfo.GetGainTextPerPoint(stat)}

            {worth}
            """.Trim();
    }

    private int Total(int stat) => baseStatPoints[stat] + charStatPoints[stat];

    /// <summary>What the definition of a hero says of one of them.</summary>
    public sealed class Stat
    {
        [Value("base")] public int points;
        [Value] public float starUp;
    }
}
