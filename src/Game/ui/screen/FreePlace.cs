/// <summary>Finds room for small windows between what can be pressed and read.</summary>
internal static class FreePlace
{
    /// <summary>Of the screen's height. What is higher takes touches, but isn't hidden: only the words and buttons on it are.</summary>
    private const float HighestButton = 0.15f;

    /// <summary>How far a window goes so as not to hide words, and buttons; of the screen's height. Further away nobody would know what it belongs to.</summary>
    private const float ForWords = 0.08f, ForButtons = 0.25f;

    private const float Gap = 8;

    /// <summary>
    /// Moves a window up or down to the nearest place where it hides nothing of a screen. If there is none nearby it hides words, but no buttons,
    /// and among buttons alone it stays.
    /// </summary>
    public static void KeepClearOf(this RectTransform window, Transform screen)
    {
        var ground = (RectTransform)window.parent!;
        var (outer, own) = (ground.rectangle, Box(window, window.rectangle, ground));
        List<Rect> buttons = [], all = [];
        foreach (var thing in screen.GetAllBelow<EngineComponent>())
        {
            var isButton = thing is IPointerClick or IPointerDown;
            if (!thing.isActiveAndEnabled || thing.transform.IsWithin(ground) || !(isButton || thing is Text { text: not "" }))
                continue;
            var box = Box(thing.transform, thing is Text text ? text.written : thing.rect!.rectangle, ground);
            if (box.height > outer.height * HighestButton || !box.Overlaps(own with { y = outer.y, height = outer.height }) || IsCutOff(thing, box, ground))
                continue;
            all.Add(box);
            if (isButton)
                buttons.Add(box);
        }

        window.localPosition += new Vector3(0, (Nearest(own, outer, all, ForWords) ?? Nearest(own, outer, buttons, ForButtons) ?? own.y) - own.y, 0);
    }

    private static float? Nearest(Rect own, Rect outer, List<Rect> taken, float farthest) =>
        (from y in taken.SelectMany(box => new[] { box.max.Y + Gap, box.y - Gap - own.height }).Prepend(own.y)
         where Math.Abs(y - own.y) <= outer.height * farthest && y >= outer.y && y + own.height <= outer.max.Y && !taken.Exists((own with { y = y }).Overlaps)
         orderby Math.Abs(y - own.y)
         select (float?)y).FirstOrDefault();

    /// <summary>Scrolled out of a list.</summary>
    private static bool IsCutOff(Component thing, Rect box, Transform ground) =>
        thing.GetAbove<RectMask>() is { } list && !Box(list.transform, list.rect!.rectangle, ground).Overlaps(box);

    /// <summary>What an area of one object takes on the ground.</summary>
    private static Rect Box(Transform space, Rect area, Transform ground)
    {
        var way = space.localToWorld * ground.worldToLocal;
        var min = Vector2.Transform(area.min, way);
        return new Rect(min, Vector2.Transform(area.max, way) - min);
    }
}
