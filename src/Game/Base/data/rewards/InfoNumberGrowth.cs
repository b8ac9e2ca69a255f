using System.Xml.Serialization;

/// <summary>An amount that grows with two inputs, such as a level and a star.</summary>
[XmlRoot("Growth")]
public class InfoNumberGrowth
{
    [XmlAttribute] public GrowthFormula formula;
    [XmlAttribute] public int align;
    [XmlAttribute] public float basic, addition, addition2;

    /// <summary>Another name for <see cref="addition"/>.</summary>
    [XmlAttribute] public float addition1 { get => addition; set => addition = value; }

    public int Calc(int x, int y) => (int)VaelGrowthFormulaCalc.CalcAlign(formula, basic, addition, addition2, x, y, align);
}
