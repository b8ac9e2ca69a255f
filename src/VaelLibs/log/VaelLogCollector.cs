/// <summary>Hands the log to its receivers, without what is masked and what was just said.</summary>
public class VaelLogCollector : EngineComponent
{
    /// <summary>So many entries back, an equal one is dropped. This keeps an error of every frame from flooding files and servers.</summary>
    public int preventDuplicateBufferCount = 10;

    public readonly List<VaelLogReceiver> receivers = [];

    private readonly Queue<(LogEntryType, string, string)> _lastMsg = [];

    public void AddRecevier(VaelLogReceiver receiver) => receivers.Add(receiver);

    public override void OnEnable() => EngineLog.onEntry += Take;
    public override void OnDisable() => EngineLog.onEntry -= Take;

    private void Take(string message, string stackTrace, LogEntryType type)
    {
        if (type == LogEntryType.Error && VaelLogErrorMask.IsMaskError(message) || type == LogEntryType.Warning && VaelLogErrorMask.IsMaskWarning(message))
            return;

        foreach (var (lastType, lastMessage, lastTrace) in _lastMsg)
            // In a flood of errors only the first ones have a trace.
            if (lastType == type && lastMessage == message && (lastTrace == stackTrace || lastTrace == "" || stackTrace == ""))
                return;
        _lastMsg.Enqueue((type, message, stackTrace));
        if (_lastMsg.Count > preventDuplicateBufferCount)
            _lastMsg.Dequeue();

        // A receiver may take itself out.
        foreach (var receiver in receivers.ToArray())
            try
            {
                if (receiver == null)
                    receivers.Remove(receiver!);
                else
                    receiver.ReceiveMsg(type, message, stackTrace);
            }
            catch (Exception e)
            {
                EngineLog.Exception(e, receiver);
            }
    }
}
