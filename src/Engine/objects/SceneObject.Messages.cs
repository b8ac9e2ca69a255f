/// <summary>Messages: methods called by their name, wherever they are.</summary>
public sealed partial class SceneObject
{
    /// <summary>Calls the method of this name on every component of this object that has it.</summary>
    public bool Send(string method, object? argument = null)
    {
        using var receivers = Scratch<Component>.Take();
        receivers.list.AddRange(components);
        return MessageTable.Of(method).Deliver(receivers.list, argument);
    }

    /// <summary>The same for this object and all active ones below it.</summary>
    public bool Broadcast(string method, object? argument = null)
    {
        using var receivers = Scratch<Component>.Take();
        CollectReceivers(receivers.list);
        return MessageTable.Of(method).Deliver(receivers.list, argument);
    }

    /// <summary>The same for this object and all above it.</summary>
    public bool SendUp(string method, object? argument = null)
    {
        using var receivers = Scratch<Component>.Take();
        for (var at = transform; at is not null; at = at.parent)
            receivers.list.AddRange(at.sceneObject.components);
        return MessageTable.Of(method).Deliver(receivers.list, argument);
    }

    private void CollectReceivers(List<Component> receivers)
    {
        receivers.AddRange(components);
        foreach (var child in transform.children)
            if (child.sceneObject._isActive)
                child.sceneObject.CollectReceivers(receivers);
    }
}
