/// <summary>Does something with the entries of the log, while it is switched on.</summary>
public class VaelLogReceiver : EngineComponent
{
    /// <summary>
    /// The base class never looks at this: each override has to test it itself, for the collector
    /// calls switched-off receivers too.
    /// </summary>
    public bool receiveEnable;

    /// <summary>
    /// Called by VaelLogCollector for entries that are neither masked nor repeated. What is thrown
    /// here is caught and logged there, so the other receivers still get the entry.
    /// </summary>
    public virtual void ReceiveMsg(LogEntryType type, string message, string stackTrace)
    {
    }

    public virtual void SetReceiveEnable(bool enable) => receiveEnable = enable;
}

/// <summary>Writes "debug.log", and "error.log" for all that is worse.</summary>
public class VaelLogReceiverFileWriter : VaelLogReceiver
{
    public override void ReceiveMsg(LogEntryType type, string message, string stackTrace)
    {
        if (!receiveEnable)
            return;

        string? text = message, trace = stackTrace;
        VaelLog.HandleColorForPureText(ref text, ref trace);
        var line = $"[{type}]:{text}{Environment.NewLine}";
        // Warnings count as worse too. They and errors go in as one line, such as
        // "[Warning]:text", and their trace is left out; only plain entries keep theirs.
        if (type != LogEntryType.Log)
            LogFile.Append("error.log", line);
        else if (trace == "")
            LogFile.Append("debug.log", line);
        else
            LogFile.Append("debug.log", string.Join(Environment.NewLine, $"{line}Stack Trace: ", trace, "--", ""));
    }
}

/// <summary>Sends errors and warnings to whoever collects them.</summary>
public class VaelLogReceiverErrorAPI : VaelLogReceiver
{
    /// <summary>Takes type, message and trace.</summary>
    public static Action<string, string, string>? logSendAPI;

    /// <summary>
    /// The delegate is static and would outlive a reset, so it must be set again after each one.
    /// </summary>
    static VaelLogReceiverErrorAPI() => GameLoop.onReset += () => logSendAPI = null;

    public override void ReceiveMsg(LogEntryType type, string message, string stackTrace)
    {
        if (receiveEnable && type != LogEntryType.Log)
            Send(logSendAPI, type, message, stackTrace);
    }

    /// <summary>
    /// Shared by both senders, each handing in its own delegate. Without one the entry is dropped,
    /// not kept for later.
    /// </summary>
    internal static void Send(Action<string, string, string>? send, LogEntryType type, string message, string stackTrace)
    {
        if (send == null)
            return;
        string? text = message, trace = stackTrace;
        VaelLog.HandleMessageAndTrace(ref text, ref trace);
        VaelLog.HandleColorForPureText(ref text!, ref trace);
        send($"{type}", text!, trace!);
    }
}

/// <summary>Sends every entry.</summary>
public class VaelLogReceiverLogAPI : VaelLogReceiver
{
    /// <inheritdoc cref="VaelLogReceiverErrorAPI.logSendAPI"/>
    public static Action<string, string, string>? logSendAPI;

    static VaelLogReceiverLogAPI() => GameLoop.onReset += () => logSendAPI = null;

    public override void ReceiveMsg(LogEntryType type, string message, string stackTrace)
    {
        // No filter by type: with both senders on, an error goes to both delegates.
        if (receiveEnable)
            VaelLogReceiverErrorAPI.Send(logSendAPI, type, message, stackTrace);
    }
}
