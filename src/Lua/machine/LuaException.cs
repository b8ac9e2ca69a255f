/// <summary>An error of a script that reached C#. The message says where the script was, innermost call first.</summary>
public sealed class LuaException(string text, string traceback = "") : Exception(traceback == "" ? text : $"{text}\n{traceback}")
{
    /// <summary>The error alone; begins with file and line.</summary>
    public string text { get; } = text;
}

/// <summary>An argument of the wrong kind; the binding adds its position and the function's name.</summary>
internal sealed class LuaArgumentException(int position, string expected, string got) : Exception($"{expected} expected, got {got}")
{
    public int position { get; } = position;
}

internal sealed class LuaCountException(int given) : Exception($"no overload for method takes '{given}' arguments");
