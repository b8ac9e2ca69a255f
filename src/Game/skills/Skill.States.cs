/// <summary>The states of a skill. Scripted classes may have their own, and call the steps of these from there.</summary>
public abstract partial class Skill
{
    private const string CastEvent = "Cast";
    private const string CancelEvent = "Cancel";
    private const float AutoCastCycle = 0.1f;

    private readonly VaelStateMachine<int> _states = new();
    private float _autoCastTimer;

    private bool _hasStates => mode is SkillCastMode.Active or SkillCastMode.Trigger or SkillCastMode.Passive;

    public virtual int StateGetCurState() => _hasStates ? _states.curState : mode == SkillCastMode.Special ? SkillState.Casting : SkillState.Cooldown;
    public virtual float StateGetLeftTime() => mode is SkillCastMode.Active or SkillCastMode.Trigger ? _states.leftTime : 0;
    public virtual float StateGetTotalTime() => mode is SkillCastMode.Active or SkillCastMode.Trigger ? _states.duration : 0;

    public virtual void StateNew()
    {
        if (mode == SkillCastMode.Passive)
        {
            _states.AddState(SkillState.Ready);
            _states.AddState(SkillState.Casting, _NormalStateUpdate_Casting);
            return;
        }
        if (!_hasStates)
            return;

        var prepares = mode == SkillCastMode.Trigger && prepareTime > 0;
        _states.AddState(SkillState.Ready, enterFunc: _NormalStateTrigger_Ready);
        _states.AddState(SkillState.Casting, _NormalStateUpdate_Casting, enterFunc: _NormalStateTrigger_Casting);
        _states.AddState(SkillState.Cooldown, enterFunc: _NormalStateTrigger_CastEnd);
        _states.SetStateAutoNext(SkillState.Cooldown, SkillState.Ready, cooldown);
        _states.AddEvent(SkillState.Ready, CastEvent, prepares ? SkillState.Preparing : SkillState.Casting);
        _states.AddEvent(SkillState.Casting, CancelEvent, SkillState.Cooldown);
        if (mode == SkillCastMode.Trigger)
            _states.SetStateAutoNext(SkillState.Casting, SkillState.Cooldown, duration);
        if (!prepares)
            return;
        _states.AddState(SkillState.Preparing, _NormalStateUpdate_Preparing, enterFunc: _NormalStateTrigger_Preparing);
        _states.SetStateAutoNext(SkillState.Preparing, SkillState.Casting, prepareTime);
        _states.AddEvent(SkillState.Preparing, CancelEvent, SkillState.Cooldown);
    }

    /// <summary>All timers start anew, whatever the last life left of them.</summary>
    public virtual void StateInit(float initCD)
    {
        if (!_hasStates)
            return;
        _states.Reset(SkillState.Ready, triggerExit: false, autoStart: false);
        if (initCD > 0 && mode != SkillCastMode.Passive)
            _states.InitState(SkillState.Cooldown, initCD);
    }

    public virtual void StateFree() { }

    public virtual void StateLeave()
    {
        if (mode == SkillCastMode.Passive)
            BreakPassive();
        else
            StateTriggerCancel();
    }

    public virtual void StateUpdate()
    {
        if (!_hasStates)
            return;
        if (isForbidden)
        {
            _states.UpdateFreezeAction(SkillState.Cooldown);
            return;
        }

        _states.Update(GameTime.deltaTime, GameTime.time);
        if (mode != SkillCastMode.Passive)
            AutoCast();
        else if (_states.curState == SkillState.Ready)
        {
            _states.initState = SkillState.Casting;
            curTargetFinder = defaultTargetFinder;
            _StartCast();
        }
    }

    public virtual bool StateTriggerCast() => mode is SkillCastMode.Active or SkillCastMode.Trigger && _states.TriggerEvent(CastEvent);
    public virtual bool StateTriggerCancel() => mode is SkillCastMode.Active or SkillCastMode.Trigger && _states.TriggerEvent(CancelEvent);

    // What the states do.
    public int _NormalStateUpdate_Casting(float deltaTime, float time) =>
        _Casting() || mode == SkillCastMode.Passive ? SkillState.Casting : SkillState.Cooldown;

    public int _NormalStateUpdate_Preparing(float deltaTime, float time)
    {
        _Preparing();
        return SkillState.Preparing;
    }

    public void _NormalStateTrigger_Preparing() => Guard(static s => s._StartPrepare(), "StartPrepare");
    public void _NormalStateTrigger_Casting() => Guard(static s => s._StartCast(), "StartCast");
    public void _NormalStateTrigger_CastEnd() => Guard(static s => s._EndCast(), "EndCast");
    public void _NormalStateTrigger_Ready() => Guard(static s => s.OnReady(), "OnReady");

    private void AutoCast()
    {
        if (!autoCast || mode == SkillCastMode.Active && StateGetCurState() != SkillState.Ready || (_autoCastTimer -= GameTime.deltaTime) > 0)
            return;
        _autoCastTimer += AutoCastCycle;
        if (defaultTargetFinder is not { } finder || !CanCast() || !finder.AutoFind(""))
            return;
        curTargetFinder = finder;
        StateTriggerCast();
    }

    private bool BreakPassive()
    {
        _states.initState = SkillState.Ready;
        _EndCast();
        return true;
    }

    /// <summary>A fault in one step of a cast leaves the skill in its new state.</summary>
    private void Guard(Action<Skill> step, string stepName)
    {
        try
        {
            step(this);
        }
        catch (Exception e)
        {
            VaelLog.Error($"Skill.{stepName} Exception: ", e);
        }
    }
}
