/// <summary>The clocks. Each stands still within a frame.</summary>
public static class EngineTime
{
    /// <summary>More scaled time than this never passes in one frame, however long it took.</summary>
    public const float LongestFrame = 1 / 3f;

    private static double _time, _unscaledTime, _fixedTime;

    static EngineTime() => GameLoop.onReset += Reset;

    /// <summary>Length of a physics step in scaled seconds.</summary>
    public const float fixedDeltaTime = 0.02f;

    /// <summary>Seconds of game time since the start; stands still while <see cref="timeScale"/> is 0.</summary>
    public static float time => (float)_time;

    /// <summary><see cref="time"/> without rounding: differences and sums come out alike, however late it is.</summary>
    public static double exactTime => _time;

    public static float deltaTime { get; private set; }

    /// <summary>Seconds since the start, whatever the time scale.</summary>
    public static float unscaledTime => (float)_unscaledTime;

    public static float unscaledDeltaTime { get; private set; }

    /// <summary>Seconds since the process began to run frames; the clock that long frames cannot slow down.</summary>
    public static double realTime => _unscaledTime;

    public static int frame { get; private set; }

    public static float timeScale
    {
        get;
        set => field = float.IsFinite(value) ? Math.Max(0, value) : throw new ArgumentException($"Time cannot pass {value} times as fast.");
    } = 1;

    internal static int step { get; private set; }

    /// <summary>How far the drawn moment lies between the last two physics steps, 0 to 1.</summary>
    public static float stepShare => (float)Math.Clamp((_time - _fixedTime) / fixedDeltaTime, 0, 1);

    /// <summary>The next physics step is a whole one from now: what happens then does not depend on when it began.</summary>
    public static void AlignSteps() => _fixedTime = _time;

    internal static void BeginFrame(float seconds)
    {
        frame++;
        unscaledDeltaTime = seconds;
        deltaTime = Math.Min(seconds * timeScale, LongestFrame);
        _unscaledTime += seconds;
        _time += deltaTime;
    }

    /// <summary>Goes on by one physics step if the scaled clock has reached it.</summary>
    internal static bool NextStep()
    {
        // The small surplus keeps 50 steps a second when frames are exact multiples of a step.
        if (_fixedTime + fixedDeltaTime > _time + 1e-6)
            return false;
        _fixedTime += fixedDeltaTime;
        step++;
        return true;
    }

    private static void Reset()
    {
        _time = _unscaledTime = _fixedTime = 0;
        deltaTime = unscaledDeltaTime = 0;
        frame = step = 0;
        timeScale = 1;
    }
}
