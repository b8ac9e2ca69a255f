public class RewardJsonTest : EngineTest
{
    [TestCase("""{"clazz":"Part","name":"Laser","amount":2,"partStar":3,"condition":"x"}""")]
    [TestCase("""{"c":"Part","n":"Laser","a":2,"ps":3,"co":"x"}""")]
    [TestCase("""{"c":"Part","name":"Laser","n":"Beam","amount":2,"a":9,"ps":3,"co":"x"}""")]
    public void CostsHaveLongAndShortForms(string json)
    {
        var cost = new InfoConsume(JsonNode.Parse(json));
        Assert.That((cost.clazz, cost.name, cost.amount, cost.partStar, cost.condition), Is.EqualTo((RewardClazz.Part, "Laser", 2, 3, "x")));
        Assert.That((cost.quality, cost.hasStarRelative, cost.growth), Is.EqualTo((-1, false, (InfoNumberGrowth?)null)));
        Assert.That(cost.ToJsonObject().ToString(), Is.EqualTo("""{"n":"Laser","c":"Part","a":2,"q":-1,"ps":3}"""));
    }

    [Test]
    public void CostsGrow()
    {
        var cost = new InfoConsume(JsonNode.Parse("""{"a":5,"Growth":{"basic":10,"addition1":2,"addition2":1,"align":5}}"""));
        Assert.That((cost.GetAmount(3, 2), cost.amount), Is.EqualTo((15, 5)));
    }

    [Test]
    public void RewardsOfPartsTellTheirPart()
    {
        var reward = new InfoReward(JsonNode.Parse("""{"c":"Part","n":"Laser","pm":"Data","pd":{"n":"Laser","q":3,"i":20,"l":4,"s":2,"a2":"0a1b"}}"""));
        Assert.That(reward.ToJsonObject().ToString(), Is.EqualTo(
            """{"n":"Laser","c":"Part","a":0,"q":-1,"pm":"Data","pd":{"n":"Laser","q":3,"i":20,"l":4,"s":2,"a":"0a1b"}}"""));
        Assert.That(new InfoReward { name = "Money", randomIndex = 2 }.ToJsonObject(shortName: false).ToString(), Is.EqualTo(
            """{"name":"Money","clazz":"Account","amount":0,"quality":-1,"randomIndex":2}"""));
    }

    [TestCase(100, 550, 1, 0, new[] { 100, 200, 300, 400, 500 })]
    [TestCase(3, 6, 0, 0, new[] { 3, 4, 5, 6 })]
    [TestCase(3, 9, 0, 4, new[] { 0, 4, 8 })]
    [TestCase(0, 9, 1, 0, new[] { 9 })]
    public void AmountsByChance(int min, int max, int align, int alignDefault, int[] possible)
    {
        var reward = new InfoReward { randomMinAmout = min, amount = max, randomAlign = align };
        Assert.That(Enumerable.Range(0, 200).Select(_ => reward.RandomValue(alignDefault)).Distinct().Order(), Is.EqualTo(possible));
    }
}
