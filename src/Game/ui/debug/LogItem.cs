using System.Text;

/// <summary>One thing in a list of the debug overlay: a head and a line to be seen, and all that is known of it.</summary>
public sealed record LogItem(string head, string line, Color color, params (string title, string text)[] parts)
{
    /// <summary>What the detail view shows.</summary>
    /// <param name="mostLetters">Of each part.</param>
    public string Details(int mostLetters) => string.Join("\n\n", parts.Skip(1).Select(p => Cut(p.text, mostLetters)).Where(t => t != ""));

    /// <summary>Everything in full, for a report to the makers of the game.</summary>
    public string report
    {
        get
        {
            var text = new StringBuilder();
            if (VaelLog.userInfoMsg != "")
                text.Append($"- User:\n{VaelLog.userInfoMsg}\n");
            foreach (var part in parts)
                text.Append($"- {part.title}:\n{part.text}\n");
            return $"{text}";
        }
    }

    public static string Cut(string text, int length) => text.Length <= length ? text : text[..length];
}
