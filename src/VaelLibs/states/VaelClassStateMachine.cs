/// <summary>One state of a machine. Each tick gives the state to be in next; itself or null to stay.</summary>
public interface IVaelClassStateMachineState<StateType, StateClass>
{
    StateType state { get; }
    void OnEnter();
    StateClass? OnFixedUpdate(float deltaTime, float time);
    StateClass? OnUpdate(float deltaTime, float time);
    void OnExit();
}

/// <summary>A state machine whose states are objects. The owner drives it.</summary>
public class VaelClassStateMachine<StateType, StateClass> where StateClass : class, IVaelClassStateMachineState<StateType, StateClass>
{
    private readonly Dictionary<Type, StateClass> _reused = [];

    public StateClass? curState { get; protected set; }

    /// <summary>Makes a state current without running anything.</summary>
    public virtual void InitState(StateClass? state) => curState = state;

    public virtual void Reset(StateClass? initState, bool callExitFunc, bool autoStart)
    {
        if (callExitFunc)
            curState?.OnExit();
        curState = initState;
        if (autoStart)
            Start();
    }

    public virtual void Start() => curState?.OnEnter();

    public virtual void Start(StateClass? initState)
    {
        curState = initState;
        curState?.OnEnter();
    }

    /// <summary>The state stays current.</summary>
    public virtual void Stop() => curState?.OnExit();

    public virtual void Refresh()
    {
        var state = curState;
        state?.OnExit();
        state?.OnEnter();
    }

    public virtual void FixedUpdate(float deltaTime, float time)
    {
        var state = curState;
        Follow(state, state?.OnFixedUpdate(deltaTime, time));
    }

    public virtual void Update(float deltaTime, float time)
    {
        var state = curState;
        Follow(state, state?.OnUpdate(deltaTime, time));
    }

    public void Change(StateClass? newState, bool refreshWhenSameState = false)
    {
        if (!Equals(newState, curState))
            Move(newState);
        else if (refreshWhenSameState)
            Refresh();
    }

    /// <summary>The machine's one object of this state class, made at the first request.</summary>
    public M? Reuse<M>() where M : class, StateClass
    {
        if (_reused.TryGetValue(typeof(M), out var known))
            return (M)known;
        try
        {
            var state = Activator.CreateInstance<M>();
            _reused.Add(typeof(M), state);
            return state;
        }
        catch (Exception e)
        {
            VaelLog.Error("SimpleClassStateMachine使用Reuse必须支持State类无参数创建，否则需要自行实现Reuse: ", e);
            return null;
        }
    }

    // A state that changed the machine itself has decided; what its tick returns then counts no more.
    private void Follow(StateClass? ticked, StateClass? next)
    {
        if (next != null && ticked == curState && !Equals(next, curState))
            Move(next);
    }

    private void Move(StateClass? next)
    {
        curState?.OnExit();
        curState = next;
        curState?.OnEnter();
    }
}
