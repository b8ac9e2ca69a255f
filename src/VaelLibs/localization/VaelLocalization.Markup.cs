using System.Text.RegularExpressions;

/// <summary>
/// The signs in brackets that translators write, turned into the tags of shown texts once, while loading:
/// <c>[b]big[/b]</c>, <c>[c=red]warning[/c]</c>, <c>[s=40]large[/s]</c>, <c>[n]</c> for a new line, <c>[p]</c> for an indent.
/// </summary>
public partial class VaelLocalization
{
    /// <summary>The colours behind the signs of the same names, such as [cq3]. The game sets them before it loads texts.</summary>
    public static string cq0 = White, cq1 = White, cq2 = White, cq3 = White, cq4 = White, cq5 = White, cq6 = White, cq7 = White;

    public static string c0 = White, c1 = White, c2 = White, ck0 = White, ck1 = White, ck2 = White;
    public static string cdk = "#3b85fdff", cde = "#3de900ff", cdx = "#ffc647ff", cdq = "#44fff9ff", cdr = "#ff502eff", cdm = "#ff44b8ff";

    private const string White = "#FFFFFFFF";

    /// <summary>Turns the plain signs into tags.</summary>
    public static string RichTextTrans(string text)
    {
        text = text.Trim();
        if (!text.Contains('['))
            return text;
        text = text.Replace("[n]", "\n").Replace("[p]", "    ")
            .Replace("[i]", "<i>").Replace("[/i]", "</i>").Replace("[b]", "<b>").Replace("[/b]", "</b>")
            .Replace("[/c]", "</color>").Replace("[/s]", "</size>");
        return Size().Replace(Colour().Replace(text, "<color=$1>"), "<size=$1>");
    }

    /// <summary>Also translates the named colours.</summary>
    public static string RichTextTransHyper(string text) => RichTextTrans(NamedColour().Replace(text, match => $"<color={ColourOf(match.Groups[1].Value)}>"));

    /// <summary>Takes the blanks away that lines have at both ends because of the file's indentation.</summary>
    public static string LineTrim(string text) => string.Join('\n', text.Trim().Split('\n').Select(line => line.Trim()));

    /// <summary>Puts other texts in place of their keys: @name@, @type.name@ or @file.type.name@. They must have been loaded before.</summary>
    public static string SelfRefTrans(string text) => Reference().Replace(text, match => GetWithFullKey(match.Groups[1].Value));

    private static string ColourOf(string sign) => sign switch
    {
        "cq0" => cq0, "cq1" => cq1, "cq2" => cq2, "cq3" => cq3, "cq4" => cq4, "cq5" => cq5, "cq6" => cq6, "cq7" => cq7,
        "c0" => c0, "c1" => c1, "c2" => c2,
        "ck" or "ck0" => ck0, "ck1" => ck1, "ck2" => ck2,
        "cdk" => cdk, "cde" => cde, "cdx" => cdx, "cdq" => cdq, "cdr" => cdr, _ => cdm,
    };

    [GeneratedRegex(@"\[c=(.+?)\]")]
    private static partial Regex Colour();

    [GeneratedRegex(@"\[s=([0-9]+)\]")]
    private static partial Regex Size();

    [GeneratedRegex(@"\[(cq[0-7]|c[0-2]|ck[0-2]?|cd[kexqrm])\]")]
    private static partial Regex NamedColour();

    [GeneratedRegex("@(.*?)@")]
    private static partial Regex Reference();
}
