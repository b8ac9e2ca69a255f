/// <summary>Fields that many requests have.</summary>
internal static class RequestFields
{
    public static void SetText(this JsonNode request, string name, string? text)
    {
        if (!string.IsNullOrEmpty(text))
            request[name] = text;
    }

    public static void SetFlag(this JsonNode request, string name, bool? yes)
    {
        if (yes == true)
            request[name] = true;
    }

    /// <summary>Which program asks.</summary>
    public static JsonNode WithVersion(this JsonNode request)
    {
        request["v"] = ZTConst.version;
        request["appVer"] = ZTConst.appVersion;
        request["appId"] = ZTConst.appId;
        request["platform"] = ZTConst.platform;
        request["chlName"] = VaelAppTool.cfg?.chlName ?? "";
        return request;
    }
}
