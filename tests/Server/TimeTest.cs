public class TimeTest : GameTest
{
    [Test]
    public void TheTankFillsWithTimeAndNoFaster()
    {
        Play();
        Assert.That(Code(Ask("reward.open", StartOf("FirstContact"))), Is.Zero);

        now += TimeSpan.FromMinutes(ConfigMisc._.FuelIncreaseMinutes * 3 + 1);
        Assert.That(Code(Ask("playerInfo.refresh", Refuel(4, now))), Is.EqualTo(RspCodeBasic.ClientError));
        Assert.That(Code(Ask("playerInfo.refresh", Refuel(10, now + TimeSpan.FromHours(2)))), Is.EqualTo(RspCodeBasic.ClientError));
        Assert.That(Code(Ask("playerInfo.refresh", Refuel(3, now))), Is.Zero);
        Assert.That(Pull()["playerInfo"]!["fuel"]!.asInt, Is.EqualTo(ConfigMisc._.FuelCapacityBase - ConfigMisc._.BattleFuelCost + 3));
    }

    [Test]
    public void AfterTheClockWasSetBackTheTankStillFills()
    {
        now += TimeSpan.FromDays(1);
        Play();
        var start = StartOf("FirstContact");
        start["fuelCost"]!["fuelRefreshTS"] = Stamp(now);
        Assert.That(Code(Ask("reward.open", start)), Is.Zero);

        now -= TimeSpan.FromDays(1);
        LogIn();
        now += TimeSpan.FromMinutes(ConfigMisc._.FuelIncreaseMinutes + 1);
        Assert.That(Code(Ask("playerInfo.refresh", Refuel(1, now))), Is.Zero);
    }

    /// <summary>The game ends when a minor has played for three hours. Nobody else is counted.</summary>
    [TestCase(12, 2, 180)]
    [TestCase(30, 0, null)]
    public void TheServerCountsHowLongMinorsPlay(int age, int limit, int? played)
    {
        now = DateTime.Today.AddHours(6).ToUniversalTime();
        Play();
        var person = $"110105{DateTime.Now.Year - age}0101001";
        var number = "0123456789x".Select(sign => person + sign).First(IDCardUtils.CheckIDCard);
        Assert.That(Call("user/realNameAuthenticate", new JsonNode { ["id"] = account, ["rnIdNumber"] = number })["rnAgeLimit"]!.asInt, Is.EqualTo(limit));

        Ask("common.heart");
        for (var beats = 0; beats < 18; beats++)
        {
            now += TimeSpan.FromMinutes(10);
            Ask("common.heart");
        }

        Assert.That(Ask("common.heart")["gameTodayMinute"]?.asInt, Is.EqualTo(played).Within(1));
        now += TimeSpan.FromDays(1);
        Assert.That(Ask("common.heart")["gameTodayMinute"]?.asInt ?? 0, Is.Zero, "a new day");
    }

    /// <summary>Somebody's own client may say what it likes about the time.</summary>
    [Test]
    public void TimesThatTheGameMadeUpBringNoFuel()
    {
        PlayAs("""{"playerItems": [{"id": 1, "a": 1}]}""");
        string hourAgo = Stamp(now.AddHours(-1)), present = Stamp(now);
        var (first, second) = (StartOf("FirstContact"), StartOf("FirstContact"));
        AssertRefused("reward.open", With(first, "fuelCost", With(first["fuelCost"]!, "fuelRefreshTS", hourAgo)), "a full tank fills no further");
        AssertRefused("reward.open", With(first, "fuelCost", Without(first["fuelCost"]!, "fuelRefreshTS")), "the same");
        Assert.That(Code(Ask("reward.open", first)), Is.Zero);
        AssertRefused("reward.open", With(second, "fuelCost", With(second["fuelCost"]!, "fuelRefreshTS", present)), "it fills already");
        Assert.That(Code(Ask("reward.open", second)), Is.Zero);

        AssertRefused("playerInfo.refresh", Refuel(0, now.AddMinutes(1 - ConfigMisc._.FuelIncreaseMinutes)), "step by step into the past");
        var box = Changed(body => ZTWorldData.items.AS_Cost(new PlayerItemChange("FuelBox", 1), body) && ZTWorldData.playerInfo.AS_FuelAdd(60, body));
        AssertRefused("playerItems.use", With(box, "fuelAdd", With(box["fuelAdd"]!, "fuelRefreshTS", hourAgo)), "as with the battle");
        Assert.That(Code(Ask("playerItems.use", box)), Is.Zero);
        AssertInStep();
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

    [TestCase(100000)]
    [TestCase(200, Description = "up to level 3, and no further")]
    public void NewLevelsBringGiftsByMail(int experience)
    {
        PlayAs($$"""{"playerBase": {"level": 2, "exp": {{experience}}, "talentTechPoint": 0} }""");
        Assert.That(ZTWorldData.playerBase.CheckLevelUp());
        SendQueued();
        AssertInStep();
        var gifts = Ask("mails.get")["mails"]!.items.Count(mail => mail["title"]!.asString == "For your new rank");
        Assert.That(gifts, Is.EqualTo(new[] { 3, 5, 10, 12, 15, 18 }.Count(level => level <= ZTWorldData.playerBase.level)));
        Assert.That(gifts, Is.GreaterThan(experience > 200 ? 1 : 0));
    }

    private void AssertRefused(string ev, JsonNode body, string why) =>
        Assert.That(Code(Ask(ev, body)), Is.AnyOf(RspCodeBasic.ClientError, RspCode.GameError_DataModifyFail), why);

    private static string Stamp(DateTime time) => $"{new DateTimeOffset(time).ToUnixTimeMilliseconds()}";

    private JsonNode Refuel(int fuel, DateTime until)
    {
        var (body, info) = (NewBody(), Pull()["playerInfo"]!);
        body["fuelRefresh"] = new JsonNode
        {
            ["oldFuel"] = info["fuel"], ["oldFuelRefreshTS"] = info["fuelRefreshTS"], ["fuelAdd"] = fuel, ["fuelRefreshTS"] = Stamp(until),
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
