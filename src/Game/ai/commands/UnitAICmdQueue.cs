/// <summary>The commands of one unit, carried out one after the other. While none waits, the default one runs; it has to end itself to make way.</summary>
public class UnitAICmdQueue(UnitAIBase ai)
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

    public void Register<TCommand>(int cmdType, bool setAsDefaultCmd) where TCommand : UnitAICmd, new()
    {
        _makers.Add(cmdType, static () => new TCommand());
        if (setAsDefaultCmd)
            SetDefault(cmdType);
    }

    public bool Knows(int cmdType) => _makers.ContainsKey(cmdType);

    /// <summary>Without such a command it keeps the one it has, or it would do nothing for ever.</summary>
    public void SetDefault(int cmdType) => _default = Create(cmdType, useCache: true) ?? _default;

    public void Push(int cmdType, bool useCache, Unit? target = null, Vector3 targetPosition = default, object? data = null, float duration = 0)
    {
        if (_waiting.Count > MaxQueueSize)
        {
            VaelLog.Error("UnitAICmdQueue, too many cmd in the queue");
            return;
        }

        if (Create(cmdType, useCache) is not { } cmd)
            return;
        cmd.targetUnit = target;
        cmd.targetPos = targetPosition;
        cmd.data = data;
        cmd.duration = duration;
        cmd.OnInit();
        if (_waiting.Count > 0 && _waiting[^1].IsSame(cmd))
            VaelLog.Warning("UnitAICmdQueue, same cmd found , skip , please check it");
        else
            _waiting.Add(cmd);
    }

    /// <summary>Ends the present one; the next follows at once.</summary>
    public void EndCmd()
    {
        if (curCmd is null)
            return;
        Drop();
        Next();
    }

    public void Clear(bool clearCurrent, bool callExit)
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

    private UnitAICmd? Create(int cmdType, bool useCache)
    {
        if (useCache && _kept.TryGetValue(cmdType, out var kept))
            return kept;
        if (!_makers.TryGetValue(cmdType, out var maker))
        {
            VaelLog.Error($"UnitAICmdQueue, [{ai.GetType().Name}][{ai.unit.name}] has no cmd: {cmdType}");
            return null;
        }

        var made = maker();
        made.ai = ai;
        made.OnNew();
        if (useCache)
            _kept.Add(cmdType, made);
        return made;
    }
}
