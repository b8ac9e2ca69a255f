/// <summary>Ships under command, with real bodies.</summary>
public class UnitMotionTest : BattleTest
{
    /// <summary>
    /// Handed over as the second vector of a command when the test has no target place to name.
    /// </summary>
    private static readonly Vector3 _nowhere = ConstBattle.InvalidVector;

    [Test]
    public void ALargeShipGathersSpeedAndDashes()
    {
        var ship = Craft("LargeUnitMainCtrl", UnitType.Large);
        // Half a second is 30 commands. The range of 2 to 3.5 stays well below the engine's
        // moveSpeed of 10, so a ship that jumped to full speed at once would fail here.
        Steer(ship, 0.5f, UnitCtrlCmd.Large_Forward, Vector3.UnitY, new Vector3(0, 500, 0));
        Assert.That(ship.speed, Is.InRange(2f, 3.5f), "not yet");
        Steer(ship, 6, UnitCtrlCmd.Large_Forward, Vector3.UnitY, new Vector3(0, 500, 0));
        // Speed and debug message are compared as one pair, so a failure shows which state the
        // controller was in as well as whether the ship was too slow.
        Assert.That((ship.speed > 6, ship.unitCtrls.mainCtrl!.GetDebugMsg()), Is.EqualTo((true, "StraightDash")));
        Assert.That(ship.position.X, Is.Zero.Within(0.01f));
    }

    /// <summary>As the way between two ships on one place, divided by its length.</summary>
    [Test]
    public void WhatIsNoNumberNeitherMovesAShipNorPaysForItsCards()
    {
        var ship = Craft("LargeUnitMainCtrl", UnitType.Large);
        // Zero divided by zero gives NaN. One such component is enough to make the whole vector
        // unusable.
        var (way, none) = (new Vector2(float.NaN, 0), float.NaN);
        // Each call is wrapped in its own lambda so that it runs inside the assertion. Every one
        // has to throw by itself; one exception cannot hide a call that lets the value through.
        foreach (var push in new Action[]
        {
            () => ship.MoveCtrlRigidVelocity(way), () => ship.MoveCtrlRigidAddVelocity(way), () => ship.MoveCtrlRigidAddForce(way, false),
            () => ship.MoveCtrlRigidAddForceAtPosition(Vector2.Zero, way), () => ship.MoveCtrlRigidAddTorque(none, true),
            () => ship.MoveCtrlRigidAngularVelocity(none), () => ship.CtrlRigidAddAngularVelocity(none),
        })
            Assert.That(() => push(), Throws.ArgumentException);
        // Card points follow another rule than the pushes: adding or reducing by NaN passes
        // without an exception and changes nothing. NaN plus any number is NaN again, so a count
        // that took it in once would never recover.
        ship.CardPointAdd(none);
        ship.CardPointReduce(none, null, null);
        Assert.That((ship.CardPointCost(none), ship.cardPoint), Is.EqualTo((false, 0f)));
        // Flying on afterwards shows that the refused values left nothing behind in the body, as a
        // position of NaN would not count as positive.
        Steer(ship, 1, UnitCtrlCmd.Large_Forward, Vector3.UnitY, new Vector3(0, 500, 0));
        Assert.That(ship.position.Y, Is.Positive);
    }

    [TestCase("LargeUnitMainCtrl", UnitType.Large, UnitCtrlCmd.Large_Forward)]
    [TestCase("MiddleUnitMainCtrl", UnitType.Middle, UnitCtrlCmd.Move)]
    public void WhoeverIsStunnedInATurnStandsStill(string controller, UnitType type, int cmd)
    {
        var ship = Craft(controller, type);
        // Kept to prove later that the ship really was turning. For one that never began to turn,
        // an unchanged angle would say nothing.
        var begin = ship.rotateZ;
        Go(seconds: 0.7f);
        // The 5 outlasts the 1.1 seconds still to come, so the ban cannot run out before the last
        // comparison.
        ship.ForbidMove(null, default, 5);
        // The ban gets a tenth of a second to take hold before place and angle are noted. From
        // then on both must stay exactly the same, without tolerance, although commands keep
        // coming.
        Go(seconds: 0.1f);
        var (place, angle) = (ship.position, ship.rotateZ);
        Go(seconds: 1);
        Assert.That((angle != begin, ship.position, ship.rotateZ), Is.EqualTo((true, place, angle)));

        // The target is worked out anew at each call from where the ship is then, so it begins 500
        // units away along X each time and is never reached.
        void Go(float seconds) => Steer(ship, seconds, cmd, Vector3.UnitX, ship.position + Vector3.UnitX * 500);
    }

    [TestCase("LargeUnitMainCtrl", UnitType.Large, UnitCtrlCmd.Large_Forward)]
    [TestCase("MiddleUnitMainCtrl", UnitType.Middle, UnitCtrlCmd.Move)]
    [TestCase("SmallUnitMainCtrl", UnitType.Small, UnitCtrlCmd.Move)]
    public void EveryShipIsAsMuchFasterAsItsBonusSays(string controller, UnitType type, int cmd)
    {
        // Side 0 flies first and gives the measure. The bonus of 50 percent goes to player 1 alone
        // and before that side's ship is made, so the second speed must be 1.5 times the first.
        var usual = SpeedOf(0);
        var engines = new Characteristic(DriverCharProvider.inst, CharType.MoveSpeedAddPercent, 50, CharScope.Global, "", -1, "", -1);
        Battle.players[1]!.globalChars.commonChars.Add(engines);
        Assert.That(SpeedOf(1), Is.EqualTo(usual * 1.5f).Within(0.1f));

        float SpeedOf(int side)
        {
            // The ship flies along its own nose, so whichever way its side faces, no time is lost
            // in turning. The first ship stays in the battle, 100 units away from the second.
            var ship = Craft(controller, type, side);
            Steer(ship, 6, cmd, ship.up, ship.position + ship.up * 500);
            return ship.speed;
        }
    }

    [TestCase("LargeUnitMainCtrl", UnitType.Large, UnitCtrlCmd.Large_Forward)]
    [TestCase("MiddleUnitMainCtrl", UnitType.Middle, UnitCtrlCmd.Move)]
    [TestCase("SmallUnitMainCtrl", UnitType.Small, UnitCtrlCmd.Move)]
    [TestCase("MineUnitMainCtrl", UnitType.Mine, UnitCtrlCmd.MoveTo)]
    public void WhatSlowsOrSpeedsUpAShipCountsForEveryKind(string controller, UnitType type, int cmd)
    {
        var usual = SpeedWith(0);
        // Each point of the buff counts for a tenth of the usual speed: -4 leaves 0.6 of it and 3
        // gives 1.3.
        Assert.That(SpeedWith(-4), Is.EqualTo(usual * 0.6f).Within(0.05f));
        Assert.That(SpeedWith(3), Is.EqualTo(usual * 1.3f).Within(0.1f));
        // By the same sum -40 would give minus three times the speed, but a tenth of the usual one
        // remains as the lowest value.
        Assert.That(SpeedWith(-40), Is.EqualTo(usual * 0.1f).Within(0.05f), "some is always left");

        float SpeedWith(float buff)
        {
            var ship = Craft(controller, type);
            ship.moveSpeedBuffAdd = buff;
            // MoveTo reads the first vector as a place, while the other commands read it as a
            // direction.
            var way = cmd == UnitCtrlCmd.MoveTo ? new Vector3(0, 500, 0) : ship.up;
            Steer(ship, 6, cmd, way, new Vector3(0, 500, 0));
            // Read before Delete gives the ship up. The deletion keeps the next ship, which starts
            // on the same spot, from meeting this one.
            var speed = ship.speed;
            ship.Delete();
            return speed;
        }
    }

    [TestCase(20, 6)]
    [TestCase(100, 12)]
    [TestCase(-170, 22)]
    public void ALargeShipTurnsRound(float angle, float mostSeconds)
    {
        var ship = Craft("LargeUnitMainCtrl", UnitType.Large);
        var way = Vector2.UnitY.Turned(angle);
        // The nose is checked every half second and the loop ends once it is within 2 degrees, so
        // a quick turn ends early. If the time runs out first, the assertion below fails.
        for (var time = 0f; time < mostSeconds && ship.up.Flat().AngleTo(way) > 2; time += 0.5f)
            Steer(ship, 0.5f, UnitCtrlCmd.Large_Forward, way.WithDepth(0), (way * 500).WithDepth(0));
        Assert.That(ship.up.Flat().AngleTo(way), Is.LessThan(2));
    }

    /// <summary>As it swings, such a place goes by on its side.</summary>
    [Test]
    public void ALargeShipGetsToAPlaceCloseBehindIt()
    {
        // The ship starts at the origin with its nose along positive Y, so this place lies 12
        // units behind it and 2 to the side.
        var (ship, place) = (Craft("LargeUnitMainCtrl", UnitType.Huge), new Vector3(2, -12, 0));
        // Direction and distance change as the ship swings, so the command is made anew for every
        // frame. Stopping at 3 units also keeps Normalize away from a vector of length zero.
        for (var time = 0f; time < 60 && Vector3.Distance(ship.position, place) > 3; time += 1 / 60f)
            Steer(ship, 1 / 60f, UnitCtrlCmd.Large_Forward, Vector3.Normalize(place - ship.position), place);
        Assert.That(Vector3.Distance(ship.position, place), Is.LessThan(3));
    }

    /// <summary>They may close a gap that looked wide enough, and drift on with whom they hold.</summary>
    [Test]
    public void RocksDoNotHoldALargeShip()
    {
        var ship = Craft("LargeUnitMainCtrl", UnitType.Large);
        // The two rocks stand 10 units apart across the way, at Y 14. Getting beyond 40 means that
        // the ship came through and left them behind.
        Ship(1, -5, 14, "Ore");
        Ship(1, 5, 14, "Ore");
        Steer(ship, 15, UnitCtrlCmd.Large_Forward, Vector3.UnitY, new Vector3(0, 500, 0));
        Assert.That(ship.position.Y, Is.GreaterThan(40));
    }

    [Test]
    public void AMiddleShipMovesOneWayAndLooksAnother()
    {
        var ship = Craft("MiddleUnitMainCtrl", UnitType.Middle);
        var face = new FacePoint { position = new Vector3(500, 0, 0) };
        // The direction of travel is Y, while the face point lies far out along X. The ship must
        // obey both, gaining more than 20 units along Y with its nose turned to X.
        Steer(ship, 8, UnitCtrlCmd.Move, Vector3.UnitY, _nowhere, face);
        Assert.That((ship.position.Y > 20, ship.up.X > 0.9f), Is.EqualTo((true, true)));
        // The place is only 3 units off and 8 seconds are plenty to reach it, so a ship that kept
        // its speed would be caught here.
        Steer(ship, 8, UnitCtrlCmd.MoveTo, ship.position + Vector3.UnitX * 3, _nowhere);
        Assert.That(ship.speed, Is.LessThan(0.5f), "it slows down before it arrives");
    }

    [Test]
    public void AFighterFliesAlongItsNoseAndSlidesWhenItDies()
    {
        var ship = Craft("SmallUnitMainCtrl", UnitType.Small);
        // At a speed of 10 the fighter covers at most 20 of the 60 units in 2 seconds. It is still
        // under way, which is why the full speed can be expected exactly.
        Steer(ship, 2, UnitCtrlCmd.MoveTo, new Vector3(60, 0, 0), _nowhere);
        Assert.That((ship.speed, ship.up.X > 0.99f, ship.position.X > 5), Is.EqualTo((10f, true, true)));
        var place = ship.position;
        ship.curHp = 0;
        // No command is given any more. Sliding on at 10 for 0.2 seconds makes 2 units, and the
        // range leaves room for a little braking.
        Run(seconds: 0.2f);
        Assert.That(Vector3.Distance(ship.position, place), Is.InRange(1.5f, 2.1f));
    }

    [Test]
    public void AShipThatMayNotMoveStops()
    {
        var ship = Craft("LargeUnitMainCtrl", UnitType.Large);
        Steer(ship, 3, UnitCtrlCmd.Large_Forward, Vector3.UnitY, new Vector3(0, 500, 0));
        ship.ForbidMove(null, default, 1);
        // This half second lies within the ban of 1, so the speed is zero despite the commands.
        // The ban ends midway through the next 2 seconds, which leaves about 1.5 to gather speed
        // again.
        Steer(ship, 0.5f, UnitCtrlCmd.Large_Forward, Vector3.UnitY, new Vector3(0, 500, 0));
        Assert.That(ship.speed, Is.Zero);
        Steer(ship, 2, UnitCtrlCmd.Large_Forward, Vector3.UnitY, new Vector3(0, 500, 0));
        Assert.That(ship.speed, Is.GreaterThan(1));
    }

    /// <summary>A wreck is light and then frozen: the next ship made of it must be neither.</summary>
    [Test]
    public void AShipThatWasAWreckMovesAsBefore()
    {
        DisplayEffectDetailOption.Setup(DisplayEffectLevel.High);
        var ship = Craft("LargeUnitMainCtrl,LargeUnitEffectCtrl", UnitType.Large);
        // Taken while the ship is whole, as the measure for the one made from its wreck.
        var mass = ship.rigid!.mass;
        ship.curHp = 0;
        // Waits up to 30 seconds for the wreck to be given back, and goes on as soon as it is.
        for (var i = 0; i < 60 && !ship.isFree; i++)
            Run(seconds: 0.5f);
        Run(seconds: 4);
        // Only if the very same object comes back do the checks below say anything about reuse.
        Assert.That(UnitManager.CreateSimpleUnit(Battle.players[0]!, "Craft", 1, 0), Is.SameAs(ship));
        ship.Valid();
        Steer(ship, 1, UnitCtrlCmd.Large_Forward, Vector3.UnitY, new Vector3(0, 500, 0));
        Assert.That((ship.rigid.mass, ship.rigid.drag, ship.speed > 0.5f), Is.EqualTo((mass, 2f, true)));
    }

    /// <summary>
    /// Defines the ship type "Craft" anew at every call and then places one ship of it. Several
    /// controllers are joined by a comma. The sides stand 100 units apart along X, and the
    /// moveSpeed of 10 is what the expected speeds rest on.
    /// </summary>
    private SimpleUnit Craft(string controllers, UnitType type, int side = 0)
    {
        GivenShip("Craft", hull: 100, type: type, engine: $"""class="{controllers}" moveSpeed="10" rotateSpeed="90" """);
        return Ship(side, side * 100, 0, "Craft");
    }

    /// <summary>As an AI does: again and again.</summary>
    private static void Steer(Unit ship, float seconds, int cmd, Vector3 p1, Vector3 p2, object? data = null)
    {
        // Counts 60 frames to the second, so 0.5 gives 30 rounds, each with one command before the
        // frame that carries it out.
        for (var i = 0; i < seconds * 60; i++)
        {
            ship.Command(cmd, p1, p2, data);
            RunFrames();
        }
    }
}
