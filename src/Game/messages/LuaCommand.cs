/// <summary>Answers a message with a Lua class: a new instance hears it as Execute.</summary>
public class LuaCommand(LuaTable commandClass) : IVaelCommand
{
    public void Execute(IVaelMessage message)
    {
        if (!commandClass.TryBegin("New", out var made))
            return;
        using var command = made.GetOrDefault<LuaTable>();
        if (command is not null && command.TryBegin("Execute", out var call))
            call.With(message).Run();
    }
}
