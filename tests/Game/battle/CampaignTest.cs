/// <summary>A player's battles, as the battle script runs them: from the price to the reward that the server gives.</summary>
public class CampaignTest : SessionTest
{
    /// <summary>What waits for the next battle: shots and lights, numbers and notices, and the row of ships with its marks.</summary>
    private static readonly string[] _spare = ["/Recycle/", "/BattleTextPopManager/", "/VaelObjectPool/", "/Ships/BattleShip", "/Marks/PointMark"];

    [SetUp]
    public void BeginTimers()
    {
        ConstCommon.Init();
        VaelUIGuide.InitCfg();
        VaelFacade.instance.AddManager<TimerUpdater>("TimerUpdater");
    }

    [Test]
    public void AMissionIsPaidForWonAndRewarded()
    {
        LogIn();
        AwaitRest();
        var (fuel, money) = (ZTWorldData.playerInfo.fuel, ZTWorldData.account.money);
        Begin(mission: 1);
        Assert.That((UnitManager.GetLargeUnits(0).Count, UnitManager.GetLargeUnits(1).Count), Is.EqualTo((3, 2)));

        UnitManager.GetLargeUnits(0).First(ship => ((CustomUnit)ship).nickName == "Old Patience").SelfDestory();

        // Others come later, and the battle is not won before.
        var sunk = new HashSet<int>();
        PassUntil(() => Battle.state != BattleState.InPlaying, () =>
        {
            foreach (var enemy in UnitManager.GetLargeUnits(1).ToArray())
            {
                sunk.Add(enemy.id);
                enemy.SelfDestory();
            }
        });

        PassUntil(() => BattleResultWindow.isOpen);
        Assert.That(Deeds(), Does.Contain($"Ship={sunk.Count}").And.Not.Contain("Whole"));
        Assert.That(GameState.isBattleVisible, Is.False, "What goes on behind the window is not heard");
        Assert.That(SceneObject.Find("MessageBoxBattleWin/Result/News")!.Get<Text>()!.text,
            Is.EqualTo("New on the star map: Bad company\nOld Patience was lost and towed home."));
        SceneObject.Find("MessageBoxBattleWin/Go")!.Get<Button>()!.OnPointerClick(new PointerEvent());
        Await(() => Battle.state == BattleState.Quit);
        Assert.That((BattleFramework.battleResult, BattleResultWindow.choice), Is.EqualTo((BattleResult.Win, "Continue")));
        AwaitRest();
        Assert.That(ZTWorldData.playerInfo.fuel, Is.LessThan(fuel));
        Assert.That(ZTWorldData.account.money, Is.GreaterThan(money));
        Assert.That((ZTWorldData.states.GetInt("MissionPass"), UnitManager.allUnits.Count), Is.EqualTo((1, 0)));
        Assert.That(GameState.isBattleVisible, "The next battle is heard again");
    }

    [TestCase(1, "New on the star map: Bad company", false)]
    [TestCase(4, "New on the star map: a signal.", false)]
    [TestCase(12, "The lane stays open as long as you fly it.\nFrom now on victories bring service points, and those bring gifts: see your badge, top left.", true)]
    [TestCase(4, "New on the star map: a signal.", true, "Missions.Find(4).events[0].completeDialog = 'S1'")]
    [TestCase(12, "Level 17 is now open here", false, "pass.valueInt = 12", 1)]
    [TestCase(12, "You have won all levels here", false, "pass.valueInt = 12", 4)]
    public void AFirstVictoryTellsWhatComesNext(int mission, string news, bool isEnd, string change = "", int difficulty = 0)
    {
        LogIn();
        AwaitRest();
        Scenes.Load("ZTBattle");
        RunFrames();
        VaelLuaClient.instance.lua!.Run($"""
            local pass = ZTWorldData.states:Get("MissionPass")
            pass.valueInt = {mission - 1}
            Missions.Load()
            {change}
            local mission = InfoMission.Get({mission}):At({difficulty})
            function Victory.Claim()
                pass.valueInt = {mission}
                if mission.difficulty > 0 then pass.valueStr = Victories.After(ZTWorldData.states, mission.id, mission.difficulty) end
            end
            StartCoroutine(function() Settlement.Run(mission, BattleResult.Won) end)
            """, "test");
        PassUntil(() => BattleResultWindow.isOpen);
        Assert.That(SceneObject.Find("MessageBoxBattleWin/Result/News")!.Get<Text>()!.text, Is.EqualTo(news));

        SceneObject.Find("MessageBoxBattleWin/Go")!.Get<Button>()!.OnPointerClick(new PointerEvent());
        Run(seconds: 1);
        Assert.That(SceneObject.Find("MessageBoxEnd") != null, Is.EqualTo(isEnd));
    }

    [Test]
    public void WhateverTheTablesLackThePlayerSeesWhatHeHasWon()
    {
        LogIn();
        AwaitRest();
        Scenes.Load("ZTBattle");
        RunFrames();
        VaelLuaClient.instance.lua!.Run("""
            Missions.Load()
            function Missions.Name() error("no name") end
            function Scene.Crew() error("no crew") end
            function Victory.Claim() return RewardList.New() end
            StartCoroutine(function() Settlement.Run(InfoMission.Get(1), BattleResult.Won) end)
            """, "test");
        PassUntil(() => BattleResultWindow.isOpen);
        ExpectError("no name");
        ExpectErrors();
    }

    [Test]
    public void ADefeatWithoutAHitHasItsPageToo()
    {
        LogIn();
        AwaitRest();
        Scenes.Load("ZTBattle");
        RunFrames();
        ZTAudioPlayer.Create(VaelAudioClipManager.CreateManager());
        VaelLuaClient.instance.lua!.Run("StartCoroutine(function() Settlement.Run(InfoMission.Get(1), BattleResult.Lost) end)", "test");
        PassUntil(() => BattleResultWindow.isOpen);
        Assert.That(SceneObject.Find("MessageBoxBattleLose/Result/News")!.Get<Text>()!.text, Is.Empty);

        var music = ZTAudioPlayer.instance!.bgmSource!;
        Run(seconds: 5);
        Assert.That(music.clip, Is.Null, "the fanfare has the room to itself");
        Run(seconds: 20);
        Assert.That(music.clip?.name, Is.EqualTo("Lobby"));
    }

    /// <summary>A newcomer has credits for levels, and no chests. Stars are open from level 4 on.</summary>
    [TestCase(4, 5, 10000, "LevelUp", "Your ships can grow")]
    [TestCase(4, 5, 0, "Stars", "But you have")]
    [TestCase(4, 2, 0, "", "Missions you have won")]
    [TestCase(3, 5, 0, "", "Missions you have won")]
    public void AfterADefeatLevelsThatCanBePaidComeBeforeStars(int level, int metal, int money, string first, string words)
    {
        LogIn();
        AwaitRest();
        ZTWorldData.playerBase.level = level;
        ZTWorldData.items.Get("MaterialMetal")!.amount = metal;
        ZTWorldData.account.money = money;
        Begin(mission: 1);
        UnitManager.GetLargeUnits(0).ToList().ForEach(ship => ship.SelfDestory());
        PassUntil(() => BattleResultWindow.isOpen);
        var ways = SceneObject.Find("MessageBoxBattleLose/Help/Ways")!.transform;
        Assert.That(ways.GetChildren().FirstOrDefault(way => way.sceneObject.isActive)?.name ?? "", Is.EqualTo(first));
        Assert.That(SceneObject.Find("MessageBoxBattleLose/Help/Words")!.Get<Text>()!.text, Does.Contain(words));
        Assert.That(SceneObject.Find("Wreck") != null, "no ship is left");
    }

    /// <summary>Nobody has fitted the drill, and one ship is lost.</summary>
    [Test]
    public void WhoeverMissesATaskReadsHowItIsDoneAndSeesNoWreck()
    {
        LogIn();
        AwaitRest();
        Fight(mission: 6);
        var lua = VaelLuaClient.instance.lua!;
        PassUntil(() => lua.Get<int>("fightResult") != 0);
        UnitManager.GetLargeUnits(0).First().SelfDestory();
        lua.Run("StartCoroutine(function() Settlement.Run(InfoMission.Get(6), fightResult) end)", "test");
        PassUntil(() => BattleResultWindow.isOpen);
        Assert.That(SceneObject.Find("MessageBoxBattleLose/Result/News")!.Get<Text>()!.text,
            Is.EqualTo("Mine 12 rocks, and drive off the raiders\nOre: 0.0 of 12 - No mining gun left"));
        Assert.That(SceneObject.Find("MessageBoxBattleLose/Help/Words")!.Get<Text>()!.text, Does.Contain("the ship with the drill"));
        Assert.That((SceneObject.Find("Fleet/Ship1") != null, SceneObject.Find("Wreck") != null), Is.EqualTo((true, false)));
        Assert.That(SceneObject.FindOne<BattleStage>()!.ships.Count(ship => ship.sceneObject.isActive), Is.EqualTo(3), "those that fought");
    }

    [Test]
    public void WhoTakesTooLongHasLostAndReadsWhy()
    {
        LogIn();
        AwaitRest();
        Begin(mission: 1);
        BattleFramework.gameTimer = InfoMission.Get(1)!.quest.time - 1;
        PassUntil(() => BattleResultWindow.isOpen);
        Assert.That((BattleFramework.battleResult, SceneObject.Find("MessageBoxBattleLose/Result/News")!.Get<Text>()!.text),
            Is.EqualTo((BattleResult.LoseForTimeout, "Time is up: this battle had to be won within 10 min.")));
    }

    [Test]
    public void WhoeverLetsHisCaptainsPlayIsNotAskedForACard()
    {
        LogIn();
        AwaitRest();
        GameUIGuide.Create();
        Begin(mission: 1);
        var hand = VaelUIGuide.instance!.nodePointer.Find("Drag")!.sceneObject;
        PassUntil(() => hand.isActive);
        var sign = SceneObject.FindOne<BattleScreen>()!.autoSign;
        Assert.That(sign.color, Is.Not.EqualTo(TextUtils.secondTextColor));
        BattleHumanMainUnitSelect.MainUnitChangeAutoControl(true);
        Run(seconds: 1);
        Assert.That((hand.isActive, sign.color), Is.EqualTo((false, TextUtils.secondTextColor)));
    }

    /// <summary>Within a level, to its last point and beyond, and over several.</summary>
    [TestCase(1, 0, 10)]
    [TestCase(1, 0, 99)]
    [TestCase(1, 0, 100)]
    [TestCase(4, 10, 2000)]
    public void AVictoryShowsHowFarThePlayerIs(int level, int exp, int gain)
    {
        LogIn();
        AwaitRest();
        Scenes.Load("ZTBattle");
        RunFrames();
        var player = ZTWorldData.playerBase;
        player.level = level;
        player.exp = exp + gain;
        BattleResultWindow.Show(true, "", "", [new RewardPlayerBaseExp(gain), new RewardAccount(AccountType.Money, 5200)]);
        var window = SceneObject.Find("MessageBoxBattleWin")!.Get<BattleResultWindow>()!;
        Assert.That((window.textLevel!.text, window.textGain!.text), Is.EqualTo(($"Level {level}", $"+{gain:N0}")), "as it was before");

        Run(seconds: 3);
        for (var price = player.GetLevelUpExpRequire(); player.exp >= price; price = player.GetLevelUpExpRequire())
        {
            player.exp -= price;
            player.level++;
        }

        Assert.That(window.textLevel.text, Is.EqualTo($"{(player.level > level ? "New level" : "Level")} {player.level}"));
        Assert.That(window.textMissing!.text, Is.EqualTo($"{player.GetLevelUpExpRequire() - player.exp} more for level {player.level + 1}"));
        Assert.That(window.experience!.fillAmount, Is.EqualTo(player.GetExpLevelUpRate()).Within(0.002));
        Assert.That(window.cells!.sceneObject.GetAllBelow<BattleRewardCell>().Select(cell => cell.textAmount.text), Is.EqualTo(new[] { "5,200" }));
    }

    [Test]
    public void WhatThePlayerHasLearnedOfACraftCountsForHisOwn()
    {
        LogIn();
        AwaitRest();
        ZTWorldData.units.Get("Swift")!.level = 2;
        Fight(mission: 1);
        var levels = from side in new[] { 0, 1 }
                     let ship = UnitManager.GetLargeUnits(side).First()
                     select UnitManager.CreateSimpleUnitByCreator(ship.player, "Swift", 4, 0, ship)!.level;
        Assert.That(levels, Is.EqualTo(new[] { 5, 4 }));
    }

    [Test]
    public void ASecondTouchPaysForNoSecondBattle()
    {
        LogIn();
        AwaitRest();
        Begin(mission: 1);
        var fuel = ZTWorldData.playerInfo.fuel;
        VaelLuaClient.instance.lua!.Run("Battle.Begin(InfoMission.Get(1), {1, 2, 3})", "test");
        Run(seconds: 1);
        AwaitRest();
        Assert.That((ZTWorldData.playerInfo.fuel, UnitManager.GetLargeUnits(0).Count), Is.EqualTo((fuel, 3)));
    }

    [Test]
    public void AScriptThatFailsLeavesTheBattle()
    {
        LogIn();
        AwaitRest();
        VaelLuaClient.instance.lua!.Run("function BattleFrameworkLua.BattleUpdate(time) if time > 1 then error('no fuel') end end", "test");
        Begin(mission: 1);
        Run(seconds: 2);
        Await(() => Battle.state == BattleState.Quit);
        ExpectError("no fuel");
        Assert.That((BattleFramework.battleResult, Battle.state, GameState.isInBattle), Is.EqualTo((BattleResult.Quit, BattleState.Quit, false)));
    }

    [Test]
    public void ANewSignInOnlyHoldsTheBattle()
    {
        LogIn();
        AwaitRest();
        Begin(mission: 1);
        Run(seconds: 2);
        var (time, ships) = (BattleFramework.gameTimer, UnitManager.GetLargeUnits(0).ToArray());
        GameClient.Relogin();
        RunFrames(3);
        Assert.That((GameTime.pause, EngineTime.timeScale, BattleFramework.gameTimer), Is.EqualTo((true, 0, time)));

        AwaitRest();
        Run(seconds: 2);
        Assert.That(BattleFramework.gameTimer, Is.EqualTo(time + 2).Within(0.1));
        Assert.That(UnitManager.GetLargeUnits(0), Is.EqualTo(ships));
        Assert.That(ships.All(ship => ship.player == ZTWorldData.player && ship.isAlive));
    }

    [Test]
    public void ABattleWonDuringANewSignInIsPaidOnce()
    {
        LogIn();
        AwaitRest();
        Begin(mission: 1);
        Run(seconds: 2);
        var money = ZTWorldData.account.money;
        GameClient.Relogin();
        VaelLuaClient.instance.lua!.Run("Battle.Decide(BattleResult.Won)", "test");
        AwaitRest();
        Run(seconds: 1);
        AwaitRest();
        Assert.That(ZTWorldData.account.money, Is.EqualTo(money + 2500));
        Assert.That(Deeds(), Is.EqualTo("Whole=1"), "no ship was lost, and none was sunk");
    }

    [Test]
    public void ALateAnswerHoldsTheBattleToo()
    {
        LogIn();
        AwaitRest();
        Begin(mission: 1);
        line.Hold();
        DataAPI.ServerState_Get();
        Run(seconds: 9);
        var time = BattleFramework.gameTimer;
        Run(seconds: 2);
        Assert.That((GameClient.isCovering, BattleFramework.gameTimer), Is.EqualTo((true, time)));

        line.Release();
        AwaitRest();
        Run(seconds: 2);
        Assert.That(BattleFramework.gameTimer, Is.EqualTo(time + 2).Within(0.1));
    }

    /// <summary>The arena counts on the server. All other battles go on.</summary>
    [TestCase("", 2)]
    [TestCase("Arena", 0)]
    public void OnlyTheArenaWaitsForALostLine(string kind, float passed)
    {
        LogIn();
        AwaitRest();
        Fight(mission: 1, kind);
        line.Hold();
        line.Cut();
        Await(() => !GameClient.isLoginOK);
        Run(seconds: 1);
        var time = BattleFramework.gameTimer;
        Run(seconds: 2);
        Assert.That(BattleFramework.gameTimer, Is.EqualTo(time + passed).Within(0.1));

        line.Release();
        AwaitRest();
        time = BattleFramework.gameTimer;
        Run(seconds: 2);
        Assert.That(BattleFramework.gameTimer, Is.EqualTo(time + 2).Within(0.1));
    }

    /// <summary>After a lost line the player signs in again, perhaps as somebody else.</summary>
    [Test]
    public void WhoGoesBackToTheStartLeavesNothingOfTheBattleBehind()
    {
        LogIn();
        AwaitRest();
        Begin(mission: 1);
        Scenes.source = _ => static _ => { };
        ScreenLoading.GotoFirstLoading(false);
        Assert.That((GameState.isInBattle, UnitManager.allUnits.Count, Battle.state), Is.EqualTo((false, 0, BattleState.Quit)));
        Run(seconds: 5);
        Assert.That((Scenes.current.name, Battle.state), Is.EqualTo(("ZTFirstLoading", BattleState.Quit)));
    }

    /// <summary>Whatever a mission names exists, from its ships to its music, and has room where it begins.</summary>
    [Test]
    public void EachMissionBegins()
    {
        LogIn();
        AwaitRest();
        ZTAudioPlayer.Create(VaelAudioClipManager.CreateManager());
        InfoMission.Get(1)!.bgm = "";
        foreach (var mission in InfoMission.defaultMissionList.missions)
        {
            Fight(mission.id);
            Run(seconds: 3);
            Assert.That((UnitManager.GetLargeUnits(0).Count, Battle.isOver), Is.EqualTo((3, false)), mission.name);
            Assert.That(ZTAudioPlayer.instance!.bgmSource!.clip?.name, Is.EqualTo(mission.bgm == "" ? "Battle" : mission.bgm), mission.name);
            Unit[] hulls = [.. UnitManager.allUnits.Where(u => u.isLvLarge && !u.isMine)];
            var over = from a in hulls
                       from b in hulls
                       where a.id < b.id && !a.subUnits.Contains(b) && a.model!.mainCollider!.IsNear(b.model!.mainCollider!, -0.5f)
                       select $"{a.unitName} and {b.unitName}";
            Assert.That(over, Is.Empty, mission.name);
            Leave();
        }
    }

    [Test, Explicit("takes minutes")]
    public void EachMissionComesToAResult()
    {
        LogIn();
        AwaitRest();
        foreach (var mission in InfoMission.defaultMissionList.missions)
        {
            Fight(mission.id);
            var seconds = 0;
            for (; seconds < 900 && Result() == 0; seconds += 5)
                Run(seconds: 5);
            TestContext.Out.WriteLine($"{mission.name}: {(BattleResult)Result()} after {seconds} s");
            Assert.That(Result(), Is.Not.Zero, mission.name);
            Leave();
        }
    }

    /// <summary>What the server hears of a victory.</summary>
    private static string Deeds()
    {
        VaelLuaClient.instance.lua!.Run("told = Deeds.Text()", "test");
        return VaelLuaClient.instance.lua.Get<string>("told")!;
    }

    private static int Result() => VaelLuaClient.instance.lua!.Get<int>("fightResult");

    /// <summary>However it ends, the second time, too.</summary>
    [Test]
    public void ABattleLeavesNothingBehind()
    {
        LogIn();
        AwaitRest();
        Scenes.Load("ZTBattle");
        RunFrames();

        // Those who keep the ships and shots stay.
        BattleManagers.Begin();
        BattleManagers.End();
        RunFrames();
        var before = Things();
        foreach (var result in new[] { BattleResult.Win, BattleResult.Lose, BattleResult.Quit })
        {
            BattleFramework.seed = 4;
            VaelLuaClient.instance.lua!.Run("fight = StartCoroutine(function() Battle.Fight(InfoMission.Get(4), {1, 2, 3}) end)", "test");
            PassUntil(() => Battle.state == BattleState.InPlaying);
            Run(seconds: 10);
            Assert.That(Things(), Is.Not.EqualTo(before));

            // In the thick of it: a card beside its ship, a bar that bursts, and a pause.
            var ship = (AssembleUnit)BattleHumanMainUnitSelect.mainUnit!;
            ship.cardPoint = ship.cardPointMaxBuffed;
            Assert.That(ship.aiLogic.cardPlayer!.GetHandCardList().Find(card => card.isPlayable)?.Play(), Is.True);
            UnitManager.GetLargeUnits(1).First().SelfDestory();
            Run(seconds: 0.2f);
            VaelLuaClient.instance.lua.Run("StopCoroutine(fight)", "test");
            BattleFramework.BattlePause(true);
            BattleFramework.BattleStop((int)result);
            BattleFramework.BattleQuit((int)result, false);
            RunFrames();
            Assert.That((GameTime.pause, EngineTime.timeScale), Is.EqualTo((false, 1f)), "the clock goes on");
            Assert.That(Things().Except(before), Is.Empty, $"{result}");
        }

        static string[] Things() => [.. Scenes.all.SelectMany(scene => scene.rootObjects).SelectMany(root => root.GetAllBelow<Transform>(inactive: true))
            .Select(PathOf).Where(path => !_spare.Any(path.Contains)).GroupBy(path => path).Select(same => $"{same.Count()} {same.Key}")];

        static string PathOf(Transform thing) => $"{(thing.parent is { } above ? PathOf(above) : "")}/{thing.name}";
    }

    /// <summary>Cards, waves, shots and minds draw from one sequence, and nothing of the last battle is left in the next one, nor seen in it.</summary>
    [Test]
    public void SameSeedSameBattle()
    {
        LogIn();
        AwaitRest();
        ZTWorldData.parts.all.Values.First(part => part.installOn == 1 && part.name.StartsWith("WH_", StringComparison.Ordinal)).name = "WH_Drill";
        var first = Replay();
        Assert.That(Replay(), Is.EqualTo(first));

        string Replay()
        {
            BattleFramework.seed = 7;
            Fight(mission: 6);
            ViewRandom.Seed(7);
            BattleUnitCreator.CreateUnitContainer(true, 1, "Row", "PicketRow", 5, 0, new Vector3(0, 72, 0), 180);
            var told = new List<string>();
            for (var i = 0; i < 6; i++)
            {
                Run(seconds: 10);
                told.Add(string.Join(' ', UnitManager.allUnits.Select(u => $"{u.id}:{u.position.X},{u.position.Y},{u.curHp}")));
                told.Add($"{Camera.main!.transform.position} {Camera.main.orthographicSize} {SeenText.Of([SceneObject.Find("UI/Pages/Battle")!])}");
                told.AddRange(Drawn().Order());
            }

            Leave();
            return string.Join('\n', told);
        }
    }

    /// <summary>All that lies on the field, with its place. Lightning is another picture in each moment, and the rocks far below are as large as chance wants.</summary>
    private static IEnumerable<string> Drawn() =>
        from root in Scenes.all.SelectMany(scene => scene.rootObjects)
        from shown in root.GetAllBelow<Renderer>()
        let picture = (shown as SpriteRenderer)?.sprite.Live()?.name.TrimEnd('1', '2', '3') ?? ""
        where shown.isActiveAndEnabled && shown is not ParticleSystem && !picture.StartsWith("space/", StringComparison.Ordinal)
        select $"{picture} {shown.transform.position} {shown.transform.angle} {(shown as IColored)?.color}";

    private static void Begin(int mission)
    {
        VaelLuaClient.instance.lua!.Run($"Missions.Load() Battle.Begin(InfoMission.Get({mission}), {{1, 2, 3}})", "test");
        Await(() => Battle.state == BattleState.EnterPrepare);
        Assert.That(SceneObject.FindOne<BattleScreen>()!.buttons.isActive, Is.False, "before the battle there is nothing to switch");
        PassUntil(() => Battle.state == BattleState.InPlaying);
    }

    /// <summary>A battle that nobody has paid for.</summary>
    private static void Fight(int mission, string kind = "")
    {
        Scenes.Load("ZTBattle");
        RunFrames();
        VaelLuaClient.instance.lua!.Run($$"""
            fight = StartCoroutine(function()
                fightResult = 0
                fightResult = Battle.Fight(InfoMission.Get("{{kind}}", {{mission}}), {1, 2, 3})
            end)
            """, "test");
        PassUntil(() => Battle.state == BattleState.InPlaying);
    }

    private static void Leave()
    {
        VaelLuaClient.instance.lua!.Run("StopCoroutine(fight)", "test");
        BattleFramework.BattleStop((int)BattleResult.Quit);
        BattleFramework.BattleQuit((int)BattleResult.Quit, false);
    }

    /// <summary>Lets battle time pass, at most three minutes.</summary>
    private static void PassUntil(Func<bool> happened, Action? meanwhile = null)
    {
        for (var seconds = 0; seconds < 180 && !happened(); seconds++)
        {
            meanwhile?.Invoke();
            Run(seconds: 1);
        }

        Assert.That(happened());
    }
}
