/// <summary>One instruction of a sound: a word and its numbers.</summary>
internal readonly record struct Instruction(string word, Glide[] numbers)
{
    /// <summary>
    /// A number left out falls back to the given one, which turns into a Glide by itself.
    /// </summary>
    public Glide Get(int index, float otherwise) => index < numbers.Length ? numbers[index] : otherwise;
    /// <summary>
    /// For settings that stay fixed through a sound: of a number that changes, only its value at 0
    /// counts.
    /// </summary>
    public float Value(int index, float otherwise) => Get(index, otherwise).At(0);
}

/// <summary>The words that sounds are written with, and how many numbers each takes. README.md explains them.</summary>
internal static class Words
{
    public static readonly string[] Sources = ["sine", "triangle", "square", "saw", "noise"];

    /// <summary>
    /// The least and most numbers per word. Read knows a word by its key here, so a new word must
    /// be entered before any line can use it.
    /// </summary>
    private static readonly Dictionary<string, (int least, int most)> _all = new()
    {
        ["sine"] = (1, 2), ["triangle"] = (1, 2), ["square"] = (1, 2), ["saw"] = (1, 2), ["noise"] = (0, 1),
        ["at"] = (1, 1), ["volume"] = (1, 1), ["rise"] = (1, 1), ["hold"] = (1, 1), ["fall"] = (1, 1), ["repeat"] = (2, 3),
        ["vibrato"] = (2, 2), ["fm"] = (2, 2), ["detune"] = (1, 1),
        ["low"] = (1, 2), ["high"] = (1, 2), ["band"] = (1, 2), ["drive"] = (1, 1), ["grit"] = (1, 1), ["ring"] = (1, 2),
        ["tremble"] = (1, 2), ["echo"] = (2, 2), ["room"] = (2, 2),
        ["loop"] = (1, 1), ["pan"] = (1, 1),
    };

    /// <summary>
    /// Splits a line into instructions: "sine 440 volume 0.5" gives sine with 440 and volume with
    /// 0.5. Anything else in the line ends in a SoundFault that names file and line.
    /// </summary>
    public static List<Instruction> Read(string file, int line, IEnumerable<string> words)
    {
        var found = new List<(string word, List<Glide> numbers)>();
        foreach (var word in words)
        {
            // A number belongs to the last word found, so one at the start of the line is refused.
            if (_all.ContainsKey(word))
                found.Add((word, []));
            else if (Glide.TryRead(word, out var number) && found.Count > 0)
                found[^1].numbers.Add(number);
            else
                throw new SoundFault(file, line, $"\"{word}\" is neither a number nor one of {string.Join(' ', _all.Keys)}");
        }

        // Counts are checked only now, because a word's numbers are complete only when the next
        // word or the end is reached.
        foreach (var (word, numbers) in found)
        {
            var (least, most) = _all[word];
            if (numbers.Count < least || numbers.Count > most)
                throw new SoundFault(file, line, $"{word} takes {(least == most ? least : $"{least} to {most}")} numbers, here are {numbers.Count}");
        }

        return [.. found.Select(f => new Instruction(f.word, [.. f.numbers]))];
    }
}
