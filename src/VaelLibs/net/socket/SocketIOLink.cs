using System.Collections.Concurrent;

/// <summary>
/// Keeps the game connected, beside the frames: opens a line, opens the next one after a loss,
/// answers the server's pings and queues what the game has to see.
/// </summary>
internal sealed class SocketIOLink(string url, float reconnectDelay, float inBackgroundDisconnectTime)
{
    /// <summary>A minimised game takes no events. The server then waits with the rest.</summary>
    private const int MostWaiting = 10_000;

    private readonly CancellationTokenSource _stop = new();
    private volatile TaskCompletionSource _foreground = Passed();
    private volatile SocketIOLine? _line;
    private volatile string? _sid;
    private Task _running = Task.CompletedTask;
    private Timer? _leaving;

    /// <summary>What happened and is still to be told on the main thread.</summary>
    public ConcurrentQueue<SocketIOEvent> events { get; } = new();

    /// <summary>Answers to the game's own events.</summary>
    public ConcurrentQueue<Packet> answers { get; } = new();

    /// <summary>The last line that was opened; it may be closed by now.</summary>
    public SocketIOLine? line => _line;

    /// <summary>The server's name for the last session.</summary>
    public string? sid => _sid;

    public void Start()
    {
        _leaving = new Timer(_ => LeaveInBackground());
        _running = Task.Run(Run);
    }

    /// <summary>Says goodbye and opens no further line. The task ends when all has been sent.</summary>
    public Task Stop()
    {
        _stop.Cancel();
        _leaving?.Dispose();
        _line?.Close();
        return _running;
    }

    public void SetInBackground(bool isInBackground)
    {
        if (_stop.IsCancellationRequested || isInBackground != _foreground.Task.IsCompleted)
            return;
        if (isInBackground)
            _foreground = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        else
            _foreground.SetResult();
        var wait = isInBackground && inBackgroundDisconnectTime > 0 ? TimeSpan.FromSeconds(inBackgroundDisconnectTime) : Timeout.InfiniteTimeSpan;
        _leaving?.Change(wait, Timeout.InfiniteTimeSpan);
    }

    private static TaskCompletionSource Passed()
    {
        var passed = new TaskCompletionSource();
        passed.SetResult();
        return passed;
    }

    /// <summary>Whoever closed the connection hears no more of it: the next game may have begun.</summary>
    private void Log(string text) => MainThread.Post(() =>
    {
        if (!_stop.IsCancellationRequested)
            EngineLog.Log("[SocketIO] " + text);
    });

    private void LeaveInBackground()
    {
        if (_foreground.Task.IsCompleted || _line is not { isOpen: true } line)
            return;
        Log("close when background");
        line.Close();
    }

    private async Task Run()
    {
        // Never quite 0, or an unreachable server would keep a processor busy.
        var delay = TimeSpan.FromMilliseconds(Math.Max(reconnectDelay * 1000, 10));
        try
        {
            for (var tries = 0; ; tries++)
            {
                await _foreground.Task.WaitAsync(_stop.Token);
                using var line = new SocketIOLine();
                var isOpen = await TryOpen(line);
                Log($"webSocket.Connect(), time={(int)delay.TotalMilliseconds},tryConnectTime={tries}");

                // It begins here also for a line that holds: one that breaks at once is not opened again at once.
                var pause = Task.Delay(delay, _stop.Token);
                if (isOpen)
                {
                    tries = -1;
                    await Serve(line);
                }

                Log("OnWebSocketClose");
                events.Enqueue(new SocketIOEvent("disconnect") { ended = line });
                await pause;
            }
        }
        catch (OperationCanceledException)
        {
            // Stopped.
        }
    }

    private async Task<bool> TryOpen(SocketIOLine line)
    {
        try
        {
            await line.Open(url, _stop.Token);
            return true;
        }
        catch (Exception e)
        {
            TellError(e);
            return false;
        }
    }

    private async Task Serve(SocketIOLine line)
    {
        Log("OnWebSocketOpen");
        _line = line;
        if (_stop.IsCancellationRequested)
            line.Close();
        var writing = line.Write();
        try
        {
            await foreach (var frame in line.Receive())
            {
                Handle(line, frame);
                while (events.Count + answers.Count > MostWaiting)
                    await Task.Delay(50, _stop.Token);
            }
        }
        catch (Exception e)
        {
            TellError(e);
        }

        line.Close();
        await writing;
    }

    private void Handle(SocketIOLine line, string frame)
    {
        try
        {
            var packet = Packet.Decode(frame);
            switch (packet.enginePacketType)
            {
                case EnginePacketType.OPEN:
                    _sid = packet.json?["sid"]?.asString;
                    Log($"HandleEngineOpen sid: {_sid}, {packet}");
                    Tell("open");
                    line.Send("40");
                    break;
                case EnginePacketType.CLOSE:
                    Log("HandleEngineClose" + packet);
                    break;
                case EnginePacketType.PING:
                    line.Send("3");
                    break;
                case EnginePacketType.PONG:
                    Log("Handle Pong ????");
                    break;
                case EnginePacketType.MESSAGE:
                    HandleMessage(line, packet);
                    break;
            }
        }
        catch (SocketIOException e)
        {
            TellError(e);
        }
    }

    private void HandleMessage(SocketIOLine line, Packet packet)
    {
        switch (packet.socketPacketType)
        {
            case SocketPacketType.CONNECT:
                Log("HandleMessage: CONNECT");
                line.Accept();
                Tell("connect");
                break;
            case SocketPacketType.DISCONNECT:
                Log("HandleMessage: DISCONNECT");
                break;
            case SocketPacketType.ERROR:
                MainThread.Post(() => EngineLog.Error("[SocketIO] HandleMessage: ERROR"));
                break;
            case SocketPacketType.EVENT when packet.json is not null:
                var message = SocketIOEvent.Parse(packet.json);
                message.packetId = packet.id;
                message.line = line;
                events.Enqueue(message);
                break;
            case SocketPacketType.ACK when packet.json is not null:
                answers.Enqueue(packet);
                break;
        }
    }

    private void Tell(string name) => events.Enqueue(new SocketIOEvent(name));

    private void TellError(Exception e)
    {
        if (_stop.IsCancellationRequested)
            return;
        Log("OnWebSocketError " + e.GetBaseException().Message);
        Tell("error");
    }
}
