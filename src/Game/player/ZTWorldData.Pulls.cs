// The ways in which the server's data comes in. Scripts ask for it and hand over the replies; afterwards they read what went wrong.
public partial class ZTWorldData
{
    /// <summary>The lists that a reply held, in the order in which they were filled. Scripts clear it.</summary>
    public static List<string> dataPullMessages = [];
    /// <summary>
    /// PullFailed sets this together with the message below. The pull methods here do not reset it,
    /// so one bad reply can still be read after later good ones, until ClearPullMessages runs. A
    /// second failure overwrites the message, which then names the later list.
    /// </summary>
    public static bool dataPullError;
    public static string dataPullErrorMsg = "";

    // Refreshing after an absence tells apart what it read, and which lists it is to cover.
    public static List<string> dataBackgroundPullMessages = [];
    public static List<string> dataBackgroundPullTarget = [];
    public static bool dataBackgroundPullError;
    public static string dataBackgroundPullErrorMsg = "";

    /// <summary>Everything that does not come in pieces.</summary>
    public static void OnDataPulling(JsonNode data)
    {
        // Each of these gets the same whole reply. Lists that come in pieces are filled by
        // FillSegment instead, inventories by OnDataPullingSegment, and userState by
        // OnRspDataPulling.
        account.FillData(data);
        playerBase.FillData(data);
        playerInfo.FillData(data);
        renowns.FillData(data);
        topUp.FillData(data);
        items.FillData(data);
        collections.FillData(data);
        states.FillData(data);
        scStates.FillData(data);
        scItems.FillData(data);
        talentTech.FillData(data);
        // Checked after the filling, so a missing mark is reported but does not undo what the
        // lists took in.
        if (GlobalSystem.dataPullSentinelCheck)
            DataFillSentinel(data);
    }

    public static void OnRspDataPulling(IVaelRequest request)
    {
        // Without reply data userState stays as it was. The return also keeps null from
        // DataFillSentinel, which takes dataRsp for granted.
        if (request.dataRsp is not { } data)
            return;
        userState._RspFillData(data);
        if (GlobalSystem.dataPullSentinelCheck)
            DataFillSentinel(request);
    }

    // What comes in pieces: a start, the pieces, an end.
    public static void OnDataFillStart()
    {
        // The same five lists stand here, in FillSegment and in OnDataFillEnd. A list added to one
        // of the three belongs in the others too.
        parts.FillDataStart();
        units.FillDataStart();
        customUnits.FillDataStart();
        permissions.FillDataStart();
        vars.FillDataStart();
    }

    public static void OnRspDataPullingCursor(IVaelRequest request)
    {
        if (request.dataRsp is { } data)
            FillSegment(data);
    }

    public static void OnDataPullingSegment(JsonNode data)
    {
        FillSegment(data);
        // Inventories take part only on this way in: they have no start or end here, and
        // OnRspDataPullingCursor does not hand them its data.
        inventories.FillDataSegment(data);
    }

    public static void OnDataFillEnd()
    {
        parts.FillDataEnd();
        units.FillDataEnd();
        customUnits.FillDataEnd();
        permissions.FillDataEnd();
        vars.FillDataEnd();
        // Set last, once the five lists have been closed. It does not depend on dataPullError, so
        // a reader who needs to know whether each list could be read has to look at that as well.
        isDataOK = true;
    }

    public static void OnDataBackgroundFillStart()
    {
        // Only these four need a start and an end. Parts then arrive through
        // OnDataBackgroundPullingSegment, the other three through OnDataBackgroundPulling, which
        // also refreshes account, playerBase and playerInfo in one go.
        parts.BackgroundFillDataStart();
        renowns.BackgroundFillDataStart();
        items.BackgroundFillDataStart();
        collections.BackgroundFillDataStart();
    }

    public static void OnDataBackgroundPullingSegment(JsonNode data) => parts.BackgroundFillDataSegment(data);

    public static void OnDataBackgroundPulling(JsonNode data)
    {
        account.BackgroundFillData(data);
        playerBase.BackgroundFillData(data);
        playerInfo.BackgroundFillData(data);
        renowns.BackgroundFillData(data);
        items.BackgroundFillData(data);
        collections.BackgroundFillData(data);
    }

    public static void OnDataBackgroundFillEnd()
    {
        parts.BackgroundFillDataEnd();
        renowns.BackgroundFillDataEnd();
        items.BackgroundFillDataEnd();
        collections.BackgroundFillDataEnd();
    }

    /// <summary>After a login has brought everything: mends what does not fit together.</summary>
    public static void OnDataLoaded(string userId)
    {
        // The slot has to be chosen before onPlayerChosen, which announces that the role's own
        // files are in reach.
        VaelSavingFile.SetSaveSlot(DataUser.saveSlotName);
        SessionLink.onPlayerChosen();
        mails.BeginSession();
        // Parts are checked against the custom units, so both lists must be filled by now. The
        // custom units' own check comes after it and meets the parts as this one left them.
        parts.Check(customUnits, saveData: true);
        customUnits.Check(isMyData: true);
        talentTech.Check(playerBase);
        playerInfo.Check();
        renowns.Check();
    }

    /// <summary>Fingerprints by which the server can see whether both have the same.</summary>
    public static void SetMD5CheckData(JsonNode data)
    {
        account.SetMD5CheckData(data);
        playerBase.SetMD5CheckData(data);
        parts.SetMD5CheckData(data);
    }

    public static void OnEventDataScPlayerItemUpdate(SocketIOEvent ioEvent) => scItems.UpdateData(DataOf(ioEvent, nameof(OnEventDataScPlayerItemUpdate)));
    public static void OnEventDataScPlayerStateUpdate(SocketIOEvent ioEvent) => scStates.UpdateData(DataOf(ioEvent, nameof(OnEventDataScPlayerStateUpdate)));

    public static void OnEventDataScUpdate(SocketIOEvent ioEvent)
    {
        var data = DataOf(ioEvent, nameof(OnEventDataScUpdate));
        // DataOf is asked once, so the event is logged once, and both lists get the same node.
        scItems.UpdateData(data);
        scStates.UpdateData(data);
    }

    /// <summary>A whole reply ends with a mark. Without it, something was cut off.</summary>
    public static void DataFillSentinel(JsonNode data) => CheckSentinel(data);

    /// <inheritdoc cref="DataFillSentinel(JsonNode)"/>
    public static void DataFillSentinel(IVaelRequest require)
    {
        // CheckSentinel has already reported the problem through SessionLink. Here the request
        // itself is marked as failed too, which the overload for a bare JsonNode cannot do.
        if (!CheckSentinel(require.dataRsp!))
            require.SetError(DataParseError, nameof(DataFillSentinel));
    }

    internal static void PullFailed(string target, string place, DataMistake mistake)
    {
        // Scripts get only the flag and a short text. The mistake itself, with its error, goes to
        // the log.
        dataPullError = true;
        dataPullErrorMsg = $"{target}: data parse/load fail";
        VaelLog.ErrorLua($"{place}: {target}: data parse/load fail {mistake}", $"{mistake.error}");
    }

    internal static void BackgroundPullFailed(string message, string detail)
    {
        // Kept apart from PullFailed: the flags of the main pull stay untouched, the caller words
        // the message, and the log gets a warning instead of an error.
        dataBackgroundPullError = true;
        dataBackgroundPullErrorMsg = message;
        VaelLog.Warning(detail);
    }

    private const int DataParseError = -7;

    private static void FillSegment(JsonNode data)
    {
        parts.FillDataSegment(data);
        units.FillDataSegment(data);
        customUnits.FillDataSegment(data);
        permissions.FillDataSegment(data);
        vars.FillDataSegment(data);
    }

    private static bool CheckSentinel(JsonNode data)
    {
        // The order of the cases matters: the first element is looked at only once the node is
        // known to be an array, and its text only once it is known to be there. {"sentinel":
        // [{"sentinel": "sentinel"}]} passes with an empty problem, while {"sentinel": "sentinel"}
        // stops at "sentinel node is not array".
        var problem = data["sentinel"] switch
        {
            null => "sentinel node not found",
            { isArray: false } => "sentinel node is not array",
            var list when list[0]?["sentinel"] is null => "sentinel array0 is invalid",
            var list when list[0]!["sentinel"]!.asString != "sentinel" => "sentinel array0 value is error",
            _ => "",
        };
        if (problem == "")
            VaelLog.Debug("DataPull Sentinel: check ok");
        else
            SessionLink.onParseError("Sentinel", data, problem, "");
        return problem == "";
    }

    /// <summary>Empty for an event that brings nothing.</summary>
    private static JsonNode DataOf(SocketIOEvent ioEvent, string operation)
    {
        VaelLog.Info($"ZTWorldData.{operation}: {ioEvent.name}: {ioEvent.data}");
        return ioEvent.data ?? new JsonNode();
    }

    private static void ClearPullMessages()
    {
        // New lists are made instead of emptying the old ones, so whoever still holds an old list
        // keeps its contents.
        dataPullMessages = [];
        dataPullError = false;
        dataPullErrorMsg = "";
        dataBackgroundPullMessages = [];
        dataBackgroundPullTarget = [];
        dataBackgroundPullError = false;
        dataBackgroundPullErrorMsg = "";
    }
}
