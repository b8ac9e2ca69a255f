/// <summary>A component that hears messages: of the lobby, unless it has chosen another namespace.</summary>
public class VaelView : EngineComponent, IVaelView
{
    private int _namespaceId = Const.VaelMessageNamepace_Default_0;

    /// <summary>Whose messages the plain forms mean; below 0: the lobby's.</summary>
    public void SetMessageNamespace(int id) => _namespaceId = Math.Max(Const.VaelMessageNamepace_Default_0, id);

    public virtual void OnMessage(IVaelMessage message) { }

    public void RegisterMessage(string message) => RegisterNsMessage(_namespaceId, message);
    public void RegisterMessage(List<string>? messages) => RegisterNsMessage(_namespaceId, messages);
    public void RegisterMultiMessage(string[]? messages) => RegisterNsMultiMessage(_namespaceId, messages);

    public void RemoveMessage(string message) => RemoveNsMessage(_namespaceId, message);
    public void RemoveMultiMessage(List<string>? messages) => RemoveNsMultiMessage(_namespaceId, messages);
    public void RemoveMultiMessage(string[]? messages) => RemoveNsMultiMessage(_namespaceId, messages?.ToList());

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
