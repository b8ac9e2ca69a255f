/// <summary>
/// All changes that a player makes to what he owns. Each is made here at once, so that he sees it, and goes to the server with
/// the records of what changed. What he may not do, or what cannot be sent, changes nothing.
/// </summary>
public partial class DataAPI
{
    private const string Invalid = "DataAPI: invalid data";

    /// <summary>What comes back when a change is refused here.</summary>
    private enum Refusal
    {
        /// <summary>A failed request; the session ends, for what the screens showed was wrong.</summary>
        Request,

        /// <summary>No request, and the session ends.</summary>
        Error,

        /// <summary>Nothing: there was nothing to do.</summary>
        None,
    }

    /// <summary>Nothing to check so far.</summary>
    public static void CreateBattleP5v5CheckTask(LoadTaskQueue queue) { }

    public static VaelRequest? ServerState_Get() => Change("serverState.get", _ => true);

    /// <summary>The fleet of another player. It changes nothing, so it neither waits for changes nor holds them up, and may fail.</summary>
    public static VaelRequest? CruiseFleet_Pull(string targetId, int cruiseFleetId) => Change(body =>
    {
        body["targetId"] = targetId;
        body["cruiseFleetId"] = cruiseFleetId;
        return true;
    }, body => GameClient.RTRequestManager.StartParallel("userData.pullCruiseFleet", body), isAlwaysAllowed: true);

    /// <summary>For the player's own lists, which know by themselves what is due.</summary>
    internal static VaelRequest? ChangeIfAllowed(string ev, Func<JsonNode, bool> changes) =>
        GameClient.allowDataAPI ? ChangeAlways(ev, changes) : null;

    internal static VaelRequest? ChangeAlways(string ev, Func<JsonNode, bool> changes) => Change(ev, changes, Refusal.None, isAlwaysAllowed: true);

    /// <summary>Makes changes and queues them behind those before.</summary>
    /// <param name="changes">False when one of them is refused; then all are taken back.</param>
    private static VaelRequest? Change(string ev, Func<JsonNode, bool> changes, Refusal refusal = Refusal.Request, bool isAlwaysAllowed = false) =>
        Change(changes, body => GameClient.ANRequestManager.Add(ev, body), refusal, isAlwaysAllowed);

    private static VaelRequest? Change(Func<JsonNode, bool> changes, Func<JsonNode, VaelRequest> send,
        Refusal refusal = Refusal.Request, bool isAlwaysAllowed = false)
    {
        if (!isAlwaysAllowed && !GameClient.allowDataAPI)
            return new VaelRequestGameClientError();

        VaelRequest? request = null;
        var body = GameClient.GenReqJson();
        DataChange.All(body, () => changes(body) && !(request = send(body)).isError);
        if (request is not null || refusal == Refusal.None)
            return request;
        if (refusal == Refusal.Request)
            return new VaelRequestDataCheckError(Invalid);
        GameClient.SetClientReqDataCheckError(Invalid);
        return null;
    }

    /// <summary>Gives rewards, with their records.</summary>
    private static bool Give(IEnumerable<IReward> rewards, JsonNode body)
    {
        foreach (var reward in rewards)
            reward.AS_ApplyAdd(body);
        return true;
    }
}
