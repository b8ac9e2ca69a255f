/// <summary>Runs the game's line against a real server.</summary>
public abstract class SocketTest : EngineTest
{
    protected static SocketIOServer server => SocketIOServer.shared;

    /// <summary>A client that is connected already.</summary>
    internal static VaelSocketIOClient Connected(Action<VaelSocketIOCfg>? change = null)
    {
        var cfg = new VaelSocketIOCfg { url = server.url, reconnectDelay = 0.02f };
        change?.Invoke(cfg);
        var client = VaelSocketIOClient.Create();
        var isConnected = false;
        client.onConnected = () => isConnected = true;
        client.Init();
        client.Connect(cfg);
        WaitFor(() => isConnected);
        client.onConnected = null;
        return client;
    }

    /// <summary>Lets frames pass until it is so. Next to no game time passes meanwhile.</summary>
    internal static void WaitFor(Func<bool> isSo)
    {
        for (var i = 0; !isSo(); i++)
        {
            Assert.That(i, Is.LessThan(120_000), "it never came");
            Thread.Sleep(1);
            GameLoop.Step(0.0001f);
        }
    }
}
