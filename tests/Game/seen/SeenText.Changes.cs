using System.Text;

// What has changed between two looks at a page.
public sealed partial class SeenText
{
    /// <summary>In the order of the page. A line that says something else tells only what: "{old → new}".</summary>
    public static string Changes(string before, string now)
    {
        string[] old = before.Split('\n'), seen = now.Split('\n');
        var same = new int[old.Length + 1, seen.Length + 1];     // lines in common from here to the end
        for (var i = old.Length - 1; i >= 0; i--)
            for (var j = seen.Length - 1; j >= 0; j--)
                same[i, j] = old[i] == seen[j] ? same[i + 1, j + 1] + 1 : Math.Max(same[i + 1, j], same[i, j + 1]);
        var text = new StringBuilder();
        for (int i = 0, j = 0; i < old.Length || j < seen.Length; i++, j++)
        {
            var (gone, come) = (new List<string>(), new List<string>());
            while ((i < old.Length || j < seen.Length) && !(i < old.Length && j < seen.Length && old[i] == seen[j]))
                if (j == seen.Length || (i < old.Length && same[i + 1, j] >= same[i, j + 1]))
                    gone.Add(old[i++].Trim());
                else
                    come.Add(seen[j++].Trim());
            Tell(gone, come, text);
        }

        return $"{text}";
    }

    private static void Tell(List<string> gone, List<string> come, StringBuilder into)
    {
        if (gone.Count == come.Count)
            foreach (var (old, now) in gone.Zip(come))
                into.Append(Change(old.Split(' '), now.Split(' '))).Append('\n');
        else
        {
            if (gone.Count > 0)
                into.Append("gone: ").Append(Begin(string.Join(' ', gone))).Append('\n');
            if (come.Count > 0)
                into.Append("new: ").AppendJoin(' ', come).Append('\n');
        }
    }

    /// <summary>All of it was told before.</summary>
    private static string Begin(string text) => text.Length < 80 ? text : text[..text.LastIndexOf(' ', 80)] + " …";

    /// <summary>With some words around it that say where it is.</summary>
    private static string Change(string[] old, string[] now)
    {
        var most = Math.Min(old.Length, now.Length);
        var first = Enumerable.Range(0, most).TakeWhile(i => old[i] == now[i]).Count();
        var last = Enumerable.Range(1, most - first).TakeWhile(i => old[^i] == now[^i]).Count();
        var change = $"{{{string.Join(' ', old[first..^last])} → {string.Join(' ', now[first..^last])}}}";
        string[] before = first > 6 ? ["…", .. now[(first - 5)..first]] : now[..first], after = last > 3 ? [.. now[^last..^(last - 2)], "…"] : now[^last..];
        return string.Join(' ', [.. before, change, .. after]);
    }
}
