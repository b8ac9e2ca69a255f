public class TemplateColorTest : EngineTest
{
    [TestCase("Vael", 1, "b")]
    [TestCase("Vael", 2, "x")]
    [TestCase("Ember", 1, "y")]
    public void EachStyleHasItsPictures(string style, int side, string expected)
    {
        var shown = Add<SpriteRenderer>();
        var variants = shown.sceneObject.Add<ColorSpriteArray>();
        variants.defaultSprites = Named("xy");
        variants.styleSprites = [new StyleSprites { style = "Vael", sprites = Named("ab") }];
        variants.Set(style, side);
        Assert.That((shown.sprite!.name, shown.enabled), Is.EqualTo((expected, true)));

        static Sprite[] Named(string names) => [.. names.Select(n => new Sprite { name = $"{n}" })];
    }

    [Test]
    public void ParticlesAndTrailsKeepTheirAlphas()
    {
        var ps = Add<ParticleSystem>();
        ps.startColor = new ParticleColor(new Color(1, 1, 1, 0.2f), new Color(1, 1, 1, 0.8f));
        ps.sceneObject.Add<PSColor>().SetColor(new Color(1, 0, 0));
        Assert.That((ps.startColor.color, ps.startColor.otherColor), Is.EqualTo((new Color(1, 0, 0, 0.2f), new Color(1, 0, 0, 0.8f))));

        var trail = Add<TrailRenderer>();
        trail.enabled = false;
        trail.sceneObject.Add<TrailColor>().SetColor(new Color(1, 0, 0));
        Assert.That((trail.enabled, trail.startColor, trail.endColor.a), Is.EqualTo((true, new Color(1, 0.3f, 0.3f), 0f)));
    }

    [Test]
    public void AGlowStaysRoundOnAStretchedShip()
    {
        var ship = new SceneObject("Ship");
        var glow = new SceneObject("Glow", ship.transform).Add<GlowSizeKeep>();
        ship.transform.localScale = new Vector3(2, 1, 1);
        RunFrames(2);
        Assert.That(glow.transform.worldScale, Is.EqualTo(new Vector3(2, 2, 1)));
    }
}
