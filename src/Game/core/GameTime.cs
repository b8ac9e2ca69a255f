/// <summary>The clock of battles: it follows the speed of the game. The pause stops no clock, only what looks at it.</summary>
public static class GameTime
{
    private static double _begin;

    static GameTime() => GameLoop.onReset += () => _begin = 0;

    /// <summary>Seconds between two decisions of ships and battle events.</summary>
    public const float LogicUnitTime = 0.05f;

    public static float deltaTime => EngineTime.deltaTime;

    /// <summary>Seconds since the battle began, its loading included.</summary>
    public static float time => (float)(EngineTime.exactTime - _begin);

    public static bool pause => VaelGlobal.pause;

    /// <summary>Every battle begins at 0, or the same seed would round its times in another way.</summary>
    public static void BeginBattle()
    {
        _begin = EngineTime.exactTime;
        EngineTime.AlignSteps();
    }
}

/// <summary>Lets a task wait for so many seconds of game time.</summary>
public class WaitForSecondsGameTime(float seconds) : WaitInstruction
{
    public readonly float time = GameTime.time + seconds;

    public override bool keepWaiting => GameTime.time < time;
}
