/// <summary>When somebody of each group called the player last.</summary>
internal sealed class Calls
{
    public Dictionary<string, string> last = [];

    /// <summary>Who has called since all others like him had their turn.</summary>
    public List<string> heard = [];

    /// <summary>Whether this group has been quiet for long enough. Somebody may have set the clock back: that keeps nobody waiting.</summary>
    public bool IsOver(InfoIncidentList group, DateTime now) =>
        ServerClock.Read(last.GetValueOrDefault(group.name)) is not { } time || time > now || now - time >= TimeSpan.FromSeconds(group.triggerCD);
}
