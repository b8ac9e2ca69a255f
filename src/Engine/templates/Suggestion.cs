/// <summary>Words for a name that does not exist: the nearest one that does, or the ones to choose from.</summary>
public static class Suggestion
{
    private const int MostListed = 12;

    /// <summary>"; did you mean "Vapour"?", " (Ok, Yes, No)" or nothing.</summary>
    /// <param name="canList">The names are few enough to be worth reading.</param>
    public static string For(string wrong, IEnumerable<string> names, bool canList = true)
    {
        var known = names.ToArray();
        if (Nearest(wrong, known) is { } nearest)
            return $"; did you mean \"{nearest}\"?";
        return canList && known.Length > 0 ? $" ({string.Join(", ", known.Take(MostListed))}{(known.Length > MostListed ? ", ..." : "")})" : "";
    }

    /// <summary>The name that was meant; null when none is near enough.</summary>
    public static string? Nearest(string wrong, IEnumerable<string> names)
    {
        var (nearest, distance) = names.Select(n => (n, Distance(wrong, n))).DefaultIfEmpty(("", int.MaxValue)).MinBy(n => n.Item2);
        // Any two words of one letter are this near.
        return distance <= Math.Max(1, Math.Min(wrong.Length, nearest.Length) / 3) && distance < Math.Max(wrong.Length, nearest.Length) ? nearest : null;
    }

    /// <summary>How many letters must be typed, dropped, changed or swapped; wrong case alone counts as one.</summary>
    private static int Distance(string a, string b)
    {
        if (a.Equals(b, StringComparison.OrdinalIgnoreCase))
            return a == b ? 0 : 1;

        var steps = new int[a.Length + 1, b.Length + 1];
        for (var i = 0; i <= a.Length; i++)
            steps[i, 0] = i;
        for (var j = 0; j <= b.Length; j++)
            steps[0, j] = j;
        for (var i = 1; i <= a.Length; i++)
            for (var j = 1; j <= b.Length; j++)
            {
                var change = steps[i - 1, j - 1] + (char.ToLowerInvariant(a[i - 1]) == char.ToLowerInvariant(b[j - 1]) ? 0 : 1);
                steps[i, j] = Math.Min(change, Math.Min(steps[i - 1, j], steps[i, j - 1]) + 1);
                if (i > 1 && j > 1 && a[i - 1] == b[j - 2] && a[i - 2] == b[j - 1])
                    steps[i, j] = Math.Min(steps[i, j], steps[i - 2, j - 2] + 1);
            }

        return steps[a.Length, b.Length];
    }
}
