using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

/// <summary>Checks what players type: addresses, numbers, names.</summary>
public static partial class VaelStringTool
{
    /// <summary>Signs that have no place in a name.</summary>
    public static string specChar = " \n\t`~!@#$%^&*()_-+<>?:{},.\\/;\"'[]·！#￥（—）：；“”‘、，|《。》？、【】";

    public static bool IsEmail(string text) => Email().IsMatch(text);
    public static bool IsPhoneNumber(string text) => text.Length > 7 && text.All(char.IsAsciiDigit);
    public static bool IsAlnum(string text) => text.All(char.IsAsciiLetterOrDigit);

    /// <summary>Also true for signs that nobody sees, and for a text without any that can be seen.</summary>
    public static bool HasSpecChar(string text) =>
        text.AsSpan().ContainsAny(specChar) || text.EnumerateRunes().Any(IsHidden) || (text != "" && text.EnumerateRunes().All(IsPartOfOther));

    public static string RemoveSpecChar(string text) => string.Concat(text.Where(c => !specChar.Contains(c)));

    /// <summary>Blanks of all kinds, letters that are drawn as blanks, and what turns the direction of other texts.</summary>
    private static bool IsHidden(Rune letter) =>
        letter.Value is 0x115F or 0x1160 or 0x2800 or 0x3164 or 0xFFA0
        || (Rune.GetUnicodeCategory(letter) is UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.SpaceSeparator
            or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator or UnicodeCategory.PrivateUse && !IsJoiner(letter));

    /// <summary>Says how its neighbours look and is nothing by itself.</summary>
    private static bool IsPartOfOther(Rune letter) =>
        IsJoiner(letter) || Rune.GetUnicodeCategory(letter) is UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark;

    private static bool IsJoiner(Rune letter) => letter.Value is 0x200C or 0x200D;

    // Without going back: a long wrong address would otherwise hold up the game.
    [GeneratedRegex(@"^\w+([-+.]\w+)*@\w+([-.]\w+)*\.\w+([-.]\w+)*\z", RegexOptions.NonBacktracking)]
    private static partial Regex Email();
}
