using System.Xml.Serialization;

/// <summary>A whole number that grows with a level and a grade. Its step is for those who ask for it.</summary>
public struct VaelXmlValueGrowthInt
{
    [XmlAttribute] public int basic, addition, addition2;
    [XmlAttribute] public GrowthFormula formula;
    [XmlAttribute] public int align;

    /// <summary>Another name for <see cref="addition"/>.</summary>
    [XmlAttribute] public int addition1 { readonly get => addition; set => addition = value; }

    public readonly int Get(int x, int y = 0) => Get(formula, x, y);
    public readonly float Get(float x, float y = 0) => Get(formula, x, y);
    public readonly int Get(GrowthFormula formula, int x, int y = 0) => VaelGrowthFormulaCalc.Calc(formula, basic, addition, addition2, x, y);
    public readonly float Get(GrowthFormula formula, float x, float y = 0) => VaelGrowthFormulaCalc.Calc(formula, (float)basic, addition, addition2, x, y);
}

/// <summary>A number that grows with a level and a grade. Its step is for those who ask for it.</summary>
public struct VaelXmlValueGrowthFloat
{
    [XmlAttribute] public float basic, addition, addition2;
    [XmlAttribute] public GrowthFormula formula;
    [XmlAttribute] public int align;

    /// <summary>Another name for <see cref="addition"/>.</summary>
    [XmlAttribute] public float addition1 { readonly get => addition; set => addition = value; }

    public readonly float Get(float x, float y = 0) => Get(formula, x, y);
    public readonly float Get(GrowthFormula formula, float x, float y = 0) => VaelGrowthFormulaCalc.Calc(formula, basic, addition, addition2, x, y);
    public readonly int GetInt(int x, int y = 0) => (int)Get(x, y);
    public readonly int GetInt(GrowthFormula formula, int x, int y = 0) => (int)Get(formula, x, y);
}
