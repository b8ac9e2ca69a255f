/// <summary>An error of a script that reached C#. The message begins with file and line.</summary>
public sealed class LuaException(string message, string traceback = "") : Exception(message)
{
    /// <summary>Where the script was when it failed, innermost call first.</summary>
    public string traceback { get; } = traceback;

    public override string ToString() => $"{Message}\n{traceback}\n{StackTrace}";
}

/// <summary>An argument of the wrong kind; the binding adds its position and the function's name.</summary>
internal sealed class LuaArgumentException(int position, string expected, string got) : Exception($"{expected} expected, got {got}")
{
    public int position { get; } = position;
}

internal sealed class LuaCountException(int given) : Exception($"no overload for method takes '{given}' arguments");
