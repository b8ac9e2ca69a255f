/// <summary>What all built-in AIs share: targets, the queue of commands and their rhythm.</summary>
public abstract class UnitAIBase : UnitAI
{
    private const float TimeUpdateInterval = 1;

    public Unit unit = null!;

    /// <summary>ConstBattle.InvalidVector for nowhere.</summary>
    public Vector3 destPosition = ConstBattle.InvalidVector;

    protected readonly UnitAICmdQueue cmdQueue = new();

    private Unit? _attackTarget;
    private readonly Unit?[] _targets = new Unit?[ConstBattle.UnitTargetType_MaxCount];
    private float _updateTimer, _lutTimer;

    public int playerId => unit.playerId;
    public int oppoPlayerId => BattlePlayerId.Opposite(playerId);

    /// <summary>Anywhere: even one that is too far away to be a target.</summary>
    public bool hasLargeEnemy => UnitManager.ExistUnit(unit.position, oppoPlayerId, 0, UnitType.LvLarge);

    /// <summary>Setting one aims the unit as well.</summary>
    public Unit? attackTarget
    {
        get => _attackTarget;
        set
        {
            if (ReferenceEquals(value, _attackTarget))
                return;
            _attackTarget = value;
            unit.SetMainTarget(value);
        }
    }

    /// <summary>For towers, which aim at missiles too.</summary>
    public void SetMainTarget2(BulletTarget target)
    {
        _attackTarget = target.isTargetUnit ? target.unit : null;
        ((SimpleUnit)unit).SetMainTarget2(target);
    }

    public Unit? mineTarget { get => _targets[ConstBattle.UnitTargetType_Mine]; set => Aim(ConstBattle.UnitTargetType_Mine, value); }
    public Unit? medicFriend { get => _targets[ConstBattle.UnitTargetType_MedicFriend]; set => Aim(ConstBattle.UnitTargetType_MedicFriend, value); }

    public Unit? helpAttackFriend
    {
        get => _targets[ConstBattle.UnitTargetType_HelpAttackFriend];
        set => Aim(ConstBattle.UnitTargetType_HelpAttackFriend, value);
    }

    public Unit? helpProtectFriend
    {
        get => _targets[ConstBattle.UnitTargetType_HelpProtectFriend];
        set => Aim(ConstBattle.UnitTargetType_HelpProtectFriend, value);
    }

    public Unit? helpBuffFriend { get => _targets[ConstBattle.UnitTargetType_HelpBuffFriend]; set => Aim(ConstBattle.UnitTargetType_HelpBuffFriend, value); }

    /// <inheritdoc cref="UnitAIUtils.CalcDistance"/>
    public float CalcDistance(Unit targetUnit) => UnitAIUtils.CalcDistance(unit, targetUnit);

    public override Unit? GetAttackTarget() => attackTarget;
    public override Unit? GetHelpAttackFriend() => helpAttackFriend;
    public override Unit? GetHelpProtectFriend() => helpProtectFriend;
    public override Unit? GetHelpBuffFriend() => helpBuffFriend;
    public override Unit? GetMineTarget() => mineTarget;
    public override Unit? GetMedicFriend() => medicFriend;
    public override Vector3 GetDestPosition() => destPosition;
    public override string GetDebugMsg() => cmdQueue.curCmd is { } cmd
        ? $"{GetType().Name}.{UnitAICmdType.GetCmdTypeName(cmd.cmdType)}: {cmd.debugMsg}"
        : $"{GetType().Name}: no cmd-state";

    public override void New(Unit unit)
    {
        this.unit = unit;
        fireDistance = unit.fireDistance;
        OnNew();
    }

    /// <summary>More than once in a battle: repeating it changes nothing.</summary>
    public override void Init() => OnInit();

    public override void Update()
    {
        if (unit == null || !unit.isAlive || !Battle.isRunning && !cmdQueue.runsAtRest)
            return;
        var (seconds, time) = (GameTime.deltaTime, GameTime.time);
        if (IsDue(ref _updateTimer, TimeUpdateInterval))
        {
            OnTimeUpdate(TimeUpdateInterval, time);
            cmdQueue.OnTimeUpdate(seconds, time);
        }

        if (IsDue(ref _lutTimer, GameTime.LogicUnitTime))
        {
            OnLUTUpdate(GameTime.LogicUnitTime, time);
            cmdQueue.OnLUTUpdate(seconds, time);
        }

        OnUpdate(seconds, time);
        cmdQueue.OnUpdate(seconds, time);
    }

    public override void FixedUpdate()
    {
        if (unit != null && unit.isAlive && (Battle.isRunning || cmdQueue.runsAtRest))
            cmdQueue.OnFixedUpdate(EngineTime.fixedDeltaTime, GameTime.time);
    }

    public override void OnUnitPrepared() { }
    public override void OnUnitLeave() => ClearCmd(clearCurrent: true, callExit: true);

    public override void OnUnitFree() => ClearCmd();

    // Commands.
    public override void PushCmd(int cmd) => PushCmd(cmd, useCache: true);
    public void PushCmd(int cmd, bool useCache) => cmdQueue.PushCmd(this, cmd, useCache, null, default, null, 0);
    public override void PushCmd2(int cmd, float duration) => PushCmd3(cmd, null, default, null, duration);
    public override void PushCmd3(int cmd, Unit? target, Vector3 targetPosition, object? data, float duration) =>
        cmdQueue.PushCmd(this, cmd, useCache: false, target, targetPosition, data, duration);
    public override int PeekCmdType(bool ignoreDefault) => cmdQueue.PeekCmdType(ignoreDefault);
    public override void SetDefaultCmdType(int defaultCmdType) => cmdQueue.SetDefaultCmdType(defaultCmdType, this);
    public override void ClearCmd(bool clearCurrent = false, bool callExit = false) => cmdQueue.ClearCmd(clearCurrent, callExit);
    public override void EndCmd() => cmdQueue.EndCmd();

    // The same with the command itself.
    public UnitAICmd? CreateCmdClass(int cmd, bool useCache) => cmdQueue.CreateCmdClass(this, cmd, useCache);
    public void PushCmdClass(UnitAICmd cmd) => cmdQueue.PushCmdClass(cmd);
    public UnitAICmd? PeekCmd(bool ignoreDefault) => cmdQueue.PeekCmd(ignoreDefault);
    public void SetDefaultCmd(UnitAICmd cmdClass) => cmdQueue.SetDefaultCmd(cmdClass);

    public bool KnowsCmd(int cmd) => cmdQueue.Knows(cmd);

    /// <summary>The command that asks ends with it.</summary>
    public bool AttackIfThereIsAnEnemy()
    {
        if (!hasLargeEnemy)
            return false;
        PushCmd(UnitAICmdType.FreeAttack);
        return true;
    }

    /// <summary>One of the AI's own values, such as its distances, has changed.</summary>
    public void RefreshVar(string varHits) => cmdQueue.curCmd?.VarRefresh(varHits);

    /// <summary>Once in its life: which commands it knows, and what else it needs.</summary>
    protected virtual void OnNew() { }

    protected virtual void OnInit() { }

    /// <summary>Once a second, told 1.</summary>
    protected virtual void OnTimeUpdate(float deltaTime, float time) { }

    /// <summary>Told 0.05, however long the frame was.</summary>
    protected virtual void OnLUTUpdate(float deltaTime, float time) { }

    protected virtual void OnUpdate(float deltaTime, float time) { }

    protected void Register<TCommand>(int cmdType, bool setAsDefaultCmd = false) where TCommand : UnitAICmd, new()
    {
        cmdQueue.Register<TCommand>(cmdType);
        if (setAsDefaultCmd)
            SetDefaultCmdType(cmdType);
    }

    /// <summary>What nearly every kind can do; it waits until there is something to attack.</summary>
    protected void RegisterCommon<TFreeAttack>() where TFreeAttack : UnitAICmd, new()
    {
        Register<UnitAICmd_Common_Idle>(UnitAICmdType.Idle, setAsDefaultCmd: true);
        Register<TFreeAttack>(UnitAICmdType.FreeAttack);
        Register<UnitAICmd_Common_Stop>(UnitAICmdType.Stop);
        Register<UnitAICmd_Common_Leave>(UnitAICmdType.Leave);
    }

    private void Aim(int type, Unit? target)
    {
        if (ReferenceEquals(target, _targets[type]))
            return;
        _targets[type] = target;
        unit.SetTarget(type, target);
    }

    /// <summary>At most once a frame; what a long frame owes follows in the next ones.</summary>
    private static bool IsDue(ref float timer, float interval)
    {
        timer -= GameTime.deltaTime;
        if (timer > 0)
            return false;
        timer += interval;
        return true;
    }
}
