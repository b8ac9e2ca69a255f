public class FleetTest : EngineTest
{
    // The orders lead every ship straight through the other fleet.
    [TestCase(false)]
    [TestCase(true)]
    public void SixtyShipsPassThroughEachOtherAndComeToRest(bool isRing)
    {
        var flight = isRing ? FleetFlight.Ring() : FleetFlight.Meeting();
        var deepest = 0f;
        for (var second = 0; second < 120 && !flight.ships.TrueForAll(s => s.hasArrived); second++)
            for (var part = 0; part < 10; part++)
            {
                RunFrames(6);
                deepest = Math.Max(deepest, flight.DeepestOverlap());
            }

        Assert.That(flight.ships.Where(s => !s.hasArrived), Is.Empty, "still under way");
        Assert.That(deepest, Is.LessThan(0.3f), "a tenth of a ship");

        Run(15);
        Assert.That(flight.ships.Select(s => s.GetBelow<SteeringContext>()!.decidedValues[0]), Is.All.Zero, "wishes at rest");
        Assert.That(flight.ships.Max(s => s.Get<Body2D>()!.velocity.Length()), Is.LessThan(0.01f));
    }

    [Test]
    public void TwoShipsHeadOnGiveWayToTheRight()
    {
        var flight = new FleetFlight();
        var (north, south) = (flight.Launch(new(0, -50), new(0, 50)), flight.Launch(new(0, 50), new(0, -50)));
        while (north.transform.position.Y < 0)
            RunFrames();
        Assert.That(north.transform.position.X, Is.GreaterThan(1.5f));
        Assert.That(south.transform.position.X, Is.LessThan(-1.5f));
    }

    // What keeps a crowd from trembling: pushed from both sides, a ship stays where it is.
    [Test]
    public void ACrowdSpreadsOutOnceAndThenKeepsStill()
    {
        var flight = new FleetFlight();
        for (var i = 0; i < 20; i++)
            flight.Launch(new(i % 5 * 3.2f, i / 5 * 9.5f), new(i % 5 * 3.2f, i / 5 * 9.5f + 0.1f));

        var starts = 0;
        var moving = new bool[20];
        for (var frame = 0; frame < 1800; frame++)
        {
            RunFrames();
            for (var i = 0; i < 20; i++)
            {
                var isMoving = flight.ships[i].GetBelow<SteeringContext>()!.decidedValues[0] > 0;
                starts += isMoving && !moving[i] ? 1 : 0;
                moving[i] = isMoving;
            }
        }

        Assert.That(moving, Is.All.False);
        Assert.That(starts, Is.LessThanOrEqualTo(60));
    }
}
