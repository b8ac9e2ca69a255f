using System.Xml.Serialization;

/// <summary>A whole number by chance between two growing ones; the upper one itself does not come out.</summary>
public struct VaelXmlValueGrowthRangeInt
{
    [XmlAttribute] public int align;
    [XmlElement("Max")] public VaelXmlValueGrowthInt max;
    [XmlElement("Min")] public VaelXmlValueGrowthInt min;

    private readonly int step => align < 1 ? max.align : align;

    public readonly int Get(int x, int y = 0) => Align(VaelRandom.Range(min.Get(x, y), max.Get(x, y)));
    public readonly int Get(GrowthFormula formula, int x, int y = 0) => Align(VaelRandom.Range(min.Get(formula, x, y), max.Get(formula, x, y)));

    // Fractions of the arguments count, those of the result are cut off.
    public readonly float Get(float x, float y = 0) => Align((int)VaelRandom.Range(min.Get(x, y), max.Get(x, y)));
    public readonly float Get(GrowthFormula formula, float x, float y = 0) => Align((int)VaelRandom.Range(min.Get(formula, x, y), max.Get(formula, x, y)));

    private readonly int Align(int draw) => VaelGrowthFormulaCalc.Align(draw, step);
}

/// <summary>A number by chance between two growing ones. With a formula of the caller's, the step of the upper value serves where the range has none.</summary>
public struct VaelXmlValueGrowthRangeFloat
{
    [XmlAttribute] public int align;
    [XmlElement("Max")] public VaelXmlValueGrowthFloat max;
    [XmlElement("Min")] public VaelXmlValueGrowthFloat min;

    private readonly int step => align < 1 ? max.align : align;

    public readonly float Get(float x, float y = 0) => VaelGrowthFormulaCalc.Align(VaelRandom.Range(min.Get(x, y), max.Get(x, y)), (float)align);
    public readonly int GetInt(int x, int y = 0) => (int)Get(x, y);

    /// <summary>Whole numbers only.</summary>
    public readonly float Get(GrowthFormula formula, float x, float y = 0) => VaelGrowthFormulaCalc.Align((int)Draw(formula, x, y), step);
    public readonly float Get(GrowthFormula formula, int x, int y = 0) => VaelGrowthFormulaCalc.Align(Draw(formula, x, y), (float)step);
    public readonly int GetInit(GrowthFormula formula, int x, int y = 0) => (int)Get(formula, x, y);

    private readonly float Draw(GrowthFormula formula, float x, float y) => VaelRandom.Range(min.Get(formula, x, y), max.Get(formula, x, y));
}
