/// <summary>Fields and methods of one Lua table, for values without a type. Around anything else it does nothing.</summary>
public class VaelLuaTableAgent(object? value)
{
    public LuaTable? table { get; } = value as LuaTable;

    public object? Get(string key) => table?.Get<object>(key);
    public object? Get(int key) => table?.Get<object>(key);
    public void Set(string key, object? value) => table?.Set(key, value);
    public void Set(int key, object? value) => table?.Set(key, value);

    public void Call(string method, params ReadOnlySpan<object?> arguments) => Invoke(method, arguments);

    public object? Invoke(string method, params ReadOnlySpan<object?> arguments)
    {
        if (table is null || !table.TryBegin(method, out var call))
            return null;
        foreach (var argument in arguments)
            call = call.With(argument);
        return call.GetOrDefault<object>();
    }
}
