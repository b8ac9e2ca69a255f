using System.Globalization;
using System.Text;

public enum EnginePacketType { UNKNOWN = -1, OPEN, CLOSE, PING, PONG, MESSAGE, UPGRADE, NOOP }

public enum SocketPacketType { UNKNOWN = -1, CONNECT, DISCONNECT, EVENT, ACK, ERROR, BINARY_EVENT, BINARY_ACK, CONTROL }

/// <summary>One frame on the line to the game server: <c>4217["ship.build",{"hull":3}]</c> is event 17, which wants an answer.</summary>
public sealed class Packet
{
    public EnginePacketType enginePacketType = EnginePacketType.UNKNOWN;

    /// <summary>Only messages have one.</summary>
    public SocketPacketType socketPacketType = SocketPacketType.UNKNOWN;

    public int attachments = -1;
    public string nsp = "/";

    /// <summary>Ties an answer to its event; -1 when none is wanted.</summary>
    public int id = -1;

    public JsonNode? json;

    public override string ToString() =>
        $"[Packet: enginePacketType={enginePacketType}, socketPacketType={socketPacketType}, attachments={attachments}, nsp={nsp}, id={id}, json={json}]";

    public string Encode()
    {
        var frame = new StringBuilder().Append((int)enginePacketType);
        if (enginePacketType != EnginePacketType.MESSAGE)
            return frame.Append(json).ToString();

        frame.Append((int)socketPacketType);
        if (socketPacketType is SocketPacketType.BINARY_EVENT or SocketPacketType.BINARY_ACK)
            frame.Append(attachments).Append('-');
        if (nsp is not ("" or "/"))
            frame.Append(nsp).Append(',');
        if (id >= 0)
            frame.Append(id);
        if (json is { isNull: false })
            frame.Append(json);
        return frame.ToString();
    }

    /// <exception cref="SocketIOException">The text is no frame.</exception>
    public static Packet Decode(string frame)
    {
        var packet = new Packet { enginePacketType = (EnginePacketType)Digit(frame, 0) };
        var rest = frame.AsSpan(1);
        if (packet.enginePacketType == EnginePacketType.MESSAGE)
        {
            packet.socketPacketType = (SocketPacketType)Digit(frame, 1);
            rest = rest[1..];
        }

        if (rest.StartsWith("/"))
        {
            var end = rest.IndexOf(',');
            packet.nsp = rest[..(end < 0 ? rest.Length : end)].ToString();
            rest = end < 0 ? "" : rest[(end + 1)..];
        }

        var digits = rest.IndexOfAnyExceptInRange('0', '9') is var other and >= 0 ? other : rest.Length;
        if (digits > 0 && !int.TryParse(rest[..digits], CultureInfo.InvariantCulture, out packet.id))
            throw new SocketIOException($"No such packet id: {rest[..digits]}");
        rest = rest[digits..];

        // One character alone is no payload.
        if (rest.Length > 1 && !JsonNode.TryParse(rest.ToString(), out packet.json, out var error))
            throw new SocketIOException($"Bad payload: {error}");
        return packet;
    }

    private static int Digit(string frame, int at) =>
        at < frame.Length && char.IsAsciiDigit(frame[at]) ? frame[at] - '0' : throw new SocketIOException($"No frame: \"{frame}\"");
}

/// <summary>The server sent something that makes no sense.</summary>
public sealed class SocketIOException(string message, Exception? inner = null) : Exception(message, inner);
