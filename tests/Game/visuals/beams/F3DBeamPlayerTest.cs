/// <summary>
/// Checks how long a beam is, when it ends, which picture it carries and how beams share the light
/// where they strike. The tests build a beam through one helper, start it with Play and read the
/// result from its line renderer or particles.
/// </summary>
public class F3DBeamPlayerTest : VisualsTest
{
    /// <summary>
    /// Without a target, a distance of 20 draws a line of 15, and a distance of zero gives 80
    /// instead of a line without length.
    /// </summary>
    [TestCase(20, 15)]
    [TestCase(0, 80)]
    public void ABeamWithoutATargetGoesIntoSpace(float distance, float length)
    {
        var beam = Beam(F3DBeamGrowthType.None);
        beam.Play(null, oneShot: false, distance);
        Assert.That(beam.Get<LineRenderer>()!.points[1].Y, Is.EqualTo(length));
        beam.Stop();
        Assert.That(beam.inDoing, Is.False);
    }

    [Test]
    public void AShotEndsByItselfAndFades()
    {
        var beam = Beam(F3DBeamGrowthType.Width);
        var (pick, ship) = (new TargetPick(), Add<SimpleUnit>());
        ship.New(ship.sceneObject.Add<Model>());
        pick.From(ship, default);
        // The picked point decides the length: the line reaches 30 although Play is told 20.
        pick.point = new Vector2(0, 30);
        beam.Play(pick, oneShot: true, 20);
        Assert.That(beam.Get<LineRenderer>()!.points[1].Y, Is.EqualTo(30));
        Run(seconds: 0.3f);
        Assert.That((beam.inDoing, beam.Get<LineRenderer>()!.startWidth), Is.EqualTo((true, 1f)));
        // At 0.55 seconds the PlayDuration of 0.5 is over but the beam is still fading. By 0.65 it
        // is done and its line switched off.
        Run(seconds: 0.25f);
        Assert.That(beam.inDoing, Is.True);
        Run(seconds: 0.1f);
        Assert.That((beam.inDoing, beam.Get<LineRenderer>()!.enabled), Is.EqualTo((false, false)));
    }

    [Test]
    public void BeamsThatStrikeInOnePlaceShareOneLight()
    {
        // The second beam stands 2 units from the first and stays dark, while the third is far
        // enough off for a light of its own. ToList matters: without it, each pass over the
        // sequence would make new beams.
        var beams = new[] { 0f, 2, 30 }.Select(x =>
        {
            var beam = Beam(F3DBeamGrowthType.None);
            beam.transform.position = new Vector3(x, 0, 0);
            beam.rayImpactPS = new SceneObject("Impact", beam.transform).Add<ParticleSystem>();
            beam.Play(null, oneShot: false, 20);
            return beam;
        }).ToList();
        Assert.That(Lights(), Is.EqualTo(new[] { true, false, true }));
        beams[0].Stop();
        // The light passes to the neighbour during an update, not within Stop.
        RunFrames();
        Assert.That(Lights(), Is.EqualTo(new[] { false, true, true }), "the next one takes over");

        IEnumerable<bool> Lights() => beams.Select(b => b.rayImpactPS!.isEmitting);
    }

    [Test]
    public void ABeamShowsItsOnlyPicture()
    {
        var picture = new Sprite(Texture.white);
        var beam = Beam(F3DBeamGrowthType.None, picture);
        beam.Play(null, oneShot: false, 20);
        Assert.That(beam.Get<LineRenderer>()!.sprite, Is.SameAs(picture));
    }

    private static F3DBeamPlayer Beam(F3DBeamGrowthType growth, params Sprite[] pictures)
    {
        // Kept inactive until all fields are set, so that the beam does not wake with its
        // defaults.
        var made = new SceneObject { isActive = false };
        made.Add<LineRenderer>();
        var beam = made.Add<F3DBeamPlayer>();
        beam.GrowthType = growth;
        beam.BeamFrames = pictures;
        beam.PlayDuration = 0.5f;
        made.isActive = true;
        return beam;
    }
}
