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
            var stat = i < stats.Length ? stats[i] : null;
            baseStatPoints[i] = VaelXmlUtils.ReadAttrInt(stat, "base") + (int)(VaelXmlUtils.ReadAttrFloat(stat, "starUp") * part.star);
            part.charList.GetCharGain(CharType.HeroSP1 + i, out charStatPoints[i]);
        }
    }

    public void Apply(UnitStatPointInfo ship, int heroLevel)
    {
        for (var i = 0; i < UnitStatPointInfo.StatCount; i++)
            ship.Add(i, baseStatPoints[i] + charStatPoints[i], heroLevel);
    }
}
