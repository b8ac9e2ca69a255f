/// <summary>What a unit wants: whom to fight, whom to help, where to go. Others push commands; the AI carries them out one by one.</summary>
[ScriptFamily("UnitAILua")]
public abstract class UnitAI
{
    /// <summary>Where it wants to fight.</summary>
    public float fireDistance;

    public float stayOutDistance;

    [NotForScripts] public abstract void New(Unit unit);
    public abstract void Init();
    public abstract void Update();
    public abstract void FixedUpdate();
    public abstract void OnUnitPrepared();
    public abstract void OnUnitLeave();
    public abstract void OnUnitFree();

    public abstract Unit? GetAttackTarget();
    public abstract Unit? GetHelpAttackFriend();
    public abstract Unit? GetHelpProtectFriend();
    public abstract Unit? GetHelpBuffFriend();
    public abstract Unit? GetMineTarget();
    public abstract Unit? GetMedicFriend();
    public abstract Vector3 GetDestPosition();
    public abstract string GetDebugMsg();

    /// <param name="cmd">One of <see cref="UnitAICmdType"/>.</param>
    public abstract void PushCmd(int cmd);

    public abstract void PushCmd2(int cmd, float duration);
    public abstract void PushCmd3(int cmd, Unit? target, Vector3 targetPosition, object? data, float duration);
    public abstract int PeekCmdType(bool ignoreDefault);
    public abstract void SetDefaultCmdType(int defaultCmdType);
    public abstract void ClearCmd(bool clearCurrent = false, bool callExit = false);
    public abstract void EndCmd();

    // Settings by number, so that AIs can ask each other without knowing the other's class. 0 or false when unset.
    public float GetFloatProperty(int index) => 0;
    public int GetIntProperty(int index) => 0;
    public bool GetBoolProperty(int index) => false;
    public void SetBoolProperty(int index, bool value) { }

    public virtual void OnDrawGizmosSelected() { }
    public virtual void OnDrawGizmos() { }
}
