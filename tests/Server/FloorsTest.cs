using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;
using System.Text.RegularExpressions;

public partial class FloorsTest
{
    private const int HighestFloor = 2;

    /// <summary>The server must not lean on what only a running game has: screens, ships in battle, its own session.</summary>
    [Test]
    public void TheServerUsesTheLowerFloorsOfTheGameAlone()
    {
        var root = Path.GetDirectoryName(ContentFolder.roots[^1])!;
        var floors = File.ReadLines(Path.Combine(root, "tools/Analyzers/floors.txt")).Where(line => line.Length > 1 && char.IsDigit(line[0]))
            .Select(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            .SelectMany(words => words.Skip(1).Select(folder => (folder, floor: int.Parse(words[0]))))
            .ToDictionary(f => f.folder, f => f.floor);
        var above = new Dictionary<string, string>();
        foreach (var folder in floors.Where(f => f.Value > HighestFloor && Directory.Exists(Path.Combine(root, "src/Game", f.Key))))
            foreach (var file in Directory.EnumerateFiles(Path.Combine(root, "src/Game", folder.Key), "*.cs", SearchOption.AllDirectories))
                foreach (Match type in TypeNames().Matches(File.ReadAllText(file)))
                    above.TryAdd(type.Groups[1].Value, folder.Key);

        Assert.That(above, Does.ContainKey("Unit"));
        Assert.That(UsedOfTheGame().Where(above.ContainsKey).Select(type => $"{type} of {above[type]}"), Is.Empty);
    }

    private static IEnumerable<string> UsedOfTheGame()
    {
        using var file = new PEReader(File.OpenRead(typeof(GameServer).Assembly.Location));
        var reader = file.GetMetadataReader();
        return [.. from handle in reader.TypeReferences
                   let type = reader.GetTypeReference(handle)
                   where type.ResolutionScope.Kind == HandleKind.AssemblyReference
                   where reader.GetString(reader.GetAssemblyReference((AssemblyReferenceHandle)type.ResolutionScope).Name) == "Game"
                   select reader.GetString(type.Name)];
    }

    [GeneratedRegex(@"^(?:public|internal)[\w ]* (?:class|struct|interface|enum|record) (\w+)", RegexOptions.Multiline)]
    private static partial Regex TypeNames();
}
