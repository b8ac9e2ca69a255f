/// <summary>The clock of battles: it follows the speed of the game. The pause stops no clock, only what looks at it.</summary>
public static class GameTime
{
    static GameTime() => GameLoop.onReset += () => begin = 0;

    /// <summary>Where the clock stands at 0.</summary>
    internal static double begin { get; private set; }

    /// <summary>Seconds between two decisions of ships and battle events.</summary>
    public const float LogicUnitTime = 0.05f;

    public static float deltaTime => EngineTime.deltaTime;

    /// <summary>Seconds since the battle began, its loading included.</summary>
    public static float time => (float)(EngineTime.exactTime - begin);

    public static bool pause => VaelGlobal.pause;

    /// <summary>Every battle begins at 0, or the same seed would round its times in another way.</summary>
    public static void BeginBattle()
    {
        begin = EngineTime.exactTime;
        EngineTime.AlignSteps();
    }
}

/// <summary>Lets a task wait for so many seconds of game time, also when a battle begins meanwhile.</summary>
public class WaitForSecondsGameTime(float seconds) : WaitInstruction
{
    private readonly double _begin = GameTime.begin;

    public readonly float time = GameTime.time + seconds;

    public override bool keepWaiting => (float)(EngineTime.exactTime - _begin) < time;
}
