using System.Globalization;
using System.Text.RegularExpressions;

/// <summary>
/// Numbers with "~" in front of them, which other processors work out a little differently. A text that differs only in them, and not by much, stays as it is.
/// </summary>
public static partial class NearNumbers
{
    /// <summary>So much for each number, or for one with tenths, and a share of it on top.</summary>
    private const float Near = 4, NearTenths = 0.25f, NearShare = 0.1f;

    public static string Blank(string text) => Number().Replace(text, "~");

    /// <summary>The new text, with each line of the old one that says nearly the same on the same page.</summary>
    public static string Keep(string before, string now)
    {
        var old = OnPages(before).ToLookup(at => at.place, at => at.line);
        return string.Join('\n', OnPages(now).Select(at => old[at.place].FirstOrDefault(known => AreNear(known, at.line)) ?? at.line));
    }

    private static IEnumerable<((string page, string blank) place, string line)> OnPages(string text)
    {
        var page = "";
        foreach (var line in text.Split('\n'))
        {
            page = line.StartsWith('#') ? Blank(line) : page;
            yield return ((page, Blank(line)), line);
        }
    }

    private static bool AreNear(string a, string b) => Number().Matches(a).Zip(Number().Matches(b)).All(pair => AreNear(pair.First.ValueSpan[1..], pair.Second.ValueSpan[1..]));

    private static bool AreNear(ReadOnlySpan<char> a, ReadOnlySpan<char> b)
    {
        var (old, now) = (float.Parse(a, CultureInfo.InvariantCulture), float.Parse(b, CultureInfo.InvariantCulture));
        return Math.Abs(old - now) <= (a.Contains('.') ? NearTenths : Near) + NearShare * Math.Abs(old);
    }

    [GeneratedRegex(@"~-?\d+(\.\d+)?")]
    private static partial Regex Number();
}
