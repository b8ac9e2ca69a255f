public class TweenTest : EngineTest
{
    private readonly List<string> _told = [];
    private float _value;

    [Test]
    public void AValueIsSetAtOnceAndEndsExactly()
    {
        var last = -1f;
        Tween.Value(0.1f, 0.7f, 0.5f, v => _value = v).Delay(0.1f).Then(() => last = _value);
        Assert.That(_value, Is.EqualTo(0.1f));
        Run(seconds: 0.35f);
        // Halfway in time, three quarters of the way: quick at first, slow at the end.
        Assert.That(_value, Is.EqualTo(0.55f).Within(0.001f));
        Run(seconds: 0.25f);
        Assert.That((_value, last), Is.EqualTo((0.7f, 0.7f)));
    }

    [Test]
    public void WhatBeginsInALongFrameIsSeenToBegin()
    {
        Tween.Value(0, 1, 0.25f, v => _value = v).Ease(Ease.Linear).Unscaled();
        GameLoop.Step(2);
        Assert.That(_value, Is.InRange(0.05f, 0.2f));
        Run(seconds: 0.25f);
        Assert.That(_value, Is.EqualTo(1));
    }

    [TestCase(LoopMode.Restart, 2, 0.25f, 2f)]
    [TestCase(LoopMode.ThereAndBack, 2, 1.75f, 0f)]
    [TestCase(LoopMode.ThereAndBack, Tween.Endless, 1.75f, 2f)]
    [TestCase(LoopMode.GoOn, 2, 2.25f, 4f)]
    public void Loops(LoopMode mode, int turns, float afterTurnAndEighth, float atTheEnd)
    {
        Tween.Value(0, 2, 1, v => _value = v).Ease(Ease.Linear).Loop(mode, turns).For(this);
        Run(seconds: 1.125f);
        Assert.That(_value, Is.EqualTo(afterTurnAndEighth).Within(0.02f));
        Run(seconds: turns == Tween.Endless ? 101.875f : 1);
        Assert.That(_value, Is.EqualTo(atTheEnd).Within(0.02f));
    }

    [Test]
    public void StoppedTweensTellOnlyThatTheyEnded()
    {
        Tween.After(1, Say("done")).For(this).OnEnd(Say("end"));
        Tween.After(1, Say("done 7")).For(7).OnEnd(Say("end 7"));
        Tween.Value(0, 1, 1, v => _value = v).For("other").For(7);
        Run(seconds: 0.5f);
        var before = _value;
        Tween.Stop(this);
        Tween.Stop(7);
        Assert.That((Tween.IsPlaying(this), Tween.IsPlaying("other")), Is.EqualTo((false, false)));
        Run(seconds: 1);
        Assert.That(_value, Is.EqualTo(before));
        Assert.That(_told, Is.EqualTo(new[] { "end", "end 7" }));
    }

    [Test]
    public void TheEndIsToldBeforeWhatFollows()
    {
        Tween.After(0, Say("done")).OnEnd(Say("end"));
        RunFrames(1);
        Assert.That(_told, Is.EqualTo(new[] { "end", "done" }));
    }

    [Test]
    public void OnlyUnscaledTweensRunWhileTheGameStandsStill()
    {
        EngineTime.timeScale = 0;
        Tween.After(0.5f, Say("scaled"));
        Tween.After(0.5f, Say("unscaled")).Unscaled();
        Run(seconds: 1);
        Assert.That(_told, Is.EqualTo(new[] { "unscaled" }));
    }

    [Test]
    public void ATweenGoesOnWhileItsObjectIsInactiveAndEndsQuietlyWithIt()
    {
        var ship = new SceneObject("Ship");
        Tween.MoveLocalY(ship.transform, 10, 1).Then(Say("arrived"));
        Tween.After(2, Say("called")).For(ship);
        ship.isActive = false;
        Run(seconds: 0.5f);
        Assert.That(ship.transform.localPosition.Y, Is.EqualTo(7.5f).Within(0.01f));
        ship.Destroy();
        Run(seconds: 2);
        Assert.That(_told, Is.Empty);
    }

    [Test]
    public void ANewTweenReplacesTheOneThatChangesTheSame()
    {
        var picture = Add<SpriteRenderer>();
        Tween.Fade(picture, 0.5f, 1).From(0).Then(Say("shown"));
        Tween.MoveY(picture.transform, 5, 1).Then(Say("moved"));
        Tween.Fade(picture, 0, 0.2f).Delay(0.3f).Then(Say("hidden"));
        Run(seconds: 0.25f);
        Assert.That(picture.color.a, Is.GreaterThan(0.2f), "the second one waits");
        Run(seconds: 1);
        Assert.That(picture.color.a, Is.Zero);
        Assert.That(_told, Is.EqualTo(new[] { "hidden", "moved" }));
    }

    [Test]
    public void CallbacksMayStopAndBeginTweensOfTheirOwner()
    {
        Tween.After(0.1f, () =>
        {
            Tween.Stop(this);
            Tween.After(0.1f, Say("second")).For(this);
        }).For(this);
        Tween.After(0.1f, Say("stopped")).For(this);
        Run(seconds: 0.3f);
        Assert.That(_told, Is.EqualTo(new[] { "second" }));
    }

    [Test]
    public void AFaultEndsOnlyItsOwnTween()
    {
        Tween.Value(0, 1, 1, v => _value = v > 0 ? throw new InvalidOperationException("no sound") : v);
        Tween.After(0.5f, () => throw new InvalidOperationException("no light"));
        Tween.After(0.6f, Say("next"));
        Run(seconds: 1);
        ExpectError("no sound");
        ExpectError("no light");
        Assert.That(_told, Is.EqualTo(new[] { "next" }));
    }

    [Test]
    public void MovesCanBeRelativeAndShakesEndWhereTheyBegan()
    {
        var place = new SceneObject().transform;
        place.localPosition = new Vector3(3, 4, 5);
        Tween.MoveY(place, 20, 0.2f).Relative().Loop(LoopMode.ThereAndBack, 3);
        var farthest = 0f;
        Tween.Shake(place, 2, 1).OnStep(() => farthest = MathF.Max(farthest, MathF.Abs(place.localPosition.X - 3)));
        Run(seconds: 1.1f);
        Assert.That(place.localPosition.Near(new Vector3(3, 24, 5)), $"{place.localPosition}");
        Assert.That(farthest, Is.InRange(0.5f, 2));
    }

    [Test]
    public void AnAnimationInATemplateRunsWhileItsObjectIsActive()
    {
        var template = new SceneObject("Glow") { isActive = false };
        template.Add<SpriteRenderer>();
        var settings = template.Add<TweenAnimation>();
        settings.from = 0.5f;
        settings.to = 1;
        settings.ease = Ease.Linear;

        var glow = template.Copy();
        var picture = glow.Get<SpriteRenderer>()!;
        glow.isActive = true;
        Assert.That(picture.color.a, Is.EqualTo(0.5f));
        Run(seconds: 1.5f);
        Assert.That(picture.color.a, Is.EqualTo(0.75f).Within(0.01f));
        glow.Get<TweenAnimation>()!.Pause();
        Run(seconds: 0.25f);
        Assert.That(picture.color.a, Is.EqualTo(0.75f).Within(0.01f));
        glow.Get<TweenAnimation>()!.Restart();
        Assert.That(picture.color.a, Is.EqualTo(0.5f));
        glow.isActive = false;
        Assert.That(Tween.IsPlaying(picture), Is.False);
    }

    [Test]
    public void ThousandsOfTweensAllocateNothing()
    {
        var ships = Enumerable.Range(0, 10_000).Select(_ => new SceneObject().transform).ToArray();
        foreach (var ship in ships)
            Tween.MoveLocal(ship, new Vector3(1, 2, 0), 1).Loop(LoopMode.ThereAndBack);
        RunFrames(3);
        var before = GC.GetAllocatedBytesForCurrentThread();
        RunFrames(10);
        Assert.That(GC.GetAllocatedBytesForCurrentThread() - before, Is.LessThan(10_000));
    }

    private Action Say(string what) => () => _told.Add(what);
}
