using System.Buffers;
using System.Text;

/// <summary>
/// Keeps tokens and passwords out of the log and of everything that reads it: in JSON, XML, Lua tables, addresses and headers,
/// also where the text is cut off. It rather hides too much, and reads each letter once, for answers can be long.
/// </summary>
public static class LogSecrets
{
    private static readonly SearchValues<string> _names = SearchValues.Create(
        ["token", "password", "passwd", "pwd", "secret", "sessionkey", "session_key", "session-key", "authorization", "cookie"],
        StringComparison.OrdinalIgnoreCase);

    private static readonly SearchValues<string> _headers = SearchValues.Create(["authorization", "cookie"], StringComparison.OrdinalIgnoreCase);

    public static string Hide(string? text)
    {
        if (text is null || text.AsSpan().IndexOfAny(_names) < 0)
            return text ?? "";

        var clean = new StringBuilder(text.Length);
        var (done, at) = (0, 0);
        while (at < text.Length)
        {
            var start = at;
            while (at < text.Length && IsOfName(text[at]))
                at++;
            if (at == start)
            {
                at++;
                continue;
            }

            var name = text.AsSpan(start, at - start);
            if (name.IndexOfAny(_names) < 0 && name is not "auth")
                continue;
            var isElement = start > 0 && text[start - 1] == '<';
            var sign = '>';
            if ((isElement ? FindContent(text, at) : FindValue(text, at, out sign)) is not { } value)
                continue;
            var end = isElement ? EndOfContent(text, value) : EndOfValue(text, value, sign == ':' && name.IndexOfAny(_headers) >= 0);
            if (end == value)
                continue;
            clean.Append(text, done, value - done).Append("***");
            done = at = end;
        }

        return clean.Append(text, done, text.Length - done).ToString();
    }

    private static bool IsOfName(char c) => char.IsAsciiLetterOrDigit(c) || c is '_' or '-';

    /// <summary>Where the value of a name begins; null when none follows. The name may stand in quotation marks and brackets.</summary>
    private static int? FindValue(string text, int at, out char sign)
    {
        var quote = Quote(text, at);
        at = quote ?? at;
        if (quote is not null && at < text.Length && text[at] == ']')
            at++;
        at = SkipBlanks(text, at);

        // In an address within an address.
        if (Continues(text, at, "%22"))
            at += 3;
        if (Continues(text, at, "%3D") || Continues(text, at, "%3A"))
        {
            sign = '=';
            return at + 3;
        }

        sign = at < text.Length ? text[at] : ' ';
        return sign is ':' or '=' ? SkipBlanks(text, at + 1) : null;
    }

    /// <summary>Where the text of an XML element begins; null when it has none.</summary>
    private static int? FindContent(string text, int at) =>
        text.AsSpan(at).IndexOfAny('<', '>') is var end and >= 0 && text[at + end] == '>' && text[at + end - 1] != '/' ? at + end + 1 : null;

    private static int EndOfContent(string text, int at) => text.IndexOf("</", at, StringComparison.Ordinal) is var end and >= 0 ? end : text.Length;

    private static int EndOfValue(string text, int at, bool isHeader)
    {
        if (at == text.Length)
            return at;
        if (Quote(text, at) is { } inside)
            return EndOfQuote(text, inside, text[inside - 1], slashes: inside - 1 - at);
        if (text[at] is '[' or '{')
            return EndOfGroup(text, at);
        if (isHeader)
            return text.IndexOf('\n', at) is var line and >= 0 ? line : text.Length;

        // "unexpected token: }" tells no secret.
        if (text[at] is '}' or ']' or ')' or ',')
            return at;
        while (at < text.Length && !char.IsWhiteSpace(text[at]) && text[at] != '&' && !ClosesOuterText(text, at))
            at++;
        return at;
    }

    /// <summary>Behind a quotation mark, which has backslashes in front of it inside of another text; null when there is none.</summary>
    private static int? Quote(string text, int at)
    {
        while (at < text.Length && text[at] == '\\')
            at++;
        return at < text.Length && text[at] is '"' or '\'' ? at + 1 : null;
    }

    /// <summary>
    /// A text in a text has its quotation marks behind 1 backslash, the next one behind 3, then 7;
    /// what is inside has more, or twice as many.
    /// </summary>
    private static int EndOfQuote(string text, int at, char quote, int slashes)
    {
        for (var before = 0; at < text.Length; at++)
        {
            if (text[at] == quote && (before < slashes || before % (2 * (slashes + 1)) == slashes))
                return at + 1;
            before = text[at] == '\\' ? before + 1 : 0;
        }

        return at;
    }

    private static int EndOfGroup(string text, int at)
    {
        var depth = 0;
        while (at < text.Length)
        {
            if (Quote(text, at) is { } inside)
            {
                at = EndOfQuote(text, inside, text[inside - 1], slashes: inside - 1 - at);
                continue;
            }

            depth += text[at] switch { '[' or '{' => 1, ']' or '}' => -1, _ => 0 };
            at++;
            if (depth == 0)
                break;
        }

        return at;
    }

    /// <summary>Whether the text around an address ends here; a password may have quotation marks of its own.</summary>
    private static bool ClosesOuterText(string text, int at)
    {
        if (text[at] is not ('"' or '\\') || text[at - 1] == '\\' || Quote(text, at) is not { } behind)
            return false;
        behind = SkipBlanks(text, behind);
        return behind == text.Length || text[behind] is ',' or '}' or ']' or ')' or ':';
    }

    private static bool Continues(string text, int at, string code) => string.Compare(text, at, code, 0, code.Length, StringComparison.OrdinalIgnoreCase) == 0;

    private static int SkipBlanks(string text, int at)
    {
        while (at < text.Length && text[at] is ' ' or '\t')
            at++;
        return at;
    }
}
