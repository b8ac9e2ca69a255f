using System.Globalization;

/// <summary>Whether a number can be that of a Chinese identity card: 18 signs with a check sign (GB 11643), or the older 15 digits.</summary>
public static class IDCardUtils
{
    private const string CheckSigns = "10x98765432";

    private static readonly int[] _weights = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2];

    private static readonly HashSet<int> _regions =
    [
        11, 12, 13, 14, 15, 21, 22, 23, 31, 32, 33, 34, 35, 36, 37, 41, 42, 43, 44, 45, 46, 50, 51, 52, 53, 54, 61, 62, 63, 64, 65, 71, 81, 82, 91,
    ];

    public static bool CheckIDCard(string idNumber) => idNumber.Length == 18 ? CheckIDCard18(idNumber) : CheckIDCard15(idNumber);

    public static bool CheckIDCard18(string idNumber) =>
        idNumber.Length == 18 && IsNumber(idNumber[..17]) && HasRegion(idNumber) && IsDate(idNumber.Substring(6, 8), "yyyyMMdd")
        && CheckSigns[idNumber[..17].Select((digit, i) => (digit - '0') * _weights[i]).Sum() % 11] == char.ToLowerInvariant(idNumber[17]);

    public static bool CheckIDCard15(string idNumber) =>
        idNumber.Length == 15 && IsNumber(idNumber) && HasRegion(idNumber) && IsDate(idNumber.Substring(6, 6), "yyMMdd");

    /// <summary>By the year of birth alone.</summary>
    public static int GetAge(string idNumber) => idNumber.Length switch
    {
        18 => DateTime.Now.Year - int.Parse(idNumber.AsSpan(6, 4), CultureInfo.InvariantCulture),
        15 => DateTime.Now.Year - 1900 - int.Parse(idNumber.AsSpan(6, 2), CultureInfo.InvariantCulture),
        _ => 0,
    };

    private static bool IsNumber(string text) => text.All(char.IsAsciiDigit) && text[0] != '0';
    private static bool HasRegion(string idNumber) => _regions.Contains(int.Parse(idNumber.AsSpan(0, 2), CultureInfo.InvariantCulture));
    private static bool IsDate(string text, string form) => DateTime.TryParseExact(text, form, CultureInfo.InvariantCulture, DateTimeStyles.None, out _);
}
