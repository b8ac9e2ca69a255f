using System.Text.RegularExpressions;

/// <summary>Who never chose a name is called "Commander1002" by the server, and reads it in his own language.</summary>
public static partial class CommanderNames
{
    /// <param name="given">As the server has it.</param>
    public static string Of(string given) =>
        Usual().Match(given) is { Success: true } usual && VaelLocalization.GetNullIfNull(VaelLocalization.UI, "User", "UsualName") is { } text
            ? VaelStringFormat.FormatOrPlain(text, usual.Groups[1].Value)
            : given;

    [GeneratedRegex("^Commander([0-9]+)$")]
    private static partial Regex Usual();
}
