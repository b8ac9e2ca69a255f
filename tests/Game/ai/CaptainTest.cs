/// <summary>What a player sees of the characters of captains, and of ships that have none.</summary>
public class CaptainTest : MindTest
{
    [TestCase("SuperUnitAI_Normal")]
    [TestCase("SuperUnitAI_Calm")]
    [TestCase("SuperUnitAI_MangZhuang")]
    [TestCase("SuperUnitAI_HouPai")]
    [TestCase("SuperUnitAI_XieZuo")]
    public void NobodyWaitsForTheOther(string mind)
    {
        for (var i = 0; i < 4; i++)
            Captain(mind, i % 2, i / 2 * 40, i % 2 * 200 - 100);
        Assert.That(RunUntil(40, () => records.Any(r => r.recordType is BattleRecordType.DamageUnit or BattleRecordType.DamageShield)));
    }

    // A friend is near each of them, or a wary one would not keep off.
    [TestCase("SuperUnitAI_MangZhuang", -120, 25, 47)]
    [TestCase("SuperUnitAI_Normal", -120, 50, 62)]
    [TestCase("SuperUnitAI_Normal", -40, 30, 48)]
    [TestCase("SuperUnitAI_HouPai", -40, 49, 62)]
    public void CaptainsKeepTheirOwnDistance(string mind, float start, float nearest, float farthest)
    {
        Captain("SuperUnitAI_Normal", 0, 0, -100).aiLogic.enabled = false;
        var (ship, enemy) = (Captain(mind, 0, 0, start), Ship(1, 0, 0));
        enemy.hp = enemy.curHp = 1_000_000;
        Run(40);
        Assert.That((ship.position - enemy.position).Length(), Is.InRange(nearest, farthest));
    }

    [Test]
    public void AWaryShipFallsBackBehindItsFriendAndLivesLongerForIt()
    {
        Assert.That(SecondsUnderFire("SuperUnitAI_HouPai"), Is.GreaterThan(SecondsUnderFire("SuperUnitAI_Normal")));

        float SecondsUnderFire(string mind)
        {
            EndBattle();
            BeginBattle();
            WakeAll();
            Captain("SuperUnitAI_Normal", 0, -110, -20);
            var ship = Captain(mind, 0, 0, -10);
            for (var i = 0; i < 3; i++)
                Captain("SuperUnitAI_Normal", 1, i * 25, 45);
            var seconds = 0;
            for (; ship.isAlive && seconds < 300; seconds++)
                Run(1);
            return seconds;
        }
    }

    [Test]
    public void AWaryShipShowsWhoCoversItAsLongAsSomebodyDoes()
    {
        GameLoader.LoadTexts("English");
        var (ship, friend) = (Captain("SuperUnitAI_HouPai", 0, 0, -80), Captain("SuperUnitAI_Normal", 0, 0, -40));
        friend.aiLogic.enabled = false;
        var enemy = Ship(1, 0, 0);
        enemy.hp = enemy.curHp = 1_000_000;
        Crew.Of(ship);
        Run(1);
        Assert.That((IsShown(), SceneObject.FindOne<PositionIndicatorTarget>()?.transform.position), Is.EqualTo((true, (Vector3?)friend.position)), "the ring lies around him");
        friend.MoveCtrlResetPosition(new Vector3(150, -40, 0), 0);
        Run(0.2f);
        Assert.That(IsShown(), Is.False);
        friend.MoveCtrlResetPosition(new Vector3(0, -40, 0), 0);
        Run(0.2f);
        Assert.That(IsShown());
        Mind(ship).ClearCmd(clearCurrent: true, callExit: true);
        Mind(ship).PushCmd(UnitAICmdType.Stop);
        Run(0.2f);
        Assert.That(IsShown(), Is.False);

        static bool IsShown() => SceneObject.FindOne<PositionIndicatorText>() is { shown.enabled: true };
    }

    /// <summary>Its ring lies around the enemy from whom it backs off.</summary>
    [Test]
    public void AWaryShipUnderFireFleesBehindItsFriend()
    {
        var (ship, friend, enemy) = (Captain("SuperUnitAI_HouPai", 0, 0, 0), Captain("SuperUnitAI_Normal", 0, -110, -20), Captain("SuperUnitAI_Normal", 1, 0, 50));
        friend.aiLogic.enabled = false;
        foreach (var unit in new[] { ship, friend, enemy })
            unit.hp = unit.curHp = 1_000_000;
        Crew.Of(ship);
        var isMarked = false;
        Assert.That(RunUntil(45, () =>
        {
            isMarked |= SceneObject.Find("PositionIndicatorCircle")?.transform.position == enemy.position;
            return Vector3.Distance(ship.position, friend.position - friend.up * 20) < 5;
        }));
        Assert.That(isMarked);
    }

    [Test]
    public void ACharacterDoesSomethingForTheShip()
    {
        GameLoader.LoadTexts("English");
        ConstCommon.Init();
        var ship = UnitManager.CreatePrefabUnit(Battle.players[1]!, "Ember_Halberd", 1, 0)!;
        ship.heroCaptain!.personality = "Bold";
        var points = ship.heavyWeapons[0].attackInfoOrgin.critProb;
        UnitAILogicFactory.CreateAI(ship);
        ship.Valid();
        Assert.That(ship.heavyWeapons[0].attackInfo.critProb, Is.EqualTo(points + 5));
        var effect = ship.GetBuffList().Single(buff => buff.iconName == Buff.OfCaptain);
        Assert.That(effect.GetNameText(), Does.Contain(">Character: Bold (from"));
        Assert.That(effect.GetDescText(), Does.Contain("critical hits"));
        Assert.That(effect.GetIcon(), Is.Not.Null);
    }

    [Test]
    public void AnEscortHardensItsHullOnlyUnderFire()
    {
        var escort = Ship(0, 0, 0, "Targe");
        Run(3);
        Assert.That(escort.HasBuff(nameof(BuffDefenceAdd)), Is.False);
        Hit(escort, 100);
        Run(1.5f);
        Assert.That(escort.HasBuff(nameof(BuffDefenceAdd)));
    }

    [Test]
    public void ASupporterFiresAtWhatItsFriendFiresAt()
    {
        var (friend, helper) = (Captain("SuperUnitAI_Normal", 0, 0, -40), Captain("SuperUnitAI_XieZuo", 0, 60, -40));
        Ship(1, 60, 0);
        var (enemy, crew) = (Ship(1, 0, 0), Crew.Of(helper));
        Run(1);
        Assert.That((friend.mainTarget, helper.mainTarget), Is.EqualTo((enemy, enemy)));
        Assert.That(crew.words.Count(word => word == "HelpAttackTarget"), Is.InRange(1, 2), "he says whom he helps, but not again and again");
    }

    /// <summary>A calm captain would rather sink the weaker one.</summary>
    [TestCase(false)]
    [TestCase(true)]
    public void ACaptainKeepsTheEnemyWhoWasNamedToHim(bool isNamed)
    {
        var (ship, enemy, weaker) = (Captain("SuperUnitAI_Calm", 0, 0, -40), Ship(1, 0, 0), Ship(1, 20, 5));
        enemy.hp = enemy.curHp = 1_000_000;
        weaker.hp = weaker.curHp = 900_000;
        Assert.That(RunUntil(1, () => ship.mainTarget == enemy));
        if (isNamed)
        {
            Mind(ship).PushCmd3(UnitAICmdType.FreeAttack, enemy, default, null, 0);
            Mind(ship).EndCmd();
        }

        Run(3);
        Assert.That(ship.mainTarget, Is.EqualTo(isNamed ? enemy : weaker));
    }

    [Test]
    public void EscortsKeepTheirPlacesAndComeBackToThem()
    {
        var leader = (AssembleUnit)Captain("SuperUnitAI_Normal", 0, 0, -60);
        var escorts = new List<Unit>();
        for (var i = 0; i < 4; i++)
        {
            var place = new Vector3(i % 2 * 44 - 22, i / 2 * 30 - 20, 0);
            var escort = UnitManager.CreateSimpleUnitByCreator(leader.player, "Outrider", 1, 0, leader)!;
            leader.battleFrigateUnitList.AddUnit(escort, i, place);
            escort.MoveCtrlResetPosition(leader.position + place, 0);
            escort.Valid();
            escorts.Add(escort);
        }

        foreach (var ship in escorts.Append(leader))
        {
            Mind(ship).SetDefaultCmdType(UnitAICmdType.MoveUp);
            Mind(ship).EndCmd();
        }

        Run(20);
        Assert.That((leader.position.Y > 0, Farthest() < 15), Is.EqualTo((true, true)), $"under way {Farthest()}");
        foreach (var ship in escorts.Append(leader))
        {
            Mind(ship).SetDefaultCmdType(UnitAICmdType.Idle);
            Mind(ship).EndCmd();
        }

        Run(20);
        Assert.That(Farthest(), Is.LessThan(6), "at rest");
        Assert.That(escorts.Max(e => e.speed), Is.LessThan(0.5f));
        Assert.That(escorts.Max(e => e.up.Flat().AngleTo(leader.up.Flat())), Is.LessThan(10), "they look where it looks");

        float Farthest() => escorts.Max(e => (((FrigateFollowUnitAI)Mind(e)).GetFollowPosition() - e.position).Length());
    }

    [Test]
    public void AnEscortKeepsItsPlaceWhileItsLeaderSeesEnemiesTooFarAway()
    {
        var leader = (AssembleUnit)Minded(0, "Ember_Pavise", 0, -60);
        Ship(1, 0, 300);
        var escort = UnitManager.CreateSimpleUnitByCreator(leader.player, "Outrider", 1, 0, leader)!;
        leader.battleFrigateUnitList.AddUnit(escort, 0, new Vector3(30, 10, 0));
        escort.MoveCtrlResetPosition(new Vector3(60, -100, 0), 0);
        escort.Valid();
        Assert.That(RunUntil(20, () => (escort.position - new Vector3(30, -50, 0)).Length() < 2));
        Assert.That(RunUntil(5, () => Mind(escort).PeekCmdType(false) != UnitAICmdType.FreeAttack), Is.False, "it never begins its way anew");
    }

    [Test]
    public void AnEscortThatWasSlowedStaysSlow()
    {
        var (slowed, other) = (Escort(-30), Escort(30));
        slowed.moveSpeedBuffAdd = -slowed.moveSpeed / 2;
        Run(8);
        Assert.That(slowed.speed, Is.EqualTo(other.speed * 0.5f).Within(0.1f));

        Unit Escort(float x)
        {
            var escort = Minded(0, "Outrider", x, -60);
            Mind(escort).SetDefaultCmdType(UnitAICmdType.MoveUp);
            Mind(escort).EndCmd();
            return escort;
        }
    }

    [Test]
    public void AShipThatCameInBehindAFortressFindsItsWayRound()
    {
        Minded(1, "Ember_Gatehouse", 0, 110);
        var (ship, enemy) = (Minded(1, "Ember_Kolm", 0, 150), Ship(0, 0, 20));
        enemy.hp = enemy.curHp = 100_000_000;
        Assert.That(RunUntil(60, () => (ship.position - enemy.position).Length() < 70), $"{ship.position}");
    }

    [Test]
    public void AShipWithShortGunsStaysWhereTheyReach()
    {
        var (ship, enemy) = (Minded(0, "Targe", 0, -60), Ship(1, 0, 20));
        enemy.hp = enemy.curHp = 1_000_000;
        Run(20);
        Assert.That(RunUntil(20, () => !Mind(ship).GetDebugMsg().EndsWith("Stay")), Is.False, "it neither comes nearer nor backs away");
    }

    // A target is kept unless another one is clearly nearer.
    [TestCase(35, false)]
    [TestCase(33, true)]
    public void ShipsDoNotWaverBetweenTwoTargets(float distance, bool changes)
    {
        var ship = Captain("SuperUnitAI_Normal", 0, 0, 0);
        ship.MoveCtrlRigidFreeze(true);
        var first = Ship(1, 40, 0);
        Run(0.5f);
        var second = Ship(1, 0, distance);
        Run(1.5f);
        Assert.That(ship.mainTarget, Is.EqualTo(changes ? second : first));
    }

    [Test]
    public void TwoDenseFleetsCrossWithoutDraggingEachOtherAlong()
    {
        var moves = new List<(Unit ship, Vector3 goal)>();
        for (var i = 0; i < 12; i++)
        {
            Send(i % 4 * 20 - 30, -90 - i / 4 * 36, 0);
            Send(-90 - i / 4 * 36, i % 4 * 20 - 30, -90);
        }

        var (strays, arrived) = (0f, new HashSet<Unit>());
        Assert.That(RunUntil(120, () =>
        {
            foreach (var (ship, goal) in moves)
                if ((ship.position - goal).Length() < 35)
                    arrived.Add(ship);
                else if (!arrived.Contains(ship))
                    strays = Math.Max(strays, Math.Min(Math.Abs(ship.position.X - goal.X), Math.Abs(ship.position.Y - goal.Y)));
            return arrived.Count == moves.Count;
        }), string.Join(", ", moves.Where(m => !arrived.Contains(m.ship)).Select(m => $"{m.ship.position} to {m.goal}")));
        Assert.That(strays, Is.LessThan(70), "nobody is led astray");

        void Send(float x, float y, float heading)
        {
            var ship = Minded(0, "Ember_Scout", x, y, heading);
            ship.aiLogic.enabled = false;
            var goal = ship.position + ship.transform.up.WithDepth(0) * 250;
            moves.Add((ship, goal));
            var move = new DestinationMoveStrategy(ship, LargeUnitAIMTool.Create(ship));
            move.Init();
            move.StartMoveToPosition(goal, ConstBattle.InvalidVector, 4);
            ship.sceneObject.Add<Pilot>().move = move;
        }
    }

    [Test]
    public void AShipThatGoesToAnotherOneFollowsItAndFacesIt()
    {
        var (ship, goal) = (Minded(0, "Ember_Scout", 0, -60), Ship(0, 0, 0));
        ship.aiLogic.enabled = false;
        var move = new DestinationMoveStrategy(ship, LargeUnitAIMTool.Create(ship));
        move.Init();
        ship.sceneObject.Add<Pilot>().move = move;
        move.StartMoveToUnit(goal, 40);
        Run(1);
        Assert.That((move.isDoing, move.isComplete), Is.EqualTo((true, false)));
        goal.MoveCtrlResetPosition(new Vector3(80, 0, 0), 0);
        Assert.That(RunUntil(60, () => move.isComplete));
        Assert.That((ship.position - goal.position).Length(), Is.InRange(30, 40));
        goal.MoveCtrlResetPosition(ship.position + new Vector3(0, -38, 0), 0);
        Run(20);
        Assert.That(ship.up.Flat().AngleTo((goal.position - ship.position).Flat()), Is.LessThan(10));

        var last = ship.position + new Vector3(0, 90, 0);
        goal.MoveCtrlResetPosition(last, 0);
        move.StartMoveToUnit(goal, 10);
        Run(1);
        goal.Delete();
        Assert.That(RunUntil(60, () => move.isComplete));
        Assert.That((ship.position - last).Length(), Is.LessThan(11), "where the lost one was");
    }

    /// <summary>Escorts come back to such places after a fight.</summary>
    [TestCase(6, 0)]
    [TestCase(8, 6)]
    [TestCase(-10, 2)]
    public void AShipDoesNotCircleAroundAPlaceCloseBesideIt(float x, float y)
    {
        var ship = Minded(0, "Targe", 0, 0);
        ship.aiLogic.enabled = false;
        var move = new DestinationMoveStrategy(ship, LargeUnitAIMTool.Create(ship));
        move.Init();
        ship.sceneObject.Add<Pilot>().move = move;
        move.StartMoveToPosition(new Vector3(x, y, 0), ConstBattle.InvalidVector);
        Assert.That(RunUntil(20, () => move.isComplete));
    }

    /// <summary>After it has followed another one, which goes on.</summary>
    [TestCase(0, 120, 90)]
    [TestCase(-90, -60, 180)]
    [TestCase(8, 2, -90)]
    public void AShipThatIsSentToAPlaceStaysThereAndLooksWhereItShould(float x, float y, float heading)
    {
        var (ship, other, place) = (Minded(0, "Ember_Scout", 0, 0), Ship(0, 60, 0), new Vector3(x, y, 0));
        ship.aiLogic.enabled = false;
        var move = new DestinationMoveStrategy(ship, LargeUnitAIMTool.Create(ship));
        move.Init();
        ship.sceneObject.Add<Pilot>().move = move;
        move.StartMoveToUnit(other, 20);
        Run(0.5f);
        var ahead = Vector2.UnitY.Turned(heading).WithDepth(0);
        move.StartMoveToPosition(place, place + ahead * ConstBattle.DirMoveDistance);
        Assert.That(move.targetPosition, Is.EqualTo(place));
        other.MoveCtrlResetPosition(new Vector3(200, 0, 0), 0);
        Assert.That(RunUntil(60, () => move.isComplete));
        Run(20);
        Assert.That((ship.position - place).Length(), Is.LessThan(3));
        Assert.That(ship.up.Flat().AngleTo(ahead.Flat()), Is.LessThan(10));
    }

    private static Unit Captain(string mind, int side, float x, float y)
    {
        var ship = Minded(side, "Ember_Scout", x, y);
        UnitAILogicFactory.Create(mind, ship);
        Mind(ship).OnUnitPrepared();
        return ship;
    }

    private sealed class Pilot : EngineComponent
    {
        public DestinationMoveStrategy move = null!;

        public override void Update() => move.Update(GameTime.deltaTime, GameTime.time);
        public override void FixedUpdate() => move.FixedUpdate(EngineTime.fixedDeltaTime, GameTime.time);
    }
}
