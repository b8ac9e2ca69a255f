/// <summary>Words that players may not use in names and messages. Capital letters make no difference.</summary>
public class VaelBadWordMask
{
    private readonly Node _root = new();
    private readonly HashSet<string> _all = [];

    /// <summary>Adds the words of a list.</summary>
    public void Init(string? text)
    {
        foreach (var word in WordsOf(text))
            if (_all.Add(word))
                _root.Add(word);
    }

    /// <summary>Whether a text is free of listed words.</summary>
    public bool Check(string str)
    {
        if (IsMissing(str, nameof(Check)))
            return true;
        var text = str.ToLowerInvariant().AsSpan();

        // A word of one letter is no offence at the end of a name.
        for (var start = 0; start < text.Length - 1; start++)
            if (_root.Find(text[start..]) > 0)
                return false;
        return true;
    }

    /// <summary>Puts a star in place of each letter of a listed word.</summary>
    public string Mask(string str, out bool matched)
    {
        matched = false;
        if (IsMissing(str, nameof(Mask)))
            return str;
        var text = str.ToLowerInvariant().AsSpan();
        var masked = str.ToCharArray();
        for (var start = 0; start < text.Length;)
        {
            var length = _root.Find(text[start..]);
            masked.AsSpan(start, length).Fill('*');
            matched |= length > 0;
            start += Math.Max(1, length);
        }

        return matched ? new string(masked) : str;
    }

    /// <summary>One word after the other, in small letters. A line "$split=;" changes the comma between them.</summary>
    internal static IEnumerable<string> WordsOf(string? text)
    {
        const string split = "$split=";
        var separator = ',';
        foreach (var raw in (text ?? "").Split('\n', '\r'))
        {
            var line = raw.Trim();
            if (line.StartsWith('#'))
                continue;
            if (line.StartsWith(split, StringComparison.Ordinal))
                separator = line.Length > split.Length ? line[split.Length] : separator;
            else
                foreach (var word in line.ToLowerInvariant().Split(separator, StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
                    yield return word;
        }
    }

    private static bool IsMissing(string? text, string caller)
    {
        if (text is null)
            VaelLog.Error($"VaelBadWordMask.{caller} Exception: there is no text");
        return text is null;
    }

    /// <summary>The words that begin with the same letters. The first five letters are a tree, because most words end within them.</summary>
    private sealed class Node(int depth = 0)
    {
        private const int Depths = 5;

        private readonly Dictionary<char, Node> _children = [];
        private readonly List<string> _longWords = [];
        private bool _isWord;

        public void Add(string word)
        {
            if (depth == word.Length)
            {
                _isWord = true;
            }
            else if (depth == Depths)
            {
                _longWords.Add(word);
            }
            else
            {
                if (!_children.TryGetValue(word[depth], out var child))
                    _children[word[depth]] = child = new Node(depth + 1);
                child.Add(word);
            }
        }

        /// <summary>The length of the word with which a text begins: the shortest one, or of the long ones the first in the list. 0 for none.</summary>
        public int Find(ReadOnlySpan<char> text)
        {
            if (_isWord)
                return depth;
            foreach (var word in _longWords)
                if (text.StartsWith(word, StringComparison.Ordinal))
                    return word.Length;
            return depth < text.Length && _children.TryGetValue(text[depth], out var child) ? child.Find(text) : 0;
        }
    }
}

/// <summary>Knows whole words only.</summary>
public class VaelBadWordMaskOld
{
    private readonly HashSet<string> _all = [];

    public void Init(string? text) => _all.UnionWith(VaelBadWordMask.WordsOf(text));

    public bool Match(string word) => _all.Contains(word.ToLowerInvariant());

    /// <summary>Whether no part of a text is a listed word.</summary>
    public bool Check(string text)
    {
        for (var start = 0; start < text.Length - 1; start++)
            for (var end = start + 1; end <= text.Length; end++)
                if (Match(text[start..end]))
                    return false;
        return true;
    }
}
