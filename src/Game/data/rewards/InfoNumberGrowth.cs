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

    public InfoNumberGrowth()
    {
    }

    public InfoNumberGrowth(JsonNode data)
    {
        formula = VaelJSONObjectReader.ReadEnum(data, "formula", formula);
        align = VaelJSONObjectReader.ReadInt(data, "align");
        basic = VaelJSONObjectReader.ReadInt(data, "basic");
        addition = VaelJSONObjectReader.ReadInt(data, data.Has("addition") ? "addition" : "addition1");
        addition2 = VaelJSONObjectReader.ReadInt(data, "addition2");
    }

    public int Calc(int x, int y) => (int)VaelGrowthFormulaCalc.CalcAlign(formula, basic, addition, addition2, x, y, align);
}
