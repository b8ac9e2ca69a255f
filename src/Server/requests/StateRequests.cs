/// <summary>What the game remembers about a player: states, variables, permissions, lessons. Nothing of it may be worth anything.</summary>
internal static class StateRequests
{
    private static readonly string[] _ownStates =
        [PlayerNames.NewUserMailGift, PlayerNames.MissionPass, PlayerNames.SettlementTime, PlayerNames.Signal, PlayerNames.Luck,
            PlayerNames.Places, PlayerNames.OfferOf(""),
            PlayerNames.QuestsOf(""), TaskRecord.State, ArenaRecord.State, CrewPoints.State];

    private static readonly string[] _grants = ["Reinforce.", "DoubleRewardUntil"];

    [Answers("playerStates.set", "playerStateSets"), Answers("playerStates.increase", "playerStateIncs")]
    public static void SetStates(Request request) => NeedFree(request, InfoPlayerState.Get, "playerStateSets", "playerStateIncs");

    [Answers("scPlayerState.set", "scPlayerStateSets"), Answers("scPlayerState.increase", "scPlayerStateIncs")]
    public static void SetSeasonStates(Request request) => NeedFree(request, InfoPlayerState.ScGet, "scPlayerStateSets", "scPlayerStateIncs");

    [Answers("playerVar.set", "playerVarSets"), Answers("playerVar.increase", "playerVarIncs"), Answers("playerVar.delete", "playerVarDeletes")]
    public static void SetVariables(Request request)
    {
        Request.Need(request.body.All("playerVarSets").All(record => InfoPlayerVar.Has(record.Word("name")) && !IsGranted(record.Word("name"))));
        foreach (var record in request.body.All("playerVarIncs"))
            Request.Need(record.Whole("value", least: 1) > 0 && !IsGranted(request.lists.vars.Get(record.Whole("id"))?.name ?? ""));
    }

    [Answers("playerPermission.delete", "playerPermissionDeletes")]
    public static void DeletePermission(Request request)
    {
    }

    [Answers("inventories.userFlagSet", "inventoryUserFlagSet inventoryUserFlagSets")]
    public static void SetInventoryFlag(Request request) =>
        Request.Need(request.body.OneOrAll("inventoryUserFlagSet", "inventoryUserFlagSets").All(PartRequests.IsFlag));

    [Answers("userState.dialogAdd", "dialogAdd"), Answers("userState.tutorialAdd", "tutorialAdd")]
    public static void AddSeen(Request request)
    {
    }

    /// <summary>It helps the fleet, and has its price.</summary>
    private static bool IsGranted(string name) => _grants.Any(name.StartsWith);

    /// <summary>Some states pay or open something: those are set by the rules that know why.</summary>
    private static void NeedFree(Request request, Func<int, InfoPlayerState?> define, params string[] lists) =>
        Request.Need(lists.SelectMany(request.body.All).All(record => define(record.Whole("id")) is { } state && !_ownStates.Any(state.name.StartsWith)));
}
