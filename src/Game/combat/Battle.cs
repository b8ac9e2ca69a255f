using System.Collections;

/// <summary>How far a battle has come.</summary>
public enum BattleState
{
    NoInBattle,
    EnterPrepare,
    InPlaying,
    Stop,
    Quit,
}

/// <summary>How a battle ended, or that it goes on.</summary>
public enum BattleResult
{
    Init,
    NoResult,
    Win,
    Lose,
    LoseForTimeout,
    Quit,
    LoseForQuit = Quit,
}

/// <summary>What is counted during a battle.</summary>
public class BattleStatistics
{
    public float mineCollect;
    public int mineCollectLimit;
    public int mineKill;

    /// <summary>By the player himself.</summary>
    public int cardsPlayed;
}

/// <summary>
/// What units, shots, skills and AIs know of the running battle. They never call upwards: the driver, BattleFramework, sets this
/// from above, and a test does the same without it.
/// </summary>
public static class Battle
{
    private static TaskHost? _tasks;

    static Battle() => GameLoop.onReset += () =>
    {
        state = BattleState.NoInBattle;
        players = new PlayerData?[BattlePlayerId.MaxPlayerMax];
        statistics = new();
        time = 0;
        _tasks = null;
    };

    public static BattleState state { get; set; }

    /// <summary>By <see cref="BattlePlayerId"/>.</summary>
    public static PlayerData?[] players { get; private set; } = new PlayerData?[BattlePlayerId.MaxPlayerMax];

    public static BattleStatistics statistics { get; set; } = new();

    /// <summary>Seconds of battle so far, without pauses.</summary>
    public static float time { get; set; }

    /// <summary>From the start to the result. Damage does not ask it: see <see cref="GameState.isInBattle"/>.</summary>
    public static bool isPlaying => state == BattleState.InPlaying;

    /// <summary>Playing and not paused. What decides asks this once a frame: AIs, cards, the driver.</summary>
    public static bool isRunning => isPlaying && !GameTime.pause;

    public static bool isOver => state is BattleState.Stop or BattleState.Quit;

    /// <summary>To screens and scripts. A fault in one of them costs nobody a hit, or his victory.</summary>
    public static void Send(IVaelMessage message)
    {
        try
        {
            VaelFacade.instance.SendNsMessageCommand(Const.VaelMessageNamepace_Battle_1, message);
        }
        catch (Exception e)
        {
            EngineLog.Exception(e);
        }
    }

    /// <inheritdoc cref="Send(IVaelMessage)"/>
    public static void Send(string name, object? body = null) => Send(new VaelMessage(name, body));

    /// <summary>
    /// For steps that must go on after their skill has ended or its unit has died.
    /// They outlast the result and end when the battle is cleared away.
    /// </summary>
    public static StepTask StartTask(IEnumerator steps) =>
        (_tasks = _tasks.Live() ?? new SceneObject("BattleTasks").Add<TaskHost>()).StartTask(steps);

    /// <summary>Or a wave that was on its way would come into the next battle.</summary>
    public static void EndTasks() => _tasks.Live()?.sceneObject.Destroy();

    private sealed class TaskHost : EngineComponent;
}
