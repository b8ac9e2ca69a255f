using System.Text.RegularExpressions;

/// <summary>Checks what players type: addresses, numbers, names.</summary>
public static partial class VaelStringTool
{
    /// <summary>Signs that have no place in a name.</summary>
    public static string specChar = " \n\t`~!@#$%^&*()_-+<>?:{},.\\/;\"'[]·！#￥（—）：；“”‘、，|《。》？、【】";

    public static bool IsEmail(string text) => Email().IsMatch(text);
    public static bool IsPhoneNumber(string text) => text.Length > 7 && text.All(char.IsAsciiDigit);
    public static bool IsAlnum(string text) => text.All(char.IsAsciiLetterOrDigit);
    public static bool HasSpecChar(string text) => text.AsSpan().ContainsAny(specChar);
    public static string RemoveSpecChar(string text) => string.Concat(text.Where(c => !specChar.Contains(c)));

    // Without going back: a long wrong address would otherwise hold up the game.
    [GeneratedRegex(@"^\w+([-+.]\w+)*@\w+([-.]\w+)*\.\w+([-.]\w+)*\z", RegexOptions.NonBacktracking)]
    private static partial Regex Email();
}
