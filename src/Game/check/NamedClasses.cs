using System.Text.RegularExpressions;

/// <summary>Finds the classes that tables name: what drives ships, weapons, shots and skills is chosen there by its class.</summary>
internal static partial class NamedClasses
{
    /// <summary>Each name with its place.</summary>
    public static IEnumerable<(string file, int line, string name)> In(string content) =>
        from file in Directory.EnumerateFiles(Path.Combine(content, "Data"), "*.*", SearchOption.AllDirectories)
        where Path.GetExtension(file) is ".xml" or ".json"
        from line in File.ReadLines(file).Index()
        from Match match in Named().Matches(line.Item)
        from name in match.Groups["names"].Value.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
        select (Path.GetRelativePath(content, file).Replace('\\', '/'), line.Index + 1, name);

    // class="A,B" in XML, "unitAI": "A" in JSON, <Controller name="A">.
    [GeneratedRegex("""(?:\b(?:class|modifier|finder|unitAI|skillAI|cardPlayerAI|buff)"?\s*[=:]\s*|Controller\b[^>]*?\bname=)["](?<names>[^"]*)["]""")]
    private static partial Regex Named();
}
