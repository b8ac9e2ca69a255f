/// <summary>How long a minor has played today. The game ends when it is enough.</summary>
internal sealed class PlayTime
{
    public DateTime lastBeat;
    public double minutes;

    /// <summary>To be called with each heartbeat; gives whole minutes. A pause that is longer than between two of them was none of a game that ran.</summary>
    public int Count(DateTime now)
    {
        var (passed, longest) = ((now - lastBeat).TotalMinutes, ConfigSystem._.NetworkTimeUpdateCircle.value / 60.0 * 1.5);
        if (lastBeat.ToLocalTime().Date != now.ToLocalTime().Date)
            minutes = 0;
        if (passed > 0 && passed < longest)
            minutes += passed;
        lastBeat = now;
        return (int)minutes;
    }
}
