/// <summary>Runs an action every so many seconds, while its owner updates it. Each slot has a rhythm of its own.</summary>
public class VaelRepeatExecutor(bool unscaledTime = false, VaelRepeatExecutor.CatchUpMode catchUpMode = VaelRepeatExecutor.CatchUpMode.Simple)
{
    private const double NotStarted = -1;

    // In double precision: after a day of play a short interval would no longer move a float on.
    private readonly List<double> _execTime = [];

    /// <summary>What happens to intervals that passed unseen.</summary>
    public enum CatchUpMode
    {
        /// <summary>They are dropped, and the rhythm begins anew.</summary>
        Simple,
        /// <summary>One more run in each update until none is missing.</summary>
        OneExecuteInOneFrame,
        /// <summary>All missing runs at once.</summary>
        LoopExcueteInOneFrame,
    }

    private double now => unscaledTime ? EngineTime.unscaledTime : EngineTime.time;

    public void Update(float interval, Action action) => Update(interval, 0, action);

    public void Update(float interval, int slot, Action action)
    {
        Grow(slot);
        var last = _execTime[slot];
        if (last == NotStarted)
        {
            _execTime[slot] = now;
            return;
        }

        if (interval > 0 && last + interval >= now)
            return;
        if (interval <= 0 || catchUpMode == CatchUpMode.Simple)
        {
            _execTime[slot] = now;
            action();
            return;
        }

        do
        {
            _execTime[slot] = last += interval;
            action();
        }
        while (catchUpMode == CatchUpMode.LoopExcueteInOneFrame && last + interval < now);
    }

    public void Touch() => Touch(0);

    /// <summary>The next run comes a whole interval from now.</summary>
    public void Touch(int slot)
    {
        Grow(slot);
        _execTime[slot] = now;
    }

    private void Grow(int slot)
    {
        while (_execTime.Count <= slot)
            _execTime.Add(NotStarted);
    }
}
