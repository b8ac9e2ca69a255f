/// <summary>A state value with actions around it. It changes only when the owner says so.</summary>
public class VaelSimpleStateMachine<T>(T initState) where T : notnull
{
    /// <summary>
    /// Only actions that were given are stored. A state without one, or one never added, is still
    /// valid: the lookup gives null and nothing runs.
    /// </summary>
    private readonly Dictionary<T, Action<float, float>> _update = [], _fixedUpdate = [];
    private readonly Dictionary<T, Action> _enter = [], _exit = [];

    public T state { get; private set; } = initState;

    public void AddState(T state, Action<float, float>? update = null, Action<float, float>? fixedUpdate = null, Action? enter = null, Action? exit = null)
    {
        // Each kind of action has its own dictionary, and a second action of the same kind for the
        // same state throws. A later call may still add a kind that the state lacks.
        Add(_update, update);
        Add(_fixedUpdate, fixedUpdate);
        Add(_enter, enter);
        Add(_exit, exit);

        void Add<A>(Dictionary<T, A> actions, A? action) where A : Delegate
        {
            if (action != null)
                actions.Add(state, action);
        }
    }

    public void Start() => _enter.GetValueOrDefault(state)?.Invoke();

    public void Start(T initState)
    {
        state = initState;
        Start();
    }

    public void Reset(T initState, bool callExitFunc, bool autoStart)
    {
        // Exit looks its action up by the current state, so it must run before the state is
        // replaced.
        if (callExitFunc)
            Exit();
        state = initState;
        if (autoStart)
            Start();
    }

    public void OnUpdate(float deltaTime, float time) => _update.GetValueOrDefault(state)?.Invoke(deltaTime, time);
    public void OnFixedUpdate(float deltaTime, float time) => _fixedUpdate.GetValueOrDefault(state)?.Invoke(deltaTime, time);

    public void Change(T newState, bool refreshWhenSameState = false)
    {
        // Without refreshWhenSameState, a change to the current state runs neither exit nor enter.
        if (EqualityComparer<T>.Default.Equals(newState, state))
        {
            if (refreshWhenSameState)
                Refresh();
            return;
        }

        // The exit action still sees the old state, and the enter action already sees the new one.
        Exit();
        Start(newState);
    }

    public virtual void Refresh()
    {
        Exit();
        Start();
    }

    private void Exit() => _exit.GetValueOrDefault(state)?.Invoke();
}
