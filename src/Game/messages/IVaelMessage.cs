/// <summary>What one part of the game tells the others: a name, and whatever goes with it.</summary>
public interface IVaelMessage
{
    string name { get; }
    object? body { get; set; }
    string? type { get; set; }
    string ToString();
}

/// <summary>Receives the messages it has registered for.</summary>
public interface IVaelView
{
    void OnMessage(IVaelMessage message);
}

/// <summary>Answers one kind of message. A new one is made for each message.</summary>
public interface IVaelCommand
{
    void Execute(IVaelMessage message);
}
