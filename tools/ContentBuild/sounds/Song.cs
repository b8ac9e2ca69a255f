/*
 * Turns the text of a piece of music into two channels of samples whose end runs on into their
 * beginning. The constructor reads the lines once and remembers which instrument or section is
 * open, so a name has to be defined above the lines that use it. Play then takes the instruments
 * one by one: PlayTrack places the notes, Held measures them, Note renders or recalls them and Mix
 * adds them up. Only then do the instrument's own effects, pan and volume go over the sum, once
 * for each side.
 */
using System.Globalization;

/// <summary>
/// Music: instruments, sections in which they play bar by bar, and the order of the sections. It goes round without end.
/// </summary>
internal sealed class Song
{
    /// <summary>
    /// The levels of bars are bar, step and note: c3+e3 - | . g3 is two bars of two steps, and the
    /// first step holds two notes.
    /// </summary>
    private sealed record Track(string instrument, float volume, string[][][] bars);
    private sealed record Section(int bars, List<Track> tracks);

    private readonly Dictionary<string, Patch> _instruments = [];
    private readonly Dictionary<string, Section> _sections = [];
    /// <summary>
    /// Notes already rendered, so that one that comes back isn't played again. The key holds no
    /// rate, so a Song keeps to one rate, and the arrays are shared, so they may only be read.
    /// </summary>
    private readonly Dictionary<(Patch, float note, float length), float[]> _played = [];
    private readonly string[] _order = [];
    /// <summary>
    /// Seconds of one beat, 0.5 at tempo 120. It is 0 until a tempo line has been read.
    /// </summary>
    private readonly float _beat;

    public float volume { get; } = 1;

    public Song(string file, string[] lines)
    {
        Patch? instrument = null;
        Section? section = null;
        foreach (var (index, text) in lines.Index())
        {
            var words = SoundText.WordsOf(text);
            if (words.Length == 0)
                continue;
            SoundFault Fault(string what) => new(file, index + 1, what);
            switch (words)
            {
                case ["tempo", var beats]:
                    // The range stands as a pattern under "not", so that NaN fails as well.
                    if (!float.TryParse(beats, CultureInfo.InvariantCulture, out var perMinute) || perMinute is not (>= 20 and <= 400))
                        throw Fault("tempo is 20 to 400 beats a minute");
                    _beat = 60 / perMinute;
                    break;
                // While an instrument is open, this word goes on to its patch instead and sets the
                // volume of that instrument alone.
                case ["volume", var part] when instrument == null && section == null:
                    if (!float.TryParse(part, CultureInfo.InvariantCulture, out var loud) || loud is not (> 0 and <= 1))
                        throw Fault("volume is a number up to 1");
                    volume = loud;
                    break;
                case ["instrument", var name]:
                    // A name given twice starts an empty patch in place of the first. Tracks keep
                    // only the name, so even those written earlier play the new one.
                    instrument = _instruments[name] = new();
                    section = null;
                    break;
                case ["section", var name, var bars]:
                    instrument = null;
                    if (!int.TryParse(bars, out var count) || count is not (> 0 and < 200))
                        throw Fault("a section has 1 to 199 bars");
                    section = _sections[name] = new(count, []);
                    break;
                case ["play", .. var order]:
                    instrument = null;
                    section = null;
                    _order = order;
                    if (order.FirstOrDefault(name => !_sections.ContainsKey(name)) is { } unknown)
                        throw Fault($"there is no section {unknown} above");
                    break;
                // The whole text goes along, because a track is cut at its colon and bars first,
                // and only then at spaces.
                case [_, ..] when section != null:
                    section.tracks.Add(ReadTrack(text, Fault));
                    break;
                default:
                    (instrument ?? throw Fault($"\"{words[0]}\" begins neither tempo, instrument, section nor play")).Add(file, index + 1, words);
                    break;
            }
        }

        if (_beat == 0 || _order.Length == 0)
            throw new SoundFault(file, 1, "music needs a tempo, and a play line with the order of its sections");
    }

    /// <summary>pad .5: c3+e3 - | . g3   plays the instrument pad at half volume: two bars, each cut evenly into its words.</summary>
    private Track ReadTrack(string text, Func<string, SoundFault> fault)
    {
        var colon = text.IndexOf(':');
        if (colon < 0)
            throw fault("a track is an instrument, its volume if it isn't 1, a colon and the bars");
        var head = SoundText.WordsOf(text[..colon]);
        var volume = 1f;
        if (!_instruments.ContainsKey(head[0]) || head.Length > 2 || (head.Length == 2 && !float.TryParse(head[1], CultureInfo.InvariantCulture, out volume)))
            throw fault($"\"{text[..colon].Trim()}\" should be one of the instruments {string.Join(' ', _instruments.Keys)}, and its volume if it isn't 1");
        // Split gives at least one bar, even for empty text; PlayTrack and Held rely on that when
        // they take a remainder by the number of bars.
        var bars = text[(colon + 1)..].Split('|').Select(bar => SoundText.WordsOf(bar).Select(step => step.Split('+')).ToArray()).ToArray();
        foreach (var note in bars.SelectMany(bar => bar).SelectMany(step => step))
            if (note is not ("." or "-" or "x" or "X" or "o") && !Notes.TryRead(note, out _))
                throw fault($"\"{note}\" is neither a note such as c3, nor x X o (a beat, a strong one, a soft one), . (silence) or - (goes on)");

        return new(head[0], volume, bars);
    }

    /// <summary>Left and right side.</summary>
    public float[][] Play(int rate)
    {
        // Four beats make a bar: 2 seconds at tempo 120, so 8 bars at a rate of 32000 are 512000
        // samples.
        var bar = _beat * 4;
        var length = (int)(_order.Sum(name => _sections[name].bars) * bar * rate);
        float[][] sides = [new float[length], new float[length]];
        foreach (var (name, patch) in _instruments)
        {
            float[] dry = new float[length];
            var start = 0f;
            foreach (var section in _order.Select(part => _sections[part]))
            {
                foreach (var track in section.tracks.Where(track => track.instrument == name))
                    PlayTrack(dry, track, patch, section.bars, start, bar, rate);
                start += section.bars * bar;
            }

            for (var side = 0; side < 2; side++)
            {
                // Effects write into the array they are given, so each side needs its own copy of
                // the dry sound. Finish treats it as a loop, which adds no tail, so wet is as long
                // as the sides.
                var wet = patch.Finish([.. dry], rate, side == 1);
                // The squares of both sides add up to the same at each pan: 0 gives both 0.707, 1
                // gives the left 0 and the right 1.
                var volume = patch.volume * MathF.Sqrt((side == 0 ? 1 - patch.pan : 1 + patch.pan) / 2);
                for (var i = 0; i < length; i++)
                    sides[side][i] += wet[i] * volume;
            }
        }

        return sides;
    }

    private void PlayTrack(float[] to, Track track, Patch patch, int bars, float start, float bar, int rate)
    {
        for (var b = 0; b < bars; b++)
        {
            // A track that is shorter than its section begins again.
            var steps = track.bars[b % track.bars.Length];
            for (var s = 0; s < steps.Length; s++)
            {
                // A "-" makes no sound of its own: Held has counted its time at the step where the
                // note began.
                if (steps[s][0] is "." or "-")
                    continue;
                // With bars of 2 seconds, step 2 of 4 in bar 1 of a section that starts at 4
                // seconds falls at 4 + 1.5 * 2 = 7 seconds.
                var at = (int)((start + (b + (float)s / steps.Length) * bar) * rate);
                foreach (var note in steps[s])
                {
                    var accent = note switch { "X" => 1.3f, "o" => 0.5f, _ => 1 };
                    Mix(to, Note(patch, note, Held(track, bars, b, s) * bar, rate), at, track.volume * accent);
                }
            }
        }
    }

    /// <summary>How many bars the note lasts that begins at this step, over the ends of bars too.</summary>
    private static float Held(Track track, int bars, int bar, int step)
    {
        var length = 0f;
        for (var first = step + 1; bar < bars; bar++, first = 0)
        {
            var steps = track.bars[bar % track.bars.Length];
            var more = steps.Skip(first).TakeWhile(s => s[0] == "-").Count();
            // The step itself counts once, while length is still 0. For c3 in c3 - | - g3 the
            // first bar gives (1 + 1) / 2 and the second 1 / 2, together 1.5 bars.
            length += (float)(more + (length == 0 ? 1 : 0)) / steps.Length;
            // Only a run of "-" that reaches the end of its bar can go on in the next, and the end
            // of the section cuts it off.
            if (first + more < steps.Length)
                break;
        }

        return length;
    }

    private float[] Note(Patch patch, string note, float length, int rate)
    {
        // The beats x, X and o have no pitch of their own and get 110 Hz, which is heard only in
        // voices with a relative pitch.
        var pitch = Notes.TryRead(note, out var named) ? named : 110;
        if (!_played.TryGetValue((patch, pitch, length), out var samples))
            _played[(patch, pitch, length)] = samples = patch.PlayNote(rate, pitch, length);
        return samples;
    }

    /// <summary>What rings on after the end belongs to the beginning.</summary>
    private static void Mix(float[] to, float[] samples, int at, float volume)
    {
        // In a piece of 10 samples, 5 samples from place 8 land on 8, 9, 0, 1 and 2. A sound
        // longer than the piece goes round more than once.
        for (var i = 0; i < samples.Length; i++)
            to[(at + i) % to.Length] += samples[i] * volume;
    }
}
