/// <summary>One namespace of messages: who answers which name.</summary>
public class VaelController
{
    private readonly Lock _lock = new();
    private readonly Dictionary<string, Type> _commands = [];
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

    public void RegisterCommand(string name, Type commandType)
    {
        lock (_lock)
            _commands[name] = commandType;
    }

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

    /// <summary>Hands the message to the command of its name; only where there is none do the views get it.</summary>
    public void ExecuteCommand(IVaelMessage message)
    {
        Type? commandType;
        IVaelView[]? views = null;
        lock (_lock)
        {
            var name = message.name;
            if (!_commands.TryGetValue(name, out commandType) && !_receivers.TryGetValue(name, out views))
                _receivers[name] = views = FindViews(name);
        }

        // Outside the lock: a receiver may send and register as it likes.
        if (commandType is not null)
            (Activator.CreateInstance(commandType) as IVaelCommand)?.Execute(message);
        else
            foreach (var view in views!)
                if (!IsGone(view))
                    view.OnMessage(message);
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
