using System.Globalization;

/// <summary>Colours as tables and labels write them: RRGGBBAA, with or without "#".</summary>
public class VaelColor
{
    public static Color HexToColor(int hex)
    {
        float Channel(int shift) => (byte)(hex >> shift) / 255f;
        return new Color(Channel(24), Channel(16), Channel(8), Channel(0));
    }

    public static Color HexStrToColor(string? hex) => HexStrToColor(hex, Color.clear);

    /// <summary>Fewer than eight digits fill the colour from the right.</summary>
    public static Color HexStrToColor(string? hex, Color defaultValue)
    {
        var digits = hex.AsSpan();
        if (digits.StartsWith("#"))
            digits = digits[1..];
        return int.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value) ? HexToColor(value) : defaultValue;
    }

    public static string ColorToHexStr(Color c, bool symbol = false)
    {
        static int Byte(float channel) => (int)(Math.Clamp(channel, 0, 1) * 255);
        return $"{(symbol ? "#" : "")}{Byte(c.r):X2}{Byte(c.g):X2}{Byte(c.b):X2}{Byte(c.a):X2}";
    }

    public static Color Alpha(Color c, float a) => c.WithAlpha(a);
}
