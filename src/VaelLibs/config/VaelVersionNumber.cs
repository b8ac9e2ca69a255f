using System.Globalization;
using System.Text.RegularExpressions;

/// <summary>Compares versions such as 1.10.0 and 1.2.3b1.</summary>
public static partial class VaelVersionNumber
{
    /// <summary>-1 also where one of the texts is no version.</summary>
    public static int Compare(string? v1, string? v2)
    {
        var (a, b) = (new Version(v1), new Version(v2));
        return a.error || b.error ? -1 : a.CompareTo(b);
    }

    /// <summary>Whether the first version is at least the second.</summary>
    public static bool Check(string? v1, string? v2) => Compare(v1, v2) >= 0;

    public readonly struct Version : IComparable<Version>
    {
        public readonly SubItem x, y, z;

        public Version(string? versionStr)
        {
            if (versionStr?.Split('.') is [var first, var second, var third])
            {
                x = new SubItem(first);
                y = new SubItem(second);
                z = new SubItem(third);
            }

            if (error)
                VaelLog.Error("VersionNumberTool create Version format invalid: " + versionStr);
        }

        public bool error => x.error || y.error || z.error;

        public int CompareTo(Version other) => (x, y, z).CompareTo((other.x, other.y, other.z));
    }

    /// <summary>A number, letters and a number, each of them optional.</summary>
    public readonly partial struct SubItem : IComparable<SubItem>
    {
        public const string expression = "^([0-9]*)([a-zA-Z]*)([0-9]*)$";

        public readonly int number, number2;
        public readonly string alpha = "";
        private readonly bool _isValid;

        public SubItem(string subVerStr)
        {
            if (string.IsNullOrEmpty(subVerStr))
                return;
            try
            {
                if (Pattern.Match(subVerStr) is { Success: true } match)
                {
                    number = Number(match.Groups[1].Value);
                    alpha = match.Groups[2].Value;
                    number2 = Number(match.Groups[3].Value);
                    _isValid = true;
                    return;
                }
            }
            catch (OverflowException e)
            {
                VaelLog.Error($"VersionNumberTool create SubItem fail: {subVerStr}, ex={e.Message}");
            }

            VaelLog.Error("VersionNumberTool create SubItem format invalid: " + subVerStr);
        }

        // An item that nobody parsed is in error too.
        public bool error => !_isValid;

        [GeneratedRegex(expression)]
        private static partial Regex Pattern { get; }

        public int CompareTo(SubItem other) =>
            number != other.number ? number.CompareTo(other.number)
            : alpha != other.alpha ? Math.Sign(string.CompareOrdinal(alpha, other.alpha))
            : number2.CompareTo(other.number2);

        private static int Number(string digits) => digits == "" ? 0 : int.Parse(digits, CultureInfo.InvariantCulture);
    }
}
