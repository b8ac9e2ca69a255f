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

        var entry = (type, message, stackTrace);
        if (_lastMsg.Contains(entry))
            return;
        _lastMsg.Enqueue(entry);
        if (_lastMsg.Count > preventDuplicateBufferCount)
            _lastMsg.Dequeue();

        foreach (var receiver in receivers)
            receiver.ReceiveMsg(type, message, stackTrace);
    }
}
