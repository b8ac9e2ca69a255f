using System.Globalization;

/// <summary>Turns one text of a table into a value, or says what is wrong with it.</summary>
public static class TextValue
{
    public static int Int(string text) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : throw Wrong(text, "is no whole number");

    public static float Float(string text) =>
        TryFloat(text, out var value) ? value : throw Wrong(text, "is no number");

    /// <summary>A comma is no part of a number: "1,5" would otherwise be 15.</summary>
    public static bool TryFloat(ReadOnlySpan<char> text, out float value) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out value) && float.IsFinite(value);

    public static bool Bool(string text) => text switch
    {
        "true" or "True" or "yes" or "on" or "1" => true,
        "false" or "False" or "no" or "off" or "0" => false,
        _ => Int(text) > 0,
    };

    /// <summary>A member by its exact name or its number.</summary>
    public static object Enum(string text, Type type) =>
        System.Enum.TryParse(type, text, out var value) ? value : throw Wrong(text, $"is no {type.Name}");

    /// <summary>Members joined by "|".</summary>
    public static object Flags(string text, Type type) =>
        System.Enum.ToObject(type, text.Split('|').Aggregate(0L, (bits, name) => bits | Convert.ToInt64(Enum(name, type))));

    private static FormatException Wrong(string text, string reason) => new($"\"{text}\" {reason}");
}
