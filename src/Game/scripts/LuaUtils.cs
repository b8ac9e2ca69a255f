/// <summary>Finds the classes that definition tables name, in C# or in Lua.</summary>
public static class LuaUtils
{
    /// <summary>
    /// Decides what a class name means and hands it to the caller: "X.cs" is a C# class, "X.lua" a Lua class, "X" a C# class if there is one.
    /// Only classes of the family T count, so that a table cannot name just any class. False when nothing was made; the log says why.
    /// </summary>
    public static bool SmartCreate<T>(string? className, Action<Type> nativeCreate, Action<string> luaCreate) where T : class
    {
        const string who = "VaelLuaClient.SmartCreate: ";
        if (string.IsNullOrEmpty(className))
            return Fail(who + "empty name ");

        var onlyLua = className.EndsWith(".lua");
        var onlyNative = className.EndsWith(".cs");

        if (!onlyLua && GameClasses.Find(className, typeof(T)) is { } type)
            return Create(() => nativeCreate(type), "cs");
        if (!onlyNative && GuessLuaTypeName(onlyLua ? className[..^4] : className) is { } luaName)
            return Create(() => luaCreate(luaName), "lua");
        return Fail(onlyLua ? $"{who}Find lua-class fail : {className}: no found in lua"
            : onlyNative ? $"{who}Find cs-class fail : {className}: no found in cs"
            : $"{who}Find class fail : {className}: no found in anywhere");

        bool Create(Action create, string kind)
        {
            try
            {
                create();
                return true;
            }
            catch (Exception e)
            {
                VaelLog.Error($"{who}Create {kind}-class fail : {className}:", e);
                return false;
            }
        }

        static bool Fail(string text)
        {
            VaelLog.Error(text);
            return false;
        }
    }

    /// <summary>The Lua class that a bare name means: itself, the one under "Code2Lua", or the one with "Lua" behind it.</summary>
    public static string? GuessLuaTypeName(string name)
    {
        if (VaelLuaClient.instance == null || VaelLuaClient.instance.lua is not { } lua)
            return null;
        foreach (var guess in (string[])[name, "Code2Lua." + name, name + "Lua"])
        {
            // What scripts see of a C# class is a table too, but none of theirs.
            using var found = lua.Get<LuaTable>(guess);
            if (found is not null && lua.Get<Type>(guess) is null)
                return guess;
        }

        return null;
    }
}
