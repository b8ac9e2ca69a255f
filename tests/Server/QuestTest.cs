/// <summary>Errands: the server counts along, pays each one once, and brings new ones with each day.</summary>
public class QuestTest : GameTest
{
    private const int WinTwo = 1, PlayCards = 5, SellThree = 8, CollectIncome = 9, HandOverMetal = 14, LeftTheTable = 99;
    private const int WinThirtyInAWeek = 101, RaiseStars = 106;

    // The states that hold them.
    private const int Day = 8, Week = 9, Tasks = 10;

    [Test]
    public void AnErrandIsPaidOnceAndOnlyWhenItIsDone()
    {
        PlayAs(Captain(won: 4, (WinTwo, 0), (PlayCards, 3)));
        Assert.That(Code(Take(WinTwo)), Is.EqualTo(RspCodeBasic.ClientError), "not begun");
        Win("FirstContact", "Card=11 Money=500 Ship=x");
        now += TimeSpan.FromMinutes(2);
        Assert.That(Sheet(Day).Select(quest => quest["done"]!.asInt), Is.EqualTo(new[] { 1, 14 }));
        Assert.That(Code(Take(WinTwo)), Is.EqualTo(RspCodeBasic.ClientError), "half done");
        now += TimeSpan.FromMinutes(2);

        Win("FirstContact", "Card=2000000000");
        Assert.That(Sheet(Day).Select(quest => quest["done"]!.asInt), Is.EqualTo(new[] { 2, 15 }));
        var (pay, money) = (Take(WinTwo), ZTWorldData.account.money);
        Assert.That(Code(Ask("reward.claim", Claim(pay))), Is.Zero);
        Assert.That(ZTWorldData.account.money - money, Is.EqualTo(700));
        AssertInStep();
        Restart();
        Play();
        Assert.That(Code(Take(WinTwo)), Is.EqualTo(RspCodeBasic.ClientError), "a second time");
    }

    [Test]
    public void WhatIsToBeHandedOverIsPaidAndNeverComesByMail()
    {
        PlayAs(Captain(won: 4, (HandOverMetal, 0)));
        Assert.That(Code(Take(HandOverMetal)), Is.EqualTo(RspCodeBasic.ClientError), "for nothing");
        now += TimeSpan.FromMinutes(2);
        var paid = Changed(body => ZTWorldData.items.AS_Cost(new PlayerItemChange("MaterialMetal", 6), body));
        Assert.That(Code(Ask("reward.claim", Claim(Take(HandOverMetal, paid)))), Is.Zero);
        AssertInStep();

        PlayAs(Captain(won: 4, (HandOverMetal, 0)));
        now += TimeSpan.FromDays(1);
        Play();
        BeginDay();
        Assert.That(Ask("mails.get")["mails"]!.items.Select(mail => $"{mail["attachments"]}"), Has.None.Contains("\"a\":700"));
    }

    [Test]
    public void ANewDayBringsNewErrandsAndThePayForThoseThatWereDone()
    {
        PlayAs(Captain(won: 4, (WinTwo, 2), (PlayCards, 14), (CollectIncome, 1), (LeftTheTable, 1)));
        now += TimeSpan.FromDays(1);
        Play();
        Assert.That(Sheet(Day).Count, Is.EqualTo(4), "the game has not seen midnight yet");
        var hasHeard = false;
        game.RegisterEvent("mail.new", _ => hasHeard = true);
        BeginDay();
        Await(() => hasHeard);
        var today = Sheet(Day);
        Assert.That(today, Has.Count.EqualTo(5).And.All.Matches<JsonNode>(quest => quest["done"]!.asInt == 0 && quest["rewards"]!.count >= 3));
        Assert.That(today.Select(quest => quest["id"]!.asInt), Has.None.AnyOf(WinTwo, PlayCards, CollectIncome));
        Assert.That(Ask("mails.get")["mails"]!.items.Select(mail => $"{mail["attachments"]}"),
            Has.One.Contains("\"a\":2105"), "what was done, and all credits together");

        // He reached for it when the day was just over, and that is no fault.
        var late = Take(WinTwo);
        Assert.That((Code(late), late["rewards"]?.count, Code(Take(999))), Is.EqualTo((0, 0, RspCodeBasic.ClientError)));

        Play();
        Assert.That($"{JsonNode.Array([.. Sheet(Day)])}", Is.EqualTo($"{JsonNode.Array([.. today])}"), "they stay for the day");
    }

    [TestCase("""{\"c\":\"Part\",\"n\":\"Gone\",\"a\":1,\"pm\":\"Data\",\"pd\":{\"n\":\"Gone\",\"q\":1,\"i\":10,\"l\":1,\"s\":0}}""")]
    [TestCase("""{\"c\":\"PlayerItem\",\"n\":\"Gone\",\"a\":1}""")]
    public void AnErrandPaysWithoutWhatIsNoMore(string gone)
    {
        PlayAs(Captain(won: 4, (WinTwo, 2)).Replace("""{\"c\":""", gone + """,{\"c\":"""));
        Assert.That($"{Take(WinTwo)["rewards"]}", Is.EqualTo("""[{"c":"Account","n":"Money","a":700,"q":0}]"""));
        ExpectErrors();

        // That waits in a letter, which cannot be thrown away.
        Assert.That(Code(Ask("mails.deleteAll", With(NewBody(), "mailIds", JsonNode.Array("2")))), Is.Not.Zero);
    }

    /// <summary>Whether the player took his pay while the table had a slip, or the day ended then.</summary>
    [TestCase(true)]
    [TestCase(false)]
    public void WhatAnErrandPromisedWaitsUntilTheTablesHaveItAgain(bool isTaken)
    {
        PlayAs(Captain(won: 4, (WinTwo, 2)).Replace("""{\"c\":""", """{\"c\":\"PlayerItem\",\"n\":\"FuelBox\",\"a\":3},{\"c\":"""));
        InfoPlayerItem.itemDict.Remove("FuelBox", out var box);
        if (isTaken)
        {
            Take(WinTwo);
        }
        else
        {
            now += TimeSpan.FromDays(1);
            Play();
            BeginDay();
        }

        InfoPlayerItem.itemDict.Add("FuelBox", box!);
        ExpectErrors();
        Assert.That(Ask("mails.get")["mails"]!.items.Select(mail => $"{mail["attachments"]}"), Has.One.Contains("\"n\":\"FuelBox\",\"a\":3"));
    }

    /// <summary>The pay of the day was in the mail already when the errands of the week failed.</summary>
    [Test]
    public void WhatFailsAtALoginBarsNobodyAndIsNotHalfDone()
    {
        PlayAs(Captain(won: 4, (WinTwo, 2)));
        now += TimeSpan.FromDays(1);
        Play();
        var week = InfoPlayerState.scStateDictById[Week];
        InfoPlayerState.scStateDictById.Remove(Week);
        Restart();
        LogIn();
        BeginDay();
        Assert.That(Letters(), Is.Zero);

        InfoPlayerState.scStateDictById.Add(Week, week);
        Restart();
        LogIn();
        LogIn();
        Assert.That(Letters(), Is.EqualTo(1));
        ExpectErrors();

        int Letters() => Ask("mails.get")["mails"]!.items.Count(mail => $"{mail["attachments"]}".Contains("\"a\":700"));
    }

    [Test]
    public void TheErrandsOfAWeekPayMoreOnceThePlayerHasGrown()
    {
        const string Errand = """[{"id": 101, "done": 9, "rewards": [{"c": "Account", "n": "Money", "a": 900}, {"c": "PlayerBaseExp", "n": "", "a": 135}, {"c": "PlayerItem", "n": "HeroChest", "a": 1}]}]""";
        var week = new JsonNode { ["id"] = Week, ["i"] = 0, ["s"] = Errand, ["t"] = now.ToLocalTime().Date.ToTimestamp() };
        PlayAs($$"""{"playerStates": [{"id": 3, "i": 12, "s": ""}], "scPlayerStates": [{{week}}], "playerBase": {"level": 12, "exp": 0, "talentTechPoint": 0} }""");
        int[] pay = [.. Sheet(Week)[0]["rewards"]!.items.Select(reward => reward["a"]!.asInt)];
        Assert.That((pay[0] > 10000, pay[1] > 135, pay[2]), Is.EqualTo((true, true, 1)), string.Join(' ', pay));
    }

    /// <summary>Whoever sets his clock forward and back again has had the errands of both days.</summary>
    [Test]
    public void ADayThatComesAgainBringsNoNewErrands()
    {
        PlayAs(Captain(won: 4, (WinTwo, 0)));
        string[] seen = [.. new[] { 1, -1, 1, 1 }.Select(days =>
        {
            now += TimeSpan.FromDays(days);
            Play();
            BeginDay();
            return $"{JsonNode.Array([.. Sheet(Day)])}";
        })];
        Assert.That((seen[1], seen[2]), Is.EqualTo((seen[0], seen[0])));
        Assert.That(seen[3], Is.Not.EqualTo(seen[0]));
    }

    /// <summary>An empty battery does that to some clocks. Nobody waits until it is as late again.</summary>
    [TestCase(2000)]
    [TestCase(2)]
    public void AClockThatWasDaysAheadHoldsUpNoErrands(int ahead)
    {
        PlayAs(Captain(won: 4, (WinTwo, 0)));
        string[] seen = [.. new[] { ahead, -ahead }.Select(days =>
        {
            now += TimeSpan.FromDays(days);
            Play();
            BeginDay();
            return $"{JsonNode.Array([.. Sheet(Day)])}";
        })];
        Assert.That(seen[1], Is.Not.EqualTo(seen[0]));
    }

    [Test]
    public void RaisingAStarAndTakingItsPartApartCountForTheirErrands()
    {
        PlayAs(Captain(won: 4, (SellThree, 0), (RaiseStars, 0))[..^1] + """, "playerBase": {"level": 12, "exp": 0, "talentTechPoint": 0}}""");
        var flak = ZTWorldData.parts.Find("WL_Flak")!;
        flak.DTRL_StarUp(ConsumeFactory.Create(ConfigPartPrice.GetStarUpConsumeList(flak.quality, 0), bindTarget: flak));
        flak.DTRL_ResolveStarUp();
        SendQueued();
        Assert.That((Sheet(Day)[0]["done"]!.asInt, Sheet(Week)[0]["done"]!.asInt), Is.EqualTo((1, 1)), "parts taken apart, stars raised");
    }

    [Test]
    public void ThoseOfTheWeekAreNoneOfTheErrandsPaidToday()
    {
        PlayAs(Captain(won: 4, (WinTwo, 2), (WinThirtyInAWeek, 30)));
        Assert.That((Code(Take(WinThirtyInAWeek)), Code(Take(WinTwo))), Is.EqualTo((0, 0)));
        Assert.That(StateOf(Tasks), Is.EqualTo("""{"Errand":1}"""));
    }

    [Test]
    public void ThereAreNoErrandsBeforeTheFourthVictory()
    {
        PlayAs(Captain(won: 2));
        Win("Blockade", "", 3);
        Assert.That(Sheet(Day), Is.Empty);
        Win("PicketLine", "", 4);
        Assert.That((Sheet(Day).Count, Sheet(Week).Count), Is.EqualTo((5, 3)));
    }

    [Test]
    public void ErrandsBringBlueprintsOnlyOfCraftThatThePlayerLacks()
    {
        PlayAs(Captain(won: 4, (WinTwo, 0))[..^1] + """
            , "genericUnits": [
                {"id": 2, "n": "Wren", "l": 1, "s": 0, "b": 0, "i": [0, 0, 0], "sl": [0, 0, 0], "d": []},
                {"id": 3, "n": "Pike", "l": 1, "s": 0, "b": 0, "i": [0, 0, 0], "sl": [0, 0, 0], "d": []}]}
            """);
        var blueprints = new HashSet<string>();
        for (var day = 0; day < 12; day++)
        {
            now += TimeSpan.FromDays(1);
            Play();
            BeginDay();
            blueprints.UnionWith(from quest in Sheet(Day)
                                 from reward in quest["rewards"]!.items
                                 where reward["c"]!.asString == "Blueprint"
                                 select reward["n"]!.asString);
        }

        Assert.That(blueprints, Is.EqualTo(new[] { "Outrider" }));
    }

    /// <summary>His errands are these, each with the credits that it brings: 700 for the first, 701 for the next.</summary>
    private string Captain(int won, params (int id, int done)[] quests)
    {
        var sheets = quests.Select((quest, i) => new JsonNode
        {
            ["id"] = quest.id, ["done"] = quest.done,
            ["rewards"] = JsonNode.Array(JsonNode.Parse($$"""{"c": "Account", "n": "Money", "a": {{700 + i}}, "q": 0}""")),
        }).GroupBy(quest => quest["id"]!.asInt < WinThirtyInAWeek ? Day : Week);
        var states = JsonNode.Array([.. sheets.Select(sheet => new JsonNode
        {
            ["id"] = sheet.Key, ["i"] = 0, ["s"] = $"{JsonNode.Array([.. sheet])}", ["t"] = now.ToLocalTime().Date.ToTimestamp(),
        })]);
        return $$"""{"playerStates": [{"id": 3, "i": {{won}}, "s": ""}, {"id": 4, "i": 0, "s": "1,2,3"}], "scPlayerStates": {{states}}}""";
    }

    private IReadOnlyList<JsonNode> Sheet(int state) => StateOf(state) is { Length: > 0 } text ? JsonNode.Parse(text).items : [];

    private string? StateOf(int id) => Pull()["scPlayerStates"]!.items.First(found => found["id"]!.asInt == id)["s"]?.asString;

    private JsonNode Take(int quest, JsonNode? paid = null) => Ask("reward.open", With(With(paid ?? NewBody(), "kind", "Quest"), "name", $"{quest}"));

    private JsonNode Claim(JsonNode offer)
    {
        var claim = Changed(body =>
        {
            foreach (var reward in offer["rewards"]!.items)
                RewardFactory.CreateFromJson(reward)!.AS_ApplyAdd(body);
            return true;
        });
        claim["offerId"] = offer["offerId"];
        return claim;
    }

    private void Win(string mission, string deeds, int first = 0)
    {
        var claim = With(Claim(Ask("reward.open", StartOf(mission))), "deeds", deeds);
        if (first > 0)
            ZTWorldData.states.AS_Set([new PlayerStateValueSet("MissionPass") { setInt = true, valueInt = first }], claim);
        Assert.That(Code(Ask("reward.claim", claim)), Is.Zero, $"{claim}");
    }

    private void BeginDay()
    {
        var refresh = Changed(body =>
        {
            body["playerDailyRefresh"] = new JsonNode
            {
                ["oldTS"] = ZTWorldData.playerInfo.dailyRefreshTime.ToTimestamp(), ["ts"] = now.ToLocalTime().Date.ToTimestamp(),
            };
            return true;
        });
        Assert.That(Code(Ask("playerInfo.refresh", refresh)), Is.Zero);
    }
}
