public class CopyTest : EngineTest
{
    private class Turret : EngineComponent
    {
        public int shots = 1;
        public Turret? partner;
        public List<SceneObject> barrels = [];
        public Barrel barrel = new();
        public Action? onShot;
        public float range { get; set; } = 5;
        [Kept] private int _secret;
        private int _heat;

        public int secret { get => _secret; set => _secret = value; }
        public int Heat() => ++_heat;
        public bool wasReadyInAwake;

        public override void Awake() => wasReadyInAwake = shots == 9 && partner != null;
    }

    [Record]
    private class Barrel
    {
        public SceneObject? muzzle;
    }

    [Test]
    public void ACopyOfAFadingShipFadesByItself()
    {
        var ship = Add<SpriteRenderer>();
        ship.material.SetFloat("_Fade", 0.5f);
        var twin = ship.sceneObject.Copy().Get<SpriteRenderer>()!;
        ship.material.SetFloat("_Fade", 1);
        Assert.That(twin.sharedMaterial!.GetFloat("_Fade"), Is.EqualTo(0.5f));
        Assert.That(twin.material, Is.SameAs(twin.sharedMaterial));
    }

    // The reflective way serves the first copies, the compiled one all others: both must say the same.
    [Test]
    public void CopiesKeepSettingsAndPointIntoThemselves([Values(1, 10)] int copies)
    {
        var ship = new SceneObject("ship") { tag = "Unit", layer = 9 };
        var muzzle = new SceneObject("muzzle", ship.transform);
        muzzle.transform.localPosition = new Vector3(1, 2, 3);
        var outside = new SceneObject("outside");
        var left = ship.Add<Turret>();
        var right = muzzle.Add<Turret>();
        left.shots = 9;
        left.range = 7;
        left.secret = 3;
        left.partner = right;
        right.partner = left;
        left.barrels = [muzzle, outside];
        left.barrel.muzzle = muzzle;
        left.onShot = () => { };
        left.Heat();

        SceneObject copy = ship;
        for (var i = 0; i < copies; i++)
            copy = ship.Copy();

        var twin = copy.Get<Turret>()!;
        var twinMuzzle = copy.transform.Child(0).sceneObject;
        Assert.That((copy.name, copy.tag, copy.layer), Is.EqualTo(("ship", "Unit", 9)));
        Assert.That((twin.shots, twin.range, twin.secret, twin.Heat(), twin.onShot), Is.EqualTo((9, 7f, 3, 1, (Action?)null)));
        Assert.That(twin.partner, Is.SameAs(twinMuzzle.Get<Turret>()));
        Assert.That(twin.partner!.partner, Is.SameAs(twin));
        Assert.That(twin.barrels, Is.EqualTo(new[] { twinMuzzle, outside }));
        Assert.That(twin.barrel.muzzle, Is.SameAs(twinMuzzle));
        Assert.That(left.barrel.muzzle, Is.SameAs(muzzle));
        Assert.That(twinMuzzle.transform.localPosition, Is.EqualTo(new Vector3(1, 2, 3)));
        Assert.That(twin.wasReadyInAwake, Is.True);
    }
}
