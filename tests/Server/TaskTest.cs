/// <summary>Tasks: what is done over the years brings a medal once, and the day's own begins anew.</summary>
public class TaskTest : GameTest
{
    [TestCase(99)]
    [TestCase(150, TestName = "{m}(also to those who had it before the task came)")]
    public void TheHundredthVictoryBringsAMedal(int won)
    {
        PlayAs(Veteran($$"""{\"Win\": {{won}}, \"Errand\": 4}""", now));
        var told = 0;
        game.RegisterEvent("inventories.update", _ => told++);
        Win();
        Await(() => told > 0);
        Win();
        Assert.That(Pull()["inventories"]!.items.Select(medal => medal["n"]!.asString), Is.EqualTo(new[] { "Victor" }));
        Assert.That(Ask("mails.get")["mails"]!.items.Count(mail => $"{mail["attachments"]}".Contains("PartGoldenChest")), Is.EqualTo(1));
    }

    [Test]
    public void MissionsThatWereWonBeforeThereWereMedalsCount()
    {
        PlayAs(Veteran("{}", now));
        Win();
        Win();
        Assert.That(Done()["Win"]!.asInt, Is.EqualTo(2 + 2));
    }

    [Test]
    public void OnlyTheDaysOwnTaskBeginsAnew()
    {
        PlayAs(Veteran("""{\"Win\": 12, \"Errand\": 4}""", now - TimeSpan.FromDays(1)));
        Win();
        var record = Done();
        Assert.That((record["Win"]!.asInt, record.Has("Errand")), Is.EqualTo((13, false)));
    }

    /// <summary>Else he would lose it, and each one after it as well. Errands ask for it too.</summary>
    [Test]
    public void TheHundredthVictoryCountsThoughNobodyCanReadWhatItBrings()
    {
        var errand = $$"""{"id": 8, "i": 0, "s": "[{\"id\": 1, \"done\": 0, \"rewards\": []}]", "t": "{{now.ToLocalTime().Date.ToTimestamp()}}"}""";
        PlayAs(Veteran("""{\"Win\": 99}""", now).Replace("\"scPlayerStates\": [", $"\"scPlayerStates\": [{errand}, "));
        var chest = TaskRecord.tasks.Find(task => task.name == Deed.Win)!.rewardControllers[1];
        chest["amount"] = "one";
        try
        {
            Win();
        }
        finally
        {
            chest["amount"] = "1";
        }

        ExpectErrors();
        AssertInStep();
        Assert.That(Pull()["inventories"]!.count, Is.Zero, "no half of it");
        Assert.That(StateOf(8)[0]!["done"]!.asInt, Is.EqualTo(1));
        Win();
        Assert.That(Pull()["inventories"]!.count, Is.EqualTo(1));

        // Whoever has it already loses nothing by the slip.
        chest["amount"] = "one";
        try
        {
            Win();
        }
        finally
        {
            chest["amount"] = "1";
        }

        Assert.That(Done()["Win"]!.asInt, Is.EqualTo(101));
    }

    private JsonNode Done() => StateOf(10);

    private JsonNode StateOf(int id) => JsonNode.Parse(Pull()["scPlayerStates"]!.items.First(state => state["id"]!.asInt == id)["s"]!.asString!);

    private static string Veteran(string done, DateTime day) => $$"""
        {
            "playerStates": [{"id": 3, "i": 2, "s": ""}, {"id": 4, "i": 0, "s": "1,2,3"}],
            "scPlayerStates": [{"id": 10, "i": 0, "s": "{{done}}", "t": "{{day.ToLocalTime().Date.ToTimestamp()}}"}]
        }
        """;

    private void Win()
    {
        var offer = Ask("reward.open", StartOf("FirstContact"));
        var claim = Changed(body =>
        {
            foreach (var reward in offer["rewards"]!.items)
                RewardFactory.CreateFromJson(reward)!.AS_ApplyAdd(body);
            return true;
        });
        Assert.That(Code(Ask("reward.claim", With(claim, "offerId", offer["offerId"]!))), Is.Zero, $"{offer}");
        now += TimeSpan.FromMinutes(2);
    }
}
