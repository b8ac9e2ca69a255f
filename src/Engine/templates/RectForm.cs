using System.Globalization;

/// <summary>
/// The short way to place a rectangle in its parent's: "fill", "fill 20", "fill 50,130,50,170" (left, top, right,
/// bottom), or a corner, edge or "center", then the offset and the size: "top 0,-40 800x70". A size of * is the
/// parent's, "*-80" is 80 less. What is left out stays as it is.
/// </summary>
internal static class RectForm
{
    public const string Right = "is no place: write \"fill\" with margins, or a corner, edge or \"center\" with offset and size, such as \"top 0,-40 800x70\"";

    private static readonly Dictionary<string, Vector2> _points = new()
    {
        ["center"] = new(0.5f, 0.5f), ["left"] = new(0, 0.5f), ["right"] = new(1, 0.5f), ["top"] = new(0.5f, 1), ["bottom"] = new(0.5f, 0),
        ["topleft"] = new(0, 1), ["topright"] = new(1, 1), ["bottomleft"] = new(0, 0), ["bottomright"] = new(1, 0),
    };

    public static bool Apply(RectTransform rect, string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length == 0)
            return false;
        return words[0] == "fill" ? Fill(rect, words) : Place(rect, words);
    }

    private static bool Fill(RectTransform rect, string[] words)
    {
        if (words.Length > 2)
            return false;
        switch (words.Length == 1 ? [0] : TextForm.ReadFloats(words[1], 1, 4))
        {
            case [var all]:
                rect.Fill(all, all, all, all);
                return true;
            case [var sides, var ends]:
                rect.Fill(sides, ends, sides, ends);
                return true;
            case [var left, var top, var right, var bottom]:
                rect.Fill(left, top, right, bottom);
                return true;
            default:
                return false;
        }
    }

    private static bool Place(RectTransform rect, string[] words)
    {
        if (words.Length > 3 || !_points.TryGetValue(words[0], out var point))
            return false;

        // The named point of the rectangle lies on the same point of its parent, so it grows away from there.
        // What was stretched stays so until another size is given.
        var min = new Vector2(rect.anchorMin.X < rect.anchorMax.X ? rect.anchorMin.X : point.X,
            rect.anchorMin.Y < rect.anchorMax.Y ? rect.anchorMin.Y : point.Y);
        var max = new Vector2(rect.anchorMin.X < rect.anchorMax.X ? rect.anchorMax.X : point.X,
            rect.anchorMin.Y < rect.anchorMax.Y ? rect.anchorMax.Y : point.Y);
        var offset = Vector2.Zero;
        var size = rect.sizeDelta;
        foreach (var word in words.AsSpan(1))
        {
            if (word.Contains('x'))
            {
                (min, max) = (point, point);
                if (word.Split('x') is not [var width, var height]
                    || !Side(width, ref min.X, ref max.X, ref size.X) || !Side(height, ref min.Y, ref max.Y, ref size.Y))
                    return false;
            }
            else if (TextForm.ReadFloats(word, 2, 2) is [var x, var y])
                offset = new Vector2(x, y);
            else
                return false;
        }

        rect.anchorMin = min;
        rect.anchorMax = max;
        rect.pivot = point;
        rect.sizeDelta = size;
        rect.anchoredPosition = offset;
        return true;
    }

    private static bool Side(string text, ref float min, ref float max, ref float size)
    {
        if (text.StartsWith('*'))
        {
            min = 0;
            max = 1;
            size = 0;
            text = text[1..];
            if (text == "")
                return true;
        }

        return float.TryParse(text, CultureInfo.InvariantCulture, out size) && float.IsFinite(size);
    }
}
