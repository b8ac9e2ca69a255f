/// <summary>Keys and secrets of this build. They stand in the settings file Data/Config/Keys, and never in the code or the log.</summary>
public static class VaelKeys
{
    private const string SettingsFile = "Data/Config/Keys";

    private static VaelINIFile? _settings;

    static VaelKeys() => GameLoop.onReset += () => _settings = null;

    public static string Get(string name)
    {
        if (_settings == null)
        {
            _settings = new VaelINIFile();
            _settings.LoadResource(SettingsFile);
        }

        return _settings.Get(name) is { Length: > 0 } key ? key : throw new InvalidOperationException($"{SettingsFile} does not say \"{name}\"");
    }
}
