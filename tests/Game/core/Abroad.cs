/// <summary>The player lives somewhere else for a while.</summary>
internal sealed class Abroad : IDisposable
{
    private readonly string? _home = Environment.GetEnvironmentVariable("TZ");

    public Abroad(string zone) => LiveIn(zone);

    public void Dispose() => LiveIn(_home);

    private static void LiveIn(string? zone)
    {
        Environment.SetEnvironmentVariable("TZ", zone);
        TimeZoneInfo.ClearCachedData();
    }
}
