public class VaelMathTest : EngineTest
{
    [Test]
    public void HeadingsCountFromUpAndCounterClockwise()
    {
        Assert.That(VaelDir2D.AngleToDir(90).Near(-Vector2.UnitX));
        Assert.That(VaelDir2D.DirToAngle(Vector3.UnitX), Is.EqualTo(-90));
        Assert.That(VaelMath.DirToAngle(Vector3.UnitY), Is.EqualTo(90));
        Assert.That(VaelDir2D.Angle(Dir(10), 350), Is.EqualTo(20).Within(0.001));
        Assert.That(VaelDir2D.Angle(Dir(350), Dir(10)), Is.EqualTo(20).Within(0.001));
        Assert.That(VaelDir2D.AtLeftOrRight(Dir(10), Dir(350)), Is.True);
        Assert.That(VaelDir2D.Rotate90(Vector2.UnitX, 0), Is.EqualTo(-Vector2.UnitY));
        Assert.That(VaelMath.WrapAngle(1e9f), Is.InRange(-180, 180));

        static Vector3 Dir(float heading) => VaelDir2D.AngleToDir(heading).WithDepth(7);
    }

    [TestCase(0, 90, 30, false)]
    [TestCase(80, 90, 90, true)]
    [TestCase(170, -170, -170, true)]
    public void TurnsGoTheShorterWay(float from, float to, float reached, bool isThere)
    {
        var angle = from;
        Assert.That(VaelDir2D.RotateToDir(VaelDir2D.AngleToDir(to), 30, ref angle), Is.EqualTo(isThere));
        Assert.That(angle, Is.EqualTo(reached).Within(0.001));

        var ship = new SceneObject("Ship").transform;
        ship.angle = from;
        Assert.That(VaelDir2D.RotateToDir2(VaelDir2D.AngleToDir(to), 30, ship, out var isLeft), Is.EqualTo(isThere));
        Assert.That((VaelDir2D.Angle(ship.up, VaelDir2D.AngleToDir(reached)), isLeft), Is.EqualTo((0f, true)).Within(0.001));
    }

    [TestCase(0, 4, 4, 0, 1)]
    [TestCase(0, 4, 1, 3, -1)]
    [TestCase(1, 0, 5, 4, 0)]
    [TestCase(1, 0, 1, 0, 0)]
    public void LinesCross(float x1, float y1, float x2, float y2, int expected)
    {
        Assert.That(VaelMath2D.LineIntersection(Vector2.Zero, new Vector2(4), new Vector2(x1, y1), new Vector2(x2, y2), out var point), Is.EqualTo(expected));
        Assert.That(point, Is.EqualTo(expected == 0 ? Vector2.Zero : new Vector2(2)));
    }

    [TestCase(0, 1, true, "5")]
    [TestCase(-10, 1, false, "-5 5")]
    [TestCase(-10, -1, false, "")]
    [TestCase(10, 1, false, "")]
    public void RaysCrossACircle(float from, float direction, bool isInside, string crossed)
    {
        Assert.That(VaelMath2D.RayIntersectionCircle2(new Vector2(from, 0), new Vector2(direction, 0), Vector2.Zero, 5, out var points), Is.EqualTo(isInside));
        Assert.That(string.Join(' ', points.Select(p => p.X)), Is.EqualTo(crossed));
    }

    [TestCase(13, 0)]
    [TestCase(0, 13)]
    [TestCase(-5, 12)]
    public void TangentsTouchTheCircle(float x, float y)
    {
        var point = new Vector2(x, y);
        var rays = VaelMath2D.TangentLineToCircleThroughPoint(point, 5, Vector2.Zero);
        Assert.That(rays, Has.Length.EqualTo(2));
        foreach (var ray in rays)
        {
            Assert.That(VaelMath2D.DistancePointToLine(point, point + ray.direction, Vector2.Zero), Is.EqualTo(5).Within(0.001));
            Assert.That(Vector2.Dot(ray.direction, -point), Is.Positive);
        }
    }

    [Test]
    public void DescendantsAreFoundBranchByBranch()
    {
        var ship = new SceneObject("Ship").transform;
        var hull = new SceneObject("Hull", ship) { isActive = false }.transform;
        var inner = new SceneObject("Gun", hull) { tag = "Weapon" }.transform;
        var outer = new SceneObject("Gun", ship).transform;

        Assert.That(VaelTransformFind.FindChild(ship, "Gun"), Is.SameAs(inner));
        Assert.That(VaelTransformFind.FindChildWithTag(ship, "Weapon"), Is.SameAs(inner));
        Assert.That(VaelTransformFind.FindChild(ship, "Ship"), Is.Null);
        var found = new List<Transform>();
        VaelTransformFind.FindChildrenExec(ship, "Gun", gun =>
        {
            gun.SetParent(null);
            found.Add(gun);
        });
        Assert.That(found, Is.EqualTo((Transform[])[inner, outer]));
    }
}
