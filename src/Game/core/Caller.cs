/// <summary>Who asked for something, and may end it again: any object, a number, a text, or a table of a script.</summary>
public static class Caller
{
    /// <summary>Objects that only look alike are two, but a table of a script comes in a new wrapping each time.</summary>
    public static bool IsSame(object? a, object? b) => ReferenceEquals(a, b) || a is ValueType or string or LuaRef && a.Equals(b);
}
