using Cheat = System.Action<JsonNode>;

/// <summary>Signals, harbours and relics: each answer has its price and its gain, and comes once.</summary>
public class SignalTest : GameTest
{
    private const string Sides = """[{"id": 1, "a": 70, "l": 4}, {"id": 2, "a": 0, "l": 0}]""";

    [SetUp]
    public void LoadCallers()
    {
        InfoIncident.Init();
        InfoGenericEventList.Init();
    }

    [TestCase("LostFreighter", 201, "Help")]
    [TestCase("BrokenHull", 401, "Sell")]
    [TestCase("OldPilot", 101, "Listen")]
    [TestCase("BeaconRiddle", 301, "Us")]
    public void ACallerIsAnsweredOnce(string name, int id, string answer)
    {
        PlayAs(Captain(id));
        var result = InfoIncident.dict[name][0].result.First(result => result.value == answer);
        var open = Answer("Signal", name, answer, ConsumeFactory.Create(result.consumes, 12));
        Refuses("reward.open", open, [
            body => body["name"] = "Driftwood",
            body => body["answer"] = "Bribe",
            .. result.consumes.Count > 0 ? (Cheat[])[body => body.Remove("accountCosts"), body => body.Remove("playerItemCosts")] : [],
        ]);

        var offer = Ask("reward.open", open);
        Assert.That((Code(offer), offer["scPlayerStates"]![0]!["i"]!.asInt), Is.EqualTo((0, 0)), $"{offer}");
        var claim = Claim(offer);
        Refuses("reward.claim", claim, [
            body => body["accountAdds"] = JsonNode.Parse("""[{"type": "money", "amount": 90000}]"""),
            body => body["playerRenownAdds"] = JsonNode.Parse("""[{"id": 1, "name": "Miners", "old": 70, "amount": 40}]"""),
        ]);
        Assert.That(Code(Ask("reward.claim", claim)), Is.Zero, $"{claim}");
        AssertInStep();
        now += TimeSpan.FromMinutes(2);
        Assert.That(Code(Ask("reward.open", Answer("Signal", name, answer, []))), Is.EqualTo(RspCodeBasic.ClientError), "he is gone");
    }

    [Test]
    public void WhoeverIsPutOffAsksTheSameLater()
    {
        PlayAs(Captain(201, levelOfCall: 5));
        var result = InfoIncident.dict["LostFreighter"][0].result.First(result => result.value == "Help");
        Assert.That(Code(Ask("reward.open", Answer("Signal", "LostFreighter", "Help", ConsumeFactory.Create(result.consumes, 12)))), Is.Not.Zero);
        Assert.That(Code(Ask("reward.open", Answer("Signal", "LostFreighter", "Help", ConsumeFactory.Create(result.consumes, 5)))), Is.Zero);
    }

    /// <summary>He will not tell it again.</summary>
    [Test]
    public void WhatAnOldPilotToldIsInTheMailWhenTheLineBroke()
    {
        PlayAs(Captain(101));
        var story = Ask("reward.open", Answer("Signal", "OldPilot", "Listen", []));
        Play();
        var mail = Ask("mails.get")["mails"]!.items.Last();
        Assert.That($"{mail["attachments"]}", Is.EqualTo($"{story["rewards"]}"));
        var claim = With(NewBody(), "mailId", mail["id"]!);
        RewardFactory.CreateFromJson(mail["attachments"]![0]!)!.AS_ApplyAdd(claim);
        Assert.That(Code(Ask("mails.claim", claim)), Is.Zero);
        AssertInStep();
    }

    /// <summary>Nobody pays twice for a battle that was lost, and nobody is paid for it before it is won.</summary>
    [Test]
    public void AFlagshipWaitsUntilItIsBeaten()
    {
        PlayAs(Captain(601));
        var costs = ConsumeFactory.Create(InfoIncident.dict["RaiderFlagship"][0].result[0].consumes, 12);
        Assert.That(Code(Ask("reward.open", Answer("Signal", "RaiderFlagship", "Hunt", []))), Is.EqualTo(RspCodeBasic.ClientError), "for nothing");
        var lost = Ask("reward.open", Answer("Signal", "RaiderFlagship", "Hunt", costs));
        Assert.That((Code(lost), ZTWorldData.collections["StarChart"]), Is.EqualTo((0, 1)));

        var won = Ask("reward.open", Answer("Signal", "RaiderFlagship", "Hunt", []));
        var again = With(With(With(NewBody(), "kind", "Mission"), "name", "RaiderFlagship"), "again", true);
        Assert.That(Ask("reward.open", again)["offerId"]!.asInt, Is.EqualTo(won["offerId"]!.asInt), "the victory was won without a line");
        Assert.That(Code(Ask("reward.claim", Claim(won))), Is.Zero);
        now += TimeSpan.FromMinutes(2);
        Assert.That(Code(Ask("reward.claim", Claim(won))), Is.EqualTo(RspCodeBasic.ClientError), "a second time");
        Assert.That(Code(Ask("reward.open", Answer("Signal", "RaiderFlagship", "Hunt", []))), Is.EqualTo(RspCodeBasic.ClientError), "it is gone");
    }

    [Test]
    public void SomebodyCallsAfterTheFourthVictoryAndNobodyElseUntilHeIsAnswered()
    {
        PlayAs("""{"playerStates": [{"id": 3, "i": 2, "s": ""}, {"id": 4, "i": 0, "s": "1,2,3"}]}""");
        Assert.That(Win("Blockade", 3), Is.Zero, "too early");
        var caller = Win("PicketLine", 4);
        Assert.That(caller, Is.Positive);
        now += TimeSpan.FromHours(2);
        Assert.That(Win("ThornBelt", 5), Is.EqualTo(caller));
    }

    [TestCase(4, "", true)]
    [TestCase(1, "", false)]
    [TestCase(1, "Hunt", true, TestName = "Whoever is paid waits")]
    public void WhoeverAsksForWhatThePlayerNoLongerHasGivesWay(int charts, string paid, bool waits)
    {
        PlayAs(Captain(601).Replace("\"a\": 4", $"\"a\": {charts}").Replace("\"i\": 12", "\"i\": 11")
            .Replace("\"i\": 601, \"s\": \"\"", $"\"i\": 601, \"s\": \"{paid}\""));
        Assert.That(Win("Gatehouse", 12), waits ? Is.EqualTo(601) : Is.Positive.And.Not.EqualTo(601));
    }

    [Test]
    public void WhoeverWasPaidAndLeftTheTablesGivesWay()
    {
        PlayAs(Captain(999).Replace("\"i\": 12", "\"i\": 11").Replace("\"i\": 999, \"s\": \"\"", "\"i\": 999, \"s\": \"Hunt\""));
        Assert.That(Win("Gatehouse", 12), Is.Positive.And.Not.EqualTo(999));
    }

    [Test]
    public void WhoeverCallsWaitsForThePayOfTheNextBattle()
    {
        PlayAs(Captain(201).Replace("\"100000\"", "\"0\"").Replace("\"a\": 4", "\"a\": 1").Replace("\"i\": 12", "\"i\": 11"));
        Assert.That(Win("Gatehouse", 12), Is.EqualTo(201));
    }

    [TestCase(0)]
    [TestCase(201, TestName = "{m}(also while somebody waits who was put off)")]
    public void ThreeChartsLeadToTheFlagshipNext(int waiting)
    {
        PlayAs(Captain(waiting).Replace("\"i\": 12", "\"i\": 11"));
        Assert.That(Win("Gatehouse", 12), Is.EqualTo(601));
    }

    /// <summary>As soon as it is on the star map, and not before.</summary>
    [TestCase(3, false)]
    [TestCase(4, true)]
    public void AHarbourAnswersWhoeverCanSeeIt(int won, bool answers)
    {
        PlayAs(Captain(0).Replace("\"i\": 12", $"\"i\": {won}"));
        var granted = InfoGenericEventList.all["Traders"].Select(offer => offer.results[0])
            .Any(answer => Code(Ask("reward.open", Answer("Harbour", "Traders", answer.name, ConsumeFactory.CreateByArray(answer.consumes, 12)))) == 0);
        Assert.That(granted, Is.EqualTo(answers));
    }

    [Test]
    public void AHarbourHasOneOfferADay()
    {
        PlayAs(Captain(0));
        var (first, latest) = (now, -1);

        // In between somebody sets his clock back, and on again.
        foreach (var day in (int[])[0, 1, 2, 1, 2, 3, 4, 5])
        {
            now = first + TimeSpan.FromDays(day);
            Play();
            var refresh = Changed(body =>
            {
                body["playerDailyRefresh"] = new JsonNode
                {
                    ["oldTS"] = ZTWorldData.playerInfo.dailyRefreshTime.ToTimestamp(), ["ts"] = now.ToLocalTime().Date.ToTimestamp(),
                };
                return true;
            });
            Assert.That(Code(Ask("playerInfo.refresh", refresh)), Is.Zero);

            var granted = InfoGenericEventList.all["Traders"].Select(offer => offer.results[0])
                .Count(answer => Code(Ask("reward.open", Answer("Harbour", "Traders", answer.name, ConsumeFactory.CreateByArray(answer.consumes, 12)))) == 0);
            Assert.That(granted, Is.EqualTo(day > latest ? 1 : 0), $"day {day}");
            latest = Math.Max(latest, day);
        }
    }

    [Test]
    public void RelicsThatHoldACoreAreTakenApart()
    {
        PlayAs(Captain(0));
        var beacon = Answer("Relic", "OldBeacon", "", [new ConsumePlayerCollection("OldBeacon", 1)]);
        beacon.Remove("answer");
        Refuses("reward.open", beacon, [body => body.Remove("playerCollectionCosts"), body => body["name"] = "StarChart"]);
        var offer = Ask("reward.open", beacon);
        Assert.That((offer["rewards"]![0]!["n"]!.asString, Code(Ask("reward.claim", Claim(offer)))), Is.EqualTo(("Q10PartCreater", 0)));
        AssertInStep();
    }

    /// <summary>The last gift of the miners.</summary>
    [Test]
    public void WarmLightsAreWornByAllShipsOfTheHull()
    {
        PlayAs(Captain(0));
        var miners = ZTWorldData.renowns.Get("Miners")!;
        var gift = Changed(body =>
        {
            miners.AS_ClaimLevelReward(3, body);
            RewardFactory.CreateByArray(miners.commonRewards[3]).ForEach(reward => reward.AS_ApplyAdd(body));
            return true;
        });
        Assert.That(Code(Ask("playerRenown.levelClaim", gift)), Is.Zero);
        Assert.That(Pull()["customUnits"]!.items.Select(ship => ship["skin"]!.asString), Is.EqualTo(new[] { "", "Ember", "" }));
    }

    /// <summary>Who mends the lamp hears the choir, and finds the crate; who takes it apart never does.</summary>
    [TestCase("Mend", true)]
    [TestCase("Take", false)]
    public void APlaceRemembersWhatWasDoneThere(string first, bool isLit)
    {
        const string buoy = "201", choir = "203";
        PlayAs(Captain(0));
        var metal = first == "Mend" ? new ConsumeList { new ConsumePlayerItem("MaterialMetal", 3) } : [];
        Assert.That(Code(Ask("reward.open", Answer("Place", choir, "Listen", []))), Is.EqualTo(RspCodeBasic.ClientError), "not there yet");
        Assert.That(Code(Ask("reward.open", Answer("Place", buoy, "Open", []))), Is.EqualTo(RspCodeBasic.ClientError), "not begun");
        Assert.That(Code(Ask("reward.claim", Claim(Ask("reward.open", Answer("Place", buoy, first, metal))))), Is.Zero);
        AssertInStep();

        now += TimeSpan.FromMinutes(2);
        Assert.That(Code(Ask("reward.open", Answer("Place", buoy, first, metal))), Is.EqualTo(RspCodeBasic.ClientError), "a second time");
        Assert.That(Code(Ask("reward.open", Answer("Place", buoy, "Open", []))) == 0, Is.EqualTo(isLit));
        Assert.That(Code(Ask("reward.open", Answer("Place", choir, "Listen", []))) == 0, Is.EqualTo(isLit));
    }

    /// <summary>All missions are won, and this incident calls; 0 for none.</summary>
    private static string Captain(int caller, int levelOfCall = 0) => $$"""
        {
            "account": {"moneyStr": "100000", "billStr": "0", "crystalStr": "0"},
            "playerBase": {"level": 12, "exp": 0, "talentTechPoint": 0},
            "playerItems": [{"id": 1, "a": 9}, {"id": 30, "a": 900}],
            "playerStates": [{"id": 3, "i": 12, "s": ""}, {"id": 4, "i": 0, "s": "1,2,3"}],
            "scPlayerStates": [{"id": 3, "i": {{caller}}, "s": ""}, {"id": 15, "i": {{levelOfCall}}, "s": ""}],
            "playerCollections": [{"id": 1, "n": "StarChart", "a": 4}, {"id": 2, "n": "OldBeacon", "a": 1}],
            "playerRenowns": {{Sides}}
        }
        """;

    private JsonNode Answer(string kind, string name, string answer, ConsumeList costs)
    {
        var body = NewBody();
        costs.ForEach(cost => cost.AS_ApplyCost(body, kind));
        body["kind"] = kind;
        body["name"] = name;
        body["answer"] = answer;
        return body;
    }

    private JsonNode Claim(JsonNode offer)
    {
        var claim = NewBody();
        foreach (var reward in offer["rewards"]!.items)
            RewardFactory.CreateFromJson(reward)!.AS_ApplyAdd(claim);
        claim["offerId"] = offer["offerId"];
        return claim;
    }

    private void Refuses(string ev, JsonNode honest, Cheat[] cheats)
    {
        foreach (var cheat in cheats)
        {
            var greedy = honest.Copy();
            cheat(greedy);
            if ($"{greedy}" == $"{honest}")
                continue;
            Assert.That(Code(Ask(ev, greedy)), Is.EqualTo(RspCodeBasic.ClientError), $"{greedy}");
            now += TimeSpan.FromMinutes(2);
        }
    }

    /// <summary>Gives the number of whoever calls then.</summary>
    private int Win(string mission, int id)
    {
        var claim = Claim(Ask("reward.open", StartOf(mission)));
        ZTWorldData.states.AS_Set([new PlayerStateValueSet("MissionPass") { setInt = true, valueInt = id }], claim);
        var answer = Ask("reward.claim", claim);
        Assert.That(Code(answer), Is.Zero, $"{claim}");
        return Pull()["scPlayerStates"]!.items.First(state => state["id"]!.asInt == 3)["i"]!.asInt;
    }
}
