public class TimeTest : GameTest
{
    [Test]
    public void TheTankFillsWithTimeAndNoFaster()
    {
        Play();
        var cost = Changed(body => ZTWorldData.playerInfo.AS_FuelCost(ConfigMisc._.BattleFuelCost, body));
        (cost["kind"], cost["name"]) = ("Mission", "FirstContact");
        Assert.That(Code(Ask("reward.open", cost)), Is.Zero);

        now += TimeSpan.FromMinutes(ConfigMisc._.FuelIncreaseMinutes * 3 + 1);
        Assert.That(Code(Ask("playerInfo.refresh", Refuel(4, now))), Is.EqualTo(RspCodeBasic.ClientError));
        Assert.That(Code(Ask("playerInfo.refresh", Refuel(10, now + TimeSpan.FromHours(2)))), Is.EqualTo(RspCodeBasic.ClientError));
        Assert.That(Code(Ask("playerInfo.refresh", Refuel(3, now))), Is.Zero);
        Assert.That(Pull()["playerInfo"]!["fuel"]!.asInt, Is.EqualTo(ConfigMisc._.FuelCapacityBase - ConfigMisc._.BattleFuelCost + 3));
    }

    [Test]
    public void TheBaseEarnsMoneyWhileThePlayerIsAway()
    {
        Play();
        JsonNode? news = null;
        game.RegisterEvent("scPlayer.update", e => news = e.data);
        now += TimeSpan.FromMinutes(35);
        Assert.That(Code(Ask("settlement.collect", Income(31))), Is.EqualTo(RspCodeBasic.ClientError));
        Assert.That(Code(Ask("settlement.collect", Income(30))), Is.Zero);
        Await(() => news is not null);
        Assert.That(Code(Ask("settlement.collect", Income(10))), Is.EqualTo(RspCodeBasic.ClientError), "it begins anew");
    }

    [Test]
    public void NewLevelsBringGiftsByMail()
    {
        PlayAs("""{"playerBase": {"level": 2, "exp": 100000, "talentTechPoint": 0}}""");
        Assert.That(ZTWorldData.playerBase.CheckLevelUp());
        SendQueued();
        AssertInStep();
        var gifts = Ask("mails.get")["mails"]!.items.Count(mail => mail["title"]!.asString == "For your new rank");
        Assert.That(gifts, Is.EqualTo(new[] { 3, 5, 10, 12, 15, 18 }.Count(level => level <= ZTWorldData.playerBase.level)));
        Assert.That(gifts, Is.GreaterThan(1));
    }

    private JsonNode Refuel(int fuel, DateTime until)
    {
        var (body, info) = (NewBody(), Pull()["playerInfo"]!);
        body["fuelRefresh"] = new JsonNode
        {
            ["oldFuel"] = info["fuel"], ["oldFuelRefreshTS"] = info["fuelRefreshTS"], ["fuelAdd"] = fuel, ["fuelRefreshTS"] = $"{new DateTimeOffset(until).ToUnixTimeMilliseconds()}",
        };
        return body;
    }

    private JsonNode Income(int money)
    {
        var body = NewBody();
        body["accountAdds"] = JsonNode.Parse($$"""[{"type": "money", "amount": {{money}}}]""");
        return body;
    }
}
