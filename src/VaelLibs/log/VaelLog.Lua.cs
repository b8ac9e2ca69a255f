/*
 * Puts the stack of the running script behind log texts. Each method whose name ends in Lua joins
 * its text with LuaStack and hands the result to the method of the same name without that ending,
 * which leads to Write. LuaStackFormat serves errors that already carry a stack in their message;
 * Describe uses it for exceptions. Both ways end in LuaSection, whose tag HandleMessageAndTrace
 * later looks for to part the stack from the message.
 */
using System.Text;

/// <summary>All levels for scripts, with the script's stack behind the text.</summary>
public partial class VaelLog
{
    /// <summary>
    /// The line with which Lua begins a traceback. It is taken out because LuaTraceTag heads the
    /// section instead.
    /// </summary>
    private const string LuaStackHead = "stack traceback:";

    /// <summary>
    /// The stack is fetched before Write compares levels, so the callback runs even for an entry
    /// that is then dropped.
    /// </summary>
    public static void Debug2Lua(string s, EngineObject? context = null) => Debug2(s + LuaStack(), context);
    public static void DebugLua(string s, EngineObject? context = null) => Debug(s + LuaStack(), context);
    public static void Info2Lua(string s, EngineObject? context = null) => Info2(s + LuaStack(), context);
    public static void InfoLua(string s, EngineObject? context = null) => Info(s + LuaStack(), context);
    public static void Warning2Lua(string s, EngineObject? context = null) => Warning2(s + LuaStack(), context);
    public static void WarningLua(string s, EngineObject? context = null) => Warning(s + LuaStack(), context);
    public static void ErrorLua(string s, EngineObject? context = null) => Error(s + LuaStack(), context);

    public static void MDebug2Lua(string m, string s, EngineObject? context = null) => MDebug2(m, s + LuaStack(), context);
    public static void MDebugLua(string m, string s, EngineObject? context = null) => MDebug(m, s + LuaStack(), context);
    public static void MInfo2Lua(string m, string s, EngineObject? context = null) => MInfo2(m, s + LuaStack(), context);
    public static void MInfoLua(string m, string s, EngineObject? context = null) => MInfo(m, s + LuaStack(), context);
    public static void MWarning2Lua(string m, string s, EngineObject? context = null) => MWarning2(m, s + LuaStack(), context);
    public static void MWarningLua(string m, string s, EngineObject? context = null) => MWarning(m, s + LuaStack(), context);
    public static void MErrorLua(string m, string s, EngineObject? context = null) => MError(m, s + LuaStack(), context);

    /// <summary>
    /// Here the entry gets two sections: the script's stack as part of the text, then stackTrace,
    /// which Write adds behind it.
    /// </summary>
    public static void Warning2Lua(string s, string? stackTrace, EngineObject? context = null) => Warning2(s + LuaStack(), stackTrace, context);
    public static void ErrorLua(string s, string? stackTrace, EngineObject? context = null) => Error(s + LuaStack(), stackTrace, context);
    public static void MWarning2Lua(string m, string s, string? stackTrace, EngineObject? context = null) => MWarning2(m, s + LuaStack(), stackTrace, context);
    public static void MWarningLua(string m, string s, string? stackTrace, EngineObject? context = null) => MWarning(m, s + LuaStack(), stackTrace, context);
    public static void MErrorLua(string m, string s, string? stackTrace, EngineObject? context = null) => MError(m, s + LuaStack(), stackTrace, context);

    /// <summary>The running script's stack as a section to append; empty outside of scripts.</summary>
    public static string LuaStack()
    {
        // Null until a script host has set it, and again after a reset.
        if (getLuaStackCallback == null)
            return "";
        var stack = getLuaStackCallback().Replace(LuaStackHead, "").Trim();
        // Without this check a blank stack would leave a tag with nothing below it.
        return stack == "" ? "" : LuaSection(stack);
    }

    /// <summary>Turns the stack at the end of a script error into a section of its own.</summary>
    public static string LuaStackFormat(string luaErrorMsg)
    {
        // "a.lua:3: bad", the heading and the lines "f" and "g" become "a.lua:3: bad", the tag,
        // "f" and "g". A message without the heading comes back unchanged.
        var at = luaErrorMsg.IndexOf(LuaStackHead, StringComparison.Ordinal);
        return at < 0 ? luaErrorMsg : luaErrorMsg[..at].Trim() + LuaSection(luaErrorMsg[(at + LuaStackHead.Length)..]);
    }

    /// <summary>
    /// The line break in front keeps the tag off the last line of the text; one also follows the
    /// last line of the stack.
    /// </summary>
    private static string LuaSection(string stack)
    {
        var section = new StringBuilder($"\n{LuaTraceTag}\n");
        foreach (var line in Lines(stack))
            section.Append(line).Append('\n');
        return section.ToString();
    }

    /// <summary>
    /// Trimming also removes tabs and carriage returns, and a line of nothing but blanks is
    /// dropped.
    /// </summary>
    private static string[] Lines(string text) =>
        text.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
}
