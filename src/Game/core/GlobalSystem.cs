/// <summary>Switches that the server sets for this client.</summary>
public static class GlobalSystem
{
    /// <summary>All data from the server must end with a mark, so that a cut-off answer is noticed.</summary>
    public static bool dataPullSentinelCheck;

    public static int dataPushMaxCount = 60;
    public static int iapOpenMission;
    public static bool luaEnableBitCode = true;

    /// <summary>All that the server sent, for scripts.</summary>
    public static JsonNode? raw;

    static GlobalSystem() => GameLoop.onReset += () =>
    {
        dataPullSentinelCheck = false;
        dataPushMaxCount = 60;
        iapOpenMission = 0;
        luaEnableBitCode = true;
        raw = null;
    };

    /// <param name="rsp">The client's settings as the server sends them; what they leave out stays.</param>
    public static void Load(JsonNode rsp)
    {
        if (VaelJSONObjectReader.ReadObj(rsp, "system") is not { } system)
            return;
        dataPullSentinelCheck = VaelJSONObjectReader.ReadBool(system, "dataPullSentinelCheck", dataPullSentinelCheck);
        dataPushMaxCount = VaelJSONObjectReader.ReadInt(system, "dataPushMaxCount", dataPushMaxCount);
        iapOpenMission = VaelJSONObjectReader.ReadInt(system, "iapOpenMission", iapOpenMission);
        luaEnableBitCode = VaelJSONObjectReader.ReadBool(system, "luaEnableBitCode", luaEnableBitCode);
        raw = system.Copy();
    }
}

/// <summary>Values that the server hands to scripts.</summary>
public static class GlobalVariable
{
    public static JsonNode? data;

    static GlobalVariable() => GameLoop.onReset += () => data = null;

    public static void Load(JsonNode rsp) => data = VaelJSONObjectReader.ReadObj(rsp, "variable")?.Copy() ?? data;
    public static string JsonStr() => data?.ToString() ?? "";
}
