/// <summary>Light around ships, and light that spreads from what shines.</summary>
public class GlowPictureTest : PictureTest
{
    private static readonly string _folder = Path.GetFullPath(Path.Combine(TestContext.CurrentContext.TestDirectory, "../../../visuals/glow/pictures"));

    protected override (int width, int height) size => (320, 200);

    [SetUp]
    public void BeginShips()
    {
        Assert.That(InfoStyle.Init() && InfoFaction.Init() && DefineEffectStyle.Init() && InfoModel.Init(), Is.True);
        EffectManager.Init();
        camera.orthographicSize = 10;
    }

    /// <summary>An outline on the left, a soft light on the right; the neighbour behind throws neither.</summary>
    [Test]
    public void ShipsStandInTheirLight()
    {
        Ship(-3, 0);
        Light(Ship(-8, 0, angle: 30), RTEffectType.Outterline, new Color(1, 0.8f, 0.3f));
        var ship = Ship(7, 0, angle: -30);
        var light = Light(ship, RTEffectType.Glow, new Color(0.3f, 0.7f, 1));
        Assert.That(RTEffectRenderer.FindOrCreate(ship, RTEffectType.Glow), Is.SameAs(light));
        Expect("ships");
    }

    [Test]
    public void AShipWithoutAFormHasNoLight() =>
        Assert.That(RTEffectRenderer.FindOrCreate(Add<SimpleUnit>(), RTEffectType.Glow) == null, Is.True);

    [Test]
    public void AShipOfPartsHasTheLightOfItsHull()
    {
        var ship = Add<PrefabUnit>();
        Ship(0, 0).transform.SetParent(ship.transform);
        Assert.That(RTEffectRenderer.FindOrCreate(ship, RTEffectType.Glow) != null, Is.True);
    }

    [Test]
    public void AHiddenShipGetsItsLightOnceItIsSeen()
    {
        var ship = Ship(0, 0);
        var pictures = ship.sceneObject.GetAllBelow<SpriteRenderer>();
        pictures.ForEach(picture => picture.enabled = false);
        Assert.That(RTEffectRenderer.FindOrCreate(ship, RTEffectType.Glow) == null, Is.True);
        pictures.ForEach(picture => picture.enabled = true);
        Assert.That(RTEffectRenderer.FindOrCreate(ship, RTEffectType.Glow) != null, Is.True);
    }

    /// <summary>Of two equal lamps the marked one shines, of two equal shields the chosen one.</summary>
    [Test]
    public void OnlyWhatIsMarkedShines()
    {
        EffectPostProcessing.enableEffectPPOnly = true;
        var shields = camera.sceneObject.Add<ShieldPostprocessTargeted>();
        camera.sceneObject.Add<EffectPostProcessing>();
        Lamp(-4, 5, shines: true);
        Lamp(4, 5, shines: false);
        shields.AddShield(Shield(-8));
        Shield(8);
        Expect("lamps");
    }

    [TestCase(true, true)]
    [TestCase(false, false)]
    public void OptionsSwitchTheLightOff(bool on, bool isLit)
    {
        EffectPostProcessing.enableEffectPPOnly = on;
        camera.sceneObject.Add<EffectPostProcessing>();
        Lamp(0, 0, shines: false).postProcess = true;
        GameLoop.Step(0);
        Assert.That(PixelAt(160, 120).r > camera.background.r + 0.02f, Is.EqualTo(isLit));
    }

    private static Effect Lamp(float x, float y, bool shines)
    {
        var lamp = Show(new Sprite(Texture.white, 0.6f), x, y, new Color(1, 0.7f, 0.3f));
        lamp.sceneObject.isActive = false;
        var effect = lamp.sceneObject.Add<EffectEmptyAlways>();
        effect.postProcess = shines;
        lamp.sceneObject.isActive = true;
        return effect;
    }

    private static ShieldGlow Shield(float x)
    {
        var shield = Add<ShieldGlow>();
        shield.radius = 5;
        shield.transform.position = new Vector3(x, -3, 0);
        shield.Switch(true, isAnimated: false);
        return shield;
    }

    private static RTEffectRenderer Light(Unit ship, RTEffectType type, Color color)
    {
        var light = RTEffectRenderer.FindOrCreate(ship, type)!;
        light.color = color;
        return light;
    }

    private static Unit Ship(float x, float y, float angle = 0)
    {
        var model = Model.CreateModel("SimpleUnit/Pike", InfoFaction.FactionId_Player, "Vael", Color.clear, 0, Const.SortingLayerId_Unit, 100, null)!;
        model.transform.position = new Vector3(x, y, 0);
        model.transform.angle = angle;
        return model.sceneObject.Add<SimpleUnit>();
    }

    private static void Expect(string name)
    {
        GameLoop.Step(0);
        PictureCheck.Compare(screen.Read(), Path.Combine(_folder, $"{name}.png"));
    }
}
