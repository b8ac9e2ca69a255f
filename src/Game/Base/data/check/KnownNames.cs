/*
 * Answers whether a name found in the tables stands for something that exists, and if not, gives
 * the words for ToCome and for the message. Complain chooses where to look by the kind of mark:
 * loaded definitions or enum names, assets, or the texts of each language; HasClass looks through
 * compiled classes and Lua scripts. Definitions come from Tables.names, so the tables must be
 * loaded before the first question. Classes and texts are collected at first use and kept, so the
 * same instance does not see later changes on disk.
 */
using System.Text.RegularExpressions;
using System.Xml.Linq;

/// <summary>Everything that a table can name: definitions, classes, assets, texts.</summary>
internal sealed partial class KnownNames(string content)
{
    /// <summary>What the kinds of goods are defined by. The others have no names, or names of several kinds.</summary>
    private static readonly Dictionary<string, Type> _goods = new()
    {
        ["Account"] = typeof(AccountType), ["Part"] = typeof(PartDefine), ["Driver"] = typeof(InfoDriver),
        ["PlayerItem"] = typeof(InfoPlayerItem), ["ScPlayerItem"] = typeof(InfoPlayerItem), ["PlayerCollection"] = typeof(InfoPlayerCollection),
        ["PlayerRenown"] = typeof(InfoPlayerRenown), ["PlayerPermission"] = typeof(InfoPlayerPermission),
    };

    /// <summary>
    /// A nested class has the FullName "Outer+Inner", which is kept as "Outer.Inner", so that is
    /// how a table has to name it.
    /// </summary>
    private readonly Lazy<HashSet<string>> _classes = new(() => [.. typeof(KnownNames).Assembly.GetTypes().Select(t => t.FullName!.Replace('+', '.'))]);

    private readonly Lazy<HashSet<string>> _scriptClasses = new(() =>
    [
        .. from file in Directory.EnumerateFiles(content, "*.lua", SearchOption.AllDirectories)
           from Match match in ClassInScript().Matches(File.ReadAllText(file))
           select match.Groups[1].Value,
    ]);

    private readonly Lazy<(string language, HashSet<string> texts)[]> _texts = new(() => ReadLanguages(Path.Combine(content, "Data", "Lang")));

    /// <summary>What is missing, in the words of the list of things to come, and what to tell about it; null when all is there.</summary>
    public (string what, string problem)? Complain(ReferenceAttribute mark, object? record, string name) => mark switch
    {
        GoodsAttribute => _goods.TryGetValue($"{MemberOf(record, "clazz")}", out var type) ? Complain(type, name) : null,
        RefersToAttribute to => Complain(to.type, name),
        HasAssetAttribute asset => Resources.Load($"{asset.folder}/{name}", asset.type) == null
            ? ($"{asset.type.Name} {asset.folder}/{name}", $"has no {asset.type.Name} {asset.folder}/{name}")
            : null,
        HasTextAttribute text => Array.Find(_texts.Value, l => !l.texts.Contains($"{text.type}.{name}")) is { language: { } language }
            ? ($"Text {text.type}.{name}", $"has no text {text.type}.{name} in {language}")
            : null,
        _ => null,
    };

    /// <summary>Whether the game or its scripts have such a class. An ending says which of the two is meant.</summary>
    public bool HasClass(string name) => Path.GetExtension(name) switch
    {
        ".cs" => _classes.Value.Contains(name[..^3]),
        ".lua" => IsScript(name[..^4]),
        _ => _classes.Value.Contains(name) || IsScript(name),
    };

    /// <summary>
    /// A property goes before a field; null stands for no record, no such public member, or a
    /// member that is itself null.
    /// </summary>
    public static object? MemberOf(object? record, string name) =>
        record?.GetType().GetProperty(name)?.GetValue(record) ?? record?.GetType().GetField(name)?.GetValue(record);

    private (string, string)? Complain(Type type, string name)
    {
        // For a type that is no enum and has no loaded table this is null, and then any name is
        // reported as missing.
        var names = type.IsEnum ? Enum.GetNames(type) : Tables.names.TryGetValue(type, out var table) ? table.names : null;
        // A known name ending in ".*" admits a whole group: "Engine.*" is cut to "Engine.", so
        // "Engine.Big" fits and "Engine" does not.
        return names?.Any(n => n == name || n.EndsWith(".*") && name.StartsWith(n[..^1])) == true ? null : ($"{type.Name} {name}", $"is no {type.Name}{Suggestion.For(name, names ?? [])}");
    }

    /// <summary>
    /// "Foo" is found if a script declares "Foo", "Code2Lua.Foo" or "FooLua".
    /// </summary>
    private bool IsScript(string name) =>
        _scriptClasses.Value.Contains(name) || _scriptClasses.Value.Contains("Code2Lua." + name) || _scriptClasses.Value.Contains(name + "Lua");

    /// <summary>
    /// Below the root stand types and in them texts, so an element OK inside Button becomes
    /// "Button.OK". Without the folder there are no languages, and no text is reported as missing.
    /// </summary>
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
