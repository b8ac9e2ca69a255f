/// <summary>When a battle is won or lost. It is won once all events are complete as well.</summary>
public interface IBattleResultCondition
{
    bool ReachResultWin();
    bool ReachResultLose();
    void New(string param);
    void OnStart();

    /// <summary>Each frame, before the two questions.</summary>
    void OnUpdate();

    /// <summary>Its line on the screen during the battle; empty for none.</summary>
    string GetTaskMessageText();

    // For a player who has paused and wonders what it was about.
    string GetWinConditionText();
    string GetLoseConditionText();
}

/// <summary>The conditions that most battles have.</summary>
public static class BattleResultEventDefaultType
{
    public const string EnemyClear = "EnemyClear", MoveUpArrive = "MoveUpArrive", Defeat = "Defeat";
}

/// <summary>A condition that is never met, and says nothing: others change what they need.</summary>
[ScriptFamily("BattleResultConditionLua")]
public class BattleResultCondition : IBattleResultCondition
{
    [ScriptHook(name = "OnNew")] public virtual void New(string param) { }
    public virtual void OnStart() { }
    public virtual void OnUpdate() { }
    public virtual bool ReachResultWin() => false;
    public virtual bool ReachResultLose() => false;
    public virtual string GetTaskMessageText() => "";
    public virtual string GetWinConditionText() => "";
    public virtual string GetLoseConditionText() => "";

    protected static bool HasShips(int playerId, UnitType types)
    {
        foreach (var unit in UnitManager.GetLargeUnits(playerId))
            if (unit != null && !unit.isFree && unit.IsTypeUnit(types))
                return true;
        return false;
    }

    /// <summary>Counts how long something has been so without a break. True after more than so many seconds.</summary>
    protected static bool Lasts(bool isSo, float seconds, ref float timer)
    {
        timer = isSo ? timer + GameTime.deltaTime : 0;
        return timer > seconds;
    }

    /// <summary>A line of the task text.</summary>
    protected static string Text(string name, params object[] values) => VaelLocalization.FormatScene("BattleResultEventTaskMessage", name, values);

    protected static string FirstOf(string param) => param.Split(',')[0];
}
