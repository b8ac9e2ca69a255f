/// <summary>Lowers everything else for a moment, so that a great sound has the room to itself.</summary>
internal sealed class StepBack
{
    /// <summary>8 dB less, a little more than half as loud to the ear.</summary>
    private const float Low = 0.4f;

    // Seconds. Down before the ear notices, yet without a click; back so slowly that nobody hears it breathe.
    private const float LowTime = 0.6f, DownTime = 0.02f, UpTime = 0.4f;

    private float _left, _gain = 1;

    public void Reset()
    {
        _left = 0;
        _gain = 1;
    }

    public void Begin() => _left = LowTime;

    public void Apply(Span<float> pairs)
    {
        if (_left <= 0 && _gain >= 1)
            return;
        const float Second = AudioMixer.Rate;
        for (var i = 0; i < pairs.Length; i += 2)
        {
            _gain = _left > 0 ? Math.Max(Low, _gain - (1 - Low) / (DownTime * Second)) : Math.Min(1, _gain + (1 - Low) / (UpTime * Second));
            _left -= 1 / Second;
            pairs[i] *= _gain;
            pairs[i + 1] *= _gain;
        }
    }
}
