/// <summary>Puts all sounds together. A device asks for the mix on its own thread; without one, time passes all the same.</summary>
public static class AudioMixer
{
    /// <summary>Samples in a second.</summary>
    public const int Rate = 48000;

    private const int MostVoices = 40;

    private static readonly Lock _lock = new();
    private static readonly List<Voice> _voices = [];
    private static readonly float[] _unheard = new float[Rate / 10 * 2];
    private static readonly Leveller _leveller = new();
    private static readonly StepBack _stepBack = new();
    private static float _heardVolume = 1;

    static AudioMixer() => GameLoop.onReset += () =>
    {
        lock (_lock)
            _voices.Clear();
        _leveller.Reset();
        _stepBack.Reset();
    };

    /// <summary>Set by the device that plays the mix.</summary>
    public static bool hasDevice { get; set; }

    /// <summary>Loudness of everything. It glides there within the next piece.</summary>
    public static float volume { get; set; } = 1;

    /// <summary>Fills pairs of left and right samples with what comes next.</summary>
    public static void Mix(Span<float> pairs)
    {
        pairs.Clear();
        lock (_lock)
        {
            var levelled = _leveller.Clear(pairs.Length);
            foreach (var voice in _voices)
                if (!voice.isLeading)
                    Mix(voice, voice.isLevelled ? levelled : pairs);
            _leveller.AddTo(pairs);
            _stepBack.Apply(pairs);
            foreach (var voice in _voices)
                if (voice.isLeading)
                    Mix(voice, pairs);
            _voices.RemoveAll(v => v.isSilent);
        }

        var gain = _heardVolume;
        _heardVolume = volume;
        var change = (_heardVolume - gain) / pairs.Length;
        foreach (ref var sample in pairs)
        {
            gain += change;

            // Many loud sounds at once are pressed together instead of cut off.
            var loud = Math.Abs(sample *= gain);
            if (loud > 0.7f)
                sample = MathF.Sign(sample) * (0.7f + 0.3f * MathF.Tanh((loud - 0.7f) / 0.3f));
        }
    }

    internal static void Play(Voice voice)
    {
        lock (_lock)
        {
            // Three ships that appear together are one sound, not one that is three times as loud.
            if (_voices.Find(voice.IsTwinOf) is { } twin)
            {
                var softer = twin.loudness < voice.loudness ? twin : voice;
                softer.End();
                if (softer == voice)
                    return;
            }

            if (_voices.Count >= MostVoices)
            {
                var least = _voices.MaxBy(v => v.priority)!;
                if (least.priority < voice.priority)
                {
                    voice.End();
                    return;
                }

                least.End();
                _voices.Remove(least);
            }

            _voices.Add(voice);
            if (voice.isLeading)
                _stepBack.Begin();
        }
    }

    /// <summary>A sound whose file is broken further on falls silent: nobody could catch its fault on the device's thread.</summary>
    private static void Mix(Voice voice, Span<float> pairs)
    {
        try
        {
            voice.Mix(pairs);
        }
        catch (Exception e)
        {
            voice.Break();
            MainThread.Post(() => EngineLog.Error($"The sound {voice.name} breaks off: {e.Message}"));
        }
    }

    internal static void Frame()
    {
        if (hasDevice)
            return;
        // After hours away nobody misses more than the last second.
        for (var left = (int)(Math.Min(1, EngineTime.unscaledDeltaTime) * Rate) * 2; left > 0; left -= _unheard.Length)
            Mix(_unheard.AsSpan(0, Math.Min(left, _unheard.Length)));
    }
}
