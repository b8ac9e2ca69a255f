using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

/// <summary>A web server on this machine that answers each path as the test says, well or badly.</summary>
public sealed class TinyServer : IDisposable
{
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    private readonly Dictionary<string, string> _answers = [];

    // A connection that nobody holds is closed with the next collection of garbage.
    private readonly ConcurrentBag<TcpClient> _kept = [];

    public TinyServer()
    {
        _listener.Start();
        _ = Serve();
    }

    /// <summary>The head and body of the last request.</summary>
    public string lastRequest { get; private set; } = "";

    /// <param name="claimed">The length in the head, when it is not the true one; -1 for none: the body ends with the line.</param>
    public string Answer(string path, string body, string status = "200 OK", int? claimed = null)
    {
        var length = claimed == -1 ? "" : $"Content-Length: {claimed ?? Encoding.UTF8.GetByteCount(body)}\r\n";
        _answers[path] = $"HTTP/1.1 {status}\r\n{length}Connection: close\r\n\r\n{body}";
        return Url(path);
    }

    /// <summary>A path without an answer keeps its caller waiting.</summary>
    public string Url(string path) => $"http://127.0.0.1:{((IPEndPoint)_listener.LocalEndpoint).Port}{path}";

    public void Dispose() => _listener.Dispose();

    private async Task Serve()
    {
        try
        {
            while (true)
                _ = Serve(await _listener.AcceptTcpClientAsync());
        }
        catch (Exception e) when (e is SocketException or ObjectDisposedException)
        {
            // The test is over.
        }
    }

    private async Task Serve(TcpClient client)
    {
        var stream = client.GetStream();
        var request = "";
        var block = new byte[4096];
        while (!IsWhole(request))
        {
            var count = await stream.ReadAsync(block);
            if (count == 0)
                return;
            request += Encoding.UTF8.GetString(block, 0, count);
        }

        lastRequest = request;
        if (!_answers.TryGetValue(request.Split(' ')[1], out var answer))
        {
            _kept.Add(client);
            return;
        }

        await stream.WriteAsync(Encoding.UTF8.GetBytes(answer));
        client.Close();
    }

    private static bool IsWhole(string request)
    {
        var head = request.IndexOf("\r\n\r\n", StringComparison.Ordinal);
        var length = request.Split("Content-Length: ") is [_, var rest] ? int.Parse(rest.Split('\r')[0]) : 0;
        return head >= 0 && request.Length >= head + 4 + length;
    }
}
