/// <summary>One request on its way: what the game asks, whose data it is about, and the answer.</summary>
internal sealed partial class Request(RequestDesk desk, string name, JsonNode body, GameLine? gameLine, DateTime now)
{
    private const int DeepestBody = 32, LongestText = 1000;

    /// <summary>Every request brings them. Scripts add the last two.</summary>
    private static readonly string[] _commonFields = ["v", "id", "token", "roleName", "robot", "super", "gid", "disableBroadcast", "costType"];

    private readonly List<(string role, string ev, JsonNode? body)> _news = [];

    public string name { get; } = name;
    public JsonNode body { get; } = body;
    public JsonNode answer { get; private set; } = new() { ["rspCode"] = RspCodeBasic.Succ };
    public bool isRefused { get; private set; }

    /// <summary>By the server's own clock, in universal time.</summary>
    public DateTime now { get; } = now;

    public string host => desk.host;
    public Sessions sessions => desk.sessions;
    public GameLine line => gameLine!;

    /// <summary>What became of damaged data, until the player is in; null when all is well.</summary>
    public Rescue? rescue { get => desk.rescue; set => desk.rescue = value; }

    public Records records => desk.records ?? throw new Refusal(desk.closedBecause);
    public Accounts accounts => new(records);

    /// <summary>Whose request it is. Web calls and sign-ins have none.</summary>
    public Player player { get => field ?? throw new InvalidOperationException($"{name} has no player"); private set; }

    public PlayerRecords lists => player.lists;

    /// <summary>What the request pays and takes. The rule has to explain all of it.</summary>
    public Trade trade => field ??= Trade.Of(lists, body);

    /// <summary>Done when the player has what the request brings.</summary>
    public Action? afterwards;

    /// <summary>Refuses unless this holds.</summary>
    public static void Need(bool holds, int orElse = RspCodeBasic.ClientError)
    {
        if (!holds)
            throw new Refusal(orElse);
    }

    /// <summary>A text that the game has to send.</summary>
    public string Text(string field) => body[field]?.asString ?? throw new Refusal(RspCodeBasic.ClientError);

    public void Push(string ev, JsonNode? body = null) => _news.Add((player.id, ev, body));

    public JsonNode Fail(int rspCode, int rspCodeApp = 0)
    {
        isRefused = true;
        return answer = new JsonNode { ["rspCode"] = rspCode, ["rspCodeApp"] = rspCodeApp };
    }

    internal void TellNews()
    {
        foreach (var (role, ev, news) in _news)
            sessions.Push(role, ev, news);
    }

    /// <summary>What the player already has of the things that a record is about.</summary>
    public static T Own<T>(IReadOnlyDictionary<int, T> things, JsonNode record, string id = "id") where T : class =>
        things.GetValueOrDefault(record.Whole(id)) ?? throw new Refusal(RspCodeBasic.ClientError);

    /// <summary>
    /// Does something beside the request, such as the errands of a new day. If a slip in a table breaks it off, that is reported, nothing of it is
    /// kept, and the request goes on. Take the player's records anew before you change them after it: going back replaces them.
    /// </summary>
    public void DoBeside(string what, Action work)
    {
        var (said, told) = (answer.Copy(), _news.Count);
        records.Mark();
        try
        {
            work();
        }
        catch (Exception e)
        {
            records.GoBack();
            answer = said;
            _news.RemoveRange(told, _news.Count - told);
            desk.Report($"{name}, {what}", e);
        }
    }

    /// <summary>The game learns with the answer that its server has changed this. Only offers are heard in this way.</summary>
    public void Tell(DataPlayerState state) => answer["scPlayerStates"] = JsonNode.Array([.. answer["scPlayerStates"]?.items ?? [], ToJson(state)]);

    /// <summary>The same, whatever was asked.</summary>
    public void PushChange(DataPlayerState state) => Push("scPlayer.update", new JsonNode { ["scPlayerStates"] = JsonNode.Array(ToJson(state)) });

    /// <summary>The player has a single piece more, and his game hears of it.</summary>
    public void Give(DataInventory piece)
    {
        lists.inventories.AddInList(piece);
        Push("inventories.update", new JsonNode { ["inventories"] = lists.Write("inventories") });
    }

    public void SendMail(string text, IEnumerable<RewardRecord> attachments)
    {
        player.mails.Send(text, now, attachments);
        Push("mail.new");
    }

    /// <summary>For requests that only tidy up: a game that is refused them signs in anew and sends them again, for ever.</summary>
    public void KeepWhatFits(string list, Predicate<JsonNode> fits)
    {
        foreach (var record in body.OneOrMany(list))
            if (fits(record))
                lists.Apply(new JsonNode { [list] = record }, [list]);
        body.Remove(list);
    }

    /// <summary>Refuses what no honest game sends, and finds the player.</summary>
    internal void Check(AnswersAttribute mark)
    {
        Need(body.isObject && Fits(body, DeepestBody, isLog: name is "entry/log" or "helper.bug" or "helper.battleReport"));
        if (mark.isOpen || gameLine is null)
            return;

        var role = Text("id");
        Need(sessions.Knows(role, Text("token"), gameLine), RspCodeBasic.TokenError);
        player = new Player(records, role, now);
        Need(body.names.All(field => _commonFields.Contains(field) || mark.fields.Contains(field)));
    }

    /// <summary>The rule has agreed: now the changes are made as the game made them.</summary>
    internal void Finish(AnswersAttribute mark)
    {
        if (mark.records.Count == 0)
            return;
        trade.Close();
        if (lists.Apply(body, mark.records, comparesOld: !mark.overtakes) is { } problem)
            throw new Refusal(RspCodeBasic.ClientError) { why = problem };
        ShipRequests.DismissCrews(this);
        afterwards?.Invoke();
    }

    private static JsonNode ToJson(DataPlayerState state)
    {
        var json = state.ToJsonObject();
        json["t"] = state.valueTime.ToTimestamp();
        return json;
    }

    private static bool Fits(JsonNode json, int depth, bool isLog) =>
        depth > 0 && (isLog || json.asString is not { Length: > LongestText }) && json.items.All(item => Fits(item, depth - 1, isLog));
}
