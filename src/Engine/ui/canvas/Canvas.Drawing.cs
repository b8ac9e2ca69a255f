/// <summary>Keeps the drawing of everything below it, and puts it together anew where something changed.</summary>
public sealed partial class Canvas
{
    private static readonly Rect _everywhere = new(-1e9f, -1e9f, 2e9f, 2e9f);

    private readonly List<Graphic> _graphics = [];
    private readonly List<Sheet> _sheets = [];
    private int _sheetCount, _gone;
    private bool _isStale = true;

    internal void Draw(Batcher batch)
    {
        Merge();
        var oldClip = batch.clip;
        for (var i = 0; i < _sheetCount; i++)
        {
            var sheet = _sheets[i];
            batch.clip = sheet.mask is null ? oldClip : ToTarget(batch, sheet.room);
            sheet.quads.Play(batch);
        }

        batch.clip = oldClip;
    }

    /// <summary>Puts all graphics together, if one of them or a mask has changed.</summary>
    private void Merge()
    {
        var graphics = CurrentGraphics();
        var (isChanged, gone) = (_sheetCount == 0, 0);

        // Twice when the texture of all letters was full and began anew on the way: the first ones are lost then.
        for (var (round, letters) = (0, -1); round < 2 && letters != GlyphAtlas.generation; round++)
        {
            letters = GlyphAtlas.generation;
            gone = 0;
            foreach (var graphic in graphics)
                if (graphic.isGone)
                    gone++;
                else
                    isChanged |= graphic.Renew();
        }

        for (var i = 0; i < _sheetCount; i++)
            isChanged |= !_sheets[i].room.Equals(_sheets[i].mask.Live()?.worldArea ?? _everywhere);
        if (!isChanged && gone == _gone)
            return;

        _gone = gone;
        _sheetCount = 0;
        Sheet? sheet = null;
        foreach (var graphic in graphics)
        {
            if (graphic.isGone)
                continue;
            if (sheet is null || !ReferenceEquals(sheet.mask, graphic.mask))
            {
                if (_sheetCount == _sheets.Count)
                    _sheets.Add(new Sheet());
                sheet = _sheets[_sheetCount++];
                sheet.quads.Clear();
                sheet.mask = graphic.mask;
                sheet.room = graphic.mask?.worldArea ?? _everywhere;
            }

            if (graphic.quads.corners.Length > 0 && graphic.quads.bounds.Overlaps(sheet.room))
                sheet.quads.Add(graphic.quads);
        }
    }

    private static void DrawOverlays(Batcher batch)
    {
        for (var i = 1; i < _overlays.Count; i++)
            for (var k = i; k > 0 && _overlays[k - 1].order > _overlays[k].order; k--)
                (_overlays[k - 1], _overlays[k]) = (_overlays[k], _overlays[k - 1]);
        foreach (var canvas in _overlays)
            canvas.Draw(batch);
    }

    /// <summary>An area of the canvas plane in pixels of the target, from its upper left corner.</summary>
    private static Rect ToTarget(Batcher batch, Rect area)
    {
        var size = Drawing.active.Live()?.size ?? Drawing.screenSize;
        var a = (Vector2.Transform(area.min, batch.view) + Vector2.One) / 2 * size;
        var b = (Vector2.Transform(area.max, batch.view) + Vector2.One) / 2 * size;
        var (low, high) = (Vector2.Min(a, b), Vector2.Max(a, b));
        return new Rect(low.X, size.Y - high.Y, high.X - low.X, high.Y - low.Y);
    }

    /// <summary>All that is shown, in the order of drawing.</summary>
    private List<Graphic> CurrentGraphics()
    {
        if (!_isStale)
            return _graphics;
        _isStale = false;
        _sheetCount = 0;
        _graphics.Clear();
        Gather(transform, null, outer is null ? null : transform.parent!.GetAbove<CanvasGroup>());
        return _graphics;
    }

    private void Gather(Transform at, RectMask? mask, CanvasGroup? group)
    {
        RectMask? ownMask = null;
        foreach (var component in at.sceneObject.components)
            switch (component)
            {
                case Canvas when !ReferenceEquals(component, this):
                    return;
                case CanvasGroup { isActiveAndEnabled: true } ownGroup:
                    ownGroup.outer = group;
                    group = ownGroup;
                    break;
                case RectMask { isActiveAndEnabled: true } found:
                    ownMask = found;
                    break;
            }

        foreach (var component in at.sceneObject.components)
            if (component is Graphic { isActiveAndEnabled: true } graphic)
            {
                graphic.Enter(this, mask, group);
                _graphics.Add(graphic);
            }

        // A mask cuts what lies below it, not its own picture.
        if (ownMask is not null)
        {
            ownMask.outer = mask;
            mask = ownMask;
        }

        foreach (var child in at.children)
            if (child.sceneObject.isActiveInScene)
                Gather(child, mask, group);
    }

    /// <summary>Graphics that follow each other below the same mask.</summary>
    private sealed class Sheet
    {
        public readonly MergedQuads quads = new();
        public RectMask? mask;
        public Rect room;
    }
}

/// <summary>Puts a canvas among the things that a camera draws.</summary>
internal sealed class CanvasRenderer : Renderer
{
    internal Canvas? canvas;

    public override void Draw(Batcher batch)
    {
        if (canvas.Live() is { } shown)
            shown.Draw(batch);
    }
}
