using System.Text.RegularExpressions;

/// <summary>Follows what scripts and templates name of each other: a dead end would wait there for a player.</summary>
internal static partial class ScriptCheck
{
    private const string Scripts = "_URBase/cfg/dbx", Pages = "GUI/Page";

    /// <summary>What the functions of lobby/View.lua set something on.</summary>
    private static readonly Dictionary<string, string> _changed = new()
    {
        ["Text"] = "Text", ["TextColor"] = "Text", ["Color"] = "Image", ["Fill"] = "Image", ["Picture"] = "Image", ["Enable"] = "Button", ["OnTap"] = "Button",
    };

    public static IEnumerable<Mistake> Run(string content) =>
    [
        .. from file in Files(content, "*.lua") from mistake in OfScript(content, file.name, file.text) select mistake,
        .. from file in Files(content, "*.xml") where file.name.StartsWith("GUI/") from mistake in OfTemplate(content, file.name, file.text) select mistake,
    ];

    private static IEnumerable<Mistake> OfScript(string content, string name, string code) =>
        DeadEnds(content, name, code, WayToPage(), Pages, ".xml").Concat(DeadEnds(content, name, code, WayToScript(), Scripts, ".lua"));

    private static IEnumerable<Mistake> OfTemplate(string content, string name, string template)
    {
        foreach (var mistake in DeadEnds(content, name, template, ScriptOfTemplate(), Scripts, ".lua"))
            yield return mistake;
        var page = name.StartsWith(Pages) ? Templates.Find(Path.ChangeExtension(name, null)) : null;
        if (page != null && page.Get<LobbyPagePanel>() == null)
            yield return new Mistake(name, 0, "has no <LobbyPagePanel />, so that no way leads there");

        foreach (Match use in ScriptOfTemplate().Matches(template))
        {
            var (script, type) = ($"{Scripts}/{use.Groups["to"].Value}.lua", use.Groups["class"].Value);
            if (!File.Exists($"{content}/{script}"))
                continue;
            var code = File.ReadAllText($"{content}/{script}");
            var start = code.IndexOf($"Class(\"{type}\"", StringComparison.Ordinal);
            if (start < 0)
            {
                yield return new Mistake(name, LineOf(use, template), $"luaClassName=\"{type}\": {script} has no such class");
                continue;
            }

            // The next class of the script has a template of its own.
            var own = code.IndexOf("Class(\"", start + 1, StringComparison.Ordinal) is >= 0 and var next ? code[..next] : code;
            foreach (Match part in PartOfPage().Matches(own, start))
                if (page != null && Missing(page, part) is { } missing)
                    yield return new Mistake(script, LineOf(part, code), $"\"{part.Groups["to"].Value}\": {name} has {missing} there");
        }
    }

    /// <summary>Null when the page has what its script asks for.</summary>
    private static string? Missing(SceneObject page, Match part)
    {
        if (page.transform.Find(part.Groups["to"].Value) is not { } found)
            return "nothing";
        var call = part.Groups["call"].Value;
        return (call == "Get" ? part.Groups["type"].Value : _changed.GetValueOrDefault(call)) is { Length: > 0 } name
            && ComponentNames.Find(name) is { } type && !found.sceneObject.GetAll<Component>().Exists(type.IsInstanceOfType) ? $"no <{name}>" : null;
    }

    /// <summary>Names of files that don't exist.</summary>
    private static IEnumerable<Mistake> DeadEnds(string content, string name, string text, Regex ways, string folder, string ending) =>
        from way in ways.Matches(text)
        let file = $"{folder}/{way.Groups["to"].Value}{ending}"
        where !File.Exists($"{content}/{file}")
        let beside = new DirectoryInfo(Path.GetDirectoryName($"{content}/{file}")!)
        select new Mistake(name, LineOf(way, text), $"\"{way.Groups["to"].Value}\": there is no {file}"
            + Suggestion.For(Path.GetFileNameWithoutExtension(file), beside.Exists ? beside.GetFiles().Select(other => Path.GetFileNameWithoutExtension(other.Name)) : []));

    private static IEnumerable<(string name, string text)> Files(string content, string pattern) =>
        from file in Directory.EnumerateFiles(content, pattern, SearchOption.AllDirectories).Order(StringComparer.Ordinal)
        select (Path.GetRelativePath(content, file).Replace('\\', '/'), File.ReadAllText(file));

    private static int LineOf(Match match, string text) => text.AsSpan(0, match.Groups["to"].Index).Count('\n') + 1;

    [GeneratedRegex("""\bGoTo\("(?<to>\w+)["]""")]
    private static partial Regex WayToPage();

    [GeneratedRegex("""^\s*require "(?<to>[\w/]+)["]""", RegexOptions.Multiline)]
    private static partial Regex WayToScript();

    // view:Get("Map", "ScrollView")
    [GeneratedRegex("""(?<!\.)\b(?:self\.)?view:(?<call>\w+)\("(?<to>[^"]+)["](?=[,)])(?:, (?:EngineBridge\.)?"?(?<type>\w+)"?\))?""")]
    private static partial Regex PartOfPage();

    [GeneratedRegex("""luaFile="(?<to>[^"]+)" luaClassName="(?<class>[^"]+)["]""")]
    private static partial Regex ScriptOfTemplate();
}
