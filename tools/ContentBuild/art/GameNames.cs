/*
 * Turns the lines of a list into records of a name, its picture and an optional colour. They keep
 * their line numbers, so that PictureBuild can report a bad one at its place. A missing file gives
 * an empty list.
 */
using SkiaSharp;

/// <summary>A name under which the game asks for a picture, with a colour if nobody else gives it one.</summary>
internal sealed record GameName(string name, string picture, SKColor? colour, int line);

/// <summary>Reads names.txt.</summary>
internal static class GameNames
{
    public static List<GameName> Read(string path)
    {
        var names = new List<GameName>();
        foreach (var (index, line) in (File.Exists(path) ? File.ReadAllLines(path) : []).Index())
        {
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            // A # further on doesn't start a comment, because colours begin with it.
            if (words.Length == 0 || words[0].StartsWith('#'))
                continue;
            // A third word that is no colour ends in the fault, like a wrong number of words.
            names.Add(words switch
            {
                [var name, var picture] => new(name, picture, null, index + 1),
                [var name, var picture, var colour] when SKColor.TryParse(colour, out var parsed) => new(name, picture, parsed, index + 1),
                _ => throw new ArtFault(path, index + 1, "a line is a name, its picture and perhaps a colour: GUI/CommonIcon/Lock icons/lock #ece8df"),
            });
        }

        return names;
    }
}
