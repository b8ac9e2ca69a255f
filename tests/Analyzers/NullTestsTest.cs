public class NullTestsTest
{
    [TestCase("ship?.Fire()", "VF001", "Live()?.")]
    [TestCase("_ = ship ?? other", "VF001", "Live() ??")]
    [TestCase("ship ??= other", "VF001", "== null")]
    [TestCase("_ = ship is null", "VF001", "== null")]
    [TestCase("_ = ship is not null and { shots: 0 }", "VF001", "== null")]
    [TestCase("_ = ship is { } found", "VF001", "!= null")]
    [TestCase("_ = ship is Ship found", "VF001", "!= null")]
    [TestCase("_ = this is { ship: null }", "VF001", "== null")]
    [TestCase("_ = ship switch { null => 1, _ => 2 }", "VF001", "== null")]
    [TestCase("_ = target == null", "VF002", "Live()")]
    [TestCase("_ = null != target", "VF002", "Live()")]
    [TestCase("target?.Hit()", "VF002", "Live()")]
    [TestCase("var found = ship.Live(); found = other; found?.Fire()", "VF001", "Live()")]
    public void ATestThatMissesDestroyedObjectsIsAnError(string statement, string rule, string instead)
    {
        var errors = Found(statement);
        Assert.That(errors, Is.Not.Empty);
        Assert.That(errors, Has.All.StartsWith(rule).And.All.Contains(instead));
    }

    [TestCase("_ = ship == null || null != other")]
    [TestCase("ship.Live()?.Fire()")]
    [TestCase("var found = ship.Live(); found?.Fire()")]
    [TestCase("rect?.SetParent(null)")]
    [TestCase("_ = ship.Live() is { shots: 0 }")]
    [TestCase("_ = target.Live() == null")]
    [TestCase("_ = ship!.Get<Ship>() ?? ship.sceneObject.Add<Ship>()")]
    [TestCase("_ = target is Ship { shots: > 1 }")]
    [TestCase("_ = ReferenceEquals(ship, null)")]
    [TestCase("_ = text?.Length ?? (plain is null ? 1 : 2)")]
    public void WhatSeesThemOrHoldsNoneIsFine(string statement) => Assert.That(Found(statement), Is.Empty);

    private static string[] Found(string statement) => Checked.Code($$"""
        public interface ITarget { void Hit(); }
        public interface IPlain;
        public class Ship : EngineComponent, ITarget
        {
            public int shots;
            public void Fire() { }
            public void Hit() { }
        }
        public class Gun : EngineComponent
        {
            public Ship? ship, other;
            public ITarget? target;
            public string? text;
            public IPlain? plain;
            public void Fire() { {{statement}}; }
        }
        """);
}
