/// <summary>Where the servers are and how the line to them is kept: the settings file Data/Net/Server.</summary>
public static class ServerINI
{
    private const string Universal = "UnivEntry.URL";

    private static VaelINIFile? _file;

    /// <summary>The game has brought its own server: nothing leaves this device.</summary>
    public static bool isAtHome => Uri.TryCreate(entryUrl, UriKind.Absolute, out var entry) && entry.IsLoopback;

    /// <summary>Whom the game asks first; "local" until it has started its own server.</summary>
    public static string entryUrl
    {
        get => instance.Get(Universal) is { Length: > 0 } address ? address : instance.Get("Entry.URL");
        set => instance.configDict[Universal] = value;
    }

    static ServerINI() => GameLoop.onReset += () => _file = null;

    public static VaelINIFile instance
    {
        get
        {
            if (_file is null)
            {
                _file = new VaelINIFile();
                _file.LoadResource("Data/Net/Server");
            }

            return _file;
        }
    }
}
