public class ChallengeAndChestTest : TableTest
{
    [TestCase(30, 5, 100)]
    [TestCase(20, 3, 70)]
    [TestCase(-9, 1, -8)]
    public void ChallengeLevelsEndAt100(int mission, int difficulty, int level)
    {
        Assert.That(ConfigCLevel.Init());
        ConfigCLevel._.Mission = new VaelXmlLinearCompute { a = 2, b = 10 };
        Assert.That(ConfigCLevel.Get_MissionCLevel(mission, difficulty), Is.EqualTo(level));
    }

    [TestCase(1, 100, 260 - 150 + 1)]
    [TestCase(0, 100, 2)]
    [TestCase(0, 0, 260 - 150 + 1)]
    public void ChestAmountsKeepTheirStep(int align, int alignDefault, int amounts)
    {
        var item = new ConfigChestItem { min = 150, max = 260, align = align };
        Assert.That(Enumerable.Range(0, 5000).Select(_ => item.RandomValue(alignDefault)).Distinct().Count(), Is.EqualTo(amounts));
    }

    [Test]
    public void TheLastQualityOfPilotsTakesTheRest()
    {
        Assert.That(ConfigDriver.Init());
        var common = Enumerable.Range(0, 5000).Count(_ => ConfigDriver.RandomGet_Quality() == 0);
        Assert.That(common / 50f, Is.EqualTo(60).Within(3));
    }
}
