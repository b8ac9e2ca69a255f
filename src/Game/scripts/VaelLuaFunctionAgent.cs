/// <summary>Script functions and values by name, for values without a type.</summary>
public static class VaelLuaFunctionAgent
{
    public static void Call(string name) => VaelLuaClient.instance.Call(name);
    public static void Call(string name, object? a) => VaelLuaClient.instance.Call(name, a);
    public static void Call(string name, object? a, object? b) => VaelLuaClient.instance.Call(name, a, b);
    public static void Call(string name, object? a, object? b, object? c) => VaelLuaClient.instance.Call<object?, object?, object?>(name, a, b, c);

    public static object? Invoke(string name) => VaelLuaClient.instance.Invoke(name);
    public static object? Invoke(string name, object? a) => VaelLuaClient.instance.Invoke(name, a);
    public static object? Invoke(string name, object? a, object? b) => VaelLuaClient.instance.Invoke(name, a, b);

    public static object? Invoke(string name, object? a, object? b, object? c) =>
        VaelLuaClient.instance.Invoke<object?, object?, object?, object>(name, a, b, c);

    /// <summary>The value at a dotted global path.</summary>
    public static object? Get(string fullName) => VaelLuaClient.instance.lua!.Get<object>(fullName);

    /// <summary>Runs a text of the game's own and gives its result.</summary>
    public static T? DoString<T>(string code) => VaelLuaClient.instance.lua!.Run<T>(code, "LuaState");
}
