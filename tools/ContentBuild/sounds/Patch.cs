/// <summary>A sound as it is written: lines that begin with a source add a voice, other lines change all that stands above them.</summary>
internal sealed class Patch
{
    private readonly List<(Voice? voice, List<Instruction> line)> _lines = [];

    /// <summary>Seconds of a sound that goes round without end; 0 for one that ends.</summary>
    public float loop { get; private set; }

    public float volume { get; private set; } = 1;
    public float pan { get; private set; }

    public void Add(string file, int number, IEnumerable<string> words)
    {
        var line = Words.Read(file, number, words);
        var isVoice = Words.Sources.Contains(line[0].word);
        if (line.Skip(1).FirstOrDefault(i => Words.Sources.Contains(i.word)).word is { } second)
            throw new SoundFault(file, number, $"{second} begins a new voice and needs its own line");
        foreach (var i in isVoice ? [] : line)
        {
            switch (i.word)
            {
                case "loop": loop = i.Value(0, 0); break;
                case "volume": volume = i.Value(0, 1); break;
                case "pan": pan = i.Value(0, 0); break;
                default:
                    if (Effect.From(i, 44100, false) == null)
                        throw new SoundFault(file, number, $"{i.word} belongs to a voice: it stands behind {string.Join(", ", Words.Sources)}");
                    break;
            }
        }

        _lines.Add((isVoice ? new Voice(line, (uint)_lines.Count + 1) : null, line));
    }

    public float[] Play(int rate)
    {
        var sum = Array.Empty<float>();
        foreach (var (voice, line) in _lines)
            sum = voice == null ? Effect.Run(line, sum, rate, loop > 0) : Add(sum, voice, line, rate, 440, 1);
        return sum;
    }

    /// <summary>One note of an instrument, before the lines that change the whole instrument.</summary>
    public float[] PlayNote(int rate, float note, float length) =>
        _lines.Where(l => l.voice != null).Aggregate(Array.Empty<float>(), (sum, l) => Add(sum, l.voice!, l.line, rate, note, length));

    /// <summary>All notes of an instrument together, which go round without end.</summary>
    public float[] Finish(float[] notes, int rate, bool right) =>
        _lines.Where(l => l.voice == null).Aggregate(notes, (sum, l) => Effect.Run(l.line, sum, rate, true, right));

    private float[] Add(float[] sum, Voice voice, List<Instruction> line, int rate, float note, float length)
    {
        var samples = Effect.Run(line, voice.Play(rate, note, length, loop), rate, loop > 0);
        if (samples.Length > sum.Length)
            Array.Resize(ref sum, samples.Length);
        for (var i = 0; i < samples.Length; i++)
            sum[i] += samples[i];
        return sum;
    }
}
