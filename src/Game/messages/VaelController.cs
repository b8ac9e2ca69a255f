using System.Runtime.ExceptionServices;

/// <summary>One namespace of messages: who answers which name.</summary>
public class VaelController
{
    // Held while the lists below are read or changed, and never while somebody answers: he may send and register in turn.
    private readonly Lock _lock = new();

    private readonly Dictionary<string, Func<IVaelCommand?>> _commands = [];
    private readonly OrderedDictionary<IVaelView, List<string>> _views = new(ReferenceEqualityComparer.Instance);

    /// <summary>The views of each name, worked out at its first message. A battle sends hundreds a second.</summary>
    private readonly Dictionary<string, IVaelView[]> _receivers = [];

    /// <summary>Forgets all commands and views.</summary>
    public void Clear()
    {
        lock (_lock)
        {
            _commands.Clear();
            _views.Clear();
            _receivers.Clear();
        }
    }

    public void RegisterCommand(string name, Type commandType) => Register(name, () => Activator.CreateInstance(commandType) as IVaelCommand);

    /// <param name="commandClass">A Lua class with the function Execute.</param>
    public void RegisterCommand(string name, LuaTable commandClass) => Register(name, () => new LuaCommand(commandClass));

    public void RemoveCommand(string name)
    {
        lock (_lock)
            _commands.Remove(name);
    }

    public bool HasCommand(string name)
    {
        lock (_lock)
            return _commands.ContainsKey(name);
    }

    /// <summary>A view keeps the place of its first registration, also when it leaves all names for a while.</summary>
    public void RegisterViewCommand(IVaelView view, IEnumerable<string> names)
    {
        lock (_lock)
        {
            if (!_views.TryGetValue(view, out var known))
                _views.Add(view, known = []);
            foreach (var name in names)
                if (!known.Contains(name))
                    known.Add(name);
            _receivers.Clear();
        }
    }

    public void RemoveViewCommand(IVaelView view, IEnumerable<string> names)
    {
        lock (_lock)
        {
            if (!_views.TryGetValue(view, out var known))
                return;
            foreach (var name in names)
                known.Remove(name);
            _receivers.Clear();
        }
    }

    /// <summary>
    /// Hands the message to the command of its name; only where there is none do the views get it. All of them hear it, though some
    /// fail, and then the sender learns of that.
    /// </summary>
    public void ExecuteCommand(IVaelMessage message)
    {
        // A receiver may send and register as it likes: the list stays as it was when the message came.
        IVaelView[]? views = null;
        Func<IVaelCommand?>? make;
        lock (_lock)
            if (!_commands.TryGetValue(message.name, out make) && !_receivers.TryGetValue(message.name, out views))
                _receivers[message.name] = views = FindViews(message.name);

        make?.Invoke()?.Execute(message);
        List<Exception>? faults = null;
        foreach (var view in views ?? [])
            try
            {
                if (!IsGone(view))
                    view.OnMessage(message);
            }
            catch (Exception e)
            {
                (faults ??= []).Add(e);
            }

        if (faults is [var fault])
            ExceptionDispatchInfo.Throw(fault);
        if (faults is not null)
            throw new AggregateException(faults);
    }

    private void Register(string name, Func<IVaelCommand?> make)
    {
        lock (_lock)
            _commands[name] = make;
    }

    private IVaelView[] FindViews(string name)
    {
        for (var i = _views.Count - 1; i >= 0; i--)
            if (IsGone(_views.GetAt(i).Key))
                _views.RemoveAt(i);
        return [.. _views.Where(v => v.Value.Contains(name)).Select(v => v.Key)];
    }

    private static bool IsGone(IVaelView view) => view is EngineObject { isGone: true };
}
