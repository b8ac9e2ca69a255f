/// <summary>Quads kept from frame to frame, so that what does not change is only copied.</summary>
public sealed class QuadList
{
    private Vertex[] _corners = [];
    private Run[] _runs = [];
    private int _cornerCount, _runCount;

    internal readonly record struct Run(Texture texture, Material? material, int quads);

    /// <summary>An upright box around everything.</summary>
    public Rect bounds { get; private set; }

    public ReadOnlySpan<Vertex> corners => _corners.AsSpan(0, _cornerCount);

    internal ReadOnlySpan<Run> runs => _runs.AsSpan(0, _runCount);

    public void Play(Batcher batch)
    {
        var first = 0;
        for (var i = 0; i < _runCount; i++)
        {
            ref readonly var run = ref _runs[i];
            _corners.AsSpan(first, run.quads * 4).CopyTo(batch.Add(run.quads, run.texture, run.material));
            first += run.quads * 4;
        }
    }

    /// <summary>Multiplies everything with a colour.</summary>
    public void Tint(Color tint)
    {
        foreach (ref var corner in _corners.AsSpan(0, _cornerCount))
            corner.color = corner.color.Times(tint);
    }

    internal void Take(ReadOnlySpan<Vertex> corners, ReadOnlySpan<Run> runs)
    {
        corners.CopyTo(Renew(corners.Length, runs));
        if (corners.Length == 0)
        {
            bounds = default;
            return;
        }

        var (min, max) = (corners[0].position, corners[0].position);
        foreach (ref readonly var corner in corners)
            (min, max) = (Vector2.Min(min, corner.position), Vector2.Max(max, corner.position));
        bounds = new Rect(min, max - min);
    }

    /// <summary>Room for other corners, which the caller fills in.</summary>
    internal Span<Vertex> Renew(int corners, ReadOnlySpan<Run> runs)
    {
        if (_corners.Length < corners)
            _corners = new Vertex[corners];
        if (_runs.Length < runs.Length)
            _runs = new Run[runs.Length];
        _runs.AsSpan().Clear();
        runs.CopyTo(_runs);
        (_cornerCount, _runCount) = (corners, runs.Length);
        return _corners.AsSpan(0, corners);
    }
}
