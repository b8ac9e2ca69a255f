using System.Diagnostics;

/// <summary>Shows the game's classes to a new Lua machine. The list of all registrations is generated.</summary>
public static partial class LuaBinder
{
    public static void Bind(LuaMachine machine)
    {
        var start = Stopwatch.GetTimestamp();
        RegisterAll();
        LuaClasses.Link();
        EngineLog.Log($"Register lua type cost time: {Stopwatch.GetElapsedTime(start).TotalSeconds}");
    }
}
