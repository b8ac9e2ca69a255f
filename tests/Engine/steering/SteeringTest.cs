public class SteeringTest : EngineTest
{
    private SceneObject _ship = null!;
    private SceneObject _tool = null!;

    [SetUp]
    public void MakeShip()
    {
        _ship = new SceneObject("ship");
        _tool = new SceneObject("tool", _ship.transform);
        _tool.Add<SteeringContext>();
    }

    private Vector2 direction => _tool.Get<SteeringContext>()!.decidedDirection.Flat();
    private float strength => _tool.Get<SteeringContext>()!.decidedValues[0];

    [Test]
    public void AtRestItWantsNothingAndKeepsItsHeading()
    {
        _ship.transform.angle = 90;
        Run(0.5f);
        Assert.That(strength, Is.Zero);
        Assert.That(direction.Near(new(-1, 0)), Is.True);
    }

    [Test]
    public void FollowsAnObjectBeforeAPointAndKeepsADirectionOnTheSpot()
    {
        var follow = _tool.Add<FollowBehaviour>();
        follow.targetPosition = new Vector3(10, 0, 0);
        Run(0.2f);
        Assert.That((direction, strength), Is.EqualTo((Vector2.UnitX, 1f)));

        var prey = new SceneObject("prey");
        prey.transform.position = new Vector3(0, -10, 0);
        follow.target = prey;
        Run(0.2f);
        Assert.That(direction, Is.EqualTo(-Vector2.UnitY));

        prey.transform.position = _ship.transform.position;
        Run(0.2f);
        Assert.That((direction, strength), Is.EqualTo((-Vector2.UnitY, 0f)));
        prey.Destroy();
        Run(0.2f);
        Assert.That(direction, Is.EqualTo(Vector2.UnitX), "the point again");
    }

    // A small craft always flies along its nose.
    [TestCase(25)]
    [TestCase(-25)]
    public void OrbitsAtItsRadius(float step)
    {
        var orbit = _tool.Add<OrbitBehaviour>();
        orbit.targetPosition = new Vector3(5, 5, 0);
        orbit.radius = 8;
        orbit.deltaAngle = step;
        var round = 0f;
        for (var frame = 0; frame < 1200; frame++)
        {
            var arm = _ship.transform.position.Flat() - new Vector2(5, 5);
            RunFrames();
            Assert.That(direction.Length(), Is.EqualTo(1).Within(0.001f));
            _ship.transform.position += (direction * 6 / 60).WithDepth(0);
            var next = _ship.transform.position.Flat() - new Vector2(5, 5);
            if (frame < 300)
                continue;
            Assert.That(next.Length(), Is.EqualTo(8).Within(0.3f));
            round += MathF.Atan2(Vector2.Cross(arm, next), Vector2.Dot(arm, next));
        }

        Assert.That(round * Math.Sign(step), Is.GreaterThan(MathF.Tau));
    }

    [Test]
    public void SeesOnlyPresentObjectsOfItsEnvironments()
    {
        var perceiver = new SceneObject("eyes").Add<SteeringPerceiver>();
        var large = perceiver.sceneObject.Add<SteeringEnvironment>();
        large.label = "Large0";
        _tool.Add<SteeringFilter>().perceiver = perceiver;
        _tool.Add<FollowBehaviour>().targetPosition = new Vector3(0, 40, 0);
        var avoid = _tool.Add<AvoidBehaviour>();
        avoid.environments = ["Large3"];
        var rock = new SceneObject("rock");
        rock.transform.position = new Vector3(0, 8, 0);
        rock.Add<SteeringMark>().radius = 3;
        large.objects.AddRange([rock, _ship]);

        Assert.That(Detour(), Is.Zero, "an unknown environment");
        avoid.environments = ["Large0"];
        Assert.That(Detour(), Is.GreaterThan(20), "in the way");
        rock.Get<SteeringMark>()!.significance = 0;
        Assert.That(Detour(), Is.Zero, "of no significance");
        rock.Get<SteeringMark>()!.significance = 1;
        rock.isActive = false;
        Assert.That(Detour(), Is.Zero, "inactive");
        rock.isActive = true;
        Assert.That(Detour(), Is.GreaterThan(20));
        rock.Destroy();
        Assert.That(Detour(), Is.Zero, "destroyed");

        float Detour()
        {
            Run(2);
            return MathF.Round(direction.AngleTo(Vector2.UnitY));
        }
    }
}
