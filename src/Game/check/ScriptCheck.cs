using System.Text.RegularExpressions;

/// <summary>Scripts are read when the game first needs them, and pages made: a mistake in one would wait there for a player.</summary>
internal static partial class ScriptCheck
{
    public static IEnumerable<Mistake> Run(string content)
    {
        foreach (var file in Directory.EnumerateFiles(content, "*.lua", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            var (name, code) = (Path.GetRelativePath(content, file).Replace('\\', '/'), File.ReadAllText(file));
            if (LuaMachine.FindMistake(code) is var (wrong, text))
                yield return new Mistake(name, wrong, $"cannot be read: {text}");
            foreach (Match way in WayToPage().Matches(code))
                if (!File.Exists(Path.Combine(content, "GUI", "Page", way.Groups[1].Value + ".xml")))
                    yield return new Mistake(name, code.AsSpan(0, way.Index).Count('\n') + 1, $"{way.Value}\"): there is no page GUI/Page/{way.Groups[1].Value}.xml"
                        + Suggestion.For(way.Groups[1].Value, Directory.EnumerateFiles(Path.Combine(content, "GUI", "Page")).Select(Path.GetFileNameWithoutExtension)!));
        }
    }

    [GeneratedRegex("""\bGoTo\("(\w+)(?=")""")]
    private static partial Regex WayToPage();
}
