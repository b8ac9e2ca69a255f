/// <summary>What all built-in AIs share: targets, the queue of commands and their rhythm.</summary>
public abstract class UnitAIBase : UnitAI
{
    public Unit unit = null!;

    /// <summary>ConstBattle.InvalidVector for nowhere.</summary>
    public Vector3 destPosition;

    // Setting one aims the unit as well.
    public Unit? attackTarget { get; set; }
    public Unit? mineTarget { get; set; }
    public Unit? medicFriend { get; set; }
    public Unit? helpAttackFriend { get; set; }
    public Unit? helpProtectFriend { get; set; }
    public Unit? helpBuffFriend { get; set; }

    /// <summary>Once a second, told 1.</summary>
    protected virtual void OnTimeUpdate(float deltaTime, float time) { }

    /// <summary>Told 0.05, however long the frame was.</summary>
    protected virtual void OnLUTUpdate(float deltaTime, float time) { }

    protected void Register<TCommand>(int cmdType, bool setAsDefaultCmd = false) where TCommand : UnitAICmd, new() { }
}
