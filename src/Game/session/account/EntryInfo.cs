/// <summary>What the entry service tells: addresses, settings, and the list of servers, which it also puts in place.</summary>
public class EntryInfo : VaelStdWebServiceRequest
{
    // These reach nobody. A start that goes on without an answer fails where it asks, and says so.
    private const string Nowhere = "https://127.0.0.1:19083/";

    public string urdataURL = Nowhere + "urdata/";
    public string urindexURL = Nowhere + "urdata/";
    public string userURL = Nowhere + "user/";
    public string announcementURL = Nowhere + "announcement/";
    public string webtextURL = Nowhere + "webtext/";
    public string entryURL = "";
    public int urDownloadConcurrency = 1;

    /// <summary>Switches for this client; null for none.</summary>
    public JsonNode? clientConfig;

    /// <summary>Tabs of the server list.</summary>
    public string[]? catogoryNames;

    /// <summary>For scripts.</summary>
    public JsonNode? publicServiceJSON;

    public string? defaultLang;

    /// <summary>
    /// The server found its data damaged: when what it has instead was saved, as a time stamp, or empty when nothing was. Null when all is well.
    /// </summary>
    public string? rescueTime;

    /// <summary>Nothing was saved, and nobody's account could be read either.</summary>
    public bool isAllLost;

    // First of all, so that whoever waits for the answer finds it read.
    public EntryInfo() => AddRspSucc(_ => Load()).AddRspFail(_ => Load());

    private void Load()
    {
        if (dataRsp is not { isObject: true } answer)
            return;
        clientConfig = answer["clientConfig"];
        rescueTime = answer["rescue"]?["savedTS"]?.asString;
        isAllLost = answer["rescue"]?["isAllLost"]?.asBool == true;
        try
        {
            LoadServers(answer, LoadServices(answer["publicService"]));
        }
        catch (FormatException e)
        {
            rspCode = RspCodeBasic.RspDataParseError;
            rspState = RspState.RspFail;
            VaelLog.MError("EntryInfoRequest", "Load fail: ", e);
        }
    }

    /// <summary>Gives the patterns of the servers' addresses.</summary>
    private (string main, string lite) LoadServices(JsonNode? services)
    {
        if (services is null)
            return ("", "");
        publicServiceJSON = services;
        var urls = services["url"];
        urdataURL = Text(urls, "urdata");
        urindexURL = Text(urls, "urindex");
        userURL = Text(urls, "user");
        announcementURL = Text(urls, "announcement");
        webtextURL = Text(urls, "webtext");
        entryURL = urls?["entry"]?.asString ?? "";
        defaultLang = Text(services, "defaultLang");
        urDownloadConcurrency = Number(services["cfg"], "urDownloadConcurrency");
        var pattern = services["serverUrlTemplate"];
        return (Text(pattern, "main"), Text(pattern, "lite"));
    }

    private void LoadServers(JsonNode answer, (string main, string lite) pattern)
    {
        catogoryNames = answer["entryCatogories"] is { } tabs ? [.. tabs.items.Select(InMyLanguage)] : ["", "", "", ""];
        MainServerList.Init(defaultLang ?? "");
        foreach (var entry in answer["entries"]?.items ?? [])
            MainServerList.AddServerEntry(ReadEntry(entry));
        MainServerList.entryList = [.. MainServerList.entryList.OrderBy(e => e.order).ThenBy(e => e.entryId, StringComparer.Ordinal)];

        foreach (var server in answer["servers"]?.items ?? [])
        {
            var host = Text(server, "host");
            MainServerList.AddServer(new ServerInfo
            {
                serverId = Number(server, "serverId"),
                entryId = Text(server, "entryId"),
                mainURL = pattern.main.Replace("{main}", host, StringComparison.Ordinal),
                liteURL = pattern.lite.Replace("{main}", host, StringComparison.Ordinal),
            });
        }
    }

    private ServerEntryInfo ReadEntry(JsonNode entry)
    {
        var names = entry["name"] ?? throw new FormatException("An entry has no name");
        return new ServerEntryInfo
        {
            entryId = Text(entry, "entryId"),
            serverId = Number(entry, "serverId"),
            name = InMyLanguage(names),
            langNames = names.names.ToDictionary(lang => lang, lang => Text(names, lang)),
            state = Number(entry, "state"),
            recommond = Number(entry, "recommond"),
            order = VaelJSONObjectReader.ReadFloat(entry, "order"),
            catogory = VaelJSONObjectReader.ReadInt(entry, "catogory"),
        };
    }

    private string InMyLanguage(JsonNode names) => names[VaelLocalization.languageName]?.asString ?? Text(names, defaultLang ?? "");

    private static string Text(JsonNode? from, string name) => from?[name]?.asString ?? throw new FormatException($"\"{name}\" is missing or no text");

    private static int Number(JsonNode? from, string name) =>
        from?[name] is { isNumber: true } number ? number.asInt : throw new FormatException($"\"{name}\" is missing or no number");
}
