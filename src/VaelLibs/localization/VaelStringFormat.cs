using System.Globalization;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using System.Xml;

/// <summary>
/// Puts values into texts by name. Where the value is raw, the text says how it is shown: {hp:N0} 1,234; {speed:F1} 2.5;
/// {chance:%} 12.5%; {gold:A} 25K; {time:S} 3 seconds; {name} as it is. A place without a value stays as it is written.
/// </summary>
public static partial class VaelStringFormat
{
    private static readonly NumberFormatInfo _numbers = new() { PercentPositivePattern = 1, PercentNegativePattern = 1 };

    public static string FormatAdvance_Dictionary(string raw, Dictionary<string, string>? formatDict) => Fill(raw, In(formatDict), Shown);

    public static string FormatAdvance_KeyValueArray(string raw, string[]? keys, string[]? values) =>
        Fill(raw, values?.Length >= keys?.Length ? key => Array.IndexOf(keys, key) is >= 0 and var i ? values[i] : null : null, Shown);

    /// <summary>Puts texts in for {name} alone.</summary>
    public static string FormatSimple_Dictionary(string raw, Dictionary<string, string>? formatDict) => Fill(raw, In(formatDict), Plain);

    /// <inheritdoc cref="FormatSimple_Dictionary"/>
    public static string FormatSimple_XmlAttrbute(string raw, XmlAttributeCollection? formatDict) =>
        Fill(raw, formatDict is null ? null : name => formatDict[name]?.Value, Plain);

    /// <summary>Puts finished texts in for {name} and {name:kind} alike.</summary>
    public static string FormatAttrFmtStr_Dictionary(string raw, Dictionary<string, string>? formatDict) =>
        Fill(raw, In(formatDict), (_, value) => value);

    /// <summary>The kind of each value that a text wants: "Int", "Float", "Percent", "Second", or empty. The first place of a name counts.</summary>
    public static Dictionary<string, string> ParseAttrFmtDefine(string? raw)
    {
        var kinds = new Dictionary<string, string>();
        if (raw is null)
        {
            EngineLog.Warning("VaelStringFormat.ParseAttrFmtDefine:  parse fail");
            return kinds;
        }

        foreach (Match place in Place().Matches(raw))
            kinds.TryAdd(place.Groups[1].Value, place.Groups[2].Value switch
            {
                [':', 'D', ..] or [':', 'N', '0', ..] => "Int",
                [':', 'N' or 'F', ..] => "Float",
                [':', 'P' or '%', ..] => "Percent",
                [':', 'S' or 's', ..] => "Second",
                _ => "",
            });
        return kinds;
    }

    /// <summary>Whether a text can ask for it: "N0" in {hp:N0}.</summary>
    public static bool IsKind(string kind) => Kind().IsMatch(kind);

    /// <param name="valueOf">Null where the caller has no values to give, or too few.</param>
    private static string Fill(string? raw, Func<string, string?>? valueOf, Func<Match, string, string> show, [CallerMemberName] string member = "")
    {
        if (raw is not null && valueOf is not null)
            return Place().Replace(raw, place => valueOf(place.Groups[1].Value) is { } value ? show(place, value) : place.Value);
        VaelLog.Error($"VaelStringFormat.{member}: raw={raw}");
        return "";
    }

    private static Func<string, string?>? In(Dictionary<string, string>? values) => values is null ? null : values.GetValueOrDefault;

    private static string Plain(Match place, string value) => place.Groups[2].Success ? place.Value : value;

    /// <summary>Like <see cref="string.Format(string, object[])"/>. A width or a number of digits beyond 99 is a slip that would fill the memory.</summary>
    /// <exception cref="FormatException">The text asks for that, or for a value that is not there.</exception>
    public static string Format(string text, object[] values) =>
        Excess().IsMatch(text) ? throw new FormatException($"\"{text}\" asks for too many digits") : string.Format(text, values);

    /// <summary>For texts of a language: one whose places are wrong is worth a warning, but no screen. What should stand in it is shown alone.</summary>
    public static string FormatOrPlain(string text, params object[] values)
    {
        try
        {
            return Format(text, values);
        }
        catch (FormatException e)
        {
            VaelLog.Warning($"\"{text}\" cannot be filled: {e.Message}");
            return values.Length == 0 ? text : string.Join(' ', values);
        }
    }

    private static string Shown(Match place, string value)
    {
        try
        {
            if (place.Groups[2].Value is [':', 'D' or 'N' or 'F' or 'P', _, _, _, ..])
                throw new FormatException();
            return place.Groups[2].Value switch
            {
                [':', 'D', ..] or [':', 'N', '0', ..] => ((int)Number(value)).ToString(place.Groups[2].Value[1..], _numbers),
                [':', 'N' or 'F' or 'P', ..] => Number(value).ToString(place.Groups[2].Value[1..], _numbers),
                ":%" => Number(value).ToString("P1", _numbers),
                ":A" => new VaelAmount((int)Number(value)).Abbreviate().ToString(),
                [':', 'S' or 's', ..] => VaelLocalization.FormatDefault("Second", Number(value)),
                _ => value,
            };
        }
        catch (FormatException)
        {
            VaelLog.Error($"VaelStringFormat._FormatOneValue: raw={place.Value}, key={place.Groups[1].Value}, value={value}");
            return place.Value;
        }
    }

    private static double Number(string value) => double.Parse(value, CultureInfo.InvariantCulture);

    [GeneratedRegex("{([^:{}]+)(:[^{}]+)?}")]
    private static partial Regex Place();

    [GeneratedRegex(@"^(?:[DNFP][0-9]{0,2}|[%ASs])\z")]
    private static partial Regex Kind();

    [GeneratedRegex("{[0-9]+ *(, *-?[0-9]{3}|(,[^:{}]*)?:[a-zA-Z][0-9]{3})")]
    private static partial Regex Excess();
}
