/// <summary>The clock of battles: it follows the speed of the game. The pause stops no clock, only what looks at it.</summary>
public static class GameTime
{
    /// <summary>Seconds between two decisions of ships and battle events.</summary>
    public const float LogicUnitTime = 0.05f;

    public static float deltaTime => EngineTime.deltaTime;
    public static float time => EngineTime.time;
    public static bool pause => VaelGlobal.pause;
}

/// <summary>Lets a task wait for so many seconds of game time.</summary>
public class WaitForSecondsGameTime(float seconds) : WaitInstruction
{
    public readonly float time = GameTime.time + seconds;

    public override bool keepWaiting => GameTime.time < time;
}
