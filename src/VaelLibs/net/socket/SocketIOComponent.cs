/// <summary>
/// The game's line to its server: named events in both directions, with answers where somebody wants them.
/// All handlers run on the main thread.
/// </summary>
public class SocketIOComponent : EngineComponent
{
    public string url = "ws://127.0.0.1/socket.io/?EIO=4&transport=websocket";
    public bool autoConnect;

    /// <summary>Seconds from one attempt to connect to the next.</summary>
    public float reconnectDelay = 5;

    /// <summary>Seconds until an event without a limit of its own counts as unanswered.</summary>
    public float ackExpirationTime = 1800;

    // The server sets the pace of the heartbeat. These two are only carried along.
    public float pingInterval = 25;
    public float pingTimeout = 60;

    /// <summary>Seconds after which a minimised game leaves the server; 0 for never.</summary>
    public float inBackgroundDisconnectTime = 180;

    private readonly Dictionary<string, Action<SocketIOEvent>?> _handlers = [];

    /// <summary>Own events that wait for an answer, the oldest first. Answers come mostly in this order, so the search is short.</summary>
    private readonly List<Asked> _unanswered = [];

    /// <summary>Events of the server that want an answer, with the line on which it must go.</summary>
    private readonly OrderedDictionary<int, SocketIOLine> _owed = [];

    /// <summary>The game answers within a frame or two. What nobody answers is forgotten in the end.</summary>
    private const int MostOwed = 1000;

    private SocketIOLink? _link;
    private SocketIOLine? _line;
    private int _packetId;

    /// <summary>An own event that waits for its answer.</summary>
    private sealed record Asked(int packetId, double time, float timeout, SocketIOLine? line, Action<JsonNode?>? action);

    /// <summary>The server's name for the session; null before the first one.</summary>
    public string? sid => _link?.sid;

    /// <summary>Also while the line is saying goodbye.</summary>
    public bool IsConnected => _link?.line is { isOpen: true };

    /// <summary>Always 0: the server probes the line, so there is no round trip to measure here.</summary>
    public int pingPongTimeMS => 0;

    /// <summary>Begins to connect, and keeps connected until <see cref="Close"/>.</summary>
    public void Connect()
    {
        _link?.Stop();
        _link = new SocketIOLink(url, reconnectDelay, inBackgroundDisconnectTime);
        _link.Start();
    }

    public void Close() => _link?.Stop();

    public void On(string ev, Action<SocketIOEvent> handler) => _handlers[ev] = _handlers.GetValueOrDefault(ev) + handler;

    public bool Has(string ev, Action<SocketIOEvent> handler) =>
        _handlers.GetValueOrDefault(ev)?.GetInvocationList().Contains(handler) == true;

    public void Off(string ev, Action<SocketIOEvent> handler) => _handlers[ev] = _handlers.GetValueOrDefault(ev) - handler;

    public void Emit(string ev, JsonNode? data = null) => Send(_link?.line, SocketPacketType.EVENT, -1, Payload(ev, data));

    public void Emit(string ev, Action<JsonNode?> action, float timeout = 0) => Emit(ev, null, action, timeout);

    /// <param name="action">Gets the answer's array, or null when none came in time or the line broke.</param>
    /// <param name="timeout">Seconds; 0 for <see cref="ackExpirationTime"/>.</param>
    public void Emit(string ev, JsonNode? data, Action<JsonNode?>? action, float timeout = 0)
    {
        var line = _link?.line;
        _unanswered.Add(new Asked(++_packetId, EngineTime.realTime, timeout, line, action));
        Send(line, SocketPacketType.EVENT, _packetId, Payload(ev, data));
    }

    /// <summary>Answers an event of the server. False when it wants no answer, or no more.</summary>
    public bool Ack(int packetId, JsonNode? data)
    {
        // Servers know plain values as texts.
        var value = data is { isNumber: true } or { isBool: true } ? data.ToString() : data;
        return _owed.Remove(packetId, out var line) && Send(line, SocketPacketType.ACK, packetId, JsonNode.Array(value));
    }

    /// <summary>Waits for no answer any longer.</summary>
    /// <param name="callback">Whether those who wait are told.</param>
    public void ClearAck(bool callback)
    {
        var dropped = _unanswered.ToArray();
        _unanswered.Clear();
        _owed.Clear();
        if (callback)
            foreach (var ack in dropped)
                Tell(ack.action, null);
    }

    public override void Start()
    {
        if (autoConnect)
            Connect();
    }

    public override void Update()
    {
        if (_link is not { } link)
            return;

        // Looked up first: the end of the line before it is among the events then, and is told before anybody's question is dropped.
        var line = link.line;

        // Only what is here now: a handler that causes the next event must not hold the frame.
        for (var left = link.events.Count; left > 0 && link == _link && link.events.TryDequeue(out var happened); left--)
            Dispatch(happened);
        for (var left = link.answers.Count; left > 0 && link == _link && link.answers.TryDequeue(out var answer); left--)
            if (_unanswered.FindIndex(a => a.packetId == answer.id) is var index and >= 0)
                Finish(index, answer.json);

        DropThoseOfLostLines(line);
        if (_unanswered is [var oldest, ..] && EngineTime.realTime - oldest.time >= (oldest.timeout > 0 ? oldest.timeout : ackExpirationTime))
            Finish(0, null);
    }

    public override void OnApplicationPause(bool paused)
    {
        EngineLog.Log($"[SocketIO] OnApplicationPause {paused}");
        _link?.SetInBackground(paused);
    }

    public override void OnApplicationQuit()
    {
        // The process ends right after this, and the last words should still reach the server.
        SayGoodbye("quit")?.Wait(TimeSpan.FromSeconds(1));
    }

    public override void OnDestroy() => SayGoodbye("destroyed");

    private static JsonNode Payload(string ev, JsonNode? data) => data is null ? JsonNode.Array(ev) : JsonNode.Array(ev, data);

    private static bool Send(SocketIOLine? line, SocketPacketType type, int id, JsonNode json) =>
        line?.Send(new Packet { enginePacketType = EnginePacketType.MESSAGE, socketPacketType = type, id = id, json = json }.Encode()) == true;

    private void Dispatch(SocketIOEvent happened)
    {
        happened.ended?.isOpen = false;
        if (_owed.Count >= MostOwed)
            _owed.RemoveAt(0);
        if (happened.needACK)
            _owed[happened.packetId] = happened.line!;
        Tell(_handlers.GetValueOrDefault(happened.name), happened);
    }

    private void Finish(int index, JsonNode? answer)
    {
        var ack = _unanswered[index];
        _unanswered.RemoveAt(index);
        Tell(ack.action, answer);
    }

    /// <summary>A listener that fails neither keeps the news from the others nor a line from ending.</summary>
    private void Tell<T>(Action<T>? listeners, T news)
    {
        foreach (var tell in Delegate.EnumerateInvocationList(listeners))
            try
            {
                tell(news);
            }
            catch (Exception e)
            {
                EngineLog.Exception(e, this);
            }
    }

    /// <summary>The server answers only on the line on which it was asked. Who asked on an earlier one is told as soon as a new one is open.</summary>
    private void DropThoseOfLostLines(SocketIOLine? line)
    {
        if (_line == line)
            return;
        for (int index; (index = _unanswered.FindIndex(a => a.line != line && a.line != _link?.line)) >= 0;)
            Finish(index, null);
        _line = line;
    }

    private Task? SayGoodbye(string why)
    {
        if (_link is not { } link)
            return null;
        EngineLog.Log($"[SocketIO] {why}, connected={IsConnected}");
        if (IsConnected)
            Dispatch(new SocketIOEvent("beforeQuitClose"));
        _link = null;
        return link.Stop();
    }
}
