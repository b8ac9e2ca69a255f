/// <summary>
/// Checks that positions, angles and scales stay right through parents, both for plain transforms
/// and for anchored rectangles. Each test builds a small hierarchy, changes one member of it and
/// reads the others back at once, with no frame run in between. Check compares positions by
/// distance, because rotation leaves small rounding errors.
/// </summary>
public class TransformTest : EngineTest
{
    [Test]
    public void PlacesFollowTheParentAtOnce()
    {
        var ship = new SceneObject("ship").transform;
        var gun = new SceneObject("gun", ship).transform;
        gun.localPosition = new Vector3(0, 2, 1);
        ship.position = new Vector3(10, 0, 5);
        ship.angle = 90;
        ship.localScale = new Vector3(2, 2, 1);
        // Scale, then turn, then move: (0, 2, 1) becomes (0, 4, 1), a quarter turn makes it (-4,
        // 0, 1), and the ship's place adds up to (6, 0, 6).
        Check(gun.position, new Vector3(6, 0, 6));
        Assert.That(gun.angle, Is.EqualTo(90).Within(0.001));
        gun.position = new Vector3(10, 4, 0);
        // The same way backwards: (0, 4, -5) from the ship, turned back to (4, 0, -5), halved in X
        // and Y.
        Check(gun.localPosition, new Vector3(2, 0, -5));
        gun.up = new Vector2(0, -1);
        Assert.That(gun.angle, Is.EqualTo(180).Within(0.001));
        // A zero vector has no direction; the gun then falls back to the angle of its parent.
        gun.up = Vector2.Zero;
        Assert.That(gun.localAngle, Is.EqualTo(0));
    }

    [Test]
    public void ANewParentKeepsThePlaceInTheWorld()
    {
        var ship = new SceneObject("ship").transform;
        ship.position = new Vector3(3, 4, 0);
        ship.angle = 30;
        ship.localScale = new Vector3(2, 2, 2);
        var shield = new SceneObject("shield").transform;
        shield.position = new Vector3(-1, 7, 2);
        shield.angle = 200;
        shield.SetParent(ship);
        Check(shield.position, new Vector3(-1, 7, 2));
        // The world scale stays one under a parent of scale two, so the local scale has to shrink
        // to a half.
        Check(shield.worldScale, Vector3.One);
        Assert.That(shield.angle, Is.EqualTo(200).Within(0.001));
        Assert.That(shield.sceneObject.scene, Is.SameAs(Scenes.current));
    }

    [Test]
    public void RectanglesAnchorToTheirParent()
    {
        var screen = new SceneObject("screen", isRect: true, Scenes.current).rect!;
        screen.sizeDelta = new Vector2(1000, 2000);
        var panel = new SceneObject("panel", screen).rect!;
        panel.Fill(left: 10, top: 20, right: 30, bottom: 40);
        Assert.That(panel.size, Is.EqualTo(new Vector2(960, 1940)));
        // The middle shifts by half the difference of the margins: (10 - 30) / 2 and (40 - 20) /
        // 2.
        Check(panel.position, new Vector3(-10, 10, 0));

        var close = new SceneObject("close", panel).rect!;
        close.anchorMin = Vector2.One;
        close.anchorMax = Vector2.One;
        close.pivot = Vector2.One;
        close.sizeDelta = new Vector2(96, 96);
        close.anchoredPosition = new Vector2(-4, -4);
        // The panel's upper right corner lies at (-10 + 480, 10 + 970) = (470, 980), and the
        // offset takes 4 off each.
        Check(close.position, new Vector3(466, 976, 0));
        close.localPosition = new Vector3(0, 0, 0);
        screen.sizeDelta = new Vector2(1200, 2000);
        // Local zero put the pivot on the panel's middle, (-10, 10). Widening the screen by 200
        // moves the panel's right edge, and the anchor on it, by 100.
        Check(close.position, new Vector3(90, 10, 0));
        // Measured from the pivot, which is the upper right corner, so the rectangle begins at -96
        // on both axes.
        Assert.That(close.rectangle, Is.EqualTo(new Rect(-96, -96, 96, 96)));
    }

    private static void Check(Vector3 found, Vector3 expected) =>
        Assert.That(Vector3.Distance(found, expected), Is.LessThan(0.001), $"{found} instead of {expected}");
}
