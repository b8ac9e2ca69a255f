/// <summary>Changes a sound as it passes, sample by sample.</summary>
internal abstract class Effect
{
    /// <summary>Seconds for which it goes on sounding after its input has ended.</summary>
    public virtual float tail => 0;

    /// <param name="way">How far the sound has come, 0 to 1: glides follow it.</param>
    public abstract float Next(float sample, float way);

    /// <summary>The same effect starts a little differently on the right side, so that rooms sound wide.</summary>
    public static Effect? From(Instruction i, int rate, bool right) => i.word switch
    {
        "low" or "high" or "band" => new Filter(i.word, i.Get(0, 1000), i.Value(1, 0.7f), rate),
        "drive" => new Drive(i.Get(0, 1)),
        "grit" => new Grit(i.Get(0, 8000), rate),
        "ring" => new Tremble(i.Get(0, 100), i.Get(1, 1), rate, true),
        "tremble" => new Tremble(i.Get(0, 8), i.Get(1, 1), rate, false),
        "echo" => new Echo(i.Value(0, 0.2f), i.Value(1, 0.4f), rate),
        "room" => new Room(i.Value(0, 1), i.Value(1, 0.2f), rate, right),
        _ => null,
    };

    /// <summary>Runs a sound through the effects of a line, one after the other.</summary>
    public static float[] Run(List<Instruction> line, float[] samples, int rate, bool loop, bool right = false) =>
        line.Select(i => From(i, rate, right)).OfType<Effect>().Aggregate(samples, (sound, effect) => effect.Run(sound, rate, loop));

    public float[] Run(float[] samples, int rate, bool loop)
    {
        var length = (float)samples.Length;

        // What rings on at the end of a loop belongs to its beginning.
        if (loop)
        {
            for (var i = 0; i < samples.Length; i++)
                Next(samples[i], i / length);
        }
        else if (tail > 0)
        {
            Array.Resize(ref samples, samples.Length + (int)(tail * rate));
        }

        for (var i = 0; i < samples.Length; i++)
            samples[i] = Next(samples[i], i / length);
        return samples;
    }
}

/// <summary>Lets pass what lies below, above or around a pitch. Sharpness above 1 makes the edge sing.</summary>
internal sealed class Filter(string kind, Glide edge, float sharpness, int rate) : Effect
{
    private float _a, _b, _g, _scale;
    private int _count;

    public override float Next(float sample, float way)
    {
        // The edge moves slowly enough for every 16th sample.
        if (_count++ % 16 == 0 && (_count == 1 || !edge.isConstant))
        {
            _g = MathF.Tan(MathF.PI * Math.Clamp(edge.At(way) / rate, 0.0005f, 0.48f));
            _scale = 1 / (1 + _g * (_g + 1 / sharpness));
        }

        var high = (sample - (1 / sharpness + _g) * _a - _b) * _scale;
        var band = _g * high + _a;
        var low = _g * band + _b;
        _a = _g * high + band;
        _b = _g * band + low;
        return kind switch { "low" => low, "high" => high, _ => band / sharpness };
    }
}

/// <summary>Presses the sound against a ceiling: warm at 2, torn at 10.</summary>
internal sealed class Drive(Glide strength) : Effect
{
    public override float Next(float sample, float way)
    {
        var s = strength.At(way);
        return MathF.Tanh(sample * s) / MathF.Tanh(s);
    }
}

/// <summary>Holds samples for longer, as an old machine does.</summary>
internal sealed class Grit(Glide pitch, int rate) : Effect
{
    private float _phase = 1, _held;

    public override float Next(float sample, float way)
    {
        _phase += pitch.At(way) / rate;
        if (_phase >= 1)
        {
            _phase %= 1;
            _held = sample;
        }

        return _held;
    }
}

/// <summary>Moves the volume up and down, slowly to tremble or fast to ring.</summary>
internal sealed class Tremble(Glide pitch, Glide depth, int rate, bool rings) : Effect
{
    private double _phase;

    public override float Next(float sample, float way)
    {
        _phase += pitch.At(way) / rate;
        var wave = MathF.Sin((float)(_phase % 1) * MathF.Tau);
        var d = depth.At(way);
        return sample * (1 - d + d * (rings ? wave : 0.5f + 0.5f * wave));
    }
}

/// <summary>Repeats after a time, each time fainter.</summary>
internal sealed class Echo(float time, float amount, int rate) : Effect
{
    private readonly float[] _line = new float[Math.Max(1, (int)(time * rate))];
    private int _at;

    public override float tail => time * MathF.Ceiling(MathF.Log(0.01f) / MathF.Log(Math.Clamp(amount, 0.01f, 0.9f)));

    public override float Next(float sample, float way)
    {
        ref var old = ref _line[_at];
        _at = (_at + 1) % _line.Length;
        sample += old * Math.Min(amount, 0.9f);
        old = sample;
        return sample;
    }
}

/// <summary>Walls around the sound: four lines of different length feed each other and lose their brightness.</summary>
internal sealed class Room(float seconds, float amount, int rate, bool right) : Effect
{
    private readonly float[][] _lines = [.. new[] { 0.0297f, 0.0371f, 0.0411f, 0.0437f }.Select(t => new float[(int)((right ? t * 1.07f : t) * rate)])];
    private readonly float[] _fade = new float[4];
    private readonly int[] _at = new int[4];
    private readonly float[] _dull = new float[4];
    private readonly float[] _out = new float[4];

    public override float tail => seconds;

    public override float Next(float sample, float way)
    {
        var sum = 0f;
        if (_fade[0] == 0)
        {
            // Down to a thousandth after the given time, whatever the length of the line.
            for (var i = 0; i < 4; i++)
                _fade[i] = MathF.Pow(0.001f, _lines[i].Length / (seconds * rate));
        }

        for (var i = 0; i < 4; i++)
        {
            var line = _lines[i];
            _dull[i] += (line[_at[i]] - _dull[i]) * 0.45f;
            _out[i] = _dull[i] * _fade[i];
            sum += _out[i];
        }

        for (var i = 0; i < 4; i++)
        {
            _lines[i][_at[i]] = sample + _out[i] - sum / 2;
            _at[i] = (_at[i] + 1) % _lines[i].Length;
        }

        return sample * (1 - amount) + sum * amount;
    }
}
