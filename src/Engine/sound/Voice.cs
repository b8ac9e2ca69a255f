/// <summary>One sound that plays at this moment.</summary>
internal sealed class Voice(AudioReader reader, bool loops, double delay)
{
    private const int Ahead = 1024;

    /// <summary>Seconds. Whatever begins twice within this time is heard as one sound.</summary>
    private const double Moment = 0.02;

    private readonly float[] _pairs = new float[(Ahead + 1) * 2];
    private readonly double _step = reader.rate / (double)AudioMixer.Rate;
    private double _at;
    private long _from = -1;
    private int _count;
    private double _silence = delay * AudioMixer.Rate;
    private float _gain = -1;

    // How far the loudness may sink with each sample while the sound ends; 0 for as fast as is possible without a click.
    private float _fade;

    private bool _isEnding;

    /// <summary>Nothing more will be heard of it, but for its fading out.</summary>
    public bool isDone => _isEnding || isSilent;

    public bool isSilent { get; private set; }
    public bool isPaused;

    /// <summary>The loudness of this sound, and that of its source.</summary>
    public float volume = 1, sourceVolume = 1;

    /// <summary>When there are too many, those with the highest number fall silent.</summary>
    public int priority;

    /// <summary>One of the many that share their loudness, see <see cref="Leveller"/>.</summary>
    public bool isLevelled;

    /// <summary>Everything else makes room for it, see <see cref="StepBack"/>.</summary>
    public bool isLeading;

    /// <summary>That of the clip, for the log.</summary>
    public string name = "";

    public AudioClip? clip;

    public float loudness => volume * sourceVolume;

    private bool hasJustBegun => !loops && !_isEnding && _silence < 1 && _at < Moment * reader.rate;

    /// <summary>The same sound, begun at the same moment.</summary>
    public bool IsTwinOf(Voice other) => clip == other.clip && hasJustBegun && other.hasJustBegun;

    public void End(float fadeSeconds = 0)
    {
        _isEnding = true;
        _fade = fadeSeconds > 0 ? loudness / (fadeSeconds * AudioMixer.Rate) : 0;
    }

    /// <summary>Ends without fading out.</summary>
    public void Break() => isSilent = true;

    /// <summary>Adds the sound to pairs of left and right samples.</summary>
    public void Mix(Span<float> pairs)
    {
        var wanted = isPaused || _isEnding ? 0 : loudness;
        if (wanted == 0 && _gain <= 0 && (isPaused || _isEnding))
        {
            isSilent |= _isEnding;
            return;
        }

        // What goes round has no silence at its start, and would begin with a click.
        if (_gain < 0)
            _gain = loops ? 0 : wanted;

        // The loudness glides within a piece: jumps would click.
        var change = (wanted - _gain) / (pairs.Length / 2);
        if (_fade > 0 && -change > _fade)
        {
            change = -_fade;
            wanted = _gain - _fade * (pairs.Length / 2);
        }

        for (var i = 0; i < pairs.Length; i += 2)
        {
            if (_silence >= 1)
            {
                _silence--;
                continue;
            }

            if (!Reach())
            {
                isSilent = true;
                return;
            }

            _gain += change;
            var place = (int)((long)_at - _from) * 2;
            var share = (float)(_at - Math.Floor(_at));
            pairs[i] += (_pairs[place] + (_pairs[place + 2] - _pairs[place]) * share) * _gain;
            pairs[i + 1] += (_pairs[place + 1] + (_pairs[place + 3] - _pairs[place + 1]) * share) * _gain;
            _at += _step;
        }

        _gain = wanted;
    }

    /// <summary>Has the samples around the present place at hand; false at the end.</summary>
    private bool Reach()
    {
        var at = (long)_at;
        if (at >= reader.frames)
        {
            if (!loops || reader.frames == 0)
                return false;
            _at -= reader.frames;
            at = (long)_at;
        }

        if (_from >= 0 && at >= _from && at < _from + _count)
            return true;
        _from = at;
        _count = reader.Read(at, _pairs.AsSpan(0, Ahead * 2));
        if (_count == 0)
            return false;

        // The pair behind the last one, for gliding between samples: the start when it goes round.
        var next = _pairs.AsSpan(_count * 2, 2);
        if (reader.Read(at + _count, next) == 0 && (!loops || reader.Read(0, next) == 0))
            next.Clear();
        return true;
    }
}
