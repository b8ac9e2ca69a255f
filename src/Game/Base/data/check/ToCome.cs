/// <summary>What the content may name already although it is still to be made.</summary>
internal sealed class ToCome
{
    private const string File = "ToCome.txt";

    private readonly List<(int line, string text)> _lines;
    private readonly HashSet<int> _needed = [];

    public ToCome(string content)
    {
        var path = Path.Combine(content, File);
        _lines = !System.IO.File.Exists(path) ? [] :
            [.. System.IO.File.ReadLines(path).Select((text, i) => (i + 1, text.Trim())).Where(l => l.Item2 is not ("" or ['#', ..]))];
    }

    public IEnumerable<Mistake> unneeded => _lines.Where(l => !_needed.Contains(l.line)).Select(l => new Mistake(File, l.line, $"\"{l.text}\" exists by now: take the line away"));

    /// <summary>
    /// Goes on after the first fit so that each fitting line is marked as needed; otherwise a line
    /// also covered by a wildcard above it would be reported by unneeded.
    /// </summary>
    public bool Has(string what)
    {
        var found = false;
        foreach (var (line, text) in _lines)
            if (Fits(what, text))
            {
                _needed.Add(line);
                found = true;
            }

        return found;
    }

    /// <summary>
    /// One star stands for any text, even none. The length keeps both ends from overlapping:
    /// "ab*ba" needs four characters, so "aba" does not fit. Without a star, or with several, the
    /// whole text must be equal.
    /// </summary>
    private static bool Fits(string what, string text) => text.Split('*') is [var start, var end]
        ? what.Length >= start.Length + end.Length && what.StartsWith(start) && what.EndsWith(end)
        : what == text;
}
