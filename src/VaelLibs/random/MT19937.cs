/// <summary>The Mersenne Twister. Equal keys give equal sequences on every machine.</summary>
public sealed class MT19937
{
    private const int N = 624;
    private const int M = 397;

    private readonly uint[] _state = new uint[N];
    /// <summary>
    /// N means that the block is used up, so the first draw twists the seeded state before reading
    /// it.
    /// </summary>
    private int _next = N;

    public MT19937(params ReadOnlySpan<uint> key)
    {
        Seed(19650218);
        var i = 1;
        // At least N rounds, so that a short key repeats until it has reached every word. An empty
        // key throws at k % 0.
        for (var k = 0; k < Math.Max(N, key.Length); k++)
        {
            _state[i] = (_state[i] ^ Stirred(i) * 1664525) + key[k % key.Length] + (uint)(k % key.Length);
            i = Following(i);
        }

        for (var k = 1; k < N; k++)
        {
            _state[i] = (_state[i] ^ Stirred(i) * 1566083941) - (uint)i;
            i = Following(i);
        }

        // Twist reads only the top bit of this word before replacing it; setting it keeps the
        // state from being all zeros.
        _state[0] = 0x80000000;
    }

    public uint genrand_int32()
    {
        if (_next == N)
            Twist();
        var y = _state[_next++];
        y ^= y >> 11;
        y ^= y << 7 & 0x9D2C5680;
        y ^= y << 15 & 0xEFC60000;
        return y ^ y >> 18;
    }

    public int genrand_int31() => (int)(genrand_int32() >> 1);

    /// <summary>0 to 1, both included.</summary>
    public double genrand_real1() => genrand_int32() / (double)uint.MaxValue;

    private void Seed(uint seed)
    {
        _state[0] = seed;
        for (var i = 1; i < N; i++)
            _state[i] = 1812433253 * Stirred(i) + (uint)i;
    }

    private uint Stirred(int i) => _state[i - 1] ^ _state[i - 1] >> 30;

    /// <summary>
    /// After 623 comes 1, not 0: word 0 takes a copy of the last word, which Stirred(1) then reads.
    /// </summary>
    private int Following(int i)
    {
        if (i < N - 1)
            return i + 1;
        _state[0] = _state[N - 1];
        return 1;
    }

    private void Twist()
    {
        for (var i = 0; i < N; i++)
        {
            var y = _state[i] & 0x80000000 | _state[(i + 1) % N] & 0x7FFFFFFF;
            // Works in place: from i = 227 on, (i + M) % N points to words already renewed in this
            // pass.
            _state[i] = _state[(i + M) % N] ^ y >> 1 ^ (y & 1) * 0x9908B0DF;
        }

        _next = 0;
    }
}
