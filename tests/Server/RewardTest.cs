public class RewardTest : GameTest
{
    [Test]
    public void ABattleIsPaidForAndPaidOnce()
    {
        Play();
        Assert.That(ZTWorldData.customUnits.all, Has.Count.EqualTo(3));

        var start = StartOf("FirstContact");
        Assert.That(Code(Ask("reward.open", With(start, "name", "Blockade"))), Is.EqualTo(RspCodeBasic.ClientError), "not open yet");
        Assert.That(Code(Ask("reward.open", Without(start, "fuelCost"))), Is.EqualTo(RspCodeBasic.ClientError), "not paid");
        var offer = Ask("reward.open", start);
        Assert.That(Code(offer), Is.Zero);

        var claim = Claim(offer, new PlayerStateValueSet("MissionPass") { setInt = true, valueInt = 1 });
        now += TimeSpan.FromMinutes(1);
        Assert.That(Code(Ask("reward.claim", With(claim, "offerId", 99))), Is.EqualTo(RspCodeBasic.ClientError), "never offered");
        var money = ZTWorldData.account.money;
        Assert.That(Code(Ask("reward.claim", With(claim, "accountAdds", JsonNode.Parse("""[{"type": "money", "amount": 9999}]""")))),
            Is.EqualTo(RspCodeBasic.ClientError), "too much");
        Assert.That(Code(Ask("reward.claim", claim)), Is.Zero, $"{claim}");
        Assert.That((money, ZTWorldData.playerBase.exp), Is.EqualTo((12500, 100)));
        AssertInStep();
        now += TimeSpan.FromMinutes(1);
        Assert.That(Code(Ask("reward.claim", claim)), Is.EqualTo(RspCodeBasic.ClientError), "a second time");

        Assert.That(Code(Ask("reward.open", StartOf("BadCompany"))), Is.Zero);
    }

    /// <summary>The first victory brings armour.</summary>
    [Test]
    public void AMissionPaysWithoutThePartThatIsNoMore()
    {
        Play();
        var armour = InfoPartTemplate.Get("Plating_Good")!;
        var name = armour.name;
        armour.name = "MA_Gone";
        try
        {
            var offer = Ask("reward.open", StartOf("FirstContact"));
            now += TimeSpan.FromMinutes(1);
            Assert.That(Code(Ask("reward.claim", Claim(offer, new PlayerStateValueSet("MissionPass") { setInt = true, valueInt = 1 }))), Is.Zero);
        }
        finally
        {
            armour.name = name;
        }

        AssertInStep();
        ExpectErrors();
    }

    [TestCase(11, "", "FirstContact.1", false)]
    [TestCase(12, "", "FirstContact.1", true)]
    [TestCase(12, "", "FirstContact.2", false)]
    [TestCase(12, "01", "FirstContact.2", false)]
    [TestCase(12, "01", "BadCompany.2", true)]
    [TestCase(12, "4", "FirstContact.4", true)]
    [TestCase(12, "4", "FirstContact.5", false)]
    [TestCase(12, "4", "FirstContact.-1", false)]
    public void EachDifficultyOpensWithTheOneBefore(int passed, string won, string mission, bool isOpen)
    {
        PlayAs($$"""{"playerStates": [{"id": 3, "i": {{passed}}, "s": "{{won}}"}]}""");
        Assert.That(Code(Ask("reward.open", StartOf(mission))), Is.EqualTo(isOpen ? 0 : RspCodeBasic.ClientError));
    }

    [Test]
    public void AHarderVictoryPaysMoreAndItsGiftOnce()
    {
        PlayAs("""{"playerStates": [{"id": 3, "i": 12, "s": "03"}]}""");
        var offer = Ask("reward.open", StartOf("FirstContact.1"));
        int Amount(string name) => offer["rewards"]!.items.Where(reward => reward["n"]?.asString == name).Sum(reward => reward["a"]!.asInt);
        var step = ConfigDifficulty._.steps[0];
        Assert.That(Amount("Money"), Is.EqualTo(2500 + step.rewards[0].amount));
        Assert.That(Amount("PartGoldenChest"), Is.EqualTo(1));

        PlayerStateValueSet Won(string how) => new("MissionPass") { setStr = true, valueStr = how };
        Assert.That(Code(Ask("reward.claim", Claim(offer))), Is.EqualTo(RspCodeBasic.ClientError), "the gift would come again");
        now += TimeSpan.FromMinutes(1);
        Play();
        Assert.That(Code(Ask("reward.claim", Claim(offer, Won("43")))), Is.EqualTo(RspCodeBasic.ClientError), "not won like that");
        now += TimeSpan.FromMinutes(1);
        Play();
        Assert.That(Code(Ask("reward.claim", Claim(offer, Won("13")))), Is.Zero);
        AssertInStep();

        offer = Ask("reward.open", StartOf("FirstContact.1"));
        Assert.That(Amount("PartGoldenChest"), Is.Zero);
        Assert.That(Code(Ask("reward.claim", Claim(offer))), Is.Zero);
    }

    /// <summary>Its own chest may turn out a legendary one, as the gift is.</summary>
    [Test]
    public void AHarderVictoryNamesEachThingOnce()
    {
        PlayAs("""{"playerStates": [{"id": 3, "i": 12, "s": "333333333333"}]}""");
        for (var tries = 0; tries < 5; tries++)
        {
            var rewards = Ask("reward.open", StartOf("PicketLine.4"))["rewards"]!.items;
            Assert.That(rewards.Select(reward => $"{reward["c"]} {reward["n"]}"), Is.Unique);
            now += TimeSpan.FromHours(1);
            Play();
        }
    }

    [Test]
    public void ACodeBringsItsGiftByMailAndOnlyOnce()
    {
        Play();
        int Redeem(string code) => Code(Ask("cdKeyReward.redeem", With(With(With(NewBody(), "cdKey", code), "serverEntryId", "1"), "serverId", 1)));
        Assert.That((Redeem("NOSUCHCODE"), Redeem("firstlight"), Redeem("FIRSTLIGHT")), Is.EqualTo((301, 0, 302)));
        Assert.That(Ask("mails.get")["mails"]!.items.Count(mail => $"{mail["attachments"]}".Contains("PartChest")), Is.EqualTo(1));
    }

    /// <summary>Whom the player has sunk only his game knows. It can name nobody who was not there, and take no more than they had.</summary>
    [Test]
    public void WrecksHoldWhatTheServerHasPromisedAndNoMore()
    {
        PlayAs("""{"playerStates": [{"id": 3, "i": 12, "s": ""}, {"id": 4, "i": 0, "s": "1,2,3"}]}""");
        Assert.That(Ask("reward.open", StartOf("FirstContact")).Has("wrecks"), Is.False, "scouts have nothing");
        var offer = Ask("reward.open", StartOf("TollStation"));
        var (fortress, raider) = (offer["wrecks"]![0]!, offer["wrecks"]![1]!);
        Assert.That((fortress["ship"]!.asString, fortress["chest"]!["n"]!.asString, raider["ship"]!.asString, raider["chest"]!["n"]!.asString),
            Is.EqualTo(("Ember_Citadel", "PartGoldenChest", "Ember_Maul", "PartChest")), "the finest first");
        Assert.That(PartDefine.GetPartSetName(raider["blueprints"]!["n"]!.asString!.Split('.')[1]), Is.EqualTo("Broadside"));

        var found = JsonNode.Array([.. offer["rewards"]!.items, fortress["chest"], fortress["blueprints"], raider["blueprints"]]);
        var honest = Changed(body => GiveAll(found, body));
        honest["offerId"] = offer["offerId"];
        honest["wrecks"] = "Ember_Citadel,Ember_Maul";
        foreach (var cheat in (Action<JsonNode>[])
        [
            body => body["playerItemAdds"]!.Add(JsonNode.Parse("""{"id": 11, "old": 0, "amount": 1}""")),
            body => body["playerCollectionAdds"]![0]!["amount"] = 10,
            body => body["wrecks"] = "Ember_Maul",
            body => body["wrecks"] = "Ember_Citadel,Ember_Maul,Ember_Kolm",
            body => body["wrecks"] = "Ember_Citadel,Ember_Maul,Ember_Maul",
            body => body.Remove("wrecks"),
        ])
        {
            var greedy = honest.Copy();
            cheat(greedy);
            Assert.That(Code(Ask("reward.claim", greedy)), Is.EqualTo(RspCodeBasic.ClientError), $"{greedy}");
            now += TimeSpan.FromMinutes(1);
        }

        Assert.That(Code(Ask("reward.claim", honest)), Is.Zero, $"{honest}");
        AssertInStep();
        now += TimeSpan.FromMinutes(1);
        Assert.That(Code(Ask("reward.claim", honest)), Is.EqualTo(RspCodeBasic.ClientError), "a second time");

        // It got away.
        Assert.That(Code(Ask("reward.claim", Claim(Ask("reward.open", StartOf("BadCompany"))))), Is.Zero);
    }

    /// <summary>What wrecks hold goes by what the workshop can use.</summary>
    [Test]
    public void ASlipInTheWorkshopKeepsNobodyFromHisMission()
    {
        const string Stores = "Data/Define/Forge/Stores.xml";
        var file = Path.Combine(DataFolder.persistent, Stores);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, File.ReadAllText(ContentFolder.PathOf(Stores)).Replace("openCondition=\"8\"", "openCondition=\"eight\""));
        Resources.source = new FolderSource([DataFolder.persistent, .. ContentFolder.roots]);
        PlayAs("""{"playerStates": [{"id": 3, "i": 12, "s": ""}]}""");
        Assert.That(Code(Ask("reward.open", StartOf("TollStation"))), Is.Zero);
    }

    /// <summary>Two devices of one player must not overwrite each other's slots unseen.</summary>
    [Test]
    public void ASlotIsChangedOnlyByWhoKnowsWhatIsInIt()
    {
        Play();
        JsonNode Set(string old, string check, int seconds) => With(NewBody(), "dataSlotSet",
            JsonNode.Parse($$$"""{"slotId": 3, "oldCheck": "{{{old}}}", "check": "{{{check}}}", "data": {"FirstContact": {{{seconds}}}}}"""));
        Assert.That((Code(Ask("dataSlots.set", Set("", "a", 90))), Code(Ask("dataSlots.set", Set("", "b", 80)))), Is.EqualTo((0, 262)));
        Assert.That($"{Pull()["dataSlots"]}", Is.EqualTo("""[{"slotId":3,"data":{"FirstContact":90},"check":"a"}]"""));
    }

    /// <summary>The line breaks between the price and the reward, and the game signs in anew.</summary>
    [Test]
    public void AChestWhoseContentsNeverCameIsInTheMailAtTheNextLogin()
    {
        PlayAs("""{"playerItems": [{"id": 11, "a": 1}]}""");
        var chest = OpenChest();
        LogIn();
        Assert.That($"{Ask("mails.get")["mails"]!.items.Last()["attachments"]}", Is.EqualTo($"{chest["rewards"]}"));
        Assert.That(Code(Ask("reward.claim", Claim(chest))), Is.EqualTo(RspCodeBasic.ClientError), "it would come twice");

        Play();
        var battle = Ask("reward.open", StartOf("FirstContact"));
        Play();
        Assert.That(Code(Ask("reward.claim", Claim(battle))), Is.Zero, "he fought on meanwhile");
    }

    /// <summary>He played before there were sides, and the table was written by somebody who knew no better.</summary>
    [Test]
    public void WhatNobodyCanTakeCostsNothingElse()
    {
        PlayAs("""
            {
                "playerRenowns": [],
                "offers": {"lastId": 1, "offers": [{"id": 1, "kind": "Mission", "name": "FirstContact", "rewards": [
                    {"c": "PlayerItem", "n": "MaterialMetal", "a": 4}, {"c": "PlayerRenown", "n": "Miners", "a": 30},
                    {"c": "PlayerRenown", "n": "Pirates", "a": 5}, {"c": "TopUpPoint", "a": 5},
                    {"c": "Part", "n": "WH_Ballista", "a": 1, "pm": "Data", "pd": {"n": "WH_Ballista", "q": 1, "i": 10, "l": 1, "s": 0, "a": ""}}]}]}
            }
            """);
        var victory = Ask("reward.open", With(With(With(NewBody(), "kind", "Mission"), "name", "FirstContact"), "again", true));
        Assert.That(Code(Ask("reward.claim", Claim(victory))), Is.Zero);
        ExpectErrors();
        AssertInStep();

        var miners = ZTWorldData.renowns.Get("Miners")!;
        Assert.That((miners.amount, miners.level), Is.EqualTo((30, 2)));
        var gift = Changed(body =>
        {
            miners.AS_ClaimLevelReward(1, body);
            RewardFactory.CreateByArray(miners.commonRewards[1]).ForEach(reward => reward.AS_ApplyAdd(body));
            return true;
        });
        Assert.That((Code(Ask("playerRenown.levelClaim", gift)), Code(Ask("playerRenown.levelClaim", gift))), Is.EqualTo((0, RspCodeBasic.ClientError)));
        Assert.That(ZTWorldData.permissions.GetCustomUnitSlotUnlockLevel("ModuleArmor"), Is.EqualTo(1));
    }

    /// <summary>An empty battery does that to some clocks.</summary>
    [TestCase(40)]
    [TestCase(-40)]
    public void AClockThatWasWrongForADayCostsNoGift(int days)
    {
        now += TimeSpan.FromDays(days);
        LogIn();
        now -= TimeSpan.FromDays(days);
        Assert.That((Ask("common.heart")["newMailCount"]!.asInt, Ask("mails.get")["mails"]![0]!.Has("attachments")), Is.EqualTo((1, true)));
    }

    /// <summary>The game leaves out what is too much for the player.</summary>
    [Test]
    public void MailsThatAreTooMuchOnlyTogetherCanBeTaken()
    {
        var gift = """{"c": "Account", "n": "Bill", "a": 100}""";
        PlayAs($$"""
            {
                "account": {"moneyStr": "0", "billStr": "999999849", "crystalStr": "0"},
                "mails": {"mails": [
                    {"id": 1, "text": "Gift", "expires": "4000000000000", "attachments": [{{gift}}]},
                    {"id": 2, "text": "Gift", "expires": "4000000000000", "attachments": [{{gift}}]}]}
            }
            """);
        var claim = NewBody();
        claim["mailIds"] = JsonNode.Array("1", "2");
        claim["accountAdds"] = JsonNode.Parse("""[{"type": "bill", "amount": 150}]""");
        Assert.That(Code(Ask("mails.claimAll", claim)), Is.Zero);
    }

    [TestCase("""{"c": "CustomUnit", "n": "Gone", "a": 1}""")]
    [TestCase("""{"c": "Part", "n": "Gone", "a": 1, "pm": "Data", "pd": {"n": "Gone"}}""")]
    [TestCase("""{"c": "PlayerItem", "n": "Gone", "a": 1}""")]
    [TestCase("""{"c": "PlayerCollection", "n": "Gone", "a": 1}""")]
    [TestCase("""{"c": "PlayerPermission", "n": "Gone", "a": 1}""")]
    [TestCase("""{"c": "PlayerRenown", "n": "Gone", "a": 1}""")]
    [TestCase("""{"c": "Blueprint", "n": "Gone", "a": 1}""")]
    [TestCase("""{"c": "Account", "n": "Gone", "a": 1}""")]
    public void AGiftThatIsNoMoreWaitsAndHoldsUpNoOther(string gift)
    {
        PlayAs($$"""
            {"mails": {"lastId": 2, "mails": [{"id": 1, "text": "Gift", "expires": "4000000000000", "attachments": [{{gift}}]},
                {"id": 2, "text": "Gift", "expires": "4000000000000", "attachments": [{{gift}}, {"c": "Account", "n": "Bill", "a": 100}]}]} }
            """);
        var shown = Ask("mails.get")["mails"]!;
        Assert.That((shown.count, shown[0]!["id"]!.asString, shown[0]!["attachments"]!.count), Is.EqualTo((1, "2", 1)));
        var claim = Changed(body => GiveAll(shown[0]!["attachments"]!, body));
        Assert.That(Code(Ask("mails.claim", With(claim, "mailId", "2"))), Is.Zero);

        // What was missing waits in a letter of its own, which cannot be thrown away.
        Assert.That(Code(Ask("mails.deleteAll", With(NewBody(), "mailIds", JsonNode.Array("3")))), Is.Not.Zero);
    }

    [Test]
    public void WhatTheTablesLackIsNotSold()
    {
        Play();
        InfoPlayerItem.itemDict.Remove("FuelBox", out var box);
        try
        {
            var pay = Changed(body => ZTWorldData.account.AS_Cost(new AccountChange(AccountType.Bill, 50), body));
            Assert.That(Code(Ask("reward.open", With(With(pay, "kind", "Product"), "name", "FuelBox"))), Is.EqualTo(RspCodeBasic.ClientError));
        }
        finally
        {
            InfoPlayerItem.itemDict.Add("FuelBox", box!);
        }

        ExpectErrors();
    }

    [Test]
    public void AShipWithoutItsHullIsNeitherGivenNorSold()
    {
        PlayAs("""{"mails": {"mails": [{"id": 1, "text": "Gift", "expires": "4000000000000", "attachments": [{"c": "CustomUnit", "n": "Yard_Maul", "a": 1}]}]} }""");
        var hull = CustomUnitTemplateDefine.GetPlan("Yard_Maul")!.root!;
        hull.name = "MF_Gone";
        try
        {
            Assert.That(Ask("mails.get")["mails"]!.count, Is.Zero);
            var pay = Changed(body => ZTWorldData.account.AS_Cost(new AccountChange(AccountType.Money, 9000), body));
            Assert.That(Code(Ask("reward.open", With(With(pay, "kind", "Product"), "name", "Yard_Maul"))), Is.EqualTo(RspCodeBasic.ClientError));
        }
        finally
        {
            hull.name = "MF_Maul";
        }

        Assert.That(Ask("mails.get")["mails"]!.count, Is.EqualTo(1), "it waits");
    }

    [Test]
    public void WhatWasInAChestIsKeptForWhoLeaves()
    {
        PlayAs("""{"playerItems": [{"id": 11, "a": 2}]}""");
        var (first, second) = (OpenChest(), OpenChest());
        Assert.That(Code(second), Is.Zero);

        var mails = Ask("mails.get")["mails"]!;
        var kept = mails.items.Last();
        Assert.That($"{kept["attachments"]}", Is.EqualTo($"{first["rewards"]}"));

        var claim = Changed(body => GiveAll(kept["attachments"]!, body));
        claim["mailId"] = kept["id"];
        Assert.That(Code(Ask("mails.claim", claim)), Is.Zero);
        Assert.That(Code(Ask("reward.claim", Claim(second))), Is.Zero);
        AssertInStep();
        Assert.That(Code(Ask("mails.claim", claim)), Is.EqualTo(RspCodeBasic.ClientError), "a second time");
    }

    /// <summary>The tenth one brings the first chance; with 100 points there is no doubt.</summary>
    [TestCase(9, "PartChest", 10)]
    [TestCase(100, "PartGoldenChest", 50)]
    public void LuckComesWithOpenedChestsAndTakesItsPoints(int points, string opened, int left)
    {
        PlayAs($$"""{"playerItems": [{"id": 11, "a": 2}], "scPlayerStates": [{"id": 6, "i": {{points}}, "s": ""}]}""");
        var forged = Changed(body => ZTWorldData.scStates.AS_Set([new PlayerStateValueSet("LuckPart") { setInt = true, valueInt = 500 }], body));
        Assert.That(Code(Ask("scPlayerState.set", forged)), Is.EqualTo(RspCodeBasic.ClientError));

        var chest = OpenChest();
        Assert.That((chest["chest"]!.asString, chest["scPlayerStates"]![0]!["i"]!.asInt), Is.EqualTo((opened, left)));
        Assert.That(chest["rewards"]![0]!["q"]!.asInt, opened == "PartChest" ? Is.LessThan(3) : Is.AtLeast(3));
        Assert.That(Code(Ask("reward.claim", Claim(chest))), Is.Zero);
    }

    [Test]
    public void WhoeverUnlocksCraftGetsTheFirstOnes()
    {
        PlayAs("""{"genericUnits": [{"id": 2, "n": "Wren", "l": 0, "s": 0, "b": 10, "i": [0, 0, 0], "sl": [0, 0, 0], "d": []}]}""");
        var offer = Ask("genericUnits.unlock", Changed(body => ZTWorldData.account.AS_Cost(new AccountChange(AccountType.Money, 500), body)
            && ZTWorldData.units.AS_BlueprintCost("Wren", 10, body) && ZTWorldData.units.AS_Unlock("Wren", body)));
        Assert.That(Code(Ask("reward.claim", Claim(offer))), Is.Zero, $"{offer}");
        AssertInStep();
        Assert.That(ZTWorldData.parts.all.Values.Select(part => PartDefine.GetCreateUnitName(part.name)), Has.Member("Wren"));
    }

    [TestCase(9, 0)]
    [TestCase(10, 1)]
    public void AVictoryOfLongAgoOpensWhatItOpensToday(int passed, int amount)
    {
        PlayAs($$"""{"playerStates": [{"id": 3, "i": {{passed}}, "s": ""}]}""");
        Assert.That(ZTWorldData.permissions["PartPackage.Tech.Reach"], Is.EqualTo(amount));
        var promised = Ask("reward.open", StartOf("TheOath"))["rewards"]!.items.Count(reward => reward["c"]!.asString == "PlayerPermission");
        Assert.That(promised, Is.EqualTo(1 - amount), "nobody is promised what he has for good");
    }

    private JsonNode OpenChest(string name = "PartChest")
    {
        var open = Changed(body => ZTWorldData.items.AS_Cost(new PlayerItemChange(name, 1), body));
        open["kind"] = "Chest";
        open["name"] = name;
        return Ask("reward.open", open);
    }

    private JsonNode Claim(JsonNode offer, PlayerStateValueSet? state = null)
    {
        var claim = Changed(body => GiveAll(offer["rewards"]!, body) && (state is null || ZTWorldData.states.AS_Set([state], body)));
        claim["offerId"] = offer["offerId"];
        return claim;
    }

    private static bool GiveAll(JsonNode rewards, JsonNode body)
    {
        foreach (var reward in rewards.items)
            RewardFactory.CreateFromJson(reward)!.AS_ApplyAdd(body);
        return true;
    }
}
