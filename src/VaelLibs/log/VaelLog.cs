/// <summary>The game's log: levels with coloured tags, modules, and the script's stack where it helps.</summary>
public partial class VaelLog
{
    /// <summary>
    /// Write puts this in front of a trace, and HandleMessageAndTrace cuts the message where it
    /// first finds it, so both have to use the same constant.
    /// </summary>
    public const string InMsgStackTraceTag = "[StackTrace]";
    public const string LuaTraceTag = "[LuaTrace]";
    /// <summary>
    /// ColorMarkup strips the colour marks of these tags for plain text and leaves "[Error]"; a tag
    /// written in another form would keep its marks.
    /// </summary>
    public const string errorTag = "<color=#FF0000FF>[Error]</color>";
    public const string warnTag = "<color=#FF6200FF>[Warn]</color>";
    /// <summary>
    /// Without colours both kinds of warning read "[Warn]".
    /// </summary>
    public const string warn2Tag = "<color=#FFFF00FF>[Warn]</color>";
    public const string exceptionTag = "<color=#FF0000FF>[Exception]</color>";
    public const string moduleColor = "#D1F4FFFF";

    /// <summary>Debug and info entries below it are dropped; warnings and errors are always written.</summary>
    public static VaelLogLevel level;

    /// <summary>User and device, put in front of what a player copies from the log panels.</summary>
    public static string userInfoMsg = "";

    /// <summary>Gives the stack of the running script. The script host sets it.</summary>
    public static Func<string>? getLuaStackCallback;

    /// <summary>
    /// This only subscribes; the values are set when onReset is raised. Until then level is the
    /// zero value of its enum.
    /// </summary>
    static VaelLog() => GameLoop.onReset += () =>
    {
        level = VaelLogLevel.Debug2;
        userInfoMsg = "";
        // The script host has to set it again after a reset, or else LuaStack returns an empty
        // text.
        getLuaStackCallback = null;
    };

    /// <summary>From now on errors and warnings of everybody carry the script's stack.</summary>
    public static void Init()
    {
        // Calling Init again while a VaelLogHandler is in place changes nothing.
        if (EngineLog.handler is not VaelLogHandler)
            _ = new VaelLogHandler();
    }

    /// <summary>
    /// For a level known only at run time, Exception included. One that Write has no tag for writes
    /// nothing.
    /// </summary>
    public static void Log(VaelLogLevel level, string s, EngineObject? context = null) => Write(level, null, s, null, context);
    public static void MLog(VaelLogLevel level, string m, string s, EngineObject? context = null) => Write(level, m, s, null, context);

    public static void Debug2(string s, EngineObject? context = null) => Write(VaelLogLevel.Debug2, null, s, null, context);
    public static void Debug(string s, EngineObject? context = null) => Write(VaelLogLevel.Debug, null, s, null, context);
    public static void Info2(string s, EngineObject? context = null) => Write(VaelLogLevel.Info2, null, s, null, context);
    public static void Info(string s, EngineObject? context = null) => Write(VaelLogLevel.Info, null, s, null, context);
    public static void Warning2(string s, EngineObject? context = null) => Write(VaelLogLevel.Warning2, null, s, null, context);
    public static void Warning(string s, EngineObject? context = null) => Write(VaelLogLevel.Warning, null, s, null, context);
    public static void Error(string s, EngineObject? context = null) => Write(VaelLogLevel.Error, null, s, null, context);

    /// <summary>
    /// The module comes first and becomes a second tag: module "Net" and text "lost" read
    /// "[Debug2][Net]lost" once the colours are gone.
    /// </summary>
    public static void MDebug2(string m, string s, EngineObject? context = null) => Write(VaelLogLevel.Debug2, m, s, null, context);
    public static void MDebug(string m, string s, EngineObject? context = null) => Write(VaelLogLevel.Debug, m, s, null, context);
    public static void MInfo2(string m, string s, EngineObject? context = null) => Write(VaelLogLevel.Info2, m, s, null, context);
    public static void MInfo(string m, string s, EngineObject? context = null) => Write(VaelLogLevel.Info, m, s, null, context);
    public static void MWarning2(string m, string s, EngineObject? context = null) => Write(VaelLogLevel.Warning2, m, s, null, context);
    public static void MWarning(string m, string s, EngineObject? context = null) => Write(VaelLogLevel.Warning, m, s, null, context);
    public static void MError(string m, string s, EngineObject? context = null) => Write(VaelLogLevel.Error, m, s, null, context);

    /// <summary>
    /// Two strings mean text and trace here, not module and text; those need the methods with M. A
    /// null or empty trace adds no section.
    /// </summary>
    public static void Warning2(string s, string? stackTrace, EngineObject? context = null) => Write(VaelLogLevel.Warning2, null, s, stackTrace, context);
    public static void Warning(string s, string? stackTrace, EngineObject? context = null) => Write(VaelLogLevel.Warning, null, s, stackTrace, context);
    public static void Error(string s, string? stackTrace, EngineObject? context = null) => Write(VaelLogLevel.Error, null, s, stackTrace, context);

    public static void MWarning2(string m, string s, string? stackTrace, EngineObject? context = null) =>
        Write(VaelLogLevel.Warning2, m, s, stackTrace, context);

    public static void MWarning(string m, string s, string? stackTrace, EngineObject? context = null) =>
        Write(VaelLogLevel.Warning, m, s, stackTrace, context);

    public static void MError(string m, string s, string? stackTrace, EngineObject? context = null) =>
        Write(VaelLogLevel.Error, m, s, stackTrace, context);

    // What was thrown stands behind the text, with its cause and the way it took.
    public static void Warning(string s, Exception e, EngineObject? context = null) => Write(VaelLogLevel.Warning, null, s + Describe(e), $"{e}", context);
    /// <summary>
    /// Nothing is put between the text and the description, so the caller's text brings its own
    /// ending, such as ": ". The exception as a string, with its inner exceptions and stack,
    /// becomes the trace section.
    /// </summary>
    public static void Error(string s, Exception e, EngineObject? context = null) => Write(VaelLogLevel.Error, null, s + Describe(e), $"{e}", context);

    public static void MWarning(string m, string s, Exception e, EngineObject? context = null) =>
        Write(VaelLogLevel.Warning, m, s + Describe(e), $"{e}", context);

    public static void MError(string m, string s, Exception e, EngineObject? context = null) =>
        Write(VaelLogLevel.Error, m, s + Describe(e), $"{e}", context);

    /// <summary>
    /// A Lua traceback within the description becomes a section of its own. The line break at its
    /// end is trimmed because Write begins the next section with one.
    /// </summary>
    private static string Describe(Exception e) => LuaStackFormat(EngineLog.Describe(e)).TrimEnd();

    /// <summary>
    /// The methods above all end here. The text arrives finished, so dropping an entry does not
    /// save the work of building it.
    /// </summary>
    private static void Write(VaelLogLevel entryLevel, string? module, string text, string? stackTrace, EngineObject? context)
    {
        // Relies on the order of the enum: debug and info have to stand below Warning2. With level
        // set to Error, Info is dropped, while Warning2 passes because the first condition is
        // false.
        if (entryLevel < VaelLogLevel.Warning2 && entryLevel < level)
            return;

        // Warning2 goes out as an ordinary Log entry; a handler that goes by type sees a warning
        // only from Warning upwards.
        var (tag, type) = entryLevel switch
        {
            VaelLogLevel.Debug2 => ("<color=#0B66CBFF>[Debug2]</color>", LogEntryType.Log),
            VaelLogLevel.Debug => ("<color=#D7A5FFFF>[Debug]</color>", LogEntryType.Log),
            VaelLogLevel.Info2 => ("<color=#75F3FFFF>[Info2]</color>", LogEntryType.Log),
            VaelLogLevel.Info => ("<color=#60FF60FF>[Info]</color>", LogEntryType.Log),
            VaelLogLevel.Warning2 => (warn2Tag, LogEntryType.Log),
            VaelLogLevel.Warning => (warnTag, LogEntryType.Warning),
            VaelLogLevel.Error => (errorTag, LogEntryType.Error),
            VaelLogLevel.Exception => (exceptionTag, LogEntryType.Exception),
            _ => ("", LogEntryType.Log),
        };
        // Only the last case above gives an empty tag, so this drops levels that have no case.
        if (tag == "")
            return;

        // Null alone means no module; an empty name would still show as "[]".
        if (module != null)
            tag += $"<color={moduleColor}>[{module}]</color>";
        // Stands last, behind any script section in the text. HandleMessageAndTrace cuts off this
        // tag first and the Lua tag second; in the opposite order the script's stack would end up
        // inside this section. Text "lost" with trace "A()" gives "lost", the tag and "A()" on
        // three lines.
        var section = string.IsNullOrEmpty(stackTrace) ? "" : $"\n{InMsgStackTraceTag}\n{stackTrace}";
        EngineLog.handler.Entry(type, tag + text + section, context);
    }
}

/// <summary>The shortest way to a log line, for scripts.</summary>
public class VaelDebug
{
    /// <summary>
    /// Follows the rules of Info: dropped when level is higher, and without the script's stack,
    /// which InfoLua would add.
    /// </summary>
    public static void Log(string s) => VaelLog.Info(s);
}
