/// <summary>One source of a sound with its pitch and its rise and fall: the part of a line before its effects.</summary>
internal sealed class Voice
{
    private const float DefaultFall = 3;

    private readonly string _wave;
    private readonly Glide _pitch;
    private readonly Glide _length;
    private readonly float _at, _volume = 1, _rise = 0.002f, _hold, _fall = DefaultFall, _detune;
    private readonly (Glide rate, Glide depth) _vibrato, _fm;
    private readonly (int count, float every, float fade) _repeat = (1, 0, 1);
    /// <summary>
    /// Comes from the place of the line in its patch, so noise is the same in each build but
    /// differs between voices.
    /// </summary>
    private readonly uint _seed;

    public Voice(List<Instruction> line, uint seed)
    {
        _wave = line[0].word;
        _seed = seed;
        var hasPitch = _wave != "noise";
        _pitch = hasPitch ? line[0].numbers[0] : 0;
        // Noise has no pitch, so its length is the first number and not the second.
        _length = line[0].Get(hasPitch ? 1 : 0, 0);
        _vibrato = _fm = (0, 0);
        // Words unknown here are passed over without a fault: the same line goes through
        // Effect.Run later, which in turn skips the words of the voice.
        foreach (var i in line)
        {
            switch (i.word)
            {
                case "at": _at = i.Value(0, 0); break;
                case "volume": _volume = i.Value(0, 1); break;
                case "rise": _rise = i.Value(0, 0); break;
                case "hold": _hold = i.Value(0, 0); break;
                case "fall": _fall = i.Value(0, DefaultFall); break;
                case "detune": _detune = i.Value(0, 0); break;
                case "vibrato": _vibrato = (i.Get(0, 0), i.Get(1, 0)); break;
                case "fm": _fm = (i.Get(0, 0), i.Get(1, 0)); break;
                case "repeat": _repeat = ((int)i.Value(0, 1), i.Value(1, 0), i.Value(2, 1)); break;
            }
        }
    }

    /// <summary>In a loop the voice sounds all the time, and whole waves fill it, so that its end meets its beginning.</summary>
    public float[] Play(int rate, float note, float duration, float loop)
    {
        // A relative length follows the note: *.5 lasts 1 second for a note held for 2.
        var length = loop > 0 ? loop : _length.isRelative ? _length.At(0) * duration : _length.At(0);
        var one = Wave((int)(length * rate), rate, _pitch.isRelative ? _pitch.Times(note) : _pitch, loop > 0);
        // A loop leaves before the envelope, the start time and the repeats, so those have no
        // effect in it.
        if (loop > 0)
            return one;
        for (var i = 0; i < one.Length; i++)
            one[i] *= Envelope((float)i / rate, length);
        // Room up to the end of the last repeat: at 0.1 with 3 repeats every 0.2 starts the last
        // one at 0.5 seconds.
        var all = new float[(int)((_at + (_repeat.count - 1) * _repeat.every) * rate) + one.Length];
        var volume = 1f;
        for (var n = 0; n < _repeat.count; n++, volume *= _repeat.fade)
        {
            var start = (int)((_at + n * _repeat.every) * rate);
            for (var i = 0; i < one.Length && start + i < all.Length; i++)
                all[start + i] += one[i] * volume;
        }

        return all;
    }

    /// <summary>
    /// Rises in a straight line, stays at 1 for the hold, then falls to 0 at the end. With length
    /// 1, rise 0.1, hold 0.3 and fall 3, time 0.7 gives left = 0.3 / 0.6 = 0.5 and a volume of
    /// 0.125. The lower limit of 0.001 avoids dividing by zero when rise and hold fill the length.
    /// </summary>
    private float Envelope(float time, float length)
    {
        if (time < _rise)
            return time / _rise;
        var left = (length - time) / Math.Max(0.001f, length - _rise - _hold);
        return left >= 1 ? 1 : MathF.Pow(Math.Max(0, left), _fall);
    }

    private float[] Wave(int count, int rate, Glide pitch, bool round)
    {
        var samples = new float[count];
        if (_wave == "noise")
        {
            // The xorshift steps below would stay at 0 for ever if they began there. The
            // multiplication sets the small, neighbouring seeds far apart.
            var random = _seed * 2654435761 + 1;
            for (var i = 0; i < count; i++)
            {
                random ^= random << 13;
                random ^= random >> 17;
                random ^= random << 5;
                samples[i] = ((int)random / 2147483648f) * _volume;
            }

            return samples;
        }

        // Three slightly different copies sound wide and alive, one sounds plain.
        float[] copies = _detune > 0 ? [0, _detune, -_detune] : [0];
        foreach (var cents in copies)
        {
            // 1200 cents are an octave, so 10 cents make a factor of about 1.0058.
            var factor = MathF.Pow(2, cents / 1200);
            if (round)
            {
                var waves = 0.0;
                for (var i = 0; i < count; i++)
                    waves += Step(pitch, (float)i / count, rate) * factor;
                // Bends the pitch just enough for a whole number of waves, at least one: 440.3
                // waves become 440. Without it the loop would click where it closes.
                factor *= (float)(Math.Max(1, Math.Round(waves)) / waves);
            }

            // The copies start at different places in the wave, so that their jumps don't fall
            // together at the beginning.
            var phase = cents == 0 ? 0.0 : cents > 0 ? 0.37 : 0.71;
            for (var i = 0; i < count; i++)
            {
                var way = (float)i / count;
                var step = Step(pitch, way, rate) * factor;
                // Depth is a share of the pitch: 0.02 sways it by 2 percent up and down.
                if (_vibrato.depth.At(way) is var depth and not 0)
                    step *= 1 + depth * MathF.Sin(MathF.Tau * _vibrato.rate.At(way) * i / rate);
                phase += step;
                // The rate is a multiple of the voice's own pitch, because it multiplies the
                // phase. Dividing by Tau turns the depth from radians into waves.
                var shift = _fm.depth.At(way) is var fm and not 0 ? fm / MathF.Tau * MathF.Sin((float)(phase * _fm.rate.At(way) % 1) * MathF.Tau) : 0;
                // A remainder keeps its sign, so 8 whole waves are added to keep a negative shift
                // from giving a negative phase.
                samples[i] += Shape((float)((phase + shift + 8) % 1), step) * _volume / copies.Length;
            }
        }

        return samples;
    }

    /// <summary>
    /// The part of a wave that passes in one sample, 0.01 for 441 Hz at 44100. The cap stays below
    /// half a wave, beyond which a pitch would fold back down.
    /// </summary>
    private static float Step(Glide pitch, float way, int rate) => Math.Min(0.45f, pitch.At(way) / rate);

    private float Shape(float phase, float step) => _wave switch
    {
        "sine" => MathF.Sin(phase * MathF.Tau),
        "triangle" => 1 - 4 * MathF.Abs((phase + 0.75f) % 1 - 0.5f),
        "square" => (phase < 0.5f ? 1 : -1) + Smooth(phase, step) - Smooth((phase + 0.5f) % 1, step),
        _ => 2 * phase - 1 - Smooth(phase, step),
    };

    /// <summary>Rounds a jump of the wave over two samples. Hard jumps whistle.</summary>
    private static float Smooth(float phase, float step)
    {
        // Just after the jump the correction goes from -1 to 0, just before it from 0 to 1. A saw
        // at phase 0 thus gives -1 + 1 = 0, the middle of its jump. A step of 0 enters neither
        // branch, so nothing is divided by it.
        if (phase < step)
        {
            phase /= step;
            return phase + phase - phase * phase - 1;
        }

        if (phase > 1 - step)
        {
            phase = (phase - 1) / step;
            return phase * phase + phase + phase + 1;
        }

        return 0;
    }
}
