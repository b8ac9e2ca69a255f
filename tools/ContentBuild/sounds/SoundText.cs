/// <summary>A text file that describes one sound or one piece of music.</summary>
internal static class SoundText
{
    private const int SoundRate = 44100;
    private const int MusicRate = 32000;

    /// <summary>
    /// A # begins a comment only at the start of the line or after a space, so the note d#3 stays
    /// whole.
    /// </summary>
    public static string[] WordsOf(string line)
    {
        var comment = line.StartsWith('#') ? 0 : line.IndexOf(" #", StringComparison.Ordinal);
        return (comment < 0 ? line : line[..comment]).Split([' ', '\t'], StringSplitOptions.RemoveEmptyEntries);
    }

    public static Wave Play(string path, string text)
    {
        var lines = text.ReplaceLineEndings("\n").Split('\n');
        // One tempo line anywhere makes the whole text music.
        if (lines.Any(line => WordsOf(line) is ["tempo", ..]))
        {
            var song = new Song(path, lines);
            return Wave.Finish(song.Play(MusicRate), MusicRate, song.volume, true);
        }

        var patch = new Patch();
        foreach (var (index, words) in lines.Select(WordsOf).Index())
            if (words.Length > 0)
                patch.Add(path, index + 1, words);

        var samples = patch.Play(SoundRate);
        // Comparing this way round also catches a sound that is all NaN, since NaN is never
        // greater. Effects have already run here, so a filter that swallows everything counts too.
        if (!samples.Any(s => MathF.Abs(s) > 0.0001f))
            throw new SoundFault(path, 1, "there is nothing to hear");
        return Wave.Finish([samples], SoundRate, patch.volume, patch.loop > 0);
    }
}
