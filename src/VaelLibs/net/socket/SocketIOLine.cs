using System.Buffers;
using System.Net.WebSockets;
using System.Text;
using System.Threading.Channels;

/// <summary>One WebSocket connection from its opening to its end. Every thread can send.</summary>
internal sealed class SocketIOLine : IDisposable
{
    private static readonly TimeSpan _openingLimit = TimeSpan.FromSeconds(20);
    private static readonly TimeSpan _closingLimit = TimeSpan.FromSeconds(3);
    private static readonly TimeSpan _goodbyePause = TimeSpan.FromMilliseconds(50);

    /// <summary>No answer of the game comes near it, and a message that never ends must not take all memory.</summary>
    private const int MostBytes = 16 * 1024 * 1024;

    private readonly ClientWebSocket _socket = new();
    private readonly Channel<string> _frames = Channel.CreateUnbounded<string>(new() { SingleReader = true });
    private readonly List<string> _early = [];
    private readonly CancellationTokenSource _end = new();
    private bool _isAccepted;

    public SocketIOLine()
    {
        // A phone that lost its network gets no word of it: only a probe without an echo tells.
        _socket.Options.KeepAliveInterval = TimeSpan.FromSeconds(20);
        _socket.Options.KeepAliveTimeout = TimeSpan.FromSeconds(20);
        _socket.Options.Proxy = new OuterProxy();
    }

    /// <summary>
    /// Until the game has been told of the end, and not merely until the end: what is sent in between belongs to the old
    /// line, like all that waits for an answer from it.
    /// </summary>
    public bool isOpen { get; set; } = true;

    public async Task Open(string url, CancellationToken stop)
    {
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(stop);
        limit.CancelAfter(_openingLimit);
        await _socket.ConnectAsync(new Uri(url), limit.Token);
    }

    /// <summary>False when the line is closed. Events wait until the server has accepted the client, for it hangs up on earlier ones.</summary>
    public bool Send(string frame)
    {
        lock (_early)
        {
            if (_isAccepted || frame is not ['4', '2' or '3', ..])
                return _frames.Writer.TryWrite(frame);
            _early.Add(frame);
            return true;
        }
    }

    /// <summary>The server takes events from now on.</summary>
    public void Accept()
    {
        lock (_early)
        {
            _isAccepted = true;
            foreach (var frame in _early)
                _frames.Writer.TryWrite(frame);
            _early.Clear();
        }
    }

    /// <summary>Sends what waits, says goodbye and closes.</summary>
    public void Close()
    {
        _frames.Writer.TryComplete();
        _end.CancelAfter(_closingLimit);
    }

    /// <summary>All frames that arrive until the server closes the line. A broken line throws.</summary>
    public async IAsyncEnumerable<string> Receive()
    {
        var message = new ArrayBufferWriter<byte>(4096);
        while (true)
        {
            var part = await _socket.ReceiveAsync(message.GetMemory(4096), _end.Token);
            if (part.MessageType == WebSocketMessageType.Close)
                yield break;
            message.Advance(part.Count);
            if (message.WrittenCount > MostBytes)
                throw new SocketIOException($"A message is longer than {MostBytes} bytes");
            if (!part.EndOfMessage)
                continue;
            if (part.MessageType == WebSocketMessageType.Text)
                yield return Encoding.UTF8.GetString(message.WrittenSpan);
            message.ResetWrittenCount();
        }
    }

    /// <summary>Writes the frames in the order in which they were sent, until <see cref="Close"/>.</summary>
    public async Task Write()
    {
        try
        {
            await foreach (var frame in _frames.Reader.ReadAllAsync())
                await _socket.SendAsync(Encoding.UTF8.GetBytes(frame), WebSocketMessageType.Text, true, _end.Token);
            if (_socket.State == WebSocketState.Open)
            {
                // Servers drop an event that arrives in one piece with the goodbye behind it.
                await Task.Delay(_goodbyePause);
                await _socket.SendAsync("41"u8.ToArray(), WebSocketMessageType.Text, true, _end.Token);
            }

            await _socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, _end.Token);
        }
        catch (Exception e) when (e is WebSocketException or OperationCanceledException or ObjectDisposedException or IOException)
        {
            // The line is broken. The receiving side notices it too, and tells.
            _frames.Writer.TryComplete();
        }
    }

    public void Dispose() => _socket.Dispose();
}
