using System.Net.WebSockets;
using System.Text;
using System.Threading.Channels;

/// <summary>The line to one running game: its requests in, answers and news out.</summary>
internal sealed class GameLine(WebSocket socket, RequestDesk desk, int largestFrame)
{
    private static readonly TimeSpan _pingInterval = TimeSpan.FromSeconds(25), _pingTimeout = TimeSpan.FromSeconds(20);

    private readonly Channel<string> _out = Channel.CreateUnbounded<string>(new() { SingleReader = true });
    private readonly CancellationTokenSource _silence = new();
    private readonly string _sid = Guid.NewGuid().ToString("N");

    /// <summary>Until one side leaves.</summary>
    public async Task Serve()
    {
        Send(new Packet
        {
            enginePacketType = EnginePacketType.OPEN,
            json = new JsonNode
            {
                ["sid"] = _sid,
                ["upgrades"] = JsonNode.Array(),
                ["pingInterval"] = (int)_pingInterval.TotalMilliseconds,
                ["pingTimeout"] = (int)_pingTimeout.TotalMilliseconds,
                ["maxPayload"] = largestFrame,
            },
        });
        using var pings = new Timer(_ => Send(new Packet { enginePacketType = EnginePacketType.PING }), null, _pingInterval, _pingInterval);
        var writing = Write();
        try
        {
            while (await Receive() is { } frame && await Handle(frame))
            {
            }
        }
        catch (Exception e) when (e is WebSocketException or OperationCanceledException or SocketIOException)
        {
            // Gone without a goodbye, or no game at all.
        }

        _out.Writer.TryComplete();
        await writing;
        _silence.Dispose();
    }

    /// <summary>Tells the game something that it did not ask for.</summary>
    public void Push(string ev, JsonNode? body) =>
        Send(Message(SocketPacketType.EVENT, -1, body is null ? JsonNode.Array(ev) : JsonNode.Array(ev, body)));

    /// <summary>False when the game says goodbye.</summary>
    private async Task<bool> Handle(string frame)
    {
        var packet = Packet.Decode(frame);
        if (packet.enginePacketType == EnginePacketType.CLOSE || packet.socketPacketType == SocketPacketType.DISCONNECT)
            return false;
        if (packet.socketPacketType == SocketPacketType.CONNECT)
            Send(Message(SocketPacketType.CONNECT, -1, new JsonNode { ["sid"] = _sid }));
        else if (packet is { socketPacketType: SocketPacketType.EVENT, json: not null })
        {
            var answer = await desk.Answer(packet.json[0]?.asString ?? "", packet.json[1] ?? new JsonNode(), this);
            if (packet.id >= 0)
                Send(Message(SocketPacketType.ACK, packet.id, JsonNode.Array(answer)));
        }

        return true;
    }

    private static Packet Message(SocketPacketType type, int id, JsonNode json) =>
        new() { enginePacketType = EnginePacketType.MESSAGE, socketPacketType = type, id = id, json = json };

    private void Send(Packet packet) => _out.Writer.TryWrite(packet.Encode());

    private async Task<string?> Receive()
    {
        var message = new MemoryStream();
        var buffer = new byte[4096];
        while (true)
        {
            // Whoever leaves a ping unanswered is gone.
            _silence.CancelAfter(_pingInterval + _pingTimeout);
            var part = await socket.ReceiveAsync(buffer, _silence.Token);
            if (part.MessageType != WebSocketMessageType.Text || message.Length + part.Count > largestFrame)
                return null;
            message.Write(buffer, 0, part.Count);
            if (part.EndOfMessage)
                return Encoding.UTF8.GetString(message.GetBuffer(), 0, (int)message.Length);
        }
    }

    private async Task Write()
    {
        try
        {
            await foreach (var frame in _out.Reader.ReadAllAsync())
                await socket.SendAsync(Encoding.UTF8.GetBytes(frame), WebSocketMessageType.Text, true, CancellationToken.None);
            if (socket.State is WebSocketState.Open or WebSocketState.CloseReceived)
                await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, CancellationToken.None);
        }
        catch (Exception e) when (e is WebSocketException or OperationCanceledException or IOException)
        {
            // The reading side notices too.
        }
    }
}
