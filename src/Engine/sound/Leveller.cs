/// <summary>Makes many sounds at once softer and a few louder, as an ear does: a battle of fifty ships is not ten times as loud as a duel.</summary>
internal sealed class Leveller
{
    /// <summary>The mean power that stays as it is, and how strongly the others are drawn towards it.</summary>
    private const float Usual = 0.0148f, Strength = 0.33f;

    private const float Softest = 0.4f, Loudest = 1.4f;

    // Seconds. It gives way to a volley at once, and comes back slowly, so that nobody hears it breathe.
    private const float RiseTime = 0.3f, FallTime = 2;

    private float[] _sum = [];
    private int _length;
    private float _power = Usual, _gain = 1;

    public void Reset() => (_power, _gain) = (Usual, 1);

    /// <summary>Where to add the sounds of the next piece.</summary>
    public Span<float> Clear(int length)
    {
        if (_sum.Length < length)
            _sum = new float[length];
        _length = length;
        var sum = _sum.AsSpan(0, length);
        sum.Clear();
        return sum;
    }

    public void AddTo(Span<float> pairs)
    {
        var sum = _sum.AsSpan(0, _length);
        if (sum.IsEmpty)
            return;
        var power = 0f;
        foreach (var sample in sum)
            power += sample * sample;
        power /= sum.Length;

        var seconds = sum.Length / 2 / (float)AudioMixer.Rate;
        _power += (power - _power) * (1 - MathF.Exp(-seconds / (power > _power ? RiseTime : FallTime)));
        var wanted = Math.Clamp(MathF.Pow(Usual / Math.Max(_power, 1e-6f), Strength), Softest, Loudest);
        var change = (wanted - _gain) / (sum.Length / 2);
        for (var i = 0; i < sum.Length; i += 2)
        {
            _gain += change;
            pairs[i] += sum[i] * _gain;
            pairs[i + 1] += sum[i + 1] * _gain;
        }
    }
}
