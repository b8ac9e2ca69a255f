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

    /// <summary>Multiplies everything with a colour.</summary>
    public void Tint(Color tint)
    {
        foreach (ref var corner in _corners.AsSpan(0, _cornerCount))
            corner.color = corner.color.Times(tint);
    }

    /// <summary>Room for other corners and runs, which the caller fills in before it measures them.</summary>
    internal Span<Vertex> Renew(int corners, int runs, out Span<Run> newRuns)
    {
        if (_corners.Length < corners)
            _corners = new Vertex[corners];
        if (_runs.Length < runs)
            _runs = new Run[runs];
        _runs.AsSpan().Clear();
        _cornerCount = corners;
        _runCount = runs;
        newRuns = _runs.AsSpan(0, runs);
        return _corners.AsSpan(0, corners);
    }

    internal void MeasureBounds()
    {
        if (_cornerCount == 0)
        {
            bounds = default;
            return;
        }

        var min = _corners[0].position;
        var max = min;
        foreach (ref readonly var corner in corners)
        {
            min = Vector2.MinNative(min, corner.position);
            max = Vector2.MaxNative(max, corner.position);
        }

        bounds = new Rect(min, max - min);
    }
}
