public class GrowthTest : EngineTest
{
    [TestCase(GrowthFormula.Normal, 10, 2, 3, 0, 0, 10, 10)]
    [TestCase(GrowthFormula.LevelUp, 10, 2, 3, 3, 1, 17, 17)]
    [TestCase(GrowthFormula.LevelUpQuality, 10, 2, 3, 3, 1, 34, 20)]
    [TestCase(GrowthFormula.ExpRequire, 100, 0, 2, 1, 0, 100, 100)]
    [TestCase(GrowthFormula.ExpRequire, 100, 0, 2, 4, 0, 800, 800)]
    [TestCase(GrowthFormula.Accumulation1, 0, 1, 0, 4, 0, 10, 10)]
    [TestCase(GrowthFormula.Accumulation2, 0, 1, 0, 4, 0, 6, 6)]
    [TestCase((GrowthFormula)9, 5, 1, 0, 4, 0, 0, 0)]
    public void ValuesGrow(GrowthFormula formula, int basic, int addition, int addition2, int x, int y, int whole, float fraction)
    {
        Assert.That(VaelGrowthFormulaCalc.Calc(formula, basic, addition, addition2, x, y), Is.EqualTo(whole));
        Assert.That(VaelGrowthFormulaCalc.Calc(formula, (float)basic, addition, addition2, x, y), Is.EqualTo(fraction));
    }

    [TestCase(17, 5, 15)]
    [TestCase(-17, 5, -15)]
    [TestCase(7.9f, 2, 6)]
    [TestCase(1.7f, 0.5f, 1.5f)]
    [TestCase(1.7f, 0, 1.7f)]
    public void StepsCutTowardsZero(float value, float step, float expected) =>
        Assert.That(VaelGrowthFormulaCalc.Align(value, step), Is.EqualTo(expected));

    [Test]
    public void RangesAreReadAndDrawn()
    {
        var range = XmlMapper.Read<VaelXmlValueGrowthRangeInt>(
            """<VaelXmlValueGrowthRangeInt><Min basic="0"/><Max basic="10" addition1="10" align="10"/></VaelXmlValueGrowthRangeInt>""", "");
        Assert.That(Drawn(() => range.Get(1)), Is.EqualTo((int[])[0, 10]));
        Assert.That(Drawn(() => range.Get(1.5f)), Is.EqualTo((float[])[0, 10, 20]));

        var plain = new VaelXmlRangeInt { max = 10, align = 5 };
        Assert.That(Drawn(() => plain.randomValue), Is.EqualTo((int[])[0, 5, 10]));

        var parts = new VaelXmlValueGrowthRangeFloat { max = new() { basic = 20, align = 10 } };
        Assert.That(Drawn(() => parts.Get(GrowthFormula.Normal, 0)), Is.SubsetOf((float[])[0, 10, 20]));
        Assert.That(Drawn(() => parts.Get(0)), Has.Count.GreaterThan(10));
    }

    [Test]
    public void AFieldReadsItsTextAsAsked()
    {
        var field = new VaelXmlField { number = 2.5f };
        Assert.That((field.value, field.number, field.integer), Is.EqualTo(("2.5", 2.5f, 0)));
        Assert.That(field.dateTime.Year, Is.LessThan(3000));
        int speed = XmlMapper.Read<VaelXmlFieldInt>("""<VaelXmlFieldInt value="3"/>""", "");
        Assert.That(speed, Is.EqualTo(3));
    }

    private static List<T> Drawn<T>(Func<T> draw) => [.. Enumerable.Range(0, 1000).Select(_ => draw()).Distinct().Order()];
}
