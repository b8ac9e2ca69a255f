/// <summary>
/// Draws lines, trails and meshes and compares each kind with a stored picture. The tests set up
/// renderers in the scene that PictureTest prepares, and ExpectPicture then draws the frame to
/// compare. The origin is in the middle of the picture, so visible points lie between -64 and 64.
/// The trail test also steps the game while it moves the renderer, because a trail comes from
/// movement over time.
/// </summary>
public class BandPictureTest : PictureTest
{
    [Test]
    public void LinesBendNarrowAndRepeatTheirPicture()
    {
        var zigzag = Line(new(-60, 20), new(-30, 55), new(0, 20), new(30, 55));
        zigzag.startWidth = 12;
        zigzag.endWidth = 2;
        zigzag.startColor = Color.white;
        zigzag.endColor = new Color(1, 0.3f, 0.2f, 0.3f);

        var beam = Line(new(-55, -10), new(55, -10));
        beam.sprite = Arrow();
        beam.startWidth = 20;
        beam.endWidth = 20;
        beam.material.SetTextureScale("_MainTex", new Vector2(4, 1));
        beam.material.SetTextureOffset("_MainTex", new Vector2(0.5f, 0));

        // The first point comes again at the end to close the rectangle.
        var frame = Line(new(-50, -55), new(-10, -55), new(-10, -30), new(-50, -30), new(-50, -55));
        frame.startWidth = 4;
        frame.endWidth = 4;
        frame.transform.position = new Vector3(10, 0, 0);
        frame.transform.angle = 5;
        ExpectPicture("lines");
    }

    [Test]
    public void TrailsFollowAndShrink()
    {
        var trail = Add<TrailRenderer>();
        trail.startWidth = 16;
        trail.startColor = new Color(0.4f, 0.8f, 1);
        trail.endColor = new Color(0.1f, 0.2f, 1, 0);
        for (var i = 0; i <= 60; i++)
        {
            // The last step is at 60 * 0.08 = 4.8 radians, so the trail follows about three
            // quarters of a circle of radius 45.
            var (sin, cos) = MathF.SinCos(i * 0.08f);
            trail.transform.position = new Vector3(cos * 45, sin * 45, 0);
            GameLoop.Step(1 / 60f);
        }

        ExpectPicture("trail");
        Run(seconds: 0.6f);
        Assert.That(PixelAt(64 + 30, 64 - 33), Is.EqualTo(PixelAt(0, 0)), "nothing is left where it flew long ago");
    }

    [Test]
    public void MeshesMixTheColoursOfTheirCorners()
    {
        var shown = Add<MeshRenderer>();
        // The blue corner has an opacity of 0.2, so the picture shows opacity mixed between
        // corners as well as colour.
        shown.mesh = new Mesh
        {
            vertices = [new(-50, -40), new(50, -40), new(0, 50)],
            triangles = [0, 1, 2],
            colors = [new(1, 0, 0), new(0, 1, 0), new(0, 0, 1, 0.2f)],
        };
        ExpectPicture("mesh");
    }

    static LineRenderer Line(params Vector2[] points)
    {
        var line = Add<LineRenderer>();
        line.SetPoints(points);
        return line;
    }
}
