using System.Globalization;
using System.Text.RegularExpressions;

/// <summary>
/// What a test holds in words, in a text that lies beside it. Where that is no longer true, the text is written anew and the test fails once: git shows what
/// has become different. Numbers after a "~" may be up to twice as high or low, so that a line stays as it is on each machine and after each small change.
/// </summary>
public sealed partial class StoredText
{
    /// <summary>What happens so many "times" more or less is up to chance.</summary>
    private const int FewTimes = 40;

    private readonly string _path, _before;

    /// <param name="file">In the folder of the test project.</param>
    public StoredText(string file)
    {
        _path = Path.GetFullPath(Path.Combine(TestContext.CurrentContext.TestDirectory, "../../..", file));
        _before = File.Exists(_path) ? File.ReadAllText(_path).ReplaceLineEndings("\n") : "";
    }

    /// <summary>Whether any line begins so.</summary>
    public bool Has(string start) => $"\n{_before}".Contains("\n" + start, StringComparison.Ordinal);

    /// <summary>Whether that is still true.</summary>
    public bool Holds(string line) => Array.Exists(_before.Split('\n'), stored => AreNear(stored, line));

    public void Expect(string now)
    {
        var old = OnPages(_before).ToLookup(at => at.place, at => at.line);
        now = string.Join('\n', OnPages(now).Select(at => old[at.place].FirstOrDefault(stored => AreNear(stored, at.line)) ?? at.line));
        if (now == _before)
            return;
        File.WriteAllText(_path, now);
        string[] before = _before.Split('\n'), lines = now.Split('\n');
        var changes = before.Except(lines).Select(line => "- " + line).Concat(lines.Except(before).Select(line => "+ " + line));
        Assert.Fail($"{Path.GetFileName(_path)} is no longer true:\n{string.Join('\n', changes)}\n"
            + "\"git diff -U0 --word-diff\" marks what has changed. If it is right, commit the text with your change; if git shows nothing, all is as it was.");
    }

    public static bool AreNear(string a, string b) => Blank(a) == Blank(b) && Number().Matches(a).Zip(Number().Matches(b)).All(pair =>
    {
        var (one, other) = (Value(pair.First), Value(pair.Second));
        return Math.Max(one, other) <= 2 * Math.Min(one, other) + (pair.First.Groups[2].Success ? FewTimes : 0);
    });

    private static IEnumerable<((string page, string blank) place, string line)> OnPages(string text)
    {
        var page = "";
        foreach (var line in text.Split('\n'))
        {
            page = line.StartsWith('#') ? Blank(line) : page;
            yield return ((page, Blank(line)), line);
        }
    }

    private static string Blank(string text) => Number().Replace(text, "~$2");
    private static double Value(Match number) => double.Parse(number.Groups[1].ValueSpan, CultureInfo.InvariantCulture);

    [GeneratedRegex(@"~(\d[\d,]*(?:\.\d+)?)( times)?")]
    private static partial Regex Number();
}
