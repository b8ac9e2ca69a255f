public class RewardPartTest : EconomyTest
{
    [Test]
    public void APartByChanceStaysTheSameOnceItIsDrawn()
    {
        var reward = new RewardPart().Init_Random(1, type: PartSub.WeaponLight);
        var picture = reward.image;
        Assert.That(reward.nameText, Is.EqualTo("Light gun"));

        reward.IsOverMaxLimit(out _);
        var drawn = reward.dataPart!;
        Assert.That((drawn.sub, reward.nameText), Is.EqualTo((PartSub.WeaponLight, drawn.nameText)));
        Assert.That(drawn.GetSellMoney(), Is.GreaterThan(0));
        reward.AS_ApplyAdd(new JsonNode());
        Assert.That(WorldData.parts.all[drawn.id], Is.SameAs(drawn));

        reward.Reset();
        Assert.That((reward.name, reward.cLevel, reward.dataPart, reward.image), Is.EqualTo(("", -1, (DataPart?)null, picture)));
        Assert.That(((RewardPart)reward.Copy()).CreateData().dataPart!.sub, Is.EqualTo(PartSub.WeaponLight), "a copy gives the same kind");
    }

    [TestCase(-1, 0)]
    [TestCase(5, 5)]
    [TestCase(7, 5)]
    public void APartByChanceTakesTheNearestQualityThereIs(int wanted, int given)
    {
        var reward = new RewardPart().Init_Random(wanted, "WH_RailGun");
        reward.AS_ApplyAdd(new JsonNode());
        Assert.That((reward.dataPart!.quality, WorldData.parts.all.ContainsKey(reward.dataPart.id)), Is.EqualTo((given, true)));
    }

    [Test]
    public void AHullComesWithAShip()
    {
        var reward = new RewardPart().Init_Fix("MF_Halberd");
        var request = new JsonNode();
        reward.AS_ApplyAdd(request);
        var ship = WorldData.customUnits.all.Values.Single();
        Assert.That((ship.rootId, reward.dataPart!.installOn), Is.EqualTo((reward.dataPart.id, ship.id)));
        Assert.That(request.Has("partAdds") && request.Has("customUnitAdds"));

        reward.ASRollback();
        Assert.That((WorldData.customUnits.all.Count, WorldData.parts.all.Count), Is.EqualTo((0, 2)));
    }

    [Test]
    public void AWholeShipComesAndGoesWithItsParts()
    {
        var reward = new RewardCustomUnit("MF_ChangJian_Newbie");
        reward.AS_ApplyAdd(new JsonNode());
        Assert.That(WorldData.parts.all, Has.Count.GreaterThan(3));
        reward.ASRollback();
        Assert.That((WorldData.customUnits.all.Count, WorldData.parts.all.Count), Is.EqualTo((0, 2)));
    }

    [TestCase("{'c':'Part','q':1,'n':'MH_Corsair','pm':'Fix','ps':3,'ri':0}", 3)]
    [TestCase("{'c':'Part','q':2,'n':'WL_Flak','pm':'Data','ps':1,'pd':{'n':'WL_Flak','q':2,'i':30,'l':4,'s':1,'a1':'KEE1','a2':'PRE2'},'ri':0}", 1)]
    public void AServersPartIsReadAndWrittenAlike(string json, int star)
    {
        json = json.Replace('\'', '"');
        var reward = (RewardPart)RewardFactory.CreateFromJson(JsonNode.Parse(json))!;
        Assert.That(reward.ToJsonObject(shortName: true).ToString(), Is.EqualTo(JsonNode.Parse(json).ToString()));
        Assert.That(reward.CreateData().dataPart!.star, Is.EqualTo(star));
    }

    [Test]
    public void APartOfANewerGameIsShownButNotGiven()
    {
        var unknown = "";
        RewardPart.onUnknownPart = name => unknown = name;
        var reward = RewardFactory.CreateFromJson(JsonNode.Parse("""{"c": "Part", "n": "WH_Future", "pm": "Fix"}"""))!;
        ExpectError("PartDefine not found ,name=WH_Future");

        var request = new JsonNode();
        reward.AS_ApplyAdd(request);
        Assert.That((reward.isValid, reward.nameText, request.count), Is.EqualTo((false, "Unknown part", 0)));
        Assert.That(reward.IsOverMaxLimit(out var why) && why.Contains("not known"), why);
        Assert.That(unknown, Is.EqualTo("WH_Future"));
    }

    [TestCase("MH_Corsair", "captains' quarters are full: there is no room for Tobin Rusk")]
    [TestCase("MF_Halberd", "no room for more: Halberd")]
    [TestCase("WH_RailGun", "warehouse has no room for this: Rail gun")]
    public void EachPartNamesWhatIsFull(string part, string why)
    {
        ConfigMisc._.HeroCapacityBase = ConfigMisc._.CustomUnitCapacityBase = ConfigMisc._.PartCapacityBase = 0;
        Assert.That(new RewardPart().Init_Random(1, part).IsOverMaxLimit(out var told) && told.Contains(why), told);
    }

    [TestCase("{'c':'Part','q':2,'n':'WH_RailGun','pm':'Random','pc':50}")]
    [TestCase("{'c':'Part','n':'MH_Corsair','pm':'Data','pd':{'n':'MH_Corsair','q':1,'i':0,'l':4,'s':2}}")]
    public void AMailGivesEverybodyTheSamePart(string json)
    {
        var reward = (RewardPart)RewardFactory.CreateFromJson(JsonNode.Parse(json.Replace('\'', '"')))!;
        var (now, kept) = (reward.CreateData().dataPart!, (RewardPart)reward.ToPreservableMode(copyNew: true));
        var later = ((RewardPart)kept.Copy()).CreateData().dataPart!;
        Assert.That((later.name, later.quality, later.level, later.star, later.affixStr),
            Is.EqualTo((now.name, now.quality, now.level, now.star, now.affixStr)));
    }
}
