/// <summary>What can't be hit or read in a window of the present size.</summary>
public static class SmallThings
{
    /// <summary>In pixels.</summary>
    private const float SmallestLetters = 9.5f;

    /// <param name="finger">Pixels that a finger or a mouse needs.</param>
    public static IEnumerable<string> Find(float finger)
    {
        foreach (var rect in QuickPlayer.Seen())
        {
            var (thing, path) = (rect.sceneObject, QuickPlayer.PathOf(rect));
            if (thing.Get<Control>() is { isUsable: true } && Reach(rect, finger) is var reach && reach.X > 0 && Math.Min(reach.X, reach.Y) < finger)
                yield return $"{path} can be touched on {reach.X} x {reach.Y}";
            if (thing.Get<Text>() is not { text: not "" } text)
                continue;
            var layout = Lay(text);
            var letters = layout.usedSize * Math.Abs(text.transform.worldScale.X);
            if (letters < SmallestLetters)
                yield return $"{path} has letters of {letters:f1}: {text.text.ReplaceLineEndings(" ")}";
            if (layout.breaksWords)
                yield return $"{path} breaks a word: {text.text.ReplaceLineEndings(" ")}";
        }
    }

    /// <summary>How far a touch may lie from one edge to the other, through the middle; 0 for what is covered.</summary>
    private static Vector2 Reach(RectTransform rect, float most)
    {
        var middle = Vector2.Transform(rect.rectangle.center, rect.localToWorld);
        return new Vector2(Way(Vector2.UnitX) + Way(-Vector2.UnitX), Way(Vector2.UnitY) + Way(-Vector2.UnitY));

        float Way(Vector2 direction)
        {
            var way = 0f;
            while (way < most && PointerTargets.First(middle + direction * way)?.sceneObject.transform.IsWithin(rect) == true)
                way += 0.5f;
            return way;
        }
    }

    private static TextLayout Lay(Text text)
    {
        var layout = new TextLayout
        {
            font = text.font, size = text.size, isBold = text.isBold, lineSpacing = text.lineSpacing,
            wraps = text.wraps, hasTags = text.hasTags, smallestSize = text.smallestSize,
        };
        layout.Lay(text.text, text.rect!.rectangle);
        return layout;
    }
}
