using System.Text.RegularExpressions;

/// <summary>Keeps tokens and passwords of logged requests out of the log and of everything that reads it.</summary>
public static partial class LogSecrets
{
    // "token":"..." in JSON, the same inside a JSON text, and token=... in an address.
    [GeneratedRegex(
        """
        (?<name>(?:token|password|passwd|pwd|secret)\w*)
        (?:(?<sign>"\s*:\s*)(?:"(?:[^"\\]|\\.)*"|[\w.-]+)
          |(?<sign>\\+"\s*:\s*)\\+".*?\\+"
          |(?<sign>=)[^\s"&,;}\]]+)
        """,
        RegexOptions.IgnoreCase | RegexOptions.CultureInvariant | RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex Secret { get; }

    public static string Hide(string? text) => Secret.Replace(text ?? "", "${name}${sign}***");
}
