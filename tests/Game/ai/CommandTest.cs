/// <summary>Commands from events, cards and the driver.</summary>
public class CommandTest : MindTest
{
    [Test]
    public void AShipStopsWhenTheBattleIsOver()
    {
        var ship = Minded(0, "Ember_Scout", 0, -60);
        Ship(1, 0, 60);
        Run(5);
        Assert.That(ship.speed, Is.GreaterThan(2));
        Mind(ship).ClearCmd(clearCurrent: true, callExit: true);
        Mind(ship).PushCmd(UnitAICmdType.Stop);
        Battle.state = BattleState.Stop;
        Run(4);
        Assert.That((ship.speed < 0.1f, ship.mainTarget, Mind(ship).PeekCmdType(true)), Is.EqualTo((true, (Unit?)null, UnitAICmdType.Stop)));
    }

    [Test]
    public void NobodyFightsOnAfterTheResult()
    {
        var ships = new[] { Minded(0, "Ember_Scout", 0, -30), Minded(1, "Ember_Scout", 0, 30) };
        Run(3);
        Assert.That(ships.Select(ship => ship.mainTarget), Is.EqualTo(ships.Reverse()));
        BattleFramework.BattleStop((int)BattleResult.Win);
        Run(1);
        Assert.That(ships.Select(ship => ship.mainTarget), Is.All.Null);
    }

    [Test]
    public void TheBattleEndsForAllWhateverOneMindMakesOfIt()
    {
        var (deserter, faulty) = (Minded(0, "Ember_Scout", 0, 0), Minded(0, "Ember_Scout", 40, 0));
        deserter.aiLogic.unitAI = new Stopped(unit => unit.Disapper("")) { unit = deserter };
        faulty.aiLogic.unitAI = new Stopped(_ => throw new InvalidOperationException("lost his mind")) { unit = faulty };
        BattleFramework.BattleStop((int)BattleResult.Win);
        ExpectError("lost his mind");
        Assert.That((deserter.isAlive, Battle.state), Is.EqualTo((false, BattleState.Stop)));
    }

    [Test]
    public void ARunningCommandIsNotInterruptedAndARepeatedOneIsDropped()
    {
        var ship = Minded(0, "Ember_Scout", 0, 0);
        Run(0.1f);
        var mind = Mind(ship);
        mind.PushCmd(UnitAICmdType.Stop);
        mind.PushCmd(UnitAICmdType.Stop);
        mind.PushCmd(UnitAICmdType.Leave);
        Run(0.1f);
        Assert.That((mind.PeekCmdType(true), mind.PeekCmdType(false)), Is.EqualTo((UnitAICmdType.Invalid, UnitAICmdType.Idle)));
        mind.EndCmd();
        Assert.That(mind.PeekCmdType(true), Is.EqualTo(UnitAICmdType.Stop));
        mind.EndCmd();
        Run(0.5f);
        Assert.That((ship.isAlive, ship.isDie), Is.EqualTo((false, false)), "it left");
    }

    [Test]
    public void WhoeverIsToAttackOneShipGoesOnToOthersWhenItIsLost()
    {
        var (ship, first, next) = (Minded(0, "Ember_Scout", 0, -20), Ship(1, 0, 60), Ship(1, 30, 30));
        first.hp = first.curHp = next.hp = next.curHp = 1_000_000;
        Order(ship, first, null);
        Run(3);
        Assert.That(ship.mainTarget, Is.EqualTo(first), "though the other one is nearer");
        first.curHp = 0;
        Assert.That(RunUntil(3, () => ship.mainTarget == next));
    }

    [Test]
    public void EachShipKeepsTheOrderThatItWasGiven()
    {
        var (ships, enemies) = ((Unit[])[Minded(0, "Ember_Scout", -60, 0), Minded(0, "Ember_Scout", 60, 0)], (Unit[])[Ship(1, 60, 60), Ship(1, -60, 60)]);
        var order = new FreeAttackCmdData { detectType = FreeAttackCmdData.FreeAttackAreaType_SourcePoint, detectDistance = 10 };
        for (var i = 0; i < 2; i++)
        {
            order.detectSourcePoint = enemies[i].position;
            Order(ships[i], null, order);
        }

        Run(0.5f);
        Assert.That(ships.Select(s => s.mainTarget), Is.EqualTo(enemies));
    }

    // The Lapwing minds craft only.
    private static IEnumerable<string> armed => Having("Define/SimpleUnit", "<Weapon ").Union(Having("Define/PrefabUnit", "Weapon")).Except(["Lapwing"]);

    /// <summary>Whoever waits, or flies home, looks out several times a second, in whichever moment the enemy comes.</summary>
    [TestCaseSource(nameof(armed))]
    public void EachNoticesAnEnemyAtOnce(string design)
    {
        StartScripts();
        foreach (var calm in new[] { 2.3f, 2.8f })
        {
            var (home, ship) = (Ship(0, 0, -200), Minded(0, design, 0, 0));
            if (!ship.isLvLarge && !ship.isMine)
            {
                ship.Delete();
                ship = UnitManager.CreateSimpleUnitByCreator(home.player, design, 1, 0, home)!;
                ship.Valid();
            }

            ship.hp = ship.curHp = 1_000_000;
            Run(calm);
            var enemy = Minded(1, "Ember_Halberd", ship.position.X, ship.position.Y + 25);
            Assert.That(RunUntil(0.25f, () => ship.mainTarget == enemy), $"after {calm} s");
            enemy.curHp = 0;
            Run(1);
            var next = Minded(1, "Ember_Halberd", ship.position.X + 5, ship.position.Y + 25);
            Assert.That(RunUntil(0.35f, () => ship.mainTarget == next), "after the last one was sunk");
            foreach (var unit in new[] { home, ship, next })
                unit.Delete();
        }
    }

    [Test]
    public void ACommandCanBeMadeByHand()
    {
        var ship = Minded(0, "Ember_Scout", 0, 0);
        Run(0.1f);
        var mind = (UnitAIBase)Mind(ship);
        var (leave, idle) = (mind.CreateCmdClass(UnitAICmdType.Leave, useCache: false)!, mind.PeekCmd(ignoreDefault: false));
        Assert.That((mind.PeekCmd(ignoreDefault: true), mind.CreateCmdClass(UnitAICmdType.Idle, useCache: true)), Is.EqualTo(((UnitAICmd?)null, idle)));
        mind.SetDefaultCmd(mind.CreateCmdClass(UnitAICmdType.Stop, useCache: true)!);
        mind.EndCmd();
        Assert.That(mind.PeekCmdType(false), Is.EqualTo(UnitAICmdType.Stop));
        mind.PushCmdClass(leave);
        mind.EndCmd();
        Assert.That(mind.PeekCmd(ignoreDefault: true), Is.SameAs(leave));
    }

    [Test]
    public void ACommandThatCannotBeMadeIsDropped()
    {
        var mind = new FaultyMind();
        mind.New(Ship(0, 0, 0));
        mind.PushCmd(UnitAICmdType.Idle);
        ExpectError("create cmd[2] class failed, ");
        mind.PushCmd(UnitAICmdType.Stop);
        mind.Update();
        Assert.That(mind.PeekCmdType(true), Is.EqualTo(UnitAICmdType.Stop));
    }

    [Test]
    public void AShipWhoseSteeringLacksAPieceHasNoMindAndTheLogSaysWhy()
    {
        Given("Prefab/AIM/AIMLargeUnitStandard.xml", "<Object> <SteeringContext /> <SteeringFilter /> <LargeUnitAIMTool /> </Object>");
        var ship = Minded(0, "Outrider", 0, 0);
        ExpectError("LargeUnitAIMTool.Init fail, ");
        ExpectErrors();
        Assert.That(ship.aiLogic.unitAI, Is.Null);
    }

    [TestCase(0, 6, 35, 40, Description = "not much nearer")]
    [TestCase(0, 6, 30, 30)]
    [TestCase(30, 6, 35, 35, Description = "the old one is too far away")]
    [TestCase(30, 6, 40, 0)]
    public void ATargetIsKeptUntilAnotherOneIsClearlyNearer(float limit, float margin, float found, float kept)
    {
        var (ship, target) = (Ship(0, 0, 0), Ship(1, 0, 40));
        var other = found == 40 ? target : Ship(1, 0, found);
        var pace = new UnitAIUtils.DetectHelper();
        var chosen = UnitAIUtils.DetectTarget(ship, target, () => other, limit, margin, ref pace);
        Assert.That(chosen == null ? 0 : chosen.position.Y, Is.EqualTo(kept));
    }

    [Test]
    public void OreKnowsNoCommands()
    {
        Minded(BattlePlayerId.PlayerId_DefaultEnemy, "Ore", 0, 0).aiLogic.unitAI!.PushCmd(UnitAICmdType.Stop);
        ExpectError("has no cmd: 1");
    }

    [Test]
    public void AnOrderThatAShipDoesNotKnowLeavesItTheOldOne()
    {
        var decoy = Minded(0, "Scarecrow", 0, 0);
        Mind(decoy).SetDefaultCmdType(UnitAICmdType.Mine);
        ExpectError("has no cmd: 6");
        Run(0.1f);
        Assert.That(Mind(decoy).PeekCmdType(false), Is.EqualTo(UnitAICmdType.Idle));
    }

    [Test]
    public void MinesBurstAtShipsNearby()
    {
        var (near, far) = (Ship(0, 0, 0), Ship(0, 0, -60));
        Minded(1, "Burr", 0, 12);
        Assert.That(RunUntil(5, () => near.curHp < near.hp));
        Assert.That(far.curHp, Is.EqualTo(far.hp));
    }

    [Test]
    public void AWarshipGuardsTheOreAndTurnsToFight()
    {
        Battle.players[BattlePlayerId.PlayerId_EnvOther] = new PlayerData { playerId = BattlePlayerId.PlayerId_EnvOther, faction = 1 };
        Minded(BattlePlayerId.PlayerId_EnvOther, "Ore", 0, 60);
        var ship = Minded(0, "Ember_Scout", 0, -60);
        Mind(ship).SetDefaultCmdType(UnitAICmdType.Mine);
        Mind(ship).EndCmd();
        Run(60);
        Assert.That(ship.position.Y, Is.InRange(25, 60), "it stays there");
        var enemy = Ship(1, 0, 250);
        Assert.That(RunUntil(30, () => ship.mainTarget == enemy && ship.position.Y > 120), "however far away");
    }

    [Test]
    public void AWarshipThatWentAlongWithAnotherOneTurnsToFight()
    {
        GiveDigger();
        var (digger, ship) = (Minded(0, "Digger", 0, 150), Minded(0, "Ember_Scout", 0, 0));
        Mind(ship).SetDefaultCmdType(UnitAICmdType.Mine);
        Mind(ship).EndCmd();
        Run(1);
        Assert.That(((UnitAIBase)Mind(ship)).helpProtectFriend, Is.EqualTo(digger));
        var enemy = Ship(1, 150, 0);
        Assert.That(RunUntil(5, () => ship.mainTarget == enemy));
    }

    [TestCase("Ember_Scout", "FriendProject", "HelpTarget-ProjectMine,AttackTarget")]
    [TestCase("Outrider", "", "")]
    public void OnlyCaptainsSpeakOfTheirTargets(string design, string work, string words)
    {
        GiveDigger();
        var (digger, ship) = (Minded(0, "Digger", 0, 150), Minded(0, design, 0, 0));
        var crew = Crew.Of(ship);
        Mind(ship).SetDefaultCmdType(UnitAICmdType.Mine);
        Mind(ship).EndCmd();
        Run(1);
        var move = ((LargeMovableUnitAI)Mind(ship)).moveStrategy;
        Assert.That((move.heroWordCategory, move.indicatorTargetIsFriend), Is.EqualTo((work, true)));
        digger.curHp = 0;
        Run(2);
        Assert.That((move.heroWordCategory, move.indicatorTargetIsFriend), Is.EqualTo(("", false)), "nobody is left to guard");
        Ship(1, 0, 40);
        Run(0.5f);
        Assert.That(string.Join(',', crew.words.Where(w => w.Contains("Target"))), Is.EqualTo(words));
    }

    [Test]
    public void ATowerTurnsToTheEnemyAndShootsDownWhatIsSmall()
    {
        var (heavy, light) = (Minded(0, "Keep", 0, 0), Minded(0, "Thistle", 20, 0));
        var enemy = Ship(1, 20, 20);
        enemy.hp = enemy.curHp = 1_000_000;
        Run(6);
        Assert.That((heavy.mainTarget, light.mainTarget), Is.EqualTo((enemy, enemy)));
        Assert.That(records.Any(r => r.recordType == BattleRecordType.DamageUnit && r.srcUnit == light), "its shots strike what it fires at");
        Assert.That(heavy.up.Flat().AngleTo((enemy.position - heavy.position).Flat()), Is.LessThan(5));
        GivenShip("Dart", 100_000, type: UnitType.Small);
        var small = Ship(1, 30, 10, "Dart");
        Run(1);
        Assert.That((heavy.mainTarget, light.mainTarget), Is.EqualTo((enemy, small)));
    }

    private void Order(Unit ship, Unit? target, FreeAttackCmdData? area)
    {
        Run(0.2f);
        Mind(ship).PushCmd3(UnitAICmdType.FreeAttack, target, default, area, 0);
        Mind(ship).EndCmd();
    }

    private sealed class Stopped(Action<Unit> answer) : UnitAIBase
    {
        public override void PushCmd(int cmd) => answer(unit);
    }

    private sealed class FaultyMind : UnitAIBase
    {
        protected override void OnNew()
        {
            Register<FaultyCommand>(UnitAICmdType.Idle);
            Register<UnitAICmd_Common_Stop>(UnitAICmdType.Stop);
        }
    }

    private sealed class FaultyCommand : UnitAICmd_Common_Idle
    {
        public override void OnNew() => throw new InvalidOperationException();
    }

    private void GiveDigger()
    {
        Given("Data/Define/PrefabUnit/Digger.xml", """
            <Unit> <Root name="MF_Halberd" /> <Slot slotName="ModuleHero1" name="MH_Mate" /> <Slot slotName="WeaponHeavy1" name="WH_Drill" /> </Unit>
            """);
        PrefabUnitDefine.Init();
    }
}
