/// <summary>
/// One thing that a unit does until it is done. Every step can end it by answering false.
/// All but the physics step are told the time of the frame.
/// </summary>
public abstract class UnitAICmd
{
    public UnitAIBase ai = null!;
    public Unit? targetUnit;
    public Vector3 targetPos;
    public object? data;
    public float duration;

    public abstract int cmdType { get; }
    public virtual string debugMsg => "";

    // From the queue, and from whoever makes a command himself.
    public void New(UnitAIBase ai)
    {
        this.ai = ai;
        OnNew();
    }

    public void Init(Unit? targetUnit, Vector3 targetPos, object? data, float duration)
    {
        this.targetUnit = targetUnit;
        this.targetPos = targetPos;
        this.data = data;
        this.duration = duration;
        OnInit();
    }

    public void VarRefresh(string varHits) => OnVarRefresh(varHits);

    public virtual void OnNew() { }
    public virtual void OnInit() { }
    public virtual void OnEnter() { }
    public virtual void OnExit() { }

    /// <summary>Each physics step: the place to move large and middle ships, which have a body.</summary>
    public virtual bool OnFixedUpdate(float deltaTime, float time) => true;

    /// <summary>Each frame: the place to choose a target, though not to search each time, and to move all others.</summary>
    public virtual bool OnUpdate(float deltaTime, float time) => true;

    /// <summary>Once a second.</summary>
    public virtual bool OnTimeUpdate(float deltaTime, float time) => true;

    /// <summary>Every 0.05 seconds: for tests that can wait, such as whether there is still an enemy.</summary>
    public virtual bool OnLUTUpdate(float deltaTime, float time) => true;

    /// <summary>A value of the AI has changed, such as its distances.</summary>
    public virtual void OnVarRefresh(string varHits) { }

    /// <summary>Whether another command asks for the same. One without a target is the same as any.</summary>
    public virtual bool IsSame(UnitAICmd other) =>
        other.cmdType == cmdType && (targetUnit == null || targetUnit == other.targetUnit)
        && (targetPos - other.targetPos).LengthSquared() <= 0.0001f && Equals(data, other.data);
}
