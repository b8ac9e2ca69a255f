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
        Assert.That((_hull.opacity, _hull.sharedMaterial == null, effect.sceneObject.isActive), Is.EqualTo((0f, true, false)));
        effect.Play();
        Assert.That(_hull.opacity, Is.EqualTo(1));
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

    /// <summary>Each takes off only what it has put on, in whatever order they end.</summary>
    [Test]
    public void WhatComesAtOnceLeavesTheShipAsItWasDrawn()
    {
        var paint = new Material("Grey");
        _hull.sharedMaterial = paint;
        var lamp = new SceneObject("Lamp", _ship.transform).Add<SpriteRenderer>();
        lamp.enabled = false;
        _ship.modelRenderers.Add(lamp);
        var frost = Make<EffectModelSpriteMaterialChange>(e => e.materialEffect = new Material("Grey"));
        frost.effectPlayDurationTime = 3;
        var appear = Make<EffectModelAppearUltimate_Huge>(e => e.materialEffect = new Material("Ship/Appear"));
        appear.effectPlayDurationTime = 2;

        appear.Play("Appear");
        Run(seconds: 1);
        var light = _hull.sharedMaterial;
        frost.Play();
        var damage = Damage();
        damage.Play("WreckageShow:1");
        Assert.That((_hull.sharedMaterial, Overlay().opacity < 0.2f), Is.EqualTo((light, true)), "the light lies over all");
        Run(seconds: 1.1f);
        var frozen = _hull.sharedMaterial;
        Run(seconds: 2);
        Assert.That((frozen == light, frozen == paint, _hull.sharedMaterial == frozen), Is.EqualTo((false, false, false)), "frost, then the wreck");
        damage.Stop();
        Assert.That((_hull.sharedMaterial, _hull.opacity, Overlay().opacity, lamp.enabled), Is.EqualTo((paint, 1f, 1f, false)));
    }

    /// <summary>The manager takes such an effect back when it stops.</summary>
    [Test]
    public void AFrozenShipThaws()
    {
        var frost = Make<EffectModelSpriteMaterialChange>(e => e.materialEffect = new Material("Grey"));
        frost.effectPlayMode = EffectPlayMode.OneOffLoop;
        frost.recyclable = true;
        frost.effectPlayDurationTime = 5;
        frost.Play();
        Assert.That(_hull.sharedMaterial != null);
        frost.Stop();
        Assert.That(_hull.sharedMaterial == null);
    }

    [Test]
    public void TheSignOfAChangingShipIsAsLargeAsTheShip()
    {
        Given("Model/Test/Sign.xml", "<Object> <EffectTransition /> <ParticleSystem /> <SpriteRenderer /> <Animator /> </Object>");
        Given("Data/Define/EffectStyle.xml", "<EffectStyle> <Type type='Change' mode='PlayLoop'> <Item name='*' model='Test/Sign' /> </Type> </EffectStyle>");
        Assert.That(DefineEffectStyle.Init());
        var ship = Ship("<Model> <EffectList> <Effect name='Change' effectType='Change' effectName='*' /> </EffectList> </Model>");
        var sign = ship.effectPlays["Change"].transform;
        Assert.That((sign.worldScale.X, sign.position.Y), Is.EqualTo((ship.boundRadius2 * 1.1f, ship.boundRadius2 * 1.25f)).Within(0.01f));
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
