/// <summary>Crews learn with the levels of their ship, and the fleet in its schools.</summary>
public class CrewTest : GameTest
{
    private const string Rich = """
        {
            "account": {"moneyStr": "1000000", "billStr": "1000", "crystalStr": "0"}, "playerBase": {"level": 12, "exp": 0, "talentTechPoint": 0},
            "playerStates": [{"id": 3, "i": 8, "s": ""}, {"id": 4, "i": 0, "s": "1,2,3"}]
        }
        """;

    [Test]
    public void ACrewLearnsWithItsPointsAndForgetsForAPrice()
    {
        PlayAs(Rich);
        var ship = ZTWorldData.customUnits.Get(1)!;
        RaiseToFive(ship);
        Assert.That(Code(Train("1", "0,2,0,0,0,0")), Is.EqualTo(RspCodeBasic.ClientError), "one point too much");
        Assert.That(Code(Train("1", "0,2,-1,0,0,0")), Is.EqualTo(RspCodeBasic.ClientError));
        Assert.That(Code(Train("9", "0,0,0,0,0,0")), Is.EqualTo(RspCodeBasic.ClientError), "no such ship");
        now += TimeSpan.FromMinutes(2);
        Assert.That(Code(Train("1", "nothing")), Is.EqualTo(RspCodeBasic.ClientError));
        Assert.That(Code(Train("1", "0,1,0,0,0,0")), Is.Zero);
        now += TimeSpan.FromMinutes(2);
        Assert.That(Code(Train("1", "1,0,0,0,0,0")), Is.EqualTo(RspCodeBasic.ClientError), "it forgets nothing for nothing");
        Assert.That(Code(Train("1", "0,0,0,0,0,0", ConfigPrice._.CustomUnitStatPointResetCost)), Is.Zero);
        AssertInStep();
    }

    [Test]
    public void TheCrewGoesWithItsShip()
    {
        PlayAs(Rich);
        var ship = ZTWorldData.customUnits.Get(1)!;
        RaiseToFive(ship);
        Assert.That(Code(Train("1", "0,1,0,0,0,0")), Is.Zero);
        Assert.That(Code(Ask("customUnits.remove", Changed(body => ZTWorldData.customUnits.AS_Cost([ship], body)))), Is.Zero);
        Assert.That(Pull()["scPlayerStates"]!.items.First(state => state["id"]!.asInt == 14)["s"]!.asString, Is.EqualTo("{}"));
    }

    [Test]
    public void EachLevelOfASchoolHasItsPrice()
    {
        PlayAs(Rich);
        Assert.That(Code(Learn("Skill", 1)), Is.EqualTo(RspCodeBasic.ClientError));
        for (var level = 0; level < 2; level++)
        {
            now += TimeSpan.FromMinutes(1);
            var offer = Learn("Skill", ConfigPrice.GetSkillLevelUpMoneyCost(level + 1));
            var claim = Changed(body =>
            {
                RewardFactory.CreateFromJson(offer["rewards"]![0]!)!.AS_ApplyAdd(body);
                return true;
            });
            Assert.That(Code(Ask("reward.claim", With(claim, "offerId", offer["offerId"]!))), Is.Zero);
            Assert.That(ZTWorldData.permissions["Reinforce.SkillSchool"], Is.EqualTo(3 * (level + 1)));
        }
    }

    [Test]
    public void NobodyPaysTwiceForALessonThatWaitsInTheMail()
    {
        PlayAs(Rich);
        var price = ConfigPrice.GetSkillLevelUpMoneyCost(1);
        Assert.That(Code(Learn("Skill", price)), Is.Zero);
        Play(); // the line broke before the game heard of it
        Assert.That(Code(Learn("Skill", price)), Is.EqualTo(RspCodeBasic.ClientError));
        Assert.That(Code(Learn("Turret", ConfigPrice.GetTurretLevelUpMoneyCost(1))), Is.Zero);
    }

    private void RaiseToFive(DataCustomUnit ship)
    {
        var hull = ZTWorldData.parts.Get(ship.rootId)!;
        var price = Enumerable.Range(1, 4).Sum(level => ConfigPartPrice.GetPartLevelUpMoneyCost(hull, level));
        Assert.That(Code(Ask("parts.levelUp", Changed(body =>
            ZTWorldData.account.AS_Cost(new AccountChange(AccountType.Money, price), body) && ZTWorldData.parts.AS_LevelUp(hull, 4, body)))), Is.Zero);
    }

    private JsonNode Train(string ship, string points, AmountChange? price = null)
    {
        var body = NewBody();
        price?.AS_Cost(body);
        body["scPlayerStateSets"] = JsonNode.Array(new JsonNode
        {
            ["id"] = 14, ["name"] = CrewPoints.State, ["category"] = "", ["str"] = $"{new JsonNode { [ship] = points }}",
        });
        return Ask("customUnits.train", body);
    }

    private JsonNode Learn(string school, int price)
    {
        var body = NewBody();
        body["accountCosts"] = JsonNode.Array(new JsonNode { ["type"] = "money", ["amount"] = price });
        var answer = Ask("reward.open", With(With(body, "kind", "School"), "name", school));
        if (Code(answer) == 0)
            ZTWorldData.account.AS_Cost(new AccountChange(AccountType.Money, price), NewBody());
        return answer;
    }
}
