public class SequenceTest : EngineTest
{
    private readonly List<string> _told = [];
    private float _light, _size;

    [Test]
    public void PartsPlayInTurnAndAlongside()
    {
        new Sequence()
            .Add(Tween.Value(0, 1, 0.5f, v => _light = v))
            .At(0, Tween.Value(5, 6, 1, v => _size = v))
            .Wait(0.5f)
            .Call(Say("bright"))
            .Add(Tween.Value(1, 0, 0.5f, v => _light = v).Then(Say("dark")))
            .Then(Say("end"));
        Assert.That((_light, _size), Is.EqualTo((0f, 5f)), "a later part does not show its start early");

        Run(seconds: 1.4f);
        Assert.That((_light, _size), Is.EqualTo((1f, 6f)));
        Assert.That(_told, Is.Empty);
        Run(seconds: 0.15f);
        Assert.That(_told, Is.EqualTo(new[] { "bright" }));
        Run(seconds: 0.5f);
        Assert.That(_light, Is.Zero);
        Assert.That(_told, Is.EqualTo(new[] { "bright", "dark", "end" }));
    }

    [Test]
    public void AKeptSequenceReplaysTheSameValues()
    {
        var flash = Add<SpriteRenderer>();
        flash.color = Color.white.WithAlpha(0.2f);
        var sequence = new Sequence().Add(Tween.Fade(flash, 1, 0.1f)).Wait(0.1f).Call(Say("off"));
        Run(seconds: 0.3f);
        Assert.That((sequence.isPlaying, flash.color.a), Is.EqualTo((false, 1f)));

        sequence.Rewind();
        Run(seconds: 0.3f);
        Assert.That(flash.color.a, Is.EqualTo(0.2f));

        sequence.Restart();
        Run(seconds: 0.15f);
        Assert.That(flash.color.a, Is.EqualTo(1f));
        Run(seconds: 0.1f);
        Assert.That(_told, Is.EqualTo(new[] { "off", "off" }));
    }

    [Test]
    public void TurnsRepeatAllPartsUntilOneOfTheirObjectsIsAskedToStop()
    {
        var place = new SceneObject().transform;
        new Sequence().Add(Tween.Move(place, Vector3.UnitX, 0.25f).From(Vector3.Zero)).Wait(0.25f).Call(Say("turn")).Loop().For(place);
        Run(seconds: 1.6f);
        Assert.That(_told, Has.Count.EqualTo(3));
        Assert.That(place.position.X, Is.InRange(0.1f, 0.9f));
        Tween.Stop(place);
        Run(seconds: 1);
        Assert.That(_told, Has.Count.EqualTo(3));
    }

    [Test]
    public void WhatNeverEndsEndsWithItsOwner()
    {
        var owner = new SceneObject();
        new Sequence().Wait(0.5f).Call(Say("turn")).Loop().For(owner);
        new Sequence().Add(Tween.Value(0, 1, 0.5f, static _ => { }).Loop(LoopMode.GoOn)).For(owner);
        Run(seconds: 0.8f);
        owner.Destroy();
        Run(seconds: 2);
        Assert.That(_told, Has.Count.EqualTo(1));

        var lost = new Sequence().Wait(0.5f).Call(Say("lost")).Loop();
        Run(seconds: 2);
        ExpectError("needs an owner");
        Assert.That((lost.isPlaying, _told.Count), Is.EqualTo((false, 1)));
    }

    private Action Say(string what) => () => _told.Add(what);
}
