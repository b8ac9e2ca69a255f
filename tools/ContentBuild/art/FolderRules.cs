using System.Globalization;

/// <summary>How the pictures of one folder are packed and drawn: a line of folders.txt.</summary>
internal sealed record FolderRule(string folder, string atlas, float scale, bool added, bool solid, bool late);

/// <summary>The folders of the art, in the order in which they are packed.</summary>
internal sealed class FolderRules(string artFolder)
{
    private static readonly FolderRule _plain = new("", "other", 2, false, false, false);

    private readonly List<FolderRule> _rules = [.. Read(Path.Combine(artFolder, "folders.txt"))];

    /// <summary>Pictures that lie apart from their folders, because the game shows them before it has all others.</summary>
    public readonly List<(string picture, int line)> first = [.. Names(Path.Combine(artFolder, "first.txt"))];

    /// <summary>Whether the game reads this atlas only when it is asked for one of its pictures.</summary>
    public bool IsLate(string atlas) => _rules.Exists(rule => rule.atlas == atlas && rule.late);

    public FolderRule For(string pictureName) =>
        first.Exists(f => f.picture == pictureName) ? OfFolder(pictureName) with { atlas = "first" } : OfFolder(pictureName);

    /// <summary>Also for what the first picture shows. Its coloured copies lie with all others: only icons use them.</summary>
    public FolderRule OfFolder(string pictureName) =>
        _rules.Find(rule => pictureName.StartsWith(rule.folder + "/", StringComparison.Ordinal)) ?? _plain;

    private static IEnumerable<(string, int)> Names(string path) =>
        (File.Exists(path) ? File.ReadAllLines(path) : []).Index()
        .Select(l => (l.Item.Split('#')[0].Trim(), l.Index + 1))
        .Where(l => l.Item1 != "");

    private static IEnumerable<FolderRule> Read(string path)
    {
        if (!File.Exists(path))
            yield break;
        foreach (var (index, line) in File.ReadLines(path).Index())
        {
            var words = line.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            if (words.Length == 0)
                continue;
            if (words.Length < 3 || !float.TryParse(words[2], CultureInfo.InvariantCulture, out var scale) || scale <= 0)
                throw new ArtFault(path, index + 1, "a line names a folder, its atlas and the pixels for one unit: ui screen 2");
            yield return new(words[0], words[1], scale, words.Contains("added"), words.Contains("solid"), words.Contains("late"));
        }
    }
}
