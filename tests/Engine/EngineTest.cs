/// <summary>Runs real components without window, sound or real time. An error in the log that nobody expected fails the test.</summary>
public abstract class EngineTest
{
    private readonly List<LogLine> _log = [];
    private int _expected;

    public record LogLine(LogEntryType type, string text);

    /// <summary>Everything logged since the test began.</summary>
    protected IReadOnlyList<LogLine> log => _log;

    protected IEnumerable<string> errors => _log.Where(l => l.type is not (LogEntryType.Log or LogEntryType.Warning)).Select(l => l.text);

    [SetUp]
    public void BeginEngine()
    {
        GameLoop.Reset();
        EngineRandom.Seed(1);
        ViewRandom.Seed(1);
        DataFolder.persistent = Path.Combine(Path.GetTempPath(), $"engine-test-{Guid.NewGuid():N}");
        _log.Clear();
        _expected = 0;
        EngineLog.onEntry += Note;
    }

    [TearDown]
    public void EndEngine()
    {
        EngineLog.onEntry -= Note;
        Preferences.Save();
        Directory.Delete(DataFolder.persistent, recursive: true);
        Assert.That(errors.Skip(_expected), Is.Empty, "errors in the log");
    }

    /// <summary>Adds a component on an object of its own.</summary>
    protected static T Add<T>(string name = "Test") where T : Component, new() => new SceneObject(name).Add<T>();

    /// <summary>Lets the game run for so many seconds, at 60 frames a second.</summary>
    protected static void Run(float seconds) => RunFrames((int)MathF.Round(seconds * 60));

    protected static void RunFrames(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
            GameLoop.Step(1 / 60f);
    }

    /// <summary>Says that the next error is part of the test, and what it must tell.</summary>
    protected void ExpectError(string part)
    {
        Assert.That(errors.Skip(_expected).FirstOrDefault(), Does.Contain(part));
        _expected++;
    }

    /// <summary>Says that all errors so far are part of the test, where their number depends on chance.</summary>
    protected void ExpectErrors() => _expected = errors.Count();

    private void Note(string text, string stack, LogEntryType type) => _log.Add(new LogLine(type, text));
}
