using System.Text.RegularExpressions;
using System.Xml.Linq;

/// <summary>Everything that a table can name: definitions, classes, assets, texts.</summary>
internal sealed partial class KnownNames(string content)
{
    private readonly Lazy<HashSet<string>> _scriptClasses = new(() =>
    [
        .. from file in Directory.EnumerateFiles(content, "*.lua", SearchOption.AllDirectories)
           from Match match in ClassInScript().Matches(File.ReadAllText(file))
           select match.Groups[1].Value,
    ]);

    private readonly Lazy<(string language, HashSet<string> texts)[]> _texts = new(() => ReadLanguages(Path.Combine(content, "Data", "Lang")));

    /// <summary>What is missing, in the words of the list of things to come, and what to tell about it; null when all is there.</summary>
    public (string what, string problem)? Complain(ReferenceAttribute mark, string name) => mark switch
    {
        RefersToAttribute to => Complain(to.type, name),
        HasAssetAttribute asset => Resources.Load($"{asset.folder}/{name}", asset.type) == null
            ? ($"{asset.type.Name} {asset.folder}/{name}", $"has no {asset.type.Name} {asset.folder}/{name}")
            : null,
        HasTextAttribute text => Array.Find(_texts.Value, l => !l.texts.Contains($"{text.type}.{name}")) is { language: { } language }
            ? ($"Text {text.type}.{name}", $"has no text {text.type}.{name} in {language}")
            : null,
        _ => null,
    };

    private (string, string)? Complain(Type type, string name)
    {
        var names = type.IsEnum ? Enum.GetNames(type) : Tables.names.TryGetValue(type, out var table) ? table.names : null;
        var isKnown = names?.Contains(name) ?? (GameClasses.Find(name, type) is not null || IsScript(name));
        return isKnown ? null : ($"{type.Name} {name}", $"is no {type.Name}{Suggestion.For(name, names ?? [])}");
    }

    private bool IsScript(string name) =>
        _scriptClasses.Value.Contains(name) || _scriptClasses.Value.Contains("Code2Lua." + name) || _scriptClasses.Value.Contains(name + "Lua");

    private static (string, HashSet<string>)[] ReadLanguages(string folder) =>
        !Directory.Exists(folder) ? [] :
        [
            .. from language in Directory.EnumerateDirectories(folder).Order()
               let texts = from file in Directory.EnumerateFiles(language, "*.xml")
                           from type in XDocument.Load(file).Root!.Elements()
                           from text in type.Elements()
                           select $"{type.Name}.{text.Name}"
               select (Path.GetFileName(language), texts.ToHashSet()),
        ];

    [GeneratedRegex("""\bClass\("([\w.]+)""")]
    private static partial Regex ClassInScript();
}
