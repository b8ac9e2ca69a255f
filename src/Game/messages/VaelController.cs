/// <summary>One namespace of messages: who answers which name.</summary>
public class VaelController
{
    private readonly Dictionary<string, Func<IVaelCommand?>> _commands = [];
    private readonly OrderedDictionary<IVaelView, List<string>> _views = new(ReferenceEqualityComparer.Instance);

    /// <summary>The views of each name, worked out at its first message. A battle sends hundreds a second.</summary>
    private readonly Dictionary<string, IVaelView[]> _receivers = [];

    /// <summary>Forgets all commands and views.</summary>
    public void Clear()
    {
        _commands.Clear();
        _views.Clear();
        _receivers.Clear();
    }

    public void RegisterCommand(string name, Type commandType) => _commands[name] = () => Activator.CreateInstance(commandType) as IVaelCommand;

    /// <param name="commandClass">A Lua class with the function Execute.</param>
    public void RegisterCommand(string name, LuaTable commandClass) => _commands[name] = () => new LuaCommand(commandClass);

    public void RemoveCommand(string name) => _commands.Remove(name);

    public bool HasCommand(string name) => _commands.ContainsKey(name);

    /// <summary>A view keeps the place of its first registration, also when it leaves all names for a while.</summary>
    public void RegisterViewCommand(IVaelView view, IEnumerable<string> names)
    {
        if (!_views.TryGetValue(view, out var known))
            _views.Add(view, known = []);
        foreach (var name in names)
            if (!known.Contains(name))
                known.Add(name);
        _receivers.Clear();
    }

    public void RemoveViewCommand(IVaelView view, IEnumerable<string> names)
    {
        if (!_views.TryGetValue(view, out var known))
            return;
        foreach (var name in names)
            known.Remove(name);
        _receivers.Clear();
    }

    /// <summary>Hands the message to the command of its name; only where there is none do the views get it.</summary>
    public void ExecuteCommand(IVaelMessage message)
    {
        if (_commands.TryGetValue(message.name, out var make))
        {
            make()?.Execute(message);
            return;
        }

        // A receiver may send and register as it likes: the list stays as it was when the message came.
        if (!_receivers.TryGetValue(message.name, out var views))
            _receivers[message.name] = views = FindViews(message.name);
        foreach (var view in views)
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
