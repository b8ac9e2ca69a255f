using System.Security.Cryptography;
using System.Text;

/// <summary>Who plays at the moment. It is not saved: after a new start everybody signs in again.</summary>
internal sealed class Sessions
{
    private const int MostRefusals = 3;

    private readonly Dictionary<string, Session> _byRole = [];

    private sealed class Session
    {
        public required string token;
        public required GameLine line;
        public Queue<DateTime> refusals = [];
    }

    /// <summary>A text that nobody can guess.</summary>
    public static string NewToken() => RandomNumberGenerator.GetHexString(32, lowercase: true);

    public static bool AreSame(string a, string b) => CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(a), Encoding.UTF8.GetBytes(b));

    /// <summary>The token of a new session, which ends the one before. What was refused still counts: a broken game signs in anew after each refusal.</summary>
    public string Begin(string role, GameLine line)
    {
        var refusals = _byRole.GetValueOrDefault(role)?.refusals ?? [];
        var session = _byRole[role] = new Session { token = NewToken(), line = line, refusals = refusals };
        return session.token;
    }

    /// <summary>The token that still lives, for requests that wait to be sent carry it; else a new one.</summary>
    public string GoOn(string role, GameLine line)
    {
        if (!_byRole.TryGetValue(role, out var session))
            return Begin(role, line);
        session.line = line;
        return session.token;
    }

    public void End(string role) => _byRole.Remove(role);

    /// <summary>Whether the token is that of the role. From now on it hears news on this line.</summary>
    public bool Knows(string role, string token, GameLine line)
    {
        if (!_byRole.TryGetValue(role, out var session) || !AreSame(session.token, token))
            return false;
        session.line = line;
        return true;
    }

    public void Push(string role, string ev, JsonNode? body) => _byRole.GetValueOrDefault(role)?.line.Push(ev, body);

    /// <summary>Counts what is refused to a game: true when that happens again and again. Whoever asks wrongly may have left out who he is.</summary>
    public bool IsHopeless(GameLine line, DateTime now)
    {
        if (_byRole.Values.FirstOrDefault(session => session.line == line) is not { } session)
            return false;
        while (session.refusals.TryPeek(out var first) && now - first >= TimeSpan.FromMinutes(1))
            session.refusals.Dequeue();
        session.refusals.Enqueue(now);
        return session.refusals.Count > MostRefusals;
    }
}
