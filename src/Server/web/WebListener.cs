/*
 * Runs a Kestrel server on a socket that the caller has bound, and sends each request through the
 * WebSocket middleware to Answer. Answer refuses strangers, hands a socket on /main/ to a
 * GameLine, lets the RequestDesk answer a POST and gives 404 for the rest. Sockets being served
 * stand in a shared table, through which CutLines can abort them. Start comes first; Stop waits a
 * limited time and disposes the server, so a stopped listener cannot be started again.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Net.WebSockets;
using System.Text;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.AspNetCore.Server.Kestrel.Transport.Sockets;
using Microsoft.AspNetCore.WebSockets;
using Microsoft.Extensions.Logging.Abstractions;
using Microsoft.Extensions.Options;

/// <summary>Lets the game in and nobody else, and hands on what it says.</summary>
internal sealed class WebListener : IHttpApplication<HttpContext>
{
    /// <summary>
    /// 1 &lt;&lt; 20 is 1,048,576 bytes. The one limit holds for posted bodies and is also given to
    /// each GameLine.
    /// </summary>
    private const int LargestBody = 1 << 20;

    private readonly string _host;
    private readonly RequestDesk _desk;
    private readonly KestrelServer _server;
    private readonly WebSocketMiddleware _sockets;
    /// <summary>
    /// Used as a set, the bool means nothing. Requests add and remove their sockets while CutLines
    /// may be walking through the keys, which this dictionary allows without a lock.
    /// </summary>
    private readonly ConcurrentDictionary<WebSocket, bool> _lines = [];

    /// <summary>
    /// The socket must be bound already, because its local address is read here.
    /// </summary>
    public WebListener(Socket socket, string host, RequestDesk desk)
    {
        _host = host;
        _desk = desk;
        var options = new KestrelServerOptions { AddServerHeader = false };
        options.Limits.MaxRequestBodySize = LargestBody;
        options.Listen((IPEndPoint)socket.LocalEndPoint!);
        // Kestrel would otherwise bind a new socket to the address; this hands it the one that
        // already holds the port.
        var transport = new SocketTransportOptions { CreateBoundListenSocket = _ => socket };
        _server = new KestrelServer(Options.Create(options), new SocketTransportFactory(Options.Create(transport), NullLoggerFactory.Instance),
            NullLoggerFactory.Instance);
        // The middleware has to run before Answer: it supplies what context.WebSockets looks at,
        // and without it no request would count as a socket request.
        _sockets = new WebSocketMiddleware(Answer, Options.Create(new WebSocketOptions()), NullLoggerFactory.Instance);
    }

    public Task Start() => _server.StartAsync(this, CancellationToken.None);

    /// <param name="patience">For lines that are still open.</param>
    public async Task Stop(TimeSpan patience)
    {
        using var limit = new CancellationTokenSource(patience);
        // When the patience runs out the token is cancelled, and Kestrel stops waiting for
        // connections to end by themselves.
        await _server.StopAsync(limit.Token);
        _server.Dispose();
    }

    /// <summary>Breaks the lines to all games, as a fault of the net would.</summary>
    public void CutLines()
    {
        // Abort sends no closing handshake. The table is not cleared here; Answer takes out its
        // own entry once Serve returns.
        foreach (var line in _lines.Keys)
            line.Abort();
    }

    public HttpContext CreateContext(IFeatureCollection contextFeatures) => new DefaultHttpContext(contextFeatures);
    public Task ProcessRequestAsync(HttpContext context) => _sockets.Invoke(context);

    public void DisposeContext(HttpContext context, Exception? exception)
    {
        // An IOException is the usual sign of a connection that broke off. Kestrel's error for too
        // large a body is one as well, so neither reaches the desk.
        if (exception is not null and not IOException)
            _desk.Report(context.Request.Path, exception);
    }

    private async Task Answer(HttpContext context)
    {
        // A page in a browser reaches the ports of its own machine too, but it cannot hide what it is.
        if (context.Request.Host.Value != _host || context.Request.Headers.Origin.Count > 0)
        {
            context.Response.StatusCode = StatusCodes.Status403Forbidden;
        }
        else if (context.WebSockets.IsWebSocketRequest && context.Request.Path == "/main/")
        {
            using var socket = await context.WebSockets.AcceptWebSocketAsync();
            _lines[socket] = true;
            // Serve is awaited for the whole life of the line, since the connection ends when the
            // request does.
            await new GameLine(socket, _desk, LargestBody).Serve();
            _lines.Remove(socket, out _);
        }
        else if (context.Request.Method == HttpMethods.Post)
        {
            using var body = new StreamReader(context.Request.Body, Encoding.UTF8);
            // The leading slash is cut off, so "/entry/info" reaches the desk as "entry/info", the
            // form that the Answers attributes use.
            var answer = await _desk.Answer(context.Request.Path.Value![1..], JsonNode.Parse(await body.ReadToEndAsync()), null);
            context.Response.ContentType = "application/json";
            await context.Response.WriteAsync(answer.ToString());
        }
        else
        {
            context.Response.StatusCode = StatusCodes.Status404NotFound;
        }
    }
}
