/// <summary>When a battle is won or lost. It is won once all events are complete as well.</summary>
[ScriptFamily("BattleResultConditionLua")]
public class BattleResultCondition
{
    [ScriptHook(name = "OnNew")] public virtual void New(string param) { }
    public virtual void OnStart() { }
    public virtual void OnUpdate() { }
    public virtual bool ReachResultWin() => false;
    public virtual bool ReachResultLose() => false;
    public virtual string GetTaskMessageText() => "";
    public virtual string GetWinConditionText() => "";
    public virtual string GetLoseConditionText() => "";
}
