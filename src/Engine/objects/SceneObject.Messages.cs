/// <summary>Messages: methods called by their name, wherever they are.</summary>
public sealed partial class SceneObject
{
    /// <summary>Calls the method of this name on every component of this object that has it.</summary>
    public bool Send(string method, object? argument = null)
    {
        var table = MessageTable.Of(method);
        using var receivers = Scratch<MessageTable.Receiver>.Take();
        table.Collect(components, receivers.list);
        return MessageTable.Deliver(receivers.list, argument);
    }

    /// <summary>Calls this object and all active ones below it.</summary>
    public bool Broadcast(string method, object? argument = null)
    {
        var table = MessageTable.Of(method);
        using var receivers = Scratch<MessageTable.Receiver>.Take();
        CollectBelow(table, receivers.list);
        return MessageTable.Deliver(receivers.list, argument);
    }

    /// <summary>Calls this object and all above it.</summary>
    public bool SendUp(string method, object? argument = null)
    {
        var table = MessageTable.Of(method);
        using var receivers = Scratch<MessageTable.Receiver>.Take();
        for (var at = transform; at is not null; at = at.parent)
            table.Collect(at.sceneObject.components, receivers.list);
        return MessageTable.Deliver(receivers.list, argument);
    }

    private void CollectBelow(MessageTable table, List<MessageTable.Receiver> receivers)
    {
        table.Collect(components, receivers);
        foreach (var child in transform.children)
            if (child.sceneObject._isActive)
                child.sceneObject.CollectBelow(table, receivers);
    }
}
