public class LostLineTest : SessionTest
{
    // Any number that the player may change will do.
    private const string Counter = "FirstCustomUnitId";

    // Words of the server that the line breaks on: they are lost, as it would be with a phone in a tunnel.
    private static readonly string[] _steps = ["isNew", "zoneCheckTime", "playerStates"];

    /// <summary>The start of the game shows the error and signs in again. There must not be a second role then.</summary>
    [TestCaseSource(nameof(_steps))]
    public void AFirstLoginThatIsCutSucceedsTheNextTime(string step)
    {
        var broken = CutAt(step);
        LogIn();
        if (GameClient.loginState == LoginState.Error)
        {
            Assert.That((GameClient.errorMsg, GameClient.errorHandlingType),
                Is.EqualTo((RspCodeBasic.GetMsg(RspCodeBasic.RspTimeout), ErrorHandlingType._None)));
            GameClient.Close();
            LogIn();
        }

        Assert.That((broken(), GameClient.loginState), Is.EqualTo((1, LoginState.OK)), GameClient.stateDebugMsg);
        Assert.That(DataUser.loginEntryInfo!.server!.users, Has.Count.LessThan(2));
        ExpectErrors();
    }

    [TestCaseSource(nameof(_steps))]
    public void ALoginFromTheLobbyThatIsCutBeginsAnew(string step)
    {
        LogIn();
        var broken = CutAt(step == "isNew" ? "createEntryId" : step);
        GameClient.Relogin();
        Await(() => broken() > 0);
        AwaitEnd();
        Assert.That(GameClient.loginState, Is.EqualTo(LoginState.OK), GameClient.stateDebugMsg);
        ExpectErrors();
    }

    [Test]
    public void WhoeverPutsTheGameAwayAgainAndAgainStaysLoggedIn()
    {
        LogIn();
        AwaitRest();
        line.Hold();
        for (var i = 0; i < 10; i++)
        {
            GameLoop.Pause(true);
            GameLoop.Pause(false);
            RunFrames(2);
            Assert.That((VaelNetworkTime.requestState, GameClient.loginState), Is.EqualTo((RspState.Waiting, LoginState.OK)));
        }
    }

    /// <summary>The player makes changes all the time. What was answered stays, nothing counts twice, and he sees what the server has.</summary>
    [Test]
    public void FiftyLostLinesInTheLobbyLeaveThePlayerInOrder()
    {
        LogIn();
        var (losses, made, answered) = (0, count, 0);
        GameClient.IOClient.onDisconnected += () => losses++;
        for (var cut = 0; cut < 50; cut++)
        {
            for (var i = 0; i < 3; i++, made++)
                DataAPI.PlayerStates_Increase(new PlayerStateValueIncrease(Counter, 1));
            if (cut % 3 == 0)
            {
                AwaitRest();
                answered = count;
            }

            RunFrames(cut % 2);
            LetServerTimePass(TimeSpan.FromMinutes(1));
            line.Cut();
            Await(() => losses > cut);
            AwaitRest();
        }

        var seen = count;
        GameClient.Relogin();
        AwaitEnd();
        Assert.That((GameClient.isLoginOK, count), Is.EqualTo((true, seen)), GameClient.stateDebugMsg);
        Assert.That(count, Is.InRange(answered, made));
        Assert.That(answered, Is.GreaterThanOrEqualTo(51), "all that was answered in time");
        ExpectErrors();
    }

    /// <summary>A login closes what the player has open, so it comes only when nobody else knows what became of his change.</summary>
    [Test]
    public void AShortLossNeedsANewLoginOnlyWhenAChangeWasUnderWay()
    {
        LogIn();
        AwaitRest();
        var (logins, losses) = (0, 0);
        GameClient.SetCallback(_ => ++logins > 0, null, null);
        GameClient.IOClient.onDisconnected += () => losses++;
        foreach (var (isChanging, expected) in new[] { (false, 0), (true, 1), (false, 1) })
        {
            var before = losses;
            line.Hold();
            if (isChanging)
                DataAPI.PlayerStates_Increase(new PlayerStateValueIncrease(Counter, 1));
            line.Cut();
            line.Release();
            Await(() => losses > before);
            AwaitRest();
            Assert.That((GameClient.isLoginOK, logins), Is.EqualTo((true, expected)), GameClient.stateDebugMsg);
        }
    }

    /// <summary>What happened on the server meanwhile is fetched, whatever the device's clock says. Once is enough.</summary>
    [TestCase(3, 3, false)]
    [TestCase(20, -3600, true, TestName = "SomebodySetTheClockBack")]
    [TestCase(0, 20, true, TestName = "TheMachineSleptAndCountedNothing")]
    public void ALongAbsenceBringsThePlayerUpToDate(int counted, int byDate, bool isPulled)
    {
        var clock = new OddClock();
        SteadyClock.source = clock;
        LogIn();
        AwaitRest();
        var pulls = 0;
        line.falsify = words =>
        {
            pulls += words.Contains("playerStates", StringComparison.Ordinal) ? 1 : 0;
            return words;
        };
        LoseLine(() => clock.Pass(counted, byDate));
        Assert.That(pulls, Is.EqualTo(isPulled ? 1 : 0));

        GameLoop.Pause(true);
        clock.Pass(counted, byDate);
        GameLoop.Pause(false);
        LoseLine();
        LoseLine();
        Assert.That(pulls, Is.EqualTo(isPulled ? 2 : 0));
    }

    [Test]
    public void AfterAnAbsenceOnlyWhatDiffersIsSent()
    {
        var clock = new OddClock();
        SteadyClock.source = clock;
        LogIn();
        AwaitRest();
        var sent = "";
        line.falsify = words =>
        {
            if (words.Contains("playerStates", StringComparison.Ordinal))
                sent = words;
            return words;
        };
        LoseLine(() => clock.Pass(20, 20));
        Assert.That(sent, Does.Contain("playerStates").And.Not.Contain("\"parts\"").And.Not.Contain("\"account\""));

        var (gun, money) = (ZTWorldData.parts.all.Values.First(), ZTWorldData.account.money);
        gun.level += 3;
        ZTWorldData.account.AS_Add(new AccountChange(AccountType.Money, 5), new JsonNode());
        GameLoop.Pause(true);
        clock.Pass(20, 20);
        GameLoop.Pause(false);
        LoseLine();
        Assert.That((ZTWorldData.account.money, gun.level), Is.EqualTo((money, 1)), sent);
        Assert.That(GameClient.isLoginOK);
    }

    /// <summary>What the server tells after an absence is older than what the player did while it was on its way.</summary>
    [Test]
    public void NothingIsUndoneWhileThePlayerIsBroughtUpToDate()
    {
        LogIn();
        AwaitRest();
        var lua = VaelLuaClient.instance.lua!;
        lua.Run("""
            local pull = GameLoaderLua.BackgroundPull
            function GameLoaderLua.BackgroundPull(queue, client)
                pull(queue, client)
                isPulling = true
            end
            """, "test");
        line.falsify = words =>
        {
            if (words.Contains("zoneCheckTime", StringComparison.Ordinal))
                line.Hold();
            return words;
        };
        GameClient.BackgroundPull();
        Await(() => lua.Run<bool>("return isPulling == true", "test"));
        RunFrames(3);

        var part = ZTWorldData.parts.all.Values.First();
        DataAPI.Parts_UserFlagSet(part, "1");
        line.falsify = null;
        line.Release();
        AwaitRest();
        Assert.That(ZTWorldData.parts.all[part.id].userFlag, Is.EqualTo("1"));
    }

    /// <summary>The part that failed belongs to the line before: the next try begins at the beginning, and the player reads of no error.</summary>
    [Test]
    public void ALineThatBreaksAgainWhileThePlayerIsBroughtUpToDateIsNoFault()
    {
        LogIn();
        AwaitRest();
        var broken = CutAt("playerStates");
        GameClient.BackgroundPull();
        Await(() => broken() > 0);
        AwaitRest();
        Assert.That(GameClient.loginState, Is.EqualTo(LoginState.OK), GameClient.stateDebugMsg);
    }

    /// <summary>Nobody knows whether the first change counts, and the second one builds on it.</summary>
    [Test]
    public void ChangesMadeWhileTheLineComesBackDoNoHarm()
    {
        LogIn();
        AwaitRest();
        line.Hold();
        DataAPI.PlayerStates_Increase(new PlayerStateValueIncrease(Counter, 1));
        Run(0.1f);
        line.Cut();
        line.Release();
        Await(() => GameClient.loginState == LoginState.BackgroundPulling);
        Assert.That(GameClient.isCovering);
        DataAPI.PlayerStates_Increase(new PlayerStateValueIncrease(Counter, 1));
        AwaitRest();

        var seen = count;
        GameClient.Relogin();
        AwaitEnd();
        Assert.That((GameClient.isLoginOK, count), Is.EqualTo((true, seen)), GameClient.stateDebugMsg);
    }

    /// <summary>The line breaks while the player begins a battle. He tries again, perhaps after a look into a chest, and has paid once.</summary>
    [TestCase(false, false)]
    [TestCase(true, false)]
    [TestCase(true, true)]
    public void ABattleIsPaidForOnce(bool hasServerHeard, bool opensChest)
    {
        LogIn();
        AwaitRest();
        ChangeOnServer(("playerItems", """[{"id": 11, "a": 1}]"""));
        LogIn();
        AwaitRest();
        var (lua, fuel) = (VaelLuaClient.instance.lua!, ZTWorldData.playerInfo.fuel);
        const string begin = """
            StartCoroutine(function()
                battle = Offer.Open("Mission", "FirstContact", function(body) return ZTWorldData.playerInfo:AS_FuelCost(5, body, "Battle") end)
            end)
            """;
        if (hasServerHeard)
            CutAt("offerId");
        else
            line.Cut();
        lua.Run(begin, "test");
        Await(() => !GameClient.isLoginOK);
        AwaitRest();
        Assert.That(lua.Run<bool>("return battle == nil", "test"));

        if (opensChest)
        {
            lua.Run("""
                StartCoroutine(function()
                    chest = Offer.Open("Chest", "PartChest", function(body) return ZTWorldData.items:AS_Cost(PlayerItemChange.New("PartChest", 1), body) end)
                    Offer.Claim(chest)
                end)
                """, "test");
            Await(() => lua.Run<bool>("return chest ~= nil", "test"));
            AwaitRest();
        }

        lua.Run(begin, "test");
        Await(() => lua.Run<bool>("return battle ~= nil", "test"));
        AwaitRest();
        Assert.That(ZTWorldData.playerInfo.fuel, Is.EqualTo(fuel - 5));
        ExpectErrors();
    }

    /// <summary>Somebody calls for help, the player comes, and the line breaks before he hears that the battle may begin.</summary>
    [Test]
    public void ABattleForWhoeverCalledTiresTheCrewsOnce()
    {
        LogIn();
        AwaitRest();
        ChangeOnServer(("scPlayerStates", """[{"id": 3, "i": 501, "s": ""}]"""), ("scPlayerItems", """[{"id": 1, "a": 9000}, {"id": 2, "a": 9000}]"""));
        LogIn();
        AwaitRest();
        var (lua, morale) = (VaelLuaClient.instance.lua!, ZTWorldData.scItems.GetAmount("MoraleIndex"));
        const string begin = """
            StartCoroutine(function() battle = Answers.Pay("Signal", "Raiders", "Barge", Stores.BattleCosts(), "Raiders") end)
            """;
        CutAt("offerId");
        lua.Run(begin, "test");
        Await(() => !GameClient.isLoginOK);
        AwaitRest();
        var tired = ZTWorldData.scItems.GetAmount("MoraleIndex");
        Assert.That((lua.Run<bool>("return battle == nil", "test"), tired), Is.EqualTo((true, morale - 1000)));

        lua.Run(begin, "test");
        Await(() => lua.Run<bool>("return battle ~= nil", "test"));
        AwaitRest();
        Assert.That(ZTWorldData.scItems.GetAmount("MoraleIndex"), Is.EqualTo(tired));
        ExpectErrors();
    }

    /// <summary>Whoever looks at the ships of others changes nothing, so nothing has to be settled when the line breaks on it.</summary>
    [Test]
    public void ALookAtOthersNeedsNoNewLogin()
    {
        LogIn();
        AwaitRest();
        var (logins, token) = (0, ZTWorldData.user.token);
        GameClient.SetCallback(_ => ++logins > 0, null, null);
        line.Hold();
        var look = DataAPI.CruiseFleet_Pull("", 0)!;
        Run(0.1f);
        LoseLine(line.Release);
        GameClient.Relogin();
        DataAPI.CruiseFleet_Pull("", 0);
        AwaitEnd();
        AwaitRest();
        RunFrames(3);
        AwaitEnd();
        Assert.That((look.isRspFailOrError, GameClient.isLoginOK, logins), Is.EqualTo((true, true, 1)), GameClient.stateDebugMsg);
        Assert.That(ZTWorldData.user.token, Is.Not.EqualTo(token));
    }

    /// <summary>The player has won. The line breaks before the server hears of it, or before the game hears its answer.</summary>
    [TestCase(false)]
    [TestCase(true)]
    public void AVictoryIsPaidOnce(bool hasServerHeard)
    {
        LogIn();
        AwaitRest();
        var lua = VaelLuaClient.instance.lua!;
        lua.Run("""
            StartCoroutine(function()
                victory = Offer.Open("Mission", "FirstContact", function(body) return ZTWorldData.playerInfo:AS_FuelCost(5, body, "Battle") end)
            end)
            """, "test");
        AwaitRest();

        var money = ZTWorldData.account.money;
        if (hasServerHeard)
            CutAt("[{\"rspCode\":0}]");
        else
            line.Cut();
        lua.Run("StartCoroutine(function() Victory.Claim(InfoMission.Get(1), victory) end)", "test");
        var paid = ZTWorldData.account.money;
        Await(() => !GameClient.isLoginOK);
        AwaitRest();
        Await(() => ZTWorldData.states.GetInt("MissionPass") == 1);
        AwaitRest();
        GameClient.Relogin();
        AwaitEnd();
        Assert.That((paid - money, ZTWorldData.account.money), Is.EqualTo((2500, paid)));
        ExpectErrors();
    }

    /// <summary>The server has given a part other traits, and the line breaks before the game hears of it.</summary>
    [Test]
    public void NewTraitsStayWhenTheAnswerIsLost()
    {
        LogIn();
        AwaitRest();
        var parts = ((IPlayerList)ZTWorldData.parts).ToPull();
        parts.Add(JsonNode.Parse("""{"id": 5000, "n": "WL_Flak", "q": 2, "i": 20, "l": 1, "s": 0, "a": "PRE1KEE2", "t": "", "f": "000"}"""));
        ChangeOnServer(("parts", $"{parts}"));
        LogIn();
        AwaitRest();

        var recast = new PartRecast(ZTWorldData.parts.all[5000], isUp: false);
        var traits = recast.Draw();
        CutAt("[{\"rspCode\":0}]");
        recast.Recast(traits);
        Await(() => !GameClient.isLoginOK);
        AwaitRest();
        Assert.That(ZTWorldData.parts.all[5000].affixIds, Is.EqualTo(traits.Select(trait => trait.id)));
        ExpectErrors();
    }

    private void LoseLine(Action? meanwhile = null)
    {
        line.Cut();
        Await(() => !GameClient.isLoginOK);
        meanwhile?.Invoke();
        AwaitRest();
    }

    private static int count => ZTWorldData.states.Get(Counter)!.valueInt;

    /// <summary>Breaks the line once, in place of the answer that holds this word. Tells how often it broke.</summary>
    private Func<int> CutAt(string word)
    {
        var cuts = 0;
        line.falsify = words =>
        {
            if (cuts > 0 || !words.Contains(word, StringComparison.Ordinal))
                return words;
            cuts++;
            line.Cut();
            return "";
        };
        return () => cuts;
    }

    /// <summary>Somebody sets its date, and it may stop counting.</summary>
    private sealed class OddClock : TimeProvider
    {
        private double _counted, _byDate;

        public override long GetTimestamp() => (long)(_counted * TimestampFrequency);
        public override DateTimeOffset GetUtcNow() => DateTimeOffset.UnixEpoch.AddYears(50).AddSeconds(_byDate);

        public void Pass(double counted, double byDate)
        {
            _counted += counted;
            _byDate += byDate;
        }
    }
}
