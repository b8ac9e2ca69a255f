/// <summary>Draws a hull in nine plates, of which the outer ones lie drawn in under the middle one until they slide out.</summary>
public sealed class FoldedHull : Renderer
{
    // Of the half width and half length: where the plates part, and how far the outer ones are drawn in.
    private const float Seam = 0.36f, Inwards = 0.5f, Backwards = 0.3f;

    private SpriteRenderer? _hull;

    /// <summary>0 for folded, 1 for as it is.</summary>
    public float open { get; set; }

    public void Take(SpriteRenderer hull) => (_hull, sortingLayer, order) = (hull, hull.sortingLayer, hull.order);

    public override void Draw(Batcher batch)
    {
        if (_hull == null || _hull.sprite.Live() is not { } shown)
            return;
        var (ink, half) = (new SpriteInk(_hull.color), shown.size / 2);
        var place = _hull.transform.localToWorld;
        // The corners first and the middle last, which lies on top.
        for (var rank = 2; rank >= 0; rank--)
            for (var column = -1; column <= 1; column++)
                for (var row = -1; row <= 1; row++)
                    if (Math.Abs(column) + Math.Abs(row) == rank)
                        foreach (var layer in shown.layers)
                            Plate(batch, shown, layer, ink.For(shown, layer), place, half, column, row);
    }

    /// <summary>First the sides spread, from the stern to the bow, then bow and stern move out.</summary>
    private Vector2 Shift(Vector2 half, int column, int row) => new(
        -column * half.X * Inwards * (1 - Part(0.12f + row * 0.12f, 0.5f)),
        -row * half.Y * Backwards * (1 - Part(0.45f, 0.5f)));

    private float Part(float from, float length)
    {
        var share = Math.Clamp((open - from) / length, 0, 1) - 1;
        return 1 + share * share * (2.2f * share + 1.2f);
    }

    private void Plate(Batcher batch, Sprite shown, SpriteLayer layer, uint ink, in Matrix3x2 place, Vector2 half, int column, int row)
    {
        var middle = shown.box.center;
        var low = Vector2.Max(layer.place.min, middle + half * new Vector2(Edge(column, -1), Edge(row, -1)));
        var high = Vector2.Min(layer.place.max, middle + half * new Vector2(Edge(column, 1), Edge(row, 1)));
        if (low.X >= high.X || low.Y >= high.Y)
            return;
        var (shift, to) = (Shift(half, column, row), place);
        var quad = batch.Add(1, layer.texture, _hull!.sharedMaterial);
        quad[0] = Corner(low);
        quad[1] = Corner(new Vector2(high.X, low.Y));
        quad[2] = Corner(high);
        quad[3] = Corner(new Vector2(low.X, high.Y));

        static float Edge(int part, int end) => part == end ? end * 1.1f : part == 0 ? end * Seam : -end * Seam;

        Vertex Corner(Vector2 at)
        {
            var (share, area) = ((at - layer.place.min) / layer.place.size, layer.area);
            var uv = new Vector2(area.left + (area.right - area.left) * share.X, area.bottom + (area.top - area.bottom) * share.Y);
            return new Vertex(Vector2.Transform(at + shift, to), uv, (at - shown.box.min) / shown.size, ink);
        }
    }
}
