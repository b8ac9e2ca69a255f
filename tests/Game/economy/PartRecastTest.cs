public class PartRecastTest : EconomyTest
{
    private static readonly float[] _even = [10, 10, 10, 10, 10, 10, 10, 10, 10, 10];
    private static readonly int[] _many = [9, 9, 9, 9, 9, 9, 9, 9, 9, 9];

    [Test]
    public void APartWithPrefixesGetsSuffixes()
    {
        var recast = new PartRecast(WorldData.parts.all[1], isUp: false);
        Assert.That(recast.targetCate, Is.EqualTo(2));
        for (var i = 0; i < 20; i++)
            Assert.That(recast.GenerateRandomAffix(_even, _many), Is.Not.Empty.And.All.Matches<InfoAffix>(affix => !affix.isPreAffix));
        Assert.That(new PartRecast(WorldData.parts.all[1], isUp: true).targetCate, Is.Zero);
    }

    [Test]
    public void AWorthlessTraitGivesWayToASmallOne()
    {
        var part = WorldData.parts.all[1];
        InfoAffix.Get(part.affixIds[0])!.quality = 0;
        var recast = new PartRecast(part, isUp: false);
        var drawn = recast.Draw();
        Assert.That((drawn.Single().quality, recast.CouldDraw(drawn)), Is.EqualTo((1, true)));
    }

    [Test]
    public void EachSortHasItsLimit()
    {
        float[] onlyGoodSuffixes = [-1, -1, -1, -1, -1, -1, 10, -1, -1, -1];
        Assert.That(PartCreate.CreateImmortalAffixPool("WH_RailGun", 5, onlyGoodSuffixes, [1, 1, 1, 1, 1, 1, 1, 1, 1, 1]), Has.Count.EqualTo(1));
        Assert.That(PartCreate.CreateImmortalAffixPool("WH_RailGun", 3, _even, _many), Has.Count.EqualTo(3), "no more than are asked for");
        Assert.That(PartCreate.CreateImmortalAffixPool("WH_RailGun", 5, _even, new int[10]), Is.Empty);
        Assert.That(PartCreate.CreateImmortalAffixPool("WH_RailGun", 5, [1], [1]), Is.Empty);
        ExpectError("length is wrong");
    }
}
