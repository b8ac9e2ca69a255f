/// <summary>The switchboard of the game: messages in numbered namespaces (0 lobby, 1 battle) and the managers of all sorts.</summary>
public partial class VaelFacade
{
    private readonly VaelController[] _controllers;

    static VaelFacade() => GameLoop.onReset += () =>
    {
        instance = null!;
        _managers.Clear();
        _managerNode = null;
    };

    private VaelFacade(int namespaceCount)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(namespaceCount, 1);
        _controllers = [.. Enumerable.Range(0, namespaceCount).Select(_ => new VaelController())];
    }

    /// <summary>Made once while the game starts; nothing can be sent before.</summary>
    public static VaelFacade instance { get; private set; } = null!;

    public VaelController controller => _controllers[Const.VaelMessageNamepace_Default_0];

    /// <summary>The one facade. A later call changes nothing about it.</summary>
    public static VaelFacade Init(int namespaceCount = 2) => instance ??= new VaelFacade(namespaceCount);

    public void RegisterCommand(string commandName, Type commandType) => controller.RegisterCommand(commandName, commandType);
    public void RegisterCommand(string commandName, LuaTable commandClass) => controller.RegisterCommand(commandName, commandClass);
    public void RegisterNsCommand(int namespaceId, string commandName, Type commandType) => Find(namespaceId)?.RegisterCommand(commandName, commandType);

    public void RegisterNsCommand(int namespaceId, string commandName, LuaTable commandClass) =>
        Find(namespaceId)?.RegisterCommand(commandName, commandClass);

    public void RegisterMultiCommand(Type commandType, params string[] commandNames) =>
        RegisterNsMultiCommand(Const.VaelMessageNamepace_Default_0, commandType, commandNames);

    public void RegisterNsMultiCommand(int namespaceId, Type commandType, params string[] commandNames)
    {
        foreach (var name in commandNames)
            RegisterNsCommand(namespaceId, name, commandType);
    }

    public void RegisterMultiCommand(LuaTable commandClass, params string[] commandNames) =>
        RegisterNsMultiCommand(Const.VaelMessageNamepace_Default_0, commandClass, commandNames);

    public void RegisterNsMultiCommand(int namespaceId, LuaTable commandClass, params string[] commandNames)
    {
        foreach (var name in commandNames)
            RegisterNsCommand(namespaceId, name, commandClass);
    }

    public void RemoveCommand(string commandName) => controller.RemoveCommand(commandName);
    public void RemoveNsCommand(int namespaceId, string commandName) => Find(namespaceId)?.RemoveCommand(commandName);

    public void RemoveMultiCommand(params string[] commandName) => RemoveNsMultiCommand(Const.VaelMessageNamepace_Default_0, commandName);

    public void RemoveNsMultiCommand(int namespaceId, params string[] commandName)
    {
        foreach (var name in commandName)
            RemoveNsCommand(namespaceId, name);
    }

    public bool HasCommand(string commandName) => controller.HasCommand(commandName);
    public bool HasNsCommand(int namespaceId, string commandName) => Find(namespaceId)?.HasCommand(commandName) ?? false;

    /// <summary>Empties a namespace: commands and views.</summary>
    public void ClearNsCommand(int namespaceId) => Find(namespaceId)?.Clear();

    public void RegisterViewCommand(IVaelView view, string commandName) => controller.RegisterViewCommand(view, [commandName]);
    public void RegisterNsViewCommand(int namespaceId, IVaelView view, string commandName) => Find(namespaceId)?.RegisterViewCommand(view, [commandName]);
    public void RegisterMultiViewCommand(IVaelView view, string[] commandNames) => controller.RegisterViewCommand(view, commandNames);

    public void RegisterNsMulituViewCommand(int namespaceId, IVaelView view, string[] commandNames) =>
        Find(namespaceId)?.RegisterViewCommand(view, commandNames);

    public void RemoveViewCommand(IVaelView view, string commandName) => controller.RemoveViewCommand(view, [commandName]);
    public void RemoveNsViewCommand(int namespaceId, IVaelView view, string commandName) => Find(namespaceId)?.RemoveViewCommand(view, [commandName]);
    public void RemoveMultiCommand(IVaelView view, string[] commandNames) => controller.RemoveViewCommand(view, commandNames);
    public void RemoveNsMultiCommand(int namespaceId, IVaelView view, string[] commandNames) => Find(namespaceId)?.RemoveViewCommand(view, commandNames);

    public void SendMessageCommand(IVaelMessage message) => controller.ExecuteCommand(message);
    public void SendMessageCommand(string message) => SendNsMessageCommand(Const.VaelMessageNamepace_Default_0, message);
    public void SendMessageCommand(string message, object? body) => SendNsMessageCommand(Const.VaelMessageNamepace_Default_0, message, body);

    public void SendNsMessageCommand(int namespaceId, IVaelMessage message) => Find(namespaceId)?.ExecuteCommand(message);
    public void SendNsMessageCommand(int namespaceId, string message) => Find(namespaceId)?.ExecuteCommand(new VaelMessage(message));

    /// <summary>Sends a message with a body; JSON goes as a <see cref="VaelJSONMessage"/>.</summary>
    public void SendNsMessageCommand(int namespaceId, string message, object? body) =>
        Find(namespaceId)?.ExecuteCommand(body is JsonNode json ? new VaelJSONMessage(message, json) : new VaelMessage(message, body));

    /// <summary>A namespace that does not exist takes no messages and has no receivers.</summary>
    private VaelController? Find(int namespaceId) => namespaceId >= 0 && namespaceId < _controllers.Length ? _controllers[namespaceId] : null;
}
