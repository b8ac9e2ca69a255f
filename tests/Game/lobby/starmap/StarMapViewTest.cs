public class StarMapViewTest : EngineTest
{
    private const string Light = "_MyWorldSpaceLightPos";

    [Test]
    public void APlanetTurnsInTheTimeOfTheGameWithItsDaySideToTheSun()
    {
        var sun = new SceneObject("Sun").transform;
        sun.position = new(-900, -330, 0);
        var (ball, air) = (Ball("Ball"), Ball("Air"));
        var body = ball.Get<MeshRenderer>()!.sharedMaterial = new Material("Grey");

        var root = new SceneObject("Planet") { isActive = false };
        root.transform.position = new(-440, -330, 0);
        var planet = root.Add<StarMapViewPlanet>();
        planet.planet = ball;
        planet.atmosphere = air;
        planet.atmospherelPlanet = body;
        planet.sun = sun;
        root.isActive = true;

        Run(seconds: 1);
        Assert.That(ball.transform.localAngle, Is.EqualTo(24).Within(0.1f));
        Assert.That(air.Get<MeshRenderer>()!.sharedMaterial, Is.Not.SameAs(body));
        Assert.That(air.Get<MeshRenderer>()!.sharedMaterial!.GetColor(Light), Is.EqualTo(new Color(-460, 300, 0, 0)));

        // Its sun may have moved while nobody looked.
        root.isActive = false;
        sun.position = default;
        root.isActive = true;
        Assert.That(body.GetColor(Light), Is.EqualTo(new Color(440, 630, 0, 0)));

        EngineTime.timeScale = 0;
        Run(seconds: 1);
        Assert.That(ball.transform.localAngle, Is.EqualTo(24).Within(0.1f));
    }

    private static SceneObject Ball(string name)
    {
        var ball = new SceneObject(name);
        ball.Add<MeshRenderer>();
        return ball;
    }
}
