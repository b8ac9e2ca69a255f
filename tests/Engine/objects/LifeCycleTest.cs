public class LifeCycleTest : EngineTest
{
    [SetUp]
    public void Forget() => Recorder.calls.Clear();

    [Test]
    public void HooksRunInsideTheCallsThatCauseThem()
    {
        var ship = Add<Recorder>("a");
        Assert.That(Recorder.Take(), Is.EqualTo("a.awake a.enable"));
        RunFrames();
        Assert.That(Recorder.Take(), Is.EqualTo("a.start a.update a.late"));
        ship.sceneObject.isActive = false;
        Assert.That(Recorder.Take(), Is.EqualTo("a.disable"));
        RunFrames();
        ship.sceneObject.isActive = true;
        RunFrames();
        Assert.That(Recorder.Take(), Is.EqualTo("a.enable a.update a.late"));
        ship.enabled = false;
        RunFrames();
        ship.sceneObject.Destroy();
        Assert.That(Recorder.Take(), Is.EqualTo("a.disable"));
        RunFrames();
        Assert.That(Recorder.Take(), Is.EqualTo("a.destroy"));
    }

    [Test]
    public void ATreeWakesParentsFirstAndSeesWhatIsAboutToWake()
    {
        var fleet = new SceneObject("fleet") { isActive = false };
        var seen = -1;
        fleet.Add<Recorder>().onHook = hook => seen = hook == "awake" ? fleet.GetAllBelow<Recorder>().Count : seen;
        new SceneObject("ship", fleet.transform).Add<Recorder>();
        new SceneObject("wreck", fleet.transform) { isActive = false }.Add<Recorder>();
        Assert.That(Recorder.Take(), Is.Empty);
        fleet.isActive = true;
        Assert.That(Recorder.Take(), Is.EqualTo("fleet.awake fleet.enable ship.awake ship.enable"));
        Assert.That(seen, Is.EqualTo(2));
    }

    [TestCase("awake", "a.awake")]
    [TestCase("enable", "a.awake a.enable a.disable")]
    [TestCase("start", "a.awake a.enable a.start a.disable")]
    [TestCase("update", "a.awake a.enable a.start a.update a.disable")]
    public void AnObjectMaySwitchItselfOffInAnyHook(string when, string expected)
    {
        var sleeper = new SceneObject("a") { isActive = false };
        sleeper.Add<Recorder>().onHook = hook => sleeper.isActive &= hook != when;
        sleeper.isActive = true;
        RunFrames(2);
        Assert.That(Recorder.Take(), Is.EqualTo(expected));
    }

    [Test]
    public void DestroyedMeansAbsentAtOnceButCleanUpStillSeesIt()
    {
        var parent = new SceneObject("parent");
        var child = new SceneObject("child", parent.transform).Add<Recorder>();
        var present = false;
        child.onHook = hook => present = hook != "destroy" ? present : child != null && child.transform.parent != null;
        parent.Destroy();
        Assert.That(child == null, Is.True);
        Assert.That(child!.Live(), Is.Null);
        Assert.That(SceneObject.Find("child"), Is.Null);
        Assert.That(parent.transform.childCount, Is.EqualTo(1));
        RunFrames();
        Assert.That(Recorder.Take(), Is.EqualTo("child.awake child.enable child.disable child.destroy"));
        Assert.That(present, Is.True);
        parent.Destroy();
        parent.DestroyImmediate();
    }

    [Test]
    public void WhatCleanUpHooksDoWithTheTreeGoesWithIt()
    {
        var pool = new SceneObject("pool").transform;
        var ship = new SceneObject("ship");
        var engine = new SceneObject("engine", ship.transform).Add<Recorder>();
        var trail = new SceneObject("trail", ship.transform).Add<Recorder>();
        engine.onHook = hook =>
        {
            if (hook != "destroy")
                return;
            new SceneObject("smoke", engine.transform).Add<Recorder>();
            trail.transform.SetParent(pool);
            ship.DestroyImmediate();
        };
        Recorder.Take();
        ship.DestroyImmediate();
        ship.Add<Recorder>();
        RunFrames(2);
        Assert.That(Recorder.Take(), Is.EqualTo(
            "engine.disable engine.destroy smoke.awake smoke.enable trail.disable trail.destroy smoke.disable smoke.destroy"));
        Assert.That(pool.childCount, Is.Zero);
    }

    [Test]
    public void WhatIsTakenOutOfADestroyedObjectGoesAllTheSame()
    {
        var ship = new SceneObject("ship");
        var turret = new SceneObject("turret", ship.transform).Add<Recorder>();
        ship.Destroy();
        ship.transform.DetachChildren();
        Assert.That(ship.transform.childCount, Is.Zero);
        RunFrames();
        Assert.That(Recorder.Take(), Does.EndWith("turret.disable turret.destroy"));
        Assert.That(Scenes.current.rootObjects, Is.Empty);
        Assert.That(turret == null);
    }

    [Test]
    public void AFaultInOneHookStopsNobodyElse()
    {
        Add<Recorder>("a").onHook = hook => { if (hook == "update") throw new InvalidOperationException("broken ship"); };
        Add<Recorder>("b");
        RunFrames();
        ExpectError("broken ship");
        Assert.That(Recorder.Take(), Does.EndWith("a.update b.update a.late b.late"));
    }

    [Test]
    public void WhoJoinsDuringAPassStartsBeforeItsFirstFrameHook()
    {
        var first = true;
        Add<Recorder>("a").onHook = hook =>
        {
            if (hook == "update" && first)
            {
                first = false;
                Add<Recorder>("b");
            }
        };
        RunFrames(2);
        Assert.That(Recorder.Take(), Is.EqualTo(
            "a.awake a.enable a.start a.update b.awake b.enable b.start a.late b.late a.update b.update a.late b.late"));
    }

    [UpdateOrder(-10)]
    private class Early : Recorder;

    [Test]
    public void LowerOrderRunsFirst()
    {
        Add<Recorder>("ship");
        RunFrames();
        Add<Early>("camera");
        Recorder.Take();
        RunFrames();
        Assert.That(Recorder.Take(), Is.EqualTo("camera.start camera.update ship.update camera.late ship.late"));
    }
}
