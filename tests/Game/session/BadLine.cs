using System.Net;
using System.Net.Sockets;
using System.Text;

/// <summary>The network between game and server: it can break, keep answers back, and falsify them.</summary>
public sealed class BadLine : IDisposable
{
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    private readonly List<TcpClient> _ends = [];
    private readonly string _server;
    private volatile TaskCompletionSource _gate = new();

    public BadLine(string server)
    {
        _server = server;
        _gate.SetResult();
        _listener.Start();
        _ = Accept();
    }

    public string host => $"{_listener.LocalEndpoint}";

    /// <summary>Changes what the server says. It must stay as long as it was.</summary>
    public Func<string, string>? falsify { get; set; }

    /// <summary>Breaks all lines without a goodbye.</summary>
    public void Cut()
    {
        lock (_ends)
        {
            _ends.ForEach(end => end.Close());
            _ends.Clear();
        }
    }

    /// <summary>Keeps the server's words back until <see cref="Release"/>.</summary>
    public void Hold() => _gate = new TaskCompletionSource();

    public void Release() => _gate.TrySetResult();

    public void Dispose()
    {
        _listener.Stop();
        Release();
        Cut();
    }

    private async Task Accept()
    {
        try
        {
            while (true)
            {
                var game = await _listener.AcceptTcpClientAsync();
                var server = new TcpClient { NoDelay = game.NoDelay = true };
                await server.ConnectAsync(IPEndPoint.Parse(_server));
                lock (_ends)
                    _ends.AddRange([game, server]);

                // The server hears only those who call it by its own name.
                _ = Pass(game, server, text => text.Replace("Host: " + host, "Host: " + _server, StringComparison.Ordinal));
                _ = Pass(server, game, text => falsify?.Invoke(text) ?? text, () => _gate.Task);
            }
        }
        catch (Exception e) when (e is SocketException or ObjectDisposedException)
        {
            // The test is over.
        }
    }

    private static async Task Pass(TcpClient from, TcpClient to, Func<string, string> change, Func<Task>? wait = null)
    {
        var buffer = new byte[1 << 16];
        try
        {
            while (await from.GetStream().ReadAsync(buffer) is > 0 and var count)
            {
                if (wait is not null)
                    await wait();
                await to.GetStream().WriteAsync(Encoding.Latin1.GetBytes(change(Encoding.Latin1.GetString(buffer, 0, count))));
            }
        }
        catch (Exception e) when (e is IOException or ObjectDisposedException or InvalidOperationException)
        {
            // One end is gone, so the other one goes too.
        }

        from.Close();
        to.Close();
    }
}
