/// <summary>Words that the makers of the game can change without an update: what is new, and long texts by their names.</summary>
public class WebTextServer : VaelStdWebService
{
    private static WebTextServer? _instance;

    private string _announcementURL = "", _webtextURL = "";

    public static void Create(EntryInfo entry, SceneObject on)
    {
        if (_instance == null)
            _instance = on.Add<WebTextServer>();
        _instance._announcementURL = entry.announcementURL;
        _instance._webtextURL = entry.webtextURL;
    }

    /// <summary>Null where nobody announces anything.</summary>
    public static IVaelRequest? AskAnnouncements() => _instance.Live() is { } service ? service.Ask(service._announcementURL, "list", "") : null;

    /// <summary>Nothing happens when there is no such text, and the game keeps its own.</summary>
    public static void AskText(string name, Action<string> then)
    {
        if (_instance.Live() is { } service)
            service.Ask(service._webtextURL, "get", name)?.AddRspSucc(answer =>
            {
                if (answer.dataRsp!["text"]?.asString is { Length: > 0 } text)
                    then(text);
            });
    }

    private IVaelRequest? Ask(string url, string path, string name)
    {
        if (url == "")
            return null;
        var body = EntryServer.GenReqJsonVersionWithoutIdToken();
        body["name"] = name;
        body["lang"] = VaelLocalization.languageName;
        body["langFile"] = VaelLocalization.langFileDirName;
        return PostSilent(url + path, body);
    }
}
