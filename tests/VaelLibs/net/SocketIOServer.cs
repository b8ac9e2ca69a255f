/// <summary>The official server in a process of its own on this machine. All tests share one.</summary>
public sealed class SocketIOServer
{
    private static readonly Lazy<SocketIOServer> _shared = new(() => new SocketIOServer());

    private readonly NodeProgram _program = new("tests/VaelLibs/net/server", "server.js");

    private SocketIOServer() => url = $"ws://127.0.0.1:{Expect("port")}/main/?EIO=4&transport=websocket";

    public static SocketIOServer shared => _shared.Value;

    public string url { get; }

    /// <inheritdoc cref="NodeProgram.Expect"/>
    public string Expect(string what) => _program.Expect(what);

    /// <summary>Forgets what the server told so far.</summary>
    public void Forget() => _program.Forget();
}
