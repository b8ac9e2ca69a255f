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
    public void EachSortHasItsLimit()
    {
        float[] onlyGoodSuffixes = [-1, -1, -1, -1, -1, -1, 10, -1, -1, -1];
        Assert.That(PartCreate.CreateImmortalAffixPool("WH_RailGun", 5, onlyGoodSuffixes, [1, 1, 1, 1, 1, 1, 1, 1, 1, 1]), Has.Count.EqualTo(1));
        Assert.That(PartCreate.CreateImmortalAffixPool("WH_RailGun", 5, [1], [1]), Is.Empty);
        ExpectError("length is wrong");
    }

    [Test]
    public void NothingHappensWithoutThePrice()
    {
        var gun = WorldData.parts.all[1];
        var recast = new PartRecast(gun, isUp: true) { partQ6 = WorldData.parts.all[2] };
        recast.Recast([InfoAffix.Get("PRE1")!]);
        Assert.That((gun.affixStr, gun.quality, recast.result, WorldData.parts.all.Count), Is.EqualTo(("KEE1", 1, (IReward?)null, 2)));
    }

    [Test]
    public void ARefusedRecastIsUndone()
    {
        VaelRTRequestManager.Create(null);
        var gun = WorldData.parts.all[1];
        var recast = new PartRecast(gun, isUp: false);
        recast.Recast([InfoAffix.Get("PRE1")!]);
        Assert.That((gun.affixStr, ((RewardPart)recast.result!).dataPart!.affixStr), Is.EqualTo(("PRE1", "PRE1")));

        // There is no line to a server.
        RunFrames(3);
        Assert.That((gun.affixStr, recast.result), Is.EqualTo(("KEE1", (IReward?)null)));
    }

    [Test]
    public void ARefusedUpgradeGivesItsPriceBack()
    {
        VaelRTRequestManager.Create(null);
        WorldData.items.FillData(JsonNode.Parse("""{"playerItems": [{"id": 33, "a": 3}]}"""));
        var (gun, second, core) = (WorldData.parts.all[1], WorldData.parts.all[2], WorldData.items.Get(PartRecast.Core)!);
        new PartRecast(gun, isUp: true) { partQ6 = second }.Recast([InfoAffix.Get("PRE1")!]);
        Assert.That((core.amount, WorldData.parts.all.ContainsValue(second)), Is.EqualTo((2, false)));

        RunFrames(3);
        Assert.That((core.amount, WorldData.parts.all.ContainsValue(second), gun.quality), Is.EqualTo((3, true, 1)));
    }
}
