using System.Diagnostics.CodeAnalysis;

/// <summary>What the player's data asks of the session with the game server, which fills it in. Without one nothing is sent.</summary>
public static class SessionLink
{
    public static Func<bool> isLoginOK;

    /// <summary>A reply is still awaited.</summary>
    public static Func<bool> isInRspWaiting;

    /// <summary>A new request with what every request begins with.</summary>
    public static Func<JsonNode> newRequest;

    /// <summary>Queues a request, once its changes are made. If one of them is refused, nothing is changed and nothing sent.</summary>
    public static Func<string, Func<JsonNode, bool>, VaelRequest?> change;

    /// <summary>The same for what players may do even while the session has a fault.</summary>
    public static Func<string, Func<JsonNode, bool>, VaelRequest?> changeAlways;

    /// <summary>
    /// Sends a part's new affixes: their record, whether the part becomes better, what it brings and what it costs.
    /// What is refused here changes nothing, as with <see cref="change"/>.
    /// </summary>
    public static Func<JsonNode, bool, List<IReward>, List<IConsume>, VaelRequest?> recast;

    /// <summary>Asks for the mails.</summary>
    public static Func<VaelRequest?> getMails;

    /// <summary>The players of this channel sign in with its own login.</summary>
    public static Func<bool> usesChannelLogin;

    /// <summary>Deletes the account of a guest who leaves.</summary>
    public static Action removeGuest;

    /// <summary>The role's own files are in reach from now on.</summary>
    public static Action onPlayerChosen;

    /// <summary>The server sent what cannot be read: where, the reply, the mistake, its stack.</summary>
    public static Action<string, JsonNode?, string, string> onParseError;

    /// <summary>The player's data does not fit together.</summary>
    public static Action<string> onDataError;

    static SessionLink()
    {
        Reset();
        GameLoop.onReset += Reset;
    }

    /// <summary>For a server beside the game: what is wrong with the data there is told, and is no fault of the game's own session.</summary>
    public static void WorkApart(Action work)
    {
        var (tellParseError, tellDataError) = (onParseError, onDataError);
        (onParseError, onDataError) = (LogParseError, LogDataError);
        try
        {
            work();
        }
        finally
        {
            (onParseError, onDataError) = (tellParseError, tellDataError);
        }
    }

    [MemberNotNull(nameof(isLoginOK), nameof(isInRspWaiting), nameof(newRequest), nameof(change), nameof(changeAlways), nameof(recast),
        nameof(getMails), nameof(usesChannelLogin), nameof(removeGuest), nameof(onPlayerChosen), nameof(onParseError), nameof(onDataError))]
    private static void Reset()
    {
        isLoginOK = isInRspWaiting = usesChannelLogin = () => false;
        removeGuest = onPlayerChosen = () => { };
        newRequest = () => new JsonNode();
        change = changeAlways = (_, changes) =>
        {
            var request = newRequest();
            DataChange.All(request, () => changes(request));
            return null;
        };
        recast = (_, _, _, _) => null;
        getMails = () => null;
        (onParseError, onDataError) = (LogParseError, LogDataError);
    }

    private static void LogParseError(string place, JsonNode? reply, string message, string stack) => VaelLog.Error($"{place}: {message}", stack);
    private static void LogDataError(string message) => VaelLog.Error(message);
}
