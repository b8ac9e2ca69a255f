using System.Runtime.InteropServices;

/// <summary>
/// Which quads of many graphics go together: those with the same texture are drawn in one run wherever nothing of another
/// texture lies between them.
/// </summary>
internal sealed class MergedQuads
{
    // Looking further back finds little and takes long.
    private const int LookBack = 12;

    private readonly List<Batch> _batches = [];
    private readonly List<Piece> _pieces = [];

    private record struct Batch(Texture texture, Material? material, Rect bounds, int quads, int first, int last);

    private record struct Piece(QuadList source, int start, int quads, int next);

    public void Add(QuadList list)
    {
        var start = 0;
        foreach (ref readonly var run in list.runs)
        {
            var piece = _pieces.Count;
            _pieces.Add(new Piece(list, start, run.quads, -1));
            start += run.quads;
            if (FindBatch(run, list.bounds) is not { } at)
            {
                _batches.Add(new Batch(run.texture, run.material, list.bounds, run.quads, piece, piece));
                continue;
            }

            var batch = _batches[at];
            _pieces[batch.last] = _pieces[batch.last] with { next = piece };
            var min = Vector2.Min(batch.bounds.min, list.bounds.min);
            var max = Vector2.Max(batch.bounds.max, list.bounds.max);
            _batches[at] = batch with { bounds = new Rect(min, max - min), quads = batch.quads + run.quads, last = piece };
        }
    }

    public void Play(Batcher target)
    {
        var pieces = CollectionsMarshal.AsSpan(_pieces);
        foreach (ref readonly var batch in CollectionsMarshal.AsSpan(_batches))
        {
            var corners = target.Add(batch.quads, batch.texture, batch.material);
            for (var at = batch.first; at >= 0; at = pieces[at].next)
            {
                ref readonly var piece = ref pieces[at];
                piece.source.corners.Slice(piece.start * 4, piece.quads * 4).CopyTo(corners);
                corners = corners[(piece.quads * 4)..];
            }
        }
    }

    public void Clear()
    {
        _batches.Clear();
        _pieces.Clear();
    }

    /// <summary>The last batch that the quads can join without slipping below something that they must cover.</summary>
    private int? FindBatch(in QuadList.Run run, Rect bounds)
    {
        for (var i = _batches.Count - 1; i >= Math.Max(0, _batches.Count - LookBack); i--)
        {
            var batch = _batches[i];
            if (ReferenceEquals(batch.texture, run.texture) && ReferenceEquals(batch.material, run.material))
                return i;
            if (batch.bounds.Overlaps(bounds))
                return null;
        }

        return null;
    }
}
