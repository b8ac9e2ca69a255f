/*
 * Runs a game server in a temporary folder and talks to it over HTTP and a WebSocket. The
 * constructor starts it, logs in and pulls once, stops it, writes 300 parts into its database,
 * then starts it and logs in again. The server hands its calls to a queue, which Wait empties on
 * the calling thread while a request is under way. So one request is made at a time, and each goes
 * through Wait.
 */
using System.Collections.Concurrent;
using System.Net.WebSockets;
using System.Text;
using Microsoft.Data.Sqlite;

/// <summary>The game's own server with a player who has 300 parts, and a bare line to it.</summary>
internal sealed class PlayedServer : IDisposable
{
    public const int Parts = 300;

    private readonly string _folder = Path.Combine(Path.GetTempPath(), $"bench-server-{Guid.NewGuid():N}");
    private readonly BlockingCollection<Action> _calls = [];
    private readonly HttpClient _web = new();
    private readonly GameServer _server;
    private ClientWebSocket _line = new();
    private string _role = "", _token = "";
    private int _packet;

    public PlayedServer()
    {
        _server = Start();
        LogIn();
        Ask("userData.pull");
        _line.Abort();
        _server.Dispose();
        // The server has let go of the database by now. Without pooling the connection really
        // closes at the end of this block, before the server starts again.
        using (var file = new SqliteConnection($"Data Source={_folder}/players.db;Pooling=False"))
        {
            file.Open();
            using var command = file.CreateCommand();
            // UPDATE changes only rows that exist, so the first session must have saved a record
            // of parts. sum is cleared so that no value from the old text stays beside the new
            // one.
            command.CommandText = "UPDATE record SET json = $json, sum = NULL WHERE name = 'parts'";
            command.Parameters.AddWithValue("$json",
                $"[{string.Join(',', Enumerable.Range(1, Parts).Select(id => $$"""{"id":{{id}},"n":"WH_RailGun","q":1,"i":30,"l":1,"s":0,"a":""}"""))}]");
            command.ExecuteNonQuery();
        }

        _server = Start();
        LogIn();
    }

    /// <summary>The answer to one request.</summary>
    public JsonNode Ask(string ev, string fields = "") =>
        Wait(Exchange(ev, $$"""{"v":"{{ZTConst.version}}","id":"{{_role}}","token":"{{_token}}"{{fields}}}"""));

    public void Dispose()
    {
        // The folder goes last, as the server keeps its database in it.
        _line.Abort();
        _server.Dispose();
        _web.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    private GameServer Start() => GameServer.Start(_folder, _calls.Add);

    private void LogIn()
    {
        var auth = SecurityCfg.MakeAuth("bench", "", out var hello);
        var guest = Wait(Post("user/newGuest", $$"""{"deviceId":"bench","password":"","auth":"{{auth}}","hello":"{{hello}}"}"""));
        var (gid, token) = (guest["id"]!.asString, SecurityCfg.DecryptMainKey(guest["loginToken"]!.asString!));
        _line = new ClientWebSocket();
        Wait(_line.ConnectAsync(new Uri($"ws://{_server.host}/main/?EIO=4&transport=websocket"), CancellationToken.None));
        // The first login has no role yet and asks for a new one; the second, after the restart,
        // comes back to the role that was kept.
        var login = Wait(Exchange("user.login", $$"""{"id":"{{(_role == "" ? "__new__" : _role)}}","gid":"{{gid}}","loginToken":"{{token}}"}"""));
        _role = login["id"]!.asString!;
        _token = login["token"]!.asString!;
    }

    private async Task<JsonNode> Post(string path, string body)
    {
        using var answer = await _web.PostAsync($"http://{_server.host}/{path}", new StringContent(body));
        return JsonNode.Parse(await answer.Content.ReadAsStringAsync());
    }

    private async Task<JsonNode> Exchange(string ev, string body)
    {
        // The number ties an answer to its request: 427["user.login",...] is answered by 437[...].
        // The bracket in the comparison keeps 1 from matching 12.
        var id = ++_packet;
        await _line.SendAsync(Encoding.UTF8.GetBytes($"42{id}[\"{ev}\",{body}]"), WebSocketMessageType.Text, true, CancellationToken.None);
        var (buffer, text) = (new byte[1 << 16], new StringBuilder());
        while (true)
        {
            var part = await _line.ReceiveAsync(buffer, CancellationToken.None);
            text.Append(Encoding.UTF8.GetString(buffer, 0, part.Count));
            // A message can come in several pieces, so the text is gathered until the last one.
            // Whole messages that are not the answer are dropped.
            if (!part.EndOfMessage)
                continue;
            if (text.ToString() is var frame && frame.StartsWith($"43{id}["))
                return Packet.Decode(frame).json![0]!;
            text.Clear();
        }
    }

    /// <summary>The rules of the server run on this thread meanwhile.</summary>
    private T Wait<T>(Task<T> task)
    {
        Wait((Task)task);
        return task.Result;
    }

    private void Wait(Task task)
    {
        // Take blocks while the queue is empty. This empty call wakes it when the task ends
        // without any call from the server; one left over is simply run by a later Wait.
        task.ContinueWith(_ => _calls.Add(() => { }));
        while (!task.IsCompleted)
            _calls.Take()();
        // Throws the task's own exception, not one wrapped in an AggregateException.
        task.GetAwaiter().GetResult();
    }
}
