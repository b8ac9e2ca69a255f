/// <summary>Where the servers are and how the line to them is kept: the settings file Data/Net/Server.</summary>
public static class ServerINI
{
    private static VaelINIFile? _file;

    /// <summary>The game has brought its own server: nothing leaves this device.</summary>
    public static bool isAtHome => Uri.TryCreate(instance.Get("Entry.URL"), UriKind.Absolute, out var entry) && entry.IsLoopback;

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
