public class ForbiddenCallsTest
{
    private const string Battle = "src/Game/battle/Code.cs", Lobby = "src/Game/lobby/Code.cs", Tool = "tools/Code.cs";

    [TestCase("Vector2.Normalize(default)", "Direction()")]
    [TestCase("default(Vector3) == new Vector3(1)", "Near()")]
    [TestCase("new Random(1)", "EngineRandom")]
    [TestCase("Random.Shared", "EngineRandom")]
    [TestCase("(Action<string>)Console.WriteLine", "Log")]
    [TestCase("DateTime.Now", "GameTime")]
    public void AForbiddenCallNamesItsReplacement(string call, string instead) =>
        Assert.That(Found(call, Battle), Has.Some.StartsWith("VF003").And.Some.Contains(instead));

    [TestCase("src/Game/visuals/effects/Code.cs")]
    [TestCase("src/Game/battle/views/Code.cs")]
    public void WhatIsSeenDoesNotDrawFromTheBattle(string file)
    {
        Assert.That(Found("EngineRandom.value", file), Has.Some.Contains("ViewRandom"));
        Assert.That(Found("EngineRandom.value", Battle), Is.Empty);
    }

    [TestCase("DateTime.Now", Lobby)]
    [TestCase("Random.Shared", Tool)]
    [TestCase("default(Vector3).Equals(default)", Battle)]
    [TestCase("default(Vector3) == Vector3.Zero", Battle)]
    public void ItIsFineElsewhere(string call, string file) => Assert.That(Found(call, file), Is.Empty);

    private static string[] Found(string call, string file) =>
        Checked.Code($"public class Gun {{ public object Try() => {call}; }}", file);
}
