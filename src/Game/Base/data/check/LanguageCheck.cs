/*
 * Reads each language folder into a dictionary and compares the languages in pairs, in both
 * directions; then searches the Lua scripts, and the C# source if it is there, for calls that ask
 * for a text by a literal name. Asked takes the texts of all languages together, so a text that
 * only one language has satisfies it, and Compare is what reports the gap in the others. Only
 * Asked consults isToCome: a text missing in one language is reported even if it is listed as
 * still to come.
 */
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

/// <summary>Compares the languages with each other, and with the texts that code and scripts ask for by name.</summary>
public static partial class LanguageCheck
{
    private sealed record Text(string file, string type, string name, string places, int line);

    /// <param name="isToCome">Whether somebody will still write a text, such as "Text Button.OK".</param>
    public static IEnumerable<Mistake> Run(string content, Func<string, bool> isToCome)
    {
        var folder = Path.Combine(content, "Data", "Lang");
        var languages = Directory.GetDirectories(folder).Order(StringComparer.Ordinal).ToDictionary(path => Path.GetFileName(path), Read);
        return
        [
            .. from one in languages from other in languages where one.Key != other.Key from mistake in Compare(one, other) select mistake,
            .. Asked(content, languages.Values.SelectMany(texts => texts.Values).Select(t => $"{t.type}.{t.name}").ToHashSet(), isToCome),
        ];
    }

    private static Dictionary<string, Text> Read(string language)
    {
        var texts = new Dictionary<string, Text>();
        foreach (var file in Directory.GetFiles(language, "*.xml").Order(StringComparer.Ordinal))
            foreach (var text in XDocument.Load(file, LoadOptions.SetLineInfo).Root!.Elements().Elements())
            {
                // Only which places occur matters, not their order, number or format: "{1:N2} of
                // {0}, {1}" gives "{0} {1}". The pattern stops before the closing brace or the
                // format, so the brace is added here.
                var places = string.Join(" ", Place().Matches(text.Value).Select(m => m.Value + "}").Distinct().Order(StringComparer.Ordinal));
                var read = new Text(Path.GetFileName(file), text.Parent!.Name.LocalName, text.Name.LocalName, places, ((IXmlLineInfo)text).LineNumber);
                // The file is part of the key, so a text that another language keeps in a
                // different file counts as missing. Of two equal keys the later one stays.
                texts[$"{read.file} {read.type}.{read.name}"] = read;
            }

        return texts;
    }

    /// <summary>
    /// Run passes each pair both ways round. A missing text shows only from the side that has it,
    /// but differing places show from both, so they are reported just for the language that sorts
    /// first: for "de" and "en" under "de".
    /// </summary>
    private static IEnumerable<Mistake> Compare(KeyValuePair<string, Dictionary<string, Text>> one, KeyValuePair<string, Dictionary<string, Text>> other)
    {
        foreach (var (key, text) in one.Value)
            if (!other.Value.TryGetValue(key, out var same))
                yield return new Mistake($"Data/Lang/{one.Key}/{text.file}", text.line, $"{text.type}.{text.name} is missing in {other.Key}");
            else if (same.places != text.places && string.CompareOrdinal(one.Key, other.Key) < 0)
                yield return new Mistake($"Data/Lang/{one.Key}/{text.file}", text.line,
                    $"{text.type}.{text.name} has places for \"{text.places}\", but for \"{same.places}\" in {other.Key}");
    }

    private static IEnumerable<Mistake> Asked(string content, HashSet<string> texts, Func<string, bool> isToCome)
    {
        // A released game has no source beside its content.
        var root = Path.GetFullPath(Path.Combine(content, ".."));
        var source = Path.Combine(root, "src");
        var files = Directory.GetFiles(content, "*.lua", SearchOption.AllDirectories)
            .Concat(Directory.Exists(source) ? Directory.GetFiles(source, "*.cs", SearchOption.AllDirectories) : []);
        foreach (var file in files)
        {
            var code = File.ReadAllText(file);
            foreach (Match call in Call().Matches(code))
            {
                // With a single argument the pattern puts the text's name into the group "type":
                // Get("OK") asks for Default.OK, GetUI("Button", "OK") for Button.OK.
                var (type, name) = call.Groups["name"].Success ? (call.Groups["type"].Value, call.Groups["name"].Value) : ("Default", call.Groups["type"].Value);
                // A text of the same name under Default is enough for any type. The list of things
                // to come is asked last, so its line is not marked as needed for a text that
                // exists.
                if (!texts.Contains($"{type}.{name}") && !texts.Contains($"Default.{name}") && !isToCome($"Text {type}.{name}"))
                    yield return new Mistake(Path.GetRelativePath(root, file), code.AsSpan(0, call.Index).Count('\n') + 1, $"there is no text {type}.{name}");
            }
        }
    }

    [GeneratedRegex(@"\{\w+")]
    private static partial Regex Place();

    // Get("Name"), GetUI("Type", "Name"), FormatDefault("Name", ...), Format(VaelLocalization.UI, "Type", "Name", ...); not those that accept a missing text.
    [GeneratedRegex("""
        VaelLocalization\.(?:(?:Get|GetCommon|GetUI|GetCore|GetScene|Format|FormatType|FormatUI|FormatUIType|FormatCore|FormatScene|FormatSceneType)\((?:VaelLocalization\.\w+,\s)?"(?<type>[\w-]+)"(?:,\s"(?<name>[\w-]+)"[,)]|\))|Format(?:UI)?Default\("(?<type>[\w-]+)"[,)])
        """)]
    private static partial Regex Call();
}
