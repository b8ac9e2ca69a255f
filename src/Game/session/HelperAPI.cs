/// <summary>What the game tells its server about itself, to find faults.</summary>
public static class HelperAPI
{
    /// <summary>Each battle counts anew.</summary>
    private static BattleStatistics? _reported;

    public static VaelRequest Verison() => new VaelRequest().Start("helper.version", new JsonNode().WithVersion());

    /// <param name="type">Kind of the log line.</param>
    public static void Bug(string type, string? msg, string? trace)
    {
        VaelLog.HandleCharForJSON(ref msg);
        VaelLog.HandleCharForJSON(ref trace);
        var request = GenReqJsonVersionWithoutToken();
        if (VaelLuaClient.isInit)
            request["luaVer"] = VaelLuaClient.scriptVersion;
        request["type"] = type;
        request["msg"] = msg;
        request["trace"] = trace;
        Tell("helper.bug", request);

        // What went wrong in a battle is only understood by those who know how it stood. Once is enough, whatever follows from it.
        if (!GameState.isInBattle || !GameClient.isConnectionOK || _reported == Battle.statistics)
            return;
        _reported = Battle.statistics;
        BattleReport(FormattableString.Invariant($"{Battle.state} after {Battle.time:F1} s, {GameClient.loginState}\n{UnitManager.Debug()}"));
    }

    public static void BattleReport(string? msg)
    {
        VaelLog.HandleCharForJSON(ref msg);
        var request = GenReqJsonVersionWithoutToken();
        request["msg"] = msg;
        Tell("helper.battleReport", request);
    }

    public static JsonNode GenReqJsonVersionWithoutToken()
    {
        var (account, role) = (DataUser.instance, ZTWorldData.user);
        var request = new JsonNode();
        request.SetText("id", account?.id);
        if (account is { useUserAgentLogin: true })
            request["aid"] = account.userAgentId;
        request.WithVersion();
        if (role is { robot: true })
            request["robot"] = 1;
        if (role is { super: true })
            request["super"] = 1;
        return request;
    }

    private static void Tell(string ev, JsonNode request)
    {
        if (GameClient.isConnectionOK)
            GameClient.IOClient.Notice(ev, request);
    }
}
