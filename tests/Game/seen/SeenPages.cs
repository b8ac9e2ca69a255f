using System.Text;

/// <summary>All that a player sees on his way, to be held against the texts beside this file.</summary>
public sealed class SeenPages
{
    private readonly StringBuilder _seen = new();
    private readonly Dictionary<string, string> _before = [];
    private SceneObject? _last;
    private bool _isShort;

    /// <summary>Off where things come and go behind the pages.</summary>
    public bool isSpaceTold { get; init; } = true;

    /// <param name="title">Where it is.</param>
    /// <param name="page">When it was looked at before, it is told again only where it has changed.</param>
    /// <param name="above">What may lie over it.</param>
    public void Note(string title, SceneObject page, params SceneObject[] above)
    {
        var (now, words, lines) = (SeenText.Of([page]), SeenText.Of(above), SeenText.Of([page], small: 0));
        var changes = _before.TryGetValue(page.name, out var before) ? SeenText.Changes(before, lines) : now;
        _before[page.name] = lines;

        // The same window may ask about something else.
        var most = page == _last || page.transform.parent?.sceneObject.name != "Open" ? now.Length : now.Length / 3;
        _last = page;
        var text = (changes.Length >= most ? now : changes + words == "" ? "as before\n" : changes) + words;
        if (text.IndexOf('\n') == text.Length - 1)
            Write($"{title}: {text.TrimEnd()}", "");
        else
            Write(title, text);
        NoteNews("Above", SceneObject.Find("UI/Pages/Frame") is { isActiveInScene: true } frame ? SeenText.Of([frame]).TrimEnd() : "");
        if (isSpaceTold)
            NoteNews("Behind", SeenText.InSpace());
    }

    /// <summary>A page in words of the caller's own.</summary>
    public void Write(string title, string words)
    {
        // Looks of one line stand together, and so does all that is done on one page.
        _seen.Append(_seen.Length == 0 || (_isShort && words == "") || title.StartsWith('>') ? "# " : "\n# ").Append(title).Append('\n').Append(words);
        _isShort = words == "";
    }

    /// <summary>What is there all the time is told only when it has changed.</summary>
    private void NoteNews(string place, string now)
    {
        var before = _before.GetValueOrDefault(place, "");
        if (now != before)
        {
            _isShort = false;
            _seen.Append(place).Append(": ").Append(before == "" ? now + "\n" : now == "" ? "nothing\n" : SeenText.Changes(before, now));
        }

        _before[place] = now;
    }

    public void Expect(string name) => new StoredText($"seen/{name}.txt").Expect($"{_seen}");
}
