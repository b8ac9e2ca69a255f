/// <summary>The arena: places are taken one after the other, battles are counted by the day, and Mondays pay.</summary>
public class ArenaTest : GameTest
{
    private const string Captain = """{"playerStates": [{"id": 3, "i": 6, "s": ""}, {"id": 4, "i": 0, "s": "1,2,3"}]}""";

    [Test]
    public void WhoeverBeatsAFleetHasItsPlaceAndMayChallengeTheNext()
    {
        PlayAs(Captain);
        Assert.That(Code(Challenge("Scrappers")), Is.EqualTo(RspCodeBasic.ClientError), "nobody passes over the last place");
        Assert.That(Code(Challenge("Greenhorns")), Is.Zero, "lost");
        Win("Greenhorns");
        Assert.That(State(11)["i"]!.asInt, Is.EqualTo(10));
        Assert.That(Code(Challenge("Greenhorns")), Is.EqualTo(RspCodeBasic.ClientError));
        Win("Scrappers");
        Assert.That((State(11)["i"]!.asInt, ZTWorldData.items["P5v5WinPoint"]), Is.EqualTo((9, 20)));
        AssertInStep();
    }

    [Test]
    public void MoreBattlesThanTheDayHasCostBondsAndEnd()
    {
        PlayAs(Captain);
        for (var i = 0; i < ConfigP5v5._.DailyBattleCount; i++)
            Assert.That(Code(Challenge("Greenhorns")), Is.Zero);
        foreach (var price in ConfigP5v5._.ExtraBattleCountBillCost)
        {
            Assert.That(Code(Challenge("Greenhorns")), Is.EqualTo(RspCodeBasic.ClientError), "for nothing");
            now += TimeSpan.FromSeconds(30);
            Assert.That(Code(Challenge("Greenhorns", price)), Is.Zero);
        }

        Assert.That(Code(Challenge("Greenhorns")), Is.EqualTo(RspCodeBasic.ClientError));
        now += TimeSpan.FromDays(1);
        Play();
        Assert.That(Code(Challenge("Greenhorns")), Is.Zero, "a new day");
    }

    [Test]
    public void APlaceIsPaidOnceEachMonday()
    {
        PlayAs(Captain);
        Refresh();
        Win("Greenhorns");
        Refresh();
        Assert.That(Pay(), Is.Empty, "this week has been paid");
        now += TimeSpan.FromDays(7);
        Play();
        Refresh();
        Refresh();

        // Somebody sets his clock back, and on again.
        foreach (var days in (int[])[-7, 7])
        {
            now += TimeSpan.FromDays(days);
            Play();
            Refresh();
        }

        Assert.That(Pay(), Is.EqualTo(new[] { ArenaRecord.GetPay(10)[0].amount }));
    }

    private JsonNode Challenge(string fleet, int price = 0)
    {
        var body = price == 0 ? NewBody() : Changed(body => ZTWorldData.account.AS_Cost(new AccountChange(AccountType.Bill, price), body));
        return Ask("reward.open", With(With(body, "kind", "Arena"), "name", fleet));
    }

    private void Win(string fleet)
    {
        var offer = Challenge(fleet);
        var claim = Changed(body =>
        {
            foreach (var reward in offer["rewards"]!.items)
                RewardFactory.CreateFromJson(reward)!.AS_ApplyAdd(body);
            return true;
        });
        Assert.That(Code(Ask("reward.claim", With(claim, "offerId", offer["offerId"]!))), Is.Zero, $"{offer}");
    }

    /// <summary>The game tells that a day and a week have begun.</summary>
    private void Refresh()
    {
        var (today, info) = (now.ToLocalTime().Date, ZTWorldData.playerInfo);
        var monday = today.AddDays(-((int)today.DayOfWeek + 6) % 7);
        var body = Changed(body =>
        {
            body["playerWeeklyRefresh"] = new JsonNode { ["oldTS"] = info.weeklyRefreshTime.ToTimestamp(), ["ts"] = monday.ToTimestamp() };
            return true;
        });
        info.weeklyRefreshTime = monday;
        Assert.That(Code(Ask("playerInfo.refresh", body)), Is.Zero);
    }

    private JsonNode State(int id) => Pull()["scPlayerStates"]!.items.First(state => state["id"]!.asInt == id);

    private int[] Pay() =>
        [.. Ask("mails.get")["mails"]!.items.Where(mail => $"{mail}".Contains("arena")).Select(mail => mail["attachments"]![0]!["a"]!.asInt)];
}
