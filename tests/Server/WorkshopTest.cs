using Cheat = System.Action<JsonNode>;

public class WorkshopTest : GameTest
{
    private const string Veteran = """
        {
            "playerBase": {"level": 10, "exp": 0, "talentTechPoint": 0},
            "playerStates": [{"id": 3, "i": 12, "s": "", "t": ""}],
            "scPlayerItems": [{"id": 2, "a": 4000}],
            "playerVars": [{"id": 1, "n": "Reinforce.WingDrill", "i": 1, "s": "", "t": "4000000000000"}],
            "playerCollections": [{"id": 1, "n": "Blueprint.WL_Flak", "a": 12}],
            "passState": {"passPoint": 25, "passLevel": 0, "endlessPoint": 0, "endlessLevel": 0}
        }
        """;

    private static readonly Cheat[] _drillCheats =
    [
        body => body["accountCosts"]![0]!["amount"] = 1,
        body => body["playerVarSets"]![0]!["int"] = 100,
        body => body["playerVarSets"]![0]!["name"] = "Reinforce.GunneryDrill",
        body => body["playerVarSets"]![0]!["ts"] = VaelNetworkTime.time.AddDays(1).ToTimestamp(),
        body => body["playerVarSets"]!.Add(body["playerVarSets"]![0]),
        body => body.Remove("playerVarDeletes"),
        body => body["name"] = "HotMeals",
        body => body["kind"] = "Product",
    ];

    [Test]
    public void ADrillWorksForItsTimeAndEndsTheLast()
    {
        PlayAs(Veteran);
        var drill = Make("GunDrill", body => ZTWorldData.vars.AS_Delete([new PlayerVarValueSet("Reinforce.WingDrill")], body)
            && ZTWorldData.account.AS_Cost(new AccountChange(AccountType.Money, 500), body)
            && ZTWorldData.vars.AS_Set([Formula("GunDrill").GetVarSets()![0]!], body));
        foreach (var cheat in _drillCheats)
        {
            var greedy = drill.Copy();
            cheat(greedy);
            Assert.That(Code(Ask("reward.open", greedy)), Is.Not.Zero, $"{greedy}");
        }

        Assert.That(Code(Ask("reward.open", drill)), Is.Zero);
        Assert.That(Code(Ask("reward.open", drill)), Is.Not.Zero, "a second time");
        Assert.That(Pull()["playerVars"]!.items.Select(var => var["n"]!.asString), Is.EqualTo(new[] { "Reinforce.GunDrill" }));

        now += TimeSpan.FromMinutes(2);
        var running = Pull()["playerVars"]![0]!;
        var more = new JsonNode { ["id"] = running["id"], ["value"] = 500, ["oldValue"] = running["i"] };
        Assert.That(Code(Ask("playerVar.increase", With(NewBody(), "playerVarIncs", JsonNode.Array(more)))), Is.EqualTo(RspCodeBasic.ClientError));
    }

    [Test]
    public void CrewsRestUntilNobodyIsTiredAndABattleTakesItsShare()
    {
        PlayAs(Veteran);
        var leave = Make("ShoreLeave", body => ZTWorldData.account.AS_Cost(new AccountChange(AccountType.Money, 800), body)
            && ZTWorldData.scItems.AS_Add(new PlayerItemChange("MoraleIndex", 5000), body));
        var greedy = leave.Copy();
        greedy["scPlayerItemAdds"]![0]!["amount"] = 9000;
        Assert.That(Code(Ask("reward.open", greedy)), Is.EqualTo(RspCodeBasic.ClientError), "more than anybody can rest");
        Assert.That(Code(Ask("reward.open", leave)), Is.Zero);
        Assert.That(Code(Ask("reward.open", leave)), Is.EqualTo(RspCodeBasic.ClientError), "a second time");
        var start = StartOf("FirstContact");
        Assert.That(Code(Ask("reward.open", Without(start, "scPlayerItemCosts"))), Is.EqualTo(RspCodeBasic.ClientError), "with fuel alone");
        Assert.That(Code(Ask("reward.open", start)), Is.Zero);
    }

    [TestCase(250, true)]
    [TestCase(1, false)]
    public void ALookAtOtherTraitsHasItsPrice(int paid, bool isEnough)
    {
        PlayAs(Veteran);
        var look = Make("OtherTraits", body => ZTWorldData.account.AS_Cost(new AccountChange(AccountType.Money, paid), body));
        Assert.That(Code(Ask("reward.open", look)) == 0, Is.EqualTo(isEnough));
    }

    [Test]
    public void BlueprintsBecomeAPartOfASet()
    {
        PlayAs(Veteran);
        var build = Make("WL_Flak", body => ZTWorldData.collections.AS_Cost(new PlayerCollectionChange("Blueprint.WL_Flak", 10), body)
            && ZTWorldData.items.AS_Cost(new PlayerItemChange("MaterialMetal", 20), body));
        Assert.That(Code(Ask("reward.open", With(build, "name", "WH_Mortar"))), Is.EqualTo(RspCodeBasic.ClientError));
        var part = Take(build)["partAdds"]![0]!;
        Assert.That((part["n"]!.asString, part["q"]!.asInt, part["i"]!.asInt), Is.EqualTo(("WL_Flak", PartQuality.Set10, 50)));
    }

    [TestCase(12)]
    [TestCase(13, TestName = "{m}(also after one that has left the table)")]
    public void WhoeverPlaysOnAfterTheLastMissionIsWrittenTo(int won)
    {
        PlayAs(Veteran.Replace("\"i\": 12", $"\"i\": {won}"));
        Take(StartOf("FirstContact"));
        Assert.That(ZTWorldData.passState.passPoint, Is.EqualTo(26), "as many points as the mission's number");

        Take(StartOf("ThornBelt"));
        Assert.That(Ask("mails.get")["mails"]!.items.Last()["attachments"]![0]!["n"]!.asString, Is.EqualTo("FuelBox"));
        Assert.That(Pull()["passState"]!["passLevel"]!.asInt, Is.EqualTo(1));
    }

    private static InfoForgeFormula Formula(string name)
    {
        InfoForgeFormula? found = null;
        InfoForgeFormulaList.Init("Stores", list => found = list.Find(formula => formula.name == name));
        return found!;
    }

    private JsonNode Make(string name, Func<JsonNode, bool> pay) => With(With(Changed(pay), "kind", "Forge"), "name", name);

    /// <summary>Pays, takes what there is, and gives the request that took it.</summary>
    private JsonNode Take(JsonNode open)
    {
        var offer = Ask("reward.open", open);
        Assert.That(Code(offer), Is.Zero, $"{open}");
        var claim = Changed(body => offer["rewards"]!.items.All(reward =>
        {
            RewardFactory.CreateFromJson(reward)!.AS_ApplyAdd(body);
            return true;
        }));
        Assert.That(Code(Ask("reward.claim", With(claim, "offerId", offer["offerId"]!))), Is.Zero, $"{claim}");
        return claim;
    }
}
