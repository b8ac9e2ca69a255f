using System.Xml.Serialization;

/// <summary>A whole number by chance, both ends included, cut down to a multiple of a step.</summary>
public struct VaelXmlRangeInt
{
    [XmlAttribute] public int min, max, align;

    public readonly int randomValue => VaelGrowthFormulaCalc.Align(VaelRandom.Range(min, max + 1), align);
}

/// <summary>A number by chance, cut down to a multiple of a step.</summary>
public struct VaelXmlRangeFloat
{
    [XmlAttribute] public float min, max;
    [XmlAttribute] public int align;

    public readonly float randomValue => VaelGrowthFormulaCalc.Align(VaelRandom.Range(min, max), align);
}

/// <summary>The plane ax + by + c, or with one argument the line ax + b.</summary>
public struct VaelXmlLinearCompute
{
    [XmlAttribute] public float a, b, c;

    public readonly float Get(float x, float y) => a * x + b * y + c;
    public readonly float Get(float x) => a * x + b;
}
