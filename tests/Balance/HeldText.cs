using System.Globalization;
using System.Text.RegularExpressions;

/// <summary>
/// What numbers do, in lines of words. A line that is stored stays as it is while its numbers are within a factor of two, so that the text is the same
/// on each machine and after each small change; beyond that it is written anew, and git shows what a change of the tables did.
/// </summary>
public sealed partial class HeldText
{
    private const double Same = 2;
    private const string Seldom = "Too seldom to tell: ";

    private readonly string _path;
    private readonly string[] _before;
    private readonly List<(string title, IReadOnlyDictionary<string, int>? cast, List<Line> lines)> _parts = [];

    /// <param name="doubts">How far chance alone moves each of its numbers, as a share; none for those without chance.</param>
    /// <param name="presence">In how many battles it was true.</param>
    private readonly record struct Line(string text, double[] doubts, Presence presence)
    {
        /// <summary>All up to the first number: by that it is found again.</summary>
        public string key => KeyOf(text);
    }

    public HeldText(string name)
    {
        _path = Path.Combine(TestContext.CurrentContext.TestDirectory, "../../..", name + ".txt");
        _before = File.Exists(_path) ? File.ReadAllText(_path).Split('\n') : [];
    }

    /// <summary>Begins a part, or begins it anew.</summary>
    /// <param name="cast">Of whom it tells, by name, and in how many battles each was. What has acted often enough is told from then on.</param>
    public void Part(string title, IReadOnlyDictionary<string, int>? cast = null)
    {
        _parts.RemoveAll(part => part.title == title);
        _parts.Add((title, cast, []));
    }

    public void Add(FormattableString text, double[]? doubts = null, Presence? presence = null) =>
        _parts[^1].lines.Add(new(text.ToString(CultureInfo.InvariantCulture).Trim(), doubts ?? [], presence ?? Presence.Always));

    /// <summary>The line that begins so; null for none.</summary>
    public string? Stored(string start) => Array.Find(_before, line => line.StartsWith(start, StringComparison.Ordinal));

    /// <summary>Whether two lines say the same, but for small differences.</summary>
    public static bool AreSame(string stored, string now) => AreSame(stored, new Line(now, [], Presence.Always));

    /// <summary>Two digits say enough.</summary>
    public static string Round(double number)
    {
        if (number == 0)
            return "0";
        var unit = Math.Pow(10, Math.Floor(Math.Log10(Math.Abs(number))) - 1);
        return (Math.Round(number / unit) * unit).ToString(unit < 1 ? "0.####" : "#,0", CultureInfo.InvariantCulture);
    }

    public bool IsAsBefore() => Now().SequenceEqual(_before);

    /// <summary>Writes the text anew where it is no longer true, and fails once.</summary>
    public void Expect()
    {
        string[] now = [.. Now()];
        if (now.SequenceEqual(_before))
            return;
        File.WriteAllText(_path, string.Join('\n', now));
        var changes = _before.Except(now).Select(line => "- " + line).Concat(now.Except(_before).Select(line => "+ " + line));
        Assert.Fail($"Numbers do something else:\n{string.Join('\n', changes)}\n"
            + $"If that is meant, commit {Path.GetFileName(_path)} with your change. If not, look for a nought or a name in the tables.");
    }

    private IEnumerable<string> Now()
    {
        var before = new Dictionary<string, Dictionary<string, string>>();
        foreach (var line in _before)
            if (line.StartsWith("# ", StringComparison.Ordinal))
                before[line] = [];
            else if (line != "")
                before.Last().Value[KeyOf(line)] = line;
        foreach (var (title, cast, lines) in _parts)
        {
            yield return "# " + title;
            var old = before.GetValueOrDefault("# " + title) ?? [];
            foreach (var line in cast is null ? lines.Select(line => Keep(old, line)) : Merge(old, lines, cast))
                yield return line;
            yield return "";
        }
    }

    private static string Keep(Dictionary<string, string> old, Line line) =>
        old.GetValueOrDefault(line.key) is { } stored && AreSame(stored, line) ? stored : line.text;

    /// <summary>Lines neither come nor go by chance: they begin with somebody who is new, and end when he often could act and never does.</summary>
    private static List<string> Merge(Dictionary<string, string> old, List<Line> lines, IReadOnlyDictionary<string, int> cast)
    {
        var silent = old.Values.FirstOrDefault(line => line.StartsWith(Seldom, StringComparison.Ordinal))?[Seldom.Length..].Split(", ") ?? [];
        var told = lines.Select(line => line.key).ToHashSet();
        var missing = old.Where(line => !told.Contains(line.Key)).ToLookup(line => cast.GetValueOrDefault(WhoIn(line.Key), Presence.Enough) < Presence.Enough);

        // Who has lost a line may have another one instead.
        var known = old.Keys.Select(WhoIn).Concat(silent).Except(missing[false].Select(line => WhoIn(line.Key))).ToHashSet();
        List<string> now =
        [
            .. lines.Where(line => old.ContainsKey(line.key) || line.presence.isUsual && !known.Contains(WhoIn(line.key))).Select(line => Keep(old, line)),
            .. missing[true].Select(line => line.Value),
        ];
        now.Sort((a, b) => string.CompareOrdinal(KeyOf(a), KeyOf(b)));
        if (string.Join(", ", cast.Keys.Except(now.Select(WhoIn)).Order(StringComparer.Ordinal)) is { Length: > 0 } others)
            now.Add(Seldom + others);
        return now;
    }

    private static string WhoIn(string line) => line.Split(' ', ',')[0];

    private static bool AreSame(string stored, Line now)
    {
        var (old, numbers) = (NumbersOf(stored), NumbersOf(now.text));
        return Number().Replace(stored, "") == Number().Replace(now.text, "") && old.Zip(numbers).Index().All(pair =>
        {
            var (i, (was, isNow)) = pair;
            // Chance has moved both. One in ten thousand goes further than this.
            var room = Math.Max(Same, i < now.doubts.Length ? Math.Exp(5.5 * now.doubts[i]) : 0);
            return was == isNow || Math.Max(was, isNow) <= room * Math.Min(was, isNow);
        });
    }

    private static string KeyOf(string text) => Number().Split(text)[0].TrimEnd();
    private static double[] NumbersOf(string text) => [.. Number().Matches(text).Select(number => double.Parse(number.Value, CultureInfo.InvariantCulture))];

    /// <summary>Names of parts have digits, too.</summary>
    [GeneratedRegex(@"(?<![\w.,])\d[\d,]*(\.\d+)?(?!\w)")]
    private static partial Regex Number();
}
