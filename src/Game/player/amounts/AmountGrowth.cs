using System.Xml.Serialization;

/// <summary>An amount that grows with two inputs, such as a level and a grade.</summary>
public class AmountGrowth
{
    [XmlAttribute] public GrowthFormula formula;

    private readonly AmountChange _fast = AmountChange.Create(default, "", 0);

    [XmlAttribute] public AmountClazz clazz { get; set; }
    [XmlAttribute, Goods, IsNeeded(when = nameof(clazz), value = AmountClazz.Account)] public string name { get; set; } = "";
    [XmlAttribute] public float basic { get; set; }
    [XmlAttribute] public float addition { get; set; }
    [XmlAttribute] public float addition2 { get; set; }

    /// <summary>Another name for <see cref="name"/>.</summary>
    [XmlAttribute, Goods] public string type { get => name; set => name = value; }

    /// <summary>Another name for <see cref="addition"/>.</summary>
    [XmlAttribute] public float addition1 { get => addition; set => addition = value; }

    public int Calc(int x, int y) => (int)VaelGrowthFormulaCalc.Calc(formula, basic, addition, addition2, x, y);

    /// <summary>Always the same object, which the next call overwrites.</summary>
    public AmountChange FastGet(int x, int y = 0)
    {
        _fast.clazz = clazz;
        _fast.name = name;
        _fast.amount = Calc(x, y);
        return _fast;
    }

    public AmountChange Get(int x, int y = 0) => AmountChange.Create(clazz, name, Calc(x, y));
    public AmountChange GetAmount0() => AmountChange.Create(clazz, name, 0);
}

public class AmountGrowthList
{
    [XmlElement("Amount")] public List<AmountGrowth> amountGrowths = [];

    private AmountChangeList? _fast;

    /// <inheritdoc cref="AmountGrowth.FastGet"/>
    public AmountChangeList FastGet(int x, int y = 0)
    {
        _fast ??= GetAmount0();
        foreach (var (i, growth) in amountGrowths.Index())
            _fast.amountChanges[i].CopyFrom(growth.FastGet(x, y));
        return _fast;
    }

    public AmountChangeList Get(int x, int y = 0) => Of(growth => growth.Get(x, y));
    public AmountChangeList GetAmount0() => Of(growth => growth.GetAmount0());

    private AmountChangeList Of(Func<AmountGrowth, AmountChange> get) => new() { isInstance = true, amountChanges = [.. amountGrowths.Select(get)] };
}
