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

    public bool Has(string what)
    {
        var found = false;
        foreach (var (line, text) in _lines)
            if (text == what || text.EndsWith('*') && what.StartsWith(text[..^1]))
            {
                _needed.Add(line);
                found = true;
            }

        return found;
    }
}
