public class EffectManagerTest : VisualsTest
{
    [Test]
    public void AnEffectIsUsedAgainInItsBattleAndLostAfterIt()
    {
        var first = Burst();
        first.Stop();
        Assert.That((first.isFree, first.sceneObject.isActive), Is.EqualTo((true, false)));
        Assert.That(Burst(), Is.SameAs(first));

        EffectManager.Init();
        first.Free();
        Assert.That(first == null, Is.True, "it belonged to the battle before");

        var next = Burst();
        EffectManager.Clear();
        Assert.That(next.isFree, Is.True, "what is still to be seen waits for the next battle");
        EffectManager.Init();
        EffectManager.Clear();
        Assert.That(next == null, Is.True, "nobody needed it in this one");
    }

    [Test]
    public void AnEffectThatIsUsedAgainTakesSoundAndDurationFromItsNewStyle()
    {
        var red = EffectManager.CreateEffect("Burst", "Red", "Vael", Blue, Vector3.Zero)!;
        Assert.That((red.audioName, red.GetPlayDuration()), Is.EqualTo(("Cannon", 0.5f)));
        red.Free();
        var plain = Burst();
        Assert.That((plain, plain.audioName, plain.GetPlayDuration()), Is.EqualTo((red, "", 2f)));
    }

    [Test]
    public void FreeingTwiceOrWhatIsKeptChangesNothing()
    {
        var burst = Burst();
        burst.Free();
        burst.Free();
        Assert.That(Burst(), Is.SameAs(burst));
        Assert.That(Burst(), Is.Not.SameAs(burst));

        var charge = EffectManager.CreateEffect("Charge", "*", "Vael", Blue, Vector3.Zero)!;
        charge.Free();
        Assert.That((charge.isFree, log[^1].text), Is.EqualTo((false, log[^1].text)));
        Assert.That(log[^1].text, Does.Contain("a not recyclable effect call Free"));
    }

    [Test]
    public void AMarkOnAShipIsUsedAgainOnAnotherOneAsItWasDrawn()
    {
        var (first, next) = (Ship(), Ship());
        next.sortingOrderOffset = 100;
        var mark = Mark(first, 3);
        mark.Free();
        Assert.That((Mark(next, 0), mark.transform.localScale.X, mark.Get<SpriteRenderer>()!.order), Is.EqualTo((mark, 0.5f, 131)));

        static Effect Mark(Model ship, float scale) =>
            EffectManager.CreateAttachEffect("Burst", "*", ship, new SceneObject("Hole").transform, Color.clear, scale)!;
    }

    [TestCase("*", 0, 0.5f)]
    [TestCase("*", 4, 2)]
    [TestCase("Red", 4, 6)]
    public void TheSizeIsThatInTheWorldWhateverItFollows(string name, float scale, float expected)
    {
        var ship = Ship();
        var burst = EffectManager.CreateEffect("Burst", name, "Vael", Blue, scale, new Vector3(7, 0, 0), 90, 0, ship, ship.transform, null, false)!;
        Assert.That((burst.transform.worldScale.X, burst.transform.position), Is.EqualTo((expected, new Vector3(7, 0, 0))));
        Assert.That(burst.Get<SpriteRenderer>()!.color, Is.EqualTo(name == "Red" ? Red : Blue));
    }

    [TestCase(DisplayEffectLevel.High, 4, 4, 4, 4)]
    [TestCase(DisplayEffectLevel.Low, 2, 2, 1, 0)]
    [TestCase(DisplayEffectLevel.PowerSaving, 0, 0, 0, 0)]
    public void FewerHitsLampsAndHalosWhereLessIsWanted(DisplayEffectLevel level, int hits, int lights, int halos, int smoke)
    {
        var lamps = string.Concat(Enumerable.Repeat(Node("Light") + Node("Halo") + Node("MovePS"), 4));
        Given("Model/Test/Lamps.xml", $"<Object> <SpriteRenderer /> {lamps} </Object>");
        DisplayEffectDetailOption.Setup(level);
        var model = Model.CreateModel("Test/Lamps", 1, "Vael", Color.clear, 0, 0, 0, null)!;
        int Lit(string node) => model.FindPoints(node).Count(n => n.childCount > 0);
        Assert.That((Lit("Light"), Lit("Halo"), Lit("MovePS")), Is.EqualTo((lights, halos, smoke)));
        Assert.That(Enumerable.Range(0, 4).Count(_ => EffectManager.CreateHitEffect(false, "*", model, Vector3.Zero) != null), Is.EqualTo(hits));
    }

    [TestCase("Halo", "*")]
    [TestCase("Halo.Big", "Big")]
    [TestCase("Halo2_Big.Red", "Red")]
    [TestCase("Halo_Big", "Big")]
    [TestCase("HaloLeft", "*")]
    public void NodesNameTheirEffect(string node, string expected) => Assert.That(EffectManager.GetStyleFromChildName("Halo", node), Is.EqualTo(expected));

    [TestCase(2, 3, 0, 2, 2)]
    [TestCase(0, 3, 0, 3, 3)]
    [TestCase(0, 0, 0, 0.5f, 0.5f)]
    [TestCase(2, 0, 0.5f, 2, 0.5f)]
    public void TheTemplateKnowsItsDurationBest(float own, float style, float required, float duration, float action)
    {
        var effect = Add<EffectEmptyAlways>();
        effect.effectPlayDurationTime = own;
        effect.SetDuration(style, required);
        Assert.That((effect.effectPlayDurationTime, effect.actionRequireDuration), Is.EqualTo((duration, action)));
    }

    private static string Node(string name) => $"<Object name='{name}' tag='ChildrenEffectNode' />";

    private static Effect Burst() => EffectManager.CreateEffect("Burst", "*", "Vael", Blue, Vector3.Zero)!;
}
