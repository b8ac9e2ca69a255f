public class VaelJSONObjectReaderTest
{
    private readonly VaelJSONObject _ship = new(JsonNode.Parse("""{ "a": { "b": 7 }, "list": "x;y;;z", "none": "", "n": 5 }"""));

    [TestCase("a.b", 7)]
    [TestCase("a.c", 3)]
    [TestCase("x.b", 3)]
    [TestCase("a", 0, TestName = "a field that is no number has none")]
    public void ReadsNumbersAlongAPath(string name, int expected) => Assert.That(_ship.ReadInt(name, 3), Is.EqualTo(expected));

    [Test]
    public void OnlyAMissingFieldGivesTheDefault()
    {
        Assert.That(_ship.ReadEnum("x", GrowthFormula.LevelUp), Is.EqualTo(GrowthFormula.LevelUp));
        foreach (var name in new[] { "none", "n" })
            Assert.That(() => _ship.ReadEnum(name, GrowthFormula.LevelUp), Throws.TypeOf<FormatException>());
    }

    [Test]
    public void ReadsTexts()
    {
        Assert.That(_ship.ReadStr("n"), Is.Null);
        Assert.That(_ship.ReadStr("x"), Is.Empty);
        Assert.That(_ship.ReadStrList("list", ';'), Is.EqualTo(new[] { "x", "y", "", "z" }));
        Assert.That(_ship.ReadStrList("none"), Is.Null);
        Assert.That(_ship.ReadDateTime("x"), Is.EqualTo(VaelDateTime.NO_INIT_DATETIME));
        Assert.That(VaelJSONObjectReader.Has(null, "x"), Is.False);
    }
}
