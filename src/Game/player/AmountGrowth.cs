using System.Xml.Serialization;

/// <summary>An amount that grows with two inputs, such as a level and a grade.</summary>
public class AmountGrowth
{
    [XmlAttribute] public GrowthFormula formula;
    [XmlAttribute] public AmountClazz clazz { get; set; }
    [XmlAttribute, Goods] public string name { get; set; } = "";
    [XmlAttribute] public float basic { get; set; }
    [XmlAttribute] public float addition { get; set; }
    [XmlAttribute] public float addition2 { get; set; }

    /// <summary>Another name for <see cref="name"/>.</summary>
    [XmlAttribute, Goods] public string type { get => name; set => name = value; }

    /// <summary>Another name for <see cref="addition"/>.</summary>
    [XmlAttribute] public float addition1 { get => addition; set => addition = value; }
}

public class AmountGrowthList
{
    [XmlElement("Amount")] public List<AmountGrowth> amountGrowths = [];
}
