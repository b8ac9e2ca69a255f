using System.Net;
using System.Net.Sockets;

/// <summary>The game's own server. It does all that one elsewhere would do, for the players of this machine.</summary>
public sealed class GameServer : IDisposable
{
    private static readonly TimeSpan _goodbyes = TimeSpan.FromSeconds(1);

    private readonly RequestDesk _desk;
    private readonly Task<WebListener> _starting;

    private GameServer(string folder, Action<Action> run, Func<DateTime> clock)
    {
        // The system gives a free port and keeps early callers waiting until there is somebody to answer them.
        var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        socket.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        socket.Listen();
        host = $"{socket.LocalEndPoint}";

        // Files of the game are read on this thread; the rest need not wait for it.
        _ = VaelKeys.Get("Account.AuthText");
        _desk = new RequestDesk(host, Path.Combine(folder, "players.db"), run, clock);
        _starting = Task.Run(async () =>
        {
            var listener = new WebListener(socket, host, _desk);
            await listener.Start();
            _desk.Open();
            return listener;
        });
    }

    /// <summary>Address and port, as in "127.0.0.1:40123".</summary>
    public string host { get; }

    /// <summary>All that the game needs to know: the other addresses are in the first answer.</summary>
    public string entryUrl => $"http://{host}/entry/";

    /// <summary>Starts the server and comes back at once; whoever calls early is answered a little later.</summary>
    /// <param name="folder">Holds the players' data.</param>
    /// <param name="run">Makes a call on the thread that has the tables; the game's main thread unless told otherwise.</param>
    public static GameServer Start(string folder, Action<Action>? run = null, Func<DateTime>? clock = null) =>
        new(folder, run ?? MainThread.Post, clock ?? ServerClock.Choose());

    /// <summary>Breaks the lines to all games, as a fault of the net would. They come back by themselves.</summary>
    public void CutLines() => _starting.Result.CutLines();

    /// <summary>Hears the last words of the game and ends. To be called on the thread that has the tables.</summary>
    public void Dispose()
    {
        var ending = Task.Run(async () => await (await _starting).Stop(_goodbyes));
        while (!ending.Wait(1))
            _desk.RunWaiting();
        _desk.Close();
    }
}
