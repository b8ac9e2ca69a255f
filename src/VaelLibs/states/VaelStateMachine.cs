/// <summary>A state machine whose events are texts.</summary>
public class VaelStateMachine<T> : VaelStateMachine<T, string> where T : notnull;

/// <summary>States with functions, events that lead from one to another, and timers that move on by themselves. The owner drives it.</summary>
public class VaelStateMachine<T, E> where T : notnull where E : notnull
{
    private readonly Dictionary<T, StateInfo> _states = [];

    /// <summary>Gives the state to be in next.</summary>
    public delegate T StateFuncDelegate(float deltaTime, float time);
    public delegate void StateChangeDelegate();
    public delegate void TriggerDelegate(T exitState, T enterState, E e);

    private enum AutoNext { No, Always, Once }

    public T curState { get; private set; } = default!;

    public float leftTime => current.timeLeft;
    public float duration => current.duration;

    /// <summary>Makes a state current without running anything.</summary>
    public T initState { set => TryEnter(value, nameof(initState)); }

    private StateInfo current => _states[curState];

    public void AddState(T state, StateFuncDelegate? updateFunc = null, StateFuncDelegate? fixUpdateFunc = null,
        StateChangeDelegate? enterFunc = null, StateChangeDelegate? exitFunc = null) =>
        _states.Add(state, new StateInfo { update = updateFunc, fixUpdate = fixUpdateFunc, enter = enterFunc, exit = exitFunc });

    /// <summary>Whoever stays in the state for so long moves on, at every visit.</summary>
    public void SetStateAutoNext(T state, T nextStateAuto, float duration) => SetTimer(state, nextStateAuto, duration, AutoNext.Always);

    /// <summary>Whoever stays in the state for so long moves on, at the first visit only.</summary>
    public void SetStateAutoNextOnce(T state, T nextStateAuto, float duration) => SetTimer(state, nextStateAuto, duration, AutoNext.Once);

    public void AddEvent(T state, E e, T nextState, TriggerDelegate? triggerFunc = null)
    {
        if (_states.TryGetValue(state, out var info))
            info.events.Add(e, (nextState, triggerFunc));
    }

    public void RemoveEvent(T state, E e)
    {
        if (_states.TryGetValue(state, out var info))
            info.events.Remove(e);
    }

    public void InitState(T state) => TryEnter(state, nameof(InitState));

    public void InitState(T state, float leftTime)
    {
        if (TryEnter(state, nameof(InitState)))
            SetTimeLeft(leftTime);
    }

    public void Start() => current.enter?.Invoke();

    public void Start(T state)
    {
        if (TryEnter(state, nameof(Start)))
            Start();
    }

    public void Start(T state, float leftTime)
    {
        if (!TryEnter(state, nameof(Start)))
            return;
        Start();
        SetTimeLeft(leftTime);
    }

    public void Reset(T initState, bool triggerExit, bool autoStart)
    {
        if (!IsDefined(initState, nameof(Reset)))
            return;
        if (triggerExit)
            current.exit?.Invoke();

        foreach (var state in _states.Values)
        {
            state.timeLeft = state.duration;
            if (state.autoNext == AutoNext.Once)
                state.autoNext = AutoNext.No;
        }

        curState = initState;
        if (autoStart)
            Start();
    }

    /// <summary>Leaves the current state and enters it again.</summary>
    public void Refresh()
    {
        var state = current;
        state.exit?.Invoke();
        if (state.isTimed)
            state.timeLeft = state.duration;
        state.enter?.Invoke();
    }

    /// <summary>Unlike all other ways out of a state, this one leaves its timer as it is.</summary>
    public void Change(T newState, bool refreshWhenSameState = false)
    {
        if (!IsDefined(newState, nameof(Change)))
            return;
        if (!Same(newState, curState))
            Move(newState);
        else if (refreshWhenSameState)
            Refresh();
    }

    /// <summary>False when the current state knows no such event.</summary>
    public bool TriggerEvent(E e)
    {
        if (!current.events.TryGetValue(e, out var found))
            return false;
        current.WindUp();
        current.exit?.Invoke();
        found.trigger?.Invoke(curState, found.nextState, e);
        Enter(found.nextState);
        return true;
    }

    public void Update(float deltaTime, float time)
    {
        var state = current;
        if (state.isTimed && state.timeLeft <= 0)
        {
            Leave(state.nextState);
            return;
        }

        var next = Run(state.update, deltaTime, time);
        // A function that changed the state itself has decided; what it returned counts no more.
        if (state != current)
            return;
        if (state.isTimed && (state.timeLeft -= deltaTime) <= 0)
            Leave(state.nextState);
        else if (!Same(next, curState))
            Leave(next);
    }

    /// <summary>Does not count timers down.</summary>
    public void FixedUpdate(float deltaTime, float time)
    {
        var state = current;
        var next = Run(state.fixUpdate, deltaTime, time);
        if (state == current && !Same(next, curState))
            Leave(next);
    }

    /// <summary>In place of <see cref="Update"/> while the owner stands still: a cooldown goes on, and nothing else happens.</summary>
    public void UpdateFreezeAction(T targetState)
    {
        if (Same(targetState, curState) && current.isTimed)
            current.timeLeft = Math.Max(0, current.timeLeft - EngineTime.deltaTime);
    }

    private static bool Same(T a, T b) => EqualityComparer<T>.Default.Equals(a, b);

    private T Run(StateFuncDelegate? function, float deltaTime, float time) => function == null ? curState : function(deltaTime, time);

    private void Leave(T next)
    {
        current.WindUp();
        Move(next);
    }

    private void Move(T next)
    {
        current.exit?.Invoke();
        Enter(next);
    }

    private void Enter(T state)
    {
        curState = state;
        current.enter?.Invoke();
    }

    private bool TryEnter(T state, string operation)
    {
        if (!IsDefined(state, operation))
            return false;
        curState = state;
        return true;
    }

    private bool IsDefined(T state, string operation)
    {
        if (_states.ContainsKey(state))
            return true;
        VaelLog.Error($"VaelStateMachine.{operation}: state is not defined: {state}");
        return false;
    }

    private void SetTimer(T state, T next, float duration, AutoNext mode)
    {
        if (_states.TryGetValue(state, out var info))
        {
            info.nextState = next;
            info.duration = duration;
            info.timeLeft = duration;
            info.autoNext = mode;
        }
    }

    private void SetTimeLeft(float leftTime)
    {
        if (leftTime > 0 && current.isTimed)
            current.timeLeft = leftTime;
    }

    private sealed class StateInfo
    {
        public StateFuncDelegate? update, fixUpdate;
        public StateChangeDelegate? enter, exit;
        public readonly Dictionary<E, (T nextState, TriggerDelegate? trigger)> events = [];
        public AutoNext autoNext;
        public float duration, timeLeft;
        public T nextState = default!;

        public bool isTimed => autoNext != AutoNext.No;

        /// <summary>Timers are wound up when a state is left, not when it is entered.</summary>
        public void WindUp()
        {
            if (autoNext == AutoNext.Once)
            {
                autoNext = AutoNext.No;
                duration = 0;
            }

            timeLeft = duration;
        }
    }
}
