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

    [Test]
    public void ACodeBringsItsGiftByMailAndOnlyOnce()
    {
        Play();
        int Redeem(string code) => Code(Ask("cdKeyReward.redeem", With(With(With(NewBody(), "cdKey", code), "serverEntryId", "1"), "serverId", 1)));
        Assert.That((Redeem("NOSUCHCODE"), Redeem("firstlight"), Redeem("FIRSTLIGHT")), Is.EqualTo((301, 0, 302)));
        Assert.That(Ask("mails.get")["mails"]!.items.Count(mail => $"{mail["attachments"]}".Contains("PartChest")), Is.EqualTo(1));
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
                    {"c": "PlayerRenown", "n": "Pirates", "a": 5}, {"c": "TopUpPoint", "a": 5}]}]}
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
    [Test]
    public void AClockThatWasAMonthAheadForADayCostsNoGift()
    {
        LogIn();
        now += TimeSpan.FromDays(40);
        Assert.That((Ask("common.heart")["newMailCount"]!.asInt, Ask("mails.get")["mails"]!.count), Is.EqualTo((0, 0)));
        now -= TimeSpan.FromDays(40);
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

    private JsonNode OpenChest()
    {
        var open = Changed(body => ZTWorldData.items.AS_Cost(new PlayerItemChange("PartChest", 1), body));
        open["kind"] = "Chest";
        open["name"] = "PartChest";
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
