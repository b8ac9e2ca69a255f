/// <summary>All tweens that run, and the ways to find them.</summary>
public partial class Tween
{
    private static readonly List<Tween> _all = [];

    static Tween() => GameLoop.onReset += _all.Clear;

    /// <summary>Ends all tweens that change this object or belong to it. A number finds those that were given the same number.</summary>
    public static void Stop(object owner)
    {
        // Callbacks may begin new tweens of the same owner; those stay.
        for (int i = 0, count = _all.Count; i < count && i < _all.Count; i++)
            if (_all[i].isPlaying && _all[i].IsOf(owner))
                _all[i].Stop();
    }

    /// <summary>Ends what belongs to nobody, such as calls for later: whatever they were made for is over.</summary>
    public static void StopUnowned()
    {
        foreach (var tween in _all.ToArray())
            if (tween is { isPlaying: true, _isPart: false, target: null, _owner: null })
                tween.Stop();
    }

    public static bool IsPlaying(object owner)
    {
        foreach (var tween in _all)
            if (tween.isPlaying && tween.IsOf(owner))
                return true;
        return false;
    }

    internal static void RunAll()
    {
        // Those that are made during this pass wait for the next one.
        var due = _all.Count;
        var kept = 0;
        for (var i = 0; i < due; i++)
        {
            var tween = _all[i];
            if (tween is { isPlaying: true, _isPart: false } && (!tween.isPaused || tween.isAbandoned))
            {
                try
                {
                    tween.Step();
                }
                catch (Exception e)
                {
                    EngineLog.Exception(e);
                    tween.Stop();
                }
            }

            if (tween.isPlaying && !tween._isPart)
                _all[kept++] = tween;
            else
                tween._isListed = false;
        }

        _all.RemoveRange(kept, due - kept);
    }
}
