/// <summary>
/// Checks the single kinds of effects: particles, lamps, shown objects, sprite films, trails and
/// engine flames. Most tests replace a model or table from the base class with one that holds the
/// component in question, create it through EffectManager or a model, and let time run to just
/// before and just after the expected end.
/// </summary>
public class EffectKindTest : VisualsTest
{
    [Test]
    public void ParticlesHurryToBeDoneInTimeAndFreeTheirEffect()
    {
        Given("Model/Test/Effect.xml", "<Object> <EffectPSPlay effectPlayDurationTime='2' /> <ParticleSystem playsWhenActive='false' /> </Object>");
        // The effect is made for 2 seconds but only 0.5 are allowed, so its particles run 2 / 0.5
        // = 4 times as fast.
        var quick = EffectManager.CreateEffect("Burst", "*", "", Red, 0, Vector3.Zero, 0, 0.5f, null, null, null, false)!;
        Assert.That((quick.Get<ParticleSystem>()!.simulationSpeed, quick.GetPlayDuration()), Is.EqualTo((4f, 0.5f)));

        // The emitter is over after 0.5 seconds, but its only particle lives for 1. At 0.8 the
        // effect must therefore still be in use, and at 1.2 it is free.
        Given("Model/Test/Other.xml", "<Object> <EffectPSHit /> <ParticleSystem duration='0.5' loops='false' rate='0' bursts='0 1' startLife='1' /> </Object>");
        Given("Data/Define/EffectStyle.xml", "<EffectStyle> <Type type='Hit'> <Item name='*' model='Test/Other' /> </Type> </EffectStyle>");
        // Reads the table again; until then the Hit type would still point to the old model.
        DefineEffectStyle.Init();
        var hit = EffectManager.CreateEffect("Hit", "*", "", Red, Vector3.Zero)!;
        Run(seconds: 0.8f);
        Assert.That(hit.isFree, Is.False);
        Run(seconds: 0.4f);
        Assert.That(hit.isFree, Is.True);
    }

    [Test]
    public void ALampFadesInBreathesAndGoesOutForItsKeys()
    {
        var lamp = new SceneObject().Add<SpriteRenderer>();
        var light = lamp.sceneObject.Add<EffectFixLight>();
        // The lamp answers to any key that contains this word: "Late Night" lights it, while Init
        // without a key leaves it dark.
        light.showKey = "Night";
        light.Init(Color.white, null);
        Run(seconds: 0.5f);
        Assert.That(lamp.color.a, Is.Zero, "not its key");

        light.Play("Late Night");
        Run(seconds: 0.5f);
        Assert.That(lamp.color.a, Is.EqualTo(0.5f).Within(0.03f));
        light.Play("Late Night");
        // Two seconds after the first Play the fading in is over and the lamp breathes, so its
        // strength is no longer a plain share of the time.
        Run(seconds: 1.5f);
        Assert.That(lamp.color.a, Is.EqualTo(0.6f).Within(0.03f));
        light.Stop();
        // Stop does not cut the light off. It drops to about 0.27 in a tenth of a second and is
        // gone after two.
        Run(seconds: 0.1f);
        Assert.That(lamp.color.a, Is.EqualTo(0.27f).Within(0.05f));
        Run(seconds: 0.1f);
        Assert.That(lamp.color.a, Is.Zero);
    }

    [Test]
    public void SignsShowThemselvesAsLongAsTheyPlay()
    {
        Given("Model/Test/Effect.xml", "<Object> <EffectObjectShowPlay target='Arrow' oneTime='true' /> <Object name='Arrow' /> </Object>");
        var ship = Ship("<Model> <EffectList> <Effect name='Sign' effectType='Flash' effectName='*' /> </EffectList> </Model>");
        var arrow = ship.effectPlays["Sign"].transform.Child(0).sceneObject;
        // The Flash type lasts 2 seconds, so the arrow shows at 1.9 and is hidden at 2.1. The
        // second round proves that the sign can be played again.
        for (var i = 0; i < 2; i++)
        {
            Assert.That(arrow.isActive, Is.False);
            ship.UseEffect("Sign");
            Run(seconds: 1.9f);
            Assert.That(arrow.isActive, Is.True);
            Run(seconds: 0.2f);
        }

        Given("Model/Test/Frames.xml", """
            <Object> <CameraBillboardFollow target='Film' offset='0,2,0' />
              <Object name='Film' position='5,0'> <SpriteRenderer /> <EffectAnimOneTime durationTime='0.5' /> </Object> </Object>
            """);
        var word = Templates.Find("Model/Test/Frames")!.Copy().transform;
        // One frame is enough to move the film from (5, 0) by its offset of (0, 2).
        RunFrames(1);
        Assert.That(word.position, Is.EqualTo(new Vector3(5, 2, 0)));
        Run(seconds: 0.6f);
        Assert.That(word.childCount, Is.Zero, "a film takes its object with it");
    }

    [Test]
    public void AFilmIsDoneInTheTimeThatIsAskedFor()
    {
        Given("Model/Test/Effect.xml", "<Object> <EffectSpriteAnimPlay /> <SpriteRenderer /> <SpriteAnim animName='Arc' /> </Object>");
        // The asked time of 1 second sets the film's pace: it still plays at 0.9 and is over at
        // 1.1, in the second round as in the first.
        var film = EffectManager.CreateEffect("Flash", "*", "", Red, 0, Vector3.Zero, 0, 1, null, null, null, false)!;
        for (var i = 0; i < 2; i++)
        {
            film.Play();
            Run(seconds: 0.9f);
            Assert.That(film.Get<SpriteAnim>()!.IsPlay(), Is.True);
            Run(seconds: 0.2f);
            Assert.That(film.Get<SpriteAnim>()!.IsPlay(), Is.False);
        }
    }

    /// <summary>A script has one kind of numbers.</summary>
    [TestCase(50f)]
    [TestCase(50.0)]
    public void ATrailIsToldHowFastItsShipFlies(object speed)
    {
        var trail = Add<TrailRenderer>();
        trail.sceneObject.Add<EffectTrail>();
        trail.sceneObject.Broadcast("MC_SetSpeed", speed);
        Assert.That(trail.time, Is.EqualTo(4));
    }

    [Test]
    public void FlamesStandInGroupsAndDieDownBeforeTheyAreDone()
    {
        string[] nodes = ["FlameMain", "FlameMain_2", "FlameLeft", "FlameX"];
        Given("Model/Test/Engines.xml", $"""
            <Object> <SpriteRenderer /> {string.Concat(nodes.Select(n => $"<Object name='{n}' tag='ChildrenEffectNode-Flame' />"))} </Object>
            """);
        Given("Data/Define/EffectStyle.xml", """
            <EffectStyle>
              <Type type='Flame' mode='Always'> <Item name='*' model='Effect/Flame' /> <Item name='2' model='Effect/Flame' /> </Type>
            </EffectStyle>
            """);
        DefineEffectStyle.Init();
        var model = Model.CreateModel("Test/Engines", 1, "Vael", Color.clear, 0, 0, 0, null)!;
        var flames = new FlameCtrl();
        flames.AddEffect(model.transform, model);
        // Repeated on purpose: four nodes must still carry four flames, not eight.
        flames.AddEffect(model.transform, model);
        Assert.That(model.GetAllBelow<EffectPSFlame>(), Has.Count.EqualTo(4), "each engine has one flame");
        // The expected colour is the flameColor of side 1, 00ffff. Alpha is set to 1 on the copy
        // because it does not matter here.
        Assert.That(model.GetBelow<PSColor>()!.Get<ParticleSystem>()!.startColor.color with { a = 1 }, Is.EqualTo(new Color(0, 1, 1)));

        flames.Thrust(FlameCtrl.MAIN);
        Run(seconds: 0.5f);
        // Only the main engines burn, so the left group already counts as shut down.
        Assert.That((flames.IsShutdownComplete(FlameCtrl.LEFT), flames.IsShutdownComplete(FlameCtrl.MAIN)), Is.EqualTo((true, false)));
        model.StopAllEffect(true);
        // Stopping lets the flames die down first: they are not done at once, but are half a
        // second later.
        Assert.That(flames.IsShutdownComplete(FlameCtrl.ALL), Is.False);
        Run(seconds: 0.5f);
        Assert.That(flames.IsShutdownComplete(FlameCtrl.ALL), Is.True);
    }
}
