/// <summary>A component that hears messages: of the lobby, unless it has chosen another namespace.</summary>
public class VaelView : EngineComponent, IVaelView
{
    private int _namespaceId = -1;

    /// <summary>Whose messages the plain forms mean; below 0: the lobby's.</summary>
    public void SetMessageNamespace(int id) => _namespaceId = id;

    public virtual void OnMessage(IVaelMessage message) { }

    public void RegisterMessage(string message) => RegisterNsMessage(Math.Max(0, _namespaceId), message);
    public void RegisterMessage(List<string>? messages) => RegisterNsMessage(Math.Max(0, _namespaceId), messages);
    public void RegisterMultiMessage(string[]? messages) => RegisterNsMultiMessage(Math.Max(0, _namespaceId), messages);

    public void RemoveMessage(string message) => RemoveNsMessage(Math.Max(0, _namespaceId), message);
    public void RemoveMultiMessage(List<string>? messages) => RemoveNsMultiMessage(Math.Max(0, _namespaceId), messages);
    public void RemoveMultiMessage(string[]? messages) => RemoveNsMultiMessage(Math.Max(0, _namespaceId), messages?.ToList());

    public void RegisterNsMessage(int namespaceId, string message) => VaelFacade.instance.RegisterNsViewCommand(namespaceId, this, message);
    public void RegisterNsMessage(int namespaceId, List<string>? messages) => RegisterNsMultiMessage(namespaceId, messages?.ToArray());

    public void RegisterNsMultiMessage(int namespaceId, string[]? messages)
    {
        if (messages is { Length: > 0 })
            VaelFacade.instance.RegisterNsMulituViewCommand(namespaceId, this, messages);
    }

    public void RemoveNsMessage(int namespaceId, string message) => VaelFacade.instance.RemoveNsViewCommand(namespaceId, this, message);
    public void RemoveMessage(int namespaceId, string message) => RemoveNsMessage(namespaceId, message);
    public void RemoveMultiMessage(int namespaceId, string[] messages) => VaelFacade.instance.RemoveNsMultiCommand(namespaceId, this, messages);

    public void RemoveNsMultiMessage(int namespaceId, List<string>? messages)
    {
        if (messages is { Count: > 0 })
            VaelFacade.instance.RemoveNsMultiCommand(namespaceId, this, [.. messages]);
    }
}
