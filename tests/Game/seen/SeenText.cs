using System.Text;

/// <summary>
/// What a player sees, in words: texts and pictures with their colours, controls in brackets, bars with their share, in the order in which they are drawn.
/// There are no places, so that a page can be moved about; only what no finger can reach says so, and words that lie over others are told at the end.
/// </summary>
public sealed partial class SeenText
{
    private const int Width = 200;

    /// <summary>Nothing shows through what is so thick.</summary>
    private const float Solid = 0.65f;

    private readonly Rect _page = SceneObject.FindOne<Canvas>()!.rect!.GetWorldArea();
    private readonly List<(string words, Rect area)> _texts = [];
    private readonly List<string> _covers = [];

    /// <summary>What an object shows by itself, and what lies on it.</summary>
    private sealed record Thing(string own, List<Thing> parts, string open, string close)
    {
        private string inOneLine => open + string.Join(' ', parts.Select(part => part.inOneLine).Prepend(own).Where(words => words != "")) + close;

        public void Write(StringBuilder into, int depth, int small)
        {
            var line = inOneLine;
            if (parts.Count == 0 || line.Length + depth * 2 <= Width)
            {
                into.Append(' ', depth * 2).Append(line).Append('\n');
                return;
            }

            // A control without a ground of its own is called by the first thing on it.
            var (title, rest) = own == "" && open != "" ? (parts[0].inOneLine, parts.Skip(1)) : (own, parts);
            if (title != "")
                into.Append(' ', depth++ * 2).Append(open).Append(title).Append('\n');

            // Small things that stand together share a line.
            var row = "";
            foreach (var part in rest)
            {
                var words = part.inOneLine;
                var isSmall = words.Length <= small;
                if (row != "" && (!isSmall || row.Length + words.Length + depth * 2 >= Width))
                {
                    into.Append(' ', depth * 2).Append(row).Append('\n');
                    row = "";
                }

                if (isSmall)
                    row += row == "" ? words : " " + words;
                else
                    part.Write(into, depth, small);
            }

            if (row != "")
                into.Append(' ', depth * 2).Append(row).Append('\n');
        }
    }

    /// <param name="layers">Each may lie over the one before.</param>
    /// <param name="small">Things of so many letters share a line when they stand together.</param>
    public static string Of(IEnumerable<SceneObject> layers, int small = 60)
    {
        var (seen, text) = (new SeenText(), new StringBuilder());
        foreach (var layer in layers)
        {
            seen._texts.Clear();
            seen.Read(layer, 1, seen._page)?.Write(text, 0, small);
        }

        foreach (var cover in seen._covers)
            text.Append("! ").Append(cover).Append('\n');
        return $"{text}";
    }

    /// <summary>What is drawn behind pages and controls: ships, shots and lights, each kind with its number. Ships of which nobody looks at any wait far away.</summary>
    public static string InSpace()
    {
        var (middle, reach) = (Camera.main!.transform.position, 4 * Camera.main!.orthographicSize);
        return string.Join(", ", Scenes.all
            .SelectMany(scene => scene.rootObjects).SelectMany(root => root.GetAllBelow<Renderer>())
            .Where(shown => shown.isActiveAndEnabled && shown is not ParticleSystem && (shown as IColored)?.color.a is null or > Unseen)
            .Where(shown => Vector3.Distance(shown.transform.position, middle) < reach)
            .Select(Describe).Where(name => name != "").GroupBy(name => name).OrderBy(kind => kind.Key, StringComparer.Ordinal)
            .Select(kind => kind.Count() == 1 ? kind.Key : $"{kind.Count()} {kind.Key}"));
    }

    /// <param name="view">What is not cut off.</param>
    private Thing? Read(SceneObject at, float alpha, Rect view)
    {
        if (!at.isActive || (alpha *= at.Get<CanvasGroup>()?.alpha ?? 1) < Unseen)
            return null;
        var area = at.rect!.GetWorldArea();
        if (at.Get<RectMask>() is { isActiveAndEnabled: true })
            view = Common(view, area);

        // What a list can be scrolled to counts as seen; what waits beside the screen doesn't.
        var own = view == _page && !_page.Overlaps(area) ? [] : at.GetAll<Graphic>().Where(shown => shown.isActiveAndEnabled)
            .Select(shown => (shown, words: Describe(shown, alpha))).Where(shown => shown.words != "").ToList();
        if (at.Get<Image>() is { isActiveAndEnabled: true } ground && ground.color.a * alpha > Solid)
            _texts.RemoveAll(text => Size(Common(text.area, area)) > 0.5f * Size(text.area));
        foreach (var (shown, words) in own)
            if (shown is Text text)
                NoteCover(text, words, view);

        // Lights that run along an arrow are somewhere else each time, and the line where somebody types comes and goes.
        var parts = at.Get<ArrowLightAnim>() != null ? [] : at.transform.GetChildren().Where(part => part.sceneObject.name != "Caret")
            .Select(part => Read(part.sceneObject, alpha, view)).OfType<Thing>().ToList();
        var control = at.Get<Control>();
        if (own.Count == 0 && (parts.Count == 0 || (control == null && parts.Count == 1)))
            return parts.FirstOrDefault();

        // Nobody minds that something faint can't be pressed.
        var isMissed = control != null && alpha > Solid && IsUnreachable(control.transform, view);
        var close = control == null ? "" : (control.isUsable ? "]" : "] off") + (isMissed ? " unreachable" : "");
        return new Thing(string.Join(' ', own.Select(shown => shown.words)), parts, control == null ? "" : "[", close);
    }

    /// <summary>A touch on its middle meets something else of the same layer, or nothing.</summary>
    private static bool IsUnreachable(Transform control, Rect view)
    {
        var middle = control.ToPixel();
        var touched = PointerTargets.First(middle)?.sceneObject.transform;
        return view.Contains(middle) && (touched == null || (!touched.IsWithin(control) && LayerOf(touched) == LayerOf(control)));
    }

    /// <summary>All pages, all windows, the guide, or a single menu or hint: what lies over a page for a moment is no fault of it.</summary>
    private static Transform LayerOf(Transform at) =>
        at.parent is not { parent: not null } || at.Get<Image>() is { sprite.name: "ui/tooltip" } ? at : LayerOf(at.parent);

    private void NoteCover(Text text, string words, Rect view)
    {
        var written = text.written;
        var (low, high) = (Vector2.Transform(written.min, text.transform.localToWorld), Vector2.Transform(written.max, text.transform.localToWorld));
        var area = Common(new Rect(Vector2.Min(low, high), Vector2.Abs(high - low)), view);
        foreach (var (other, place) in _texts)
            if (Size(Common(area, place)) > 0.15f * Math.Min(Size(area), Size(place)))
                _covers.Add($"{words} lies over {other}");
        if (Size(area) > 0)
            _texts.Add((words, area));
    }

    private static float Size(Rect area) => area.width * area.height;

    private static Rect Common(Rect a, Rect b)
    {
        var low = Vector2.Max(a.min, b.min);
        return new Rect(low, Vector2.Max(Vector2.Zero, Vector2.Min(a.max, b.max) - low));
    }
}
