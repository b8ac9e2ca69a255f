/// <summary>All renderers that are switched on, and their order of drawing.</summary>
internal static class RenderQueue
{
    private static readonly List<Renderer?> _all = [];
    private static Entry[] _now = new Entry[256], _next = new Entry[256];
    private static int _holes;

    static RenderQueue() => GameLoop.onReset += Reset;

    public static void Add(Renderer renderer)
    {
        if (renderer.slot >= 0)
            return;
        renderer.slot = _all.Count;
        _all.Add(renderer);
    }

    public static void Remove(Renderer renderer)
    {
        if (renderer.slot < 0)
            return;
        _all[renderer.slot] = null;
        renderer.slot = -1;
        _holes++;
    }

    /// <summary>Draws what lies on the wanted object layers. Things of equal rank keep the order in which they appeared.</summary>
    public static void Draw(Batcher batch, int layers)
    {
        if (_holes > _all.Count / 4)
            Close();

        var count = Collect(layers);
        Sort(count);
        for (var i = 0; i < count; i++)
        {
            // One that was drawn before it may have switched it off.
            if (_all[_now[i].slot] is not { } renderer)
                continue;
            try
            {
                renderer.Draw(batch);
            }
            catch (Exception e)
            {
                EngineLog.Exception(e, renderer);
            }
        }
    }

    private static int Collect(int layers)
    {
        if (_now.Length < _all.Count)
        {
            _now = new Entry[_all.Count * 2];
            _next = new Entry[_all.Count * 2];
        }

        var count = 0;
        for (var slot = 0; slot < _all.Count; slot++)
            if (_all[slot] is { } renderer && !renderer.isGone && (layers >> renderer.sceneObject.layer & 1) != 0)
                _now[count++] = new Entry(renderer.sortKey, slot);
        return count;
    }

    /// <summary>Sorts byte by byte from the lowest one; most bytes are equal for all and cost nothing.</summary>
    private static void Sort(int count)
    {
        ulong differing = 0;
        var isSorted = true;
        for (var i = 1; i < count; i++)
        {
            differing |= _now[i].key ^ _now[0].key;
            isSorted &= _now[i - 1].key <= _now[i].key;
        }

        if (isSorted)
            return;

        Span<int> starts = stackalloc int[256];
        for (var shift = 0; shift < 64; shift += 8)
        {
            if ((differing >> shift & 255) == 0)
                continue;
            starts.Clear();
            for (var i = 0; i < count; i++)
                starts[(int)(_now[i].key >> shift & 255)]++;
            var sum = 0;
            foreach (ref var start in starts)
                (start, sum) = (sum, sum + start);
            for (var i = 0; i < count; i++)
                _next[starts[(int)(_now[i].key >> shift & 255)]++] = _now[i];
            (_now, _next) = (_next, _now);
        }
    }

    private static void Close()
    {
        _all.RemoveAll(r => r is null);
        for (var i = 0; i < _all.Count; i++)
            _all[i]!.slot = i;
        _holes = 0;
    }

    private static void Reset()
    {
        foreach (var renderer in _all)
            if (renderer is not null)
                renderer.slot = -1;
        _all.Clear();
        _holes = 0;
    }

    /// <summary>The place among all in place of the renderer itself: numbers are quicker to move than references.</summary>
    private readonly record struct Entry(ulong key, int slot);
}
