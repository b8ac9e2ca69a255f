/// <summary>The commands of one unit, carried out one after the other. While none waits, the default one runs; it has to end itself to make way.</summary>
public class UnitAICmdQueue
{
    private const int MaxQueueSize = 100;

    private readonly Dictionary<int, Func<UnitAICmd>> _makers = [];

    /// <summary>One of each kind, which serves whenever nobody hands over a target or data.</summary>
    private readonly Dictionary<int, UnitAICmd> _kept = [];

    private readonly List<UnitAICmd> _waiting = [];
    private UnitAICmd? _default;

    public UnitAICmd? curCmd { get; private set; }
    public bool curIsDefault { get; private set; }

    /// <summary>Ships stop and leave even when the battle is paused or over, but only if they were told to.</summary>
    public bool runsAtRest => (curCmd is null ? _waiting.FirstOrDefault() : curIsDefault ? null : curCmd)?.cmdType is UnitAICmdType.Stop or UnitAICmdType.Leave;

    public void Register<TCommand>(int cmdType) where TCommand : UnitAICmd, new() => _makers.Add(cmdType, static () => new TCommand());

    public bool Knows(int cmdType) => _makers.ContainsKey(cmdType);

    /// <summary>A new command, or the one that is kept of its kind. Null after an error in the log: this unit cannot do that, or it could not be made.</summary>
    public UnitAICmd? CreateCmdClass(UnitAIBase ai, int cmd, bool useCache)
    {
        if (useCache && _kept.TryGetValue(cmd, out var kept))
            return kept;
        if (!_makers.TryGetValue(cmd, out var maker))
        {
            VaelLog.Error($"UnitAICmdQueue, [{ai.GetType().Name}][{ai.unit.name}] has no cmd: {cmd}");
            return null;
        }

        try
        {
            var made = maker();
            made.New(ai);
            if (useCache)
                _kept.Add(cmd, made);
            return made;
        }
        catch (Exception e)
        {
            VaelLog.Error($"UnitAICmdQueue, create cmd[{cmd}] class failed, ", e);
            return null;
        }
    }

    /// <summary>Without such a command it keeps the one it has, or it would do nothing for ever.</summary>
    public void SetDefaultCmdType(int cmdType, UnitAIBase ai) => SetDefaultCmd(CreateCmdClass(ai, cmdType, useCache: true) ?? _default);

    public void SetDefaultCmd(UnitAICmd? cmdClass) => _default = cmdClass;

    public void PushCmd(UnitAIBase ai, int cmd, bool useCache, Unit? target, Vector3 targetPosition, object? data, float duration)
    {
        if (IsFull() || CreateCmdClass(ai, cmd, useCache) is not { } made)
            return;
        made.Init(target, targetPosition, data, duration);
        PushCmdClass(made);
    }

    /// <summary>One that the caller has made and filled.</summary>
    public void PushCmdClass(UnitAICmd cmd)
    {
        if (IsFull())
            return;
        if (_waiting.Count > 0 && _waiting[^1].IsSame(cmd))
            VaelLog.Warning("UnitAICmdQueue, same cmd found , skip , please check it");
        else
            _waiting.Add(cmd);
    }

    public UnitAICmd? PeekCmd(bool ignoreDefault) => ignoreDefault && curIsDefault ? null : curCmd;
    public int PeekCmdType(bool ignoreDefault) => PeekCmd(ignoreDefault)?.cmdType ?? UnitAICmdType.Invalid;

    /// <summary>Ends the present one; the next follows at once.</summary>
    public void EndCmd()
    {
        if (curCmd is null)
            return;
        Drop();
        Next();
    }

    public void ClearCmd(bool clearCurrent, bool callExit)
    {
        _waiting.Clear();
        if (!clearCurrent)
            return;
        if (callExit)
            curCmd?.OnExit();
        curCmd = null;
        curIsDefault = false;
    }

    public void OnUpdate(float deltaTime, float time) => Step(static (cmd, deltaTime, time) => cmd.OnUpdate(deltaTime, time), deltaTime, time);
    public void OnTimeUpdate(float deltaTime, float time) => Step(static (cmd, deltaTime, time) => cmd.OnTimeUpdate(deltaTime, time), deltaTime, time);
    public void OnLUTUpdate(float deltaTime, float time) => Step(static (cmd, deltaTime, time) => cmd.OnLUTUpdate(deltaTime, time), deltaTime, time);
    public void OnFixedUpdate(float deltaTime, float time) => Step(static (cmd, deltaTime, time) => cmd.OnFixedUpdate(deltaTime, time), deltaTime, time);

    private void Step(Func<UnitAICmd, float, float, bool> hook, float deltaTime, float time)
    {
        if (curCmd is { } cmd && !hook(cmd, deltaTime, time))
            Drop();
        if (curCmd is null)
            Next();
    }

    private void Drop()
    {
        curCmd?.OnExit();
        curCmd = null;
        curIsDefault = false;
    }

    private void Next()
    {
        curIsDefault = _waiting.Count == 0;
        if (curIsDefault)
            curCmd = _default;
        else
        {
            curCmd = _waiting[0];
            _waiting.RemoveAt(0);
        }

        curCmd?.OnEnter();
    }

    private bool IsFull()
    {
        if (_waiting.Count <= MaxQueueSize)
            return false;
        VaelLog.Error("UnitAICmdQueue, too many cmd in the queue");
        return true;
    }
}
