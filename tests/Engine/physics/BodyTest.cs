/// <summary>
/// Checks how bodies speed up, turn, bounce, push each other apart and keep in step with their
/// transforms. Ship builds the usual subject: a body on the root with a box hull on a child. Tests
/// of pure physics advance it with Steps, which runs fixed steps only, while tests about drawing or
/// scene changes use RunFrames and Run. Many expected numbers rest on the drag, angular drag and
/// bounce that Ship sets, so changing these there breaks tests further down; a test that needs a
/// constant speed sets drag to 0 itself.
/// </summary>
public class BodyTest : EngineTest
{
    private static Body2D Ship(Vector2 place, float mass = 1, float width = 2, float length = 2)
    {
        var ship = new SceneObject("ship");
        ship.transform.position = place.WithDepth(0);
        var hull = new SceneObject("hull", ship.transform).Add<PolygonCollider>();
        // The corners run counter-clockwise around the middle, so the body's centre of mass lies
        // on the ship's position.
        hull.points = [new(-width / 2, -length / 2), new(width / 2, -length / 2), new(width / 2, length / 2), new(-width / 2, length / 2)];
        var body = ship.Add<Body2D>();
        body.mass = mass;
        body.drag = 2;
        body.angularDrag = 5;
        body.bounce = 0.8f;
        return body;
    }

    /// <summary>Runs this many fixed steps, with something to do before each.</summary>
    private static void Steps(int count, Action? before = null)
    {
        for (var i = 0; i < count; i++)
        {
            // Runs before the step, so a force given here acts in that same step and has to be
            // given anew for the next.
            before?.Invoke();
            GameLoop.Step(EngineTime.fixedDeltaTime);
        }
    }

    // Large, huge and middle ships: each cruises just above the speed at which it may dash.
    [TestCase(25, 3, 4.1667f)]
    [TestCase(70, 10, 3.5f)]
    [TestCase(10, 1, 5)]
    public void ASteadyForceEndsAtTheCruiseSpeed(float force, float mass, float speed)
    {
        var ship = Ship(Vector2.Zero, mass);
        Steps(500, () => ship.AddForce(new(0, force)));
        // Force and drag balance at force / (mass * drag): 25 / (3 * 2) = 4.1667, 70 / (10 * 2) =
        // 3.5 and 10 / (1 * 2) = 5.
        Assert.That(ship.velocity.Y, Is.EqualTo(speed).Within(0.001f));
    }

    [TestCase(2)]
    [TestCase(6)]
    [TestCase(20)]
    public void HeadOnTheyBounceBackWithFourFifthsOfTheirSpeed(float speed)
    {
        var (left, right) = (Ship(new(-3, 0)), Ship(new(3, 0)));
        // Without drag the speed changes only by the impact, so the bounce can be read from it
        // directly.
        left.drag = right.drag = 0;
        (left.velocity, right.velocity) = (new(speed, 0), new(-speed, 0));
        Steps(120);
        // Equal masses meeting at equal speeds each turn round with bounce times their speed. The
        // tolerance grows with the speed.
        Assert.That(left.velocity.X, Is.EqualTo(-0.8f * speed).Within(0.001f * speed));
        Assert.That(right.velocity.X, Is.EqualTo(0.8f * speed).Within(0.001f * speed));
        Assert.That(left.angularVelocity, Is.EqualTo(0).Within(0.01f));
    }

    // A long ship has to turn slowly; a shield around it and a gun that is switched off change nothing.
    [Test]
    public void TheHullDecidesHowFastAShipTurns()
    {
        var ship = Ship(Vector2.Zero, mass: 3, width: 3, length: 9);
        var shield = new SceneObject("shield", ship.transform).Add<EdgeCollider>();
        shield.transform.localScale = new Vector3(12, 12, 1);
        // Torque over the inertia of a box, mass * (width² + length²) / 12 = 22.5, over the
        // angular drag of 5, turned from radians into degrees: about 14.5 per second.
        var expected = 28.5f / (3 * (3 * 3 + 9 * 9) / 12f) / 5 * 180 / MathF.PI;
        Steps(200, () => ship.AddTorque(28.5f));
        Assert.That(ship.angularVelocity, Is.EqualTo(expected).Within(0.01f));
        // With its hull switched off the ship must keep the same inertia, or it would turn at
        // another speed from here on.
        ship.GetBelow<PolygonCollider>()!.enabled = false;
        Steps(200, () => ship.AddTorque(28.5f));
        Assert.That(ship.angularVelocity, Is.EqualTo(expected).Within(0.01f));
    }

    [Test]
    public void AHitOffTheMiddleTurnsTheShip()
    {
        var ship = Ship(new(10, 10));
        // The force points up and acts one unit to the right of the middle, which gives a
        // positive, counter-clockwise turn.
        Steps(1, () => ship.AddForceAt(new(0, 10), new(11, 10)));
        Assert.That(ship.velocity.Y > 0 && ship.angularVelocity > 0, Is.True);
    }

    [TestCase(true)]
    [TestCase(false)]
    public void AFrozenOrSwitchedOffShipStandsLikeAWall(bool isFrozen)
    {
        var (wreck, ship) = (Ship(Vector2.Zero), Ship(new(-4, 0)));
        wreck.isFrozen = isFrozen;
        // One case has a frozen body that is enabled, the other a body that is not frozen but
        // disabled.
        wreck.enabled = isFrozen;
        ship.drag = 0;
        ship.velocity = new(6, 0);
        // The wreck is pushed in every step, so it must withstand both this force and the hit.
        Steps(100, () => wreck.AddForce(new(50, 0)));
        Assert.That((wreck.transform.position, wreck.velocity), Is.EqualTo((Vector3.Zero, Vector2.Zero)));
        // A wall takes up no speed, so the ship returns with 0.8 * 6 = 4.8.
        Assert.That(ship.velocity.X, Is.EqualTo(-4.8f).Within(0.01f));
    }

    // Frames and steps don't fall together: the drawn ship must glide all the same.
    [Test]
    public void ShipsGlideEvenlyBetweenSteps()
    {
        var ship = Ship(Vector2.Zero);
        ship.drag = 0;
        ship.velocity = new(6, 0);
        // Lets the motion get going first, so that the start doesn't count in the measured frames.
        RunFrames(10);
        for (var i = 0; i < 60; i++)
        {
            var before = ship.transform.position.X;
            RunFrames();
            // A speed of 6 over frames of a sixtieth of a second gives 0.1 for each frame, whether
            // or not a fixed step fell into it.
            Assert.That(ship.transform.position.X - before, Is.EqualTo(0.1f).Within(0.001f), $"frame {i}");
            // The hull reaches 1 ahead of the middle, so this point lies just inside its front
            // edge. It is found only if queries use the drawn place.
            var nose = new Vector2(ship.transform.position.X + 0.999f, 0);
            Assert.That(Physics2D.OverlapPoint(nose, -1) != null, Is.True, "hit where it is drawn");
        }
    }

    [Test]
    public void MovingTheTransformMovesTheBody()
    {
        var ship = Ship(Vector2.Zero);
        ship.drag = 0;
        ship.velocity = new(6, 0);
        RunFrames(11);
        ship.transform.position = new Vector3(100, 50, 3);
        ship.transform.angle = 90;
        // Read back before any frame runs: the new place must not be mixed with the one the body
        // had.
        Assert.That(ship.transform.position, Is.EqualTo(new Vector3(100, 50, 3)));
        Run(1);
        // One second at 6 leads from 100 to 106. The quarter turn of the transform leaves the
        // direction of flight as it was.
        Assert.That(ship.transform.position.X, Is.EqualTo(106).Within(0.15f));
        // Compared exactly: the body moves along X only, and depth is not its business.
        Assert.That((ship.transform.position.Y, ship.transform.position.Z), Is.EqualTo((50f, 3f)));
        Assert.That(ship.transform.angle, Is.EqualTo(90).Within(0.01f));
    }

    // A ship that is turned by hand in every frame still flies at its full speed.
    [Test]
    public void TurningTheTransformDoesNotHoldTheBodyBack()
    {
        var ship = Ship(Vector2.Zero);
        ship.drag = 0;
        ship.velocity = new(6, 0);
        for (var i = 0; i < 60; i++)
        {
            ship.transform.angle = i;
            RunFrames();
        }

        // Sixty frames make one second, so the full speed of 6 covers 6 units.
        Assert.That(ship.transform.position.X, Is.EqualTo(6).Within(0.15f));
    }

    [Test]
    public void NothingDriftsInAPausedGame()
    {
        var ship = Ship(Vector2.Zero);
        ship.velocity = new(6, 0);
        RunFrames(10);
        Physics2D.isPaused = true;
        RunFrames(2);
        // Taken two frames into the pause, so only movement after that point counts as drift.
        var place = ship.transform.position;
        Run(1);
        Assert.That(ship.transform.position, Is.EqualTo(place));
        // Drag is still 2 here. Ten frames bring the speed down to about 4.3, and another second
        // of drag would leave well under 1, so more than 3 means the pause held the speed as well.
        Assert.That(ship.velocity.X, Is.GreaterThan(3));
    }

    // Fighters have no body and share their layer with ships that have one: nobody may be shoved by them.
    [TestCase(10, 10, true, true)]
    [TestCase(10, 10, false, true)]
    [TestCase(14, 14, false, false)]
    [TestCase(10, 20, true, false)]
    public void WhatPushesIsDecidedByTheLayers(int own, int other, bool hasBody, bool isStopped)
    {
        // Layer 20 collides with nothing, which lets the ship pass in the last case although the
        // obstacle has a body.
        Physics2D.SetCollisions(20, 0);
        // Sets bits 8 to 13. Layer 10 is among them and stops a ship even without a body; layer 14
        // is not.
        Physics2D.wallLayers = 0b111111 << 8;
        var (ship, obstacle) = (Ship(Vector2.Zero), Ship(new(4, 0)));
        ship.GetBelow<Collider2D>()!.sceneObject.layer = own;
        obstacle.GetBelow<Collider2D>()!.sceneObject.layer = other;
        if (!hasBody)
            obstacle.DestroyImmediate();
        ship.drag = 0;
        ship.velocity = new(5, 0);
        Run(2);
        // Drag is 0, so nothing but a collision can bring the speed below 5.
        Assert.That(ship.velocity.X < 5, Is.EqualTo(isStopped));
    }

    // A part is made on its own and then hung on a ship: from then on it must not push that ship away.
    [Test]
    public void AColliderBelongsToTheShipItHangsOn()
    {
        var gun = Add<CircleCollider>("gun");
        // The gun has to be known to the physics as a collider of its own before it changes hands.
        Run(0.1f);
        var ship = Ship(new(0.3f, 0));
        gun.transform.SetParent(ship.transform);
        Run(0.5f);
        // Gun and hull overlap, so any push between them would show as speed.
        Assert.That(ship.velocity, Is.EqualTo(Vector2.Zero));
        Assert.That(gun.body, Is.SameAs(ship));

        gun.transform.SetParent(null);
        Run(0.5f);
        Assert.That(gun.body == null, Is.True);
        // The ship began at 0.3 and rested while the gun was its own part.
        Assert.That(ship.transform.position.X, Is.GreaterThan(0.5f), "pushed off by what is now in its way");
    }

    // The hulls are of every kind; whoever lies on top of another must come free and stay calm.
    [Test]
    public void OverlappingHullsComeApart([Values] bool isRound, [Values] bool isOtherRound)
    {
        var (a, b) = (Ship(Vector2.Zero), Ship(new(0.5f, 0.2f)));
        foreach (var (body, round) in new[] { (a, isRound), (b, isOtherRound) })
        {
            if (!round)
                continue;
            // The round hull replaces the box and sits on the root itself, not on the child.
            body.GetBelow<PolygonCollider>()!.enabled = false;
            body.sceneObject.Add<CircleCollider>().radius = 1;
        }

        Run(3);
        var gap = (a.transform.position - b.transform.position).Length();
        // Discs of radius 1 just touch at 2, and boxes may lie up to a diagonal of 2.83 apart. The
        // lower bound allows 0.1 of overlap.
        Assert.That(gap, Is.InRange(1.9f, 3f));
        // Coming apart must not leave the ships with speed, or they would drift on.
        Assert.That(a.velocity.Length() + b.velocity.Length(), Is.LessThan(0.01f));
    }

    // Each has one prong in the fork of the other: whatever pushes one of them out pushes the other one in.
    [Test]
    public void ForksThatHoldEachOtherComeApart()
    {
        // Turned by 180 degrees, the second fork maps (x, y) to (6 - x, 15 - y). Its middle prong
        // covers 4 to 8 in X and overlaps the first fork's prong at 5 to 10, while its own prong
        // at -4 to 1 overlaps the other middle prong at -2 to 2.
        var (a, b) = (Fork(Vector2.Zero, 0), Fork(new(6, 15), 180));
        Run(6);
        // The negative distance asks whether they still overlap by more than 0.6.
        Assert.That(a.GetBelow<Collider2D>()!.IsNear(b.GetBelow<Collider2D>()!, -0.6f), Is.False);
        Assert.That(a.velocity.Length() + b.velocity.Length(), Is.LessThan(0.01f));

        static Body2D Fork(Vector2 place, float angle)
        {
            var ship = Ship(place);
            ship.transform.angle = angle;
            // One hull of four convex boxes: a base, two outer prongs of 20 and a shorter middle
            // one of 15.
            ship.GetBelow<PolygonCollider>()!.pieces = [Box(-10, -5, 10, 0), Box(-10, 0, -5, 20), Box(5, 0, 10, 20), Box(-2, 0, 2, 15)];
            return ship;
        }

        static Vector2[] Box(float left, float bottom, float right, float top) => [new(left, bottom), new(right, bottom), new(right, top), new(left, top)];
    }
}
