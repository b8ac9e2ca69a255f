public class PacketTest
{
    [TestCase("2", EnginePacketType.PING, SocketPacketType.UNKNOWN, "/", -1, null)]
    [TestCase("40", EnginePacketType.MESSAGE, SocketPacketType.CONNECT, "/", -1, null)]
    [TestCase("""0{"sid":"abc"}""", EnginePacketType.OPEN, SocketPacketType.UNKNOWN, "/", -1, """{"sid":"abc"}""")]
    [TestCase("""42["go"]""", EnginePacketType.MESSAGE, SocketPacketType.EVENT, "/", -1, """["go"]""")]
    [TestCase("""4317[{"rspCode":0}]""", EnginePacketType.MESSAGE, SocketPacketType.ACK, "/", 17, """[{"rspCode":0}]""")]
    [TestCase("""42/chat,5["go"]""", EnginePacketType.MESSAGE, SocketPacketType.EVENT, "/chat", 5, """["go"]""")]
    [TestCase("40/chat,", EnginePacketType.MESSAGE, SocketPacketType.CONNECT, "/chat", -1, null)]
    public void FramesAreReadAndWrittenAlike(string frame, EnginePacketType engine, SocketPacketType socket, string nsp, int id, string? json)
    {
        var packet = Packet.Decode(frame);
        Assert.That((packet.enginePacketType, packet.socketPacketType, packet.nsp, packet.id, packet.json?.ToString()),
            Is.EqualTo((engine, socket, nsp, id, json)));
        if (engine != EnginePacketType.OPEN)
            Assert.That(packet.Encode(), Is.EqualTo(frame));
    }

    [TestCase("")]
    [TestCase("x")]
    [TestCase("4")]
    [TestCase("42[\"go\"")]
    [TestCase("4299999999999[\"go\"]")]
    public void NonsenseIsNoFrame(string frame) => Assert.That(() => Packet.Decode(frame), Throws.TypeOf<SocketIOException>());

    [TestCase("""["go",{"a":1}]""", null)]
    [TestCase("""["go"]""", null)]
    [TestCase("""["go",5]""", "Invalid argument type. NUMBER received while expecting OBJECT")]
    [TestCase("""[5]""", "Invalid parameter type. NUMBER received while expecting STRING")]
    [TestCase("""["go",{},{}]""", "Invalid number of parameters received: 3")]
    [TestCase("""{"go":1}""", "Invalid number of parameters received: 1")]
    public void EventsHaveANameAndAtMostOneObject(string json, string? error)
    {
        if (error is null)
            Assert.That(SocketIOEvent.Parse(JsonNode.Parse(json)).name, Is.EqualTo("go"));
        else
            Assert.That(() => SocketIOEvent.Parse(JsonNode.Parse(json)), Throws.TypeOf<SocketIOException>().With.Message.EqualTo(error));
    }
}
