public class PartNumbersTest : TableTest
{
    [Test]
    public void ItemLevelsMoveWithTheChallengeAndStopAtTheHighest()
    {
        Given("Data/Config/PartRandom.xml", """
            <PartRandom>
              <Ilvl><Quality min="10" max="20" clMin="30" clMax="40" stMax="35" /></Ilvl>
              <ProbSub />
              <AffixPostProb /><SimProb /><AffixRandomReduceH /><AffixRandomReduceD1 /><AffixRandomReduceD2 />
            </PartRandom>
            """);
        Assert.That(ConfigPartRandom.Init());

        Assert.That(Draws(() => ConfigPartRandom.RandomGet_Ilvl(0, 0)), Is.EqualTo(Enumerable.Range(10, 11)));
        Assert.That(Draws(() => ConfigPartRandom.RandomGet_Ilvl(0, 100)), Is.EqualTo(Enumerable.Range(30, 6)));
        Assert.That(Draws(() => ConfigPartRandom.RandomGet_Ilvl(0, 300)), Is.EqualTo(new[] { 35 }));
    }

    [Test]
    public void AFoundPartOfBetterQualityGrowsAtLeastLikeTheCommonOneOfAShip()
    {
        Assert.That(ConfigPartRandom.Init());
        var ofShips = Enumerable.Range(0, 200).Max(_ => ConfigPartRandom.RandomGet_Ilvl(0, ConstCore.MaxCLevel) / 10);
        foreach (var quality in Enumerable.Range(1, 5))
            Assert.That(ConfigPartRandom.RandomGet_Ilvl(quality, 0) / 10, Is.AtLeast(ofShips), $"quality {quality}");
    }

    [Test]
    public void KindsOfPartsAreDrawnAmongThoseThatTheQualityAllows()
    {
        Assert.That(ConfigPartRandom.Init());
        var all = Draws(() => (int)ConfigPartRandom.RandomGet_Sub(0)).Select(s => (PartSub)s);
        Assert.That(all, Does.Contain(PartSub.WeaponHeavy).And.Not.Contain(PartSub.ModuleCarrierHeavy));
        Assert.That(ConfigPartRandom.RandomGet_Sub(5, [PartSub.ModuleCarrierHeavy]), Is.EqualTo(PartSub.ModuleCarrierHeavy));
        Assert.That(ConfigPartRandom.RandomGet_Sub(0, [PartSub.ModuleCarrierHeavy]), Is.EqualTo(PartSub._Error));
    }

    [Test]
    public void PotentialStarsAndLevelsRaiseValues()
    {
        Assert.That(ConfigPartGrowth.Init());
        ConfigPartGrowth.potentialAttrLevelUpFactor = 0.5f;
        ConfigPartGrowth.potentialAttrStarUpFactor = 0;
        var part = Add<Part>();
        part.levelBase = 4;
        part.star = 2;
        part.potential = 1;

        ConfigPartGrowth.GetUp(out int whole, out int wholeLevel, out int wholeStar, part, 10, 3, 1);
        ConfigPartGrowth.GetUp(out float part1, out float partLevel, out float partStar, part, 10.04f, 1.5f, 1.5f);

        Assert.That((whole, wholeLevel, wholeStar), Is.EqualTo((10, 13, 2)));
        Assert.That((part1, partLevel, partStar), Is.EqualTo((10f, 6.8f, 6f)));
    }

    [Test]
    public void PricesFollowLevelStarsAndQuality()
    {
        Given("Data/Config/PartPrice.xml", """
            <PartPrice>
              <PartLevelUpMoneyCost_BaseValueBaseFactor value="1" /> <PartLevelUpMoneyCost_BaseValueLevelFactor value="10" />
              <PartSellPrice_BaseValueBaseFactor value="0.5" /> <PartSellPrice_BaseValueLevelFactor value="2" />
              <PartLevelUpMoneyCost_BaseValue quality="1" value="7" /> <PartLevelUpMoneyCost_BaseValue quality="1" value="20" />
              <StarUpConsume quality="1"> <StarUpCost> <Consume amount="1" /> </StarUpCost> <StarUpCost> <Consume amount="2" /> </StarUpCost> </StarUpConsume>
            </PartPrice>
            """);
        Assert.That(ConfigPartPrice.Init());
        var part = new PricedPart { quality = 1, level = 1 };

        Assert.That(new[] { 1, 2, 3 }.Select(level => ConfigPartPrice.GetPartLevelUpMoneyCost(part, level)), Is.EqualTo(new[] { 1100, 1100, 3100 }));
        Assert.That(ConfigPartPrice.GetPartSellMoney(part), Is.EqualTo(62));
        part.star = 1;
        Assert.That(ConfigPartPrice.GetPartSellMoney(part), Is.EqualTo(60 + 21 * 2));
        Assert.That(new[] { 0, 1, 9 }.Select(star => ConfigPartPrice.GetStarUpConsumeList(1, star)[0].amount), Is.EqualTo(new[] { 1, 2, 2 }));
        Assert.That(ConfigPartPrice.GetStarUpConsumeList(2, 0), Is.Empty);
    }

    [TestCase(2, "", true, 2)]
    [TestCase(2, "1,2,5", true, 2)]
    [TestCase(3, "1,2,5", false, 0)]
    [TestCase(5, "2+", true, 2)]
    [TestCase(1, "2+", false, 2)]
    [TestCase(1, "2", false, 2)]
    [TestCase(1, "abc", false, -1)]
    [TestCase(25, "2+", false, -1)]
    public void TraitsMayAskForAQuality(int quality, string wanted, bool isMet, int counts)
    {
        Assert.That((PartQuality.QualityReadAndCheck(quality, wanted, "Gun", out var q), q), Is.EqualTo((isMet, counts)));
        if (counts < 0)
            ExpectError($"装备[Gun]品质Char的quality配置有误:quality=[{wanted}]");
    }

    [Test]
    public void ColoursOfAllThingsFollowThoseOfParts()
    {
        Assert.That(ConfigPartQuality.Init());
        ConstCommon.Init();
        var part = ConstCommon.partQualityColors;

        Assert.That(ConstCommon.unitQualityColors[..6], Is.EqualTo(new[] { part[0], part[1], part[2], part[5], part[4], part[5] }));
        Assert.That(ConstCommon.affixQualityColors[..6], Is.EqualTo(new[] { part[1], part[1], part[1], part[2], part[5], part[5] }));
        Assert.That(ConstCommon.normalColors[..2], Is.EqualTo(new[] { ConstCommon.normalQualityColor, part[1] }));
    }

    private static IEnumerable<int> Draws(Func<int> draw) => Enumerable.Range(0, 1000).Select(_ => draw()).Distinct().Order();

    private sealed class PricedPart : DataPart
    {
        public PricedPart() => baseValue = 100;
    }
}
