/// <summary>Effects that change the pictures of a ship have to give them back.</summary>
public class ModelLookTest : VisualsTest
{
    private Model _ship = null!;
    private SpriteRenderer _hull = null!;

    [SetUp]
    public void BeginShip()
    {
        _ship = Ship();
        _hull = (SpriteRenderer)_ship.mainRenderer!;
    }

    [Test]
    public void AHugeShipGrowsOutOfLight()
    {
        var effect = Make<EffectModelAppearUltimate_Huge>(e => e.materialEffect = new Material("Ship/Appear"));
        effect.effectPlayDurationTime = 2;
        effect.Play("Appear");
        Run(seconds: 0.95f);
        var light = _hull.sharedMaterial!;
        Assert.That(light.GetFloat("_HologramFade"), Is.EqualTo(1).Within(0.01f));
        Assert.That(light.GetFloat("_HalftoneFade"), Is.EqualTo(25).Within(0.5f));
        Run(seconds: 0.5f);
        Assert.That(light.GetFloat("_HologramFade"), Is.InRange(0.1f, 0.9f));

        effect.Play("Disappear");
        Assert.That((light.GetFloat("_HologramFade"), light.GetFloat("_HalftoneFade")), Is.EqualTo((0f, 25f)), "cut short, it begins as it would");
        Run(seconds: 2.1f);
        Assert.That((_hull.enabled, _hull.sharedMaterial == null, effect.sceneObject.isActive), Is.EqualTo((false, true, false)));
        effect.Play();
        Assert.That(_hull.enabled, Is.True);
    }

    [Test]
    public void AChangeOfMaterialEndsInRealTimeAndAStopEndsItForGood()
    {
        var effect = Make<EffectModelSpriteMaterialChange>(e => e.materialEffect = new Material("Grey"));
        effect.Play();
        Assert.That(_hull.sharedMaterial == null, Is.True, "no duration, nothing to see");

        effect.effectPlayDurationTime = 1;
        effect.Play();
        effect.Play();
        ExpectError("already in playing");
        Run(seconds: 0.7f);
        effect.Stop();
        effect.Play();
        EngineTime.timeScale = 0;
        Run(seconds: 0.7f);
        Assert.That(_hull.sharedMaterial != null, Is.True, "the end of the play before must not end this one");
        Run(seconds: 0.4f);
        Assert.That(_hull.sharedMaterial == null, Is.True);
    }

    [TestCase("DamagePercent:0.50", 0.55f)]
    [TestCase("DamagePercent:1.70", 0.8f)]
    [TestCase("DamagePercent:-1", 0.3f)]
    [TestCase("DamageReset", 0)]
    public void BurnsFollowTheDamage(string key, float expected)
    {
        var damage = Damage();
        damage.Play("DamagePercent:1");
        Run(seconds: 1);
        damage.Play(key);
        Run(seconds: 1);
        Assert.That(Burns(), Is.EqualTo(expected).Within(0.001f));
    }

    [Test]
    public void AWreckThatIsUsedAgainIsAWholeShip()
    {
        var damage = Damage();
        damage.Play("WreckageShow:1");
        Run(seconds: 0.5f);
        Assert.That((_hull.sortingLayer, _hull.sharedMaterial == null), Is.EqualTo((Const.SortingLayerId_UnitWreckage, false)));
        Assert.That(_ship.effectTempNode!.childCount, Is.InRange(4, 5), "the damage, and three or four fires");
        damage.Play("WreckageBurnOut:12");
        Run(seconds: 1);

        _ship.Free();
        Run(seconds: 20);
        Assert.That((_hull.sortingLayer, _hull.sharedMaterial == null, Burns()), Is.EqualTo((0, true, 0f)));
        Assert.That(_ship.effectTempNode.childCount, Is.EqualTo(1));

        damage.Play("DamagePercent:1");
        Run(seconds: 1);
        Assert.That(Overlay().enabled, Is.True);
        Assert.That(Burns(), Is.EqualTo(0.8f).Within(0.001f));
    }

    [Test]
    public void AFortressStaysAWreck()
    {
        var damage = Damage();
        damage.Play("WreckageShow:1");
        damage.Play("WreckageKeep");
        _ship.Free();
        Run(seconds: 10);
        Assert.That((_hull.sortingLayer, _hull.sharedMaterial == null), Is.EqualTo((Const.SortingLayerId_UnitWreckage, false)));
        Assert.That(_ship.effectTempNode!.childCount, Is.EqualTo(1), "its fires are out");
    }

    private SpriteRenderer Overlay() => _ship.transform.Find("HullDamageOverlay")!.Get<SpriteRenderer>()!;

    private float Burns() => Overlay().sharedMaterial!.GetFloat("_FullAlphaDissolveFade");

    private EffectModelHullDamageUltimate Damage() => Make<EffectModelHullDamageUltimate>(e =>
    {
        e.materialDamageOverlay = new Material("Ship/Damage");
        e.materialWreckage = new Material("Ship/Wreck");
        e.textureNoiseList = [Texture.white];
        e.burnEffectNames = ["Fire"];
        e.changeToUnitWreckageSortLayer = true;
    });

    private T Make<T>(Action<T> set) where T : Effect, new()
    {
        var effect = new SceneObject("Look", _ship.effectTempNode).Add<T>();
        set(effect);
        effect.Init(Color.white, _ship);
        return effect;
    }
}
