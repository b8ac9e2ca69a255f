/// <summary>What a unit wants: whom to fight, whom to help, where to go. Others push commands; the AI carries them out one by one.</summary>
[ScriptFamily("UnitAILua", last = nameof(OnUnitFree))]
public abstract class UnitAI
{
    /// <summary>Where it wants to fight.</summary>
    public float fireDistance;

    /// <summary>Nearer than this it backs away from its target.</summary>
    public float stayOutDistance;

    private readonly List<float> _floats = [];
    private readonly List<int> _ints = [];
    private readonly List<bool> _bools = [];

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
    public float GetFloatProperty(int index) => Get(_floats, index);
    public int GetIntProperty(int index) => Get(_ints, index);
    public bool GetBoolProperty(int index) => Get(_bools, index);
    public void SetFloatProperty(int index, float value) => Set(_floats, index, value);
    public void SetIntProperty(int index, int value) => Set(_ints, index, value);
    public void SetBoolProperty(int index, bool value) => Set(_bools, index, value);

    public virtual void OnDrawGizmosSelected() { }
    public virtual void OnDrawGizmos() { }

    private static T? Get<T>(List<T> values, int index) => index >= 0 && index < values.Count ? values[index] : default;

    private static void Set<T>(List<T> values, int index, T value) where T : struct
    {
        if (index < 0)
            return;
        while (values.Count <= index)
            values.Add(default);
        values[index] = value;
    }
}

/// <summary>The settings that have a number.</summary>
public static class UnitAIPropertyIndex
{
    /// <summary>It attacks what its friends attack.</summary>
    public const int Bool_UseOtherAttackTarget = 0;

    /// <summary>It keeps behind others, so nobody takes cover behind it.</summary>
    public const int Bool_AvoidToBeAttacked = 1;
}
