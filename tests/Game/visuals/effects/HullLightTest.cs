/// <summary>What lies on a ship while a card lasts, and how large ships unfold.</summary>
public class HullLightTest : TableTest
{
    private Model _ship = null!, _gun = null!;

    [SetUp]
    public void BeginShip()
    {
        Assert.That(InfoStyle.Init() && InfoFaction.Init() && DefineEffectStyle.Init() && InfoModel.Init(), Is.True);
        DisplayEffectDetailOption.Setup(DisplayEffectLevel.High);
        EffectManager.Init();
        _ship = Make("MainFrame/Maul");
        _gun = Make("Weapon/TwinCannon");
        _gun.transform.SetParent(_ship.transform);
        _ship.AddChildModel(_gun);

        static Model Make(string name) => Model.CreateModel(name, InfoFaction.FactionId_Player, "Vael", Color.clear, 0, Const.SortingLayerId_Unit, 100, null)!;
    }

    [TestCase("LookAttack", true)]
    [TestCase("LookHarm", true)]
    [TestCase("Asleep", true)]
    [TestCase("LookPoints", false)]
    [TestCase("InControl", false)]
    public void ItStaysAsLongAsItsCause(string look, bool lasts)
    {
        var light = _ship.UseEffect(look)!.Get<HullLight>()!;
        Run(seconds: 3);
        Assert.That(light.enabled, Is.EqualTo(lasts));
        _ship.UseEffectStop(look);
        Run(seconds: 2);
        Assert.That(light.enabled, Is.False);

        _ship.UseEffect(look);
        _ship.Init();
        Assert.That(light.enabled, Is.False, "a ship that is used again begins without it");
    }

    [TestCase(false)]
    [TestCase(true)]
    public void AShipThatUnfoldsIsAsItWasDrawnWhateverComesBetween(bool isCutShort)
    {
        var size = _gun.transform.localScale;
        var plates = _ship.UseEffect("ZhanKai", EffectUnfold.Folded)!.Get<FoldedHull>()!;
        Run(seconds: 2);
        var hull = (SpriteRenderer)_ship.mainRenderer!;
        Assert.That((plates.enabled, hull.opacity, _gun.transform.localScale.X < size.X / 2), Is.EqualTo((true, 0f, true)));
        var pictured = Vector3.Zero;
        ((EffectUnfold)_ship.effectPlays["ZhanKai"]).WithGunsOut(() => pictured = _gun.transform.localScale);
        Assert.That((pictured, _gun.transform.localScale.X < size.X / 2), Is.EqualTo((size, true)));
        _ship.UseEffect("ZhanKai");
        Run(seconds: 0.5f);
        if (isCutShort)
            _ship.Free();
        else
            Run(seconds: 1);
        Assert.That((plates.enabled, hull.opacity, _gun.transform.localScale), Is.EqualTo((false, 1f, size)));
    }

    /// <summary>Whoever comes to battle and sleeps there stays dark.</summary>
    [TestCase(true)]
    [TestCase(false)]
    public void LampsAreAsTheyWereWhenAShipHasUnfolded(bool areOn)
    {
        _ship.EnableEffect(areOn);
        _ship.UseEffect("ZhanKai", EffectUnfold.Folded);
        var lamps = _ship.modelEffects.Select(lamp => lamp.sceneObject.isActive);
        Assert.That(lamps, Is.Not.Empty.And.All.False);
        _ship.UseEffect("ZhanKai");
        Run(seconds: 3);
        Assert.That(lamps, Is.All.EqualTo(areOn));
    }
}
