/// <summary>What the game makes of replies, sound or not.</summary>
public class PullTest : PlayerTest
{
    [Test]
    public void ABadReplyFillsWhatItCanAndNamesEachMistakeOnce()
    {
        ZTWorldData.Init();
        ZTWorldData.OnDataPulling(JsonNode.Parse("""
            {
              "account": {"moneyStr": "10", "billStr": "x", "crystalStr": "3"}, "surplus": [1],
              "playerBase": {"level": 4},
              "playerItems": [{"id": 1, "a": 5, "new": true}, {"id": 30}, {"id": 31}, "32|7|", {"id": 999, "a": 1}, null],
              "playerStates": [{"id": 99, "i": 0, "s": ""}, {"id": 2, "i": 7, "s": "x"}, {"id": 1, "i": "0", "s": ""}],
              "talentTech": "1x"
            }
            """));
        ZTWorldData.OnDataFillStart();
        ZTWorldData.OnDataPullingSegment(JsonNode.Parse("""
            {
              "parts": [
                {"id": 2, "n": "WL_Flak"}, "3|WL_Flak|1|10|1|0||", "3|WL_Flak|1|10|1|0||",
                {"id": 2000000000, "n": "WL_Flak", "q": 1, "i": 1, "l": 1, "s": 0, "a": ""}],
              "genericUnits": [
                {"id": 9, "n": "Gone", "l": 1, "s": 0, "b": 0, "i": [], "sl": [], "d": []},
                {"id": 1, "n": "Swift", "l": 1, "s": 0, "b": 3, "i": [4], "sl": [1], "d": []}]
            }
            """));

        Assert.That((ZTWorldData.account.money, ZTWorldData.playerBase.level, ZTWorldData.playerBase.init), Is.EqualTo((10, 4, false)));
        Assert.That((ZTWorldData.items["FuelBox"], ZTWorldData.items["MaterialBattery"], ZTWorldData.items.init), Is.EqualTo((5, 7, false)));
        Assert.That((ZTWorldData.states.GetInt("NewUserMailGift"), ZTWorldData.states.init), Is.EqualTo((7, false)));
        Assert.That(ZTWorldData.parts.all.Keys, Is.EqualTo(new[] { 3 }));
        Assert.That(ZTWorldData.units.allUnitNameArray, Is.EqualTo(new[] { "Swift" }));
        Assert.That(ZTWorldData.units.Get("Swift")!.driverInstall, Is.EqualTo(new[] { 0, 0, 0 }), "nobody sits where a pilot is missing");
        Assert.That((ZTWorldData.dataPullError, ZTWorldData.dataPullErrorMsg), Is.EqualTo((true, "parts: data parse/load fail")));

        foreach (var mistake in new[]
        {
            "\"x\" is no whole number", "\"exp\" is missing", "\"a\" is missing", "\"id\" is missing", "\"i\" is no whole number", "\"x\" is no level",
            "\"q\" is missing", "part 3 is there twice", "2000000000 is no possible id",
        })
            ExpectError(mistake);
    }

    [TestCase("""{}""", "sentinel node not found")]
    [TestCase("""{"sentinel": {"sentinel": "sentinel"}}""", "sentinel node is not array")]
    [TestCase("""{"sentinel": []}""", "sentinel array0 is invalid")]
    [TestCase("""{"sentinel": [{"sentinel": "other"}]}""", "sentinel array0 value is error")]
    [TestCase("""{"sentinel": [{"sentinel": "sentinel"}]}""", null)]
    public void AReplyThatWasCutOffIsNoticed(string reply, string? problem)
    {
        ZTWorldData.OnDataPulling(JsonNode.Parse(reply));
        GlobalSystem.dataPullSentinelCheck = true;
        ZTWorldData.OnDataPulling(JsonNode.Parse(reply));
        if (problem is not null)
            ExpectError(problem);
    }

    [TestCase("""["1|MF_Maul|19|0|2|0|||", {"id": 2, "n": "WH_RailGun", "q": 1, "i": 30, "l": 4, "s": 1, "a": ""}, "4|WL_Flak|0|10|1|0||||"]""", "")]
    [TestCase("""["1|MF_Maul|19|0|2|0|||"]""", "parts: count is not equal")]
    [TestCase("""["9|MF_Maul|19|0|2|0|||"]""", "parts: count is not equal")]
    [TestCase("""["1|MF_Maul|x|0|2|0|||"]""", "parts: count is not equal")]
    public void AfterAnAbsenceEverythingMustComeBackOnce(string parts, string problem)
    {
        ZTWorldData.dataBackgroundPullTarget.Add("parts");
        ZTWorldData.OnDataBackgroundFillStart();
        ZTWorldData.OnDataBackgroundPullingSegment(JsonNode.Parse($$"""{"parts": {{parts}}}"""));
        ZTWorldData.OnDataBackgroundFillEnd();
        Assert.That((ZTWorldData.dataBackgroundPullError, ZTWorldData.dataBackgroundPullErrorMsg), Is.EqualTo((problem != "", problem)));
        Assert.That(ZTWorldData.parts.all, Has.Count.EqualTo(3));
        if (problem == "")
            Assert.That((ZTWorldData.parts.Get(1)!.level, ZTWorldData.parts.Get(2)!.affixStr), Is.EqualTo((2, "")));
    }

    [Test]
    public void WhatTheTablesDoNotKnowIsNoReasonForANewLogin()
    {
        var reply = JsonNode.Parse("""{"playerItems": [{"id": 999, "a": 1, "ts": ""}], "playerRenowns": [{"id": 9, "a": 5, "l": 1}, {"id": 1, "a": 5, "l": 0}]}""");
        ZTWorldData.OnDataPulling(reply);
        ZTWorldData.dataBackgroundPullTarget.AddRange(reply.names);
        ZTWorldData.OnDataBackgroundFillStart();
        ZTWorldData.OnDataBackgroundPulling(reply);
        ZTWorldData.OnDataBackgroundFillEnd();
        Assert.That(ZTWorldData.dataBackgroundPullErrorMsg, Is.Empty);
    }

    [Test]
    public void WhatAServerCannotReadStaysInTheSaveAndBarsNobody()
    {
        const string wren = """{"id":2,"n":"Wren","l":1,"s":0,"b":7,"i":[],"sl":[],"d":"none"}""", part = """{"id":7,"n":"WL_Flak"}""";
        server.Read(JsonNode.Parse($$"""
            {"genericUnits": [{{wren}}, {"id": 1, "n": "Swift", "l": 3, "s": 0, "b": 0, "i": [], "sl": [], "d": []}], "parts": [{{part}}, "1|MF_Maul|19|0|2|0|||", "2|WH_RailGun|1|30|4|1|||"]}
            """));
        ExpectError(part);
        ExpectError(wren);
        Assert.That((server.ToText("genericUnits").Contains(wren), server.ToText("parts").Contains(part)), Is.EqualTo((true, true)));

        ZTWorldData.Init();
        Pull(server.Write());
        Assert.That((ZTWorldData.units.allUnitNameArray, ZTWorldData.parts.all.Keys), Is.EqualTo((new[] { "Swift" }, new[] { 1, 2 })));
    }

    [Test]
    public void ListsOfGiftsMayBecomeShorter()
    {
        Given("Data/Define/CommonBonus/RewardRenownLevelMiners.xml", "<CommonRewardList><CommonReward number='10'/></CommonRewardList>");
        server.Read(JsonNode.Parse("""{"playerRenowns": [{"id": 1, "a": 500, "l": 2, "c2": [true, false, false]}]}"""));
        ZTWorldData.Init();
        Pull(server.Write());
        Assert.That((ZTWorldData.renowns["Miners"], ZTWorldData.renowns.HasCanClaimReward()), Is.EqualTo((500, false)));
        Assert.That(Owned(), Is.EqualTo(Stored()));
    }

    /// <summary>The next thing of the list must not get it: the server would refuse that for ever.</summary>
    [Test]
    public void WhatTheTablesNoLongerWantKeepsItsNumber()
    {
        InfoPlayerCollection.Get("StarChart").serverDelete = true;
        InfoPlayerPermission.Get("CustomUnitSlotLevel.ModuleArmor")!.serverDelete = true;
        InfoPlayerVar.Get("DoubleRewardUntil").serverDelete = true;
        server.Read(JsonNode.Parse("""
            {"playerCollections": ["1|StarChart|4|"], "playerPermissions": ["1|CustomUnitSlotLevel.ModuleArmor|1"], "playerVars": ["1|DoubleRewardUntil|1||"]}
            """));
        ZTWorldData.Init();
        Pull(server.Write());
        Assert.That((ZTWorldData.collections["StarChart"], ZTWorldData.permissions["CustomUnitSlotLevel.ModuleArmor"]), Is.EqualTo((0, 0)));

        Send("gifts", body => ZTWorldData.collections.AS_Add(new PlayerCollectionChange("OldBeacon", 1), body)
            && ZTWorldData.permissions.AS_Add(new PlayerPermissionObtain("Reinforce.HullYard", 1), body)
            && ZTWorldData.vars.AS_Set(new PlayerVarValueSet("Reinforce.HullYard"), body));
        Assert.That(Owned(), Is.EqualTo(Stored()));
    }

    [Test]
    public void ACollectionWithAnotherNumberIsNotTheSame()
    {
        ZTWorldData.collections.FillData(JsonNode.Parse("""{"playerCollections": ["1|StarChart|2|"]}"""));
        ZTWorldData.dataBackgroundPullTarget.Add("playerCollections");
        ZTWorldData.OnDataBackgroundFillStart();
        ZTWorldData.OnDataBackgroundPulling(JsonNode.Parse("""{"playerCollections": ["7|StarChart|9|"]}"""));
        ZTWorldData.OnDataBackgroundFillEnd();
        Assert.That((ZTWorldData.dataBackgroundPullErrorMsg, ZTWorldData.collections["StarChart"]), Is.EqualTo(("playerCollections:id not match", 2)));
    }

    [Test]
    public void TheServerChangesSomeThingsByItself()
    {
        ZTWorldData.OnEventDataScUpdate(new SocketIOEvent("scPlayer.update", JsonNode.Parse("""
            {"scPlayerItems": [{"id": 1, "a": 9}, {"id": 8, "a": 1}], "scPlayerStates": [{"id": 3, "i": 4, "s": "up"}]}
            """)));
        Assert.That((ZTWorldData.scItems["SeasonMedal"], ZTWorldData.scStates.GetInt("Signal"), ZTWorldData.scStates.GetStr("Signal")),
            Is.EqualTo((9, 4, "up")));
        ExpectError("\"id\" 8 is no item");

        ZTWorldData.OnEventDataScUpdate(new SocketIOEvent("scPlayer.update"));
        Assert.That((ZTWorldData.scItems["SeasonMedal"], ZTWorldData.scStates.GetInt("Signal")), Is.EqualTo((9, 4)), "an event without data changes nothing");
    }

    [Test]
    public void PartsAndShipsFitTogetherAfterLoading()
    {
        var reply = server.Write();
        reply["customUnits"] = JsonNode.Parse("""
            [{"id": 1, "rootId": 1, "nickName": "First", "slots": [{"n": "Bow", "id": 2}, {"n": "Stern", "id": 9}]},
             {"id": 2, "rootId": 4, "nickName": "No hull", "slots": []},
             {"id": 3, "rootId": 0, "nickName": "Second", "slots": [{"n": "Bow", "id": 2}]}]
            """);
        server.Read(reply);
        ZTWorldData.Init();
        Pull(reply);
        ExpectError("part id no found : 9");

        Assert.That(ZTWorldData.customUnits.all.Values.Select(ship => (ship.nickName, ship.slots.Count)), Is.EqualTo(new[] { ("First", 1), ("Second", 0) }));
        Assert.That(ZTWorldData.parts.all.Values.Select(part => part.installOn), Is.EqualTo(new[] { 1, 1, 0 }));
        Assert.That(Owned(), Is.EqualTo(Stored()), "the server was told");
    }

    [Test]
    public void ANewcomerGetsHisFirstShips()
    {
        var reply = server.Write();
        reply["customUnits"] = JsonNode.Array();
        reply["parts"] = JsonNode.Array();
        server.Read(reply);
        ZTWorldData.Init();
        Pull(reply);
        Assert.That(ZTWorldData.customUnits.unitIdList, Has.Count.EqualTo(3));
        Assert.That(Owned(), Is.EqualTo(Stored()));
    }

    [Test]
    public void NothingIsLostByASlipInATable()
    {
        var reply = JsonNode.Parse("""
            {"playerStates": [{"id": 77, "i": 1, "s": ""}], "genericUnits": [{"id": 9, "n": "Gone", "l": 1, "s": 0, "b": 0, "i": [], "sl": [], "d": []}],
             "playerPermissions": [{"id": 5, "a": 2, "n": "Gone"}], "playerItems": [{"id": 999, "a": 1, "ts": ""}],
             "playerRenowns": [{"id": 9, "a": 5, "l": 1}]}
            """);
        server.Read(reply);
        foreach (var name in reply.names)
            Assert.That(server.Write(name).ToString(), Is.EqualTo(reply[name]!.ToString()));
    }
}
