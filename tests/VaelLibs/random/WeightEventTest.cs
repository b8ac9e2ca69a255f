using System.Text;

public class WeightEventTest : EngineTest
{
    private const int Draws = 10_000;

    [SetUp]
    public void BeginAnew() => EngineRandom.Seed(1);

    [TestCase("A10 B5 C10", "B5 A10 C10")]
    [TestCase("D-1 E-5 F-2 G3", "G3 E-5")]
    public void TablesAreSortedWithTheirDefaultLast(string added, string table) =>
        Assert.That(Order(Table(added)), Is.EqualTo(table));

    // Shares of A and B.
    [TestCase("A30 B20 C-1", 0.3, 0.2)]
    [TestCase("A80 B40 C-1", 0.667, 0.333)]
    [TestCase("A1 B3", 0.25, 0.75)]
    [TestCase("A-1", 1, 0)]
    public void DrawsFollowTheWeights(string added, double a, double b)
    {
        var table = Table(added);
        var drawn = Enumerable.Range(0, Draws).Select(_ => table.Get()).CountBy(id => id!).ToDictionary();
        Assert.That(drawn.GetValueOrDefault("A") / (double)Draws, Is.EqualTo(a).Within(0.02));
        Assert.That(drawn.GetValueOrDefault("B") / (double)Draws, Is.EqualTo(b).Within(0.02));
    }

    [Test]
    public void TheEndOfTheRangeStillDrawsAnEntry()
    {
        List<VaelWeightEvent<string>.EventInfo> entries = [new("A", 1), new("B", 2), new("C", 0)];
        Assert.That(WeightedEntries.Pick(entries, 3, 3), Is.EqualTo(1));

        Assert.That(Table("A0 B0").Get(), Is.Null);
        Assert.That(log.Single().text, Does.Contain("VaelWeightEvent: no default, and pick none"));
    }

    [Test]
    public void EqualEntriesMerge()
    {
        var table = Table("A10 D-1").AddEventMerge("A", 5).AddEventMerge("Z", 5).AddEventMerge("A", -3);
        Assert.That(Order(table), Is.EqualTo("A15 Z5 D-1"));
        Assert.That(table.totalWeight, Is.EqualTo(20));
    }

    [TestCase("20 30 -1", "120 230 350")]
    [TestCase("60 50 -1", "250 160 3-10")]
    [TestCase("100 0 200", "30 1100")]
    public void PercentagesLeaveARest(string probs, string table)
    {
        var entries = probs.Split(' ').Select((p, i) => new VaelXmlProb<int> { type = i + 1, prob = float.Parse(p) }).ToArray();
        Assert.That(Order(VaelXmlProb<int>.CreateWeightEvent(entries)), Is.EqualTo(table));
    }

    [Test]
    public void ConditionsLimitTheDraw()
    {
        var table = VaelConditionalWeightEvent<string, int>.New().AddEvent("A", 1, 100).AddEvent("B", 2, 1);
        Assert.That(table.Get(level => level > 1), Is.EqualTo("B"));
        Assert.That(table.Get(_ => false), Is.Null);
        Assert.That(log, Is.Empty);
    }

    [Test]
    public void CategoriesHoldTheirOwnEntries()
    {
        var table = VaelWeightEvent2L<string, int>.New();
        table.AddCatagory(1, 0).AddEvent("A", 1);
        table.AddCatagory(2, 5).AddEvent("B", 1);
        Assert.That((table.GetCatagory(), table.GetInCatagory(1), table.GetInCatagory(3)), Is.EqualTo((2, "A", (string?)null)));
    }

    [Test]
    public void PercentagesAreReadFromXml()
    {
        var xml = XmlMapper.Write(new VaelXmlProb<int> { type = 2, prob = 30 });
        Assert.That(Encoding.UTF8.GetString(xml), Does.Contain("type=\"2\" prob=\"30\""));
    }

    private static VaelWeightEvent<string> Table(string entries) =>
        entries.Split(' ').Aggregate(VaelWeightEvent<string>.New(), (table, entry) => table.AddEvent(entry[..1], float.Parse(entry[1..])));

    private static string Order<T>(VaelWeightEvent<T> table) => string.Join(' ', table.events.Select(e => $"{e.eventId}{e.weight}"));
}
