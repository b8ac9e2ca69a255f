/// <summary>What battles bring, and when they are won, over ships that only stand there.</summary>
public class BattleEventTest : BattleTest
{
    private const string Scout = "Ember_Scout";

    [SetUp]
    public void BeginEvents()
    {
        BattleFramework.Init(1, 0);
        Battle.players[BattlePlayerId.PlayerId_EnvOther] = new PlayerData { playerId = BattlePlayerId.PlayerId_EnvOther };
    }

    /// <summary>"Over" is, "Open" is not, and there are no others.</summary>
    [TestCase("", true)]
    [TestCase(" Over ", true)]
    [TestCase("Over&Open", false)]
    [TestCase("Over&Nothing", true)]
    [TestCase("Over|Open", true)]
    [TestCase("Open|Nothing", false)]
    public void AnEventWaitsForOthers(string pre, bool comes)
    {
        Ship(1, 0, 100);
        BattleFramework.CreateBattleEvent("Waves", "", "Over");
        BattleFramework.CreateBattleEvent("Waves", Scout, "Open");
        BattleFramework.CreateBattleEvent("PrefabUnitCreateInTime", Scout + ",time=0", "", pre);
        Begin();
        Pass(seconds: 0.5f);
        Assert.That(Enemies(), Has.Length.EqualTo(comes ? 2 : 1));
    }

    [Test]
    public void TheNextWaveComesWhenTheLastOneIsGone()
    {
        Ship(0, 0, 0);
        BattleFramework.CreateBattleEvent("Waves", $"{Scout},{Scout}.3,,{Scout}.0.2,{Scout}.x,{Scout}");
        BattleFramework.CreateBattleResultCondition("EnemyClear", "");
        Begin();
        ExpectError("\"x\" in \"Ember_Scout.x\" is no whole number");
        Pass(seconds: 0.5f);
        Assert.That(Enemies().Select(ship => ship.position.Y), Is.All.InRange(64, 68.5f).And.Exactly(3).Items);

        Sink();
        Assert.That((Pass(seconds: 1.5f), Enemies().Length), Is.EqualTo((BattleResult.NoResult, 2)));
        Sink();
        Assert.That(Pass(seconds: 1.5f), Is.EqualTo(BattleResult.Win));
    }

    [TestCase("PrefabUnit", Scout + ",x=1,x=5", "define is not found", "there is no ready-made ship")]
    [TestCase("UnitMoveUp", "removeEnemyCarrierWhenNoLarge=true,removeEnemyCarrierWhenNoLarge=true")]
    public void AnEventWithAWrongTextIsToldAndHoldsUpNobody(string clazz, string param, params string[] then)
    {
        Ship(0, 0, 0);
        BattleFramework.CreateBattleEvent(clazz, param);
        BattleFramework.CreateBattleResultCondition(BattleResultEventDefaultType.EnemyClear, "");
        ExpectError($"BattleEvent{clazz}.New parse param error[1]: param={param}");
        Begin();
        Assert.That(Pass(seconds: 1.5f), Is.EqualTo(BattleResult.Win));
        foreach (var error in then)
            ExpectError(error);
    }

    /// <summary>What is said before the slip counts, and what comes behind it is as usual.</summary>
    [TestCase("PrefabUnitValidInDis", Scout + ",0,150,180,x")]
    [TestCase("PrefabUnitValidInDis", Scout + ",0,150,distance=x")]
    [TestCase("UnitContainerValidInDis", "Row,PicketRow,0,150,180,x")]
    public void WhoSleepsIsNotWokenByASlipInTheText(string clazz, string param)
    {
        var ship = Ship(0, 0, 0);
        BattleFramework.CreateBattleEvent(clazz, param);
        ExpectError("parse param error");
        Begin();
        Pass(seconds: 1);
        var before = Enemies()[0].isAlive;
        ship.MoveCtrlResetPosition(new Vector3(0, 100, 0), 0);
        Pass(seconds: 4);
        Assert.That((before, Enemies()[0].isAlive), Is.EqualTo((false, true)));
    }

    [TestCase(2)]
    [TestCase(7)]
    public void NobodyComesForASideThatIsNotThere(int side)
    {
        Begin();
        Assert.That(BattleUnitCreator.CreatePrefabUnit(side, Scout, 1, 0, default, 0) == null);
        ExpectError($"this battle has no side {side}");
        Pass(seconds: 0.5f);
        Assert.That(UnitManager.allUnits, Is.Empty);
    }

    [Test]
    public void AGapInAWaveIsPassedOver()
    {
        Ship(0, 0, 0);
        Begin();
        Battle.StartTask(UnitCreateHelper.FillPrefabUnits(1, [null, new DataPrefabUnit(Battle.players[1]!.prefabParts) { prefabUnitName = Scout }], FillUnitType.Far));
        Pass(seconds: 0.5f);
        Assert.That(Enemies(), Has.Length.EqualTo(1));
    }

    /// <summary>Mission 5 at level 14.</summary>
    [TestCase("PrefabUnit", "", 14)]
    [TestCase("PrefabUnit", ",level=4", 13)]
    [TestCase("Waves", "", 14)]
    [TestCase("Waves", ".4", 13)]
    public void AHarderMissionRaisesWhoHasALevelOfHisOwnToo(string clazz, string level, int expected)
    {
        BattleFramework.Init(14, 0);
        BattleFramework.raisedBy = 9;
        Battle.players[BattlePlayerId.PlayerId_EnvOther] = new PlayerData { playerId = BattlePlayerId.PlayerId_EnvOther };
        Ship(0, 0, 0);
        BattleFramework.CreateBattleEvent(clazz, Scout + level);
        Begin();
        Pass(seconds: 0.5f);
        Assert.That(Enemies().Select(ship => ship.level), Is.EqualTo([expected]));
    }

    /// <summary>In whichever way a mission brings them.</summary>
    [TestCase("PrefabUnit", Scout + ",0,50,180,3,2")]
    [TestCase("PrefabUnitCreateInDis", Scout + ",0,50,180,3,2")]
    [TestCase("PrefabUnitCreateInTime", Scout + ",0,50,180,3,2,,0")]
    [TestCase("PrefabUnitValid", Scout + ",0,50,180,3,2")]
    [TestCase("PrefabUnitValidInDis", Scout + ",0,50,180,3,2")]
    [TestCase("UnitContainer", "Row,PicketRow,0,50,180,3,2")]
    [TestCase("UnitContainerValidInDis", "Row,PicketRow,0,50,180,3,2")]
    [TestCase("Waves", Scout + ".3.2")]
    [TestCase("Fill", Scout + ".3.2")]
    public void WhoComesHasTheLevelAndTheStarsOfThePlan(string clazz, string plan)
    {
        Ship(0, 0, 0);
        BattleFramework.CreateBattleEvent(clazz, plan);
        Begin();
        Pass(seconds: 1);
        Assert.That(Enemies().Select(ship => (ship.level, ship.star)).Distinct(), Is.EqualTo([(3, 2)]));
    }

    /// <summary>What is left of the hulls of those who wait at the begin, and how many there are three seconds later.</summary>
    [TestCase("Waves", 0.4f, 1)]
    [TestCase("Relief", 0.6f, 1)]
    [TestCase("Relief", 0.4f, 2)]
    [TestCase("Fill", 1, 3)]
    public void TheNextOnesComeInTime(string clazz, float left, int expected)
    {
        GivenShip("Burr", hull: 100, type: UnitType.Mine);
        Ship(0, 0, 0);
        Ship(1, 0, 30, "Burr");
        var first = Ship(1, 0, 100);
        BattleFramework.CreateBattleEvent(clazz, $"{Scout}|{Scout},{Scout}");
        Begin();
        first.curHp = (int)(first.hp * left);
        Pass(seconds: 3);
        Assert.That(Enemies().Count(ship => !ship.isMine), Is.EqualTo(expected));
    }

    /// <summary>Right behind it they would be held, and in one place they would hold each other.</summary>
    [Test]
    public void EachWhoComesHasAFreeWayPastAStation()
    {
        GivenShip("Tower", hull: 100, type: UnitType.Building);
        Ship(0, 0, 0);
        var tower = Ship(1, 10, 100, "Tower");
        BattleFramework.CreateBattleEvent("Relief", $"{Scout},{Scout},{Scout}");
        Begin();
        tower.curHp = 40;
        Pass(seconds: 0.5f);
        Assert.That(Enemies().Where(ship => ship != tower).Select(ship => ship.position.X), Is.EquivalentTo([34, 50, 66]));
    }

    /// <summary>Also when the ore is aboard, and raiders are still to come.</summary>
    [TestCase("2", "Time is up")]
    [TestCase("60", "No mining gun left")]
    [TestCase("0", "No mining gun left", TestName = "{m}(a mission may leave it out)")]
    public void ADiggerNeedsHisDrillAndTimeToTheEnd(string limit, string why)
    {
        Ship(0, 0, 0);
        BattleFramework.CreateBattleEvent("Waves", $"{Scout}|{Scout}");
        BattleFramework.CreateBattleResultCondition("MineCollect", "12");
        BattleFramework.CreateBattleResultCondition("MineDefeat", limit);
        Begin();
        Battle.statistics.mineCollect = 12;
        Assert.That((Pass(seconds: 4), BattleFramework.GetTaskMessageText()), Is.EqualTo((BattleResult.Lose, $"Ore: 12.0 of 12\n{why}")));
    }

    [Test]
    public void ATaskMayBringTheNext()
    {
        StartScripts();
        VaelLuaClient.instance.lua!.Run("""
            BattleResultConditionStages = Class("BattleResultConditionStages", BattleResultConditionLua)
            function BattleResultConditionStages:OnUpdate()
                if not self.isTold then BattleFramework.CreateBattleResultCondition("EnemyClear", "") end
                self.isTold = true
            end
            """, "test");
        Ship(0, 0, 0);
        BattleFramework.CreateBattleResultCondition("Stages", "");
        Begin();
        Assert.That(Pass(seconds: 2), Is.EqualTo(BattleResult.Win));
    }

    [Test]
    public void WhoeverIsLostIsLostForAllWhateverHisMindMakesOfIt()
    {
        GivenShip("Rock", hull: 10, type: UnitType.Mine);
        var rock = Ship(BattlePlayerId.PlayerId_EnvOther, 0, 0, "Rock");
        rock.aiLogic.unitAI = new Clinging { unit = rock };
        rock.SelfDestory();
        ExpectError("does not let go");
        Assert.That(BattleFramework.statistics.mineKill, Is.EqualTo(1));
    }

    private sealed class Clinging : UnitAIBase
    {
        public override void OnUnitLeave() => throw new InvalidOperationException("does not let go");
    }

    /// <summary>The last of them comes though another one is still there.</summary>
    [Test]
    public void NeverMoreThanThreeFillTheField()
    {
        Ship(0, 0, 0);
        BattleFramework.CreateBattleEvent("Fill", string.Join(',', Enumerable.Repeat(Scout, 8)));
        Begin();
        var most = 0;
        for (var i = 0; i < 60; i++)
        {
            Pass(seconds: 1 / 60f);
            most = Math.Max(most, Enemies().Length);
            if (i is 15 or 30 or 45)
                foreach (var ship in Enemies()[..2])
                    ship.SelfDestory();
        }

        Assert.That((most, Enemies().Length), Is.EqualTo((3, 2)));
    }

    [Test]
    public void TowersMustFallToo()
    {
        Ship(0, 0, 0);
        BattleFramework.CreateBattleEvent("PrefabUnit", Scout + ",0,100");
        BattleFramework.CreateBattleEvent("UnitContainer", "Row,PicketRow,0,72,180,1");
        BattleFramework.CreateBattleResultCondition("EnemyClear", "");
        Begin();
        Pass(seconds: 0.5f);
        Enemies().Single(ship => !ship.isBuilding).Die();
        Assert.That(Pass(seconds: 1.5f), Is.EqualTo(BattleResult.NoResult));
        Sink();
        Assert.That(Pass(seconds: 1.5f), Is.EqualTo(BattleResult.Win));
    }

    [Test]
    public void AShipThatComesAfterAPauseMustBeSunkToo()
    {
        Ship(0, 0, 0);
        BattleFramework.CreateBattleEvent("PrefabUnitCreateInTime", Scout + ",time=3");
        BattleFramework.CreateBattleResultCondition("EnemyClear", "");
        Begin();
        var views = 0;
        BattleCameraAnim.onPlay = _ => views++;
        var result = Pass(seconds: 6);
        BattleCameraAnim.onPlay = null;
        Assert.That((result, Enemies().Length, views), Is.EqualTo((BattleResult.NoResult, 1, 1)));
        Sink();
        Assert.That(Pass(seconds: 1.5f), Is.EqualTo(BattleResult.Win));
    }

    /// <summary>Near places are filled while the battle loads, others when the player comes. Some ships sleep until he is nearer still.</summary>
    [TestCase("PrefabUnit,Ember_Scout,0,150", "alive alive alive")]
    [TestCase("PrefabUnit,Ember_Scout,y=250,x=0", "- alive alive")]
    [TestCase("PrefabUnit,Ember_Scout,y=250,lazy=false", "alive alive alive")]
    [TestCase("PrefabUnitCreateInDis,Ember_Scout,0,250,180,distance=80", "- - alive")]
    [TestCase("PrefabUnitValidInDis,Ember_Scout,0,250,distance=80", "- asleep alive")]
    [TestCase("UnitContainerValidInDis,Row,PicketRow,0,250,180,1,0,,80", "- asleep alive")]
    public void ShipsWaitForThePlayer(string plan, string expected)
    {
        var (at, ship) = (plan.IndexOf(',', StringComparison.Ordinal), Ship(0, 0, 0));
        BattleFramework.CreateBattleEvent(plan[..at], plan[(at + 1)..]);
        Begin();
        var found = new List<string>();
        foreach (var y in new[] { 0, 100, 200 })
        {
            ship.MoveCtrlResetPosition(new Vector3(0, y, 0), 0);
            Pass(seconds: 4);
            found.Add(Enemies() is [var first, ..] ? first.isAlive ? "alive" : "asleep" : "-");
        }

        Assert.That(string.Join(' ', found), Is.EqualTo(expected));
    }

    [Test]
    public void AKeepRisesOutOfItsBaseWhenThePlayerComes()
    {
        var ship = Ship(0, 0, 0);
        BattleFramework.CreateBattleEvent("UnitContainerValidInDis", "Bastion,KeepRow,0,100,180,1,0,,60");
        Begin();
        var keep = Enemies().Single(tower => tower.unitName == "Keep");
        var asleep = keep.transform.localScale.X;
        ship.MoveCtrlResetPosition(new Vector3(0, 60, 0), 0);
        Pass(seconds: 0.5f);
        Assert.That((keep.transform.localScale.X > asleep, keep.isAlive), Is.EqualTo((true, true)));
        Pass(seconds: 1);
        Assert.That(keep.transform.localScale.X, Is.EqualTo(2 * asleep));
    }

    [Test]
    public void SomeShipsBeginWithASkill()
    {
        BattleFramework.CreateBattleEvent("SkillCast", "InstructionBasicWeaponLightFire,1,Maul");
        BattleFramework.CreateBattleEvent("PrefabUnit", "Ember_Maul,lazy=false");
        BattleFramework.CreateBattleEvent("PrefabUnit", "Ember_Halberd,lazy=false");
        Begin();
        Pass(seconds: 4);
        Assert.That(Enemies().Select(ship => ship.isLightWeaponFire), Is.EqualTo(new[] { true, false }));
    }

    [Test]
    public void NobodyComesAnyMoreWhenTheBattleIsLeft()
    {
        Ship(0, 0, 0);
        BattleFramework.CreateBattleEvent("Waves", $"{Scout},{Scout},{Scout}");
        Begin();
        Pass(seconds: 1 / 60f);
        Assert.That(Enemies(), Has.Length.EqualTo(1), "the others are on their way");
        BattleFramework.BattleQuit((int)BattleResult.Quit, true);
        RunFrames(5);
        Assert.That(UnitManager.allUnits, Is.Empty);
    }

    [TestCase("UnitMine", UnitAICmdType.Mine)]
    [TestCase("UnitMoveUp", UnitAICmdType.MoveUp)]
    public void WhoeverComesLaterHasTheOrdersOfTheMissionToo(string clazz, int order)
    {
        BattleFramework.CreateBattleEvent(clazz, "");
        var first = BattleUnitCreator.CreatePrefabUnit(0, Scout, 1, 0, default, 0)!;
        Begin();
        var later = BattleUnitCreator.CreatePrefabUnit(0, Scout, 1, 0, new Vector3(40, 0, 0), 0)!;
        Pass(seconds: 3);
        Assert.That(new[] { first, later }.Select(ship => ship.aiLogic.unitAI!.PeekCmdType(false)), Is.All.EqualTo(order));
    }

    [Test]
    public void WhoeverIsCalledWhileTheShipsArePreparedThinksToo()
    {
        Ship(0, 0, 0);
        var call = Add<Call>();
        Begin();
        Assert.That(call.called!.aiLogic.unitAI, Is.Not.Null);
    }

    [Test]
    public void OreIsCountedUntilThereIsEnough()
    {
        Ship(0, 0, 0);
        BattleFramework.CreateBattleEvent("MineGenerate", "Ore,10,1,2,8");
        BattleFramework.CreateBattleResultCondition("MineCollect", "5");
        Begin();
        Assert.That(UnitManager.mineUnits, Has.Count.InRange(4, 8));
        var told = new List<string>();
        foreach (var ore in new[] { 0.35f, 0.39f, 0.45f, 6 })
        {
            Battle.statistics.mineCollect = ore;
            told.Add($"{Pass(seconds: 0.1f)} {BattleFramework.GetTaskMessageText()}");
        }

        Assert.That(told, Is.EqualTo((string[])["NoResult Ore: 0.3 of 5", "NoResult Ore: 0.3 of 5", "NoResult Ore: 0.4 of 5", "Win Ore: 5.0 of 5"]));
    }

    [Test]
    public void NewRocksComeOnlyWhereOthersAreGone()
    {
        Ship(0, 0, 0);
        BattleFramework.CreateBattleEvent("MineGenerate", "Ore,0.2,1,2,4");
        Begin();
        Pass(seconds: 5);
        Assert.That(UnitManager.mineUnits, Has.Count.EqualTo(4));
        UnitManager.mineUnits.First().SelfDestory();
        Pass(seconds: 5);
        Assert.That(UnitManager.mineUnits, Has.Count.EqualTo(4));
    }

    /// <summary>A faster ship may be far ahead of the one that digs.</summary>
    [TestCase("Digger", 100)]
    [TestCase("Target", 250)]
    public void NewRocksLieWhereADiggerGetsToThem(string last, float nearest)
    {
        GivenShip("Digger", hull: 1000, """
            <Weapon class="WeaponUnitNormal" bullet="Shell" damageType="Mine"> <AttrBase attack="100" cooldown="1" /> </Weapon>
            """);
        Ship(0, 0, 50, last);
        Ship(0, 0, 200);
        BattleFramework.CreateBattleEvent("MineGenerate", "Ore,10,8,8,8");
        Begin();
        foreach (var rock in UnitManager.mineUnits.ToArray())
            rock.SelfDestory();
        Pass(seconds: 2);
        Assert.That(UnitManager.mineUnits.Select(rock => rock.position.Y), Is.All.InRange(nearest, nearest + 15).And.Exactly(8).Items);
    }

    /// <summary>Far below a field as wide as the picture goes, at each height that the mission names.</summary>
    [TestCase("Rubble1,VeryFar,-80,240,80,1,1", BattleObjectLayer.VeryFar, -80, 240, 80, 1)]
    [TestCase("Rubble1|Rubble2,Far,40,100,20,2,2", BattleObjectLayer.Far, 40, 100, 20, 2)]
    public void SceneryLiesInEachCellOfTheField(string param, BattleObjectLayer layer, int low, int high, int size, int count)
    {
        VaelRandom.Seed(7);
        BattleFramework.CreateBattleEvent("DynimacBackgroundObject", param);
        Begin();
        var places = BattleObjectManager.instance!.GetLayerNode(layer)!.GetChildren()
            .Select(thing => thing.localPosition / (1 - BattleObjectFarLayer.ShareOf(layer))).ToArray();
        var cells = from x in Enumerable.Range(0, 160 / size + 1)
                    from y in Enumerable.Range(0, (high - low) / size + 1)
                    select (x, y);
        Assert.That(places.Select(place => ((int)MathF.Floor((place.X + 80) / size), (int)MathF.Floor((place.Y - low) / size))),
            Is.EquivalentTo(cells.SelectMany(cell => Enumerable.Repeat(cell, count))));
        Assert.That(places.Select(place => (place.X + 80) % size), Has.Some.LessThan(size * 0.3f).And.Some.GreaterThan(size * 0.7f), "not in columns");
        Assert.That(places.Select(place => (place.Y - low) % size), Has.Some.LessThan(size * 0.3f).And.Some.GreaterThan(size * 0.7f), "nor in rows");
    }

    [Test]
    public void TheWayIsOverForAllOrForNobody()
    {
        GivenShip("Flagship", hull: 1000, type: UnitType.Huge);
        var (first, last) = (Ship(0, 0, 0, "Flagship"), Ship(0, 30, 0, "Flagship"));
        BattleFramework.CreateBattleResultCondition("MoveUpArrive", "120");
        Begin();
        var results = new List<BattleResult>();
        foreach (var (ahead, behind) in new[] { (0, 0), (130, 60), (130, 10), (130, 130) })
        {
            first.MoveCtrlResetPosition(new Vector3(0, ahead, 0), 0);
            last.MoveCtrlResetPosition(new Vector3(30, behind, 0), 0);
            results.Add(Pass(seconds: 1));
        }

        Assert.That(results, Is.EqualTo((BattleResult[])[BattleResult.NoResult, BattleResult.NoResult, BattleResult.NoResult, BattleResult.Win]));
    }

    private static void Begin()
    {
        GameLoader.LoadTexts("English");
        BattleFramework.Precreate();
        RunFrames(5);
        Assert.That(BattleFramework.IsPrecreateFinish());
        BattleFramework.StartEnter();
        BattleFramework.BattleEntered();
        BattleFramework.BattleBeforeStart();
        BattleFramework.BattleStart();
    }

    private static BattleResult Pass(float seconds)
    {
        var result = BattleResult.NoResult;
        for (var i = 0; i < seconds * 60 && result == BattleResult.NoResult; i++)
        {
            RunFrames();
            result = (BattleResult)BattleFramework.BattleUpdate();
        }

        return result;
    }

    private static Unit[] Enemies() => [.. UnitManager.GetLargeUnits(1)];

    private static void Sink()
    {
        foreach (var ship in Enemies())
            ship.SelfDestory();
    }

    private sealed class Call : VaelView
    {
        public Unit? called;

        public override void Awake() => RegisterNsMessage(BattleMessage.NS, BattleMessage.UnitPrepared);

        public override void OnMessage(IVaelMessage message)
        {
            if (called != null)
                return;
            called = UnitManager.CreatePrefabUnit(Battle.players[0]!, Scout, 1, 0)!;
            called.Valid();
        }
    }
}
