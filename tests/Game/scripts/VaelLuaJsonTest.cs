public class VaelLuaJsonTest
{
    private readonly VaelLuaJson _json = new("""{ "a": { "b": "5", "n": 5 }, "list": ["1", 2.5, "x"], "on": "yes" }""");

    [TestCase("a.b", 7, 5)]
    [TestCase("a.n", 7, 7, TestName = "a number has no text")]
    [TestCase("a.b.c", 7, 7)]
    public void ReadsTextsAsNumbers(string name, int defaultValue, int expected) =>
        Assert.That(_json.ReadInt(name, defaultValue), Is.EqualTo(expected));

    [Test]
    public void ReadsTheRest()
    {
        Assert.That(_json.ReadLong("a.n", 7), Is.EqualTo(5));
        Assert.That(_json.Read("list")!.Read(1)!.Int, Is.Zero);
        Assert.That(_json.Read("list")!.Read(1)!.Float, Is.EqualTo(2.5f));
        Assert.That(_json.Read("list")!.Read(5), Is.Null);
        Assert.That(_json.ReadDateTimeTS("never"), Is.EqualTo(VaelDateTime.NO_INIT_DATETIME));
    }

    [Test]
    public void WritesAlongAPathOfObjects()
    {
        var json = new VaelLuaJson();
        json.Write("x.y", 1);
        json.Write("x.y.z", 2);
        json.Add("lost");
        Assert.That(json.ToString(), Is.EqualTo("""{"x":{"y":1}}"""));
    }
}
